import { ifThere } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';

/** How much the red packets that the player opens today may hold. */
export function redPacketLimit(): number {
  return ifThere(GlobalRef.s_DayRecharge)?.getCaiZuanLimit() ?? 0;
}
