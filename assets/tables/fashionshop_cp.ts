/** Skins for money: some cost less in their first days, and one is there only for a month. */

/** By the day of the server on which it comes: how long it stays, and how long it costs less. */
const ROBES = [
  { skin: 1005001, units: 68, less: 30, opens: 1, discount: 7, stays: 0 },
  { skin: 1005002, units: 30, less: 18, opens: 1, discount: 3, stays: 0 },
  { skin: 1001001, units: 68, less: 45, opens: 1, discount: 7, stays: 30 },
  { skin: 1018001, units: 68, less: 45, opens: 4, discount: 7, stays: 0 },
  { skin: 1034001, units: 30, less: 18, opens: 2, discount: 7, stays: 0 },
];

const FULL = 5600;
const LESS = 5650;

export default ROBES.map(({ skin, opens, discount, stays, units, less }, at) => ({
  id: at + 1,
  type: 1,
  fashionID: skin,
  origGoodsID: FULL + at + 1,
  discGoodsID: LESS + at + 1,
  origPrice: units,
  discPrice: less,
  OpT: opens,
  duraT: stays,
  discDuraT: discount,
}));

/** What they cost, by the numbers of their goods. */
export const prices = ROBES.flatMap(({ units, less }, at) => [
  { id: FULL + at + 1, units },
  { id: LESS + at + 1, units: less },
]);
