/** A hero's slot for a unique skill. A tap on an unlocked one opens the selection. */

import { classOf } from '#classes';
import { Box } from '#engine';
import type { JueXue } from '#logic/entity/CardData';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { JueXueSelect } from '../../jueXue/JueXueSelect';
import { JueXueUse } from '../../jueXue/JueXueUse';
import { skillAt } from '../../jueXue/skills';
import { TipMsg } from '../../tips/TipMsg';

export interface SkillPlace {
  pos: number;
  /**
   * Undefined while no skill is in the slot.
   */
  info: (JueXue & { qhLev: number }) | undefined;
  /** The hero needs this many stars. */
  lock: boolean;
  star: number;
}

const OPENS = 100475;
const NEEDS_STARS = 200343;

export class CardSkillBox extends Box {
  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: SkillPlace | null) {
    if (!place) return;
    const { info, lock, star } = place;
    // Falsy for a locked slot even if it holds a skill, so the icon and level stay hidden and the
    // star requirement is shown.
    const worn = !lock && info;
    // Rows are found by skill id, then by level; level 0 reads the row of level 1. Without a row,
    // the name falls back to `opens`.
    const row = worn ? GetLB('jineng_cp').find(info.skillid)?.[info.lev || 1] : undefined;
    const opens = lock ? `${star}${LT(OPENS)}` : '空位';
    this.fillChildren({
      icon: row ? resPath('icon', row.resID) : '',
      imgLock: { visible: lock },
      add: { visible: !lock && !info },
      boxlev: { visible: !!worn, dataSource: { skilllev: `${info?.qhLev ?? ''}` } },
      name: { text: row?.name ?? opens, color: row ? '#5c3b38' : '#8a7060' },
    });
  }

  private tapped() {
    const { pos, info, lock, star } = this.dataSource as SkillPlace;
    if (lock) {
      TipMsg.messageLocal(NEEDS_STARS, [CardUtils.getStarStr(star)]);
      return;
    }
    // The tapped position is stored in the hero's panel before either dialog opens.
    classOf('LayHeroSkill').getMe().pos = pos;
    // Looked up by `qhLev`, the level displayed in the cell, whereas the icon and name come from
    // the row for `lev`.
    const skill = info && skillAt(info.skillid, info.qhLev);
    // This comes before the trial check, so a trial hero's skill can still be viewed; only
    // choosing one for a slot without a skill is refused.
    if (skill) JueXueUse.getMe().open(skill);
    else if (classOf('MgrHeroLay').getMe().chkTryUse) TipMsg.message('试用的伙伴不能更换绝学');
    else JueXueSelect.getMe().open();
  }
}
