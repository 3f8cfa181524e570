/**
 * Week-long ranking races, which count how often players do something. Shared by client and server:
 * prizes, related activities and the player's score.
 */

import { ActivityDefine, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type { pbTimeLimitRankPackDb, pbTimeLimitRankPackDbList, stLoopEventInfo } from '#netData';
import { getBit } from '#utils/bits';
import { HOUR } from '#utils/seconds';
import { CmnTable, GetLB } from '../tables/CmnTable';
import { type Activity, type Reward, rewardsOf } from './activities';
import { type Prize, prizeFor, prizesIn, type Won } from './donors';

export const RACES = ActivityDefine.AD_JJCRANK;
/** Two races between cities with their own windows. */
const JEWELS: readonly number[] = [ActivityDefine.AD_ZHUBAORANK, ActivityDefine.AD_ZBRANK];

/**
 * The egg race also has its own window. On young servers it is limited to the player's city, later
 * it covers all.
 */
const EGGS: readonly number[] = [ActivityDefine.AD_ZDPH1, ActivityDefine.AD_ZDPH];
const YOUNG = 28;
export const eggRaceOn = (serverDay: number): number => EGGS[Number(serverDay > YOUNG)]!;
export const isForEggs = ({ type }: Activity) => EGGS.includes(type);

/** Seconds before a race's end at which its result is final. */
export const PAUSE = HOUR;

/** Activities that may accompany a race. */
export const Side = {
  gifts: Kind.RACE_Gift,
  targets: Kind.RACE_Target,
  bargain: Kind.RACE_TeHui,
} as const;
/** Type of the bargain's daily rewards; its other row has the goods to pay for. */
const DAY_REWARD = 94;

/** Prizes for ranks up to `rank`. */
export interface Band extends Pick<Prize, 'rank' | 'param4' | 'rwds' | 'subGoal' | 'subRwds'> {
  /** Text for ranks that nobody has reached. */
  desc: string;
}

export const isRace = ({ type, rankType, kuafuRankType }: Activity) =>
  [RACES, ...JEWELS, ...EGGS].includes(type) && (rankType !== -1 || !!kuafuRankType);
/** Whether players of several cities compete. */
export const isAcross = ({ kuafuRankType }: Activity) => !!kuafuRankType;
/** Number of its ranking. */
export const boardOf = ({ rankType, kuafuRankType }: Activity) => kuafuRankType || rankType;

/** Gifts may have any kind that isn't one of the others. */
export function sideOf({ mainID }: Activity, kind: number): Activity | undefined {
  const sides = CmnTable.GetLBList('hdmain_cp_utf8').filter((one) => one.ownerType === mainID);
  const others: readonly number[] = [Side.targets, Side.bargain];
  return sides.find(({ subType }) =>
    kind === Side.gifts ? !others.includes(subType) : subType === kind,
  );
}
export const raceOf = ({ ownerType }: Activity): Activity =>
  GetLB('hdmain_cp_utf8').getDetail(ownerType)!;

/** Activity rewards separate item and count with a colon. */
const goodsIn = (cell: string) => (cell && cell !== '0' ? cell.replaceAll(':', '_') : '');

export function bandsOf(race: Activity, serverDay?: number): Band[] {
  if (isAcross(race)) return bandsAcross(race, serverDay);
  return rewardsOf(race.mainID, serverDay).map(
    ({ param2, param4, param4Desc, rwd0, rwd1, desc }) => ({
      rank: param2,
      param4,
      rwds: goodsIn(rwd0),
      desc,
      subGoal: Number(param4Desc) || 0,
      subRwds: goodsIn(rwd1),
    }),
  );
}

function bandsAcross(race: Activity, serverDay?: number): Band[] {
  const { kuafuRankType, kuafuType, verNo } = race;
  const season = CmnTable.GetLBList('kuafuhuodong_cp').find(
    ({ id, version }) => id === kuafuType && version === verNo,
  );
  return prizesIn(race, kuafuRankType, serverDay)
    .filter(({ rwdid }) => rwdid === season?.rwdid)
    .map((prize) => ({ ...prize, subRwds: goodsIn(prize.subRwds), desc: '' }));
}

/**
 * The prize of a rank. The top ranks get it, with an extra one, if the second value of the ranking
 * suffices. Otherwise `short` is what is missing, and they get all that the best lower rank would
 * with this value.
 */
export function wonAt(rank: number, second: number, bands: readonly Band[]): Won | undefined {
  const won = prizeFor(rank, second, bands);
  const extra = bands.find((band) => rank <= band.rank && second >= band.subGoal)?.subRwds;
  return won && { goods: [won.goods, extra].filter(Boolean).join('|'), short: won.short };
}

export const daysOf = (bargain: Activity, serverDay?: number): Reward[] =>
  rewardsOf(bargain.mainID, serverDay).filter(({ type }) => type === DAY_REWARD);
/** Goods of `recharge_cp` that unlock the daily rewards. */
export const priceOfDays = (bargain: Activity): number =>
  Number(rewardsOf(bargain.mainID).find(({ type }) => !type)?.desc);

/**
 * Types under which "13.50" sends the scores of races within a city, with the activities that use
 * them.
 */
const EVENTS: Readonly<Record<number, readonly number[]>> = {
  92: [404, 418, 523, 584, 640],
  93: [406, 420, 502, 574],
  94: [422],
  95: [410, 424, 577],
  96: [412, 426],
  97: [414, 428],
  98: [416, 430],
  99: [442, 469, 482],
  100: [453, 518],
  101: [455],
  108: [526, 555],
  109: [527, 587],
  110: [528, 485, 675],
  114: [580],
  115: [695],
  116: [700],
  117: [710],
  120: [606],
  125: [616],
  136: [408],
  137: [650],
  138: [705],
  139: [680],
  142: [644, 645],
  143: [3501, 6401],
};
export const raceEvents = Object.keys(EVENTS).map(Number);
export const eventOf = ({ mainID }: Activity) =>
  raceEvents.find((event) => EVENTS[event]!.includes(mainID));

/** For races across cities, each ranking has its own message. */
export const syncs = {
  '2.87': 25,
  '2.96': 26,
  '2.103': 27,
  '2.155': 47,
  '2.159': 48,
  '2.160': 49,
  '2.177': 51,
  '2.183': 55,
  '2.184': 57,
  '2.190': 60,
} as const;
interface Sync {
  thevalue?: number;
  value?: number;
  num?: number;
  thegot?: number;
}

/** The player's result in a race. */
interface Score {
  num: number;
  /** Bit mask of claimed targets. */
  taken: number;
}
const NONE: Score = { num: 0, taken: 0 };

class Races {
  private scores = new Map<number, Score>();
  /** By number of the ranking. */
  private readonly across = new Map<number, Score>();
  private bargains: readonly pbTimeLimitRankPackDb[] = [];

  takes(): Takes {
    const acrossCame = Object.entries(syncs).map(([code, board]) => [
      code,
      ({ thevalue, value, num, thegot }: Sync) =>
        this.across.set(board, { num: thevalue ?? value ?? num ?? 0, taken: thegot ?? 0 }),
    ]);
    return {
      '13.50': this.scoresCame,
      '28.231': this.bargainsCame,
      ...Object.fromEntries(acrossCame),
    };
  }
  private scoresCame({ info }: stLoopEventInfo) {
    this.scores = new Map(
      info.map(({ type, chartnum, bitgot }) => [type, { num: chartnum, taken: bitgot }]),
    );
  }
  private bargainsCame({ datalist }: pbTimeLimitRankPackDbList) {
    this.bargains = datalist;
  }

  scoreOf(race: Activity): Score {
    const score = isAcross(race)
      ? this.across.get(race.kuafuRankType)
      : this.scores.get(eventOf(race) ?? 0);
    return score ?? NONE;
  }

  /** Rewards for scores, claimed ones last. */
  targetsOf(race: Activity) {
    const targets = sideOf(race, Side.targets);
    const { num, taken } = this.scoreOf(race);
    const all = targets ? rewardsOf(targets.mainID) : [];
    return all
      .map((tpl) => ({ tpl, num, canGet: num >= tpl.param2, hasGet: getBit(taken, tpl.subID) }))
      .sort((one, other) => Number(one.hasGet) - Number(other.hasGet));
  }

  /** Whether a bargain is paid for, and which days have been claimed. */
  bargain({ mainID }: Activity) {
    const { isPay = false, nGot = 0 } = this.bargains.find(({ actid }) => actid === mainID) ?? {};
    return { isPaid: isPay, hasGet: (day: number) => getBit(nGot, day) };
  }
}

export const races = new Races();
