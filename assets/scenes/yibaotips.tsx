/** A treasure: what it gives, and what its levels add for the hero whom it belongs to. */

import {
  Attribute,
  Attributes,
  Coin,
  Dot,
  GoldButton,
  HelpButton,
  ItemHead,
  JadeButton,
  RichText,
  Text,
  TIP_WIDTH,
  TipPart,
  TipSheet,
  TypeAndScore,
} from '#pieces';

/**
 * Stacks the parts of a tip at fixed heights: head, base attributes, effect, description, lock
 * notice, cost and buttons. Most parts have a var and can be hidden singly, but nothing here
 * closes the gap they leave. This size is shared by the four buttons: three take 558 of the 600 in
 * boxBtn, while four would need 744, so they cannot stand in one row together.
 */
const size = { width: 186, height: 78, labelSize: 28 };

/**
 * The buttons have no x of their own; their places are left to the runtime class of boxBtn, and
 * without it they would lie on top of one another. The two dots are children of their buttons and
 * thus move and vanish with them. At x 166 on a width of 186 they sit at the right corner.
 */
export default (
  <view width={TIP_WIDTH} height={720}>
    <TipSheet />
    <ItemHead nameVar="equipname">
      <TypeAndScore />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <TipPart var="boxBaseAttr" title="基础属性" y={180} height={126}>
      <Text var="labAddAttr" right={30} y={8} fontSize={22} color="#b0480c" />
      <Attributes var="listBaseAttr" height={76}>
        <Attribute runtime="render.runtime.abi.AbiC3" />
      </Attributes>
    </TipPart>
    <TipPart var="boxEff" title="异宝效果" y={310} height={90}>
      <Text var="labEff" right={30} y={8} fontSize={22} color="#b0480c" />
      <RichText var="htmlEff" x={32} y={46} width={576} />
    </TipPart>
    <box y={400} width={TIP_WIDTH} height={54}>
      <RichText var="itemdesc" x={32} y={8} width={576} align="center" />
    </box>
    <box y={456} width={TIP_WIDTH} height={44} var="boxLock">
      <Text var="lockTip" width={TIP_WIDTH} align="center" fontSize={24} color="#cb192b" />
    </box>
    <box var="boxCost" y={510} width={TIP_WIDTH} height={62}>
      <hBox centerX={0} height={50}>
        <list var="listCost" height={50} repeatY={1} spaceX={30}>
          <box runtime="render.runtime.runtime.ItemCost" width={170} height={50}>
            <Coin name="imgIcon" width={50} height={50} />
            <Text name="labCnt" x={62} height={50} valign="middle" bold />
          </box>
        </list>
      </hBox>
    </box>
    <box
      var="boxBtn"
      runtime="render.runtime.runtime.BtnBox"
      x={20}
      y={600}
      width={600}
      height={90}
    >
      <JadeButton var="btnRedo" label="重铸" {...size} />
      <JadeButton var="btnChange" label="更换" {...size} />
      <GoldButton var="btnIntens" label="强化" {...size}>
        <Dot var="tipIntens" x={166} y={-6} />
      </GoldButton>
      <GoldButton var="btnGet" label="激活" {...size}>
        <Dot var="getTip" x={166} y={-6} />
      </GoldButton>
    </box>
  </view>
);
