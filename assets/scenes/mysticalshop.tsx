/** The fox's shop: her room above, eight offers below, and at the foot what lays out others. */

import {
  BAR,
  BEYOND,
  Bubble,
  Coin,
  MALL_EDGE as EDGE,
  GoldButton,
  JadeButton,
  Medal,
  Medals,
  MoreBelow,
  Page,
  PaleText,
  Scene,
  SpreadingList,
  Tick,
  Ware,
} from '#pieces';

/**
 * Puts the scene with the keeper and her words on top, a scrolling grid of offers below it, and a
 * foot with the buying and refreshing controls. FOOT ties the lower parts together: the foot is
 * that high and stands on BAR, the mark for more begins where it ends, and the list stops 6 above
 * that. Change the height here and all three move.
 */
const FOOT = 120;
/**
 * The free and the paid refresh button share this place, so one of them has to be hidden while the
 * other is in use. The text under them is centred on the same middle: 474 + 136 and 494 + 116 are
 * both 610.
 */
const AT_RIGHT = { x: 494, y: 8, width: 232, height: 70 };

/** Things that buy themselves have a golden ground and two arrows in the corner. */
const Offer = () => (
  <box width={222} height={206}>
    <Ware name="ware" />
    <image name="marked" skin="ui/baseImg/chosen.png" x={-6} y={-6} width={234} height={218} />
    <image
      name="again"
      skin="ui/signs/reset.png"
      tint="#1c6b40"
      x={184}
      y={40}
      width={30}
      height={30}
    />
  </box>
);

/**
 * Three offers of 222 and two gaps of 16 make the list's 698, with 26 left on both sides. The
 * frame of a marked offer reaches 6 past its cell, which the gaps of 16 and 12 leave room for. The
 * row inside the paid button takes no touches, so a press on its text or coin still counts for the
 * button.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/mysticShop.jpg" edge={EDGE} title="神秘商店">
        <box var="boxModel" x={540} y={EDGE - 8} />
        <Bubble var="labWords" writes tail="right" x={36} y={230} width={280} />
        <Medals side="right">
          <Medal var="btnRule" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
  >
    <SpreadingList
      var="listGoods"
      x={26}
      top={EDGE + 22}
      bottom={BAR + FOOT + 6}
      width={698}
      repeatX={3}
      spaceX={16}
      spaceY={12}
    >
      <Offer />
    </SpreadingList>
    <MoreBelow bottom={BAR + FOOT} />
    <box width={750} height={FOOT} bottom={BAR}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <Tick var="checkEffect0" x={34} y={14} width={54} height={54} />
      <PaleText text="自动购买" x={4} y={76} width={114} align="center" />
      <Medal var="btnSet" sign="settings" text="设置" isOnInk x={110} y={6} />
      <Medal var="btnPR" sign="chances" text="概率" isOnInk x={198} y={6} />
      <JadeButton var="btnBuyAll" label="铜钱全买" x={300} y={10} width={182} height={66} />
      <GoldButton var="btnRefresh" label="免费刷新" {...AT_RIGHT} />
      <GoldButton var="btnRefreshByYB" {...AT_RIGHT}>
        <hBox centerX={0} height={64} space={6} align="middle" mouseEnabled={false}>
          <label text="刷新" color="#5c3b38" fontSize={30} bold />
          <Coin var="imgPrice" width={40} height={40} />
          <label var="labPrice" color="#5c3b38" fontSize={30} bold />
        </hBox>
      </GoldButton>
      <PaleText var="labCD4Chance" x={AT_RIGHT.x - 20} y={84} width={272} align="center" />
    </box>
  </Page>
);
