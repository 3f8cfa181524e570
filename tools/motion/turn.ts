/**
 * Turns a fighter towards his foe. His card shows him from the front; head and body are round, so what lies in their
 * middle moves far, what lies at their edge hardly.
 */

import type { Point } from '#art/brushes/index';
import { moved } from '#art/picture';
import type { BoneName, Doll } from './doll';
import { labelOf, matrixOf } from './pieces';
import { type Rule, through, warper } from './warp';

/** How far the middle moves, as a share of half the width. */
const HEAD = 0.29;
const BODY = 0.26;
/** Half a head's width against that of its eyes, and half the eyes' where they are drawn in a way of their own. */
const HEAD_WIDTH = 1.5;
const EYES = 52;
/** Above the crown and below the chin it moves less and less: down to which share, and within how many pixels. */
const CROWN = { y: -170, least: 0.25, within: 90 };
const CHIN = { y: 0, least: 0.4, within: 80 };
/** Hair behind the head goes the other way. */
const BEHIND = 5;

/** Joints on the card, when he looks to the right: both shoulders come closer, the farther foot stands higher. */
export const shifts: Partial<Record<BoneName, Point>> = {
  armL: [6, 0],
  armR: [-10, 0],
  legR: [0, -9],
};

/** 1 in the middle of a ball, 0 at its edge and beyond. */
const bulge = (x: number, half: number) => Math.max(0, 1 - (x / half) ** 2) ** 1.5;

const fading = (away: number, { least, within }: typeof CHIN) =>
  1 - (1 - least) * Math.min(1, Math.max(0, away / within));

/** Bends the pieces on a bone; those of the head lie before or behind it. */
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
  // Its own width may be mirrored; his foe stands where he stands.
  const way = side * Math.sign(matrix.a);
  return (point) => {
    const [x, y] = onHead(point);
    const share = fading(CROWN.y - y, CROWN) * fading(y - CHIN.y, CHIN);
    const by = HEAD * half * bulge(x, half) * share * way;
    return [point[0] + by * matrix.a, point[1] + by * matrix.b];
  };
}
