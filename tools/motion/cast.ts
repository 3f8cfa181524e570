/**
 * Lists all models and effects that the game needs: those with drawings, and stand-ins for others
 * that tables mention.
 */

import { readFileSync } from 'node:fs';
import { inPieces } from '#art/brushes/index';
import { beasts } from '../../assets/avatars/beasts';
import { type Figure, figures } from '../../assets/avatars/figures';
import { heroes } from '../../assets/avatars/heroes/index';
import { GRADES, lords } from '../../assets/avatars/lords/index';
import { weapons } from '../../assets/avatars/weapons';
import { effects, unnamed } from '../../assets/effects/effects';
import { storms } from '../../assets/effects/storms/index';
import { greatTokens } from '../../assets/effects/tokens';
import { chestEffects } from '../../src/logic/entity/chests';
import { hashOf } from '../build/files';
import { cellsUnder } from '../tables/cells';
import { cardOf, figureOf, pick } from './cards';
import { cutoutSkeleton } from './cutout';
import { effectSkeleton } from './effect';
import { type Fighting, fighter } from './fighter';
import { heroSkeleton } from './hero';
import type { Color } from './palette';
import type { Skeleton } from './skeleton';

/**
 * Effects containing a picture that is shown much larger than drawn, and the words at the end of
 * fights.
 */
const LARGE = new Set([...Object.values(chestEffects), 11013, 11024]);

/** Full-screen effects, which are behind all figures and last less than a second. */
const STORM = { density: 0.75, quality: 75 };
/** Shown at 2.6 times their drawn size. */
const GREAT_TOKEN = { density: 2.6, quality: 75 };
/**
 * Texture pixels per pixel of a lord's painting, on his page and in fights, and how much wider his
 * ink is there.
 */
const LORD = { large: 1.5, small: 0.6, smallInk: 1.7, quality: 80 };

/** They are shown at 0.8 of their size. */
const BEAST = { density: 1.3, quality: 80 };

export interface Member {
  /** "avatar/1001" or "effect/11008". */
  folder: string;
  /** Everything the skeleton depends on. It is only rebuilt when this changes. */
  source: unknown;
  skeleton(): Skeleton;
  /** Texture pixels per design pixel. */
  density: number;
  quality?: number;
}

const member = (folder: string, density: number, skeleton: Skeleton): Member => ({
  folder,
  density,
  source: skeleton,
  skeleton: () => skeleton,
});

/**
 * Sources that determine how a figure is cut out of its card and animated. Their hash is the cache
 * key, because the cutting itself is slow.
 */
const CUTTER = [
  ...['fighter', 'doll', 'mover', 'pieces', 'swing', 'turn', 'warp'].map(
    (name) => `tools/motion/${name}.ts`,
  ),
  'tools/art/brushes/outline.ts',
  'tools/art/heroes/head.ts',
  'assets/avatars/motions.ts',
];
let cutter: string | undefined;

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
      const drawn = member(`effect/${id}`, LARGE.has(Number(id)) ? 2 : 1, effectSkeleton(effect));
      if (id in storms) return { ...drawn, ...STORM };
      return id in greatTokens ? { ...drawn, ...GREAT_TOKEN } : drawn;
    }),
    ...Object.keys(lords).flatMap((id) => lordMembers(Number(id))),
    ...Object.entries(beasts).map(([id, beast]) => ({
      ...member(`effect/beast${id}`, 1, cutoutSkeleton(beast)),
      ...BEAST,
    })),
  ];
}

/** A lord of each grade, as large as painted for his page, and small for fights. */
function lordMembers(id: number): Member[] {
  const { draw, sizeInFight } = lords[id]!;
  const { large, small, smallInk, quality } = LORD;
  return Array.from({ length: GRADES }, (_, at) => {
    const figure = draw(at + 1);
    const inFight = cutoutSkeleton(figure, sizeInFight, smallInk);
    return [
      { ...member(`effect/lord_${id}_${at + 1}`, large, cutoutSkeleton(figure)), quality },
      { ...member(`effect/${id + at}`, small, inFight), quality },
    ];
  }).flat();
}

export function model(id: string): Member {
  const folder = `avatar/${id}`;
  const card = heroes[cardOf(id)]!;
  // Fills half a page, on phones with two or three device pixels per pixel.
  if (id.length > 4) return { ...member(folder, 1.7, heroSkeleton(card())), quality: 80 };
  const how = fighting(figureOf(id));
  cutter ??= hashOf(...CUTTER.map((file) => readFileSync(file)));
  const source = [cutter, inPieces({ lids: 'open', side: 1 }, card), how];
  return { folder, density: 1.5, quality: 80, source, skeleton: () => fighter(card, how) };
}

function fighting({ weapon = 'none', ...figure }: Figure): Fighting {
  const { cast, size, head, isTurned } = figure;
  return { ...weapons[weapon], cast, size, head, isTurned };
}

// ---- stand-ins, derived from the id -------------------------------------------------------------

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

// ---- names in the tables ------------------------------------------------------------------------

/** Purpose of an effect, by words in the title of its column. The first match counts. */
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
  // Other columns with such titles contain switches, kinds and delays.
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
