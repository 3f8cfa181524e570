/** All models and effects that the game needs: those that were drawn, and stand-ins for others that tables name. */

import { readFileSync } from 'node:fs';
import { inPieces } from '#art/brushes/index';
import { figures } from '../../assets/avatars/figures';
import { heroes } from '../../assets/avatars/heroes/index';
import { weapons } from '../../assets/avatars/weapons';
import { effects, unnamed } from '../../assets/effects/effects';
import { hashOf } from '../build/files';
import { cellsUnder } from '../tables/cells';
import { effectSkeleton } from './effect';
import { type Fighting, fighter } from './fighter';
import { heroSkeleton } from './hero';
import type { Color } from './palette';
import { type Figure, puppet } from './puppet';
import type { Skeleton } from './skeleton';

export interface Member {
  /** "avatar/1001" or "effect/11008". */
  folder: string;
  /** All from which the skeleton follows: it is only made when that has changed. */
  source: unknown;
  skeleton(): Skeleton;
  /** Texture pixels for one design pixel. */
  density: number;
  quality?: number;
}

const member = (folder: string, density: number, skeleton: Skeleton): Member => ({
  folder,
  density,
  source: skeleton,
  skeleton: () => skeleton,
});

/** How a figure is cut out of its card, and moves; it takes too long to do so only to see that nothing has changed. */
const CUTTER = [
  ...['fighter', 'pieces', 'swing'].map((name) => `tools/motion/${name}.ts`),
  'tools/art/heroes/head.ts',
  'assets/avatars/motions.ts',
];
let cutter: string | undefined;

/** How large a figure is in panels, against its size in a fight. */
const LARGE = 2.75;

export function cast(): Member[] {
  const named = namedInTables();
  const families = Object.keys(figures).filter((id) => id.length === 4);
  const models = new Set([
    ...Object.keys(figures),
    ...families.map((id) => `${id}50`),
    ...named.models,
  ]);
  const uses = new Map([
    ...Object.keys(effects).map((id) => [id, undefined] as const),
    ...named.effects,
  ]);
  return [
    ...[...models].map((id) => model(id)),
    ...[...uses].map(([id, use]) => {
      const effect = effects[id] ?? unnamed[use ?? 'other'](colorOf(id));
      return member(`effect/${id}`, 1, effectSkeleton(effect));
    }),
  ];
}

/** Who a model's number stands for. */
export const figureOf = (id: string): Figure =>
  figures[Number(id)] ??
  ((id.length === 6 && figures[Number(id.slice(0, 4))]) || stranger(Number(id)));

export function model(id: string): Member {
  const folder = `avatar/${id}`;
  const isSmall = id.length <= 4;
  const card = heroes[Number(id.endsWith('50') ? id.slice(0, -2) : id)];
  if (card && isSmall) {
    const how = fighting(figureOf(id));
    cutter ??= hashOf(...CUTTER.map((file) => readFileSync(file)));
    const source = [cutter, inPieces({ lids: 'open', side: 1 }, card), how];
    return { folder, density: 1.5, quality: 80, source, skeleton: () => fighter(card, how) };
  }
  if (card) return member(folder, 1.25, heroSkeleton(card()));
  // In small, everybody may have to fight.
  return isSmall
    ? member(folder, 1.5, puppet({ ...figureOf(id), gentle: false }, 1))
    : member(folder, 1.25, puppet(figureOf(id), LARGE));
}

/** How a figure with a card of its own fights. */
function fighting({ weapon = 'none', size, isTurned }: Figure): Fighting {
  const { attack, lean } = weapons[weapon];
  return { attack, lean, size, isTurned };
}

// ---- stand-ins: always the same for a number -----------------------------------------------------

const pick = <T>(from: readonly T[], id: number, salt: number): T => {
  const mixed = Math.imul((id * 31 + salt) ^ 0x9e3779b9, 0x85ebca6b);
  return from[((mixed ^ (mixed >>> 15)) >>> 0) % from.length]!;
};

const dyes: Color[] = [
  'red',
  'orange',
  'green',
  'jade',
  'blue',
  'navy',
  'purple',
  'pink',
  'brown',
  'black',
  'white',
];

const colorOf = (id: string): Color => pick(dyes, Number(id) || id.length, 0);

function stranger(id: number): Figure {
  const isBeast = pick([true, false, false], id, 1);
  return {
    name: `${id}`,
    ...(isBeast
      ? {
          head: pick(['wolf', 'fox', 'tiger', 'bull', 'boar', 'monkey', 'frog', 'skull'], id, 2),
          skin: pick(['grey', 'orange', 'brown', 'green', 'white'], id, 3),
        }
      : {
          head: pick(['youth', 'maiden', 'veteran', 'sly'], id, 2),
          skin: pick(['skin', 'skin', 'tan'], id, 3),
          cut: pick(['short', 'parted', 'topknot', 'spiky', 'bob'], id, 4),
          hair: pick(['black', 'brown', 'white', 'navy', 'red'], id, 5),
          hat: pick(
            ['none', 'none', 'helmet', 'circlet', 'straw', 'hood', 'turban', 'flower'],
            id,
            6,
          ),
        }),
    body: pick(['armour', 'robe', 'tunic', 'gown', 'coat', 'bare'], id, 7),
    main: pick(dyes, id, 8),
    trim: pick(['gold', 'silver', 'white', 'red'], id, 9),
    weapon: pick(
      ['sword', 'sabre', 'spear', 'axe', 'staff', 'bow', 'fan', 'hammer', 'book', 'orb'],
      id,
      10,
    ),
    build: pick(['normal', 'slim', 'broad', 'small', 'giant'], id, 11),
  };
}

// ---- what the tables name ------------------------------------------------------------------------

/** What an effect is for, by words in the title of its column; the first that fits counts. */
const uses: [words: RegExp, use: keyof typeof unnamed][] = [
  [/被击|结算|伤害/, 'hit'],
  [/全屏/, 'screen'],
  [/飞行/, 'flight'],
  [/爆炸/, 'explosion'],
  [/施法|释放|位移/, 'cast'],
  [/状态|多层|触发/, 'status'],
  [/特效/, 'other'],
];

function namedInTables() {
  const models = new Set<string>();
  const named = new Map<string, keyof typeof unnamed>();
  // Beside the numbers themselves there are columns of switches, kinds and delays.
  for (const { title, text } of cellsUnder(/(模型|特效|id|ID)$/)) {
    if (!/模型|特效/.test(title)) continue;
    const ids = text.split(/[|,]/).map((part) => part.split('_')[0]!);
    for (const id of ids.filter((id) => /^\d{3,}$/.test(id))) {
      if (title.includes('模型')) models.add(id);
      else if (!named.has(id)) named.set(id, uses.find(([words]) => words.test(title))![1]);
    }
  }
  return { models, effects: named };
}
