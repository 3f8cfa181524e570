/** The most gifted heroes break their limits, for copies of themselves. They can't be linked to others yet. */

import { goodsIn, SUPERB } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, refuse, resultAs } from '../feature';
import { takeMaterial } from '../material';
import { familyOf, heroOf } from './heroes';
import { measure } from './lineUps';

const BREAK = 2;

const DONE = 0;
const NO_SUCH_WORK = 1;
const NO_SUCH_HERO = 2;
const IS_ORDINARY = 3;
const NO_NEXT_LEVEL = 9;
const LACKS_HEROES = 10;
const CANNOT_BE_GIVEN = 33;
/**
 * Result codes by the reason that keeps a copy from being taken. `locked` is the word that the
 * lock feature answers in `usesHero`.
 */
const inUse = {
  missing: NO_SUCH_HERO,
  leader: 30,
  inLineUp: 22,
  locked: 21,
  inUse: CANNOT_BE_GIVEN,
};

export const feature: Feature = {
  requests: {
    '3.211': resultAs('3.212', (player, { optype, parm1: id, cardoidlist: copies }) => {
      if (optype !== BREAK) refuse(NO_SUCH_WORK);
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      if (GetLB('cards_cp').getDetail(hero.cardid)!.zizhi < SUPERB) refuse(IS_ORDINARY);
      // A hero without breaks has no level stored, so his first one looks for the row of level 1.
      const lev = (hero.nBreakLimitLv ?? 0) + 1;
      const [next] = GetLB('jiexiantupo_cp').getDetail(0, { id: familyOf(hero), lev }, true).list;
      const [cost] = goodsIn(next?.cost ?? '');
      if (!cost) refuse(NO_NEXT_LEVEL);
      // A copy needs the template that the cost names and can't be the hero himself. An id that
      // the player doesn't own fails, too.
      const isFit = (copy: number) => copy !== id && heroOf(player, copy)?.cardid === cost.id;
      if (!copies.every(isFit)) refuse(CANNOT_BE_GIVEN);
      // Counts distinct ids: for a cost of 2, [7, 7] makes one and is refused. So are too many.
      if (new Set(copies).size !== cost.count) refuse(LACKS_HEROES);
      takeMaterial(player, copies, inUse);
      hero.nBreakLimitLv = lev;
      measure(player);
      return { code: DONE, parm1: BREAK, parm2: id };
    }),
  },
};
