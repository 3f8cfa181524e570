/** Somebody's cart from near: whose it is, who guards it, and what a robbery brings. */

import {
  Dark,
  GoldButton,
  Heading,
  HeroHead,
  PaleText,
  PlayerHead,
  Row,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * Stacks three blocks under the title: the owner with the cart's picture, the helper, and the
 * guards with the loot and the button that stops the cart. Each block is a box with its own var,
 * so it can be hidden or moved whole, and what lies inside counts from the top of that box: the
 * loot list at 174 in box2 stands at 376 + 174 = 550 in the window. The blocks are 14 apart, so a
 * taller one means moving those after it. The line with the count is an hBox, which keeps it
 * centred however long its parts become.
 */
export default (
  <view width={690} height={884} centerX={0} centerY={0}>
    <Window width={690} titleVar="labTitle" cross />
    <box var="box1" x={20} y={84} width={650} height={180}>
      <Dark width={650} height={180} />
      <PlayerHead var="boxPerson" size={104} x={26} y={38} />
      <PaleText var="labName" x={152} y={28} fontSize={30} bold />
      <PaleText var="labClan" x={152} y={76} fontSize={24} />
      <PaleText var="labCP" x={152} y={118} fontSize={27} bold color="#ffe59e" />
      <image var="imgQua" x={430} y={18} width={196} height={147} />
    </box>
    <box var="boxHelper" x={20} y={278} width={650} height={84}>
      <Row width={650} height={84} />
      <Text text="帮手" x={26} height={84} valign="middle" fontSize={24} color="#7a5140" />
      <Text var="labAssistName" x={92} height={84} valign="middle" fontSize={28} bold />
      <Text
        var="labAssistCp"
        right={24}
        height={84}
        valign="middle"
        align="right"
        fontSize={25}
        color="#8f4404"
      />
    </box>
    <box var="box2" x={20} y={376} width={650} height={480}>
      <list var="listCard" centerX={0} height={108} repeatY={1} spaceX={16} selectEnable={false}>
        <HeroHead size={108} />
      </list>
      <Heading text="抢到可得" y={126} width={650} />
      <list
        var="listItem"
        centerX={0}
        y={174}
        height={108}
        repeatY={1}
        spaceX={14}
        selectEnable={false}
      >
        <Thing size={108} />
      </list>
      <hBox centerX={0} y={306} height={40} space={8} align="middle">
        <Text var="labTip" fontSize={25} />
        <Text var="labTipCnt" fontSize={30} bold color="#8f4404" />
        <Text text="次" fontSize={25} />
      </hBox>
      <GoldButton var="btnCha" label="拦下它" centerX={0} y={364} width={400} height={90} />
    </box>
  </view>
);
