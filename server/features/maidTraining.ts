/**
 * Each awakened lord has a friend among the ladies. Time spent with her brings goods, and presents
 * that she likes raise her favour, which brings more.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { isAwake } from '#logic/entity/lords';
import {
  CLEARS_A_DAY,
  favourLeft,
  favourWith,
  friendOf,
  goodsOf,
  priceOfWaiting,
  trainingsOf,
} from '#logic/entity/maids';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { HOUR } from '#utils/seconds';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, itemsIn, take } from '../goods';
import { type Lord, lordOf, lords } from '../player/lords';
import { isOpen, serverDay } from '../player/role';

/** Result codes in "3.153". */
const DONE = 0;
const NO_LORD = 1;
const NO_TRAINING = 2;
const WRONG = 3;
const NO_CLEARS = 5;
const IS_OVER = 6;
const TOO_EXPENSIVE = 7;
const STILL_RESTING = 8;
const NO_FRIEND = 11;

const TRAIN = 0;
const CLEAR = 1;

/** Result codes of giving presents, which the client receives under "3.125". */
const GiftCode = { done: 0, asleep: 1, missing: 2, isFondest: 3, other: 10 } as const;
/** Presents are worth the same to all ladies. */
const worthOf = (item: number) => GetLB('dashang_cp').where({ itemid: item })[0]?.cont;

/**
 * Finds the lord for a training request and refuses unless he is awake, the feature is open to the
 * player and he has a friend. Both kinds of request pass through here first, so `train` and
 * `clear` can rely on these conditions.
 */
function ownLord(player: Player, id: number): Lord {
  const lord = lordOf(player, id);
  if (!isAwake(lord) || !isOpen(player, FunctionID.FID_Xiulian)) refuse(NO_LORD);
  if (!friendOf(id)) refuse(NO_FRIEND);
  return lord!;
}

/**
 * Hands out the goods at once; the wait that follows only delays the next training.
 */
function train(player: Player, lord: Lord, way: number) {
  const { now } = player.world;
  // A lord without a stored time has never trained and counts as rested. The end itself is already
  // free: only a time later than now refuses.
  if ((lord.cooldowntime ?? 0) > now) refuse(STILL_RESTING);
  // The choice of trainings depends on the lord and the age of the server, so a `way` that exists
  // in the table can still be refused here.
  const rows = trainingsOf(lord.index, serverDay(player.world));
  const training = rows.find((row) => row.way === way) ?? refuse(NO_TRAINING);
  const goods = goodsOf(training, favourWith(lord.index, lord.maidlovevalue ?? 0));
  give(player, goods);
  // The length of the wait depends only on the chosen way: a row with 8 hours blocks the lord
  // until 8 * HOUR seconds from now.
  lord.cooldowntime = now + GetLB('geju_cp').getDetail(way)!.hours * HOUR;
  return itemsIn(goods);
}

/**
 * Ends a lord's wait for ingots. Payment comes after the checks for a finished wait and for the
 * daily limit, so neither refusal costs anything.
 */
function clear(player: Player, lord: Lord) {
  const left = (lord.cooldowntime ?? 0) - player.world.now;
  if (left <= 0) refuse(IS_OVER);
  // Despite its name, `CDClearTime` is a count of today's clears, not a time; `newDay` sets it
  // back to 0.
  if ((lord.CDClearTime ?? 0) >= CLEARS_A_DAY) refuse(NO_CLEARS);
  take(player, [[Resource.INGOTS, priceOfWaiting(left).ingots]], TOO_EXPENSIVE);
  lord.CDClearTime = (lord.CDClearTime ?? 0) + 1;
  lord.cooldowntime = 0;
}

export const feature: Feature = {
  login(player) {
    // The longest wait that `train` can set, used as the bound for the stored end times.
    const longest = Math.max(...CmnTable.GetLBList('geju_cp').map(({ hours }) => hours)) * HOUR;
    for (const lord of lords(player).all)
      if (lord.cooldowntime)
        lord.cooldowntime = player.world.endsWithin(lord.cooldowntime, longest);
  },
  newDay(player) {
    for (const lord of lords(player).all) if (lord.CDClearTime) lord.CDClearTime = 0;
  },

  requests: {
    '3.152': answeredBy(
      '3.153',
      (code, { querytype, parm1: cardId }) => ({ code, querytype, cardId }),
      (player, { querytype, parm1: cardId, parm2: way }) => {
        const lord = ownLord(player, cardId);
        // Must come before the branches below, as an unknown type would otherwise do nothing and
        // still be answered as done.
        if (querytype !== TRAIN && querytype !== CLEAR) refuse(WRONG);
        const items = querytype === TRAIN ? train(player, lord, way) : [];
        if (querytype === CLEAR) clear(player, lord);
        // Read only after the action, so that the client receives the new end of the wait and the
        // new count.
        const { cooldowntime: CoolDownTime, CDClearTime: CoolDownDayClearTime } = lord;
        return { code: DONE, querytype, cardId, items, CoolDownTime, CoolDownDayClearTime };
      },
    ),

    '3.124': (player, { lordid, gifts }) => {
      const lord = lordOf(player, lordid);
      if (!isAwake(lord)) refuse(GiftCode.asleep);
      const liked = pairsOf(friendOf(lordid)?.favor ?? '').map(([item]) => item);
      if (!gifts.length) refuse(GiftCode.other);
      if (!favourLeft(lordid, lord!.maidlovevalue ?? 0)) refuse(GiftCode.isFondest);
      // Favour is read anew for each present, because the one before may have raised it and left
      // less room.
      for (const { itemid, itemcount } of gifts) {
        if (!liked.includes(itemid) || itemcount < 1) refuse(GiftCode.other);
        const points = lord!.maidlovevalue ?? 0;
        const worth = worthOf(itemid)!;
        // She takes only as many as still raise her favour.
        const count = Math.min(itemcount, Math.ceil(favourLeft(lordid, points) / worth));
        take(player, [[itemid, count]], GiftCode.missing);
        did(player, Deed.PRESENT, count);
        // The last present counts in full. If 25 points are left, each present is worth 10 and
        // five are offered, then 25 / 10 is rounded up to three, and 30 points are added.
        lord!.maidlovevalue = points + count * worth;
      }
      return { code: GiftCode.done, parm2: lordid, parm3: lord!.maidlovevalue };
    },
  },
};
