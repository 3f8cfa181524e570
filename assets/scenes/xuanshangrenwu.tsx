/** Which orders are sent at a tap. */

import { GoldButton, JadeButton, MoreBelow, Text, Thing, Window } from '#pieces';

/**
 * Lets the player mark rewards in a grid and then confirm or cancel. SIZE serves the view and the
 * window alike, so the two cannot drift apart.
 */
const SIZE = { width: 690, height: 664 };

/**
 * Ring and tick sit in one box, so that showing or hiding select switches both. Neither it nor the
 * thing takes the mouse, which leaves the tap to the cell. Four cells fill the list's width: 4 ×
 * 146 + 3 × 12 = 620.
 */
const Reward = () => (
  <box width={146} height={160}>
    <Thing name="thing" x={11} y={4} size={124} mouseEnabled={false} />
    <box name="select" mouseEnabled={false}>
      <image skin="ui/baseImg/chosen.png" x={5} y={-2} width={136} height={136} />
      <image skin="ui/baseImg/had.png" x={106} y={0} width={34} height={34} />
    </box>
    <Text name="name" y={132} width={146} align="center" fontSize={23} bold />
  </box>
);

export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="自动接单" cross>
      <Text
        text="点亮想要的奖励，伙伴就去取"
        y={78}
        width={SIZE.width}
        align="center"
        fontSize={25}
      />
      <list
        var="listGoods"
        x={35}
        y={126}
        width={620}
        height={400}
        repeatX={4}
        spaceX={12}
        spaceY={14}
      >
        <Reward />
      </list>
      <MoreBelow var="imgArrow2" bottom={118} />
      <JadeButton var="btnCancel" label="取消" x={52} y={552} width={250} height={76} />
      <GoldButton var="btnConfirm" label="确定" x={348} y={548} width={290} height={82} />
    </Window>
  </view>
);
