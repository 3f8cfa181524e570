/** The player's summoning counters: points, totals, and the next free summon. */

import { GlobalData } from '#logic/data/GlobalData';
import { COUNTERS } from '#logic/entity/eventSummons';
import { kindOf, POINTS, resourceCost } from '#logic/entity/summons';
import type { pbChoukaData } from '#netData';
import { serverNow } from '#utils/player';

export class Counters {
  private data: Partial<pbChoukaData> = {};

  sync(data: pbChoukaData) {
    this.data = data;
  }

  get points(): number {
    return this.data.choukajifen ?? 0;
  }
  /** Price of a summon for points. */
  get pointsPrice(): number {
    const kind = kindOf(POINTS);
    return (kind && resourceCost(kind)?.count) || Number.POSITIVE_INFINITY;
  }
  get vipForPoints(): number {
    return kindOf(POINTS)?.vipLev || 0;
  }
  get canUsePoints(): boolean {
    return this.points >= this.pointsPrice && GlobalData.VipLev >= this.vipForPoints;
  }

  of(kind: number) {
    return this.data.infos?.find(({ choukatype }) => choukatype === kind);
  }

  /** Number of summons since an event began. */
  inEvent(kind: number): number {
    const { oaupchoukatimes, oaupchoukatimes2, oaupchoukatimes5 } = this.data;
    const told: Record<number, number | undefined> = {
      [COUNTERS.SPRING]: oaupchoukatimes,
      [COUNTERS.FESTIVAL]: oaupchoukatimes2,
      [COUNTERS.NEW_HERO]: oaupchoukatimes5,
    };
    return told[kind] ?? 0;
  }

  /** Time until the next free summon in ms. */
  untilFree(kind: number): number {
    return Math.max(0, (this.of(kind)?.nextresettime ?? 0) * 1000 - serverNow());
  }

  freeLeft(kind: number): number {
    if (!this.data.infos) return 0;
    const { freeCnt = 0 } = kindOf(kind) ?? {};
    // There is no entry before the first summons.
    const { nextresettime = 0, freetimesused = 0 } = this.of(kind) ?? {};
    const isNewDay = nextresettime > 0 && !this.untilFree(kind);
    return isNewDay ? freeCnt : Math.max(0, freeCnt - freetimesused);
  }

  /** Whether the event's free summons is left. */
  isFirst(kind: number): boolean {
    return !!this.data.infos && !this.of(kind)?.freetimesused;
  }

  /** Number of summons until the best hero is guaranteed; 0 without a guarantee. */
  untilBest(kind: number): number {
    const { reCnt = 0 } = kindOf(kind) ?? {};
    return reCnt && Math.max(1, reCnt - (this.of(kind)?.instime ?? 0));
  }
}
