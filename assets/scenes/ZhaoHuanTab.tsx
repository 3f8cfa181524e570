/** The frame of the summon hall: its pages lie in it, and the bar makes way while somebody is called. */

import { BAR, BarTab, BottomBar, fullScreen } from '#pieces';
import { tagFor } from '#scene/tagFor';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

export default (
  <view {...fullScreen}>
    <image
      var="imgAdptBg"
      skin="ui/baseImg/zhezhao.jpg"
      left={-200}
      right={-200}
      top={0}
      bottom={0}
    />
    <box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />
    <BottomBar var="imgTabBg" ani1={{ bottom: { 0: 0, 6: [-BAR - 20, 'cubicIn'] } }}>
      <RTNav var="tabNav1" width={330} height={BAR}>
        <BarTab at={0} sign="summon" text="召唤" dot="imgTipZhao" />
        <BarTab at={1} sign="wish" text="许愿" dot="imgTipXY" />
        <BarTab at={2} sign="timedSummon" text="限时" dot="imgTipLimit" />
      </RTNav>
    </BottomBar>
  </view>
);
