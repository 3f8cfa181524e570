/** What the development of heroes costs and brings. */

import { Coin, Text } from '#pieces';
import type { Elements } from '#scene/elements';

/** An item or resource with how many the player has and needs; `src/render/card/hero/goods.ts` makes the data. */
export const GoodsCell = () => (
  <box width={116} height={112}>
    <image skin="ui/baseImg/slot.png" x={18} width={80} height={80} />
    <Coin name="imgIcon" x={26} y={8} width={64} height={64} />
    <Text name="labCnt" y={84} width={116} align="center" fontSize={20} bold />
  </box>
);

/** A line across the page with its title. */
export const Heading = ({ text, ...props }: Elements['box'] & { text: string }) => (
  <box width={690} height={30} {...props}>
    <image skin="ui/baseImg/divider.png" y={9} width={690} height={12} />
    <Text text={text} x={14} fontSize={22} bold />
  </box>
);

/** Leads to more about a page, at its right edge. */
export const More = ({ var: name, text, ...props }: Elements['box'] & { text: string }) => (
  <scaleButton var={name} width={160} height={72} {...props}>
    <Text text={text} x={20} height={70} valign="middle" fontSize={22} color="#7a4c17" bold />
    <image skin="ui/baseImg/arrow.png" x={122} y={23} width={26} height={26} />
  </scaleButton>
);
