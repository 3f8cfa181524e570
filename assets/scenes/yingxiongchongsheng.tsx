/** A hero begins anew, and brings back what his grades and talents have taken. */

import { CostLine, GoldButton, HeroCell, JadeButton, NamedItem, Text, Window } from '#pieces';

/**
 * Lays out a window that asks before a hero is reset: the hero and what he loses on top, the
 * things that come back in one row, then the cost and two buttons. WIDTH sizes the view, the
 * window and labNone alike, which keeps that centred line in the middle of the window.
 */
const WIDTH = 640;

/**
 * The line labNone (y 290) lies within the row of listItems (236 to 386): it stands in for an
 * empty list and would cover a filled one.
 */
export default (
  <view width={WIDTH} height={580} centerX={0} centerY={0}>
    <Window width={WIDTH} title="重生" />
    <HeroCell var="boxCard" x={48} y={88} />
    <Text var="labName" x={196} y={92} fontSize={30} bold />
    <Text var="labLost" x={196} y={138} width={400} fontSize={24} wordWrap leading={8} />
    <list var="listItems" y={236} width={540} height={150} centerX={0} repeatY={1} spaceX={14}>
      <NamedItem />
    </list>
    <Text
      var="labNone"
      text="他没有可以带回来的东西"
      y={290}
      width={WIDTH}
      align="center"
      fontSize={26}
    />
    <CostLine var="boxCost" centerX={0} y={404} />
    <hBox centerX={0} bottom={38} space={40}>
      <JadeButton var="btnCancel" label="再想想" />
      <GoldButton var="btnDone" label="重生" />
    </hBox>
  </view>
);
