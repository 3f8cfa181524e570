/**
 * What the silk bags of the expedition hold. Each is a skill for those whom it helps, of the same
 * number and level.
 */

import { bags } from './jineng_cp/expedition';

const ALL = 0;
/** Whom it helps, and how the fight's words call that. */
const WHOM = ['全体', '坦克', '战士', '法师', '辅助', '主角'];

export default bags.map(({ id, name, icon, helps, effect, quality }) => {
  const words = `${helps === ALL ? '全体' : WHOM[helps]}${effect}`;
  return {
    主键: id,
    锦囊ID: id,
    锦囊名称: name,
    技能描述: words,
    大技能描述: words,
    锦囊图标: `${icon}.png`,
    锦囊等级: quality,
    作用目标: helps,
    附带技能: `${id}_1`,
  };
});
