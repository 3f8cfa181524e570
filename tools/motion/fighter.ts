/**
 * Cuts a fighter out of a hero's card: each piece is attached to its bone, in the card's drawing
 * order. So fighters look like their portraits and need no drawing of their own.
 */

import { boxPath, inPieces, insideOf, LINE, type Lids, type Point } from '#art/brushes/index';
import type { Hero } from '#art/heroes/index';
import { shape } from '#art/picture';
import type { Cast } from '../../assets/avatars/motions';
import type { Attack } from '../../assets/avatars/weapons';
import { type BoneName, Doll, parents } from './doll';
import { Mover } from './mover';
import { boxOf, labelOf, piecesOf, tiltOf } from './pieces';
import type { Bone, Skeleton, Slot } from './skeleton';
import { shifts, turner } from './turn';
import { through, warper } from './warp';

export interface Fighting {
  attack: Attack;
  /** Angle in degrees by which the weapon leans forward when drawn. */
  lean: number;
  cast?: Cast;
  /** 1 for an adult. */
  size?: number;
  /** Scale of the head compared with the card, so that fighters can be told apart. */
  head?: number;
  /** Mirrors figures that hold their weapon at the left of the card. */
  isTurned?: boolean;
}

/** Scale of fighters compared with the card. */
const SMALL = 0.3;
const HEAD = 1.25;
/** Widens thin lines, which would be invisible at this scale. */
const INK = { times: 1.9, thick: 4.5, more: 2 };

/** Widens the outlines of a drawing. */
function inked(drawing: string): string {
  const ink = new RegExp(`stroke="${LINE}" stroke-width="([\\d.]+)"`, 'g');
  return drawing.replace(ink, (_, text: string) => {
    const width = Number(text);
    const wider = width > INK.thick ? width + INK.more : width * INK.times;
    return `stroke="${LINE}" stroke-width="${wider.toFixed(1)}"`;
  });
}

/** The outline of the eyes in a head, within which the lids are drawn. */
function eyesOf(head: string): string | undefined {
  const { kind, at, matrix } = labelOf(head, 'eyes');
  if (kind !== 'eyes') return undefined;
  const [from, to] = at.map(through(matrix.inverse())) as [Point, Point];
  const box = boxPath(...from, to[0] - from[0], to[1] - from[1], 14);
  return warper(through(matrix))(shape(box, '#000'));
}

const lengthOf = (drawing: string) => {
  const [left, top, right, bottom] = boxOf(drawing);
  return Math.hypot(right - left, bottom - top);
};

export function fighter(
  card: () => Hero,
  { attack, lean, cast, size = 1, head: headSize = HEAD, isTurned }: Fighting,
): Skeleton {
  const side = isTurned ? -1 : 1;
  const scale = SMALL * size;
  const drawn = (lids: Lids) => inPieces({ lids, side }, card);
  const { behind = '', layers, front = '', float = '' } = drawn('open');
  const head = layers.at(-1)!;
  // Of the things floating around a figure, fighters only keep those they hold.
  const carried = (around: string) =>
    piecesOf(around).filter(({ kind }) => ['weapon', 'held'].includes(kind));
  const pieces = [
    ...carried(behind),
    ...piecesOf(layers.slice(0, -1).join('')),
    { kind: 'head', drawing: head, at: [] },
    ...piecesOf(front),
    ...carried(float),
  ];
  const doll = new Doll(pieces, head, side);
  const { joints, parts } = doll;

  const bones = Object.entries(parents).map(([name, parent]): Bone => {
    const [x, y] = joints[name as BoneName];
    const [fromX, fromY] = parent ? joints[parent] : [0, 0];
    const [byX, byY] = shifts[name as BoneName] ?? [0, 0];
    return {
      name,
      parent,
      x: ((x - fromX) * side + byX) * scale,
      y: (y - fromY + byY) * scale,
    };
  });

  const onBone = (bone: BoneName, drawing: string, cut?: string): string => {
    const [x, y] = joints[bone];
    const down = scale * (bone === 'head' ? headSize : 1);
    const across = down * side;
    let known = '';
    if (cut) {
      const [left, top, right, bottom] = boxOf(cut);
      const ends = [(left - x) * across, (right - x) * across].sort((one, two) => one - two);
      const box = [ends[0]!, (top - y) * down, ends[1]!, (bottom - y) * down];
      known = `data-box="${box.map(Math.round).join(' ')}" `;
    }
    return `<g ${known}stroke="none" transform="scale(${across} ${down}) translate(${-x} ${-y})">${inked(drawing)}</g>`;
  };
  const turned = turner(doll, head, side);
  const eyes = eyesOf(head);
  const cut = eyes && turned('head', eyes);
  const slots: (Slot & { bone: BoneName })[] = [];
  const headAt = parts.findIndex(({ drawing }) => drawing === head);
  for (const [order, { bone, drawing }] of parts.entries()) {
    const last = slots.at(-1);
    const look = onBone(bone, turned(bone, drawing, order < headAt));
    // Merge neighbouring pieces on one bone into one picture. Lids stay separate, directly above
    // the head.
    if (last?.bone === bone && last.name !== 'lids') last.looks.rest += look;
    else slots.push({ name: `${bone}${slots.length}`, bone, looks: { rest: look }, rest: 'rest' });
    if (order !== headAt || !cut) continue;
    const looks = (['shut', 'hurt'] as const).map((lids) => {
      const other = turned('head', drawn(lids).layers.at(-1)!);
      return [lids, onBone('head', insideOf(cut, other), cut)] as const;
    });
    slots.push({ name: 'lids', bone: 'head', looks: Object.fromEntries(looks) });
  }

  const [weapon] = parts
    .flatMap(({ bone, drawing }) => (bone === 'weapon' ? [drawing] : []))
    .sort((one, two) => lengthOf(two) - lengthOf(one));
  const tilt = weapon ? tiltOf(weapon, doll.hands.armR) * side : lean;
  const mover = new Mover(doll, scale, side, lean, tilt, slots);
  return { bones, slots, motions: mover.motions(attack, cast) };
}
