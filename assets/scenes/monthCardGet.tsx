/** Month cards have become active: one payment may bring both. */

import { BrushText, fullScreen, GoldButton, GoldText, Night, PaleText } from '#pieces';

/**
 * Shows the cards over a darkened screen, with a line of text, the button and a hint below them.
 * The list, its cell and the cell's ground take their size from CARD, so they change together; 95
 * + 560 + 95 fills the 750 of the middle box.
 */
const CARD = { width: 560, height: 297 };

/**
 * The first card ends at 480 + 297 = 777, and the line of text follows at 810.
 */
export default (
  <view {...fullScreen}>
    <Night />
    <box width={750} height={1334} centerX={0} centerY={0}>
      <image skin="ui/baseImg/halo.png" x={-25} y={230} width={800} height={800} />
      <list var="listCard" x={95} y={480} {...CARD} repeatX={1} spaceY={20}>
        <box {...CARD}>
          <image name="ground" {...CARD} />
          <BrushText name="name" y={30} width={CARD.width} align="center" fontSize={76} />
          <image skin="ui/fuli/ingots.png" x={176} y={160} width={96} height={80} />
          <BrushText name="atOnce" x={288} y={164} fontSize={56} />
        </box>
      </list>
      <GoldText text="已经激活，每天来领一份" y={810} width={750} align="center" />
      <GoldButton var="btnQianWang" label="前往" centerX={0} y={900} width={400} height={86} />
    </box>
    <PaleText text="点击空白处关闭" bottom={56} centerX={0} alpha={0.7} />
  </view>
);
