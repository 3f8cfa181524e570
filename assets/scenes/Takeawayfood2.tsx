/** Who goes for an order of an event, and what he brings. */

import { Divider, FellowHead, HeroHead, MoreBelow, SoleButton, Text, Thing, Window } from '#pieces';

/**
 * Sends one hero on an event's errand: the chosen hero stands at the left with the order and its
 * rewards beside him, and the grid below offers the candidates.
 */
const SIZE = { width: 690, height: 730 };
/**
 * Sizes the portrait and the height of the text next to it, so the text is centred on the picture.
 */
const GUIDE = 62;

/**
 * Slot, head and btncard lie on one another in the same square of 142. The head ignores the mouse,
 * so presses land on btncard, which has no picture of its own and must stay last of the three.
 */
export default (
  <view {...SIZE} centerX={0} centerY={0}>
    <Window {...SIZE} title="派谁去" cross>
      <image skin="ui/baseImg/slot.png" x={30} y={72} width={142} height={142} />
      <HeroHead var="cardbox" x={30} y={72} size={142} mouseEnabled={false}>
        <Text name="labName" y={146} width={142} align="center" fontSize={25} bold />
      </HeroHead>
      <box var="btncard" x={30} y={72} width={142} height={142} />
      <Text var="labOrder" x={194} y={68} fontSize={28} bold />
      <image var="imghead" x={194} y={108} width={GUIDE} height={GUIDE} />
      <Text var="htmldesc" x={266} y={108} height={GUIDE} valign="middle" fontSize={26} bold />
      <Text text="奖励" x={194} y={182} height={84} valign="middle" color="#7a5140" />
      <Thing var="baseCtn" x={254} y={182} />
      <Text text="多拿" x={376} y={182} height={84} valign="middle" color="#7a5140" />
      <Thing var="extraCtn" x={436} y={182} />
      <image var="imgMore" skin="ui/baseImg/had.png" x={496} y={172} width={34} height={34} />
      <Divider x={30} y={284} width={630} />
      <list
        var="listPals"
        x={30}
        y={304}
        width={636}
        height={288}
        repeatX={5}
        spaceX={19}
        spaceY={38}
      >
        <FellowHead />
      </list>
      <MoreBelow var="imgarr" bottom={114} />
      <SoleButton var="btnConfirm" label="出发" />
    </Window>
  </view>
);
