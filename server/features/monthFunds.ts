/**
 * Funds for holders of a month card: they pay on each of twenty days, then the next one can be
 * bought.
 */

import { discountCycle, isCheap } from '#logic/entity/funds';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { stMonthFundPrize } from '#netData';
import { getBit } from '#utils/bits';
import { DAY } from '#utils/seconds';
import { answeredBy, type Feature, ofPlayer, type Player } from '../feature';
import { reward } from '../goods';
import { refund } from '../player/recharge';
import { server, serverDay } from '../player/role';

const INGOTS = 2;

const NO_FUND = 0;
const NOT_BOUGHT = 1;
const TOO_EARLY = 2;
const TAKEN = 3;
const DONE = 5;

interface Fund {
  round: number;
  /** Server day on which the fund was bought, 0 if it wasn't. */
  from: number;
  /** One bit for each claimed day, starting with bit 1. */
  taken: number;
}

const unbought = { round: 1, from: 0, taken: 0 };

/** `day` changes every day, so that the state is sent again. */
export const monthFunds = ofPlayer(
  'monthFunds',
  { day: 0, all: { 3: { ...unbought }, 4: { ...unbought } } as Record<number, Fund> },
  tell,
);

const rowsOf = (type: number, round: number) => GetLB('yuekajijin_cp').where({ type, round });
const daysOf = (player: Player, { from }: Fund) => serverDay(player.world) - from + 1;

function tell(player: Player) {
  const { world } = player;
  const all = Object.entries(monthFunds(player).all);
  const cycle = discountCycle();
  const today = serverDay(world);
  player.send('28.90', {
    infos: all.flatMap(([type, fund]) => {
      if (!fund.from) return [];
      const { round: ver, taken: getdays } = fund;
      const durtime = rowsOf(Number(type), ver).length;
      return { type: Number(type), ver, getdays, durtime, days: daysOf(player, fund) };
    }),
    infosver: all.map(([type, { round: ver }]) => ({ type: Number(type), ver })),
    ntime: server(world).opened + (today - 1 - ((today - 1) % cycle)) * DAY,
  });
}

/** Claims the reward of a day. Returns a code for each outcome, which the page explains. */
function claim(player: Player, { type, ver, order }: stMonthFundPrize): number {
  const fund = monthFunds(player).all[type];
  const day = fund && rowsOf(type, fund.round).find(({ sort }) => sort === order);
  if (!day) return NO_FUND;
  if (!fund.from || ver !== fund.round) return NOT_BOUGHT;
  if (order > daysOf(player, fund)) return TOO_EARLY;
  if (getBit(fund.taken, order)) return TAKEN;
  fund.taken += 2 ** order;
  reward(player, day.reward);
  return DONE;
}

const soldAs = (goods: number) =>
  CmnTable.GetLBList('yuekajijin_cp').find(
    ({ chargeStep, disStep }) => chargeStep === goods || disStep === goods,
  );

export const feature: Feature = {
  /** A completely claimed fund is followed by the next round, and the last round by the first. */
  newDay(player) {
    const own = monthFunds(player);
    own.day = player.world.today;
    for (const [type, fund] of Object.entries(own.all)) {
      const isOver = rowsOf(Number(type), fund.round).every(({ sort }) => getBit(fund.taken, sort));
      if (!isOver) continue;
      const round = rowsOf(Number(type), fund.round + 1).length ? fund.round + 1 : 1;
      Object.assign(fund, { ...unbought, round });
    }
  },

  /** Each fund is sold once per round, at today's price. */
  offers(player, goods) {
    const sold = soldAs(goods);
    if (!sold) return undefined;
    const { from, round } = monthFunds(player).all[sold.type]!;
    const [row] = rowsOf(sold.type, round);
    const price = isCheap(row!, serverDay(player.world)) ? row!.disStep : row!.chargeStep;
    return !from && price === goods;
  },
  paid(player, goods) {
    const row = soldAs(goods);
    if (!row) return;
    const fund = monthFunds(player).all[row.type]!;
    if (fund.from) {
      refund(player, goods);
      return;
    }
    fund.from = serverDay(player.world);
    reward(player, [[INGOTS, row.immediately]]);
  },

  requests: {
    '28.89': answeredBy('28.89', 'errcode', (player, query) => {
      const { type, ver, order } = query;
      return { type, ver, order, errcode: claim(player, query) };
    }),
  },
};
