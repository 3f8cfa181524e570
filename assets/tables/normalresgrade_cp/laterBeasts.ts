/** What the beasts' later grades and levels take. */

import { GRADE_PRICE, laterGrades, laterLevels, stepFrom } from '../../balance/beasts';

const [GRADE, LEVEL] = [5, 6];

/** From each step to the next; the last leads nowhere. */
const stepsOf = (line: number, reached: readonly number[], price: (from: number) => string) =>
  [reached[0]! - 1, ...reached].map((from, i) => ({
    资源线类型: line,
    等级: from,
    参数: 0,
    消耗类型: 1,
    增加经验: 0,
    最大经验: 0,
    消耗资源: '',
    消耗道具: i < reached.length ? price(from) : '',
  }));

export default [
  ...stepsOf(GRADE, laterGrades, () => GRADE_PRICE),
  ...stepsOf(LEVEL, laterLevels, stepFrom),
];
