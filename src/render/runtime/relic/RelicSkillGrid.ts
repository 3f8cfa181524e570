/** A skill on a lord's page: learned skills are coloured, the next one to learn glows. */

import { classOf } from '#classes';
import { Box } from '#engine';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import type { LordSkill } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { skillRow } from '../../role/relic/TipLordSkill';

/** Radius and centre of the round picture, in px. */
const MIDDLE = 52;
/** Ring colours of learned skills, the next one to learn, and later ones. */
const [GOLD, PALE, NIGHT] = ['#ffc45a', '#ffeec4', '#7f8ccf'];

interface Shown {
  data: LordSkill;
  ins: EntityLeadrole;
  isact: boolean;
  /** The previous skill is learned. */
  isNext: boolean;
  tip: boolean;
}

export class RelicSkillGrid extends Box {
  private skill: Shown | null = null;

  created() {
    this.on('click', this, this.clicked);
    this.getChildByName('icon')!.clip = { x: MIDDLE, y: MIDDLE, radius: MIDDLE };
  }

  protected override showData(skill: Shown | null) {
    this.skill = skill;
    if (!skill) return;
    const { data, isact, isNext, tip } = skill;
    const { resID = '', name = '' } = skillRow(data.skillid, data.skilllev) ?? {};
    this.fillChildren({
      icon: { skin: resPath('icon', resID), gray: !isact, alpha: isact || isNext ? 1 : 0.55 },
      cir: { tint: isact ? GOLD : isNext ? PALE : NIGHT },
      glow: { visible: isact || isNext, alpha: isact ? 1 : 0.6 },
      lock: { visible: !isact && !isNext },
      name,
      labpro: isact ? '1/1' : '0/1',
      tip: { visible: tip },
    });
  }

  private clicked() {
    if (!this.skill) return;
    const { data, ins, isact } = this.skill;
    const tpl = skillRow(data.skillid, data.skilllev)!;
    classOf('TipLordSkill').getMe().open({ tpl, data: { ins, data, isact }, hidebtn: true });
  }
}
