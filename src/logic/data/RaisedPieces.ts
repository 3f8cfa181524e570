/**
 * Applies the new levels, progress and forms of equipment that answers carry. The server may send
 * no other message about them.
 */

import type { Results, Takes } from '#frame/Notice';
import type { Messages, pbSuperWeaponOperateRet, stItem } from '#netData';
import type { EntityItem } from '../entity/EntityItem';
import { EquipWork, hasWorked } from '../entity/strengthening';
import type { OnlyId } from '../net/onlyId';
import type { LogicMgr } from './LogicMgr';

/** Operation of "3.140"; the other one is infusing. */
const BREAK_THROUGH = 1;

export class RaisedPieces {
  constructor(private readonly record: () => LogicMgr | undefined) {}

  takes(): Takes {
    return {
      // Treasures
      '3.107': ({ thecode, itemonlyid, newilev: param1, nparm }) =>
        this.change(thecode, itemonlyid, { param1, nparm }),
      '3.164': ({ thecode, querymsg, newlev: param1, nparm }) =>
        this.change(thecode, querymsg?.itemonlyid ?? 0, { param1, nparm }),
      '3.138': ({ retCode, itemOnlyId }) =>
        this.change(retCode, itemOnlyId, { param1: 0, nparm: 0 }),
      '28.93': ({ errcode, ...swapped }) => {
        this.change(errcode, swapped.srcitemonlyid, { param1: swapped.srcitemnewlev });
        this.change(errcode, swapped.targetitemonlyid, { param1: swapped.taritemnewlev });
      },
      // Artifacts
      '3.175': ({ thecode, itemonlyid, newlev: param1 }) =>
        this.change(thecode, itemonlyid, { param1 }),
      '3.184': this.turned,
      // Equipment: a single piece, or all of a hero
      '3.180': this.worked,
      '3.201': ({ equips }) => equips.forEach(this.strengthened, this),
    };
  }
  results(): Results {
    return { '3.140': this.infused };
  }

  /** An artifact in the bag arrives with the bag's usual messages. */
  private turned({ thecode, cardonlyid, srconlyid, newiteminfo }: Messages['3.184']) {
    // Refusals contain no item.
    if (cardonlyid && newiteminfo) {
      this.change(thecode, srconlyid, { dwBaseId: newiteminfo.dwBaseID });
    }
  }

  private worked(answer: pbSuperWeaponOperateRet) {
    const { optype, itemonlyid, itemintenlev: swlev, itemnewbaseid: dwBaseId } = answer;
    if (!hasWorked(answer)) return;
    const isNewForm = optype === EquipWork.breakThrough;
    this.change(0, itemonlyid, isNewForm ? { dwBaseId } : { swlev, swhislev: swlev });
  }

  /** Divine weapons grow by infusing, and get a new form by a breakthrough. */
  private infused({ dwRet, nParam1, nParam2, nParam3: nparm, nParam5 }: Messages['2.6']) {
    const form = nParam2 === BREAK_THROUGH ? { dwBaseId: nParam5 } : {};
    this.change(dwRet, nParam1, { nparm, ...form });
  }

  /** These records may contain nothing but the id and the new level. */
  private strengthened({ i64ItemID, intenlev }: stItem) {
    this.change(0, i64ItemID, { swlev: intenlev, swhislev: intenlev });
  }
  private change(code: number, id: OnlyId, state: Partial<EntityItem>) {
    if (!code) this.record()?.changeItem(id, state);
  }
}
