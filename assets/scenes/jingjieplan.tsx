/** The player names a page of the realm. */

import { Field, GoldButton, JadeButton, Window } from '#pieces';

/**
 * The window has no cross, so the two buttons are the ways out that it offers. The typed name is
 * held by textName until btnDone is pressed.
 */
export default (
  <view width={560} height={320} centerX={0} centerY={0}>
    <Window width={560} height={320} title="方案名称" />
    <Field var="textName" x={60} y={100} width={440} bold />
    <hBox centerX={0} bottom={40} space={40}>
      <JadeButton var="btnCancel" label="取消" />
      <GoldButton var="btnDone" label="确定" />
    </hBox>
  </view>
);
