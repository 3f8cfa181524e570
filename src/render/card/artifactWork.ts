/** Requests to strengthen or recast an artifact, in the bag or on a hero. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';

export const ArtifactWork = { strengthen: 0, recast: 1 } as const;

export function requestWork(querytype: 0 | 1, { i64Id: itemonlyid }: EntityItem) {
  const cardonlyid = GlobalRef.s_CEquipMgr.getCardOidByEquip(itemonlyid);
  GlobalRef.send2svr('3.174', { querytype, cardonlyid, itemonlyid });
}
