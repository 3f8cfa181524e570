/** What an event gives is exchanged here for goods. */

import { Coin, EventPage, GoldText, Medal, Medals, MoreBelow, ON_PAPER, Ware } from '#pieces';

/**
 * The strip behind coin and number has negative sides, so it reaches 14 and 20 beyond the row
 * instead of ending with it. The list takes its place from ON_PAPER and shows three wares side by
 * side.
 */
export default (
  <EventPage
    hung={
      <hBox x={42} y={306} height={46} space={10} align="middle">
        <image skin="ui/baseImg/time.png" left={-14} right={-20} height={46} />
        <Coin var="imgIcon" />
        <GoldText var="labNum" fontSize={28} />
      </hBox>
    }
    atRight={
      <Medals side="right">
        <Medal var="btnTip" sign="rules" text="规则" />
      </Medals>
    }
  >
    <list var="listItem" {...ON_PAPER} spaceX={18} spaceY={14} repeatX={3} vScrollBarSkin="">
      <Ware />
    </list>
    <MoreBelow var="imgArr" bottom={124} />
  </EventPage>
);
