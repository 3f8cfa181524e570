/** One of the neon market's things: how rare it is, how well kept, and what is told of it. */

import { NamePlate, NeonCoin, PaleText, RichText, TIP_WIDTH, TipSheet } from '#pieces';

/**
 * Sets a head with picture, name, state and price above a text of open length. The text has no
 * height, so it runs on below 180 as far as it needs, with 32 free on either side. Frame and icon
 * share the centre 90, 50 (20 + 70 and 35 + 55), and must be moved together.
 */
export default (
  <view width={TIP_WIDTH} height={320} centerX={0} centerY={0}>
    <TipSheet />
    <box width={TIP_WIDTH} height={176}>
      <image var="imgSilk" x={7} y={7} width={TIP_WIDTH - 14} height={156} />
      <image skin="ui/baseImg/halo.png" x={-22} y={-60} width={228} height={228} />
      <image var="imgCtn" x={20} y={-20} width={140} height={140} />
      <image var="imgIcon" x={35} y={-5} width={110} height={110} />
      <PaleText var="labnum" x={20} y={84} width={128} align="right" fontSize={24} />
      <NamePlate var="labName" x={172} y={24} />
      <PaleText var="labType" x={176} y={104} fontSize={24} bold />
      <PaleText var="labstate" x={250} y={104} fontSize={24} bold />
      <NeonCoin x={372} y={98} />
      <PaleText var="labprice" x={420} y={103} fontSize={25} bold />
    </box>
    <box y={180} width={TIP_WIDTH}>
      <RichText var="htmlDesc" x={32} y={10} width={TIP_WIDTH - 64} />
    </box>
  </view>
);
