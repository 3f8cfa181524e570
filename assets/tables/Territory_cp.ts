/** The areas in which towns lie. */

import { five, powerAgainst } from '#balance';
import { areas } from './fightfuben_cp/territories';

/** Who may enter needn't yet be able to win there. */
const SHARE = 0.6;
const UNIT = 10_000;

export default areas.map(({ name, words, level, picture }, at) => ({
  领域编号: at + 1,
  领域名称: name,
  领域描述: words,
  底图: `${picture}.png`,
  所需战力: Math.round((powerAgainst(five(level)) * SHARE) / UNIT) * UNIT,
  所需等级: level,
}));
