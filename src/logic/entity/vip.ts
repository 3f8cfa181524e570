/** VIP levels: their names, and their bonuses for all heroes. Shared by client and server. */

import type { Attr } from '#enmu/AttrKind';
import { GetLB } from '../tables/CmnTable';

/** Levels above this one are named SVIP and counted from 1 again. */
const LAST_PLAIN = 10;

export const vipName = (level: number): string =>
  level > LAST_PLAIN ? `SVIP${level - LAST_PLAIN}` : `VIP${level}`;

export const vipAttrs = (level: number): readonly Attr[] =>
  GetLB('vipbase_cp').find(level)?.attr ?? [];

/** Gifts are numbered from 1, levels from 0. */
export const giftOf = (level: number) => GetLB('viplibao_cp').find(level + 1);
