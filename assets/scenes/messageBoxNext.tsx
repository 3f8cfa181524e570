/** A message that the player can answer in three ways. */

import { Dim, fullScreen, GoldButton, JadeButton, popIn, RichText, Window } from '#pieces';

/**
 * The text sits in a box of 750, wider than the window, and 95 + 560 + 95 = 750 keeps it centred.
 * The three buttons need 3 × 196 + 2 × 16 = 620 of the window's 680.
 */
export default (
  <view {...fullScreen}>
    <Dim var="imgAdptBg" />
    <box
      var="boxComp"
      width={680}
      height={420}
      centerX={0}
      centerY={0}
      anchorX={0.5}
      anchorY={0.5}
      ani1={popIn}
    >
      <Window width={680} title="提示" imgVar="imgBg" />
      <box width={750} height={118} centerX={0} centerY={-28}>
        <RichText var="htmlDesc" x={95} width={560} />
      </box>
      <hBox centerX={0} bottom={44} space={16}>
        <JadeButton var="btnCancel" label="取消" width={196} />
        <GoldButton var="btnConfirm" label="确定" width={196} />
        <GoldButton var="btnNext" label="下一个" width={196} />
      </hBox>
    </box>
  </view>
);
