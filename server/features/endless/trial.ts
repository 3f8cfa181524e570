/**
 * The endless trial: each day starts some waves below the highest one ever won. Wounds carry over
 * from wave to wave, a blessing is offered now and then, and rewards are paid when a run ends.
 */

import { isDeepStrictEqual } from 'node:util';
import { growthOn } from '#balance';
import { FullFormationDef } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { ENDLESS_RANKING, rewardsOf } from '#logic/entity/endless';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { nextDay } from '../../calendar';
import { fullName, role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { type Feature, ofPlayer, once, type Player, refuse, type World } from '../../feature';
import { reward } from '../../goods';
import { oneOf } from '../../luck';
import { everybody, introduced } from '../../people';
import {
  fightersIn,
  isBeaten,
  noteWounds,
  renewCompany,
  teamOfCompany,
  tellHeroes,
} from '../../player/companies';
import { settles, startFight } from '../../player/fights';
import { daysPlayed, isResident } from '../../residents';
import { seasonOf, sendPrizes } from '../../season';
import { announce } from '../notices';
import { bestFirst, ranks } from '../rankings';
import { tellSupport } from './support';

/** Result codes, all reported under one message. */
const ResultCode = {
  done: 0,
  allFell: 3,
  allWon: 4,
  fighting: 5,
  noBlessing: 6,
  notOffered: 10,
  blessed: 11,
  notReached: 14,
  taken: 15,
} as const;

const COMPANY = FullFormationDef.FF_UnEnd;
/** Number of waves below the highest at which a day starts. */
const WAVES_BACK = 8;
/** Blessings are offered at the start and every fifth wave. */
const BLESSING_INTERVAL = 5;
const OFFERED = 3;
const BLESSINGS = [61001, 61002, 61003, 61004, 61005, 61006];
const ANNOUNCED = 50;
const WAVE_NOTICE = 2611;
const BEST = 3;
const LISTED = 50;

export const endless = ofPlayer(
  'endless',
  {
    /** The day's first wave, the last one won, and the last one paid. */
    start: 1,
    won: 0,
    paid: 0,
    /** The highest wave ever won, and the time of that victory. */
    top: 0,
    since: 0,
    /** Waves whose first-time gift was taken. */
    firsts: [] as number[],
    blessing: 0,
    /** Blessings on offer and their wave. Empty once one was chosen. */
    offer: [] as number[],
    offeredFor: 0,
  },
  (player, now, before) => {
    if (!before || !isDeepStrictEqual(withoutBlessing(now), withoutBlessing(before)))
      tellState(player);
  },
);

/** Blessings are sent when the player is to choose one. */
const withoutBlessing = (state: object) => ({ ...state, blessing: 0, offer: [], offeredFor: 0 });

function tellState(player: Player) {
  player.send('13.4', stateOf(player));
  const { start, won } = endless(player);
  const next = won + 1;
  const isWaiting = won >= start && !isBeaten(player, COMPANY) && hasWave(next);
  if (!isWaiting) return;
  const nextRandomBuffIndex =
    next + ((BLESSING_INTERVAL + 1 - (next % BLESSING_INTERVAL)) % BLESSING_INTERVAL);
  player.send('13.49', { curchallengeindex: next, nextRandomBuffIndex });
}
const hasWave = (wave: number) => !!GetLB('endlessfight_cp').find(wave);

/** A player's highest wave. For residents it is that of a regular player after as many days. */
function reached(player: Player): number {
  if (!isResident(player)) return endless(player).top;
  return Math.min(
    CmnTable.GetLBList('endlessfight_cp').length,
    Math.round(7.4 * Math.max(0, growthOn(daysPlayed(player)) - 3) ** 0.73),
  );
}

const best = (world: World) =>
  world.look(() =>
    everybody(world)
      .map((player) => ({ player, value: reached(player) }))
      .filter(({ value }) => value > 0)
      .sort(bestFirst((player) => endless(player).since)),
  );

ranks(ENDLESS_RANKING, (world) => best(world).slice(0, LISTED));

function stateOf(player: Player) {
  const { start, won, paid, top, firsts } = endless(player);
  const all = best(player.world);
  const first = all.slice(0, BEST);
  const looks = first.map(({ player: one }) => introduced(one));
  return {
    dailyBeginIndex: start,
    dailyTopIndex: won,
    TopIndex: top,
    dayInitBeginIndex: start,
    dailyprizeindex: paid < start ? 0 : paid,
    firstdoneprize: firsts,
    myrank: all.findIndex((one) => one.player === player) + 1,
    rankName: first.map((one) => fullName(one.player)),
    rankIndex: first.map(({ value }) => value),
    rankSex: first.map((one) => role(one.player).sex),
    rankHeadId: looks.map(({ headId = 0 }) => headId),
    rankBodyId: looks.map(({ bodyId = 0 }) => bodyId),
  };
}

// ---- daily run ----------------------------------------------------------------------------------

/** Pays the rewards of all waves won since the last payment. */
function pay(player: Player) {
  const state = endless(player);
  const due = rewardsOf(state.paid + 1, state.won);
  state.paid = Math.max(state.paid, state.won);
  if (due.length) reward(player, due);
}

function beginDay(player: Player) {
  pay(player);
  const state = endless(player);
  const start = Math.max(1, state.top - WAVES_BACK + 1);
  Object.assign(state, { start, won: start - 1, paid: start - 1 });
  Object.assign(state, { blessing: 0, offer: [], offeredFor: 0 });
  renewCompany(player, COMPANY);
}

const days = seasonOf('endless', [{ name: 'day', ends: nextDay }], {
  // After a long downtime, players receive a single letter.
  day(world, { isOver }) {
    if (isOver) return;
    const bands = CmnTable.GetLBList('endlessfightprize_cp');
    const prizeOf = (place: number) => {
      const band = bands.find(({ id }) => place <= id);
      return (band?.rwd.split(';') ?? []).map((pair): [number, number] => {
        const [id = 0, count = 0] = pair.split(',').map(Number);
        return [id, count];
      });
    };
    const people = best(world).map(({ player }) => player);
    sendPrizes(people, prizeOf, (place) => ({
      title: '无尽试炼排名奖励',
      text: `昨天你排在第${place}名，奖励在信里。\n鞋底磨薄了吧？回来垫一垫。\n春兰`,
    }));
  },
});

// ---- waves --------------------------------------------------------------------------------------

/** Blessings to choose from before the next wave. */
function offerFor(player: Player): number[] {
  const state = endless(player);
  const next = state.won + 1;
  if (state.offeredFor === next) return state.offer;
  const isDue = next === state.start || next % BLESSING_INTERVAL === 1;
  const rest = [...BLESSINGS];
  const draw = () => rest.splice(rest.indexOf(oneOf(rest)), 1)[0]!;
  const offer = isDue ? Array.from({ length: OFFERED }, draw) : [];
  Object.assign(state, { offer, offeredFor: next });
  return offer;
}

function fight(player: Player) {
  const state = endless(player);
  const wave = state.won + 1;
  const row = GetLB('endlessfight_cp').find(wave) ?? refuse(ResultCode.allWon);
  if (offerFor(player).length) refuse(ResultCode.noBlessing);
  const ids = fightersIn(player, COMPANY);
  if (!ids.length) refuse(ResultCode.allFell);
  const team = teamOfCompany(player, COMPANY);
  const blessed = state.blessing ? [[state.blessing, 1] as const] : [];
  const fighters = team.fighters.map((one) => ({ ...one, skills: [...one.skills, ...blessed] }));
  const buff = { itemid: state.blessing, itemcount: 1 };
  player.send('13.7', { index: wave, ...(state.blessing && { buff }) });
  startFight(player, row.insID, {
    busy: ResultCode.fighting,
    own: { ...team, fighters },
    data: { ids, wave, day: player.world.today },
  });
}

settles(InsMapType.IMT_WuJing, (player, { win, left, data: { ids, wave, day } }) => {
  // A fight started by a tester.
  if (!ids) return '';
  if (day !== player.world.today) {
    // Yesterday's run was paid at midnight, but without this wave.
    if (!win) return '';
    noteWave(player, wave);
    return rewardsOf(wave, wave);
  }
  const state = endless(player);
  if (wave !== state.won + 1) return '';
  noteWounds(player, COMPANY, ids, left[0]);
  if (win) {
    state.won = wave;
    noteWave(player, wave);
  } else pay(player);
  return '';
});

function noteWave(player: Player, wave: number) {
  const state = endless(player);
  did(player, Deed.WAVE);
  if (wave <= state.top) return;
  Object.assign(state, { top: wave, since: player.world.now });
  if (wave % ANNOUNCED === 0) announce(player, WAVE_NOTICE, { nParam: [wave] });
}

export const feature: Feature = {
  opensWith: FunctionID.FID_WuJing,
  tick: days.goOn,
  closesDay: days.goOn,
  phases: { endless: days.next },
  newDay(player) {
    beginDay(player);
    if (player.connection) tellState(player);
  },
  // Players who left in the middle of a run have ended it.
  login: pay,

  requests: {
    '13.4'(player) {
      pay(player);
      tellHeroes(player, COMPANY);
      tellSupport(player);
      tellState(player);
      return undefined;
    },
    '13.5': (player) => {
      const nextIndex = endless(player).won + 1;
      if (!hasWave(nextIndex)) refuse(ResultCode.allWon);
      if (isBeaten(player, COMPANY)) refuse(ResultCode.allFell);
      const buff = offerFor(player).map((itemid) => ({ itemid, itemcount: 1 }));
      player.send('13.5', { buff, nextIndex });
      return undefined;
    },
    '13.6': (player, { buffid }) => {
      const state = endless(player);
      if (!state.offer.includes(buffid)) refuse(ResultCode.notOffered);
      Object.assign(state, { blessing: buffid, offer: [] });
      return ResultCode.blessed;
    },
    '13.8': (player): undefined => void fight(player),
    '13.10': (player): undefined => void fight(player),
    '13.9': (player, { index }) => {
      const state = endless(player);
      const gift = GetLB('endlessfight_cp').find(index)?.firstRwd || refuse(ResultCode.notReached);
      if (index > state.top) refuse(ResultCode.notReached);
      once(state.firsts, index, ResultCode.taken);
      reward(player, gift);
      return ResultCode.done;
    },
  },
};
