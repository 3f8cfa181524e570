/** A month card has become active. */

import { BrushText, fullScreen, GoldButton, GoldText, Night, PaleText } from '#pieces';

export default (
  <view {...fullScreen}>
    <Night />
    <box width={750} height={1334} centerX={0} centerY={0}>
      <image skin="ui/baseImg/halo.png" x={-25} y={230} width={800} height={800} />
      <image var="imgCard" x={95} y={480} width={560} height={297} />
      <BrushText var="labCard" y={510} width={750} align="center" fontSize={76} />
      <hBox centerX={0} y={640} height={80} space={16} align="middle">
        <image skin="ui/fuli/ingots.png" width={96} height={80} />
        <BrushText var="labAtOnce" fontSize={56} />
      </hBox>
      <GoldText text="已经激活，每天来领一份" y={810} width={750} align="center" />
      <GoldButton var="btnQianWang" label="前往" centerX={0} y={900} width={400} height={86} />
    </box>
    <PaleText text="点击空白处关闭" bottom={56} centerX={0} alpha={0.7} />
  </view>
);
