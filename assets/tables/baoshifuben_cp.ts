/**
 * The stages of the gem mine: who may fight there, what they bring, and how strong one has to be
 * for each.
 */

import { powerAgainstRows } from '#balance';
import { ANYBODY, STAGES_A_CHAPTER } from '#logic/entity/gemDungeon';
import { mine } from './fightfuben_cp/gemDungeon';
import guards from './guaiwu_cp/gemDungeon';
import lineUps from './shuaguai_cp/gemDungeon';

const condition = (at: 1 | 2, kind = ANYBODY, compare = 0, count = 0) => ({
  [`条件${at}`]: kind,
  [`条件${at}判断`]: compare,
  [`条件${at}参数`]: count,
});
const ANY = { ...condition(1), ...condition(2) };
/** By the stage's place in its chapter. */
const SPECIAL: Record<number, object> = {
  4: { ...condition(1, 9, 2, 1), 展示条件1: '至少1名辅助' },
  5: {
    ...condition(1, 8, 2, 1),
    ...condition(2, 6, 1, 2),
    展示条件1: '至少1名法师',
    展示条件2: '至多2名坦克',
  },
};

/** Up to these chapters, and for a whole one. */
const GEMS: [chapter: number, first: string, whole: string][] = [
  [5, '350001_1|350101_1', '350002_1|350102_1'],
  [10, '350002_1|350101_1', '350002_1|350102_1'],
  [20, '350002_1|350102_1', '350003_1|350103_1'],
];

export default mine.map(({ index, chapter, at, name, insID }) => {
  const [, first, whole] = GEMS.find(([last]) => chapter <= last)!;
  const isLast = at === STAGES_A_CHAPTER;
  return {
    主键: index,
    章节: chapter,
    副本id: insID,
    ...ANY,
    展示条件1: '',
    展示条件2: '',
    ...SPECIAL[at],
    推荐战力: powerAgainstRows(guards, lineUps, `${insID}`),
    关卡: `${chapter}-${at}`,
    关卡名称: name,
    是否BOSS: Number(isLast),
    首通奖励: first,
    章节名称: name,
    章节奖励: isLast ? `${whole}|206087_1|701002_20` : '',
  };
});
