/** Result codes that any request can have; their texts are in `tishi_cp` under "0.0". */
export const Failure = {
  /** Internal server error; nothing was changed. */
  FAULT: 10000,
  /** No server feature handles this request. */
  UNANSWERED: 10001,
  /** The feature is still locked for the player. */
  CLOSED: 10002,
  /** Paid within `DAWN_SECONDS`. */
  NEW_DAY: 10003,
};

/**
 * Seconds after midnight in which players can't pay: until the page knows of the new day, it shows
 * yesterday's offers and prices.
 */
export const DAWN_SECONDS = 3;
