/**
 * 神秘探险: each day the player gets dice that lead around a ring of cells. On each cell waits an
 * event, which one answer ends. A player who rolls again without answering gets the first answer.
 */

import { randomInt } from 'node:crypto';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import {
  AdventureAsk,
  AdventureCell,
  FACES,
  GATE_GIFT,
  LEAVES,
  lapReward,
  lapsToClaim,
  outcomesOf,
  ring,
  TEN,
} from '#logic/entity/adventure';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { Given, pbFAOperateRet, pbFAStop } from '#netData';
import { type Goods, type Pair, pairsOf, summed } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, once, type Player, refuse } from '../feature';
import { give, handOver, itemsIn, reward, take } from '../goods';
import { oneOf, shuffled } from '../luck';
import { fightNow, settles, startFight } from '../player/fights';
import { bestPower } from '../player/lineUps';
import { sendMail } from '../player/mail';
import { isOpen } from '../player/role';
import { suits } from '../wares';

const ResultCode = {
  done: 0,
  notOpen: 1,
  noDice: 2,
  notRolled: 3,
  isDone: 4,
  other: 5,
  isClaimed: 6,
  notReached: 7,
  noEvent: 9,
  noGoods: 10,
  tooExpensive: 11,
  isBought: 12,
  noReward: 13,
} as const;

const DICE_A_DAY = 6;
const MAX_DICE = 18;
/** Length of a lantern's week in days, from the player's first roll. */
const WEEK = 7;
const WARES = 3;
/** The type of the stall's goods in `shenmishop_cp`. */
const OF_THE_STALL = 3;

export const adventure = ofPlayer(
  'adventure',
  {
    dice: 0,
    /** The day of the last dice. */
    suppliedOn: 0,
    /** The day of the week's first roll; 0 before it. */
    began: 0,
    place: 0,
    /** Laps of this week, and those whose reward was claimed. */
    laps: 0,
    claimed: [] as number[],
    lantern: 1,
    /** The event of the current cell, and its outcome; 0 for none. */
    event: 0,
    outcome: 0,
    goods: [] as { row: number; isSold?: true }[],
    /** Events of each kind of cell that haven't come up since the last shuffle. */
    piles: {} as Record<number, number[]>,
    /** Fights won, because their rewards take turns. */
    wins: 0,
  },
  (player, { dice, place, laps, claimed, lantern, event, outcome, goods }) =>
    player.send('28.86', {
      ...{ dice, place, laps, claimed, lantern, event, outcome },
      goods: goods.map(({ row, isSold = false }, at) => ({
        nIndex: row,
        i64Id: at + 1,
        bBuy: isSold,
      })),
    }),
);

// ---- days and weeks -----------------------------------------------------------------------------

/** Unused dice are kept, so that nothing is lost by missing two days. */
function supply(player: Player) {
  const own = adventure(player);
  const { today } = player.world;
  if (own.suppliedOn === today || !isOpen(player, FunctionID.FID_SMTX)) return;
  // After a correction of the clock the last dice may lie in the future.
  const days = own.suppliedOn ? Math.max(1, today - own.suppliedOn) : 1;
  own.dice = Math.max(own.dice, Math.min(MAX_DICE, own.dice + DICE_A_DAY * days));
  own.suppliedOn = today;
}

/** After a week the next lantern waits at the gate. */
function endWeek(player: Player) {
  const own = adventure(player);
  const { today } = player.world;
  if (!own.began || (today >= own.began && today < own.began + WEEK)) return;
  const goods = lapsToClaim(own).flatMap((lap): Pair[] => pairsOf(lapReward(lap)));
  if (goods.length) {
    sendMail(player, {
      title: '圈礼忘了拿',
      text: '上一盏灯的礼，你忘在门口了。\n我守着灯，顺便守着它。',
      sender: '灯童',
      goods: summed(goods),
    });
  }
  const lantern = (own.lantern % CmnTable.GetLBList('adventurelantern_cp').length) + 1;
  Object.assign(own, { began: 0, laps: 0, claimed: [], lantern });
}

// ---- rolling ------------------------------------------------------------------------------------

/** Moves on by one die, and returns what the cell brings at once. */
function roll(player: Player): Goods {
  const own = adventure(player);
  own.began ||= player.world.today;
  own.dice--;
  const next = own.place + 1 + randomInt(FACES);
  if (next >= ring.length) {
    own.laps++;
    did(player, Deed.ADVENTURE_LAP);
  }
  const place = next % ring.length;
  const event = drawEvent(player, ring[place]!);
  const goods = ring[place] === AdventureCell.stall ? wares(player) : [];
  Object.assign(own, { place, event, outcome: 0, goods });
  return event ? '' : GATE_GIFT;
}

/** Draws from a pile, so that nothing repeats before everything else has come up. */
function drawEvent(player: Player, kind: number): number {
  if (kind === AdventureCell.gate) return 0;
  const { piles } = adventure(player);
  if (!piles[kind]?.length) {
    piles[kind] = shuffled(
      GetLB('adventureevent_cp')
        .where({ kind })
        .map(({ id }) => id),
    );
  }
  return piles[kind].pop()!;
}

const wares = (player: Player) =>
  shuffled(
    GetLB('shenmishop_cp')
      .where({ type: OF_THE_STALL })
      .filter(({ goodsInfo }) => pairsOf(goodsInfo).every(([item]) => suits(player, item))),
  )
    .slice(0, WARES)
    .map(({ id: row }) => ({ row }));

// ---- events -------------------------------------------------------------------------------------

const kindOf = (event: number) => GetLB('adventureevent_cp').getDetail(event)!.kind;
const isFight = (event: number) =>
  ([AdventureCell.fight, AdventureCell.wall] as number[]).includes(kindOf(event));

/** Ends the event of the current cell, and returns what that brings. */
function finish(player: Player, { id, rwd }: Row<'adventureanswer_cp'>): Goods {
  adventure(player).outcome = id;
  return rwd;
}

/** Ends an event that the player has left unanswered. */
function finishUnanswered(player: Player): Goods {
  const { event } = adventure(player);
  if (isFight(event)) return endFight(player, fightNow(player, challengeOf(player).copyid).win);
  if (kindOf(event) === AdventureCell.stall) return leaveStall(player);
  return finish(player, outcomesOf(event)[0]!);
}
const isWaiting = (player: Player) => {
  const { event, outcome } = adventure(player);
  return event > 0 && !outcome;
};

function answer(player: Player, number: number) {
  const { event } = adventure(player);
  const outcomes = outcomesOf(event).filter((outcome) => outcome.answer === number);
  if (!outcomes.length) refuse(ResultCode.other);
  if (!isFight(event)) return reward(player, finish(player, oneOf(outcomes)));
  startFight(player, challengeOf(player).copyid, { busy: ResultCode.other, data: { event } });
}

// ---- fights -------------------------------------------------------------------------------------

/** The fight for the player's highest power: leaving heroes at home doesn't make it easier. */
function challengeOf(player: Player) {
  const kind = kindOf(adventure(player).event);
  const steps = CmnTable.GetLBList('adventurechallenge_cp').filter(
    ({ id }) => Math.floor(id / 100) === kind,
  );
  return steps.findLast(({ score }) => score <= bestPower(player)) ?? steps[0]!;
}

function endFight(player: Player, hasWon: boolean): Goods {
  const own = adventure(player);
  const [won, lost] = outcomesOf(own.event);
  if (!hasWon) return finish(player, lost!);
  const rewards = pairsOf(challengeOf(player).reward);
  finish(player, won!);
  return [rewards[own.wins++ % rewards.length]!];
}

settles(InsMapType.IMT_Adventure, (player, { win, data }) => {
  // The player may have moved on meanwhile, which ended the event.
  if (data.event !== adventure(player).event || !isWaiting(player)) return '';
  return endFight(player, win);
});

// ---- the stall ----------------------------------------------------------------------------------

function leaveStall(player: Player): Goods {
  const { event, goods } = adventure(player);
  const [bought, left] = outcomesOf(event);
  return finish(player, goods.some(({ isSold }) => isSold) ? bought! : left!);
}

function buy(player: Player, id: number) {
  const { goods, outcome } = adventure(player);
  const ware = goods[id - 1] ?? refuse(ResultCode.noGoods);
  if (ware.isSold) refuse(ResultCode.isBought);
  if (outcome) refuse(ResultCode.isDone);
  const { goodsInfo, costType, costNum } = GetLB('shenmishop_cp').getDetail(ware.row)!;
  take(player, [[costType, costNum]], ResultCode.tooExpensive);
  ware.isSold = true;
  handOver(player, goodsInfo);
  if (goods.every(({ isSold }) => isSold)) leaveStall(player);
}

// ---- requests -----------------------------------------------------------------------------------

type Act = (player: Player, param: number) => Given<pbFAOperateRet> | undefined;

const acts: Record<number, Act> = {
  [AdventureAsk.roll](player) {
    if (!adventure(player).dice) refuse(ResultCode.noDice);
    const left = isWaiting(player) ? pairsOf(finishUnanswered(player)) : [];
    reward(player, [...left, ...pairsOf(roll(player))]);
  },

  [AdventureAsk.rollTen](player) {
    const own = adventure(player);
    if (own.dice < TEN) refuse(ResultCode.noDice);
    const goods: Pair[] = [];
    const stops: Given<pbFAStop>[] = [];
    const settle = () => {
      if (isWaiting(player)) goods.push(...pairsOf(finishUnanswered(player)));
      stops.push({ event: own.event, outcome: own.outcome });
    };
    if (isWaiting(player)) settle();
    for (let times = 0; times < TEN; times++) {
      goods.push(...pairsOf(roll(player)));
      settle();
    }
    return { stops, items: itemsIn(summed(give(player, goods))) };
  },

  [AdventureAsk.deal](player, param) {
    const { event, outcome, began } = adventure(player);
    if (!event) refuse(began ? ResultCode.noEvent : ResultCode.notRolled);
    const isStall = kindOf(event) === AdventureCell.stall;
    if (isStall && param !== LEAVES) buy(player, param);
    else if (outcome) refuse(ResultCode.isDone);
    else if (isStall) leaveStall(player);
    else answer(player, param);
  },

  [AdventureAsk.claim](player, lap) {
    const { laps, claimed } = adventure(player);
    if (lap < 1) refuse(ResultCode.noReward);
    if (lap > laps) refuse(ResultCode.notReached);
    once(claimed, lap, ResultCode.isClaimed);
    reward(player, lapReward(lap));
  },
};

export const feature: Feature = {
  newDay(player) {
    endWeek(player);
    supply(player);
  },
  levelUp: supply,
  newTester(player) {
    adventure(player).dice = MAX_DICE;
  },

  requests: {
    '28.84': answeredBy('28.85', 'errcode', (player, { opttype, param1 }) => {
      if (!isOpen(player, FunctionID.FID_SMTX)) refuse(ResultCode.notOpen);
      const act = acts[opttype] ?? refuse(ResultCode.other);
      return act(player, Number(param1)) ?? { errcode: ResultCode.done };
    }),
  },
};
