/** The gem dungeon: six stones along the rail of each chapter. */

import { Backdrop, ChestBar, GoldText, Page, PaleText } from '#pieces';

/** Where the map lies on the screen, and where the feet of its stones stand. */
const TOP = 98;
/**
 * The map keeps this height and is centred in the band between the top and the chapters' bar. On a
 * page 1334 high the band is 1334 - 98 - 242 = 994, an exact fit; on a taller one the rest is
 * shared above and below.
 */
const HEIGHT = 994;
/**
 * The y values are counted from the top of the screen, not of the map. A stone's place in this
 * table becomes the number in its var.
 */
const feet = [
  [142, 976],
  [386, 920],
  [654, 896],
  [352, 706],
  [140, 610],
  [452, 470],
] as const;

/**
 * The foot is the point 75 across and 172 down in the box. Stone 0 at (142, 976) thus gets x = 67
 * and y = 976 - 98 - 172 = 706. The cart stands at the right, but stone 2, the one beyond 600, has
 * it at the left, away from the edge of the map.
 */
const Stone = ({ at }: { at: number }) => {
  const [x, y] = feet[at]!;
  // The last stone is larger. A box grows from its top left corner, so the offsets are scaled too,
  // or the foot would slip: 452 - 93.75 = 358.25 across and 470 - 98 - 215 = 157 down.
  const scale = at === 5 ? 1.25 : 1;
  return (
    <box
      var={`gembox${at}`}
      runtime="render.item.gemDungeon.GemCell"
      x={x - 75 * scale}
      y={y - TOP - 172 * scale}
      width={150}
      height={210}
      scaleX={scale}
      scaleY={scale}
      mouseEnabled
    >
      <image name="imgsel" skin="ui/baseImg/halo.png" x={-5} y={10} width={160} height={160} />
      <image name="stone" y={30} width={150} height={150} />
      <image name="lock" skin="ui/baseImg/img_suo.png" x={58} y={76} />
      <hBox x={21} y={4} space={2}>
        {[0, 1, 2].map((star) => (
          <image name={`star${star}`} skin="ui/baseImg/img_star.png" width={34} height={34} />
        ))}
      </hBox>
      <image name="plate" skin="ui/baseImg/lacquer.png" x={31} y={164} width={88} height={38} />
      <PaleText
        name="lablev"
        x={25}
        y={164}
        width={100}
        height={36}
        align="center"
        valign="middle"
        fontSize={24}
        bold
      />
      <image name="cart" skin="ui/dungeons/cart.png" x={x > 600 ? -90 : 110} y={-8} />
    </box>
  );
};

/**
 * The flip is taken out of the props so that it turns the picture and not the button. A flipped
 * picture reaches to the left of its x, so it starts at 54 instead of 22; one 32 wide then covers
 * 22 to 54 either way.
 */
const Arrow = ({ scaleX, ...props }: { var: string; x: number; y: number; scaleX?: number }) => (
  <scaleButton width={76} height={90} {...props}>
    <image skin="ui/baseImg/arrow.png" x={scaleX ? 54 : 22} y={22} scaleX={scaleX} />
  </scaleButton>
);

/**
 * Five of these and four gaps of 8 take 722 of the 726 in the list; further chapters are reached
 * by scrolling.
 */
const Chapter = () => (
  <box width={138} height={96}>
    <image name="ground" skin="ui/baseImg/lacquer.png" width={138} height={96} />
    <image name="gem" x={44} y={8} width={50} height={50} />
    <PaleText name="text" y={60} width={138} align="center" fontSize={24} bold />
  </box>
);

/**
 * The map ends 242 from the bottom because the chapters' bar stands at 116 and is 126 high. Both
 * boxes around the map let the mouse through, so they don't take touches outside the stones and
 * arrows. The bar's ground runs 1000 past either side, to cover screens wider than the page.
 */
export default (
  <Page
    scene={
      <box left={0} right={0} top={TOP} bottom={0}>
        <Backdrop var="imgAdptBg" skin="ui/dungeons/gemMine.jpg" />
      </box>
    }
    tools={[
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnDailyRwd', text: '奖励', sign: 'rewards', dot: 'imgTipDaily' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <box width={750} top={TOP} bottom={242} mouseThrough>
      <box width={750} height={HEIGHT} centerY={0} mouseThrough>
        <image skin="ui/dungeons/rail.png" x={-250} />
        {feet.map((_, at) => (
          <Stone at={at} />
        ))}
        <Arrow var="btnPrev" x={0} y={600} scaleX={-1} />
        <Arrow var="btnNext" x={674} y={480} />
      </box>
    </box>
    <ChestBar var="listStar" x={24} y={110} />
    <GoldText var="labStage" x={36} y={256} fontSize={29} bold />
    <box width={750} height={126} bottom={116}>
      <image skin="ui/baseImg/bar_bottom.png" left={-1000} right={-1000} height={126} />
      <list
        var="listSelect"
        x={12}
        y={15}
        width={726}
        height={100}
        repeatY={1}
        spaceX={8}
        hScrollBarSkin=""
      >
        <Chapter />
      </list>
    </box>
    <box var="boxLeft" right={20} bottom={250} width={220} height={44}>
      <image skin="ui/baseImg/pill.png" width={220} height={44} />
      <PaleText
        var="labLeft"
        width={220}
        height={42}
        align="center"
        valign="middle"
        fontSize={24}
      />
    </box>
  </Page>
);
