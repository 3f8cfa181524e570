/** Shared by the windows for assists. */

import type { IntPair } from '#logic/tables/IntPair';
import { GetWayTip } from '../../tips/GetWayTip';

/**
 * Types of request "3.170": learn or upgrade a skill, assign it to a hero, raise the hero's chance
 * to assist.
 */
export const AssistJob = { learn: 0, lend: 1, raise: 2 } as const;

/**
 * If an item is missing, the server returns its id as result code. Shows where to get that item.
 */
export function showSourceOfMissing(code: number, cost: readonly IntPair[]) {
  if (cost.some(({ type }) => type === code)) GetWayTip.getMe().openID(code);
}
