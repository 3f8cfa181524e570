/** Chooses how many charms of a kind go into the next try. */

import { GoldButton, JadeButton, Text, Thing, Window } from '#pieces';

/**
 * Shows the charms in a scrolling grid, with a count above and buttons to take all or confirm.
 * Five cells of 104 and four gaps of 15 fill the width of 580 exactly. The mark named chosen
 * starts hidden and lies over the thing, which takes no touch, so the cell receives it.
 */
export default (
  <view width={640} height={540} centerX={0} centerY={0}>
    <Window width={640} title="辅助道具" />
    <Text var="labName" x={40} y={88} fontSize={27} bold />
    <Text var="labCnt" right={40} y={84} fontSize={30} bold />
    <list
      var="listItems"
      x={31}
      y={140}
      width={580}
      height={240}
      repeatX={5}
      spaceX={15}
      spaceY={15}
      vScrollBarSkin=""
    >
      <box width={104} height={104}>
        <Thing name="thing" size={104} mouseEnabled={false} />
        <box name="chosen" width={104} height={104} visible={false}>
          <image skin="ui/baseImg/shade.png" width={104} height={104} />
          <image skin="ui/baseImg/img_gou.png" x={28} y={28} width={48} height={48} />
        </box>
      </box>
    </list>
    <JadeButton var="btnSelectAll" label="全部选择" x={49} bottom={30} width={250} height={76} />
    <GoldButton var="btnSure" label="确定" x={315} bottom={27} width={290} height={82} />
  </view>
);
