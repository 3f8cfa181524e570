/** A jar in its cave, and four stones around it: whoever stands on one helps to hold the lid. */

import {
  Dot,
  Foot,
  Heading,
  JadeButton,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  RichText,
  Row,
  Scene,
  Text,
  Thing,
} from '#pieces';

/**
 * Draws a jar with four stones around it, a beam from each stone to the jar, and below them the
 * rewards, a row that leads to helping others, and the buttons. One table of stone positions feeds
 * both `Stone` and `beamAt`, and the index in it names the fields, so `beam2` belongs to `cell2`.
 * This edge is both where the scene ends and the height of the box in which those positions count.
 */
const EDGE = 752;
/**
 * The jar's middle, where each beam ends. Its picture is 260 wide and starts at x 245, which keeps
 * it centred on 375.
 */
const JAR = { x: 375, y: 420 };
/** The leader stands in front. */
const stones = [
  { x: 375, y: 630 },
  { x: 128, y: 450 },
  { x: 622, y: 450 },
  { x: 375, y: 214 },
];
/**
 * Side of the square head, its slot and its click-through box; at x 23 it is centred in a cell 140
 * wide.
 */
const HEAD = 94;

/**
 * `at` must be an index of `stones`, 0 to 3, since anything else fails on the destructuring. The
 * offsets put the stone's point at 70, 60 within the cell, behind the head: stone 0 at 375, 630
 * gives a box at 305, 570.
 */
const Stone = ({ at }: { at: number }) => {
  const { x, y } = stones[at]!;
  return (
    <box
      var={`cell${at}`}
      runtime="render.clan.fm.runtime.FmMemCell"
      x={x - 70}
      y={y - 60}
      width={140}
      height={150}
      mouseEnabled
    >
      <image skin="ui/guild/stone.png" x={-6} y={68} width={152} />
      <image name="empty" skin="ui/baseImg/slot_ink.png" x={23} width={HEAD} height={HEAD} />
      <image name="plus" skin="ui/baseImg/btn_add.png" x={48} y={25} width={44} height={44} />
      <box name="head" x={23} width={HEAD} height={HEAD} mouseEnabled={false} />
      <image name="frame" x={10} y={-13} width={120} height={120} />
      <PaleText name="level" x={23} y={66} width={HEAD - 4} align="right" fontSize={24} bold />
      <PaleText name="leader" text="队长" x={20} y={-6} fontSize={23} color="#ffe59e" bold />
      <PaleText name="name" x={-40} y={112} width={220} align="center" fontSize={24} bold />
    </box>
  );
};

/** From each who holds the lid light runs to the jar. */
const beamAt = (at: number) => {
  const { x, y } = stones[at]!;
  // Taken from stone to jar, not the other way round, because the beam is placed at the stone and
  // turned from there.
  const [dx, dy] = [JAR.x - x, JAR.y - y];
  // Y grows downwards, so stone 0 below the jar gives 0 and -210: a beam 210 long, turned by -90
  // degrees, straight up. Stone 1 gives 247 and -30, so about 249 long and turned by -7 degrees.
  return { x, y, width: Math.hypot(dx, dy), rotation: (Math.atan2(dy, dx) * 180) / Math.PI };
};

/**
 * Later children lie on top: beams come first, so that the jar and the stones hide their ends.
 * `anchorY` 0.5 keeps each beam's middle line on the two points it joins.
 */
export default (
  <Page
    purse={6}
    scene={
      <Scene skin="ui/bgs/sealingCave.jpg" edge={EDGE} grows>
        <box width={750} height={EDGE} bottom={0} mouseThrough>
          {stones.map((_, at) => (
            <image
              var={`beam${at}`}
              skin="ui/guild/beam.png"
              anchorY={0.5}
              height={34}
              {...beamAt(at)}
            />
          ))}
          <image skin="ui/guild/jar.png" x={JAR.x - 130} y={JAR.y - 150} width={260} />
          {stones.map((_, at) => (
            <Stone at={at} />
          ))}
        </box>
        <image var="imgBuff" skin="ui/guild/lamp_other.png" x={20} y={112} width={56} height={56} />
        <image skin="ui/guild/sign_attack.png" x={33} y={125} width={30} height={30} />
        <RichText var="htmlBuff" x={86} y={112} width={220} fontSize={22} color="#fff5e3" />
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
        </Medals>
        <box centerX={0} bottom={-32} height={64}>
          <image skin="ui/baseImg/ribbon.png" left={-68} right={-68} height={64} />
          <label
            var="labTimeDown"
            text="01:00:00"
            fontSize={36}
            color="#ffe59e"
            bold
            height={56}
            valign="middle"
          />
        </box>
      </Scene>
    }
  >
    <Low>
      <Text var="labComp" y={788} width={750} align="center" fontSize={24} color="#7a5140" />
      <Heading text="人越多，奖励越厚" noteVar="labCP" x={24} y={822} />
      <list var="listChlg" x={24} y={872} width={702} height={92} repeatY={1} spaceX={32}>
        <box width={84} height={92}>
          <Thing name="thing" />
          <image name="ex" x={-6} y={-8} />
        </box>
      </list>
      <box x={24} y={976} width={702} height={104} mouseThrough>
        <Row kind="light" width={702} height={104} />
        <image skin="ui/signs/friends.png" tint="#2a6a70" x={24} y={24} width={54} height={54} />
        <Text text="帮人封魔" x={100} y={16} fontSize={28} bold />
        <Text var="labTime" x={100} y={56} color="#7a5140" />
        <JadeButton var="btnQuick" label="前往" x={530} y={16} width={160} height={70}>
          <Dot var="imgTipRwd" x={142} y={-6} />
        </JadeButton>
      </box>
      <Foot
        jade={{ var: 'btnRwd', label: '查看奖励' }}
        gold={{ var: 'btnChlg', label: '开始封魔', dot: 'tipCreate' }}
      />
    </Low>
  </Page>
);
