/** Sends players their progress in races between cities. Each ranking has its own message. */

import type { Feature, Player } from '../../feature';
import { tells } from '../../news';
import { progressAcross } from './races';

const syncOf = (board: number) => (player: Player) => {
  const { score, taken } = progressAcross(player, board);
  return { thevalue: score, thegot: taken };
};

export const feature: Feature = tells({
  '2.87': syncOf(25),
  '2.96': (player) => ({ num: progressAcross(player, 26).score }),
  '2.103'(player) {
    const { score, taken } = progressAcross(player, 27);
    return { value: score, thegot: taken };
  },
  '2.155': syncOf(47),
  '2.184': syncOf(57),
  '2.185': syncOf(58),
});
