/** Kinds of skills and status effects, as numbered in their tables. */

import type { ValueOf } from './ValueOf';

/** Targets of a skill. */
export const AoeKind = {
  AoeKind_Single: 0,
  /** A row. */
  AoeKind_Hang: 1,
  /** A column. */
  AoeKind_Lie: 2,
  /** All in front. */
  AoeKind_AllFront: 3,
  AoeKind_Zhong: 4,
} as const;
export type AoeKind = ValueOf<typeof AoeKind>;

/** Special effects of a status. */
export const StatusSpEffDefine = {
  /** The fighter is knocked down. */
  BEATEN_DOWN: 99,
} as const;
