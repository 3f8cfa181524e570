/**
 * The wheels of treasures: eight things lie on each, and a pointer stops at one. On the third a
 * chest stands in their middle.
 */

import {
  BrushText,
  CostLine,
  Dot,
  Foot,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  RichText,
  Scene,
  Thing,
} from '#pieces';

/**
 * The angles, the frames and the fields select0 to select7 and icon0 to icon7 all follow from
 * this.
 */
const PLACES = 8;
/**
 * Wheel, hand, effects and the ring of things are all placed from this point, so they move
 * together when it changes.
 */
const MIDDLE = { x: 375, y: 610 };
/**
 * Reaches 282 from the middle, down to 892; the button to refresh starts right below, at 896.
 */
const WHEEL = 564;
/**
 * Distance from the middle of the wheel to the middle of a thing. With half a thing added it comes
 * to 218, well inside the rim at 282.
 */
const RADIUS = 176;
/**
 * Measures the frame, 24 larger, and the halo, 60 larger. The things themselves get no size from
 * it, so changing it alone would only change what surrounds them.
 */
const SIZE = 84;
/** Where what a turn costs stands: above its button. */
const COST = { x: 166, y: 1047 };

/**
 * Wheel and hand share this square. Its anchor is in the centre, so a rotation of the hand turns
 * it around the middle of the wheel and not around a corner.
 */
const round = { x: MIDDLE.x, y: MIDDLE.y, width: WHEEL, height: WHEEL, anchorX: 0.5, anchorY: 0.5 };

/**
 * Middles of the things, clockwise from just right of the top.
 */
const places = Array.from({ length: PLACES }, (_, at) => {
  // Half a step is added so that things lie in the middle of their sectors and not on the borders,
  // and a quarter turn is taken off because angle 0 points to the right. The first comes to 22.5 -
  // 90 = -67.5 degrees.
  const turn = ((at + 0.5) * 2 * Math.PI) / PLACES - Math.PI / 2;
  // Since y grows downwards, growing angles run clockwise. The first place is 442, 447 and the
  // second 538, 543.
  return {
    at,
    x: Math.round(MIDDLE.x + RADIUS * Math.cos(turn)),
    y: Math.round(MIDDLE.y + RADIUS * Math.sin(turn)),
  };
});
/** In the first place lies the grand prize. */
const grand = places[0]!;

/**
 * Two grounds lie in the same spot, ZPbox with the hand and SBbox with the tray, which is hidden
 * at first. Halo, frames and things are outside both, so one set serves whichever ground is seen,
 * and they come later so that they are painted over it. In each place the frame precedes its thing
 * and lies beneath it.
 */
export default (
  <Page
    purse={33}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/wheelNight.jpg" edge={1030} grows title="探宝转盘">
        <Medals side="right">
          <Medal var="btnRecord" sign="record" text="记录" />
          <Medal var="btnShop" sign="shop" text="商店" />
          <Medal var="btnHitRwd" sign="packs" text="限时礼" visible={false}>
            <PaleText var="labTimeHitRwd" y={108} width={96} align="center" />
          </Medal>
        </Medals>
        <image var="imgRecord" skin="ui/baseImg/dark.png" x={32} y={208} width={420} height={46} />
        <RichText var="htmlRecord" x={48} y={216} width={400} fontSize={24} wordWrap={false} />
      </Scene>
    }
    pages={{
      var: 'tabTable',
      items: [
        { text: '寻宝', sign: 'wheel', dot: 'imgTip0' },
        { text: '高级', sign: 'bestWheel', dot: 'imgTip1' },
        { text: '神兵', sign: 'swordWheel', dot: 'imgTip2' },
        { text: '铭文', sign: 'runeWheel', dot: 'imgTip3' },
      ],
    }}
  >
    <Low>
      <box var="ZPbox" width={750} height={1030} mouseThrough>
        <image skin="ui/bgs/treasureWheel.webp" {...round} />
        <image var="imgPoint" skin="ui/bgs/treasureHand.webp" {...round} />
        <BrushText
          text="寻宝"
          x={MIDDLE.x - 60}
          y={MIDDLE.y - 32}
          width={120}
          height={64}
          align="center"
          valign="middle"
          fontSize={44}
          color="#ffe59e"
        />
      </box>
      <box var="SBbox" width={750} height={1030} mouseThrough visible={false}>
        <image skin="ui/bgs/treasureTray.webp" {...round} />
        <box var="boxani" x={MIDDLE.x} y={MIDDLE.y} />
      </box>
      <box var="boxEff" x={MIDDLE.x} y={MIDDLE.y} />
      <image
        skin="ui/baseImg/halo.png"
        x={grand.x}
        y={grand.y}
        anchorX={0.5}
        anchorY={0.5}
        width={SIZE + 60}
        height={SIZE + 60}
      />
      {places.map(({ at, x, y }) => (
        <box>
          <image
            var={`select${at}`}
            skin="ui/baseImg/chosen.png"
            x={x - SIZE / 2 - 12}
            y={y - SIZE / 2 - 12}
            width={SIZE + 24}
            height={SIZE + 24}
            visible={false}
          />
          <Thing var={`icon${at}`} x={x} y={y} anchorX={0.5} anchorY={0.5} />
        </box>
      ))}
      <Medal var="btnRefresh" sign="reset" textVar="labTime" dot="refreshTip" x={20} y={896} />
      <scaleButton var="btnLuck" x={624} y={886} width={110} height={120}>
        <image skin="icon/icon_400009.png" x={15} y={0} width={80} height={80} />
        <PaleText var="labLuck" y={86} width={110} align="center" fontSize={24} bold />
        <Dot var="tipRwd" x={82} y={-2} />
      </scaleButton>
      <Foot
        jade={{ var: 'btn1', label: '寻宝一次' }}
        gold={{ var: 'btn15', label: '寻宝15次' }}
        costs={['boxCost15']}
      />
      <CostLine var="boxCost1" isOnInk anchorX={0.5} {...COST} />
    </Low>
  </Page>
);
