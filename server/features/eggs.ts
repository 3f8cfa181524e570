/**
 * Eggs to smash: a few contain the grand prize that the player has chosen, and after enough eggs
 * without it the next one is sure to. The number of smashed eggs counts for a ranking, see
 * `races/`.
 */

import { goods } from '#balance';
import { ActPanelType as Kind } from '#enmu/hddef';
import { rewardsOf } from '#logic/entity/activities';
import { EggAct } from '#logic/entity/eggs';
import { GetLB } from '#logic/tables/CmnTable';
import type { stZiXuanLottery } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, itemsIn, take } from '../goods';
import { oneOf } from '../luck';
import { ofRun } from '../player/runs';
import { during, runOfKind } from './activities/timetable';
import { drawsGrand } from './luckBoard';

const TEN = 1;

const DONE = 0;
const ResultCode = { over: 1, poor: 2, other: 3, noSuchPrize: 5, noneChosen: 7 } as const;

/** Content of all other eggs, in m. With the grand prize, eggs are worth their hammer. */
const PRIZES = [
  goods(40, 2),
  goods(40, 480001),
  goods(45, 480002),
  goods(50, 207011),
  goods(50, 480012),
  goods(40, 206191),
  goods(60, 206192),
  goods(40, 430037),
  goods(60, 480011),
  goods(40, 206199),
];

const eggs = ofRun(
  'eggs',
  {
    began: 0,
    /**
     * Eggs since the last grand prize. No event sells enough hammers to reach it for certain, so
     * the count carries over to the next one.
     */
    missed: 0,
    chosen: 0,
  },
  { now: during(Kind.EGGS), begins: (_player, { missed, chosen }) => ({ missed, chosen }) },
  (player, { began, missed, chosen }) => {
    const prize = poolOf(player)?.prizes.find(([id]) => id === chosen);
    const selectitem = prize && { itemid: prize[0], itemcount: prize[1] };
    player.send('28.119', { times: missed, ver: began, ...(selectitem && { selectitem }) });
  },
);

/** Prizes of the current event. */
function poolOf({ world }: Player) {
  const run = runOfKind(world, Kind.EGGS);
  const row = run && GetLB('zixuanchoujiang_cp').find(rewardsOf(run.activity.mainID)[0]!.param3);
  return row && { ...row, prizes: pairsOf(row.rwds) };
}
type Pool = NonNullable<ReturnType<typeof poolOf>>;

function choose(player: Player, { prizes }: Pool, id: number) {
  if (!prizes.some(([prize]) => prize === id)) refuse(ResultCode.noSuchPrize);
  eggs(player).chosen = id;
  return { optype: EggAct.choose, code: DONE };
}

function smash(player: Player, pool: Pool, cjtype: number) {
  const own = eggs(player);
  if (!own.chosen) refuse(ResultCode.noneChosen);
  const grand = pool.prizes.find(([id]) => id === own.chosen) ?? refuse(ResultCode.noSuchPrize);
  const count = cjtype === TEN ? 10 : 1;
  const price = pairsOf(pool.cost).map(([id, each]): Pair => [id, each * count]);
  take(player, price, ResultCode.poor);
  const won = Array.from({ length: count }, (): Pair => {
    const isGrand = drawsGrand(own.missed, pool.maxcnt);
    own.missed = isGrand ? 0 : own.missed + 1;
    return isGrand ? grand : pairsOf(oneOf(PRIZES))[0]!;
  });
  give(player, won);
  did(player, Deed.EGG, count);
  return { optype: EggAct.smash, cjtype, code: DONE, getitem: itemsIn(won) };
}

export const feature: Feature = {
  requests: {
    '28.118': answeredBy(
      '28.118',
      (code, { optype, cjtype }) => ({ optype, cjtype, code }),
      (player, { optype, cjtype, selectitem }: stZiXuanLottery) => {
        const pool = poolOf(player) ?? refuse(ResultCode.over);
        if (optype === EggAct.choose) return choose(player, pool, selectitem?.itemid ?? 0);
        if (optype !== EggAct.smash) refuse(ResultCode.other);
        return smash(player, pool, cjtype);
      },
    ),
  },
};
