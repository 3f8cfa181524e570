/** What the neon market's coins buy; the best of it asks for points besides. */

import {
  BAR,
  Heading,
  Medal,
  Medals,
  MoreBelow,
  NeonCoin,
  NeonTitle,
  Page,
  PaleText,
  Scene,
  SpreadingList,
  TimeLeft,
  Ware,
} from '#pieces';

/**
 * Puts a model, the season's points and the coins into the scene, and the wares in a scrolling
 * grid beneath it. EDGE is where the scene ends; heading, list and model are all reckoned from it,
 * so they move together when it changes.
 */
const EDGE = 460;

/**
 * The pills have no width of their own: left and right tie them to their row, so that they reach a
 * little past it however long the numbers grow. Three wares share 702 - 2 * 18 = 666, which is 222
 * for each.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/marketExchange.jpg" edge={EDGE}>
        <box var="Model" x={170} y={EDGE - 4} />
        <NeonTitle text="积分兑换" x={318} y={106} fontSize={68} />
        <TimeLeft var="time" x={338} y={214} />
        <hBox x={338} y={280} height={52} space={12} align="middle">
          <image skin="ui/baseImg/pill.png" left={-16} right={-24} height={52} />
          <PaleText text="本期积分" fontSize={26} />
          <PaleText var="labcnt" fontSize={36} bold color="#ffd36a" />
        </hBox>
        <hBox x={330} y={352} height={46} space={12} align="middle">
          <image skin="ui/baseImg/pill.png" left={-8} right={-24} height={46} />
          <NeonCoin var="imgIcon" size={44} mouseEnabled />
          <PaleText var="labNum" fontSize={28} bold />
        </hBox>
        <Medals side="right">
          <Medal var="btnTip" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
  >
    <Heading text="霓虹币能换的" x={24} y={EDGE + 20} />
    <SpreadingList
      var="listShop"
      x={24}
      top={EDGE + 68}
      bottom={BAR + 16}
      width={702}
      repeatX={3}
      spaceX={18}
      spaceY={24}
      vScrollBarSkin=""
    >
      <Ware />
    </SpreadingList>
    <MoreBelow var="imgArr" bottom={BAR + 4} />
  </Page>
);
