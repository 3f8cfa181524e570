/** An item: in a bag, worn, in a reward or in a cost. */

import type { pbGemBaseData } from '#netData';
import type { EntityItemLocation } from '../cusCmd/parts/EntityItemLocation';
import type { OnlyId } from '../net/onlyId';
import type { Row } from '../tables/CmnTable';

export class EntityItem {
  m_Oid: OnlyId = 0;
  Location: EntityItemLocation | undefined;

  /** The item's own row. */
  baseInfo: Row<'wuping_cp_utf8'> | undefined;
  equipInfo: Row<'zhuangbei_cp'> | undefined;
  /** What its enhance level gives. */
  szTpl: Row<'baseinten_cp'> | undefined;
  fateTpl: Row<'fate_base_cp'> | undefined;
  /** The hero that a fragment belongs to. */
  fragTpl: Row<'suipian_cp'> | undefined;
  gemTpl: Row<'gemattr_cp'> | undefined;

  gems: pbGemBaseData[] = [];
  /** The gem; for treasures and fairies their level. */
  gemstoneID = 0;
  /** When it is gone, in seconds. */
  endtime = 0;
  /** Means something else for each kind of item. */
  nparm = 0;
  /** Enhance level now, and the highest that it had. */
  swlev = 0;
  swhislev = 0;
  /** Id of its skill x 100 + level. */
  swskillinfo = 0;

  constructor(
    public m_LBID = 0,
    public dwCount = 1,
  ) {}

  // Messages and screens have several names for the same.

  get LbID() {
    return this.m_LBID;
  }
  set LbID(id: number) {
    this.m_LBID = id;
  }
  get dwBaseID() {
    return this.m_LBID;
  }
  set dwBaseID(id: number) {
    this.m_LBID = id;
  }
  get dwBaseId() {
    return this.m_LBID;
  }
  set dwBaseId(id: number) {
    this.m_LBID = id;
  }
  get i64Id() {
    return this.m_Oid;
  }
  set i64Id(id: OnlyId) {
    this.m_Oid = id;
  }
  get templateInfo() {
    return this.baseInfo;
  }
  set templateInfo(row) {
    this.baseInfo = row;
  }
  get param1() {
    return this.gemstoneID;
  }
  set param1(value: number) {
    this.gemstoneID = value;
  }
}

/** A piece of equipment as messages have it. */
export const wired = ({ dwBaseID, gemstoneID, swlev: intenlev, gems, nparm }: EntityItem) => ({
  dwBaseID,
  gemstoneID,
  intenlev,
  gems,
  nparm,
});
