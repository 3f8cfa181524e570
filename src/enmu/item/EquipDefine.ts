/** Equipment: slots and sort orders. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { Row } from '#logic/tables/CmnTable';
import type { pbLSEquip } from '#netData';

export class EquipDefine {
  /** Weapon. */
  static readonly EquipPos_WuQi = 0;
  /** Armour. */
  static readonly EquipPos_YiFu = 1;
  /** Shoes. */
  static readonly EquipPos_Xie = 2;
  /** Helmet. */
  static readonly EquipPos_TouKui = 3;
  static readonly EquipPos_Gebo = 4;
  static readonly EquipPos_Xianqi = 5;
  // Only for the leader.
  static readonly EquipPos_MCARD_EQUIP_1 = 6;
  static readonly EquipPos_MCARD_EQUIP_2 = 7;
  static readonly EquipPos_MCARD_EQUIP_3 = 8;
  static readonly EquipPos_MCARD_EQUIP_4 = 9;
  static readonly EquipPos_Tianshu1 = 66;
  static readonly EquipPos_Tianshu2 = 67;

  /** The four slots of every hero, in display order. */
  static readonly NormalEqupEmArray = [0, 1, 3, 2] as const;

  static readonly s_baiwan = 1000000;

  /** Sorts the best equipment first, for selection. */
  static GetWeightWithInten(item: EntityItem): number {
    return GlobalRef.s_CEquipMgr.GetEquipScore(item);
  }

  /** Sorts the lowest equipment first, for melting: by quality, stars, slot and level. */
  static getOrderWeightFenJie(item: EntityItem): number {
    const { baseInfo, equipInfo } = item;
    return (
      Math.max(item.swlev, 0) +
      (item.Location ? equipInfo!.index * 10000 : 0) +
      equipInfo!.star * EquipDefine.s_baiwan +
      baseInfo!.quality * 100 * EquipDefine.s_baiwan
    );
  }

  /** The same for ornaments. */
  static getOrderWeightLingShiFenJie(ornament: {
    info: pbLSEquip;
    baseInfo: Row<'wuping_cp_utf8'>;
  }): number {
    return Math.max(ornament.info.intenlv, 0) * 10 + ornament.baseInfo.quality;
  }
}
