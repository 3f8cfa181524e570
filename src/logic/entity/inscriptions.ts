/**
 * Inscriptions lie on pages of 19 cells. Which kind belongs where, and what a page gives the hero who wears it: client
 * and server add it up alike. A page is the list of the inscriptions in its cells, 0 for an empty one.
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
/** The cell for a skill, which works when all before it have enough levels together. */
export const SKILL_CELL = 12;
/** The cells from here on must be unlocked. */
export const FIRST_EXTRA = 16;
export const SKILL_KIND = 4;
const LAST_KIND = 5;
const KEY = 1136;
const KEYS = 1137;

export function kindOfCell(position: number): number {
  if (position >= FIRST_EXTRA) return position - FIRST_EXTRA + 1;
  return position > SKILL_CELL ? LAST_KIND : Math.floor(position / 4) + 1;
}

/** The item that unlocks one of the last cells, and how many of it. */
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

/** What skills it brings, as markup for paper. */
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

/** All that a page gives its hero: what its skills do counts in his power. */
export function pageGains(page: Page): Attr[] {
  return [...pageAttrs(page), ...powerOfSkills(pairsOf(pageSkills(page)))];
}

/** As tables write them; nothing as long as the cells before have too few levels. */
export function pageSkills(page: Page): string {
  const levels = page
    .slice(0, SKILL_CELL)
    .reduce((sum, gid) => sum + (inscriptionOf(gid)?.lev ?? 0), 0);
  const row = inscriptionOf(page[SKILL_CELL] ?? 0);
  return row && levels >= GlobalID.getVal(GameValue.levelsForSkill) ? row.skill : '';
}
