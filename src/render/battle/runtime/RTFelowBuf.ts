/** A fighter with the icons of all statuses. */

import { Box } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { CardUtils } from '#logic/entity/CardUtils';

export class RTFelowBuf extends Box {
  fighter: RecordCret | undefined;

  protected override showData(fighter: RecordCret | null) {
    this.fighter = fighter ?? undefined;
    if (!fighter) return;
    const isDead = !fighter.curHP;
    this.fillChildren({
      boxGrid: CardUtils.genCard(fighter.templateId, fighter.level),
      listBuffs: { array: isDead ? [] : fighter.getPackageBuff().slice(0, 8) },
      imgDeadTip: { visible: isDead },
    });
    this.getChildByName('boxGrid')!.gray = isDead;
  }
}
