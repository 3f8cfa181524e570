/** Pieces of cubes, which aren't stored in any bag, and the stamina, truce and tasks of raiders. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { cubeOf, isPiece, piecesOf, staminaRule } from '#logic/entity/raids';
import { triesLeft } from '#logic/entity/tries';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbRTQueryOpt } from '#netData';
import { type KindOfGoods, ofPlayer, type Player, refuse } from '../../feature';
import { reward, take, unveil } from '../../goods';
import { triesOf, untried } from '../../tries';

/** Error codes of "31.42". */
export const ResultCode = {
  tooFew: 2,
  unknown: 3,
  owned: 5,
  notAll: 7,
  night: 9,
  truce: 10,
  tired: 11,
  isGone: 14,
  nobody: 15,
  poor: 17,
  soldOut: 18,
  fresh: 19,
  notDone: 20,
  taken: 22,
} as const;

/** Types of tasks. */
export const Task = { RAIDS: 1, PIECES: 2, CUBES: 3 } as const;

// ---- pieces -------------------------------------------------------------------------------------

export const held = ofPlayer(
  'raidPieces',
  { pieces: {} as Record<number, number> },
  (player, { pieces }) =>
    player.send('31.43', {
      playeronlyid: player.id,
      infos: Object.entries(pieces).map(([id, finalnum]) => ({ pieceid: Number(id), finalnum })),
    }),
);

/**
 * A piece without an entry counts as 0, so callers can use the result directly as "has it or not".
 */
export const countOfPiece = (player: Player, id: number): number => held(player).pieces[id] ?? 0;

export const pieces: KindOfGoods = {
  includes: isPiece,
  // Stores the new total rather than the difference, because "31.43" reports totals. With 2 held
  // and 3 added, the entry becomes 5.
  add(player, id, count) {
    held(player).pieces[id] = countOfPiece(player, id) + count;
  },
  count: countOfPiece,
  // Doesn't check that the player has enough, so callers must know that already. The entry stays
  // when it reaches 0, which is why a search for something to rob has to look at the count and not
  // only at the keys.
  remove(player, id, count) {
    held(player).pieces[id] = countOfPiece(player, id) - count;
  },
};

/**
 * Consumes `count` of each of the cube's pieces: two cubes cost two of every piece. The count
 * comes from the client, so fractions, zero and negative numbers are refused before anything is
 * taken.
 */
export function merge(player: Player, { param1: cube, param2: count }: pbRTQueryOpt) {
  const row = cubeOf(cube);
  if (!row || !Number.isSafeInteger(count) || count < 1) refuse(ResultCode.unknown);
  take(
    player,
    piecesOf(row).map((id) => [id, count] as const),
    ResultCode.notAll,
  );
  unveil(player, [[cube, count]]);
  // Adds the number of cubes, not 1 per request, so merging three at once advances the task by
  // three.
  note(player, Task.CUBES, count);
}

// ---- stamina and truce --------------------------------------------------------------------------

export const raider = ofPlayer('raider', { tried: untried, truce: 0 }, (player, own) => {
  const { tried, truce } = own;
  // `tried.bought` is in points of stamina, while the client expects the number of purchases. With
  // 10 points per purchase, 30 bought points are sent as 3.
  player.send('31.46', {
    playeronlyid: player.id,
    curtili: triesLeft(tried, staminaRule()),
    dailybuytili: tried.bought / GlobalID.getVal(GameValue.staminaOfRaids),
    lastrecovertilitick: tried.since,
    avoidfightendtick: truce,
  });
});
export const stamina = (player: Player) => triesOf(player, raider(player).tried, staminaRule());

/**
 * Refusals end the request, so the limit, the current stamina and the price are dealt with before
 * `bought` changes. A failed purchase therefore doesn't use up any of the daily limit.
 */
export function buyStamina(player: Player, { param1: count }: pbRTQueryOpt) {
  const bundle = GlobalID.getVal(GameValue.staminaOfRaids);
  const { tried } = raider(player);
  // Purchases left today, converted from points as above. With a limit of 5, 10 points per
  // purchase and 30 points bought, 2 are left, and a request for 3 is refused.
  const left = GlobalID.getVal(GlobalID.EGF_RT_DAILYBUYTILI_TIMES) - tried.bought / bundle;
  if (!Number.isSafeInteger(count) || count < 1 || count > left) refuse(ResultCode.soldOut);
  // Compares the stamina before the purchase, not what it would be afterwards.
  if (stamina(player).left >= GlobalID.getVal(GlobalID.EGF_RT_TILIMAX)) refuse(ResultCode.fresh);
  const price = GlobalID.getVal(GlobalID.EGF_RT_BUYTILI_COSTYB) * count;
  take(player, [[Resource.INGOTS, price]], ResultCode.poor);
  tried.bought += bundle * count;
}

/**
 * Pays one item for each stretch of truce. Robbing a person later sets the truce back to 0,
 * however much of it was left.
 */
export function keepTruce(player: Player, { param1: count }: pbRTQueryOpt) {
  if (!Number.isSafeInteger(count) || count < 1) refuse(ResultCode.unknown);
  take(player, [[GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_ITEMID), count]], ResultCode.tooFew);
  const own = raider(player);
  const seconds = GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_ADDSECS) * count;
  // A running truce is extended, an expired one starts again from now. At time 1000 with 600
  // seconds added, a truce until 1500 lasts until 2100, and one that ended at 400 lasts until
  // 1600.
  own.truce = Math.max(own.truce, player.world.now) + seconds;
}

// ---- daily tasks -----------------------------------------------------------------------------

export const tasks = ofPlayer(
  'raidTasks',
  { reached: {} as Record<number, number>, done: [] as number[] },
  (player, { reached, done }) =>
    player.send('31.48', {
      typeval: Object.entries(reached).map(([id, itemcount]) => ({
        itemid: Number(id),
        itemcount,
      })),
      donetask: done,
    }),
);

/**
 * Progress is kept by type of task, not by task, so tasks of the same type share one counter.
 */
export function note(player: Player, kind: number, times = 1) {
  const { reached } = tasks(player);
  reached[kind] = (reached[kind] ?? 0) + times;
}

export function finishTask(player: Player, { param1: id }: pbRTQueryOpt) {
  const row = GetLB('grabtask_cp').find(id) ?? refuse(ResultCode.unknown);
  const { reached, done } = tasks(player);
  if (done.includes(id)) refuse(ResultCode.taken);
  // Claiming doesn't use up progress: with 5 raids, a task for 3 and another for 5 can both be
  // claimed.
  if ((reached[row.type] ?? 0) < row.time) refuse(ResultCode.notDone);
  done.push(id);
  reward(player, row.rwd);
}
