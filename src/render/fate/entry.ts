/** A fate with its table rows, as windows use it. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import { type FateRow, fateRow } from '#logic/entity/fates';
import { makeItem } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { stItemForFate } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';

export interface FateEntry {
  /** Fates that are only shown have no more than a type and a level. */
  data: Pick<stItemForFate, 'baseId' | 'level'> & Partial<stItemForFate>;
  item: Row<'wuping_cp_utf8'>;
  tpl: FateRow | undefined;
  /** Whether it represents an item, which has no level. */
  isItem?: boolean;
}

/** Where a fate was tapped. */
export const FatePos = {
  /** Only viewed, without actions. */
  SHOWN: 0,
  /** In the bag, to be worn in a slot. */
  CHOICE: 1,
  WORN: 2,
  /** Just divined. */
  DRAWN: 3,
  ITEM: 4,
  BAG: 5,
} as const;

const EXPERIENCE = 100643;

export const entryOf = (data: FateEntry['data']): FateEntry => ({
  data,
  item: CmnTable.GetItemLB(data.baseId)!,
  tpl: fateRow(data.baseId, data.level),
});

/** A list item for a fate, with its level. */
export const fateItem = (id: number, level: number) =>
  Object.assign(makeItem(id), { fateTpl: fateRow(id, level) });

/** Returns "3级", or a text for experience items. */
export const levelText = ({ data, tpl }: FateEntry) =>
  tpl?.isExpProp ? LT(EXPERIENCE) : StrUtils.ToLev(data.level);

export const iconOf = ({ item }: Pick<FateEntry, 'item'>) => resPath('icon', `${item.icon}.png`);

const frameOf = (quality: number) =>
  quality < QualityDefine.BG_Lv
    ? 'ui/fate/plain.png'
    : resPath('uiBaseImg', QualityDefine.GetGridColorByQua(quality));

/** Data for the piece `FateCell`. */
export function cellOf(entry: FateEntry) {
  const { quality, name } = entry.item;
  return {
    frame: frameOf(quality),
    icon: iconOf(entry),
    name: { text: name, color: QualityDefine.GetColorBigIn(quality) },
    level: levelText(entry),
  };
}

/** Sorts by quality, type and level, highest first. */
export const byWorth = (a: FateEntry, b: FateEntry) =>
  b.item.quality - a.item.quality || a.data.baseId - b.data.baseId || b.data.level - a.data.level;
