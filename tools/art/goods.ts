/** What is owned and paid with: painted objects, chosen by what an item is called. */

import { materials, objects } from '../../assets/art/goods';
import { lifted, type Material, type Paint, paints } from './brushes';
import { emblem, type Glyph } from './glyph';
import { ink } from './paint';
import { moved, type Picture, picture } from './picture';
import { finder, pick } from './reading';
import * as things from './things';

export type ThingName = keyof typeof things;

/** By quality, from none to the highest. */
const tones: Material[] = ['stone', 'green', 'blue', 'purple', 'orange', 'red', 'violet'];

/** What has no colour of its own wears that of its quality; ranks change the form of some. */
const isColourless = new Set<ThingName>([
  'token',
  'ticket',
  'pill',
  'chest',
  'casket',
  'chip',
  'potion',
  'shard',
  'whetstone',
  'orb',
  'spell',
  'roll',
  'crystalTuft',
]);

/** The third measure of these things is a rank. */
const ranked = new Set<ThingName>([
  'armour',
  'boots',
  'bracelet',
  'chest',
  'earrings',
  'helmet',
  'necklace',
  'pill',
  'ring',
  'sword',
  'tiara',
  'whetstone',
]);

/** For items of which no word is known: they could be anything, so they come wrapped. */
const wrapped: ThingName[] = ['casket', 'luckyBag', 'gift', 'roll', 'knapsack'];

/** Any of the things; what it leaves out it has by nature. */
type Draw = (paint?: Paint, trim?: Paint, rank?: any) => string;
const draws = new Map(Object.entries(things)) as Map<string, Draw>;

const objectOf = finder(
  Object.fromEntries(
    Object.values(objects).flatMap((words) => words.split(' ').map((word) => [word, word])),
  ),
);
const lookOf = finder(Object.fromEntries(materials.map(([words]) => [words, words])));
const looks = new Map(materials);
const thingOf = new Map(
  Object.entries(objects).flatMap(([thing, words]) =>
    words.split(' ').map((word) => [word, thing as ThingName] as const),
  ),
);

/**
 * What a name tells of, around the point 0, 0: what stands before the object's own word says what
 * it is made of. Where it is small, one ingot tells more than a heap.
 */
export function thingNamed(name: string, quality = 1, isSmall = false): string {
  const word = objectOf(name) ?? '';
  const named = thingOf.get(word) ?? pick(wrapped, name);
  const thing = isSmall && named === 'ingots' ? 'ingot' : named;
  const [paint, trim, rank] = looks.get(lookOf(name.replace(word, ' ')) ?? '') ?? [];
  const own = isColourless.has(thing) ? tones[Math.min(quality, tones.length - 1)] : undefined;
  const color = paint ?? own;
  return draws.get(thing)!(
    color && paints[color],
    trim && paints[trim],
    ranked.has(thing) ? (rank ?? Math.max(0, Math.min(quality - 1, 5))) : undefined,
  );
}

/** Any of the things as an icon. Small ones have no light edge: it would eat them. */
export function goods(thing: string, size = 110): Picture {
  const drawing = size < 60 ? thing : lifted(thing);
  return picture(size, size, moved(size / 2, size / 2, drawing, size / 114));
}

const moneys = { coin: things.coin, ingot: things.ingot, gem: things.diamond };
const heaps = { coin: things.coins, ingot: things.ingots, gem: things.diamond };
export type Money = keyof typeof moneys;

/** One piece, or a heap for the large icon. */
export const money = (kind: Money, paint?: Material, size = 48): Picture =>
  goods((size < 80 ? moneys : heaps)[kind](paint && paints[paint]), size);

/** A silhouette, for what is still to be found out. */
export const item = (name: Glyph, size = 110): Picture =>
  picture(
    size,
    size,
    moved(size / 2, size / 2, emblem(name, size * 0.78, undefined, ink, size / 34)),
  );
