/** Pills: each raises a random attribute of a hero that can still grow. */

import { firstPillStar, isFull, PILLS_OPEN, pillGrowth, pillItem } from '#logic/entity/pills';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, refuse } from '../feature';
import { give, take } from '../goods';
import { oneOf } from '../luck';
import { heroOf, starsOf } from '../player/heroes';

const DONE = 0;
const NO_PILLS = 1;
const TOO_FEW_STARS = 2;
const NO_SUCH_HERO = 4;
const IS_FULL = 5;
const OTHER = 10;

/** Given at the level that unlocks pills. */
const FIRST = 12;

export const feature: Feature = {
  newTester(player) {
    give(player, [[pillItem(), 200]]);
  },
  levelUp(player) {
    if (role(player).level === PILLS_OPEN) give(player, [[pillItem(), FIRST]]);
  },

  requests: {
    '3.142': answeredBy('3.143', 'thecode', (player, { cardonlyid }) => {
      if (role(player).level < PILLS_OPEN) refuse(OTHER);
      const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
      const star = starsOf(hero);
      if (star < firstPillStar()) refuse(TOO_FEW_STARS);
      // A hero without this list gets an empty one, which both the growth below and the later push
      // rely on.
      hero.danyao ??= [];
      // The entries keep each attribute's key beside its growth, since the key drawn is what gets
      // stored and sent back.
      const growing = [...pillGrowth(hero.danyao, star).entries()].filter(
        ([, one]) => !isFull(one),
      );
      if (!growing.length) refuse(IS_FULL);
      // Paying comes after the other checks, so a hero that is unknown, low in stars or full costs
      // the player no pill.
      take(player, [[pillItem(), 1]], NO_PILLS);

      const [danyaotype] = oneOf(growing);
      const eaten = hero.danyao.find(({ itemid }) => itemid === danyaotype);
      // Pills are counted per attribute: a third one of the same kind turns 2 into 3, while the
      // first adds an entry with 1.
      if (eaten) eaten.itemcount++;
      else hero.danyao.push({ itemid: danyaotype, itemcount: 1 });
      did(player, Deed.GROWTH);
      return { thecode: DONE, danyaotype };
    }),
  },
};
