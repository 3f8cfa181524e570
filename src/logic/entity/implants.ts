/** Implants: how far the player's team has come in each kind makes all his heroes stronger, milestone by milestone. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type Milestone = Row<'yiti_cp'>;

/** Gems, fates, strengthening, exclusive gear, stars. */
export const ImplantKind = { gems: 0, fates: 1, strengthening: 2, exclusive: 3, stars: 4 } as const;

/** Each in its place: how far the player is, or which milestones he has cashed in. */
export const NO_IMPLANTS: readonly number[] = Object.values(ImplantKind).map(() => 0);

export const implantKinds = (): Row<'yitizhu_cp'>[] => CmnTable.GetLBList('yitizhu_cp');

/** From the nearest to the farthest. */
export const milestonesOf = (type: number): Milestone[] => GetLB('yiti_cp').where({ type });

/** The last one that the player has come to. */
export const reachedWith = (type: number, progress: number): Milestone | undefined =>
  milestonesOf(type).findLast(({ lev }) => lev <= progress);

/** Whether the reward of a milestone was taken, by the kind's set of bits. */
export const isTaken = (taken: number, { showlev }: Pick<Milestone, 'showlev'>): boolean =>
  (taken & (1 << showlev)) !== 0;

/** What still lies ready at the milestones that were reached. */
export const rewardsFor = (type: number, progress: number, taken: number): Milestone[] =>
  milestonesOf(type).filter((milestone) => milestone.lev <= progress && !isTaken(taken, milestone));

/** What all kinds together give to each hero. */
export function implantAttrs(progress: readonly number[]): Attr[] {
  const attrs = progress.flatMap((value, type) =>
    AttrKind.GetStrToPair(reachedWith(type, value)?.attr ?? ''),
  );
  return AttrKind.AddAttrsByArray([], attrs);
}
