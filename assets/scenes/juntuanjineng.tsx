/**
 * The guild's skills: for each job a wheel of lamps, and behind it roots and blossoms that count
 * against other people.
 */

import {
  Chosen,
  CostLine,
  Dot,
  EdgeTabs,
  Foot,
  GoldText,
  Heading,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Row,
  Scene,
  TallBox,
  Text,
} from '#pieces';
import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';

/**
 * Height of the scene, and of the wheel's and the tree's boxes in it. What lies below, from the
 * heading at 694 on, has plain numbers that must follow if this changes.
 */
const EDGE = 676;
/** The middle of the wheel, from the scene's upper edge, and the sizes of its ring and its disc. */
const WHEEL = { x: 375, y: 282, r: 228, disc: 220 };
/**
 * Side of a lamp's box and of its picture. The sign's place depends on it: (132 - 68) / 2 = 32.
 */
const LAMP = 132;
/** Around this point wheel and tree grow with long screens. */
const FLOOR = { x: 375, y: 622 };
/**
 * One value's cell. Two of them and the gap make up the list's width: 344 + 14 + 344 = 702.
 */
const CELL = { width: 344, height: 48 };

/**
 * Puts the growing box at FLOOR and shifts its contents back by the same amount. Children can
 * therefore use the scene's own coordinates, while the point that stays put as they grow is the
 * floor: a child at 375, 622 lands exactly on it. Dropping either half of the shift would move the
 * whole picture.
 */
const Growing = ({ children }: { children: Child }) => (
  <TallBox {...FLOOR} mouseThrough>
    <box x={-FLOOR.x} y={-FLOOR.y} width={750} height={EDGE} mouseThrough>
      {children}
    </box>
  </TallBox>
);

/**
 * Lamps are numbered clockwise from the top, 0 to 5, and the number goes into the var, box0 to
 * box5. The text is 48 wider than the lamp and starts 24 to its left, so it stays centred.
 */
const Lamp = ({ at }: { at: number }) => {
  // A sixth of a full turn for each lamp, in radians: lamp 1 stands at 60 degrees, lamp 3 at 180,
  // the bottom.
  const turn = (at * Math.PI) / 3;
  // Sine goes with x and cosine is subtracted from y, since y grows downwards; that makes 0 the
  // top. Half a lamp is taken off to get from the middle to the corner. Lamp 0 has its middle at
  // 375, 54 and its corner at 309, -12; lamp 3 has its middle at 375, 510.
  return (
    <box
      var={`box${at}`}
      x={WHEEL.x + Math.sin(turn) * WHEEL.r - LAMP / 2}
      y={WHEEL.y - Math.cos(turn) * WHEEL.r - LAMP / 2}
      width={LAMP}
      height={LAMP}
    >
      <image name="lamp" width={LAMP} height={LAMP} />
      <image name="sign" x={32} y={32} width={68} height={68} />
      <PaleText name="gain" x={-24} y={LAMP} width={LAMP + 48} align="center" fontSize={26} bold />
    </box>
  );
};

/** A square picture in the middle of the wheel. */
const Middle = ({ size, ...props }: Elements['image'] & { size: number }) => (
  <image x={WHEEL.x - size / 2} y={WHEEL.y - size / 2} width={size} height={size} {...props} />
);

/**
 * Drawn from back to front: ring, glow, disc, job, level, lamps. The ring's picture is scaled so
 * that 168 of its 368 parts equal the radius on which the lamps stand, about 499 in all; change
 * WHEEL.r and both keep together. Middle spreads its props last, so the job's picture can replace
 * the computed y with 282 - 76 = 206 and leave room for the level.
 */
const Wheel = () => (
  <box var="boxBase" width={750} height={EDGE} mouseThrough>
    <Growing>
      <Middle skin="ui/guild/wheel.png" size={(WHEEL.r * 368) / 168} />
      <Middle var="imgSelect" skin="ui/baseImg/halo.png" size={330} />
      <Middle skin="ui/guild/lamp_attack.png" size={WHEEL.disc} />
      <Middle var="imgJob" size={112} y={WHEEL.y - 76} />
      <GoldText
        var="labLevel"
        x={WHEEL.x - WHEEL.disc / 2}
        y={WHEEL.y + 40}
        width={WHEEL.disc}
        align="center"
        fontSize={28}
      />
      {[0, 1, 2, 3, 4, 5].map((at) => (
        <Lamp at={at} />
      ))}
    </Growing>
  </box>
);

/**
 * What a node of the tree needs; its inner parts are worked out from these.
 */
interface NodeProps {
  /**
   * Becomes the box's var, by which the code behind finds the node, so it must differ from node to
   * node.
   */
  field: string;
  /**
   * Middle of the node, not its left edge: 265 with a size of 128 puts the edge at 201.
   */
  x: number;
  /**
   * Middle of the node from the scene's upper edge, as for x.
   */
  y: number;
  /**
   * Side of the square. The sign takes three fifths of it and leaves a fifth on each side: 96
   * gives 57.6 at 19.2. The frame adds 8 all around.
   */
  size: number;
}

/** Placed by its middle. */
const Node = ({ field, x, y, size }: NodeProps) => (
  <box var={field} x={x - size / 2} y={y - size / 2} width={size} height={size} mouseEnabled>
    <Chosen x={-8} y={-8} width={size + 16} height={size + 16} skin="ui/baseImg/ring.png" />
    <image name="lamp" width={size} height={size} />
    <image name="sign" x={size * 0.2} y={size * 0.2} width={size * 0.6} height={size * 0.6} />
    <PaleText name="level" x={size * 0.5} y={-8} fontSize={24} bold />
    <PaleText
      name="name"
      x={-40}
      y={size - 8}
      width={size + 80}
      align="center"
      fontSize={25}
      bold
    />
    <Dot name="dot" x={size - 24} y={size - 34} />
  </box>
);

/** They end at the blossom's foot; those of the right side are turned around. */
const ways = [
  { kind: 'outer', x: 138, turned: false },
  { kind: 'inner', x: 183, turned: false },
  { kind: 'inner', x: 567, turned: true },
  { kind: 'outer', x: 612, turned: true },
];

/**
 * Takes the same place as the wheel and starts hidden, so changing the page means switching
 * boxBase and boxPVP together. A way has its dark picture below and a lit one above with a var, so
 * hiding the upper one is enough to shut it. way1 to way4 follow the order of ways, from left to
 * right. A turned way is mirrored around its x, and the pairs lie evenly about 375: 183 and 567
 * are both 192 away. The nodes come later and cover the ends.
 */
const Tree = () => (
  <box var="boxPVP" width={750} height={EDGE} visible={false} mouseThrough>
    <Growing>
      {ways.map(({ kind, x, turned }, at) => (
        <box x={x} y={238} scaleX={turned ? -1 : 1}>
          <image skin={`ui/guild/way_${kind}_shut.png`} />
          <image var={`way${at + 1}`} skin={`ui/guild/way_${kind}.png`} />
        </box>
      ))}
      <Node field="boxSkill1" x={265} y={216} size={128} />
      <Node field="boxSkill2" x={485} y={216} size={128} />
      <Node field="radio1" x={154} y={442} size={96} />
      <Node field="radio2" x={305} y={470} size={96} />
      <Node field="radio3" x={445} y={470} size={96} />
      <Node field="radio4" x={596} y={442} size={96} />
    </Growing>
  </box>
);

/**
 * The places across are fixed, so the present and the next values line up between rows. The arrow
 * and the next value are separate parts, which lets the code behind leave them out where there is
 * nothing more to gain.
 */
const Value = () => (
  <box {...CELL}>
    <Row {...CELL} />
    <image name="icon" x={14} y={8} width={32} height={32} />
    <Text name="name" x={54} height={48} valign="middle" color="#7a5140" />
    <Text name="now" x={160} height={48} valign="middle" fontSize={26} bold />
    <image name="arrow" skin="ui/baseImg/arrow.png" x={238} y={12} width={16} height={24} />
    <Text name="next" x={262} height={48} valign="middle" fontSize={26} bold color="#1c6b40" />
  </box>
);

/**
 * Place and gaps of the list of values, which has room for two rows: 48 + 10 + 48 = 106 of 110.
 */
const values = { x: 24, y: 740, width: 702, height: 110, spaceX: 14, spaceY: 10 };

/**
 * One condition with its tick. Text and tick are apart, so a condition that isn't met can keep its
 * words and lose the tick. Two fit side by side, 344 + 8 + 344 = 696 of 702.
 */
const Requirement = () => (
  <box width={344} height={36}>
    <image name="tick" skin="ui/baseImg/had.png" width={32} height={32} />
    <Text name="text" x={42} height={34} valign="middle" fontSize={25} />
  </box>
);

/**
 * Wheel and tree lie in a box held to the scene's lower edge, so on long screens they stay with
 * the floor as the scene grows upwards. The jobs' dots get their numbers from the order of the
 * names, imgTipJob0 to imgTipJob3. Below, boxNode covers the place of listNeeds, 866 against 862,
 * so the two aren't to be shown together. signNode shares its middle with imgNode, 68, 70. imgFull
 * lies at the foot with btnUP and says that the highest level is reached, so the code behind has
 * to show one or the other.
 */
export default (
  <Page
    purse={6}
    scene={
      <box var="boxScene" left={0} right={0} top={0} bottom={0} mouseThrough>
        <Scene skin="ui/bgs/guildLibrary.jpg" edge={EDGE} grows>
          <box width={750} height={EDGE} bottom={0} mouseThrough>
            <Wheel />
            <Tree />
          </box>
          <Medals side="left">
            <Medal var="btnTip" sign="rules" text="规则" />
          </Medals>
          <Medals side="right">
            <Medal var="btnReset1" sign="reset" text="重置" />
            <Medal var="btnReset2" sign="reset" text="重置" />
          </Medals>
          <EdgeTabs
            var="tabClanSkill"
            tabs={['坦克', '战士', '法师', '辅助'].map((text, at) => ({
              text,
              dot: `imgTipJob${at}`,
            }))}
          />
        </Scene>
      </box>
    }
    pages={{
      var: 'tabType',
      items: [
        { text: '基础', sign: 'guildSkills', dot: 'imgTip1' },
        { text: '竞技', sign: 'arena', dot: 'imgTip2' },
      ],
    }}
  >
    <Low>
      <box var="boxValues" width={750} height={200} mouseThrough>
        <Heading textVar="Labjob" x={24} y={694} />
        <list var="listAttr" {...values} repeatX={2}>
          <Value />
        </list>
        <list
          var="listNeeds"
          x={40}
          y={862}
          width={702}
          height={36}
          repeatX={2}
          spaceX={8}
          mouseEnabled={false}
        >
          <Requirement />
        </list>
      </box>
      <box var="boxNode" x={24} y={866} width={702} height={140} mouseEnabled>
        <Row kind="light" width={702} height={140} />
        <image var="imgNode" x={20} y={22} width={96} height={96} />
        <image var="signNode" x={39} y={41} width={58} height={58} />
        <Text var="labNode" x={136} y={18} fontSize={28} bold />
        <html var="htmlNode" x={136} y={60} width={540} fontSize={23} color="#7a5140" leading={6} />
      </box>
      <Foot tall gold={{ var: 'btnUP', label: '升级', dot: 'imgTip' }} />
      <hBox centerX={0} y={1047} height={42} space={52} align="middle">
        <CostLine var="boxCost1" isOnInk />
        <CostLine var="boxCost2" isOnInk />
      </hBox>
      <GoldText var="imgFull" text="已满级" y={1116} width={750} align="center" fontSize={38} />
    </Low>
  </Page>
);
