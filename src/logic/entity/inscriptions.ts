/**
 * Rules of inscriptions, shared by client and server. They are placed on pages of 19 cells, each
 * for one kind, and a page strengthens the hero that wears it. A page is the list of inscriptions
 * in its cells, 0 for empty ones.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { pairsOf } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { IntPair } from '../tables/IntPair';
import { powerOfSkills } from './skillPower';

export type InscriptionRow = Row<'mingwen_cp'>;
export type Page = readonly number[];

export const CELLS = 19;
/** Cell for a skill, which is active if the previous cells have enough levels in total. */
export const SKILL_CELL = 12;
/** Cells from here on must be unlocked. */
export const FIRST_EXTRA = 16;
export const SKILL_KIND = 4;
const LAST_KIND = 5;
const KEY = 1136;
const KEYS = 1137;

export function kindOfCell(position: number): number {
  if (position >= FIRST_EXTRA) return position - FIRST_EXTRA + 1;
  return position > SKILL_CELL ? LAST_KIND : Math.floor(position / 4) + 1;
}

/** Item and count for unlocking a cell. */
export const keysForCell = (): [id: number, count: number] => [
  GlobalID.getVal(KEY),
  GlobalID.getVal(KEYS),
];

export function inscriptionOf(gid: number): InscriptionRow | undefined {
  return gid ? GetLB('mingwen_cp').where({ gid })[0] : undefined;
}

export function powerOfInscription({ attr, skill, rank }: InscriptionRow): number {
  const attrs = [...AttrKind.GetStrToPair(attr), ...powerOfSkills(pairsOf(skill))];
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrs) + (rank || 0));
}

/** Describes an inscription's skills, as markup for light backgrounds. */
export function skillWords({ skill }: InscriptionRow): string {
  const rows = IntPair.parseToArray(skill).map(
    ({ first, second }) => GetLB('jineng_cp').find(first)?.[second],
  );
  return rows.map((row) => StrUtils.FmtHtm(row?.effDesc ?? '')).join('<br/>');
}

export function pageAttrs(page: Page): Attr[] {
  const all = page.flatMap((gid) => AttrKind.GetStrToPair(inscriptionOf(gid)?.attr ?? ''));
  return AttrKind.AddAttrsByArray([], all);
}

/** Total attributes of a page, including the power of its skills. */
export function pageGains(page: Page): Attr[] {
  return [...pageAttrs(page), ...powerOfSkills(pairsOf(pageSkills(page)))];
}

/** Skills of a page in the format of tables; empty if the previous cells have too few levels. */
export function pageSkills(page: Page): string {
  const levels = page
    .slice(0, SKILL_CELL)
    .reduce((sum, gid) => sum + (inscriptionOf(gid)?.lev ?? 0), 0);
  const row = inscriptionOf(page[SKILL_CELL] ?? 0);
  return row && levels >= GlobalID.getVal(GameValue.levelsForSkill) ? row.skill : '';
}
