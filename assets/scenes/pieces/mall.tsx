/** The pages of the mall, which lie below its keeper. */

import type { Child } from '#scene/jsx-runtime';
import { Coin } from './costs';
import { fullScreen } from './dialogs';
import { SpreadingList, Ware } from './rows';
import { PaleText, Text } from './texts';
import { MoreBelow } from './tips';

/** Where the mall's paper begins. */
export const MALL_EDGE = 428;
const ABOVE_GOODS = MALL_EDGE + 22;

interface MallPurseProps {
  /** Field of the view for all of it. */
  box?: string;
  coin: string;
  label: string;
  x: number;
}

/** How much the player has of something, above the goods of the mall. */
export const MallPurse = ({ box, coin, label, x }: MallPurseProps) => (
  <box var={box} x={x} y={ABOVE_GOODS} width={190} height={42}>
    <image skin="ui/baseImg/pill.png" width={190} height={42} />
    <Coin var={coin} x={-2} y={-2} width={46} height={46} mouseEnabled />
    <PaleText
      var={label}
      x={50}
      width={126}
      height={42}
      align="right"
      valign="middle"
      fontSize={26}
    />
  </box>
);

/** Three a row, or two where there are few, down to the bar. */
export const MallGoods = () => (
  <SpreadingList
    var="listItem"
    x={26}
    top={MALL_EDGE + 84}
    bottom={122}
    width={698}
    repeatX={3}
    fewColumns={2}
    spaceX={16}
    spaceY={12}
  >
    <Ware />
  </SpreadingList>
);

/** A page of the mall below its keeper: `listItem`, `imgIcon`, `labNum`, `labTime`, `imgArrow`. */
export const MallPage = ({ children }: { children?: Child }) => (
  <view {...fullScreen} mouseThrough>
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <MallPurse coin="imgIcon" label="labNum" x={26} />
      <Text
        var="labTime"
        x={226}
        y={ABOVE_GOODS}
        width={292}
        height={42}
        align="center"
        valign="middle"
        fontSize={24}
        color="#7a5140"
      />
      <MallGoods />
      {children}
      <MoreBelow bottom={120} />
    </box>
  </view>
);

interface RestockProps {
  /**
   * Fields of the view: the button, what it costs and how much of it; `wordVar` is for what it
   * says.
   */
  button: string;
  coin: string;
  price: string;
  wordVar?: string;
  text: string;
  x?: number;
  y?: number;
}

/** Brings other goods, or the same ones anew. */
export const Restock = ({ button, coin, price, wordVar, text, ...place }: RestockProps) => (
  <scaleButton
    var={button}
    skin="ui/baseImg/sbtn_blue.png"
    x={526}
    y={MALL_EDGE + 10}
    width={200}
    height={64}
    {...place}
  >
    <hBox centerX={0} height={58} space={6} align="middle" mouseEnabled={false}>
      <PaleText var={wordVar} text={text} fontSize={26} bold />
      <Coin var={coin} width={40} height={40} />
      <PaleText var={price} fontSize={26} bold />
    </hBox>
  </scaleButton>
);

/** That of a shop whose goods change. */
export const Refresh = (props: Pick<RestockProps, 'button' | 'x' | 'y'>) => (
  <Restock coin="imgResetIcon" price="labReset" wordVar="labRefresh" text="刷新" {...props} />
);
