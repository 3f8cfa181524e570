/**
 * Activity of a guild member, whose level strengthens all of the member's heroes. Shared by client
 * and server.
 */

import type { Attr } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';

/** Undefined below the first level and above the last. */
export const activityRow = (level: number): Row<'clanhuoyue_cp'> | undefined =>
  GetLB('clanhuoyue_cp').find(level);

export const activityAttrs = (level: number): readonly Attr[] => activityRow(level)?.attrs ?? [];
