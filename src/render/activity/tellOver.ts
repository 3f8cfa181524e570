/**
 * Tells the player that an event has ended or, if its rows name the first start, when it begins.
 * Whether it returns is up to the server.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import { dayOf } from '#utils/calendar';
import { serverSeconds } from '#utils/player';
import { TipMsg } from '../tips/TipMsg';

const OVER = 100289;

export function tellOver(groups: readonly number[]) {
  const now = serverSeconds();
  const rows = groups.flatMap((type) => GetLB('hdmain_cp_utf8').where({ type }));
  const days = rows
    .filter(({ openLev }) => openLev <= GlobalData.MyLev())
    .map(({ mainID }) => dayOf(now - GlobalRef.s_ActMainMgr.getOATime(mainID) / 1000) - dayOf(now));
  const next = Math.min(...days.filter((wait) => wait > 0));
  if (next < Infinity) TipMsg.message(`还没开始，${next}天后开启`);
  else TipMsg.messageLocal(OVER);
}
