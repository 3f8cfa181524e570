/** Amulets on the altar: line by line a star closes, and in its middle they become one. */

import {
  CostLine,
  Foot,
  Heading,
  Low,
  Medal,
  Medals,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Ribbon,
  Scene,
  Thing,
  Tray,
} from '#pieces';

/**
 * Draws a five-pointed star of places on the scene, with the bag of amulets to choose from below
 * it. The places and the lines are both made from one table of tips, so moving a tip moves its
 * place and both lines that end there. The star's middle is (375, 412), where the unknown amulet
 * and the effect's box are centred.
 */
const SIZE = 110;
/** Where the tips of the star lie. */
const tips = [
  [375, 208],
  [573, 352],
  [497, 573],
  [253, 573],
  [177, 352],
] as const;
/**
 * Five cells and four gaps of 40 take 680 of the tray's 690, so a larger cell would cost a column.
 */
const CELL = 104;

/** A line of the star, from a tip to the next but one. */
const Line = ({ at }: { at: number }) => {
  // Tip 4 joins tip 1: from (177, 352) to (573, 352) the line is 396 long and turned by 0 degrees.
  // The anchor at half its height makes it turn about the middle of its left end, which keeps that
  // end on the tip.
  const [x, y] = tips[at]!;
  // The remainder closes the star: from tip 3 the next but one is 5 % 5 = 0.
  const [toX, toY] = tips[(at + 2) % tips.length]!;
  return (
    <image
      var={`line${at}`}
      skin="ui/amulets/line.png"
      x={x}
      y={y}
      width={Math.hypot(toX - x, toY - y)}
      height={26}
      anchorY={0.5}
      rotation={(Math.atan2(toY - y, toX - x) * 180) / Math.PI}
    />
  );
};

/**
 * Half the size is taken off so that the tip is the middle: tip 0 at (375, 208) gives a corner at
 * (320, 153). The thing ignores the mouse, so a touch goes to the box.
 */
const Place = ({ at }: { at: number }) => (
  <box
    var={`imgItem${at}`}
    x={tips[at]![0] - SIZE / 2}
    y={tips[at]![1] - SIZE / 2}
    width={SIZE}
    height={SIZE}
    mouseEnabled
  >
    <image skin="ui/amulets/place.png" width={SIZE} height={SIZE} />
    <image
      name="add"
      skin="ui/signs/more.png"
      tint="#f0a878"
      x={37}
      y={37}
      width={36}
      height={36}
    />
    <Thing name="thing" size={SIZE} mouseEnabled={false} />
  </box>
);

/**
 * Lines come before places, so the plates cover their ends. The rate's box spans the whole scene
 * above them and must let the mouse through, or the places could not be touched.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/amulets.jpg" edge={706}>
        {tips.map((_, at) => (
          <Line at={at} />
        ))}
        {tips.map((_, at) => (
          <Place at={at} />
        ))}
        <image skin="ui/amulets/unknown.png" x={309} y={346} width={132} height={132} />
        <box var="SucEff" x={375} y={412} />
        <Medals side="left">
          <Medal var="btnWish" sign="charm" textVar="labWish" ring="imgPro" dot="imgTipWish" />
        </Medals>
        <Medals side="right">
          <Medal var="btnSkill" sign="book" text="技能" />
          <Medal var="btnResolve" sign="shatter" text="分解" />
        </Medals>
        <box var="boxRate" width={750} height={706} mouseThrough>
          <Ribbon var="labSucRate" color="#1c6b40" />
        </box>
      </Scene>
    }
  >
    <Heading text="护符" x={24} y={742} />
    <Tray
      var="listBag"
      x={36}
      top={786}
      bottom={326}
      width={690}
      repeatX={5}
      spaceX={40}
      spaceY={9}
      vScrollBarSkin=""
    >
      <box width={CELL} height={CELL} mouseEnabled>
        <Thing name="thing" size={CELL} mouseEnabled={false} />
        <box name="imgMask" width={CELL} height={CELL} visible={false}>
          <image skin="ui/baseImg/shade.png" width={CELL} height={CELL} />
          <image skin="ui/baseImg/img_gou.png" x={28} y={28} width={48} height={48} />
        </box>
      </box>
    </Tray>
    <Nothing of="listBag" text="还没有可以合成的护符，商城里能换到" y={800} />
    <MoreBelow var="imgTipNext" bottom={300} />
    <Foot
      tall
      jade={{ var: 'btnAuto', label: '一键放入' }}
      gold={{ var: 'btnFruitCom', label: '合成' }}
    />
    <Low>
      <PaleText text="2到5个同品质护符合成一个" x={28} y={1052} fontSize={23} />
      <CostLine var="imgCost" isOnInk x={526} y={1046} anchorX={0.5} />
    </Low>
  </Page>
);
