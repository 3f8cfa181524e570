/** Value of goods in minutes of hunting (m), and the resulting amounts for rewards and prices. */

import { copper } from './strength';

/** Value of resources and items, by id. */
const WORTH = new Map<number, number>();
const set = (worth: number, ...ids: number[]) => {
  for (const id of ids) WORTH.set(id, worth);
};
set(1 / 50, 12);
// Ingots and coloured diamonds, then all kinds of points.
set(2, 2, 72);
set(1 / 2, 4, 6, 7, 14, 18, 19, 33, 53, 55, 62, 206111);
set(1 / 25, 17);
set(1 / 20, 23);
set(1, 430031, 430033);
set(3, 480021, 206088);
set(5, 480001, 206189, 390002, 480031, 480032, 480033, 480034, 480035);
set(10, 430032, 430037, 350001, 600000, 207068, 206191, 450001, 480036);
set(15, 480002);
set(20, 701067, 206110, 206199, 206201, 206203, 511001, 512001, 513001, 515001, 300632);
set(40, 206202);
set(30, 480022, 480011, 206087, 206192, 430008);
set(50, 207011, 480003, 480012, 701015, 430000);
set(60, 430041, 430042);
set(100, 430038, 206193, 390001, 380001, 300611, 101407);
set(200, 101504);
set(120, 207021);
set(150, 206101);
set(200, 480004);
set(400, 207012, 207015);
set(600, 207013, 480013);
set(6000, 207014);
// The stand-in for a five-star hero, contracts for heroes, and gems of level 6.
set(2500, 440002);
set(3000, 411030, 411001, 411002, 411032, 411039, 411006, 411026, 411011, 411021);
set(8000, 411013);
set(2430, 350006, 350106);
[13, 23, 50, 110, 300].forEach((worth, i) => {
  set(worth, 400007 + i);
});
set(130, 490003);
set(280, 490013);

const COPPER = 1;
const EXPERIENCE = 8;

export const hasPrice = (id: number) => id === COPPER || id === EXPERIENCE || WORTH.has(id);

/** Value of one item. Copper and hero experience are worth less at higher levels. */
export function worth(id: number, level?: number): number {
  if (id === COPPER || id === EXPERIENCE) {
    if (!level) throw new Error(`what ${id} is worth depends on the player's level`);
    return 1 / (copper(level) * (id === COPPER ? 2 : 1));
  }
  const known = WORTH.get(id);
  if (!known) throw new Error(`assets/balance/prices.ts doesn't say what ${id} is worth`);
  return known;
}

/** The amount of an item that is worth `m`, at least one: `goods(60, 480001)` is "480001_12". */
export const goods = (m: number, id: number, level?: number) =>
  `${id}_${Math.max(1, rounded(m / worth(id, level)))}`;

/** Rounds to two significant digits, which are easier to read. */
function rounded(count: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(count)) - 1);
  return Math.round(count / unit) * unit;
}
