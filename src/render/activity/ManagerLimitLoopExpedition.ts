/** Gifts for expedition stages during the week of increased rewards. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import type { stLoopEventInfo } from '#netData';
import { AllAct } from './allAct/AllAct';

/** Type of this event in "13.50". */
const EVENT = 9;

export class ManagerLimitLoopExpedition extends AllAct {
  static override readonly page = { group: Group.AD_LIMIT, kind: Kind.AC_Xunlong };

  private isRunning = false;
  /** Completed stages during the event. */
  private stages = 0;

  protected override takes(): Takes {
    return { ...super.takes(), '13.50': this.eventsCame };
  }
  private eventsCame({ info }: stLoopEventInfo) {
    const event = info.find(({ type }) => type === EVENT);
    this.isRunning = !!event;
    this.stages = event?.num ?? 0;
    this.refresh();
  }
  override get rewards() {
    return super.rewards.map((one) => ({ ...one, count: this.stages }));
  }

  /** Extra rewards per stage, or 0 if the event isn't running. */
  getExtraNeedCountByExpedition(): number {
    return this.isRunning ? GlobalID.getVal(GameValue.loopExpedition) : 0;
  }
}
