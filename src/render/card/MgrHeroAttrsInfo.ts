/** Lists the skills that a hero has or can still learn, with their requirements. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { type SkillAhead, skillsAhead } from './skillsAhead';

const REACHED = '#d0620b';
const TO_COME = '#494949';

export class MgrHeroAttrsInfo extends TipsCmn<Views['heroAttrsInfo'], EntityCard> {
  constructor() {
    super(view('heroAttrsInfo'));
  }

  override InitLay() {
    // These settings are made once for the view, while `Draw` below fills the list from the hero
    // in `m_Data`.
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { shieldAlpha: 0.3, hideSheildTip: true });
    BindLSTip(lay.listSkill, lay.imgTip);
  }

  override Draw() {
    const { listSkill } = this.uiView!;
    listSkill.array = skillsAhead(this.m_Data!).map(rowOf);
    // Goes back to the top, so that a list scrolled down for one hero does not start in the middle
    // for the next.
    listSkill.scrollTo(0);
  }
}

function rowOf({ skill, when, isReached, isMore }: SkillAhead) {
  const { name, resID, effSum } = skill.baseInfo!;
  // One colour serves the name, the condition and the effect. Marks in the effect text have no
  // '#', so it is cut off: for a reached skill, `c:ffffff` becomes `c:d0620b`.
  const color = isReached ? REACHED : TO_COME;
  // Replace the text's own colours, which would hide whether the skill is unlocked.
  const effect = effSum.replace(/c:[0-9a-z]{6}/gi, `c:${color.slice(1)}`);
  // The keys are names of nodes in the row. `light` and `lock` are opposites, so exactly one of
  // them shows.
  return {
    light: { visible: isReached },
    icon: { skin: resPath('icon', resID), gray: !isReached },
    name: { text: `【${name}】${isMore ? '+1' : ''}`, color },
    when: { text: when, color },
    lock: { visible: !isReached },
    effect: StrUtils.FmtHtm(effect, color, 22),
  };
}
