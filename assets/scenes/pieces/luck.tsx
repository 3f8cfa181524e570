/** Boards of luck: stones that lie in a ring around what starts the game. */

import type { Elements } from '#scene/elements';
import { Thing } from './items';

const COLUMNS = 5;
const STEP = { x: 144, y: 126 };
const STONE = { width: 132, height: 118 };
const FIRST = { x: 21, y: 229 };

/** The places of a ring so many rows high, clockwise from the upper left corner. */
function placesOf(rows: number) {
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

/** `Box0`, `Box1` and so on; the last has the grand prize. Managers that extend `BoardGame` fill and light them. */
export const Stones = ({ rows }: { rows: number }) => {
  const places = placesOf(rows);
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
