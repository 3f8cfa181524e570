/** Texts of every kind. */

import { Dark, Divider, GoldText, JadeButton, PaleText, RichText, Text, Well } from '#pieces';

/**
 * The Dark comes before the vBox that lies on it, or it would cover the pale texts. It ends at
 * 274, just above the heading at 280. The RichTexts have a width but no height: htmlNews has from
 * 330 to 500 before it meets the next heading, and htmlStory has from 566 to 750, where its Well
 * ends. htmlStory is set in by 20 at each side, hence 620 of 660.
 */
export default (
  <view width={750} height={1110}>
    <Text x={45} text="Label" fontSize={22} color="#a07c48" bold />
    <Divider x={45} y={28} width={660} />
    <vBox x={45} y={50} space={10}>
      <Text text="仙城英雄 normal 24" />
      <Text text="粗体 bold" bold />
      <Text text="斜体 italic" italic />
      <Text text="下划线 underline" underline underlineColor="#b93434" />
      <Text text="字间距 spacing" letterSpacing={6} />
    </vBox>
    <Dark x={405} y={44} width={300} height={230} />
    <vBox x={405} y={58} width={300} space={8} align="center">
      <GoldText text="战力 128,450" fontSize={34} />
      <PaleText text="描边 stroke" stroke={6} />
      <bmpFontLabel font="gold" text="+1280" />
      <bmpFontLabel font="red" text="-560" />
    </vBox>

    <Text x={45} y={280} text="HTMLDivElement" fontSize={22} color="#a07c48" bold />
    <Divider x={45} y={308} width={660} />
    <RichText var="htmlNews" x={45} y={330} width={660} />

    <Text x={45} y={500} text="shownCount" fontSize={22} color="#a07c48" bold />
    <Divider x={45} y={528} width={660} />
    <Well x={45} y={550} width={660} height={200} />
    <RichText var="htmlStory" x={65} y={566} width={620} />
    <JadeButton var="btnAgain" label="再说一遍" x={265} y={770} />
  </view>
);
