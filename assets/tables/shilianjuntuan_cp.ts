/** The guild trial: the same six stages in each difficulty. */

import { goods } from '#balance';
import { DIFFICULTIES, GUILD_STAGES, instanceOf } from './fightfuben_cp/heroTrial';
import { lead } from './shilianins_cp';

const GUILD_POINTS = 6;
/**
 * What a stage brings in each difficulty, in m; whoever wins a higher one first has those below,
 * too.
 */
const WORTH = 2.5;
const STARS = 7;

export default DIFFICULTIES.flatMap((lev, at) =>
  GUILD_STAGES.map((txt, stage) => {
    const index = at * GUILD_STAGES.length + stage + 1;
    return {
      index,
      lev,
      stage: stage + 1,
      fightId: instanceOf.guild(index),
      txt,
      rwd: goods(WORTH, GUILD_POINTS),
      preCard: lead(STARS),
      helpCard: '0',
      pCard: '',
    };
  }),
);
