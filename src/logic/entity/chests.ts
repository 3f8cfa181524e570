/** Opening chests, for client and server. */

/** So many are opened by one request. */
export const MOST_AT_ONCE = 100;

/** The effect that shows a chest, by its item. */
export const chestEffects: Record<number, number> = {
  400007: 11096,
  400008: 11092,
  400009: 11093,
  400010: 11094,
  400011: 11095,
};
