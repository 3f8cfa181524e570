/**
 * What a player has put into heroes, equipment and all else that he raises one by one. Whatever uses them up follows one
 * rule: those with least in them go first, and one with anything in it that would be lost never goes without a question
 * that names it.
 *
 *   const copies = leastInvested(candidates).slice(0, cost.count); // chosen for the player
 *
 * The question comes by itself, when the request goes out: `LossQuestion.ts`. Where the cost itself asks for heroes of a
 * star, their stars are no surprise: `withStars` is false there.
 *
 * A feature that raises them in a way of its own adds a line to the tables. What heroes wear isn't in them: it comes back
 * when they go.
 */

import type { pbSingleCube, stItemForFate, stSingleCardInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import { CmnTable, GetLB } from '../tables/CmnTable';
import type { EntityCard } from './EntityCard';
import type { EntityItem } from './EntityItem';
import { isRefined } from './fates';

type Cube = Partial<pbSingleCube>;
/** Whatever a player raises one by one. */
export type Raised = EntityCard | EntityItem | stItemForFate | Cube;

type HeroData = Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>>;
/** Amulets are items as well, with a level of their own. */
type Piece = EntityItem & { isRune?: boolean; lev?: number };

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

const equipWays: readonly Way<Piece>[] = [
  { text: 210041, worth: 10, comesBack: true, steps: ({ swlev }) => swlev },
  {
    text: 210042,
    worth: 5,
    comesBack: true,
    steps: ({ gems }) => sum(gems.map(({ lev }) => lev || 1)),
  },
  // How far a divine weapon has grown, and the level of a treasure.
  { text: 210043, worth: 0.1, steps: (one) => (hasLevels(one) ? 0 : one.nparm) },
  { text: 210044, worth: 10, steps: (one) => (hasLevels(one) ? one.param1 : 0) },
  { text: 210041, worth: 10, steps: ({ isRune, lev }) => (isRune ? lev : 0) },
];

const fateWays: readonly Way<stItemForFate>[] = [
  { text: 210044, worth: 10, steps: (fate) => (isRefined(fate) ? fate.level : 0) },
];
const cubeWays: readonly Way<Cube>[] = [
  { text: 210034, worth: 10, steps: ({ orderlv = 1 }) => (orderlv > 1 ? orderlv : 0) },
  { text: 210041, worth: 1, steps: ({ lev }) => lev },
];

/** Treasures and artifacts. */
function hasLevels({ equipInfo }: Piece): boolean {
  return equipInfo?.index === 4 || equipInfo?.index === 5;
}

interface Invested {
  text: string;
  worth: number;
  comesBack: boolean;
}

function took<Thing>(thing: Thing, ways: readonly Way<Thing>[]): Invested[] {
  return ways.flatMap(({ text, worth, comesBack = false, steps }) => {
    const count = steps(thing) || 0;
    return count ? [{ text: LT(text, [count]), worth: worth * count, comesBack }] : [];
  });
}

/** All that was put into a thing, the most precious first. */
function investedIn(thing: Raised, withStars = true): Invested[] {
  if ('Data' in thing) return took(thing.Data.record, withStars ? [stars, ...heroWays] : heroWays);
  if ('baseId' in thing) return took(thing, fateWays);
  return 'm_LBID' in thing ? took(thing, equipWays) : took(thing, cubeWays);
}

/** Whether anything would be lost with it that the cost doesn't ask for. */
export function isInvested(thing: Raised, withStars = true): boolean {
  return investedIn(thing, withStars).length > 0;
}

/** Those with least in them first; others stay in their order. */
export function leastInvested<Thing extends Raised>(
  things: readonly Thing[],
  withStars = true,
): Thing[] {
  const worth = new Map(
    things.map((thing) => [thing, sum(investedIn(thing, withStars).map(({ worth }) => worth))]),
  );
  return [...things].sort((one, other) => worth.get(one)! - worth.get(other)!);
}

/** What is lost for good with a thing that is used up, after its name; nothing when all comes back. */
export function lostWith(thing: Raised): string | undefined {
  const lost = investedIn(thing, false).filter(({ comesBack }) => !comesBack);
  return lost.length ? `${nameOf(thing)}（${lost.map(({ text }) => text).join('、')}）` : undefined;
}

function nameOf(thing: Raised): string {
  if ('Name' in thing) return thing.Name;
  const id = 'baseId' in thing ? thing.baseId : 'm_LBID' in thing ? thing.m_LBID : thing.cubeidx;
  return CmnTable.GetItemLB(id ?? 0)?.name ?? '';
}
