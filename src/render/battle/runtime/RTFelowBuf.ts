/** A fighter with the icons of all statuses. */

import { Box } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { CardUtils } from '#logic/entity/CardUtils';

export class RTFelowBuf extends Box {
  fighter: RecordCret | undefined;

  protected override showData(fighter: RecordCret | null) {
    // Set before the check, so that null also clears the previous fighter.
    this.fighter = fighter ?? undefined;
    if (!fighter) return;
    const isDead = !fighter.curHP;
    // At most eight icons are shown. The fallen get an empty list, so the tip below appears for
    // them as well as for living fighters without statuses.
    const statuses = isDead ? [] : fighter.getPackageBuff().slice(0, 8);
    this.fillChildren({
      boxGrid: CardUtils.genCard(fighter.templateId, fighter.level),
      listBuffs: { array: statuses },
      imgDeadTip: { text: isDead ? '已倒下' : '暂无状态', visible: !statuses.length },
    });
    this.getChildByName('boxGrid')!.gray = isDead;
  }
}
