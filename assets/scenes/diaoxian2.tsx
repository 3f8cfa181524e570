/** The connection is lost, and the game is trying to get it back. */

import { Dark, Dim, fullScreen, PaleText, spin } from '#pieces';

/**
 * The ring is anchored in its middle, so it turns on the spot at 260, 110; without the anchors it
 * would swing about its corner. The picture within is placed by its corner, 34 to the left of that
 * point and 34 above. The hBox keeps the two texts side by side and centred together, whatever the
 * length of labDCTime.
 */
export default (
  <view {...fullScreen}>
    <Dim var="imgAdptBg" />
    <box width={520} height={330} centerX={0} centerY={0}>
      <Dark var="imgBg" width={520} height={330} />
      <image
        skin="ui/baseImg/link_ring.png"
        x={260}
        y={110}
        anchorX={0.5}
        anchorY={0.5}
        ani1={spin}
      />
      <image skin="ui/baseImg/link_lost.png" x={226} y={76} />
      <PaleText
        var="labDCDesc"
        text="网络连接已断开，正在重新连接…"
        centerX={0}
        y={206}
        fontSize={26}
      />
      <hBox centerX={0} y={256} space={10}>
        <PaleText text="断开于" fontSize={22} color="#c5c5c5" />
        <PaleText var="labDCTime" fontSize={22} color="#c45050" />
      </hBox>
    </box>
  </view>
);
