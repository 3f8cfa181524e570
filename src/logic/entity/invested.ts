/**
 * What the player has invested in heroes, equipment and other things that are upgraded
 * individually. Everything that consumes them follows one rule: the least upgraded go first, and
 * nothing with a non-refundable investment is consumed without a confirmation that names it.
 *
 *   const copies = leastInvested(candidates).slice(0, cost.count); // selected for the player
 *
 * The confirmation is shown automatically before the request is sent, see `LossQuestion.ts`. Pass
 * `withStars = false` if the cost itself requires heroes of a star, as losing their stars is no
 * surprise then.
 *
 * Features with a new kind of upgrade add a line to the tables. What heroes wear isn't listed, as
 * it is returned when they go.
 */

import type {
  pbAmulet,
  pbLSEquip,
  pbSingleCube,
  stItem,
  stItemForFate,
  stSingleCardInfo,
} from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB } from '../tables/CmnTable';
import { amuletRow } from './amulets';
import { divineRow } from './divineWeapons';
import type { EntityCard } from './EntityCard';
import { type EntityItem, wired } from './EntityItem';
import { isRefined } from './fates';
import { hasRisen } from './ornaments';

/** Upgradable things in the format of messages. */
interface Records {
  heroes: Partial<Omit<stSingleCardInfo, 'siscards' | 'juexue' | 'amulets'>>;
  /** Equipment. */
  pieces: Partial<stItem>;
  amulets: Pick<pbAmulet, 'baseid' | 'lev' | 'dattrs'>;
  fates: stItemForFate;
  cubes: Partial<pbSingleCube>;
  ornaments: Pick<pbLSEquip, 'baseid'> & Partial<pbLSEquip>;
}
export type Kind = keyof Records;
/** The same in the format of windows. */
export type Raised = EntityCard | EntityItem | Records[Exclude<Kind, 'heroes' | 'pieces'>];

interface Upgrade<Thing> {
  /**
   * Describes the loss. Without it, the investment is refunded and needs no confirmation.
   */
  text?(steps: number): string;
  /** Weight of a step compared to other upgrades. */
  worth: number;
  /** Some requests preserve levels, see `UsedUp`. */
  isLevel?: true;
  steps(thing: Thing): number | undefined;
}

const sum = (steps: readonly number[] = []) => steps.reduce((all, one) => all + one, 0);

const STARS = (stars: number) => `升星${stars}次`;

const upgrades: { readonly [Of in Kind]: readonly Upgrade<Records[Of]>[] } = {
  heroes: [
    { text: STARS, worth: 1000, steps: ({ cardid = 0 }) => GetLB('cards_cp').find(cardid)?.starUp },
    {
      text: (levels) => `突破${StrUtils.ToLev(levels)}`,
      worth: 1000,
      steps: ({ nBreakLimitLv }) => nBreakLimitLv,
    },
    {
      text: (tasks) => `完成${tasks}项升星任务`,
      worth: 300,
      steps: ({ task = 0 }) => task.toString(2).replaceAll('0', '').length,
    },
    { text: (grades) => `${grades}阶`, worth: 10, steps: ({ insqua }) => insqua },
    {
      text: (level) => `助战${StrUtils.ToLev(level)}`,
      worth: 10,
      steps: ({ assistfightinfo }) => assistfightinfo?.assistlevel,
    },
    {
      text: (level) => `天赋${StrUtils.ToLev(level)}`,
      worth: 10,
      steps: ({ ntalentunlocklev }) => ntalentunlocklev,
    },
    {
      text: (pills) => `${pills}枚丹药`,
      worth: 1,
      steps: ({ danyao }) => sum(danyao?.map(({ itemcount }) => itemcount)),
    },
  ],
  pieces: [
    { worth: 10, steps: ({ intenlev }) => intenlev },
    {
      worth: 5,
      steps: ({ gems }) => sum(gems?.map(({ lev, ExpandLev }) => (lev || 1) + (ExpandLev || 0))),
    },
    {
      text: (levels) => `突破${StrUtils.ToLev(levels)}`,
      worth: 100,
      steps: ({ dwBaseID = 0 }) => (divineRow(dwBaseID)?.star ?? 1) - 1,
    },
    // Progress of a divine weapon, and level of a treasure or artifact.
    {
      text: (progress) => `铸灵进度${progress}`,
      worth: 0.1,
      steps: (one) => (hasLevels(one) ? 0 : one.nparm),
    },
    {
      text: StrUtils.ToLev,
      worth: 10,
      steps: (one) => (hasLevels(one) ? one.gemstoneID : 0),
    },
  ],
  amulets: [
    {
      text: (level) => `强化${StrUtils.ToLev(level)}`,
      worth: 10,
      isLevel: true,
      steps: ({ lev }) => lev,
    },
    {
      text: (times) => `进阶${times}次`,
      worth: 100,
      steps: ({ baseid }) => amuletRow(baseid)?.star,
    },
    // The second set holds unaccepted results, and stays after they are accepted.
    { text: () => '重铸过', worth: 20, steps: ({ dattrs }) => (dattrs.length > 1 ? 1 : 0) },
  ],
  fates: [
    {
      text: StrUtils.ToLev,
      worth: 10,
      steps: (fate) => (isRefined(fate) ? fate.level : 0),
    },
    // Whatever devours it gains all of its experience.
    { worth: 0.01, steps: ({ expVal }) => expVal },
  ],
  cubes: [
    {
      text: (grades) => `${grades}阶`,
      worth: 10,
      steps: ({ orderlv = 1 }) => (orderlv > 1 ? orderlv : 0),
    },
    { text: (level) => `强化${StrUtils.ToLev(level)}`, worth: 1, steps: ({ lev }) => lev },
  ],
  ornaments: [
    { worth: 10, steps: ({ MaxIntenLv }) => MaxIntenLv },
    { text: (times) => `洗练${times}次`, worth: 1, steps: ({ XLCount }) => XLCount },
    { text: () => '属性提升过', worth: 10, steps: (ornament) => (hasRisen(ornament) ? 1 : 0) },
  ],
};

/** Whether it is a treasure or an artifact. */
function hasLevels({ dwBaseID = 0 }: Records['pieces']): boolean {
  const part = GetLB('zhuangbei_cp').find(dwBaseID)?.index;
  return part === 4 || part === 5;
}

interface Invested extends Pick<Upgrade<never>, 'text' | 'isLevel'> {
  steps: number;
  worth: number;
}

/** Everything invested in a thing, according to its record. */
export function putInto<Of extends Kind>(kind: Of, record: Records[Of]): Invested[] {
  return upgrades[kind].flatMap((upgrade) => {
    const steps = upgrade.steps(record) || 0;
    return steps ? [{ ...upgrade, steps, worth: upgrade.worth * steps }] : [];
  });
}

function investedIn(thing: Raised, withStars = true): Invested[] {
  if ('Data' in thing) {
    const all = putInto('heroes', thing.Data.record);
    return withStars ? all : all.filter(({ text }) => text !== STARS);
  }
  if ('dattrs' in thing) return putInto('amulets', thing);
  if ('m_LBID' in thing) return putInto('pieces', wired(thing));
  if ('baseId' in thing) return putInto('fates', thing);
  return 'baseid' in thing ? putInto('ornaments', thing) : putInto('cubes', thing);
}

/** Whether consuming it would lose anything that the cost doesn't ask for. */
export function isInvested(thing: Raised, withStars = true): boolean {
  return investedIn(thing, withStars).length > 0;
}

/** Sorts the least upgraded first; the sort is stable. */
export function leastInvested<Thing extends Raised>(
  things: readonly Thing[],
  withStars = true,
): Thing[] {
  const worth = new Map(
    things.map((thing) => [thing, sum(investedIn(thing, withStars).map(({ worth }) => worth))]),
  );
  return [...things].sort((one, other) => worth.get(one)! - worth.get(other)!);
}

/**
 * Describes what is lost permanently if a thing is consumed, including its name; empty if
 * everything is refunded.
 */
export function lostWith(thing: Raised, savesLevels = false): string {
  const words = investedIn(thing, false).flatMap(({ text, isLevel, steps }) =>
    text && !(isLevel && savesLevels) ? text(steps) : [],
  );
  return words.length ? `${nameOf(thing)}（${words.join('、')}）` : '';
}

function nameOf(thing: Raised): string {
  if ('Name' in thing) return thing.Name;
  if ('m_LBID' in thing) return thing.baseInfo?.name ?? '';
  const id = 'baseid' in thing ? thing.baseid : 'baseId' in thing ? thing.baseId : thing.cubeidx;
  return CmnTable.GetItemLB(id ?? 0)?.name ?? '';
}
