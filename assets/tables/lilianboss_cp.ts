/**
 * The bosses beside the campaign's road, and how much more each minute of hunting brings for the
 * last one beaten.
 */

import { copper, shownIn, stageLevel } from '#balance';
import { powerToBeat } from '#logic/entity/powerToBeat';
import { ROAD_BOSSES } from '../balance/chapters';
import bosses from './guaiwu_cp/trialBosses';

/** Of what a minute's hunting brings at his place on the road. */
const SHARE = 0.04;
/**
 * Every fifth has something more: first what the leader wears, of which he needs one each, then a
 * summons.
 */
const LEADERS_GEAR = [300801, 300802, 300803, 300804];
const SUMMONS = 207012;
const MORE_EVERY = 5;

export default bosses.map((boss, i) => {
  const { 怪物名称, 怪物头像, 展示模型 } = boss;
  const id = i + 1;
  const gold = SHARE * copper(stageLevel(10 * id));
  const [goldEff, cardExpEff] = [gold, gold / 5].map(Math.round);
  const more = id % MORE_EVERY ? 0 : (LEADERS_GEAR[id / MORE_EVERY - 1] ?? SUMMONS);
  return {
    id,
    name: 怪物名称,
    model: 展示模型,
    cp: powerToBeat([shownIn(boss)]),
    // The first waits at the end of his chapter.
    chapterID: i ? 10 * id : 12,
    pic: `head_${怪物头像}.png`,
    desc: ROAD_BOSSES[i]!.words,
    effAdd: `600003_1|701001_${goldEff}|600008_${cardExpEff}`,
    rwd: `701002_20|430031_10${more ? `|${more}_1` : ''}`,
    insID: 5000 + id,
    rwdID: 0,
    expEff: 1,
    goldEff,
    cardExpEff,
    energyEff: 0,
    prestEff: 0,
  };
});
