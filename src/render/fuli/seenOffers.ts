/** At which offers the player has looked; it is kept on the device. Some are new again each day. */

import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';

const key = () => `RoleOpenSrvDay${GlobalData.data.Only64ID}`;

/** By the number of the offer the server's day on which he saw it. */
function days(): Record<number, number> {
  return JSON.parse(LHelp.getLocalstorage(key()) || '{}');
}

export function wasSeen(id: number): boolean {
  const day = days()[id];
  const isDaily = !!GetLB('qiyu_cp').find(id)?.dayReset;
  return !!day && (!isDaily || day === GlobalData.data.SvrOpenDay);
}

export function noteSeen(ids: readonly number[]) {
  const today = GlobalData.data.SvrOpenDay;
  const seen = { ...days(), ...Object.fromEntries(ids.map((id) => [id, today])) };
  LHelp.setLocalstorage(key(), JSON.stringify(seen));
}
