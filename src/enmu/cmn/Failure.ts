/** Result codes that any request can have; their texts are in `tishi_cp` under "0.0". */
export const Failure = {
  /** Internal server error; nothing was changed. */
  FAULT: 10000,
  /** No server feature handles this request. */
  UNANSWERED: 10001,
  /** The feature is still locked for the player. */
  CLOSED: 10002,
  /** Paid in the first seconds of a day, when the page may still show yesterday's offers. */
  NEW_DAY: 10003,
};
