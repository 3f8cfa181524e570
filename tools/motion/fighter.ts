/**
 * Cuts a fighter out of a hero's card: every piece hangs on the bone to which it belongs, in the card's order. So who
 * fights looks like his portrait, and is drawn once.
 */

import { inPieces, LINE, type Lids } from '#art/brushes/index';
import type { Hero } from '#art/heroes/index';
import type { Attack } from '../../assets/avatars/weapons';
import { type BoneName, Doll, parents } from './doll';
import { Mover } from './mover';
import { boxOf, labelOf, piecesOf, tiltOf } from './pieces';
import type { Bone, Skeleton, Slot } from './skeleton';

export interface Fighting {
  attack: Attack;
  /** Degrees by which his weapon leans forward when he has drawn it. */
  lean: number;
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

type Box = readonly [left: number, top: number, right: number, bottom: number];

/** Cuts the eyes out of a head that was drawn with other lids, with the box on the card in which they lie. */
function lidsOf(head: string): { drawing: string; box: Box } | undefined {
  const { kind, at, matrix } = labelOf(head, 'eyes');
  if (kind !== 'eyes') return undefined;
  const back = matrix.inverse();
  const [from, to] = at.map(([x, y]) => back.transformPoint({ x, y })) as [DOMPoint, DOMPoint];
  const corners = [from.x, to.x].flatMap((x) =>
    [from.y, to.y].map((y) => matrix.transformPoint({ x, y })),
  );
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const { a, b, c, d, e, f } = matrix;
  const name = `lids${xs.concat(ys).map(Math.round).join('_')}`;
  const cut = `<rect x="${from.x}" y="${from.y}" width="${to.x - from.x}" height="${to.y - from.y}" rx="14" transform="matrix(${[a, b, c, d, e, f].join(' ')})"/>`;
  return {
    drawing: `<clipPath id="${name}">${cut}</clipPath><g clip-path="url(#${name})">${head}</g>`,
    box: [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)],
  };
}

const lengthOf = (drawing: string) => {
  const [left, top, right, bottom] = boxOf(drawing);
  return Math.hypot(right - left, bottom - top);
};

export function fighter(
  card: () => Hero,
  { attack, lean, size = 1, head: headSize = HEAD, isTurned }: Fighting,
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
    return { name, parent, x: (x - fromX) * scale * side, y: (y - fromY) * scale };
  });

  const onBone = (bone: BoneName, drawing: string, box?: Box): string => {
    const [x, y] = joints[bone];
    const down = scale * (bone === 'head' ? headSize : 1);
    const across = down * side;
    const ends =
      box && [(box[0] - x) * across, (box[2] - x) * across].sort((one, two) => one - two);
    const bounds = box && [ends![0], (box[1] - y) * down, ends![1], (box[3] - y) * down];
    const known = bounds ? `data-box="${bounds.map((end) => Math.round(end!)).join(' ')}" ` : '';
    return `<g ${known}stroke="none" transform="scale(${across} ${down}) translate(${-x} ${-y})">${inked(drawing)}</g>`;
  };
  const slots: (Slot & { bone: BoneName })[] = [];
  for (const { bone, drawing } of parts) {
    const last = slots.at(-1);
    const look = onBone(bone, drawing);
    // Neighbours on one bone are one picture; the lids have to lie right on the head.
    if (last?.bone === bone && last.name !== 'lids') last.looks.rest += look;
    else slots.push({ name: `${bone}${slots.length}`, bone, looks: { rest: look }, rest: 'rest' });
    if (drawing !== head) continue;
    const looks = (['shut', 'hurt'] as const).flatMap((lids) => {
      const eyes = lidsOf(drawn(lids).layers.at(-1)!);
      return eyes ? [[lids, onBone('head', eyes.drawing, eyes.box)] as const] : [];
    });
    if (looks.length) slots.push({ name: 'lids', bone: 'head', looks: Object.fromEntries(looks) });
  }

  const [weapon] = parts
    .flatMap(({ bone, drawing }) => (bone === 'weapon' ? [drawing] : []))
    .sort((one, two) => lengthOf(two) - lengthOf(one));
  const tilt = weapon ? tiltOf(weapon, doll.hands.armR) * side : lean;
  const mover = new Mover(doll, scale, side, lean, tilt, slots);
  return { bones, slots, motions: mover.motions(attack) };
}
