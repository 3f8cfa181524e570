/** An assist skill, with the portrait of the hero that has it. */

import { PressBox } from '#customUI/PressBox';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath, smallHead } from '#logic/loader/resTypes';
import type { AssistSkill } from '../LayAssistStageSK';

export class AssistSkillSelBox extends PressBox {
  protected override showData(skill: AssistSkill | null) {
    // An empty cell keeps what it last showed.
    if (!skill) return;
    const { baseInfo, locked, oid } = skill;
    // A skill that no hero has carries no `oid`. The lookup is then skipped and the portrait box
    // hidden.
    const hero = oid ? CardUtils.getCard(oid) : undefined;
    this.fillChildren({
      icon: { skin: resPath('icon', baseInfo.resID), gray: locked },
      name: baseInfo.name,
      boxEtc: { visible: !!hero, dataSource: { icon: hero ? smallHead(hero.Tpl.icon) : '' } },
    });
  }
}
