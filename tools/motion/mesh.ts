/**
 * Drawing transparent areas costs as much as drawing the rest. Large pictures are therefore drawn
 * as a grid without the fields, or halves of fields, that are empty.
 */

import type { Bounds, Pixels } from '../art/press';

/** Above this, the client can't batch the picture with others. */
const MAX_CORNERS = 100;
/** Minimum number of pixels that a mesh must save. */
const MIN_SAVED_PIXELS = 60 * 60;
/** Side of the smallest fields, in pixels. */
const MIN_FIELD = 8;
/** Alpha values up to this are invisible. */
const MAX_INVISIBLE_ALPHA = 2;

export interface Mesh {
  /** In pixels of the picture. */
  corners: [x: number, y: number][];
  /** Three indices of `corners` per triangle. */
  triangles: number[];
}

/**
 * The four halves of a field, above and below either diagonal, by its corners clockwise from the
 * upper left.
 */
const HALVES = [
  [0, 1, 2],
  [0, 2, 3],
  [0, 1, 3],
  [1, 2, 3],
] as const;
const BOTH = [0, 1, 2, 0, 2, 3];

/** Returns a mesh of the visible parts of a picture on a sheet; undefined if it is small or full. */
export function meshOf(sheet: Pixels, place: Bounds): Mesh | undefined {
  const { width, height } = place;
  if (width * height < MIN_SAVED_PIXELS) return undefined;
  for (let side = MIN_FIELD; ; side += MIN_FIELD) {
    const [columns, rows] = [Math.ceil(width / side), Math.ceil(height / side)];
    const shown = trianglesOf(filled(sheet, place, columns, rows));
    const share = shown.length / 6 / (columns * rows);
    if (width * height * (1 - share) < MIN_SAVED_PIXELS) return undefined;
    const mesh = join(shown, columns, width / columns, height / rows);
    if (mesh.corners.length <= MAX_CORNERS) return mesh;
  }
}

/** Returns a bit mask for each field: which of its halves contain visible pixels. */
function filled(
  { width: sheetWidth, data }: Pixels,
  { x: left, y: top, width, height }: Bounds,
  columns: number,
  rows: number,
): Uint8Array {
  const fields = new Uint8Array(columns * rows);
  // Pixels on a diagonal belong to both halves.
  const edge = 1.5 / MIN_FIELD;
  for (let row = 0; row < height; row++) {
    const y = ((row + 0.5) / height) * rows;
    const above = Math.floor(y);
    const down = y - above;
    const begin = (top + row) * sheetWidth + left;
    for (let column = 0; column < width; column++) {
      if (data[(begin + column) * 4 + 3]! <= MAX_INVISIBLE_ALPHA) continue;
      const x = ((column + 0.5) / width) * columns;
      const before = Math.floor(x);
      const right = x - before;
      fields[above * columns + before]! |=
        (right > down - edge ? 1 : 0) |
        (right < down + edge ? 2 : 0) |
        (right + down < 1 + edge ? 4 : 0) |
        (right + down > 1 - edge ? 8 : 0);
    }
  }
  return fields;
}

/** Returns the corners of all visible triangles, by field. */
function trianglesOf(fields: Uint8Array): [field: number, corner: number][] {
  return [...fields].flatMap((halves, field) => {
    if (!halves) return [];
    const empty = HALVES.findIndex((_, half) => !(halves & (1 << half)));
    // If one half is empty, draw the other half of the same diagonal.
    const corners = empty < 0 ? BOTH : HALVES[empty ^ 1]!;
    return corners.map((corner): [number, number] => [field, corner]);
  });
}

/** Merges shared corners of neighbouring triangles, which would otherwise show gaps. */
function join(
  shown: readonly [field: number, corner: number][],
  columns: number,
  width: number,
  height: number,
): Mesh {
  const places = shown.map(([field, corner]) => {
    const x = (field % columns) + (corner === 1 || corner === 2 ? 1 : 0);
    const y = Math.floor(field / columns) + (corner > 1 ? 1 : 0);
    return y * (columns + 1) + x;
  });
  const corners = [...new Set(places)];
  const order = new Map(corners.map((place, at) => [place, at]));
  return {
    corners: corners.map((place) => [
      (place % (columns + 1)) * width,
      Math.floor(place / (columns + 1)) * height,
    ]),
    triangles: places.map((place) => order.get(place)!),
  };
}
