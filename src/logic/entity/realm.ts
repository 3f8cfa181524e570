/**
 * The realm: one level for the whole account, and pages on which its points are spent on talents
 * and a skill is selected for each slot. Heroes get the bonus of the page that they wear.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { stBaseItemInfo } from '#netData';
import type { AttrPair } from '../tables/AttrPair';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

type Entries = readonly Partial<stBaseItemInfo>[];

/** Content of a page: talents with their levels, slots with their selected skill. */
export interface RealmPage {
  Talent?: Entries;
  Skill?: Entries;
}

type TalentRow = Row<'jingjietianfu_cp'>;

export interface Talent {
  id: number;
  /** 0 if not learned. */
  level: number;
  /** Its rows, starting with level 1. */
  lvs: TalentRow[];
}
export interface Floor {
  floor: number;
  tfs: Talent[];
}

export type SkillSlot = Row<'jingjieskill_cp'> & {
  /** Index of the selected skill. */
  selectIndex: number;
  isGot: boolean;
};

/** The floors from the top, with the talent levels of a page. */
export function floorsOf({ Talent = [] }: RealmPage): Floor[] {
  const floors = new Map<number, Map<number, Talent>>();
  for (const row of CmnTable.GetLBList('jingjietianfu_cp')) {
    const talents = floors.get(row.floor) ?? new Map<number, Talent>();
    floors.set(row.floor, talents);
    const learned = Talent.find(({ itemid }) => itemid === row.id);
    const level = learned ? learned.itemcount || 1 : 0;
    const talent = talents.get(row.id) ?? { id: row.id, level, lvs: [] };
    talents.set(row.id, talent);
    talent.lvs.push(row);
  }
  return [...floors].map(([floor, talents]) => ({ floor, tfs: [...talents.values()] }));
}

export function slotsOf({ Skill = [] }: RealmPage): SkillSlot[] {
  return CmnTable.GetLBList('jingjieskill_cp').map((row) => {
    const own = Skill.find(({ itemid }) => itemid === row.id);
    return { ...row, selectIndex: own?.itemcount ?? 0, isGot: !!own };
  });
}

/** Bonus for a hero that wears the page. */
export function realmAttrs(level: number, page: RealmPage): Attr[] {
  const ofLevel = GetLB('jingjielv_cp').find(level)?.attrP ?? [];
  const ofSkills = slotsOf(page)
    .filter(({ isGot }) => isGot)
    .flatMap(({ attrP, selectIndex }) => attrP[selectIndex] ?? []);
  const ofTalents = floorsOf(page)
    .flatMap(({ tfs }) => tfs)
    .flatMap((talent) => talent.lvs[talent.level - 1]?.attrP ?? []);
  return AttrKind.AddAttrsByArray([], [...ofLevel, ...ofSkills, ...ofTalents].map(toAttr));
}

const toAttr = ({ attrtype, attrvalue }: AttrPair): Attr => ({ type: attrtype, value: attrvalue });
