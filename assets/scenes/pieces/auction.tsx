/**
 * What the pages and windows of the auction house have in common: a listing, and what its thing can
 * do.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { Coin } from './costs';
import { Row } from './frames';
import { Thing } from './items';
import { ROW_WIDTH } from './rows';
import { PaleText, Text } from './texts';

interface ListingProps {
  runtime: string;
  height: number;
  /** Marks those that are the player's own. */
  ofAll?: boolean;
  /** What can be done with it, at its right end. */
  children: Child;
}

/**
 * A thing that is offered, with what it can do, how long still, and how many like it; data: an
 * `AuctionItem`.
 */
export const Listing = ({ runtime, height, ofAll, children }: ListingProps) => (
  <box runtime={runtime} width={ROW_WIDTH} height={height}>
    <Row name="ground" width={ROW_WIDTH} height={height} />
    <Thing name="thing" size={112} x={16} y={(height - 112) / 2} />
    <image name="mark" x={8} y={8} />
    <hBox name="title" x={144} y={8} height={38} space={12} align="middle">
      <Text name="name" fontSize={28} bold />
      {!!ofAll && <image name="own" skin="ui/auction/own.png" />}
    </hBox>
    <list name="traits" x={144} y={46} width={372} height={78} repeatX={2}>
      <hBox width={186} height={26} space={6} align="middle">
        <Text name="name" fontSize={22} color="#7a5140" />
        <Text name="value" fontSize={22} bold />
        <Text name="gain" fontSize={22} bold color="#1c6b40" />
      </hBox>
    </list>
    <Text
      name="about"
      x={144}
      y={50}
      width={366}
      height={64}
      fontSize={22}
      color="#7a5140"
      wordWrap
    />
    <Like x={528} y={0} />
    {children}
  </box>
);

const Like = (props: Elements['scaleButton']) => (
  <scaleButton name="like" width={108} height={52} {...props}>
    <image name="heart" skin="ui/signs/heart.png" x={8} y={12} width={32} height={32} />
    <Text name="likes" x={48} y={0} height={54} valign="middle" fontSize={23} bold />
  </scaleButton>
);

/** A price in coloured diamonds; data: `{ sum: '240' }`. */
export const Price = (props: Elements['hBox']) => (
  <hBox space={6} align="middle" mouseEnabled={false} {...props}>
    <Coin coinType={72} width={34} height={34} />
    <Text name="sum" fontSize={28} bold />
  </hBox>
);

/** The families of things, in the order of their tabs. */
export const FAMILIES = ['芯片', '装备', '护符', '命格', '饰品', '道具'].map((text) => ({ text }));

/** How many coloured diamonds there are, on ink. */
export const Diamonds = ({ var: field, ...props }: Elements['box']) => (
  <box width={190} height={46} {...props}>
    <image skin="ui/baseImg/pill.png" width={190} height={46} />
    <Coin coinType={72} x={-2} y={0} width={46} height={46} />
    <PaleText
      var={field}
      x={50}
      width={126}
      height={46}
      align="right"
      valign="middle"
      fontSize={26}
    />
  </box>
);
