/** Asks the server to work on an artifact, in the bag or on a hero; and finds it again afterwards. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { OnlyId } from '#logic/net/onlyId';

export const ArtifactWork = { strengthen: 0, recast: 1 } as const;

export function askFor(querytype: 0 | 1, { i64Id: itemonlyid }: EntityItem) {
  const cardonlyid = GlobalRef.s_CEquipMgr.getCardOidByEquip(itemonlyid);
  GlobalRef.send2svr('3.174', { querytype, cardonlyid, itemonlyid });
}

/** An artifact as the server last told of it. */
export function artifactNow(id: OnlyId): EntityItem | undefined {
  return GlobalRef.s_CEquipMgr.GetEquipByOID(id) ?? GlobalData.data.GetBag.items.get(id);
}
