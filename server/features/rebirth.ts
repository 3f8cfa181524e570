/**
 * Resets heroes: they keep their stars, and what their grades and talents have cost is refunded.
 */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { REBIRTH_PRICE, REBIRTHS_A_DAY, rebirthOf } from '#logic/entity/rollback';
import { type Feature, refuse } from '../feature';
import { give, take } from '../goods';
import { heroOf } from '../player/heroes';
import { wealth } from '../player/wealth';
import { isPlaced } from './crystal';

const DONE = 0;
const NO_SUCH_HERO = 2;
const NONE_LEFT = 4;
const TOO_EXPENSIVE = 5;
const IN_CRYSTAL = 9;
const IS_NEW = 10;

export const feature: Feature = {
  newDay(player) {
    // The limit is counted per day, so it starts again from 0.
    wealth(player)[Value.VCT_REBORN_TIMES] = 0;
  },

  requests: {
    '3.129'(player, { cardonlyid: id }) {
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      // Computed before the hero is changed, because the refund follows from the grades and
      // talents that are reset below. An empty list means that there is nothing to refund.
      const goods = rebirthOf(hero);
      if (!goods.length) refuse(IS_NEW);
      if (isPlaced(player, id)) refuse(IN_CRYSTAL);
      const amounts = wealth(player);
      if (amounts[Value.VCT_REBORN_TIMES] >= REBIRTHS_A_DAY) refuse(NONE_LEFT);
      // Paid after all other checks, so that a refused request costs nothing and does not count
      // towards the day's limit.
      take(player, REBIRTH_PRICE, TOO_EXPENSIVE);
      amounts[Value.VCT_REBORN_TIMES]++;
      Object.assign(hero, { insqua: 0, vtalentid: [], ntalentunlocklev: 0 });
      give(player, goods);
      return DONE;
    },
  },
};
