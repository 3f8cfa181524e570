/** Boards of luck: stones that lie in a ring around what starts the game. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import type { Sign } from '../../art/signs';
import type { BarProps } from './bars';
import { Dot } from './entries';
import { Row } from './frames';
import { Thing } from './items';
import { Low, Page, Scene } from './screens';
import { PaleText, Text } from './texts';
import { TimeLeft } from './words';

interface BoardPageProps extends BarProps {
  skin: string;
  title: string;
  /** What its host says. */
  text?: string;
  /** False where it lies in the frame of another. */
  bar?: boolean;
  children?: Child;
}

/**
 * A game that is a page of its own: its board lies in the picture, and `labTickAct` says how long
 * it lasts.
 */
export const BoardPage = ({ skin, title, text, children, ...places }: BoardPageProps) => (
  <Page
    strip={false}
    scene={
      <Scene
        skin={skin}
        top={0}
        edge={1218}
        sinks
        focus={0}
        title={title}
        hung={
          <>
            <TimeLeft var="labTickAct" x={46} y={112} />
            {!!text && <PaleText text={text} x={32} y={174} width={400} />}
          </>
        }
      />
    }
    {...places}
  >
    <Low>{children}</Low>
  </Page>
);

const COLUMNS = 5;
const STEP = { x: 144, y: 126 };
export const STONE = { width: 132, height: 118 };
const FIRST = { x: 21, y: 229 };

/** The places of a ring so many rows high, clockwise from the upper left corner. */
export function ringOf(rows: number) {
  const across = Array.from({ length: COLUMNS }, (_, column) => [column, 0]);
  const down = Array.from({ length: rows - 2 }, (_, row) => [COLUMNS - 1, row + 1]);
  const half = [...across, ...down];
  // The way back is the same, turned by half.
  const back = half.map(([column, row]) => [COLUMNS - 1 - column!, rows - 1 - row!]);
  return [...half, ...back].map(([column, row]) => ({
    x: FIRST.x + column! * STEP.x,
    y: FIRST.y + row! * STEP.y,
  }));
}

/**
 * `Box0`, `Box1` and so on; the last has the grand prize. Managers that extend `BoardGame` fill and
 * light them.
 */
export const Stones = ({ rows }: { rows: number }) => {
  const places = ringOf(rows);
  return (
    <>
      {places.map((place, at) => (
        <Stone var={`Box${at}`} kind={at === places.length - 1 ? '_grand' : at % 2} {...place} />
      ))}
    </>
  );
};

const Stone = ({ kind, ...props }: Elements['box'] & { kind: string | number }) => (
  <box {...STONE} {...props}>
    <image skin={`ui/huodong/stone${kind}.png`} />
    <image name="SelectBox1" skin="ui/huodong/stone_lit.png" visible={false} />
    <Thing name="thing" x={24} y={13} />
    <image
      name="SelectBox"
      skin="ui/baseImg/chosen.png"
      x={-4}
      y={-4}
      width={STONE.width + 8}
      height={STONE.height + 8}
      visible={false}
    />
  </box>
);

const GiftBox = tagFor('render.activity.GiftBar', 'box');
/** Of each gift in it. */
const GIFT = 76;

/**
 * What an activity counts, and the gifts that this brings, 710 x 160; data: `{ activity }`. It
 * claims by itself.
 */
export const GiftBar = ({ sign, ...props }: Elements['box'] & { sign: Sign }) => (
  <GiftBox width={710} height={160} {...props}>
    <Row width={710} height={160} />
    <image skin={`ui/signs/${sign}.png`} tint="#8f4404" x={28} y={24} width={56} height={56} />
    <Text name="count" x={4} y={92} width={104} align="center" fontSize={32} bold color="#b01c28" />
    <progressBar name="bar" skin="ui/baseImg/bar.png" x={100} y={100} width={568} height={18} />
    <list name="gifts" x={100} y={14} width={588} height={140} repeatY={1}>
      <box width={GIFT} height={140}>
        <Thing name="icon" size={GIFT} />
        <image name="had" skin="ui/baseImg/had.png" x={46} y={46} width={34} height={34} />
        <Dot name="getTip" x={60} y={-6} />
        <Text name="num" y={108} width={GIFT} align="center" fontSize={24} color="#7a5140" />
      </box>
    </list>
  </GiftBox>
);
