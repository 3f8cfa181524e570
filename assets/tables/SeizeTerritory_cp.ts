/**
 * What towns bring to whoever holds them: copper and experience by the minute, something rare once
 * a day.
 */

import { copper } from '#balance';
import { HOUR } from '#utils/seconds';
import { IN_AREA, levelOf, names, towns } from './fightfuben_cp/territories';

/** Copper and experience of a day are worth so much hunting, in minutes. */
const WORTH = 1;
const MINUTES = 24 * 60;
const [COPPER, EXPERIENCE] = [1, 8];
const RARE = ['480031_1', '480002_1'];

export default names.map((name, at) => {
  const town = at + 1;
  const each = (WORTH * copper(levelOf(town))) / MINUTES;
  const rare = RARE[at % RARE.length]!;
  return {
    领地编号: town,
    领域编号: Math.ceil(town / IN_AREA),
    领地位置: (at % IN_AREA) + 1,
    副本编号: towns.instances[at]!.副本id,
    领地名称: name,
    怪物战力: towns.power(town),
    挂机资源结算: `${COPPER}_${Math.round(2 * each)}|${EXPERIENCE}_${Math.max(1, Math.round(each))}`,
    挂机道具奖励: rare,
    挂机时间上限: 12 * HOUR,
    期望挂机道具奖励: rare,
  };
});
