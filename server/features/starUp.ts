/**
 * Raises heroes' stars in exchange for copies of the hero, any heroes of a camp and star or items
 * that replace them, and goods.
 */

import { Purpose } from '#logic/entity/duties';
import { type StarRule, SUPERB, starRule } from '#logic/entity/starRules';
import { Deed, did } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { give } from '../goods';
import { mayGo } from '../material';
import { addHero, type Hero, heroes, heroOf, templateOf } from '../player/heroes';
import { checkGate, payStar } from '../starCosts';

const DONE = 11;
const NO_SUCH_HERO = 1;
const CANNOT = 2;
const IS_SUPERB = 40;

/**
 * For testers: a second copy of each hero, more of the first one, and items that replace heroes.
 */
const FIRST_HERO = 100105;
const MORE_OF_FIRST = 4;
const STAND_INS = '440002_20|441002_5|442002_5|443002_5|444002_5|445002_5|446002_5|480013_5';

function ruleFor(player: Player, hero: Hero): StarRule {
  const rule = starRule(hero.cardid);
  if (templateOf(hero).zizhi >= SUPERB) refuse(IS_SUPERB);
  if (!rule || rule.task.length) refuse(CANNOT);
  mayGo(player, hero.cardonlyid, { missing: NO_SUCH_HERO, inUse: CANNOT }, Purpose.GAIN_STAR);
  checkGate(player, rule.starTpl);
  return rule;
}

export const feature: Feature = {
  newTester(player) {
    for (const { cardid } of heroes(player).all.slice(1)) addHero(player, cardid);
    for (let i = 0; i < MORE_OF_FIRST; i++) addHero(player, FIRST_HERO);
    give(player, STAND_INS);
  },

  requests: {
    '3.56'(player, { HeroOnlyId: id, Parm1OnlyId: copies, Parm2OnlyId: others, Parm2Item: items }) {
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      const before = hero.cardid;
      const rule = ruleFor(player, hero);
      payStar(player, id, rule, { copies, others, items });
      hero.cardid = rule.starTpl.newID;
      did(player, Deed.STAR_UP);
      did(player, Deed.GROWTH);
      return { code: DONE, parm1: before };
    },
  },
};
