/** Rules of the neon market, shared by client and server: customers, offers and message codes. */

import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';
import { type Prize, prizesIn } from './donors';

/** Resources: cost of a customer, currency, and extra rewards of deals. */
export const STAMINA = 77;
export const COINS = 78;
export const POINTS = 79;

/** Activities of the neon market: packs for money, and goods for its coins. */
export const PACKS = 753;
export const EXCHANGE = 754;

export const RANKING = 63;
/** The prizes of its ranking, in the round of some day of the server. */
export const roundPrizes = (serverDay?: number): Prize[] =>
  prizesIn(GetLB('hdmain_cp_utf8').getDetail(PACKS)!, RANKING, serverDay);

/** Stamina per customer. */
export const EFFORT = 5;

/** A customer wants to buy from the player, to sell, or to offer a choice of two raw stones. */
export const Visit = { none: 0, buys: 1, sells: 2, stones: 3 } as const;

/** Request types of "31.160". */
export const Ask = { call: 0, sell: 1, buy: 2, cut: 3, leave: 4, pack: 5 } as const;
/** Result of an offer in "31.161". */
export const Outcome = { notBought: 0, bought: 1, notSold: 2, sold: 3 } as const;
/** Entry types of the log. */
export const Logged = { bought: 1, cut: 2, notBought: 3, sold: 4, notSold: 5 } as const;

export const maxStamina = () => GlobalID.getVal(1117);
/** Seconds to regain a point of stamina. */
export const staminaPause = () => GlobalID.getVal(1118);
/** Number of different items that the bag holds. */
export const bagSize = () => GlobalID.getVal(1119);
/** Hours that the market stays open after its last day has begun. */
export const hoursOfLastDay = () => GlobalID.getVal(1124);

export type Customer = Row<'shijian_cp'>;
export type MarketThing = Row<'huodongwupin_cp'>;
export const customerOf = (id: number): Customer | undefined => GetLB('shijian_cp').find(id);
export const thingOf = (id: number): MarketThing | undefined => GetLB('huodongwupin_cp').find(id);

export interface Price {
  coins: number;
  /** Chance of acceptance, in percent. */
  chance: number;
  /** Patience that the customer loses by refusing. */
  patience: number;
}
/** The possible offers, from the most modest to the boldest. */
export const pricesOf = ({ price }: Customer): Price[] =>
  price.split('|').map((option) => {
    const [coins = 0, chance = 0, patience = 0] = option.split('_').map(Number);
    return { coins, chance, patience };
  });
