/** Asks how many: of chests to open, items to exchange, heroes to make. Below stands what it takes. */

import { CloseButton, CountRow, GoldButton, JadeButton, NamedItem, Text, Window } from '#pieces';

const Icon = ({ name }: { name: string }) => (
  <image var={name} width={52} height={52} mouseEnabled />
);

export default (
  <view width={620} height={640} centerX={0} centerY={0}>
    <Window width={620} titleVar="labPanelTitle" />
    <CloseButton right={-12} y={14} />
    <NamedItem var="boxItem" centerX={0} y={98} />
    <JadeButton
      var="btnRwd"
      label="奖励预览"
      right={36}
      y={130}
      width={140}
      height={72}
      labelSize={24}
    />
    <box var="boxOper" y={262} width={620} height={130}>
      <hBox centerX={0} space={10} align="middle">
        <Text var="labnumsStr" text="数量" />
        <Text var="labnums" fontSize={30} bold />
        <Text var="labNum" fontSize={30} bold />
      </hBox>
      <CountRow sliderVar="sliderVal" lessVar="btnRec" moreVar="btnAdd" x={50} y={50} />
    </box>
    <hBox var="boxKey" y={424} height={52} centerX={0} space={10} align="middle">
      <Text var="labStr" text="消耗" />
      <Icon name="icon1" />
      <Text var="labNumBox" bold />
      <Icon name="icon2" />
      <Text var="labNumKey" bold />
      <Text var="labNumKeys" />
    </hBox>
    <GoldButton var="btnDone" label="开启" centerX={0} bottom={42} />
  </view>
);
