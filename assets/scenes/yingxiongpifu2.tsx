/** A dress on a whole screen: it can be pulled about and brought nearer. */

import { Backdrop, CloseButton, CountRow, DressName, fullScreen } from '#pieces';

export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/dressNightTall.jpg" />
    <box var="boxTouch" left={0} right={0} top={0} bottom={0} mouseEnabled />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box var="boxPortrait" x={375} y={1140} />
    </box>
    <DressName />
    <CountRow sliderVar="sliderNear" lessVar="btnFar" moreVar="btnNear" centerX={-50} bottom={36} />
    <CloseButton right={22} bottom={36} width={78} height={78} />
  </view>
);
