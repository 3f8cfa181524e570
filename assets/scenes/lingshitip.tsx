/** A kind of ornament, as rewards and shops show it. */

import {
  GoldButton,
  HeadStars,
  HelpButton,
  ItemHead,
  PaleText,
  RichText,
  TIP_WIDTH,
  TipSheet,
  Well,
} from '#pieces';

/**
 * Describes a kind of ornament from top to bottom: head with stars, then the rating, then the
 * effects in a well, and a box with the forge button. The effect text is 22 in from the sides of
 * the well and 20 from its top, so both have to be changed together.
 */
export default (
  <view width={TIP_WIDTH} height={430}>
    <TipSheet height={430} />
    <ItemHead>
      <HeadStars />
      <PaleText var="labEff" x={430} y={84} width={180} align="right" />
      <HelpButton x={556} y={14} />
    </ItemHead>
    <box y={176} width={TIP_WIDTH} height={224}>
      <image skin="ui/baseImg/xsph_lc1.png" centerX={0} y={10} width={300} height={54} />
      <hBox centerX={0} y={16} space={8} align="middle">
        <PaleText text="评分" />
        <PaleText var="labCP" fontSize={28} bold color="#ffe59e" />
      </hBox>
      <Well x={32} y={80} width={576} height={140} />
      <RichText var="htmlEff" x={54} y={100} width={532} />
    </box>
    <box var="boxForge" y={412} width={TIP_WIDTH} height={72}>
      <GoldButton var="btnforge" label="打造" centerX={0} height={72} />
    </box>
  </view>
);
