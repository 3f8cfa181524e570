/** Equipment and skills of another player's hero, as data for lists. */

import { EquipDefine } from '#enmu/item/EquipDefine';
import { ItemCus } from '#logic/cusCmd/ItemCus';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { makeItem } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { makeEach } from '#logic/entity/makeEach';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbDisPlayFormationSingle, stBaseItemInfo, stDisplayInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { fateItem } from '../fate/entry';

export type Shown = Partial<pbDisPlayFormationSingle>;
type Template = Row<'cards_cp'> | Row<'guaiwu_cp'>;

const NORMAL: readonly number[] = EquipDefine.NormalEqupEmArray;
const JEWELS = 4;

const skillOf = (id: number, level: number) => new EntitySkill(id, level).readTbl();

/**
 * Weapon, clothes, helmet and shoes, then treasure, artifact and the leader's own equipment. With
 * the hero's template, for what works only on some, and without buttons.
 */
export function equipmentOf({ equips = [], cardid }: Shown) {
  const more = { cardid, hideBottomBts: true };
  const worn = makeEach(equips, (item) =>
    Object.assign(ItemUtils.GetItemData(ItemCus.customizeBody(item)), more),
  );
  const placeOf = (index = -1) => (index < NORMAL.length ? NORMAL.indexOf(index) : index);
  return worn.sort((a, b) => placeOf(a.equipInfo?.index) - placeOf(b.equipInfo?.index));
}

/** With their records, so that a tap shows what they have gained. */
export function jewelsOf({ lsitms = [] }: Shown) {
  const places = Array.from({ length: JEWELS }, (_, pos) =>
    lsitms.find(({ baseid }) => GetLB('lingshi_cp').getDetail(baseid)?.pos === pos),
  );
  return places.flatMap((info) => {
    if (!info) return [];
    return Object.assign(makeItem(info.baseid), { info, swlev: info.MaxIntenLv });
  });
}

/**
 * Returns the skills with the levels of the owner's library. Residents have theirs in the table.
 */
export function uniqueSkillsOf({ juexue }: Shown, tpl: Template, owner?: stDisplayInfo | null) {
  if (!juexue) {
    const inTable = 'superSkill' in tpl ? StrUtils.GetNumArrParm2(tpl.superSkill) : [];
    return inTable.map(([id = 0, level = 1]) => skillOf(id, level));
  }
  const strengthened = (id: number) => countIn(owner?.jjinfos, id);
  const sorted = [...juexue].sort((a, b) => a.pos - b.pos);
  return sorted.flatMap(({ skillid }) => {
    const row = GetLB('juexue_cp').find(skillid)?.[strengthened(skillid)];
    return row ? Object.assign(skillOf(skillid, row.lev), { qhLev: strengthened(skillid) }) : [];
  });
}

const countIn = (counts: readonly stBaseItemInfo[] = [], id: number) =>
  counts.find(({ itemid }) => itemid === id)?.itemcount ?? 0;

/** Sorts the fates in the order in which their slots unlock. */
export function fatesOf({ fates }: Shown, tpl: Template) {
  const inTable = 'fate' in tpl ? StrUtils.GetNumArrParm2(tpl.fate) : [];
  const worn = fates
    ? fates.map(({ baseId, level, cellIndex }) => ({ id: baseId, level, cell: cellIndex }))
    : inTable.map(([id = 0, level = 1, cell = 0]) => ({ id, level, cell }));
  const cells = GetLB('opengrids_cp').where({ type: 0 });
  const placeOf = (cell: number) => cells.find(({ gid }) => gid === cell)?.id ?? cell;
  worn.sort((a, b) => placeOf(a.cell) - placeOf(b.cell));
  return worn.map(({ id, level }) => fateItem(id, level));
}

/**
 * Returns the skills of the selected beast. Those that the owner hasn't unlocked yet are greyed
 * out.
 */
export function beastSkillsOf({ selgm }: Shown, owner?: stDisplayInfo | null) {
  const grade = owner?.simpleinfo?.girlfriend?.grade;
  if (!selgm || grade === undefined) return [];
  const [row] = GetLB('shenshoubase_cp').where({ order: grade, id: selgm });
  return StrUtils.GetNumArrParm2(row?.showskill ?? '').map(([id = 0, level = 1, order = 0]) =>
    Object.assign(skillOf(id, level), { act: grade >= order }),
  );
}

/** Returns the skill learned by rising, if any. */
export const learnedSkillsOf = ({ immortskillid: id, immortskilllev: level }: Shown) =>
  id ? [skillOf(id, level || 1)] : [];

export const insightsOf = ({ xindeinfos = [] }: Shown) =>
  xindeinfos.map(({ skillid, level }) => skillOf(skillid, level));
export const cubesOf = ({ cube = [] }: Shown) => cube.filter(({ cubeidx }) => cubeidx);
