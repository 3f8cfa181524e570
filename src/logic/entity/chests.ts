/** Rules for opening chests, shared by client and server. */

/** Maximum per request. */
export const MAX_AT_ONCE = 100;

/** Effects that display chests, by item. */
export const chestEffects: Record<number, number> = {
  400007: 11096,
  400008: 11092,
  400009: 11093,
  400010: 11094,
  400011: 11095,
};
