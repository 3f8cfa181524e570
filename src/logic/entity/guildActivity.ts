/** How active a member is for his guild, and what that gives all of his heroes. For client and server. */

import type { Attr } from '#enmu/AttrKind';
import { GetLB, type Row } from '../tables/CmnTable';

/** Nothing below the first level and above the last. */
export const activityRow = (level: number): Row<'clanhuoyue_cp'> | undefined =>
  GetLB('clanhuoyue_cp').find(level);

export const activityAttrs = (level: number): readonly Attr[] => activityRow(level)?.attrs ?? [];
