import { ifThere } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';

/** Today's remaining limit for red packets, which depends on payments. */
export function redPacketLimit(): number {
  return ifThere(GlobalRef.s_DayRecharge)?.getCaiZuanLimit() ?? 0;
}
