/** Small enumerations of single features: what requests and records of theirs carry as plain numbers. */

import type { ValueOf } from './ValueOf';

/** What a server-time timer shows. */
export const TimerCountType = {
  /** The time left. */
  CTT_Down: 0,
  /** The time passed. */
  CTT_Up: 1,
  /** The server's clock. */
  CTT_SYS: 2,
} as const;
export type TimerCountType = ValueOf<typeof TimerCountType>;
