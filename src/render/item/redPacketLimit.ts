import { built } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';

/** How much the red packets that the player opens today may hold. */
export function redPacketLimit(): number {
  return built(GlobalRef.s_DayRecharge)?.getCaiZuanLimit() ?? 0;
}
