/**
 * Rules of gems: set bonuses, which ones a gem absorbs to level up, what a bag of gems can be
 * composed into, and refining costs. Three gems of a level are worth one of the next. Refined gems
 * are never used as material.
 */

import type { pbGemBaseData } from '#netData';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type GemRow = Row<'gemattr_cp'>;
export type GemSuit = Row<'gemattrtaozhuang_cp'>;
type WornGem = Partial<pbGemBaseData>;
type Gem = Pick<pbGemBaseData, 'gemitemid'> & { ExpandLev?: number };

interface Material {
  gemTpl?: GemRow | undefined;
  baseInfo?: { icon: string } | undefined;
}

export interface GemGroup {
  count: number;
  /** Shown in red, as they are missing. */
  isRed: boolean;
  lev: number;
  info: GemRow;
  icon: string;
}

/** Undefined for items that aren't gems. */
export function gemRowOf(id: number): GemRow | undefined {
  return GetLB('gemattr_cp').find(id);
}

/** Parses a cell with an id and a count; empty if there is none. */
export function costOf(cell: readonly string[] | undefined): [id: number, count: number][] {
  const [id, count] = (cell ?? []).map(Number);
  return id && count ? [[id, count]] : [];
}

// ---- sets ---------------------------------------------------------------------------------------

/** The slot whose gem forms a set with the one in `slot`; -1 for none. */
export function partnerSlot(gem: WornGem | undefined, slot: number): number {
  const slots = gemRowOf(gem?.gemitemid ?? 0)?.pos;
  return slots?.find((other) => other !== slot) ?? -1;
}

/** The set bonus of a gem with its partner, for the lower level of both. */
export function gemSuit(
  gem: WornGem | undefined,
  partner: WornGem | undefined,
): GemSuit | undefined {
  const [row, other] = [gem, partner].map((one) => gemRowOf(one?.gemitemid ?? 0));
  if (!row || !other) return undefined;
  const gemLev = Math.min(row.lev, other.lev);
  return GetLB('gemattrtaozhuang_cp').where({ tzId: row.tzId, gemLev })[0];
}

// ---- composing ----------------------------------------------------------------------------------

/** Whether a gem can be absorbed by one of this row. */
export function canFeed({ gemitemid, ExpandLev }: Gem, target: GemRow): boolean {
  const row = gemRowOf(gemitemid);
  return !ExpandLev && row?.type === target.type && row.lev <= target.lev;
}

/**
 * Moves gems worth `target` (in gems of level 1) from `gems` to `groups`, the highest levels first.
 * Returns false if they aren't enough.
 */
export function pickGems(groups: GemGroup[], gems: Material[], target: number): boolean {
  gems.sort((a, b) => a.gemTpl!.lev - b.gemTpl!.lev);
  let worth = 0;
  for (let i = gems.length - 1; i >= 0; i--) {
    const { gemTpl: info, baseInfo } = gems[i]!;
    const { lev } = info!;
    if (worth + worthOf(lev) > target) continue;
    worth += worthOf(lev);
    if (groups.at(-1)?.lev !== lev) {
      groups.push({ count: 0, isRed: false, lev, info: info!, icon: baseInfo?.icon ?? '' });
    }
    groups.at(-1)!.count++;
    gems.splice(i, 1);
    if (worth >= target) return true;
  }
  return false;
}

/** Value in gems of level 1. */
export const worthOf = (level: number) => 3 ** (level - 1);

/**
 * Composes everything that costs only gems, level by level, and returns the change in the number of
 * each.
 */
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

// ---- refining -----------------------------------------------------------------------------------

export function refineStep(row: GemRow, level: number): Row<'gemexpand_cp'> | undefined {
  return GetLB('gemexpand_cp').find(row.type)?.[level];
}

/** Cost of the next level; empty at the last one. */
export function refineCost(row: GemRow, level: number): [id: number, count: number][] {
  return costOf(refineStep(row, level)?.upItemCost);
}

/** The total cost of refining a gem, which is always refunded. */
export function refineRefund({ gemitemid, ExpandLev = 0 }: Gem): [id: number, count: number][] {
  const row = gemRowOf(gemitemid);
  return row ? Array.from({ length: ExpandLev }, (_, level) => refineCost(row, level)).flat() : [];
}
