/** Tells the player that an event has ended, and when it returns. */

import { GlobalData } from '#logic/data/GlobalData';
import { daysUntilNext } from '#logic/entity/activities';
import { GetLB } from '#logic/tables/CmnTable';
import { TipMsg } from '../tips/TipMsg';

const [OVER, BACK] = [100289, 200330];

export function tellOver(groups: readonly number[]) {
  const { SvrOpenDay } = GlobalData.data;
  const rows = groups.flatMap((type) => GetLB('hdmain_cp_utf8').where({ type }));
  const days = rows
    .filter(({ openLev }) => openLev <= GlobalData.MyLev())
    .map((row) => daysUntilNext(row, SvrOpenDay));
  if (days.length) TipMsg.messageLocal(BACK, [Math.min(...days)]);
  else TipMsg.messageLocal(OVER);
}
