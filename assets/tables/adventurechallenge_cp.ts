/**
 * The fights on the road of 神秘探险 and what a victory brings, by the highest power that the
 * player ever had.
 */

import { goods } from '#balance';
import { AdventureCell } from '#logic/entity/adventure';
import { adventure, steps } from './fightfuben_cp/adventure';

const [ROSE, FLOWER, ROBE] = [206191, 207068, 450001];
const rewards = {
  // One of them, in turn.
  [AdventureCell.fight]: [ROSE, FLOWER, ROBE].map((id) => goods(10, id)).join('|'),
  [AdventureCell.wall]: goods(20, ROSE),
};

export default ([AdventureCell.fight, AdventureCell.wall] as const).flatMap((kind, at) =>
  steps.map((score, step) => ({
    id: kind * 100 + step + 1,
    score,
    copyid: adventure.instances[at * steps.length + step]!.副本id,
    reward: rewards[kind],
  })),
);
