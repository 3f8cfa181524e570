/** Details of a monster that fights for the player. Like those of a hero, but without actions. */

import { CardJobDefine } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { StrUtils } from '#utils/StrUtils';
import { LayHeroTuJian } from './codex/LayHeroTuJian';

/**
 * Reuses the codex view of a hero and changes only what differs for a monster.
 */
export class LayMonCard extends LayHeroTuJian {
  constructor() {
    super(false);
  }

  protected override drawHero(monster: EntityCard) {
    // The base class draws first, so that the changes below aren't overwritten by it.
    super.drawHero(monster);
    const {
      btnPrev,
      btnNext,
      btnLegend,
      btnComment,
      boxJewel,
      ziZhiBox,
      labLev,
      labJob,
      listSkill,
    } = this.uiView!;
    for (const part of [btnPrev, btnNext, btnLegend, btnComment, boxJewel]) part.visible = false;
    // Hidden if the strength is zero or missing.
    ziZhiBox.visible = !!monster.strength;
    labLev.text = StrUtils.ToLev(monster.Lev);
    labJob.text = CardJobDefine.nameOf(monster.job);
    // The monster's own skills only fill in when the base class has left the list empty.
    if (!listSkill.array.length) listSkill.array = monster.skills;
  }
}
