/** Garden: harvests, upgrades soil and seeds as far as it pays off, and plants all free plots. */

import { CaiYuanOpDef as Act } from '#enmu/type';
import { garden as gardenOf } from '../../server/features/garden';
import { type Regular, repeat } from './Regular';

const SEEDS = [5, 3, 2, 1];
/** Better soil takes months to pay off, and better seeds don't ripen before his next visit. */
const SOIL = 3;
const QUALITY = 3;

export function garden(regular: Regular) {
  const own = () => gardenOf(regular.player);
  const ask = (querytype: number, asked: object) => regular.ask('2.78', { querytype, ...asked });
  for (const plot of Object.keys(own().beds).map(Number)) {
    ask(Act.COP_ReqRwd, { parm1: plot });
    repeat(() => own().beds[plot]!.soil < SOIL && ask(Act.COP_GradeLands, { parm1: plot }));
    SEEDS.some((parm1) => {
      const quality = () => own().qualities[parm1] ?? 1;
      repeat(() => quality() < QUALITY && ask(Act.COP_UpSeeds, { parm1 }));
      return ask(Act.COP_SowSeeds, { parm1, parm2: quality(), parm3: plot });
    });
  }
}
