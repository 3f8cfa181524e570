/** Daily limit for turning stones into copper, shared by client and server. */

import { VipAddTime } from '#enmu/type';
import { GetLB, type Row } from '../tables/CmnTable';

/**
 * The privilege that grants extra touches; its first number is for the first kind of stone, and so
 * on.
 */
export const TOUCH_PRIVILEGE = 5;

interface Player {
  vip: Row<'vipbase_cp'> | undefined;
  isPrivileged: boolean;
  /** The gold touch event is running. */
  isFeast: boolean;
}

export function touchesADay(touch: Row<'hd_dianjin_cp'>, { vip, isPrivileged, isFeast }: Player) {
  const added = Object.values(GetLB('tequanshop_cp').find(TOUCH_PRIVILEGE)?.privs ?? {});
  const more = (isPrivileged && added[touch.id - 1]) || 0;
  const ofFeast = (isFeast && touch.extraCount) || 0;
  return touch.buy + more + ofFeast + (vip?.privDic[VipAddTime.VAT_GoldTouch] ?? 0);
}
