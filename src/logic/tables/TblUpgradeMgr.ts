/** Looks up upgrade costs, such as for a beast's levels or the realm. */

import { GetLB, type Row } from './CmnTable';

export class TblUpgradeMgr {
  private static me: TblUpgradeMgr | undefined;

  static getMe(): TblUpgradeMgr {
    TblUpgradeMgr.me ??= new TblUpgradeMgr();
    return TblUpgradeMgr.me;
  }

  findTblUpgrade(line: number, level: number, param: number): Row<'normalresgrade_cp'> | undefined {
    return GetLB('normalresgrade_cp').getDetail(line)?.[level]?.[param];
  }
}
