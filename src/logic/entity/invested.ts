/**
 * What a player has put into heroes and equipment. Whatever uses them up follows one rule: those with least in them go
 * first, and one with anything in it that would be lost never goes without a question that names it.
 *
 *   const copies = leastInvested(candidates).slice(0, cost.count); // chosen for the player
 *   useUp(copies, handler(this, this.send, [copies]));             // runs at once, or when he agrees
 *
 * Where the cost itself asks for heroes of a star, their stars are no surprise: `withStars` is false there.
 *
 * A feature that raises heroes or equipment in a way of its own adds a line to the tables. What they wear isn't in them:
 * it comes back when they go.
 */

import { classOf } from '#classes';
import type { Handler } from '#engine';
import type { pbGemBaseData, stSingleCardInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { GetLB } from '../tables/CmnTable';
import type { EntityCard } from './EntityCard';
import type { EntityItem } from './EntityItem';

type HeroData = Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>>;
interface EquipData {
  /** Level of its strengthening. */
  swlev: number;
  gems: readonly Pick<pbGemBaseData, 'lev'>[];
  equipInfo?: { index: number } | undefined;
  /** Level of a treasure or an artifact. */
  param1?: number;
  /** How far a divine weapon has grown. */
  nparm?: number;
  /** An amulet, with its level. */
  isRune?: boolean;
  lev?: number;
}

interface Way<Thing> {
  /** The text that tells of it. */
  text: number;
  /** How much one step counts beside the others. */
  worth: number;
  /** It comes back when the thing is used up: nobody has to agree to that. */
  comesBack?: true;
  steps(thing: Thing): number | undefined;
}

const sum = (steps: readonly number[] = []) => steps.reduce((all, one) => all + one, 0);

const stars: Way<HeroData> = {
  text: 210031,
  worth: 1000,
  steps: ({ cardid = 0 }) => GetLB('cards_cp').find(cardid)?.starUp,
};

const heroWays: readonly Way<HeroData>[] = [
  { text: 210032, worth: 1000, steps: ({ nBreakLimitLv }) => nBreakLimitLv },
  {
    text: 210033,
    worth: 300,
    steps: ({ task = 0 }) => task.toString(2).replaceAll('0', '').length,
  },
  { text: 210034, worth: 10, steps: ({ insqua }) => insqua },
  { text: 210035, worth: 10, steps: ({ assistfightinfo }) => assistfightinfo?.assistlevel },
  { text: 210036, worth: 10, steps: ({ ntalentunlocklev }) => ntalentunlocklev },
  { text: 210038, worth: 1, steps: ({ danyao }) => sum(danyao?.map(({ itemcount }) => itemcount)) },
];

const equipWays: readonly Way<EquipData>[] = [
  { text: 210041, worth: 10, comesBack: true, steps: ({ swlev }) => swlev },
  {
    text: 210042,
    worth: 5,
    comesBack: true,
    steps: ({ gems }) => sum(gems.map(({ lev }) => lev || 1)),
  },
  { text: 210043, worth: 0.1, steps: (one) => (hasLevels(one) ? 0 : one.nparm) },
  { text: 210044, worth: 10, steps: (one) => (hasLevels(one) ? one.param1 : 0) },
  { text: 210041, worth: 10, steps: ({ isRune, lev }) => (isRune ? lev : 0) },
];

/** Treasures and artifacts. */
function hasLevels({ equipInfo }: EquipData): boolean {
  return equipInfo?.index === 4 || equipInfo?.index === 5;
}

interface Invested {
  text: string;
  worth: number;
  comesBack: boolean;
}

/** All that was put into a hero, the most precious first. */
export function investedInHero(hero: HeroData, withStars = true): Invested[] {
  return took(hero, withStars ? [stars, ...heroWays] : heroWays);
}
/** The same for a piece of equipment. */
function investedInEquip(piece: EquipData): Invested[] {
  return took(piece, equipWays);
}

function took<Thing>(thing: Thing, ways: readonly Way<Thing>[]): Invested[] {
  return ways.flatMap(({ text, worth, comesBack = false, steps }) => {
    const count = steps(thing) || 0;
    return count ? [{ text: LT(text, [count]), worth: worth * count, comesBack }] : [];
  });
}

const isHero = (thing: EntityCard | EntityItem): thing is EntityCard => 'Data' in thing;

function investedIn(thing: EntityCard | EntityItem, withStars = true): Invested[] {
  return isHero(thing) ? investedInHero(thing.Data.record, withStars) : investedInEquip(thing);
}

/** Whether anything would be lost with it that the cost doesn't ask for. */
export function isInvested(thing: EntityCard | EntityItem, withStars = true): boolean {
  return investedIn(thing, withStars).length > 0;
}

/** Those with least in them first; others stay in their order. */
export function leastInvested<Thing extends EntityCard | EntityItem>(
  things: readonly Thing[],
  withStars = true,
): Thing[] {
  const worth = new Map(
    things.map((thing) => [thing, sum(investedIn(thing, withStars).map(({ worth }) => worth))]),
  );
  return [...things].sort((one, other) => worth.get(one)! - worth.get(other)!);
}

/** Goes on when the player agrees to lose what he has put into them; without anything in them, at once. */
export function useUp(
  things: readonly (EntityCard | EntityItem)[],
  goOn: Handler<[]>,
  withStars = true,
) {
  const names = things.flatMap((thing) => {
    const lost = investedIn(thing, withStars).filter(({ comesBack }) => !comesBack);
    const told = lost.map(({ text }) => text);
    return told.length ? [`${nameOf(thing)}（${told.join('、')}）`] : [];
  });
  if (!names.length) goOn.run();
  else classOf('TipBox').STip(cStr(LT(210030, [names.join('、')]), '#151515', 24), goOn);
}

function nameOf(thing: EntityCard | EntityItem): string {
  return isHero(thing) ? thing.Name : (thing.baseInfo?.name ?? '');
}
