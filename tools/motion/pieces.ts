/** Parses a card's drawing: its pieces and their positions. */

import { createCanvas, DOMMatrix, Path2D } from '@napi-rs/canvas';
import { boundsOfPath } from '#art/brushes/index';

type Point = readonly [x: number, y: number];

/** A separate part of a card, with the label that the card gives it. */
export interface Piece {
  drawing: string;
  kind: string;
  /** Reference points, in the card's coordinates. */
  at: Point[];
}

const TAGS = /<(\/?)(\w+)((?:[^>"]|"[^"]*")*?)(\/?)>/g;
/** Definitions are kept together with the element after them. */
const DEFINITIONS = ['clipPath', 'filter'];

/** Splits a drawing into its top-level elements. */
function elements(drawing: string): string[] {
  const found: string[] = [];
  let [depth, begin, isDefinition] = [0, 0, false];
  for (const { 0: tag, 1: closes, 2: name, 4: isAlone, index } of drawing.matchAll(TAGS)) {
    if (!depth && !isDefinition) begin = index;
    if (!depth) isDefinition = DEFINITIONS.includes(name!);
    if (!isAlone) depth += closes ? -1 : 1;
    if (depth || isDefinition) continue;
    found.push(drawing.slice(begin, index + tag.length));
  }
  return found;
}

export function matrixOf(attributes: string): DOMMatrix {
  const matrix = new DOMMatrix();
  const list = / transform="([^"]*)"/.exec(attributes)?.[1] ?? '';
  for (const [, kind, values] of list.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a = 0, b, c = 0] = values!.split(/[ ,]+/).map(Number);
    if (kind === 'translate') matrix.translateSelf(a, b ?? 0);
    else if (kind === 'rotate') {
      const [x, y] = [b ?? 0, c];
      matrix.translateSelf(x, y).rotateSelf(a).translateSelf(-x, -y);
    } else if (kind === 'scale') matrix.scaleSelf(a, b ?? a);
  }
  return matrix;
}

interface Tag {
  name: string;
  attributes: string;
  /** Transforms the element's coordinates to the card's. */
  matrix: DOMMatrix;
}

/** Iterates over all elements with their transforms. */
function* walk(drawing: string): Generator<Tag> {
  const matrices = [new DOMMatrix()];
  for (const [, closes, name, attributes, isAlone] of drawing.matchAll(TAGS)) {
    if (closes) {
      matrices.pop();
      continue;
    }
    const matrix = matrices.at(-1)!.multiply(matrixOf(attributes!));
    yield { name: name!, attributes: attributes!, matrix };
    if (!isAlone) matrices.push(matrix);
  }
}

const through = (matrix: DOMMatrix, [x, y]: Point): Point => {
  const point = matrix.transformPoint({ x, y });
  return [point.x, point.y];
};

/** Returns the first label in a drawing, or the first of the kind `only`. */
export function labelOf(
  drawing: string,
  only?: string,
): Omit<Piece, 'drawing'> & { matrix: DOMMatrix } {
  for (const { attributes, matrix } of walk(drawing)) {
    const [, kind, points] = /class="(\w+)" data-at="([^"]*)"/.exec(attributes) ?? [];
    if (!kind || (only ? kind !== only : kind === 'thing')) continue;
    const joints = points!
      .split(' ')
      .filter(Boolean)
      .map((one) => through(matrix, one.split(',').map(Number) as [number, number]));
    return { kind, at: joints, matrix };
  }
  return { kind: 'thing', at: [], matrix: new DOMMatrix() };
}

export const piecesOf = (drawing: string): Piece[] =>
  elements(drawing).map((one) => {
    const { kind, at } = labelOf(one);
    return { drawing: one, kind, at };
  });

const canvas = createCanvas(1, 1).getContext('2d');

/** Whether a drawing covers a point, or comes within `near` pixels of it. */
export function covers(drawing: string, point: Point, near = 7): boolean {
  const around = [
    [0, 0],
    [near, 0],
    [-near, 0],
    [0, near],
    [0, -near],
  ] as const;
  for (const { name, attributes, matrix } of walk(drawing)) {
    const path = name === 'path' && / d="([^"]*)"/.exec(attributes)?.[1];
    if (!path) continue;
    const shape = new Path2D(path);
    const back = matrix.inverse();
    const width = Number(/stroke-width="([^"]*)"/.exec(attributes)?.[1]) || 0;
    const isLine = attributes.includes('fill="none"');
    canvas.lineWidth = width;
    for (const [dx, dy] of around) {
      const [x, y] = through(back, [point[0] + dx, point[1] + dy]);
      if (
        isLine
          ? width > 4 && canvas.isPointInStroke(shape, x, y)
          : canvas.isPointInPath(shape, x, y)
      )
        return true;
    }
  }
  return false;
}

/** Bounding box of a drawing's opaque shapes: left, top, right, bottom. */
export function boxOf(drawing: string): [number, number, number, number] {
  const points: Point[] = [];
  for (const { name, attributes, matrix } of walk(drawing)) {
    const path = name === 'path' && / d="([^"]*)"/.exec(attributes)?.[1];
    if (!path) continue;
    const [left, top, right, bottom] = boundsOfPath(path);
    for (const x of [left, right])
      for (const y of [top, bottom]) points.push(through(matrix, [x, y]));
  }
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
}

/** An end this many times farther from the hand than the other is the blade's. */
const FARTHER = 2.2;

/** Angle of a held thing in degrees, clockwise from upright, measured at the end that strikes. */
export function tiltOf(drawing: string, hand: Point): number {
  const contentOf = (group: string) => group.slice(group.indexOf('>') + 1, group.lastIndexOf('<'));
  const group = drawing.startsWith('<g class') ? elements(contentOf(drawing))[0]! : drawing;
  const [, attributes = ''] = /^<g([^>]*)>/.exec(group) ?? [];
  const [, turn = 0] = /rotate\(([^)]*)\)/.exec(attributes) ?? [];
  const inside = contentOf(group);
  const [, held] = through(matrixOf(attributes).inverse(), hand);
  const [left, top, right, bottom] = boxOf(inside);
  // Things that are wider than high, such as fans and books, have no striking end.
  if (right - left > bottom - top) return Number(turn);
  const [up, down] = [Math.max(1, held - top), Math.max(1, bottom - held)];
  const isDown =
    up > down * FARTHER
      ? false
      : down > up * FARTHER
        ? true
        : weightOf(inside) > (top + bottom) / 2;
  return Number(turn) + (isDown ? 180 : 0);
}

/** Vertical centre of a drawing's opaque area. */
function weightOf(drawing: string): number {
  let [sum, weight] = [0, 0];
  for (const piece of elements(drawing)) {
    const [left, top, right, bottom] = boxOf(piece);
    const area = (right - left) * (bottom - top);
    if (!Number.isFinite(area)) continue;
    sum += area;
    weight += (area * (top + bottom)) / 2;
  }
  return weight / (sum || 1);
}
