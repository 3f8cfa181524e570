/** What the server counts of the player's summons: points, totals, and when the next free one comes. */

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
  /** What a summon for points costs. */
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

  /** How often he has summoned in an event since it began; its kind of summons counts for all of it. */
  inEvent(kind: number): number {
    const { oaupchoukatimes2, oaupchoukatimes5 } = this.data;
    const told = { [COUNTERS.FESTIVAL]: oaupchoukatimes2, [COUNTERS.NEW_HERO]: oaupchoukatimes5 };
    return told[kind as keyof typeof told] ?? this.of(kind)?.totalins ?? 0;
  }

  /** Ms until the next free one. */
  untilFree(kind: number): number {
    return Math.max(0, (this.of(kind)?.nextresettime ?? 0) * 1000 - serverNow());
  }

  freeLeft(kind: number): number {
    const { freeCnt = 0 } = kindOf(kind) ?? {};
    const counted = this.of(kind);
    if (!freeCnt || !counted) return 0;
    const isNewDay = counted.nextresettime > 0 && !this.untilFree(kind);
    return isNewDay ? freeCnt : Math.max(0, freeCnt - counted.freetimesused);
  }

  /** So many summons until the best comes for certain; 0 where nothing is promised. */
  untilBest(kind: number): number {
    const { reCnt = 0 } = kindOf(kind) ?? {};
    return reCnt && Math.max(1, reCnt - (this.of(kind)?.instime ?? 0));
  }
}
