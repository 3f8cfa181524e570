/**
 * Asks how many: of chests to open, items to exchange, heroes to make. Below stands what it takes.
 */

import { ASKING, CountRow, GoldButton, JadeButton, NamedThing, Silk, Text, Window } from '#pieces';

/**
 * Asks for a number in a window that serves several uses, which is why even plain labels such as
 * 数量 and 消耗 have fields. The count is chosen in boxOper, and boxKey below shows the cost, with
 * room for two kinds of thing.
 */
const Icon = ({ name }: { name: string }) => (
  <image var={name} width={52} height={52} mouseEnabled />
);

/**
 * The last box spans the full height and lies over boxOper, so it needs mouseThrough: without it
 * the slider beneath would get no presses. Both begin at 206 and are 464 wide, so centerX 0 means
 * the same middle in each.
 */
export default (
  <view width={ASKING} height={440} centerX={0} centerY={0}>
    <Window width={ASKING} titleVar="labPanelTitle" cross />
    <Silk />
    <NamedThing var="boxItem" />
    <JadeButton
      var="btnRwd"
      label="奖励预览"
      x={33}
      bottom={28}
      width={140}
      height={72}
      labelSize={24}
    />
    <box var="boxOper" x={206} y={120} width={464} height={126}>
      <hBox centerX={0} space={10} align="middle">
        <Text var="labnumsStr" text="数量" />
        <Text var="labnums" fontSize={30} bold />
        <Text var="labNum" fontSize={30} bold />
      </hBox>
      <CountRow sliderVar="sliderVal" lessVar="btnRec" moreVar="btnAdd" x={12} y={48} width={440} />
    </box>
    <box x={206} width={464} top={0} bottom={0} mouseThrough>
      <hBox var="boxKey" y={256} height={52} centerX={0} space={10} align="middle">
        <Text var="labStr" text="消耗" />
        <Icon name="icon1" />
        <Text var="labNumBox" bold />
        <Icon name="icon2" />
        <Text var="labNumKey" bold />
        <Text var="labNumKeys" />
      </hBox>
      <GoldButton var="btnDone" label="开启" width={290} height={82} centerX={0} bottom={36} />
    </box>
  </view>
);
