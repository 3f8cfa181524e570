/** How players who have paid much reach their own customer service: a picture or code, and what to do with it. */

import { Dark, Title } from '#pieces';
import { popIn } from './pieces/motions';

export default (
  <view width={600} height={700} centerX={0} centerY={0}>
    <box width={600} height={700} x={300} y={350} anchorX={0.5} anchorY={0.5} ani1={popIn}>
      <Dark var="imgBg" y={34} width={600} height={666} />
      <Title text="贵宾客服" centerX={0} />
      <image skin="ui/baseImg/window.png" centerX={0} y={112} width={324} height={324} />
      <image
        var="imgPort"
        skin="ui/kefu/img_service.png"
        centerX={0}
        y={124}
        width={300}
        height={300}
      />
      <box var="tipBox" centerX={0} y={462} height={56}>
        <image skin="ui/baseImg/pill.png" left={0} right={0} height={56} />
        <html var="htmlTip" centerX={0} centerY={0} fontSize={24} />
      </box>
      <html var="htmlDesc" centerX={0} y={546} width={510} fontSize={22} align="center" wordWrap />
    </box>
  </view>
);
