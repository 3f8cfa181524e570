/** VIP levels: what they are called, and how much stronger they make all heroes. For client and server. */

import type { Attr } from '#enmu/AttrKind';
import { GetLB } from '../tables/CmnTable';

/** From the next one on they are counted anew. */
const LAST_PLAIN = 10;

export const vipName = (level: number): string =>
  level > LAST_PLAIN ? `SVIP${level - LAST_PLAIN}` : `VIP${level}`;

export const vipAttrs = (level: number): readonly Attr[] =>
  GetLB('vipbase_cp').find(level)?.attr ?? [];

/** The gift of a level has the number of the next one. */
export const giftOf = (level: number) => GetLB('viplibao_cp').find(level + 1);
