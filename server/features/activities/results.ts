/** Error codes of activities. */

/** Codes of "28.12". */
export const ClaimCode = {
  RECHARGE: 1,
  HAD: 2,
  WRONG: 4,
  SOLD_OUT: 5,
  COPPER: 7,
  OVER: 9,
  LEVEL: 11,
  NOT_FREE: 12,
  LATER: 13,
  RESOURCE: 16,
  INGOTS: 18,
  NOT_REACHED: 21,
  ITEMS: 23,
} as const;
