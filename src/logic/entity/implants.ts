/** Implants: milestones in the progress of the player's team, which strengthen all heroes. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';

export type Milestone = Row<'yiti_cp'>;

export const ImplantKind = { gems: 0, fates: 1, strengthening: 2, exclusive: 3, stars: 4 } as const;

/** Progress or claimed milestones by kind, before any. */
export const NO_IMPLANTS: readonly number[] = Object.values(ImplantKind).map(() => 0);

export const implantKinds = (): Row<'yitizhu_cp'>[] => CmnTable.GetLBList('yitizhu_cp');

/** In ascending order. */
export const milestonesOf = (type: number): Milestone[] => GetLB('yiti_cp').where({ type });

/** The last milestone reached. */
export const reachedWith = (type: number, progress: number): Milestone | undefined =>
  milestonesOf(type).findLast(({ lev }) => lev <= progress);

/** Whether a milestone's reward was claimed; `taken` is the kind's bit mask. */
export const isTaken = (taken: number, { showlev }: Pick<Milestone, 'showlev'>): boolean =>
  (taken & (1 << showlev)) !== 0;

/** Unclaimed milestones that have been reached. */
export const rewardsFor = (type: number, progress: number, taken: number): Milestone[] =>
  milestonesOf(type).filter((milestone) => milestone.lev <= progress && !isTaken(taken, milestone));

/** Total bonus of all kinds for each hero. */
export function implantAttrs(progress: readonly number[]): Attr[] {
  const attrs = progress.flatMap((value, type) =>
    AttrKind.GetStrToPair(reachedWith(type, value)?.attr ?? ''),
  );
  return AttrKind.AddAttrsByArray([], attrs);
}
