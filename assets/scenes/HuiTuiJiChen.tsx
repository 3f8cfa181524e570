/** The two ways in which heroes go back to fewer stars. */

import { fullScreen, HangingTabs } from '#pieces';

export default (
  <view {...fullScreen}>
    <box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />
    <HangingTabs var="tabHuiTuiJiChen" top={0} tabs={[{ text: '限时' }, { text: '普通' }]} />
  </view>
);
