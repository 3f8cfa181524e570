/** The garden: he takes what is ripe, and sows all free beds as they are. */

import { CaiYuanOpDef as Act } from '#enmu/type';
import { garden as gardenOf } from '../../server/features/garden';
import type { Regular } from './Regular';

const SEEDS = [5, 3, 2, 1];

export function garden(regular: Regular) {
  const plots = Object.keys(gardenOf(regular.player).beds).map(Number);
  for (const plot of plots) {
    regular.ask('2.78', { querytype: Act.COP_ReqRwd, parm1: plot });
    SEEDS.some((parm1) =>
      regular.ask('2.78', { querytype: Act.COP_SowSeeds, parm1, parm2: 1, parm3: plot }),
    );
  }
}
