/** Heroes gain grades for copper and pills. The maximum grade depends on their stars. */

import { SUPERB } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { Deed, did } from '../deeds';
import { type Feature, refuse } from '../feature';
import { give, take } from '../goods';
import { heroOf, templateOf } from '../player/heroes';

const DONE = 1;
const NO_SUCH_HERO = 2;
const TOO_EXPENSIVE = 3;
const LACKS_ITEMS = 4;
const IS_HIGHEST = 6;
const LACKS_STARS = 10;
const IS_SUPERB = 11;

const FIRST_PILLS = '480021_300|480022_60';

export const feature: Feature = {
  // Testers start with both kinds of pills.
  newTester(player) {
    give(player, FIRST_PILLS);
  },

  requests: {
    '3.32'(player, { heroOnlyId }) {
      const hero = heroOf(player, heroOnlyId) ?? refuse(NO_SUCH_HERO);
      const { star, zizhi } = templateOf(hero);
      // Superb heroes don't buy grades. They take over the grade of a linked partner instead.
      if (zizhi >= SUPERB) refuse(IS_SUPERB);
      // A hero without a grade counts as 0 and next needs the row of grade 1.
      const grade = hero.insqua ?? 0;
      const next = GetLB('herograde_cp').find(grade + 1);
      if (!next) refuse(IS_HIGHEST);
      // The stars are those required by the next grade, not the present one. The refusal carries
      // the present grade along.
      if (star < next.star) refuse(LACKS_STARS, { parm1: grade });
      // Copper and pills are taken separately so that each shortage has its own code.
      take(player, next.costWealth, TOO_EXPENSIVE);
      take(player, next.costItem, LACKS_ITEMS);
      hero.insqua = grade + 1;
      did(player, Deed.GROWTH);
      return DONE;
    },
  },
};
