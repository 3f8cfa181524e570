/**
 * Traded items with their attributes and skills, from listings, which contain the item's record,
 * and from the player's own bags.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { BourseItemType as Type } from '#enmu/item';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { AuctionItem, RecordOf } from '#logic/cusCmd/BourdeRet';
import { ItemCus } from '#logic/cusCmd/ItemCus';
import { amuletAttrs } from '#logic/entity/amulets';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { fateRow } from '#logic/entity/fates';
import { makeItem } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { gainAt, temperingAt } from '#logic/entity/ornaments';
import { SkyBook } from '#logic/entity/SkyBook';
import type { pbLSEquip, stBaseAttrInfo } from '#netData';

export interface Trait extends Attr {
  /** Bonus from its level or tempering. */
  gain?: number;
  /** For ornaments: whether it is a base or a random attribute. */
  kind?: string;
}

export interface Traded {
  /** Item for the icon. */
  item: EntityItem;
  traits: readonly Trait[];
  skills: readonly EntitySkill[];
}

export const tradedHeap = (item: EntityItem, traits: readonly Trait[] = []): Traded => ({
  item,
  traits,
  skills: [],
});

/** Lists the bonus of the level separately from the basic attributes. */
export function tradedEquipment(piece: EntityItem): Traded {
  const item = ItemUtils.GetItemData(piece);
  const own = item.equipInfo?.attrArr ?? [];
  const gains = (item.szTpl?.attr ?? []).map(({ id: type, cnt: value }) => ({ type, value }));
  const gainOf = (type: number) => gains.find((gain) => gain.type === type)?.value ?? 0;
  return tradedHeap(item, [
    ...own.map(({ type, value }) => ({ type, value, gain: gainOf(type) })),
    ...gains.filter(({ type }) => !own.some((one) => one.type === type)),
  ]);
}

export const tradedAmulet = (amulet: SkyBook): Traded => ({
  item: amulet.data,
  traits: amuletAttrs([amulet]),
  skills: amulet.data.skills,
});

export function tradedFate({ baseId, level }: { baseId: number; level: number }): Traded {
  const attrs = fateRow(baseId, level)?.attr ?? [];
  const traits = attrs.map(({ first: type, second: value }) => ({ type, value }));
  return tradedHeap(makeItem(baseId), traits);
}

export function tradedOrnament(info: pbLSEquip): Traded {
  const { baseid, intenlv, cuilianlv, attr } = info;
  const traitOf =
    (kind: string, gain: (type: number) => number) =>
    ({ attrtype: type, attrvalue: value }: stBaseAttrInfo): Trait => ({
      kind,
      type,
      value,
      gain: gain(type),
    });
  const base = attr?.baseattr ? [attr.baseattr] : [];
  const further = (attr?.exattrs ?? []).filter(({ attrtype }) => attrtype);
  const item = Object.assign(makeItem(baseid), { swlev: intenlv });
  // With its record, the tip shows this ornament instead of what can be forged from it.
  return tradedHeap(Object.assign(item, { info, infos: item }), [
    ...base.map(traitOf('基础', (type) => temperingAt(cuilianlv, type))),
    ...further.map(traitOf('随机', (type) => gainAt(intenlv, type))),
  ]);
}

const readers: { [Family in Type]?: (record: RecordOf[Family], listing: AuctionItem) => Traded } = {
  // The record may say no more than the level.
  [Type.Type_HornEquip]: (record, { itemid: dwBaseID, itemcnt: dwCount }) =>
    tradedEquipment(ItemCus.customizeBody({ ...record, dwBaseID, dwCount })),
  [Type.Type_Amulet]: (record) => tradedAmulet(new SkyBook(record)),
  [Type.Type_Fate]: tradedFate,
  [Type.Type_Ls]: tradedOrnament,
};

type Reader = (record: unknown, listing: AuctionItem) => Traded;

/** The player can look at what others sell, but not strengthen it or take it apart. */
const ONLY_SHOWN = { hideBottomBts: true, noOper: true };

/** The item in a listing. Stackable items have no attributes or skills. */
export function tradedIn(listing: AuctionItem): Traded {
  const { auctiontype, itemid, itemcnt, insData } = listing;
  const read = readers[auctiontype as Type] as Reader | undefined;
  const traded = (insData && read?.(insData, listing)) || tradedHeap(makeItem(itemid, itemcnt));
  Object.assign(traded.item, ONLY_SHOWN);
  return traded;
}

/** Data of an attribute for cells and windows, and of a skill. */
export const traitLine = ({ type, value, gain = 0, kind = '' }: Trait) => ({
  kind: { text: kind, visible: !!kind },
  name: { text: AttrKind.GetAttrName(type), color: '#7a5140' },
  value: AttrKind.GetAttrShowStr(type, value),
  gain: gain ? `+${AttrKind.GetAttrShowStr(type, gain)}` : '',
});
export const skillLine = ({ baseInfo }: EntitySkill) => ({
  kind: { text: '技能', visible: true },
  name: {
    text: `[${baseInfo?.name}]`,
    color: QualityDefine.GetColorBigIn(baseInfo?.quality ?? 0),
  },
  value: '',
  gain: '',
});
