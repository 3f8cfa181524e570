/**
 * 吉星高照: six dice, thrown a few times a day. Dice that don't show a six can be thrown again
 * before the prize is claimed.
 */

import { randomInt } from 'node:crypto';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import {
  changeItem,
  diceInAThrow,
  freeChangesLeft,
  isAllSixes,
  luckyPrize,
  SIX,
  throwsLeft,
} from '#logic/entity/luckyStar';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, refuse } from '../feature';
import { give, reward, take } from '../goods';

const ResultCode = {
  done: 0,
  lacksItem: 2,
  noThrows: 3,
  nothingToDo: 4,
  isTaken: 6,
  allSixes: 7,
} as const;

export const luckyStar = ofPlayer(
  'luckyStar',
  {
    dayusedicecnt: 0,
    dayusefreechangecnt: 0,
    /** Thrown dice, stored until their prize is claimed, even past midnight. */
    diceret: [] as number[],
    gotprize: false,
  },
  (player, state) => player.send('3.226', state),
);

/**
 * `randomInt` excludes its upper bound, so it yields 0 to SIX - 1, and adding 1 makes that 1 to
 * SIX.
 */
const thrown = () => 1 + randomInt(SIX);

export const feature: Feature = {
  opensWith: FunctionID.FID_TianFu,

  // Only the two daily counters restart. `gotprize` stays too, so a claim after midnight without a
  // new throw is still answered with `isTaken`.
  newDay(player) {
    Object.assign(luckyStar(player), { dayusedicecnt: 0, dayusefreechangecnt: 0 });
  },
  newTester: (player) => give(player, [[changeItem(), 12]]),

  queries: {
    [QueryType.QT_LuckStar_Dice]: (player) => {
      const own = luckyStar(player);
      // New dice would overwrite a throw whose prize is still due, so that one must be claimed
      // first.
      if (own.diceret.length) refuse(ResultCode.nothingToDo);
      if (!throwsLeft(own)) refuse(ResultCode.noThrows);
      own.dayusedicecnt++;
      own.diceret = Array.from({ length: diceInAThrow() }, thrown);
      own.gotprize = false;
      did(player, Deed.DICE);
      return ResultCode.done;
    },

    [QueryType.QT_LuckStar_Change]: (player) => {
      const own = luckyStar(player);
      if (!own.diceret.length) refuse(ResultCode.nothingToDo);
      if (isAllSixes(own.diceret)) refuse(ResultCode.allSixes);
      // Free changes are used up before the item is charged, and both happen before the dice are
      // replaced.
      if (freeChangesLeft(own)) own.dayusefreechangecnt++;
      else take(player, [[changeItem(), 1]], ResultCode.lacksItem);
      // With 6, 2, 6, 4, 1, 3 the two sixes stay and four dice are thrown again. Those four may
      // also end up lower than before.
      own.diceret = own.diceret.map((points) => (points === SIX ? SIX : thrown()));
      return ResultCode.done;
    },

    [QueryType.QT_LuckStar_Prize]: (player) => {
      const own = luckyStar(player);
      // An empty list means either that the prize was claimed or that nothing was ever thrown;
      // `gotprize` tells the two apart.
      if (!own.diceret.length) refuse(own.gotprize ? ResultCode.isTaken : ResultCode.nothingToDo);
      reward(player, luckyPrize(own.diceret));
      // Emptying the list both prevents a second claim and allows the next throw.
      own.diceret = [];
      own.gotprize = true;
      return ResultCode.done;
    },
  },
};
