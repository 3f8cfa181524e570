/**
 * Rules of divine weapons, shared by client and server. They absorb equipment of the same slot and
 * certain stones; once full, they break through to their next form.
 */

import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Subtype of their items. */
const DIVINE = 6;
/** Stars of the weapons that a breakthrough consumes. */
const FIRST_STAR = 1;
/** Maximum number of items absorbed at once. */
export const MAX_FOOD = 10;

/** Row of a divine weapon; undefined for other items. */
export function divineRow(id: number): Row<'zhuangbei_cp'> | undefined {
  return CmnTable.GetItemLB(id)?.subType === DIVINE ? rowOf(id) : undefined;
}

function rowOf(id: number) {
  return GetLB('zhuangbei_cp').find(id);
}

/** Progress gained by absorbing an item; 0 if it can't be absorbed. */
export function nourishment(weapon: number, food: number): number {
  const equipment = rowOf(food);
  if (!equipment) return CmnTable.GetItemLB(food)?.zljd || 0;
  return equipment.index === rowOf(weapon)?.index ? equipment.addprogress || 0 : 0;
}

export function isFull(weapon: number, progress: number): boolean {
  return progress >= (divineRow(weapon)?.topLimit ?? 0);
}

/** Whether it is full and has no next form. */
export function isFinished(weapon: number, progress: number): boolean {
  return !divineRow(weapon)?.tupoDstEquipId && isFull(weapon, progress);
}

/** Number of other weapons that its breakthrough consumes. */
export function othersNeeded(weapon: number): number {
  return divineRow(weapon)?.tupoConsumeProp[0]?.second ?? 0;
}

/** Whether a breakthrough can consume this item. */
export function servesBreakthrough(weapon: number, other: number): boolean {
  const row = divineRow(other);
  return row?.star === FIRST_STAR && row.index === rowOf(weapon)?.index;
}
