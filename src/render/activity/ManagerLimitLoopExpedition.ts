/** Gifts for stages of the expedition, in the week in which these bring more. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import type { stLoopEventInfo } from '#netData';
import { AllAct } from './allAct/AllAct';

/** The expedition's type in "13.50". */
const EVENT = 9;

export class ManagerLimitLoopExpedition extends AllAct {
  static override readonly page = '2.25';

  private isRunning = false;

  protected override takes(): Takes {
    return { ...super.takes(), '13.50': this.eventsCame };
  }
  private eventsCame({ info }: stLoopEventInfo) {
    this.isRunning = info.some(({ type }) => type === EVENT);
  }

  /** Above 0 while stages bring more. */
  getExtraNeedCountByExpedition(): number {
    return this.isRunning ? GlobalID.getVal(GameValue.loopExpedition) : 0;
  }
}
