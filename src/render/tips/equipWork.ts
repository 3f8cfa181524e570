/** Requests an improvement of equipment. `TipEquipInten` handles the answer. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { EquipWork } from '#logic/entity/strengthening';

type Work = (typeof EquipWork)[keyof typeof EquipWork];

export function askFor(optype: Work, { i64Id }: EntityItem) {
  // Create it now, so that it receives the answer.
  classOf('TipEquipInten').getMe();
  const wearer = GlobalRef.s_CEquipMgr.GetOidByEquip(i64Id);
  GlobalRef.send2svr('3.179', {
    optype,
    itemonlyid: i64Id,
    ...(wearer > 0 && { cardonlyid: wearer }),
  });
}
