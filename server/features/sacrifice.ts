/** Sacrifices heroes with few stars and refunds what was spent on them. */

import { PRECIOUS, refundOf } from '#logic/entity/sacrifice';
import { type Feature, refuse } from '../feature';
import { handOver } from '../goods';
import { type Codes, takeMaterial } from '../material';
import { heroOf, templateOf } from '../player/heroes';

const DONE = 1;
const MAX_HEROES = 15;

const NO_SUCH_HERO = 2;
const CANNOT_GO = 5;
const codes: Codes = { missing: NO_SUCH_HERO, fights: 4, resonates: 9, inUse: CANNOT_GO };

export const feature: Feature = {
  requests: {
    '3.79'(player, { cardonlyid: asked }) {
      // Repeated ids are dropped, so that no hero is refunded twice.
      const ids = [...new Set(asked)];
      if (!ids.length || ids.length > MAX_HEROES) refuse(CANNOT_GO);
      // Collects what the refund depends on while the heroes still exist. A refusal for one of
      // them ends the request before any is taken.
      const leaving = ids.map((id) => {
        const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
        const { star, canBack } = templateOf(hero);
        if (star >= PRECIOUS || !canBack) refuse(CANNOT_GO);
        return { template: hero.cardid, star, tasks: hero.task ?? 0 };
      });
      // The heroes go first. If this refuses, the refund isn't reached.
      takeMaterial(player, ids, codes);
      handOver(player, refundOf(leaving));
      return DONE;
    },
  },
};
