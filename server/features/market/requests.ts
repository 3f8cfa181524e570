/** The neon market, where players haggle with customers at their counter. */

import { FunctionID } from '#enmu/FunctionID';
import { ActPanelType as Kind } from '#enmu/hddef';
import {
  Ask,
  COINS,
  customerOf,
  EFFORT,
  Outcome,
  PACKS,
  POINTS,
  pricesOf,
  STAMINA,
  Visit,
} from '#logic/entity/market';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbSecretMarketQuery, pbSecretMarketRet } from '#netData';
import { answeredBy, type Feature, type Player, refuse } from '../../feature';
import { countOf, give } from '../../goods';
import { isOpen } from '../../player/role';
import { progress } from '../activities/progress';
import { rule } from '../activities/rules';
import { bid, call, cut, leave, ResultCode } from './customers';
import { goOn, joinRound, recover, standing } from './rounds';

/** Items that turn into an amount when they are received. */
const AMOUNT_IN: Record<number, number> = { 206194: STAMINA, 206195: COINS };

/**
 * Answers request 31.160 and lets residents trade by the same functions as players. `answer`
 * checks access, brings the player into the current round and picks a handler from `asks` by
 * `querytype`. The handlers leave the deals to `customers.ts`, which works on the state in
 * `standing`, and only shape the reply. `joinRound` has to run before `isOpen` is read, because it
 * copies the market's state to the player.
 */
type Answer = Given<pbSecretMarketRet>;

const asks: Record<number, (player: Player, parm1: number) => Answer> = {
  [Ask.call]: withoutData(call),
  // The request names the player's side and the visit the customer's: a player sells to a customer
  // who buys.
  [Ask.sell]: (player, option) => haggle(player, Visit.buys, option),
  [Ask.buy]: (player, option) => haggle(player, Visit.sells, option),
  [Ask.cut]: (player, stone) => ({ getitem: { itemid: cut(player, stone).id, itemcount: 1 } }),
  [Ask.leave](player) {
    // `leave` clears the visit but not `who`. It refuses if nobody is there, so the id of an
    // earlier customer is not sent.
    const [customer = 0] = standing(player).who;
    leave(player);
    return { querymsg: { parm2: customer } };
  },
  [Ask.pack]: withoutData(checkPack),
};

/** For requests whose answer contains only the code. */
function withoutData(act: (player: Player, parm1: number) => void) {
  return (player: Player, parm1: number): Answer => {
    act(player, parm1);
    return {};
  };
}

function haggle(player: Player, visit: number, option: number): Answer {
  const [customer = 0] = standing(player).who;
  const specialnotice = bid(player, visit, option);
  // Only a successful purchase reports an item. A failed bid or a sale spreads `false`, which adds
  // no field.
  const isBought = specialnotice === Outcome.bought;
  return {
    specialnotice,
    querymsg: { parm2: customer },
    ...(isBought && { getitem: { itemid: customerOf(customer)!.itemid, itemcount: 1 } }),
  };
}

/** Checks a pack before the player pays for it. */
function checkPack(player: Player, id: number) {
  const pack = GetLB('rmbgifts_cp').find(id);
  // Also refuses an id that isn't in the table, since its `mainID` is undefined.
  if (pack?.mainID !== PACKS) refuse(ResultCode.unknown);
  if ((progress(player).packs[id] ?? 0) >= pack.limitCnt) refuse(ResultCode.soldOut);
}

function answer(player: Player, query: pbSecretMarketQuery): Answer {
  if (!isOpen(player, FunctionID.FID_NiHongMarket)) refuse(ResultCode.locked);
  joinRound(player);
  if (!standing(player).isOpen) refuse(ResultCode.closed);
  const ask = asks[query.querytype] ?? refuse(ResultCode.unknown);
  const { querymsg, ...told } = ask(player, query.parm1);
  // The reply repeats the query, and fields from the handler win: after `leave`, `parm2` is the
  // customer, whatever the client sent.
  return { ...told, querymsg: { ...query, ...querymsg } };
}

/** Lets a resident serve a customer if it has the stamina. */
function serve(resident: Player): boolean {
  if (!isOpen(resident, FunctionID.FID_NiHongMarket)) return false;
  joinRound(resident);
  const own = standing(resident);
  if (!own.isOpen || own.visit || countOf(resident, STAMINA) < EFFORT) return false;
  call(resident);
  // Residents don't cut stones. The visit ends here, so the loop below is skipped, but the stamina
  // is spent.
  if (own.visit === Visit.stones) leave(resident);
  // A deal or exhausted patience clears `visit` and ends the loop. The price is chosen anew for
  // each bid.
  while (own.visit) bid(resident, own.visit, usualPrice(resident));
  return true;
}
/** The second price, or the third if the player can't afford that. Gifts have only one. */
export function usualPrice(player: Player): number {
  const { visit, who } = standing(player);
  const [, second] = pricesOf(customerOf(who[0]!)!);
  if (!second) return 0;
  // With 40 coins and a second price of 50, a seller is offered option 2; with 50 coins, option 1.
  // Coins don't matter when the customer buys.
  return visit === Visit.sells && second.coins > countOf(player, COINS) ? 2 : 1;
}

// Counts all points owned, not just those of this round.
rule([Kind.NiHongDuiHuan], { count: (player) => countOf(player, POINTS) });

export const feature: Feature = {
  login: joinRound,
  tick(world) {
    // Goes first, since it may open or close the market for the players checked next.
    goOn(world);
    for (const player of world.online) if (standing(player).isOpen) recover(player);
  },
  lives: serve,
  keeps: {
    includes: (item) => !!AMOUNT_IN[item],
    // Relies on `includes` for a known item. Three of item 206195 become 3 coins.
    add: (player, item, count) => give(player, [[AMOUNT_IN[item]!, count]]),
  },

  requests: {
    '31.160': answeredBy('31.161', (code, querymsg) => ({ code, querymsg }), answer),
  },
};
