/**
 * Cut-out animation: a painting whose parts move around their joints. Lords and beasts are made
 * this way, so that the painting and the moving figure are the same.
 */

import { LINE } from '#art/brushes/index';
import { moved } from '#art/picture';
import type { Glide, Looks, Motion, Skeleton, Slot, Track } from './skeleton';

export interface Part {
  name: string;
  /** The part that carries it along. */
  on?: string;
  /** Its joint, in the painting's coordinates, whose middle is at 0. */
  at: readonly [x: number, y: number];
  /** Drawn around the joint. Parts without a drawing only carry others. */
  drawing?: string;
  turn?: number;
  size?: number;
  /** Also exists on the other side, mirrored. Motions move both, or only "name<" or "name>". */
  isPair?: boolean;
  /** Only seen while a motion shows it. */
  isHidden?: boolean;
}

export interface Cutout {
  /** Height at which it stands, in the painting's coordinates. */
  foot: number;
  /** From back to front. */
  parts: Part[];
  motions: Motion[];
}

/** Cuts a part out of a painting at its joint. */
export const cut = (x: number, y: number, drawing: string): Pick<Part, 'at' | 'drawing'> => ({
  at: [x, y],
  drawing: moved(-x, -y, drawing),
});

/** The parts in their places. */
export function paintingOf({ parts }: Cutout): string {
  return parts
    .filter(({ isHidden }) => !isHidden)
    .map(({ at: [x, y], drawing = '', turn = 0, size = 1, isPair }) => {
      const part = moved(x, y, drawing, size, turn);
      return isPair ? part + moved(0, 0, part, [-1, 1]) : part;
    })
    .join('');
}

// ---- motions ------------------------------------------------------------------------------------

type Row = readonly [ms: number, ...values: (number | Glide)[]];

const track =
  (change: Track['change']) =>
  (of: string, ...rows: Row[]): Track => ({
    of,
    change,
    keys: rows.map(([ms, ...rest]) => ({
      ms,
      values: rest.filter((value) => typeof value === 'number'),
      glide: rest.find((value) => typeof value === 'string'),
    })),
  });

export const move = track('move');
export const turn = track('turn');
export const grow = track('scale');
export const light = track('light');

const REST = 'rest';

/** Shows a part only during these times. */
export const show = (of: string, ...times: (readonly [from: number, to: number])[]): Looks => ({
  of,
  keys: [
    { ms: 0, look: '' },
    ...times.flatMap(([from, to]) => [
      { ms: from, look: REST },
      { ms: to, look: '' },
    ]),
  ],
});

const BLINK_MS = 130;
/** Lids must jump: eyes that fade look grey. */
export const blink = (...times: number[]): Looks =>
  show('lids', ...times.map((ms) => [ms, ms + BLINK_MS] as const));

export const motion = (name: string, ms: number, ...changes: (Track | Looks)[]): Motion => ({
  name,
  ms,
  tracks: changes.filter((one): one is Track => 'change' in one),
  looks: changes.filter((one): one is Looks => !('change' in one)),
});

// ---- skeleton -----------------------------------------------------------------------------------

const sidesOf = ({ name, isPair }: Part) => (isPair ? [`${name}>`, `${name}<`] : [name]);

/**
 * The figure stands on its 0, 0. `bold` makes the ink wider, for figures that are shown much
 * smaller than painted.
 */
export function cutoutSkeleton({ foot, parts, motions }: Cutout, size = 1, bold = 1): Skeleton {
  const sides = new Map(parts.map((part) => [part.name, sidesOf(part)]));
  const slots = parts.flatMap((part) =>
    part.drawing ? sidesOf(part).map((name) => slotOf(name, part, bold)) : [],
  );
  const names = new Set([...sides.values()].flat());
  const onSides = <Change extends Track | Looks>(change: Change): Change[] => {
    const moved = sides.get(change.of) ?? [change.of];
    if (!names.has(moved[0]!))
      throw new Error(`a motion moves "${change.of}", which doesn't exist`);
    return moved.map((of) => ({ ...change, of }));
  };
  return {
    bones: [
      { name: 'all', x: 0, y: -foot * size, size: [size, size] },
      ...parts.flatMap((part) => bonesOf(part, parts)),
    ],
    slots,
    motions: motions.map((one) => ({
      ...one,
      tracks: one.tracks.flatMap(onSides),
      looks: one.looks.flatMap(onSides),
    })),
  };
}

function bonesOf(part: Part, parts: readonly Part[]): Skeleton['bones'] {
  const { name, on, at, turn, size = 1, isPair } = part;
  const carrier = parts.find((one) => one.name === on);
  if (on && !carrier) throw new Error(`${name} hangs on "${on}", which doesn't exist`);
  const [x, y] = [at[0] - (carrier?.at[0] ?? 0), at[1] - (carrier?.at[1] ?? 0)];
  const parent = on ?? 'all';
  const bone = { x, y, turn, size: [size, size] as const };
  if (!isPair) return [{ ...bone, name, parent }];
  if (carrier?.isPair) {
    return sidesOf(part).map((side) => ({ ...bone, name: side, parent: on + side.at(-1)! }));
  }
  const mirror = `${name} mirrored`;
  return [
    { ...bone, name: `${name}>`, parent },
    { name: mirror, parent, x: 0, y: 0, size: [-1, 1] },
    { ...bone, name: `${name}<`, parent: mirror },
  ];
}

function slotOf(name: string, { drawing, isHidden }: Part, bold: number): Slot {
  // Disable the outline that figures have by default: these drawings contain their own.
  const look = `<g stroke="none">${bold === 1 ? drawing : emboldened(drawing!, bold)}</g>`;
  return { name, bone: name, looks: { [REST]: look }, rest: isHidden ? undefined : REST };
}

/** Wider lines than these are surfaces with ink around them. */
const WIDEST_INK = 8;
const INK = new RegExp(`stroke="${LINE}" stroke-width="([\\d.]+)"`, 'g');

const emboldened = (drawing: string, bold: number) =>
  drawing.replace(INK, (ink, width) =>
    Number(width) > WIDEST_INK ? ink : `stroke="${LINE}" stroke-width="${Number(width) * bold}"`,
  );
