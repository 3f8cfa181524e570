/** An amulet grows by what it eats. */

import {
  AmuletHead,
  GoldButton,
  Heading,
  JadeButton,
  MoreBelow,
  Nothing,
  PaleText,
  PressedBar,
  RisingAttrs,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * Shows the amulet with its level now and next, the bar of its progress and the attributes that
 * rise, then a grid of what it can eat. Five cells of this size and four gaps of 27 take 628 of
 * the grid's 640, and two rows with their gap take 226 of its 234.
 */
const CELL = 104;

/**
 * The levels and the arrow stand in an hBox, so a longer number pushes the rest along. In a cell
 * the order matters: the mask lies over the thing, and the count comes last to stay readable on
 * the shade.
 */
export default (
  <view width={690} height={882} centerX={0} centerY={0}>
    <Window width={690} title="护符强化" cross />
    <AmuletHead>
      <hBox x={190} y={66} height={44} space={14} align="middle">
        <Text var="labLev" fontSize={30} bold />
        <image var="imgTo" skin="ui/baseImg/arrow.png" width={28} height={28} />
        <Text var="labLev2" fontSize={34} bold color="#1c6b40" />
      </hBox>
    </AmuletHead>
    <box var="boxEff" x={110} y={150} />
    <PressedBar var="proVal" textVar="labPro" x={30} y={234} width={630} />
    <RisingAttrs y={284} />
    <Heading text="放入香灰或护符" x={30} y={450} width={630} />
    <list
      var="listBag"
      x={30}
      y={496}
      width={640}
      height={234}
      repeatX={5}
      spaceX={27}
      spaceY={18}
      vScrollBarSkin=""
    >
      <box width={CELL} height={CELL} mouseEnabled>
        <Thing name="thing" size={CELL} mouseEnabled={false} />
        <box name="imgMask" width={CELL} height={CELL} visible={false}>
          <image skin="ui/baseImg/shade.png" width={CELL} height={CELL} />
          <image skin="ui/baseImg/img_gou.png" x={28} y={22} width={48} height={48} />
        </box>
        <PaleText name="count" width={CELL} y={6} align="center" fontSize={24} bold />
      </box>
    </list>
    <Nothing kind="forge" of="listBag" text="没有可以放入的了，商城里有护符香灰" y={540} />
    <MoreBelow var="imgTipNext" y={732} />
    <JadeButton var="btnAuto" label="一键放入" x={36} y={768} width={280} height={80} />
    <GoldButton var="btnOper" label="强化" x={336} y={764} width={318} height={86} />
  </view>
);
