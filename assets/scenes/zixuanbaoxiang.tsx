/** Chooses out of a chest, as much of each thing as there are chests. */

import { CloseButton, SoleButton, Text, Window } from '#pieces';

/**
 * The panel shows 690 of the list: five rows with their gaps take 5 × 116 + 4 × 12 = 628, and a
 * sixth runs over the edge. The divider hangs at 116, below its own row, and fills the gap of 12
 * exactly, so spaceY and its height belong together. In a row, the slider from 212 to 528 lies
 * between the minus, which ends at 202, and the plus, which starts at 540. It begins at 0, so a
 * thing can be left out altogether. labHasChoose stands outside the panel and does not scroll
 * away.
 */
export default (
  <view width={680} height={960} centerX={0} centerY={0}>
    <Window width={680} titleVar="Title" />
    <CloseButton right={-12} y={14} />
    <panel var="pList" x={30} y={96} width={620} height={690} vScrollBarSkin="">
      <list var="listItem" width={620} height={116} repeatX={1} spaceY={12}>
        <box runtime="render.runtime.runtime.SelectNumGrid2" width={620} height={116}>
          <box name="item" width={116} height={116}>
            <box name="ctn" width={116} height={112} />
          </box>
          <Text name="name" x={132} y={8} width={330} fontSize={24} bold />
          <Text
            name="num"
            x={470}
            y={8}
            width={140}
            align="right"
            fontSize={24}
            bold
            color="#d0620b"
          />
          <scaleButton
            name="btnDecrease"
            skin="ui/baseImg/btn_sub.png"
            x={130}
            y={42}
            width={72}
            height={72}
          />
          <hSlider
            name="sliPully"
            x={212}
            y={42}
            width={316}
            height={72}
            skin="ui/baseImg/bar.png"
            knobSkin="ui/baseImg/knob.png"
            min={0}
          />
          <scaleButton
            name="btnAdd"
            skin="ui/baseImg/btn_add.png"
            x={540}
            y={42}
            width={72}
            height={72}
          />
          <image
            name="imgLine"
            skin="ui/baseImg/divider.png"
            x={0}
            y={116}
            width={620}
            height={12}
          />
        </box>
      </list>
    </panel>
    <Text var="labHasChoose" width={600} centerX={0} bottom={128} align="center" />
    <SoleButton var="btnConfim" label="确定" />
  </view>
);
