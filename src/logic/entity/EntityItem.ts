/** An item: in the bag, worn, or part of a reward or cost. */

import type { pbGemBaseData } from '#netData';
import type { EntityItemLocation } from '../cusCmd/parts/EntityItemLocation';
import type { OnlyId } from '../net/onlyId';
import type { Row } from '../tables/CmnTable';

export class EntityItem {
  m_Oid: OnlyId = 0;
  Location: EntityItemLocation | undefined;

  baseInfo: Row<'wuping_cp_utf8'> | undefined;
  equipInfo: Row<'zhuangbei_cp'> | undefined;
  /** Bonus of its enhancement level. */
  szTpl: Row<'baseinten_cp'> | undefined;
  fateTpl: Row<'fate_base_cp'> | undefined;
  /** The hero that fragments belong to. */
  fragTpl: Row<'suipian_cp'> | undefined;
  gemTpl: Row<'gemattr_cp'> | undefined;

  gems: pbGemBaseData[] = [];
  /** Id of the gem; for treasures and fairies, their level. */
  gemstoneID = 0;
  /** Expiry time in seconds since 1970, 0 for none. */
  endtime = 0;
  /** Meaning depends on the kind of item. */
  nparm = 0;
  /** Current and highest enhancement level. */
  swlev = 0;
  swhislev = 0;
  /** Skill id × 100 + level. */
  swskillinfo = 0;

  constructor(
    public m_LBID = 0,
    public dwCount = 1,
  ) {}

  // Aliases used by messages and screens.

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

/** Returns a piece of equipment in the format of messages. */
export const wired = ({ dwBaseID, gemstoneID, swlev: intenlev, gems, nparm }: EntityItem) => ({
  dwBaseID,
  gemstoneID,
  intenlev,
  gems,
  nparm,
});
