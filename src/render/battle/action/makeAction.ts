/** Creates the action object for an entry of the record. */

import { BattleSkillActDefine } from '#enmu/battle';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { FProcMgr } from '../FProcMgr';
import type { FightAction } from '../fightRecord';
import { ActionIdle } from './ActionIdle';
import { ActionLord } from './ActionLord';
import { ActionRpl } from './ActionRpl';
import { ActionSkillDis } from './ActionSkillDis';
import { ActionSkillMelee } from './ActionSkillMelee';
import { ActionSkillMultiMelee } from './ActionSkillMultiMelee';
import { ActionStory } from './ActionStory';
import type { ActionUtils } from './ActionUtils';

type Skill = Row<'jineng_cp'>;

export function makeAction(field: FProcMgr, action: FightAction): ActionUtils {
  if (action.tpl) return new ActionStory(field, action);
  if (action.actiontype === BattleSkillActDefine.BattleSkillActDefine_Replace) {
    return new ActionRpl(field, action);
  }
  if (!action.castskills) return new ActionIdle(field, action);
  const skill = skillOf(field, action) ?? plainSkill(action);
  if (field.lords.has(action.tmpid)) return new ActionLord(field, action, skill);
  if (skill.isRange) return new ActionSkillDis(field, action, skill);
  const type = skill.aoeType ? ActionSkillMultiMelee : ActionSkillMelee;
  return new type(field, action, skill);
}

/**
 * Finds the row of the skill that is cast. Some skins have their own, whose ids start with the
 * skin's number.
 */
export function skillOf(field: FProcMgr, { tmpid, castskills }: FightAction): Skill | undefined {
  if (!castskills?.skillid) return undefined;
  const { skillid, skilllv } = castskills;
  const prefix = field.GetCard(tmpid)?.fashionTpl?.skillIDOff;
  const own = prefix ? rowOf(Number(`${prefix}${skillid}`), skilllv) : undefined;
  return own ?? rowOf(skillid, skilllv);
}

function rowOf(id: number, level: number): Skill | undefined {
  return GetLB('jineng_cp').find(id)?.[level];
}

/** Stand-in for skills without a row: only their results are shown. */
function plainSkill({ castskills }: FightAction): Skill {
  return { id: castskills!.skillid, isRange: 1 } as Skill;
}
