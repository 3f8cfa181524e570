/** The neon market, for client and server: who comes to the counter, what he can be offered, and which numbers say so. */

import { GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '../tables/CmnTable';

/** Resources: what a customer costs, what he pays with, and what deals bring besides. */
export const STAMINA = 77;
export const COINS = 78;
export const POINTS = 79;

/** The neon market's activities: what is sold there for money, and what can be had for its coins. */
export const PACKS = 753;
export const EXCHANGE = 754;

export const RANKING = 63;

/** So much stamina a customer takes. */
export const EFFORT = 5;

/** What a customer wants: to buy something of the player's, to sell him something, or to show two raw stones. */
export const Visit = { none: 0, buys: 1, sells: 2, stones: 3 } as const;

/** Kinds of "31.160". */
export const Ask = { call: 0, sell: 1, buy: 2, cut: 3, leave: 4, pack: 5 } as const;
/** How a price was taken, in "31.161". */
export const Outcome = { notBought: 0, bought: 1, notSold: 2, sold: 3 } as const;
/** Lines of the log. */
export const Logged = { bought: 1, cut: 2, notBought: 3, sold: 4, notSold: 5 } as const;

export const staminaMost = () => GlobalID.getVal(1117);
/** Seconds until a point of it comes back. */
export const staminaPause = () => GlobalID.getVal(1118);
/** How many kinds of things the bag holds. */
export const bagSize = () => GlobalID.getVal(1119);
/** For how many hours it goes on after its last day began. */
export const hoursOfLastDay = () => GlobalID.getVal(1124);

export type Customer = Row<'shijian_cp'>;
export type MarketThing = Row<'huodongwupin_cp'>;
export const customerOf = (id: number): Customer | undefined => GetLB('shijian_cp').find(id);
export const thingOf = (id: number): MarketThing | undefined => GetLB('huodongwupin_cp').find(id);

export interface Price {
  coins: number;
  /** In percent. */
  chance: number;
  /** What a refusal costs in patience. */
  patience: number;
}
/** What he can be offered, from the first to the boldest. */
export const pricesOf = ({ price }: Customer): Price[] =>
  price.split('|').map((option) => {
    const [coins = 0, chance = 0, patience = 0] = option.split('_').map(Number);
    return { coins, chance, patience };
  });
