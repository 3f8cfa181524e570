/**
 * Divine weapons eat other equipment of their part and certain stones. Once they are full, they break through to their next
 * form. For client and server.
 */

import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

/** Sub-type of their items. */
const DIVINE = 6;
/** Stars of those that others need for their breakthrough. */
const FIRST_STAR = 1;
/** So many things can be eaten at once. */
export const MOST_FOOD = 10;

/** What the table says of a divine weapon; nothing for other items. */
export function divineRow(id: number): Row<'zhuangbei_cp'> | undefined {
  return CmnTable.GetItemLB(id)?.subType === DIVINE ? rowOf(id) : undefined;
}

function rowOf(id: number) {
  return GetLB('zhuangbei_cp').find(id);
}

/** How much progress a thing gives a divine weapon; 0 for what it doesn't eat. */
export function nourishment(weapon: number, food: number): number {
  const equipment = rowOf(food);
  if (!equipment) return CmnTable.GetItemLB(food)?.zljd || 0;
  return equipment.index === rowOf(weapon)?.index ? equipment.addprogress || 0 : 0;
}

export function isFull(weapon: number, progress: number): boolean {
  return progress >= (divineRow(weapon)?.topLimit ?? 0);
}

/** Nothing is left to be made of it. */
export function isFinished(weapon: number, progress: number): boolean {
  return !divineRow(weapon)?.tupoDstEquipId && isFull(weapon, progress);
}

/** How many others its breakthrough takes. */
export function othersNeeded(weapon: number): number {
  return divineRow(weapon)?.tupoConsumeProp[0]?.second ?? 0;
}

/** Whether a breakthrough takes this thing. */
export function servesBreakthrough(weapon: number, other: number): boolean {
  const row = divineRow(other);
  return row?.star === FIRST_STAR && row.index === rowOf(weapon)?.index;
}
