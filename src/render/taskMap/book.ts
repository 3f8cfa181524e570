/** State of all insights: progress and current user. */

import { achievementBook } from '#logic/entity/achievementBook';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { INSIGHT_LEVEL, missionsOf } from '#logic/entity/insights';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Achievement, allAchievements, canClaim } from './chapters';

/**
 * Joins the insight table with achievements, learned skills and hero cards into one record per
 * insight. The records are built anew on each call and do not follow later changes, so callers ask
 * again after a notice.
 */
export interface Insight {
  tpl: Row<'xinde_cp'>;
  skill: EntitySkill;
  missions: Achievement[];
  /** Number of claimed achievements. */
  done: number;
  isLearned: boolean;
  canLearn: boolean;
  /** Whether an achievement can be claimed. */
  canClaim: boolean;
  holder: EntityCard | undefined;
}

export const skillOf = (id: number): EntitySkill => new EntitySkill(id, INSIGHT_LEVEL).readTbl();

/**
 * Heroes on trial are passed over, so an insight used by them alone has no holder.
 */
export const holderOf = (id: number): EntityCard | undefined =>
  EntityCardMgr.getMe().Cards.find(
    ({ XinDe, isTryUse }) => !isTryUse && XinDe.some(({ skillid }) => skillid === id),
  );

export function allInsights(): Insight[] {
  const { learned } = achievementBook;
  const byId = new Map(allAchievements().map((one) => [one.tpl.index, one]));
  return CmnTable.GetLBList('xinde_cp').map((tpl) => {
    // Ids missing from the listed achievements are dropped and do not block learning.
    const missions = missionsOf(tpl).flatMap((id) => byId.get(id) ?? []);
    // Completed is not enough: with two of three claimed and the third waiting, done is 2, so
    // canLearn is false, while canClaim is true unless points lock the third.
    const done = missions.filter(({ hasGet }) => hasGet).length;
    const isLearned = learned.some(({ skillid }) => skillid === tpl.index);
    return {
      tpl,
      skill: skillOf(tpl.index),
      missions,
      done,
      isLearned,
      canLearn: !isLearned && done >= missions.length,
      canClaim: missions.some(canClaim),
      holder: holderOf(tpl.index),
    };
  });
}
