/** Requests work on equipment. `RaisedPieces` applies the answer, and `TipEquipInten` shows it. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { EquipWork } from '#logic/entity/strengthening';
import type { pbSuperWeaponOperateRet } from '#netData';

type Work = (typeof EquipWork)[keyof typeof EquipWork];

/**
 * Sends one request for a piece, and passes the answer to the popup, which is looked up only when
 * the answer arrives.
 */
export function askFor(optype: Work, { i64Id }: EntityItem) {
  const wearer = GlobalRef.s_CEquipMgr.GetOidByEquip(i64Id);
  // `cardonlyid` is sent only for a wearer above 0; otherwise the spread of `false` adds no field.
  const query = { optype, itemonlyid: i64Id, ...(wearer > 0 && { cardonlyid: wearer }) };
  const show = (answer: pbSuperWeaponOperateRet) =>
    classOf('TipEquipInten').getMe().OnOperRet(answer);
  GlobalRef.send2svr('3.179', query, handler(null, show));
}
