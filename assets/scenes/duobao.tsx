/**
 * Raids: a cube before the moon, the four pieces that it takes, and what is left of the player's
 * strength.
 */

import {
  Dot,
  Foot,
  Heading,
  JadeButton,
  Low,
  Page,
  PaleText,
  Ribbon,
  Row,
  Scene,
  TallBox,
  Text,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * How far down the scene reaches. The y of what stands in Low is written out instead of reckoned
 * from this, starting with the list at 762, so a change here has to be carried over by hand.
 */
const EDGE = 720;
/** Moon and cube grow above them on long screens. */
const ROOFS = 530;
/**
 * The side of a piece's square. The signs in it are placed for just this size: 38 + 52 + 38 for
 * the plus and 40 + 48 + 40 for the lock both make 128, so their numbers have to change with it.
 */
const SLOT = 128;
/** The middles of the four pieces, and where their beams lie. */
const PIECES = [
  { x: 112, y: 262, beam: [178, 300] },
  { x: 638, y: 262, beam: [442, 300] },
  { x: 112, y: 534, beam: [178, 424] },
  { x: 638, y: 534, beam: [442, 424] },
] as const;

/**
 * PIECES holds middles but a box is placed by its corner, so half a SLOT is taken off: the first
 * piece, at 112, 262, gets 48, 198. Fields count from 1 while at counts from 0, so at 0 makes
 * box1, which goes with EffBox1 and beam1.png. The box is 40 higher than the square to hold the
 * number beneath it. Thing has its mouse off, so that a press on it reaches the box.
 */
const Piece = ({ at }: { at: number }) => {
  // The mark after the index quiets the compiler but checks nothing: at has to be from 0 to 3, and
  // 4 would throw here, as there is no entry to take x and y from.
  const { x, y } = PIECES[at]!;
  return (
    <box
      runtime="render.raider.RobFragGrid"
      var={`box${at + 1}`}
      x={x - SLOT / 2}
      y={y - SLOT / 2}
      width={SLOT}
      height={SLOT + 40}
      mouseEnabled
    >
      <image name="ground" skin="ui/baseImg/slot_ink.png" width={SLOT} height={SLOT} />
      <Thing name="piece" size={SLOT} mouseEnabled={false} />
      <image name="add" skin="ui/baseImg/btn_add.png" x={38} y={38} width={52} height={52} />
      <image name="lock" skin="ui/baseImg/lock.png" centerX={0} y={40} width={48} height={48} />
      <PaleText name="num" y={SLOT + 4} width={SLOT} align="center" fontSize={25} bold />
    </box>
  );
};

/**
 * The beams come first in the scene, so that cube and pieces are drawn over them. TallBox stands
 * at ROOFS, and what is in it is measured from there: the cube's 392 - 530 = -138 puts its middle
 * at 392 of the scene while nothing is stretched. Its anchors let it grow from 0.8 to full size
 * about that middle, within 8 frames. In listEquip, Thing has its mouse off, so that the cell
 * around it takes the press. The list ends at 762 + 142 = 904, 12 above the heading, and the row
 * with the strength ends at 1058, so little can grow here without moving what follows.
 */
export default (
  <Page
    scene={
      <Scene
        skin="ui/bgs/raids.jpg"
        edge={EDGE}
        sinks
        feet={ROOFS}
        title="夺宝"
        hung={
          <>
            <TimeLeft var="labAvoidTime" word="免战" x={420} y={112} />
            <scaleButton
              var="btnFree"
              skin="ui/baseImg/btn_add.png"
              x={644}
              y={106}
              width={58}
              height={58}
            />
          </>
        }
      >
        {PIECES.map(({ beam: [x, y] }, at) => (
          <image var={`EffBox${at + 1}`} skin={`ui/raids/beam${at + 1}.png`} x={x} y={y} />
        ))}
        <TallBox x={375} y={ROOFS}>
          <image
            var="imgCube"
            y={392 - ROOFS}
            anchorX={0.5}
            anchorY={0.5}
            width={250}
            height={250}
            ani1={{ scaleX: { 0: 0.8, 8: [1, 'backOut'] }, scaleY: { 0: 0.8, 8: [1, 'backOut'] } }}
          />
        </TallBox>
        <Piece at={0} />
        <Piece at={1} />
        <Piece at={2} />
        <Piece at={3} />
        <JadeButton
          var="btnmanji"
          label="满阶预览"
          labelSize={24}
          x={286}
          y={596}
          width={178}
          height={64}
        />
        <Ribbon var="iconname" />
      </Scene>
    }
    tools={[
      { var: 'btnTask', text: '任务', sign: 'tasks', dot: 'imgTipTask' },
      { var: 'btnRec', text: '战报', sign: 'record', dot: 'imgTipRec' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnGem', text: '伙伴', sign: 'hero' },
      { var: 'btnTip', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <list var="listEquip" centerX={0} y={762} height={142} repeatY={1} spaceX={36}>
        <box width={108} height={142} mouseEnabled>
          <Thing name="cube" size={108} mouseEnabled={false} />
          <image name="mark" skin="ui/baseImg/chosen.png" width={108} height={108} />
          <Text name="name" y={112} width={108} align="center" fontSize={24} bold />
          <Dot name="tip" x={90} y={-6} />
        </box>
      </list>
      <Heading text="今日夺宝" noteVar="labDescAvoid" x={24} y={916} />
      <box x={24} y={962} width={702} height={96}>
        <Row width={702} height={96} />
        <image skin="ui/signs/boots.png" tint="#2c6f78" x={20} y={20} width={56} height={56} />
        <Text text="体力" x={94} y={14} fontSize={23} color="#7a5140" />
        <Text var="labFightTime" x={94} y={44} fontSize={32} bold />
        <Text var="labRecTime" x={250} y={14} width={250} align="center" fontSize={24} />
        <Text
          text="每次消耗1点"
          x={250}
          y={50}
          width={250}
          align="center"
          fontSize={23}
          color="#7a5140"
        />
        <JadeButton var="btnBuyTime" label="买体力" x={520} y={11} width={166} height={74} />
      </box>
    </Low>
    <Foot
      jade={{ var: 'btnMerge', label: '合成', dot: 'imgTipMerge' }}
      gold={{ var: 'btnAuto', label: '一键夺宝' }}
    />
  </Page>
);
