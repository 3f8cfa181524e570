/**
 * What is empty in a picture takes as long to draw as what is there. Large ones are therefore drawn as a grid of fields,
 * without those, and without halves of those, in which there is nothing.
 */

/** With more corners the client would draw the picture by itself instead of together with others. */
const MOST_CORNERS = 100;
/** So many pixels have to be left out to be worth it. */
const WORTH = 60 * 60;
/** Sides of the smallest fields. */
const FINEST = 8;
/** Nobody sees what is fainter. */
const FAINT = 2;

export interface Mesh {
  /** In pixels of the picture. */
  corners: [x: number, y: number][];
  /** Three corners for each triangle. */
  triangles: number[];
}

/** A field's halves above and below either diagonal, by its corners from the upper left on. */
const HALVES = [
  [0, 1, 2],
  [0, 2, 3],
  [0, 1, 3],
  [1, 2, 3],
] as const;
const BOTH = [0, 1, 2, 0, 2, 3];

/** Nothing for a picture that is small or full. `rgba`: its pixels. */
export function meshOf(rgba: Uint8ClampedArray, width: number, height: number): Mesh | undefined {
  if (width * height < WORTH) return undefined;
  for (let side = FINEST; ; side += FINEST) {
    const [columns, rows] = [Math.ceil(width / side), Math.ceil(height / side)];
    const shown = trianglesOf(filled(rgba, width, height, columns, rows));
    const share = shown.length / 6 / (columns * rows);
    if (width * height * (1 - share) < WORTH) return undefined;
    const mesh = join(shown, columns, width / columns, height / rows);
    if (mesh.corners.length <= MOST_CORNERS) return mesh;
  }
}

/** For each field, a bit for each of its halves in which there is something. */
function filled(
  rgba: Uint8ClampedArray,
  width: number,
  height: number,
  columns: number,
  rows: number,
): Uint8Array {
  const fields = new Uint8Array(columns * rows);
  // Pixels on a diagonal belong to both sides.
  const edge = 1.5 / FINEST;
  for (let pixel = 0; pixel < width * height; pixel++) {
    if (rgba[pixel * 4 + 3]! <= FAINT) continue;
    const x = (((pixel % width) + 0.5) / width) * columns;
    const y = ((Math.floor(pixel / width) + 0.5) / height) * rows;
    const [right, down] = [x % 1, y % 1];
    fields[Math.floor(y) * columns + Math.floor(x)]! |=
      (right > down - edge ? 1 : 0) |
      (right < down + edge ? 2 : 0) |
      (right + down < 1 + edge ? 4 : 0) |
      (right + down > 1 - edge ? 8 : 0);
  }
  return fields;
}

/** Where the corners of all that is shown lie in the grid. */
function trianglesOf(fields: Uint8Array): [field: number, corner: number][] {
  return [...fields].flatMap((halves, field) => {
    if (!halves) return [];
    const empty = HALVES.findIndex((_, half) => !(halves & (1 << half)));
    // Beside an empty half lies the other one of the same diagonal.
    const corners = empty < 0 ? BOTH : HALVES[empty ^ 1]!;
    return corners.map((corner): [number, number] => [field, corner]);
  });
}

/** Neighbours share their corners: otherwise a line could be seen between them. */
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
