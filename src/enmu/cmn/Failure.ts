/** Results that any request can have; `tishi_cp` has their words under "0.0". */
export const Failure = {
  /** Something went wrong in the server; nothing has changed. */
  FAULT: 10000,
  /** No feature of the server answers this request. */
  UNANSWERED: 10001,
  /** What it belongs to is still closed for the player. */
  CLOSED: 10002,
};
