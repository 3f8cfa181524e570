/**
 * How players who have paid much reach their own customer service: a picture or code, and what to
 * do with it.
 */

import { Window } from '#pieces';
import { popIn } from './pieces/motions';

export default (
  <view width={600} height={670} centerX={0} centerY={0}>
    <box width={600} height={670} x={300} y={335} anchorX={0.5} anchorY={0.5} ani1={popIn}>
      <Window width={600} title="贵宾客服" />
      <image skin="ui/baseImg/window.png" centerX={0} y={78} width={324} height={324} />
      <image
        var="imgPort"
        skin="ui/kefu/img_service.png"
        centerX={0}
        y={90}
        width={300}
        height={300}
      />
      <box var="tipBox" centerX={0} y={428} height={56}>
        <image skin="ui/baseImg/pill.png" left={0} right={0} height={56} />
        <html var="htmlTip" centerX={0} centerY={0} fontSize={24} />
      </box>
      <html var="htmlDesc" centerX={0} y={512} width={510} fontSize={22} align="center" wordWrap />
    </box>
  </view>
);
