/**
 * What becomes of gems: which others one takes to grow, what can be made of a bag full of them, and what it costs to
 * refine one. Three of a level are worth one of the next. Refined gems never go into others.
 */

import type { pbGemBaseData } from '#netData';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type GemRow = Row<'gemattr_cp'>;
type Gem = Pick<pbGemBaseData, 'gemitemid'> & { ExpandLev?: number };

interface Material {
  gemTpl?: GemRow | undefined;
  baseInfo?: { icon: string } | undefined;
}

export interface GemGroup {
  count: number;
  /** These are missing. */
  isRed: boolean;
  lev: number;
  info: GemRow;
  icon: string;
}

/** Nothing for what isn't a gem. */
export function gemRowOf(id: number): GemRow | undefined {
  return GetLB('gemattr_cp').find(id);
}

/** What the table asks for, as a pair of an id and a count; nothing when it asks for none. */
export function costOf(cell: readonly string[] | undefined): [id: number, count: number][] {
  const [id, count] = (cell ?? []).map(Number);
  return id && count ? [[id, count]] : [];
}

// ---- growing ---------------------------------------------------------------------------------------

/** Whether a gem may go into one of this row. */
export function canFeed({ gemitemid, ExpandLev }: Gem, target: GemRow): boolean {
  const row = gemRowOf(gemitemid);
  return !ExpandLev && row?.type === target.type && row.lev <= target.lev;
}

/**
 * Picks gems that are worth `target` of the first level: the best first, out of `gems` and into `groups`. True when that
 * is enough.
 */
export function pickGems(groups: GemGroup[], gems: Material[], target: number): boolean {
  gems.sort((a, b) => a.gemTpl!.lev - b.gemTpl!.lev);
  let worth = 0;
  for (let at = gems.length - 1; at >= 0; at--) {
    const { gemTpl: info, baseInfo } = gems[at]!;
    const { lev } = info!;
    if (worth + worthOf(lev) > target) continue;
    worth += worthOf(lev);
    if (groups.at(-1)?.lev !== lev) {
      groups.push({ count: 0, isRed: false, lev, info: info!, icon: baseInfo?.icon ?? '' });
    }
    groups.at(-1)!.count++;
    gems.splice(at, 1);
    if (worth >= target) return true;
  }
  return false;
}

/** In gems of the first level. */
export const worthOf = (level: number) => 3 ** (level - 1);

/** Composes all that costs nothing but gems, level by level: how many there are more or fewer of each in the end. */
export function composeAll(gems: readonly Gem[]): Map<number, number> {
  const before = new Map<number, number>();
  for (const { gemitemid, ExpandLev } of gems) {
    if (!ExpandLev) before.set(gemitemid, (before.get(gemitemid) ?? 0) + 1);
  }
  const after = new Map(before);
  const rows = CmnTable.GetLBList('gemattr_cp').filter(({ canCom, canUp }) => canCom && canUp);
  for (const { id, upId } of rows.sort((a, b) => a.lev - b.lev)) {
    const made = Math.floor((after.get(id) ?? 0) / 3);
    after.set(id, (after.get(id) ?? 0) - 3 * made);
    after.set(upId, (after.get(upId) ?? 0) + made);
  }
  const changes = [...after].map(([id, count]) => [id, count - (before.get(id) ?? 0)] as const);
  return new Map(changes.filter(([, change]) => change));
}

// ---- refining --------------------------------------------------------------------------------------

export function refineStep(row: GemRow, level: number): Row<'gemexpand_cp'> | undefined {
  return GetLB('gemexpand_cp').find(row.type)?.[level];
}

/** Price of the next level; empty at the last one. */
export function refineCost(row: GemRow, level: number): [id: number, count: number][] {
  return costOf(refineStep(row, level)?.upItemCost);
}

/** What a gem has taken to be refined, which always comes back. */
export function refineRefund({ gemitemid, ExpandLev = 0 }: Gem): [id: number, count: number][] {
  const row = gemRowOf(gemitemid);
  return row ? Array.from({ length: ExpandLev }, (_, level) => refineCost(row, level)).flat() : [];
}
