/** Raises a treasure, and shows how far its dragon has turned to gold. */

import {
  CloseButton,
  Coin,
  Dot,
  GainingAttribute,
  GoldButton,
  Guarded,
  Ribbon,
  RichText,
  Row,
  Text,
  Window,
} from '#pieces';

/**
 * Lays out one treasure from its picture down to the button that raises it: level now and next,
 * attributes, a description, the cost and the action. These values are spread into both btnIntens
 * and tupoBtn, which therefore lie on the very same spot; just one may be visible, or the later
 * one covers the other. An x of 145 centres a width of 400 in 690.
 */
const button = { x: 145, width: 400, height: 86, labelSize: 34 };

/**
 * The window is drawn without its cross because the picture covers its top; the close button comes
 * last instead, to lie above both. tipIntens belongs to BtnBox and not to a button, so it can mark
 * whichever of the two is shown. The cost list has no width and sits in a centred hBox, so one
 * cost or several stay in the middle. boxFull begins at 860, before boxCost ends at 882, so they
 * are not meant to be read together.
 */
export default (
  <view width={690} height={1050} centerX={0} centerY={0}>
    <Window width={690} />
    <image skin="ui/bgs/treasure.jpg" x={9} y={9} width={672} height={448} />
    <Guarded x={145} y={44} />
    <box var="boxEff" x={345} y={244} />
    <Ribbon var="labName" y={456} />
    <hBox centerX={0} y={506} height={50} space={24} align="middle">
      <Text var="labLev" fontSize={32} bold />
      <image skin="ui/baseImg/arrow.png" width={30} height={30} />
      <Text var="labLev2" fontSize={40} color="#1c6b40" bold />
    </hBox>
    <list var="listAttrs" x={196} y={566} width={420} height={136} repeatX={1} spaceY={2}>
      <GainingAttribute />
    </list>
    <box var="boxhtml" x={28} y={712} width={634} height={76}>
      <Row width={634} height={76} />
      <Text
        var="buffdesc"
        x={24}
        width={586}
        height={76}
        align="center"
        valign="middle"
        fontSize={24}
        wordWrap
      />
    </box>
    <box var="boxCost" width={690} height={60} y={822}>
      <hBox centerX={0} height={50}>
        <list var="listCost" height={50} repeatY={1} spaceX={40}>
          <box runtime="render.runtime.runtime.ItemCost" width={170} height={50}>
            <Coin name="imgIcon" width={50} height={50} />
            <Text name="labCnt" x={62} height={50} valign="middle" bold />
          </box>
        </list>
      </hBox>
    </box>
    <box var="boxFull" width={690} height={60} y={860}>
      <RichText var="labFull" width={690} align="center" />
    </box>
    <box var="BtnBox" y={920} width={690} height={100} mouseThrough>
      <GoldButton var="btnIntens" label="强化" {...button} />
      <GoldButton var="tupoBtn" label="突破" {...button} />
      <Dot var="tipIntens" x={526} y={-6} />
    </box>
    <CloseButton right={-24} y={-26} width={72} height={72} />
  </view>
);
