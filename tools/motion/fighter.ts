/**
 * Cuts a fighter out of a hero's card: every piece hangs on the bone to which it belongs, in the card's order. So who
 * fights looks like his portrait, and is drawn once.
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
  /** Degrees by which his weapon leans forward when he has drawn it. */
  lean: number;
  cast?: Cast;
  /** 1 for a grown person. */
  size?: number;
  /** How much larger his head is than on the card, so that he can be told from others. */
  head?: number;
  /** On the card he holds his weapon at the left: he is turned round. */
  isTurned?: boolean;
}

/** Of the card's size. */
const SMALL = 0.3;
const HEAD = 1.25;
/** Thin lines would be lost. */
const INK = { times: 1.9, thick: 4.5, more: 2 };

/** Ink as thick as small figures need it. */
function inked(drawing: string): string {
  const ink = new RegExp(`stroke="${LINE}" stroke-width="([\\d.]+)"`, 'g');
  return drawing.replace(ink, (_, text: string) => {
    const width = Number(text);
    const wider = width > INK.thick ? width + INK.more : width * INK.times;
    return `stroke="${LINE}" stroke-width="${wider.toFixed(1)}"`;
  });
}

/** The outline of the eyes in a head, on the card: what changes when they shut. */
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
  // Of what floats around him he takes only what he holds.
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
    // Neighbours on one bone are one picture; the lids have to lie right on the head.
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
