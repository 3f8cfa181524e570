/**
 * Turns a fighter towards the enemy. Cards show figures from the front. Head and body are treated
 * as round, so their centre moves far and their edges hardly.
 */

import type { Point } from '#art/brushes/index';
import { moved } from '#art/picture';
import type { BoneName, Doll } from './doll';
import { labelOf, matrixOf } from './pieces';
import { type Rule, through, warper } from './warp';

/** Shift of the centre, as a share of half the width. */
const HEAD = 0.29;
const BODY = 0.26;
/**
 * Half a head's width relative to that of its eyes, and half the eyes' width if they have their own
 * drawing.
 */
const HEAD_WIDTH = 1.5;
const EYES = 52;
/**
 * Above the crown and below the chin the shift decreases, down to the share `least` over `within`
 * pixels.
 */
const CROWN = { y: -170, least: 0.25, within: 90 };
const CHIN = { y: 0, least: 0.4, within: 80 };
/** Hair behind the head moves in the opposite direction. */
const BEHIND = 5;

/**
 * Shifts of the joints for a figure that looks to the right: both shoulders come closer, and the
 * farther foot is higher.
 */
export const shifts: Partial<Record<BoneName, Point>> = {
  armL: [6, 0],
  armR: [-10, 0],
  legR: [0, -9],
};

/** 1 at the centre of a ball, 0 at its edge and beyond. */
const bulge = (x: number, half: number) => Math.max(0, 1 - (x / half) ** 2) ** 1.5;

const fading = (away: number, { least, within }: typeof CHIN) =>
  1 - (1 - least) * Math.min(1, Math.max(0, away / within));

/**
 * Returns a function that bends the pieces of a bone. Pieces of the head can be in front of it or
 * behind.
 */
export function turner(doll: Doll, head: string, side: 1 | -1) {
  const { joints } = doll;
  const half = Math.abs(joints.armR[0] - joints.armL[0]) / 2;
  const [middle] = joints.head;
  const body = warper(([x, y]) => [x + BODY * half * bulge(x - middle, half) * side, y]);
  const face = warper(headRule(head, side));
  return (bone: BoneName, drawing: string, isBehind = false): string => {
    if (bone === 'trunk' || bone === 'skirt') return body(drawing);
    if (bone !== 'head') return drawing;
    return isBehind ? moved(-BEHIND * side, 0, drawing) : face(drawing);
  };
}

function headRule(head: string, side: number): Rule {
  const matrix = matrixOf(/<g[^>]* transform="translate[^"]*"/.exec(head)![0]);
  const onHead = through(matrix.inverse());
  const { kind, at } = labelOf(head, 'eyes');
  const [from, to] = at.map(onHead);
  const half = (kind === 'eyes' ? Math.abs(to![0] - from![0]) / 2 : EYES) * HEAD_WIDTH;
  // A piece may be mirrored, but the enemy is always on the same side.
  const way = side * Math.sign(matrix.a);
  return (point) => {
    const [x, y] = onHead(point);
    const share = fading(CROWN.y - y, CROWN) * fading(y - CHIN.y, CHIN);
    const by = HEAD * half * bulge(x, half) * share * way;
    return [point[0] + by * matrix.a, point[1] + by * matrix.b];
  };
}
