/**
 * The arena: players of a server challenge each other for points, worship the best, and open chests
 * for taking part.
 */

import { FunctionID } from '#enmu/FunctionID';
import { ArenaAsk, WORSHIPS } from '#logic/entity/arena';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { stQueryRaceInfo } from '#netData';
import { role } from '../../core/accounts';
import {
  answeredBy,
  byKind,
  type Feature,
  ofWorld,
  once,
  type Player,
  refuse,
} from '../../feature';
import { give, itemsIn } from '../../goods';
import { untried } from '../../tries';
import { attackPlayer, attacks, challenge, drawRivals, reportsOf } from './fights';
import { arena, places, rivalWith, shownRival } from './places';

const ChestCode = { missing: 1, tooFewFights: 2, taken: 4, notYet: 5 } as const;
const WorshipCode = { noneLeft: 2, nobody: 3, himself: 4, done: 5 } as const;

/**
 * Number of places shown in the ranking, counted from the top of the player's zone.
 */
const LISTED = 50;
/** Reward for a worship, in arena points. */
const WORSHIP_GIFT = '7_5';

/** Worships received by players and bots. */
const honours = ofWorld('arenaHonours', { times: {} as Record<OnlyId, number> });

function showRanking(player: Player) {
  const { world } = player;
  const { times } = honours(world);
  const { worshipped } = arena(player);
  // `places` is ordered from the best down, so the slice keeps the leaders. A player further down
  // still learns his own worship count from `mytimes`.
  const best = places(world, role(player).zone).slice(0, LISTED);
  player.send('16.10', {
    infos: best.map((one) => ({ ...shownRival(one), worship: times[one.id] ?? 0 })),
    onlyids: worshipped,
    mytimes: times[player.id] ?? 0,
    worshiptime: worshipped.length,
  });
}

function worship(player: Player, { onlyid: id }: stQueryRaceInfo) {
  const { worshipped } = arena(player);
  if (id === player.id) refuse(WorshipCode.himself);
  if (worshipped.length >= WORSHIPS) refuse(WorshipCode.noneLeft);
  if (!id || !rivalWith(player.world, id)) refuse(WorshipCode.nobody);
  // Comes before the count and the gift, so worshipping the same one again on a day changes
  // neither.
  once(worshipped, id, WorshipCode.done);
  const { times } = honours(player.world);
  // Someone never worshipped has no entry and starts at 0. `newDay` clears the player's list but
  // not these totals.
  times[id] = (times[id] ?? 0) + 1;
  give(player, WORSHIP_GIFT);
  return { prizeitems: itemsIn(WORSHIP_GIFT), targetonlyid: id, worshiptime: worshipped.length };
}

/** Chests can only be opened in order. */
function openChest(player: Player, { parm1: id }: stQueryRaceInfo) {
  const own = arena(player);
  const row = GetLB('raceweekprize_cp').find(id) ?? refuse(ChestCode.missing);
  // `own.chest` is the last chest opened. If it is 2, chest 2 is taken, 4 is not yet due, and 3
  // opens once `own.fights` reaches its `cnt`. Only the player's own challenges raise that number,
  // not attacks on him.
  if (id <= own.chest) refuse(ChestCode.taken);
  if (id > own.chest + 1) refuse(ChestCode.notYet);
  if (own.fights < row.cnt) refuse(ChestCode.tooFewFights);
  own.chest = id;
  give(player, row.rwd);
  return { items: itemsIn(row.rwd) };
}

export const feature: Feature = {
  opensWith: FunctionID.FID_JingjiChang,

  /** Repeats the last result, unless that of another fight is due. */
  login(player) {
    // `challenge` sets `result`, and settling the fight turns it into `told`. While a result is
    // waiting, `told` still belongs to the fight before.
    const { told, result } = arena(player);
    if (told && !result) player.send('16.9', told);
  },
  newDay(player) {
    const day = player.world.today;
    // `untried` is copied so that players don't share one object. Points, chests and the number of
    // fights aren't touched.
    Object.assign(arena(player), { day, tried: { ...untried }, worshipped: [] });
    // Allows residents to attack again up to the daily limit. The time of the last attack stays,
    // so the pause of 20 minutes continues past midnight.
    attacks(player).today = 0;
  },
  lives: attackPlayer,
  newTester: (player) => give(player, '207016_10'),

  requests: {
    '16.6': byKind('querytype', {
      [ArenaAsk.screen](player) {
        // The present opponents move to `earlier`, where `challenge` still accepts them, in case
        // the player picks one from the previous screen.
        drawRivals(player);
        return undefined;
      },
      [ArenaAsk.ranking](player) {
        showRanking(player);
        return undefined;
      },
      [ArenaAsk.fight]: answeredBy('16.12', 'thecode', (player, query) => {
        // `challenge` sends 16.12 itself before the fight starts, so there is nothing to return.
        // Refusals use the same message with `thecode`.
        challenge(player, query);
        return undefined;
      }),
      [ArenaAsk.chest]: answeredBy('16.17', 'thecode', openChest),
      [ArenaAsk.reports](player) {
        // Reading the reports also clears the mark for new ones.
        player.send('16.18', { infos: reportsOf(player) });
        return undefined;
      },
      [ArenaAsk.worship]: answeredBy('16.20', 'thecode', worship),
    }),
  },
};
