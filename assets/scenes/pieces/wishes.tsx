/** What the pages of wishes have in common: lotuses in which heroes stand, and purses on paper. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { TallBox } from './screens';
import { Text } from './texts';

type BoxProps = Elements['box'];

interface LotusProps extends BoxProps {
  /** Field of the view for the hero's place. */
  model: string;
  /** In scenes that grow on long screens, the hero does, too. */
  grows?: boolean;
}

/** Half of it lies behind a hero, half before him; it rises and sinks with the water. */
export const Lotus = ({ model, grows, children, ...props }: LotusProps) => (
  <box {...props}>
    <box ani1={{ y: { 0: 0, 36: [5, 'quadInOut'], 72: [0, 'quadInOut'] } }}>
      <image skin="ui/wish/back.png" x={-180} y={-190} />
      {grows ? (
        <TallBox y={-16}>
          <box var={model} />
        </TallBox>
      ) : (
        <box var={model} y={-16} />
      )}
      <image skin="ui/wish/front.png" x={-180} y={-142} scaleY={0.86} />
      {children}
    </box>
  </box>
);

const ItemPurse = tagFor('render.wish.ItemPurse', 'box');

/** How much the player has of an item: `view.boxCost0.itemID = 207013`. */
export const Purse = (props: Parameters<typeof ItemPurse>[0]) => (
  <ItemPurse width={208} height={44} {...props}>
    <image skin="ui/baseImg/row_pale.png" width={208} height={44} />
    <image name="icon" x={-4} y={-4} width={52} height={52} />
    <Text name="num" x={50} width={112} height={42} align="right" valign="middle" bold />
    <image name="add" skin="ui/baseImg/btn_add.png" x={168} y={4} width={36} height={36} />
  </ItemPurse>
);

const PURSES = ['boxCost0', 'boxCost1', 'boxCost2'];

/** The three goods that wishes are about, beside each other. */
export const Purses = ({ y }: { y: number }) => (
  <>
    {PURSES.map((field, at) => (
      <Purse var={field} x={32 + at * 239} y={y} />
    ))}
  </>
);
