/** The rules of a feature. */

import { CloseButton, Title } from '#pieces';

/**
 * The text is 8 narrower than its panel, which leaves a strip for the scroll bar, and it scrolls
 * once it is higher than 282.
 */
export default (
  <view width={690} height={400} centerX={0} centerY={0}>
    <image var="imgBg" skin="ui/baseImg/dark.png" y={40} width={690} height={360} />
    <panel var="pIntro" x={34} y={92} width={632} height={282} vScrollBarSkin="ui/baseImg/knob.png">
      <html var="htmlCotent" width={624} fontSize={24} />
    </panel>
    <Title text="规则说明" centerX={0} y={-8} />
    <CloseButton right={-10} y={8} />
  </view>
);
