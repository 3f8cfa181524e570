/**
 * Artifacts turn into others of the same quality and keep their level, a few times a day with a
 * pause in between. Shared by client and server.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { pbXQChangeInfo } from '#netData';
import { CmnTable } from '../tables/CmnTable';

/** The others into which an artifact can turn. */
export function fellowsOf(artifact: number): number[] {
  const qualityOf = (id: number) => CmnTable.GetItemLB(id)?.quality;
  const others = CmnTable.GetLBList('xianqibase_cp').map(({ id }) => id);
  return others.filter((id) => id !== artifact && qualityOf(id) === qualityOf(artifact));
}

/** Whether an artifact has already turned as often as possible today. */
export const hasTurnedEnough = ({ daytime }: pbXQChangeInfo): boolean =>
  daytime >= GlobalID.getVal(GameValue.artifactTurns);

/** Remaining pause in seconds. The client's clock may be a little behind. */
export function pauseAfter({ lasttime }: pbXQChangeInfo, now: number): number {
  const pause = GlobalID.getVal(GameValue.artifactPause);
  return Math.min(pause, Math.max(0, lasttime + pause - now));
}
