/** Which of the fox's goods are bought as soon as they are laid out. */

import { Coin, GoldButton, JadeButton, MoreBelow, Row, Text, Thing, Window } from '#pieces';

/**
 * The view and its window both take this size, so they cannot drift apart.
 */
const SIZE = { width: 690, height: 900 };
/**
 * Two cards and the gap make 2 × 314 + 8 = 636, which fits the list's 638; a wider card would need
 * a wider list.
 */
const CARD = { width: 314, height: 108 };

/**
 * The parts named thing, cost and chosen let the mouse through, so that a touch on them counts for
 * the card. The chosen frame comes last and therefore lies over the rest.
 */
const Card = () => (
  <box {...CARD}>
    <Row {...CARD} />
    <Thing name="thing" x={12} y={12} size={84} mouseEnabled={false} />
    <Text name="name" x={108} y={14} width={200} fontSize={24} bold />
    <hBox name="cost" x={106} y={56} height={40} space={6} align="middle" mouseEnabled={false}>
      <Coin name="coin" width={36} height={36} />
      <Text name="price" fontSize={24} bold />
      <Text name="off" fontSize={22} color="#b01c28" />
    </hBox>
    <box name="chosen" {...CARD} mouseEnabled={false}>
      <image skin="ui/baseImg/chosen.png" {...CARD} />
      <image skin="ui/baseImg/had.png" x={272} y={8} width={34} height={34} />
    </box>
  </box>
);

/**
 * Five rows take 5 × 108 + 4 × 10 = 580 of the list's 650, so a sixth is cut off at the edge.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="自动购买" cross>
      <list
        var="listGoods"
        x={26}
        y={92}
        width={638}
        height={650}
        repeatX={2}
        spaceX={8}
        spaceY={10}
      >
        <Card />
      </list>
      <MoreBelow var="imgArrow2" bottom={132} />
      <JadeButton var="btnCancel" label="取消" x={52} y={780} width={250} height={76} />
      <GoldButton var="btnConfirm" label="确定" x={348} y={776} width={290} height={82} />
    </Window>
  </view>
);
