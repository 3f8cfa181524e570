/** Something new from the neon market, on a band of light across the screen. */

import { BEYOND, BrushText, Dim, fullScreen, MarketThing, PaleText } from '#pieces';

/**
 * Shows new things on a band over a darkened screen. The band hangs by its middle (134 is half of
 * 268), so scaling opens it both ways. The box dianjiquyu comes last and covers the whole screen,
 * so presses reach it before the things.
 */
export default (
  <view {...fullScreen}>
    <Dim var="imgZhezhao" />
    <box width={750} height={300} centerX={0} centerY={0} mouseThrough>
      <box var="imgBg" y={134} width={750} height={268} anchorY={0.5}>
        <image skin="ui/market/band.png" left={BEYOND} right={BEYOND} height={268} />
      </box>
      <box var="boxEff" x={375} y={100} />
      <BrushText text="得到" x={44} y={102} fontSize={56} />
      <list var="listLay" centerX={30} y={48} width={138} height={190} repeatY={1} spaceX={40}>
        <MarketThing isOnInk />
      </list>
      <PaleText
        var="guanbi11"
        text="点击空白处关闭"
        y={440}
        width={750}
        align="center"
        color="#a89cb8"
      />
    </box>
    <box var="dianjiquyu" {...fullScreen} mouseEnabled />
  </view>
);
