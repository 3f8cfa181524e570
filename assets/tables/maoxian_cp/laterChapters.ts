/**
 * The campaign's later stages: how they are called, from which level on they are fought, and what
 * hunting there brings.
 */

import { copper, huntingExperience, stageLevel } from '#balance';
import { chapters, stagesOf } from '../../balance/chapters';

const LAST = 1000;
const LAST_WORDS = 1209001;
/**
 * In `maoxianjiangli_cp`: fewer stones than before, as equipment takes them slowly by now, and
 * fruit for the beasts.
 */
const FINDS = 10_001;
/** In the last chapter, where players then stay: what they still need after a hundred days. */
const LAST_FINDS = 10_002;

export default chapters.flatMap((chapter) =>
  stagesOf(chapter).map(({ stage, insID, name }) => {
    const level = stageLevel(stage);
    const gold = copper(level);
    const finds = chapter === chapters.at(-1) ? LAST_FINDS : FINDS;
    return {
      序号: stage,
      副本编号: insID,
      所属章节: chapter.number,
      挂机经验结算: huntingExperience(stage),
      挂机金币结算: Math.round(gold),
      挂机英雄经验结算: Math.round(gold / 5),
      挂机精力结算: 1,
      挂机阅历结算: 5,
      开启挑战所需时间: 0,
      开启挑战所需等级: Math.round(0.8 * level),
      通关奖励索引: stage,
      挂机奖励索引: finds,
      奖励预览索引: finds,
      地图资源: chapter.ground,
      是否需要备战: 0,
      完成触发引导组: stage === LAST ? LAST_WORDS : 0,
      是否自动关闭: 0,
      战前对话: 0,
      战后对话: 0,
      伤害区间: `${10 + 5 * stage}_${20 + 8 * stage}`,
      副本名称: name,
      章节名称: chapter.name,
    };
  }),
);
