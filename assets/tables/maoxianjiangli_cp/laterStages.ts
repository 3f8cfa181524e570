/**
 * What winning the campaign's stages brings from the 13th on: experience, its points and a piece of
 * equipment, and one more thing at the end of each chapter.
 */

import { stageExperience } from '#balance';
import { chapters } from '../../balance/chapters';

const FIRST = 13;
const CHAPTER = 10;
const LAST = CHAPTER * chapters.at(-1)!.number;

const EQUIPMENT = [300201, 300202, 300203, 300204];

const [SUMMONS, CROWN, HEARTS] = ['207012_1', '206193_1', '207011_2'];
const [CHEST, MANUALS, ELIXIR] = ['400010_1', '480011_3', '480004_1'];
/** For the last stage of a chapter, by its tens digit. */
const CHAPTER_ENDS = [
  ...[SUMMONS, CROWN, HEARTS, CHEST, MANUALS],
  ...[ELIXIR, CROWN, HEARTS, CHEST, MANUALS],
];

export default Array.from({ length: LAST - FIRST + 1 }, (_, i) => {
  const stage = FIRST + i;
  const prizes = [`600003_${stageExperience(stage)}`, '600019_10', `${EQUIPMENT[stage % 4]}_1`];
  if (stage % CHAPTER === 0) prizes.push(CHAPTER_ENDS[(stage / CHAPTER) % CHAPTER_ENDS.length]!);
  return { 通关奖励索引: stage, 奖励预览: prizes.join('|') };
});
