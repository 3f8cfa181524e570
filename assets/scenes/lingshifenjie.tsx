/** Chooses ornaments to take apart. */

import { GoldButton, MoreBelow, Nothing, PaleText, Text, Window } from '#pieces';

/**
 * Shows ornaments in a scrolling grid of four columns, with the number chosen and the confirm
 * button beneath. Four cells of 124 and three gaps of 38 take 610 of the 612 in width, so a wider
 * gap would not fit. The select layer starts hidden and lies over icon and level; its frame stands
 * out 4 on each side. The list ends 178 above the bottom to leave room for the count and button.
 */
export default (
  <view width={680} height={960} centerX={0} centerY={0}>
    <Window width={680} title="饰品分解" />
    <Text
      text="点击选择，长按查看饰品"
      width={680}
      y={84}
      align="center"
      fontSize={22}
      color="#8a6a50"
    />
    <list
      var="listCard"
      x={34}
      top={126}
      bottom={178}
      width={612}
      repeatX={4}
      spaceX={38}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box runtime="render.runtime.runtime.LingshiFenjiecell" width={124} height={120}>
        <box name="ctn" width={124} height={120} />
        <PaleText name="lev" right={10} y={6} fontSize={22} />
        <box name="select" width={124} height={120} visible={false}>
          <image skin="ui/baseImg/chosen.png" x={-4} y={-4} width={132} height={128} />
          <image skin="ui/baseImg/shade.png" width={124} height={120} />
          <image skin="ui/baseImg/img_gou.png" x={38} y={36} width={48} height={48} />
        </box>
      </box>
    </list>
    <Nothing kind="forge" of="listCard" text="背包里没有可以分解的饰品" y={180} />
    <MoreBelow bottom={150} />
    <Text text="已选择" x={40} bottom={66} />
    <Text var="labCnt" x={124} bottom={64} fontSize={28} bold />
    <GoldButton var="btnSure" label="分解" right={36} bottom={40} />
  </view>
);
