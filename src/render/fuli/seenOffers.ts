/** Stores on the device which offers the player has seen. Some count as new again each day. */

import { GlobalData } from '#logic/data/GlobalData';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';

const key = () => `RoleOpenSrvDay${GlobalData.data.Only64ID}`;

/** Server day on which each offer was last seen, by id. */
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
