/** The player's achievements, claimed gifts and learned insights, as sent by the server. */

import type { Results, Takes } from '#frame/Notice';
import type {
  D_A_stDBInfo,
  pbAchXindeInfo,
  pbSyncAchPointAwardsLog,
  stSyncAchievementData,
} from '#netData';
import type { OperResult } from '../cusCmd/adapters';
import { Entries } from '../data/Entries';

class AchievementBook {
  private readonly records = new Entries<D_A_stDBInfo>('nIndex');
  points = 0;
  /** The achievements claimed last, the newest first. */
  recent: readonly number[] = [];
  /** Achievements that the last message was the first to report as claimed. */
  justClaimed: readonly number[] = [];
  /** Points whose gifts have been claimed. */
  gifts: readonly number[] = [];
  /** Learned insights, each with the hero who has it. */
  learned: readonly pbAchXindeInfo[] = [];

  takes(): Takes {
    return { '9.45': this.recordsCame, '9.42': this.giftsCame };
  }
  results(): Results {
    return { '9.43': this.tookGift, '9.40': this.hasLearned };
  }
  private recordsCame({ pointVal, infos, recentdone }: stSyncAchievementData) {
    this.points = pointVal;
    this.recent = recentdone;
    const claimed = infos.filter(({ nLog }) => nLog).map(({ nIndex }) => nIndex);
    this.justClaimed = claimed.filter((index) => !this.recordOf(index)?.nLog);
    this.records.update(infos);
  }
  private giftsCame({ gotawards, xindeinfos }: pbSyncAchPointAwardsLog) {
    this.gifts = gotawards;
    this.learned = xindeinfos;
  }
  private tookGift({ dwRet, nParam1 }: OperResult) {
    if (!dwRet) this.gifts = [...new Set([...this.gifts, Number(nParam1)])];
  }
  private hasLearned({ dwRet, nParam1 }: OperResult) {
    const skillid = Number(nParam1);
    if (dwRet || this.learned.some((one) => one.skillid === skillid)) return;
    this.learned = [...this.learned, { skillid, cardonlyid: 0 }];
  }

  /** The player's progress in an achievement, and whether he has claimed it. */
  recordOf(achievement: number): D_A_stDBInfo | undefined {
    return this.records.get(achievement);
  }
  /** The player's count of what an achievement requires. */
  countOf(achievement: number): number {
    return this.recordOf(achievement)?.nVal ?? 0;
  }
}

export const achievementBook = new AchievementBook();
