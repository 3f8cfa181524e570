/** The amulets that a hero could wear, or that another one needs; what he has on stands above. */

import { AmuletRow, MoreBelow, Nothing, Window } from '#pieces';

export default (
  <view width={640} height={912} centerX={0} centerY={0}>
    <Window width={640} title="护符" cross />
    <AmuletRow var="boxEquip" x={24} y={76} />
    <box var="boxList" x={24} top={254} bottom={48} width={592}>
      <list var="listBag" width={592} top={0} bottom={0} repeatX={1} spaceY={14} vScrollBarSkin="">
        <AmuletRow act="佩戴" />
      </list>
    </box>
    <Nothing
      var="imgNothing"
      text="还没有别的护符"
      button={{ var: 'btnWay', label: '获取途径' }}
      centerY={60}
    />
    <MoreBelow var="imgTipNext" bottom={14} />
  </view>
);
