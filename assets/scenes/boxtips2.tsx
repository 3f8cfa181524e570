/** Chooses several things out of chests, within what a day allows. */

import { CloseButton, MoreBelow, SoleButton, Stepper, Text, Window } from '#pieces';

/**
 * Offers the things in a grid inside a scrolling panel, each cell with a Stepper of its own, and
 * shows two limits above the button. Three cells and their gaps fill the width exactly: 3 × 200 +
 * 2 × 10 = 620. In a cell, name and limitCount lie on the same spot, so only one of them can be
 * read at a time. The panel ends at 764, leaving 196 pixels for all that stands below.
 */
export default (
  <view width={680} height={960} centerX={0} centerY={0}>
    <Window width={680} title="选择奖励" />
    <CloseButton right={-12} y={14} />
    <Text text="长按可连续选择" width={680} y={84} align="center" fontSize={22} color="#8a6a50" />
    <panel var="pList" x={30} y={124} width={620} height={640} vScrollBarSkin="">
      <list var="listItems" width={620} height={200} repeatX={3} spaceX={10} spaceY={10}>
        <box runtime="render.runtime.runtime.SelectNumGrid" width={200} height={236}>
          <image skin="ui/baseImg/row.png" width={200} height={236} />
          <box name="item" x={38} y={12} width={124} height={150}>
            <box name="ctn" width={124} height={120} />
            <Text name="name" x={-34} y={122} width={192} align="center" fontSize={22} />
            <Text
              name="limitCount"
              x={-34}
              y={122}
              width={192}
              align="center"
              fontSize={22}
              color="#d0620b"
            />
          </box>
          <Stepper />
        </box>
      </list>
    </panel>
    <MoreBelow bottom={160} />
    <Text var="labLeft" x={40} bottom={128} width={300} />
    <Text var="packLimit" right={40} bottom={128} width={300} align="right" color="#d0620b" />
    <SoleButton var="btnDone" label="确定" />
  </view>
);
