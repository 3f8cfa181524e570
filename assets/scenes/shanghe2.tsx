/** An insight has been learned. */

import { BrushText, Dim, fullScreen, GoldText } from '#pieces';

const SIZE = 160;
/**
 * Nine frames from 0.3 to full size; backOut overshoots 1 a little before it settles. The box that
 * uses it is anchored in its middle, so the icon grows in place.
 */
const pops = {
  scaleX: { 0: 0.3, 9: [1, 'backOut'] as [number, 'backOut'] },
  scaleY: { 0: 0.3, 9: [1, 'backOut'] as [number, 'backOut'] },
};
/**
 * The second 0, at frame 6, holds the words back; without it they would start fading in at once.
 */
const comes = { alpha: { 0: 0, 6: 0, 12: 1 } };

export default (
  <view {...fullScreen}>
    <Dim alpha={0.8} />
    <image skin="ui/baseImg/halo.png" centerX={0} centerY={-90} width={460} height={460} />
    <box
      width={SIZE}
      height={SIZE}
      anchorX={0.5}
      anchorY={0.5}
      centerX={0}
      centerY={-90}
      ani1={pops}
    >
      <image var="imgIcon" width={SIZE} height={SIZE} />
    </box>
    <box width={750} height={180} centerX={0} centerY={130} ani1={comes}>
      <BrushText var="labTitle" width={750} align="center" fontSize={56} color="#ffe59e" />
      <GoldText var="unlockName" y={92} width={750} align="center" fontSize={44} />
    </box>
  </view>
);
