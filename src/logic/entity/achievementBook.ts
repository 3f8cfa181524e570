/** The player's achievements, claimed gifts and learned insights, as sent by the server. */

import type { Results, Takes } from '#frame/Notice';
import type { pbAchXindeInfo, pbSyncAchPointAwardsLog, stSyncAchievementData } from '#netData';
import type { OperResult } from '../cusCmd/adapters';

class AchievementBook {
  records: stSyncAchievementData | undefined;
  /** Points whose gifts have been claimed. */
  gifts: readonly number[] = [];
  /** Learned insights, each with the hero who has it. */
  learned: readonly pbAchXindeInfo[] = [];

  takes(): Takes {
    return {
      '9.45': (records) => {
        this.records = records;
      },
      '9.42': this.giftsCame,
    };
  }
  results(): Results {
    return { '9.43': this.tookGift, '9.40': this.hasLearned };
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

  get points(): number {
    return this.records?.pointVal ?? 0;
  }
  /** The achievements claimed last, the newest first. */
  get recent(): readonly number[] {
    return this.records?.recentdone ?? [];
  }
  /** The player's progress in an achievement, and whether he has claimed it. */
  recordOf(achievement: number) {
    return this.records?.infos.find(({ nIndex }) => nIndex === achievement);
  }
  /** The player's count of what an achievement requires. */
  countOf(achievement: number): number {
    return this.recordOf(achievement)?.nVal ?? 0;
  }
}

export const achievementBook = new AchievementBook();
