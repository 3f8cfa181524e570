/**
 * What shops may offer to a player: nothing that the player can't use yet, and no permanent skin
 * that they already own. Shared by client and server.
 */

import { FunctionID } from '#enmu/FunctionID';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { placeRow } from './amulets';

/** Item types, and the function that first uses them. */
const byType: Readonly<Record<number, FunctionID>> = {
  13: FunctionID.FID_Yunshi,
  23: FunctionID.FID_SysGem,
  28: FunctionID.FID_LingShi,
  30: FunctionID.FID_Cube,
  40: FunctionID.FID_MingWen,
};
const AMULET = 20;

/**
 * The same for single items. Those with several uses are listed with the function that unlocks
 * first.
 */
const users: readonly (readonly [FunctionID, ...items: number[]])[] = [
  [FunctionID.FID_LimitSummon, 207015],
  [FunctionID.FID_Clan, 480011],
  [FunctionID.FID_beast, 480001, 480004, 206189, 206192, 206193],
  [FunctionID.FID_Lord, 480003],
  [FunctionID.FID_SysGem, 206087],
  [FunctionID.FID_Yunshi, 600000],
  [FunctionID.FID_XinYang, 207068],
  [FunctionID.FID_ZJGZ, 480035],
  [FunctionID.FID_Lingbao, 480031],
  [FunctionID.FID_JingJie, 480002],
  [FunctionID.FID_Cube, 480032],
  [FunctionID.FID_TianFu, 480012],
  [FunctionID.FID_MingWen, 480033],
  [FunctionID.FID_Xianqi, 480034, 300611],
  [FunctionID.FID_LingShi, 430033, 430034, 430035, 430051, 430052, 430053, 430054],
  [FunctionID.FID_SZ, 450001],
];
const byItem = new Map(users.flatMap(([id, ...items]) => items.map((item) => [item, id] as const)));

/** Whether a player of this level can already use an item. */
export function isOfUse(item: number, level: number, isOpen: (id: number) => boolean): boolean {
  const type = CmnTable.GetItemLB(item)?.type ?? 0;
  if (type === AMULET) return level >= (placeRow(0)?.lev ?? 0);
  const id = byItem.get(item) ?? byType[type];
  return !id || isOpen(id);
}

/** The permanent skin that an item grants; undefined for other items and temporary skins. */
export function lastingSkin(item: number): Row<'shizhuang_cp'> | undefined {
  return GetLB('shizhuang_cp')
    .where({ itemID: item })
    .find(({ time }) => !time);
}
