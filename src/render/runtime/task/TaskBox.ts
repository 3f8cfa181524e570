/**
 * A daily, weekly or permanent task, with its activity points. Watching a video doubles the reward.
 */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { LT } from '#utils/StrUtils';
import type { Goal, GoalGift } from '../../quest/goals';
import { GiftRow } from '../runtime/GiftRow';

/** Placement id of videos that double a reward. */
const VIDEO = 2;

export class TaskBox extends GiftRow {
  override created() {
    super.created();
    this.getChildByName('double')!.on('click', this, this.adClick);
  }

  protected override showData(gift: GoalGift | null) {
    super.showData(gift);
    if (!gift) return;
    const { tpl, hasGet } = gift.goal;
    const points = 'liveless' in tpl ? tpl.liveless : 0;
    const alpha = hasGet ? 0.5 : 1;
    this.fillChildren({
      lamp: { visible: points > 0, alpha },
      liveless: { visible: points > 0, text: `+${points}`, alpha },
      double: { visible: canDouble(gift.goal) },
    });
  }

  private adClick() {
    const { goal }: GoalGift = this.dataSource;
    const seen = handler(this, this.takeDouble, [goal.tpl.index]);
    if (canDouble(goal)) PlatformInterface.getMe().ShowPlatAD(VIDEO, LT(100858), seen);
  }
  private takeDouble(theindex: number) {
    GlobalRef.send2svr('9.11', { useggtime: true, theindex });
  }
}

/** Whether the player can watch a video for the task now. */
export function canDouble({ tpl, type, look, canGet, hasGet }: Goal): boolean {
  const isOffered = !type && !tpl.panelType && !look && canGet && !hasGet;
  return isOffered && PlatformInterface.getMe().CanShowAD && GlobalRef.s_DayTask.TaskLeftCnt > 0;
}
