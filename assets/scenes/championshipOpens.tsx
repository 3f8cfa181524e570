/** A championship takes bets, and the player is somewhere else: he is asked to come. */

import { GoldButton, JadeButton, Text, Thing, Window } from '#pieces';

/**
 * Shows the cup, a line of text and the prizes, then lets the player decline or go. The list
 * starts wide enough for one prize of 84; three would take 284, and centerX keeps the row in the
 * middle at either width.
 */
export default (
  <view width={600} height={560} centerX={0} centerY={0}>
    <Window width={600} titleVar="labTitle" cross />
    <image var="imgCup" skin="ui/nothing/glory.png" x={150} y={74} width={300} height={168} />
    <Text var="labTip" y={250} width={600} align="center" fontSize={28} bold />
    <Text text="冠军能拿到" y={296} width={600} align="center" fontSize={23} color="#7a5140" />
    <list var="listItems" centerX={0} y={332} width={84} height={84} repeatY={1} spaceX={16}>
      <Thing />
    </list>
    <JadeButton var="btnCancel" label="取消" x={40} y={446} width={240} height={82} />
    <GoldButton var="btnGo" label="去看看" x={320} y={446} width={240} height={82} />
  </view>
);
