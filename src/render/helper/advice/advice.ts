/** What a hero has and what he could have, in one of the ways to get stronger, with what each is worth to him. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import { AttrUtils } from '#logic/entity/AttrUtils';
import type { EntityCard } from '#logic/entity/EntityCard';

export interface Side<Thing> {
  /** An empty place has nothing. */
  things: readonly (Thing | undefined)[];
  power: number;
}

export interface Advice<Thing> {
  now: Side<Thing>;
  next: Side<Thing>;
  /** The power that he can have at once, where `next` is a farther goal. */
  atOnce?: number;
}

/** Advice only if it makes him stronger. */
export function advise<Thing>(
  now: Side<Thing>,
  next: Side<Thing>,
  atOnce?: number,
): Advice<Thing> | undefined {
  return next.power > now.power ? { now, next, atOnce } : undefined;
}

/** By how much he is stronger for what can be done now. */
export const gainAtOnce = ({ now, next, atOnce = next.power }: Advice<unknown>) =>
  Math.max(0, atOnce - now.power);

type Change = NonNullable<Parameters<typeof AttrUtils.getFinalAttr>[4]>;

/** The power that a hero would have, by the rules that fights go by. */
export function powerIf({ OId }: EntityCard, change: Change): number {
  const attrs = AttrUtils.getFinalAttr(AttrDefine.CARD, OId, true, undefined, change);
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
}

/** Weighs attributes that would take the place of some that a hero has: by how much he is stronger than with `none`. */
export function scalesFor(hero: EntityCard, own: readonly Attr[], none: readonly Attr[] = []) {
  const lost = AttrKind.GetScaledAttrArray(own, -1);
  const powerWith = (attrs: readonly Attr[]) => powerIf(hero, { more: [...lost, ...attrs] });
  const without = powerWith(none);
  return (attrs: readonly Attr[]) => powerWith(attrs) - without;
}
