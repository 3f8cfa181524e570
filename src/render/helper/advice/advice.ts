/** Compares what a hero has now with a possible upgrade, by the power that each contributes. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import { AttrUtils } from '#logic/entity/AttrUtils';
import type { EntityCard } from '#logic/entity/EntityCard';

export interface Side<Thing> {
  /** Undefined for an empty slot. */
  things: readonly (Thing | undefined)[];
  power: number;
}

export interface Advice<Thing> {
  now: Side<Thing>;
  next: Side<Thing>;
  /** Power that can be reached now, if `next` is a long-term goal. */
  atOnce?: number;
}

/** Returns undefined if the upgrade doesn't increase the power. */
export function advise<Thing>(
  now: Side<Thing>,
  next: Side<Thing>,
  atOnce?: number,
): Advice<Thing> | undefined {
  return next.power > now.power ? { now, next, atOnce } : undefined;
}

/** Power gain from what can be done now. */
export const gainAtOnce = ({ now, next, atOnce = next.power }: Advice<unknown>) =>
  Math.max(0, atOnce - now.power);

type Change = NonNullable<Parameters<typeof AttrUtils.getFinalAttr>[4]>;

/** Returns a hero's power after a change, by the same rules as in fights. */
export function powerIf({ OId }: EntityCard, change: Change): number {
  const attrs = AttrUtils.getFinalAttr(AttrDefine.CARD, OId, true, undefined, change);
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
}

/**
 * Returns a function that weighs replacements for some of the hero's attributes: the power gained
 * compared with `none`.
 */
export function gainCalculator(hero: EntityCard, own: readonly Attr[], none: readonly Attr[] = []) {
  const lost = AttrKind.GetScaledAttrArray(own, -1);
  const powerWith = (attrs: readonly Attr[]) => powerIf(hero, { more: [...lost, ...attrs] });
  const without = powerWith(none);
  return (attrs: readonly Attr[]) => powerWith(attrs) - without;
}
