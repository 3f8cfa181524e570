/** Before a wave of the endless trial: how one's heroes are, and a blessing to choose. */

import { GoldButton, NineSeats, Row, Text, Window } from '#pieces';

/**
 * The window has no cross, so the way on from here is to choose a blessing. Three rows of 140 with
 * gaps of 10 take 440 of the list's 450. Name and power are centred in a column that ends at 314,
 * which keeps them clear of the blessings at 338.
 */
export default (
  <view width={690} height={610} centerX={0} centerY={0}>
    <Window width={690} height={610} titleVar="labNextIndex" titleWidth={300}>
      <html var="htmlTime" x={30} y={76} width={630} align="center" fontSize={27} />
      <NineSeats var="ListBox" wounds x={24} y={140} />
      <Text var="labName" x={24} y={448} width={290} align="center" fontSize={27} bold />
      <Text
        var="labCP"
        x={24}
        y={488}
        width={290}
        align="center"
        fontSize={25}
        color="#8f4404"
        bold
      />
      <list var="listBuff" x={338} y={124} width={328} height={450} repeatX={1} spaceY={10}>
        <box width={328} height={140}>
          <Row width={328} height={140} />
          <image name="icon" x={14} y={16} width={56} height={56} />
          <Text name="name" x={84} y={12} fontSize={27} bold />
          <Text name="words" x={84} y={46} fontSize={23} color="#7a5140" />
          <GoldButton name="btnChoose" label="选它" x={84} y={76} width={228} height={56} />
        </box>
      </list>
    </Window>
  </view>
);
