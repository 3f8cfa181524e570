/** Where an item can be got. */

import {
  ItemHead,
  JadeButton,
  MoreBelow,
  RichText,
  Row,
  Text,
  TIP_WIDTH,
  TipPart,
  TipSheet,
} from '#pieces';

/**
 * The description scrolls in its panel without a visible bar; 94 holds three lines of 31, and
 * longer text is reached by dragging. The text labNone has the same frame as the first row, 28, 52
 * and 584 by 95, so it stands in for the rows and should show only when the list is empty.
 */
export default (
  <view width={TIP_WIDTH} height={400} centerX={0}>
    <TipSheet />
    <ItemHead />
    <panel var="pDesc" x={32} y={180} width={576} height={94} vScrollBarSkin="">
      <RichText var="htmlDesc" width={576} lineHeight={31} leading={0} />
    </panel>
    <TipPart var="boxGetWay" title="获取途径" y={270} height={200}>
      <list var="listGetWay" x={28} y={52} width={584} height={95} spaceY={10}>
        <box runtime="render.runtime.runtime.RTGotItemCell" width={584} height={95}>
          <Row width={584} height={95} />
          <Text
            name="labDesc"
            x={26}
            width={370}
            height={95}
            valign="middle"
            wordWrap
            fontSize={24}
          />
          <JadeButton name="btnGo" label="前往" x={408} y={12} width={160} height={70} />
        </box>
      </list>
      <MoreBelow bottom={-26} />
      <Text
        var="labNone"
        text="暂无获取途径"
        x={28}
        y={52}
        width={584}
        height={95}
        align="center"
        valign="middle"
        color="#8a6a50"
      />
    </TipPart>
  </view>
);
