/** Divination: the old tortoise draws a fate from each lamp, and may light the next, better one. */

import { randomInt } from 'node:crypto';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { Resource } from '#enmu/item';
import { VipAddTime } from '#enmu/type';
import { fateRow } from '#logic/entity/fates';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { Given, pbDivineOpt, pbDivineOptRet } from '#netData';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, has, take } from '../goods';
import { oneOf } from '../luck';
import { privilege, vipLevel } from '../player/recharge';
import { isOpen, serverDay } from '../player/role';
import { allRewards } from './activities/progress';
import { rule } from './activities/rules';
import { runOfKind } from './activities/timetable';
import { addFates, FATE, roomForFates } from './fateBag';

/** Result codes, reported under "3.66". */
const NEXT_LAMP = 0;
const DIVINED = 1;
const LUCKY = 2;
const ALL_PLACES_TAKEN = 3;
const TOO_EXPENSIVE = 4;
const WRONG_LAMP = 5;
const NOT_OPEN = 6;
const OTHER = 7;
const NO_ROOM = 8;
const COLLECTED = 9;
const SOLD = 10;
const NO_MORE_LUCK = 11;
const SUPER = 13;
const AUTO_ON = 14;
const AUTO_OFF = 15;

const PLACES = 10;
/** The lamp that automatic luck lights. */
const LUCKY_LAMP = 3;

/** Chance in percent of each quality, one row per lamp, lowest quality first. */
const odds = [
  [35, 45, 18, 2, 0, 0],
  [20, 40, 32, 8, 0, 0],
  [10, 20, 45, 23, 2, 0],
  [0, 10, 35, 42, 12, 1],
  [0, 0, 15, 45, 32, 8],
];
const PLAINEST = -1;
/** Chance in percent that the next lamp is lit. */
const CATCHES = 50;

const divination = ofPlayer(
  'divination',
  {
    lamp: 1,
    /** Fates that wait to be collected, by place. */
    drawn: {} as Record<number, number>,
    luckUsed: 0,
    freeUsed: false,
    /** Insight spent in total. */
    spent: 0,
    isAuto: false,
    days: 0,
  },
  (player, now, before) => {
    // The client counts luck itself, and would count it twice.
    if (before && before.days === now.days && before.isAuto === now.isAuto) return;
    player.send('3.67', {
      curdivineindex: now.lamp,
      items: Object.entries(now.drawn).map(([pos, baseid]) => ({ pos: Number(pos), baseid })),
      ntimestoday: now.luckUsed,
      free: now.freeUsed,
      oacost: spentInEvent(player),
      autogl: now.isAuto,
    });
  },
);

type Lamp = Row<'zhanbu_cp'>;
type Answer = Given<pbDivineOptRet>;

const lamps = () => CmnTable.GetLBList('zhanbu_cp');
const lampOf = (id: number): Lamp | undefined => GetLB('zhanbu_cp').find(id);

// ---- drawing fates ------------------------------------------------------------------------------

/** All fates of a quality, except for those that only fusion creates. */
const fatesOf = (quality: number) =>
  GetLB('wuping_cp_utf8')
    .where({ type: FATE, quality })
    .filter(({ id }) => !fateRow(id)?.isRonghe);

function drawFrom(lamp: number): number {
  const [at] = oneOf([...odds[lamp - 1]!.entries()], ([, chance]) => chance);
  return oneOf(fatesOf(at + PLAINEST)).id;
}

/** Pays for a fate and draws it. Either the next lamp is lit, or the first one again. */
function divine(player: Player): { fate: number; paid: number; hasCaught: boolean } {
  const state = divination(player);
  const { costDiv } = lampOf(state.lamp)!;
  const paid = state.freeUsed ? IntPair.parseToArray(costDiv)[0]!.second : 0;
  if (paid) take(player, costDiv, TOO_EXPENSIVE);
  state.spent += paid;
  state.freeUsed = true;
  const fate = drawFrom(state.lamp);
  const hasCaught = state.lamp < lamps().length && randomInt(100) < CATCHES;
  state.lamp = hasCaught ? state.lamp + 1 : 1;
  did(player, Deed.DIVINATION);
  return { fate, paid, hasCaught };
}

// ---- luck ---------------------------------------------------------------------------------------

const luckLeft = (player: Player) =>
  privilege(player, VipAddTime.VAT_LieMingTime) - divination(player).luckUsed;

function light(player: Player, id: number) {
  const state = divination(player);
  const lamp = lampOf(id);
  if (!lamp || id <= state.lamp) refuse(WRONG_LAMP);
  if (luckLeft(player) < 1) refuse(NO_MORE_LUCK);
  take(player, lamp.costFate, OTHER);
  state.luckUsed++;
  state.lamp = id;
}

/**
 * Lights the lucky lamp if the player has enabled that. Switches it off once it can't be paid any
 * more.
 */
function autoLight(player: Player) {
  const state = divination(player);
  if (!state.isAuto || state.lamp >= LUCKY_LAMP) return;
  if (luckLeft(player) > 0 && has(player, lampOf(LUCKY_LAMP)!.costFate)) {
    light(player, LUCKY_LAMP);
    return;
  }
  state.isAuto = false;
  player.send('3.66', { errcode: AUTO_OFF, opttype: 1 });
}

// ---- requests -----------------------------------------------------------------------------------

/** Removes the fates at these places and returns them. */
function clear(player: Player, places: readonly number[]) {
  const { drawn } = divination(player);
  const items = [...new Set(places)].flatMap((pos) => {
    const baseid = drawn[pos];
    delete drawn[pos];
    return baseid ? [{ pos, baseid }] : [];
  });
  if (!items.length) refuse(OTHER);
  return items;
}

const operations: ((player: Player, query: pbDivineOpt) => Answer)[] = [
  function one(player) {
    const { drawn } = divination(player);
    const pos = Array.from({ length: PLACES }, (_, at) => at).find((at) => !drawn[at]);
    if (pos === undefined) refuse(ALL_PLACES_TAKEN);
    autoLight(player);
    const { fate, paid, hasCaught } = divine(player);
    drawn[pos] = fate;
    const errcode = hasCaught ? NEXT_LAMP : DIVINED;
    return { errcode, items: [{ pos, baseid: fate }], cost: paid };
  },
  function lucky(player, { param }) {
    const { luckUsed: ntimestoday } = divination(player);
    light(player, param);
    // The client adds this one.
    return { errcode: LUCKY, ntimestoday };
  },
  function collect(player, { itempos }) {
    const items = clear(player, itempos);
    if (roomForFates(player) < items.length) refuse(NO_ROOM);
    for (const { baseid } of items) addFates(player, baseid);
    return { errcode: COLLECTED, items };
  },
  function sell(player, { itempos }) {
    const items = clear(player, itempos);
    for (const { baseid } of items) give(player, fateRow(baseid)!.exRes);
    return { errcode: SOLD, items };
  },
  /** Draws as many as the player can pay for and carry, directly into the bag. */
  function many(player) {
    const { reqVip, daysOpen } = GetLB('gongneng_cp').getDetail(FunctionID.FID_Fengkuangxuyuan)!;
    if (vipLevel(player) < reqVip && serverDay(player.world) <= daysOpen) refuse(NOT_OPEN);
    if (roomForFates(player) < 1) refuse(NO_ROOM);
    const fates: number[] = [];
    let cost = 0;
    const most = Math.min(GlobalID.getVal(GameValue.superDivination), roomForFates(player));
    while (fates.length < most && canPay(player)) {
      const { fate, paid } = divine(player);
      fates.push(fate);
      cost += paid;
    }
    for (const fate of fates) addFates(player, fate);
    return { errcode: SUPER, fates, cost };
  },
  function auto(player, { param }) {
    if (param && vipLevel(player) < GlobalID.getVal(GameValue.vipForLuck)) refuse(NOT_OPEN);
    divination(player).isAuto = !!param;
    return { errcode: AUTO_ON };
  },
];

const canPay = (player: Player) => {
  const { freeUsed, lamp } = divination(player);
  return !freeUsed || has(player, lampOf(lamp)!.costDiv);
};

rule([Kind.AC_Zhouka], { count: (player) => divination(player).spent });

/** Insight spent since the event with gifts for divinations began. */
function spentInEvent(player: Player): number {
  const run = runOfKind(player.world, Kind.AC_Zhouka, Group.AD_MINGGEUP);
  return run ? (allRewards(player, run)[0]?.count ?? 0) : 0;
}

export const feature: Feature = {
  newTester(player) {
    give(player, [[Resource.INSIGHT, 50000]]);
  },

  newDay(player) {
    const state = divination(player);
    state.luckUsed = 0;
    state.freeUsed = false;
    state.days++;
  },

  requests: {
    '3.65': answeredBy(
      '3.66',
      (errcode, { opttype }) => ({ errcode, opttype }),
      (player, query) => {
        if (!isOpen(player, FunctionID.FID_Yunshi)) refuse(NOT_OPEN);
        const answer = (operations[query.opttype] ?? refuse(OTHER))(player, query);
        const { lamp: curdivineindex, luckUsed: ntimestoday } = divination(player);
        const oacost = spentInEvent(player);
        return { opttype: query.opttype, curdivineindex, ntimestoday, oacost, ...answer };
      },
    ),
  },
};
