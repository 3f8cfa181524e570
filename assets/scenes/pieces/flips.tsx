/** Cards to flip: what both events that are played like this have. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { Thing } from './items';
import { PaleText } from './texts';

interface Place {
  /** Of its middle. */
  x: number;
  y: number;
  width?: number;
  height?: number;
}
interface CardProps extends Place {
  at: number;
  face: string;
  back: string;
  children?: Child;
}

const SIZE = { width: 124, height: 128 };

/** The card itself turns; its back hides what lies on it. */
const Card = ({ at, face, back, children, ...place }: CardProps) => {
  const { width, height } = { ...SIZE, ...place };
  return (
    <box var={`img${at}`} {...SIZE} {...place} anchorX={0.5} anchorY={0.5}>
      <image skin={`ui/huodong/${face}.png`} />
      <Thing var={`icon${at}`} x={(width - 84) / 2} y={(height - 84) / 2} />
      {children}
      <image var={`lock${at}`} skin={`ui/huodong/${back}.png`} mouseEnabled />
    </box>
  );
};

interface CardsProps {
  /** Of the common cards; `img0` is the first of them. */
  places: readonly Place[];
  /** The last one, which is larger. */
  great: Required<Place>;
  /** What the names of their pictures end in. */
  look?: string;
}

/** What the player can choose lies on the great card, in a row or below each other. */
const choiceOn = ({ width, height }: Required<Place>) =>
  width > height
    ? { x: 42, y: 10, width: 312, height: 84, repeatY: 1, spaceX: 30 }
    : { x: 23, y: 7, width: 84, height: 256, repeatX: 1, spaceY: 2 };

/** A page with a `FlipBoard` fills and turns them. */
export const FlipCards = ({ places, great, look = '' }: CardsProps) => (
  <>
    {places.map((place, at) => (
      <Card at={at} face="flip_face" back={`flip_back${look}`} {...place} />
    ))}
    <Card at={places.length} face={`flip_great_face${look}`} back={`flip_great${look}`} {...great}>
      <list var="listGrand" {...choiceOn(great)}>
        <Thing />
      </list>
    </Card>
  </>
);

/**
 * The grand prize that the player has chosen, 150 x 150; `imgMove` flies from there to its card.
 */
export const FlipPrize = ({ x, y }: { x: number; y: number }) => (
  <>
    <scaleButton var="imgBigRwd" x={x} y={y} width={150} height={150}>
      <image skin="ui/huodong/flip_prize.png" />
      <image var="imgTipSelect" skin="ui/signs/more.png" tint="#ffe08a" x={47} y={47} width={56} />
      <Thing var="icoBigRwd" size={108} x={21} y={21} mouseEnabled={false} />
      <image var="imgFound" skin="ui/baseImg/had.png" x={96} y={94} width={40} height={40} />
      <image skin="ui/baseImg/ribbon.png" x={10} y={-12} width={130} height={40} />
      <PaleText text="大奖" x={10} y={-9} width={130} align="center" fontSize={24} bold />
    </scaleButton>
    <Thing
      var="imgMove"
      size={108}
      x={x + 75}
      y={y + 75}
      anchorX={0.5}
      anchorY={0.5}
      visible={false}
      mouseEnabled={false}
    />
  </>
);

/** Rows of places; `columns` and `rows` say where the middles lie. */
export const gridOf = (columns: readonly number[], rows: readonly number[]) =>
  rows.flatMap((y) => columns.map((x) => ({ x, y })));

export const FlipTable = (props: Elements['image']) => (
  <image skin="ui/huodong/flip_table.png" sizeGrid="40,40,40,40" {...props} />
);
