/**
 * What winning the campaign's later stages brings: experience, its points and a piece of equipment.
 */

import { stageExperience } from '#balance';
import { chapters, stagesOf } from '../../balance/chapters';

const EQUIPMENT = [300201, 300202, 300203, 300204];

export default chapters.flatMap(stagesOf).map(({ stage }) => ({
  通关奖励索引: stage,
  奖励预览: `600003_${stageExperience(stage)}|600019_10|${EQUIPMENT[stage % 4]}_1`,
}));
