/** Looks up the table rows of items, skills and gems. */

import { CretKind } from '#enmu/role/CretKind';
import type { pbGemBaseData } from '#netData';
import { GetLB, type Row, type TableName } from '../tables/CmnTable';

/** Anything with an item id, under one of the names used by messages and tables. */
export interface ItemLike {
  dwBaseID?: number;
  itemid?: number;
  dwBaseId?: number;
  LbID?: number;
  baseid?: number;
  /** Id and count. */
  first?: number;
  second?: number;
  dwCount?: number;
  swlev?: number;
  intenlev?: number;
  gems?: readonly Partial<pbGemBaseData>[];
}

/** An item's data from the tables. */
export interface ItemData {
  dwBaseId: number;
  dwCount: number;
  baseInfo: Row<'wuping_cp_utf8'>;
  templateInfo: Row<'wuping_cp_utf8'>;
  equipInfo?: Row<'zhuangbei_cp'> | undefined;
  /** Bonus of its enhancement level. */
  szTpl?: Row<'baseinten_cp'> | undefined;
  fateTpl?: Row<'fate_base_cp'> | undefined;
  /** The hero that can be made from fragments. */
  fragTpl?: Row<'suipian_cp'> | undefined;
  gemTpl?: Row<'gemattr_cp'> | undefined;
  tpl?: unknown;
  swlev?: number;
}

const EQUIPMENT = 1;
const FATE = 13;
const GEM = 23;

export class ItemUtils {
  /** Adds an item's table data. Throws if there is no such item. */
  static GetItemData<Item extends ItemLike>(item: Item): Item & ItemData {
    const filled = item as Item & ItemData;
    if (!item.dwBaseId && item.first !== undefined) {
      filled.dwBaseId = item.first;
      filled.dwCount = item.second!;
    }
    const id = item.dwBaseID || item.itemid || item.dwBaseId || item.LbID || item.baseid || 0;
    const row = GetLB('wuping_cp_utf8').find(id);
    if (!row) throw new Error(`物品表中不存在:${id}`);
    filled.baseInfo = filled.templateInfo = row;
    if (row.type === EQUIPMENT) readEquipment(filled, id);
    filled.fateTpl = fateOf(row);
    filled.fragTpl = quiet('suipian_cp', id);
    if (row.type === GEM) filled.gemTpl = filled.tpl = quiet('gemattr_cp', row.id);
    return filled;
  }

  /** The row of a hero or monster. */
  static readonly GetCretLB = CretKind.GetCardOrMonLoaderBase;

  static GetSkillLB(skill: {
    dwBaseId: number;
    dwLevel: number;
    baseInfo?: Row<'jineng_cp'> | undefined;
    templateInfo?: Row<'jineng_cp'> | undefined;
  }) {
    const row = GetLB('jineng_cp').getDetail(skill.dwBaseId)?.[skill.dwLevel];
    if (row) skill.templateInfo = skill.baseInfo = row;
  }

  /** Adds the table data to a gem set in equipment, so that it can be shown like an item. */
  static GetGemLB<Gem extends Partial<pbGemBaseData>>(gem: Gem) {
    const item = ItemUtils.GetItemData(Object.assign(gem, { dwBaseId: gem.gemitemid ?? 0 }));
    const { baseInfo, templateInfo } = item;
    return Object.assign(item, {
      gemLev: gem.lev,
      data: { baseInfo, templateInfo },
      tpl: GetLB('gemattr_cp').getDetail(item.dwBaseId),
      isGem: true as const,
    });
  }

  // ---- kinds of items --------------------------------------------------------------------------

  static IsItemEquip(item: { baseInfo?: Row<'wuping_cp_utf8'> | undefined }): boolean {
    return item.baseInfo?.type === EQUIPMENT;
  }
  /** Whether it is a fragment of a hero. */
  static IsItemCardFrag(item: { fragTpl?: unknown }): boolean {
    return !!item.fragTpl;
  }
  /** Whether it is a chest that lets the player choose the reward. */
  static ItemIsZiXuanBox(item: { baseInfo?: Row<'wuping_cp_utf8'> | undefined }): boolean {
    return !!item.baseInfo && !!quiet('zixuanbaoxiang_cp', item.baseInfo.id);
  }
  static ItemIsBaoshi(item: { baseInfo?: Row<'wuping_cp_utf8'> | undefined }): boolean {
    return !!item.baseInfo?.gemID;
  }
}

function readEquipment(item: ItemLike & ItemData, id: number) {
  const row = quiet('zhuangbei_cp', id);
  const levels = row && quiet('baseinten_cp', row.index);
  item.equipInfo = row;
  if (levels) {
    item.swlev ||= item.intenlev ?? 0;
    item.szTpl = levels[item.swlev];
  }
  const gem = item.gems?.[0]?.gemitemid;
  if (gem) item.gemTpl ??= quiet('gemattr_cp', gem);
}

function fateOf({ id, type, fateID }: Row<'wuping_cp_utf8'>) {
  if (fateID) return quiet('fate_base_cp', fateID)?.[1];
  return type === FATE ? quiet('fate_base_cp', id)?.[1] : undefined;
}

/** Returns undefined without logging an error, as most items appear in few of these tables. */
function quiet<Name extends TableName>(table: Name, id: number) {
  return GetLB(table).find(id);
}
