/**
 * The rounds of both events with cards to flip: which grand prizes can be chosen, and what lies
 * below the other cards.
 */

import { goods } from '#balance';
import { Flip } from '#logic/entity/flips';

const TICKET = 430000;
const INGOTS = 2;

/** What a common card brings, in shares of their average. */
const COMMON: readonly (readonly [share: number, id: number])[] = [
  ...([
    [2, INGOTS],
    [1.5, 207011],
    [1.5, 480012],
    [1, 480011],
    [1, 480002],
    [1, 206191],
  ] as const),
  ...([
    [0.8, 480001],
    [0.7, 450001],
    [0.5, 480031],
    [1, 206192],
    [1, 430037],
    [1, 600000],
  ] as const),
  ...([
    [0.8, 480032],
    [0.8, 390002],
    [0.8, 206189],
    [0.8, 480021],
    [0.8, 480034],
    [1, 350001],
  ] as const),
];

/**
 * On average half of the cards are turned over until the grand prize is found. What they bring with
 * it is worth the tickets. In m: the grand prize, and a common one; of each grand prize, how often
 * it can be won.
 */
const rounds = [
  { grand: 100, each: [44, 62], prizes: { 206193: 2, 390001: 2, 430038: 2 } },
  { grand: 150, each: [39, 52], prizes: { 206101: 1, 207011: 2, 480012: 2 } },
  { grand: 200, each: [33, 42], prizes: { 480004: 1, 480003: 1, 380001: 1 } },
];

const kinds = [
  { type: Flip.OWN, cards: 18, price: `${TICKET}_1` },
  // The longer one looks, the dearer it is.
  { type: Flip.SPRING, cards: 9, price: `${TICKET}_1_3|${TICKET}_2_6|${TICKET}_3_9` },
];

export default kinds.flatMap(({ type, cards, price }) =>
  rounds.map(({ grand, each, prizes }, at) => ({
    序号: type * 100 + at + 1,
    轮次: at + 1,
    类型: type,
    可选大奖奖池: Object.entries(prizes)
      .map(([id, limit]) => `${goods(grand, Number(id))}_${limit}`)
      .join('|'),
    一般奖池: COMMON.slice(0, cards)
      .map(([share, id]) => goods(share * each[type]!, id))
      .join('|'),
    单次翻牌消耗道具: price,
  })),
);
