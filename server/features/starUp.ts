/** Heroes gain stars: for copies of themselves, any heroes of a camp and star or items that stand in for those, and goods. */

import { CardCampType } from '#enmu/card';
import {
  type CampCost,
  isSameByCamp,
  type StarRule,
  SUPERB,
  standInsFor,
  starRule,
} from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { type Feature, type Player, refuse } from '../feature';
import { give, take } from '../goods';
import { takeMaterial } from '../material';
import { addHero, type Hero, heroes, heroOf } from './heroes';
import { measure } from './lineUps';

const DONE = 11;
const NO_SUCH_HERO = 1;
const CANNOT = 2;
const LACKS_HEROES = 3;
const LACKS_ITEMS = 5;
const TOO_MANY = 7;
const WRONG_HERO = 8;
const TWICE = 9;
const HIMSELF = 10;
const TOO_FEW_GROWN = 32;
const TOO_EXPENSIVE = 34;
const LEADER_IS_TOO_LOW = 36;
const IS_SUPERB = 40;
const inUse = { missing: NO_SUCH_HERO, leader: 33, inLineUp: 4, locked: 21, inUse: WRONG_HERO };

/** A second one of each hero to begin with, more of the first, and items that stand in for others. */
const FIRST_HERO = 100105;
const MORE_OF_HIM = 4;
const STAND_INS = '440002_20|441002_5|442002_5|443002_5|444002_5|445002_5|446002_5|480013_5';

function ruleFor(player: Player, { cardid }: Hero): StarRule {
  const rule = starRule(cardid);
  if (templateOf(cardid).zizhi >= SUPERB) refuse(IS_SUPERB);
  if (!rule || rule.task.length) refuse(CANNOT);
  const { limitlev, lev } = rule.starTpl;
  if (role(player).level < limitlev) refuse(LEADER_IS_TOO_LOW, { parm1: limitlev });
  const [count = 0, star = 0] = lev.split('_').map(Number);
  const grown = heroes(player).all.filter((hero) => {
    const template = templateOf(hero.cardid);
    return template.star >= star && template.zizhi < SUPERB;
  });
  if (grown.length < count) refuse(TOO_FEW_GROWN, { parm1: star, parm2: count });
  return rule;
}

const templateOf = (id: number) => GetLB('cards_cp').getDetail(id) ?? refuse(CANNOT);

/** The heroes of certain templates: exactly as many as the rule asks for. */
function checkCopies(player: Player, { cost }: StarRule, ids: readonly number[]) {
  const templates = ids.map((id) => (heroOf(player, id) ?? refuse(NO_SUCH_HERO)).cardid);
  for (const { id, count } of cost) {
    const given = templates.filter((template) => template === id).length;
    if (given < count) refuse(LACKS_HEROES);
    if (given > count) refuse(TOO_MANY);
  }
  if (templates.some((template) => !cost.some(({ id }) => id === template))) refuse(WRONG_HERO);
}

const widthOf = ({ camp }: CampCost) => (camp === CardCampType.CardCampType_ALL ? 1 : 0);

type Fits = (cost: CampCost) => boolean;

/** Heroes and items for costs that any hero of a camp and star can fill. */
function checkOthers(
  player: Player,
  rule: StarRule,
  ids: readonly number[],
  items: readonly number[],
) {
  const byHeroes = ids.map((id): Fits => {
    const { camp, star } = templateOf((heroOf(player, id) ?? refuse(NO_SUCH_HERO)).cardid);
    return (cost) => isSameByCamp(camp, cost.camp, star, cost.star);
  });
  const byItems = items.map(
    (item): Fits =>
      (cost) =>
        standInsFor(cost).some(({ id }) => id === item),
  );
  let left = [...byHeroes, ...byItems];
  if (left.some((fits) => !rule.camp.some(fits))) refuse(WRONG_HERO);

  // "Of any camp" comes last, and whoever fits few costs before those who fit many.
  const choice = (fits: Fits) => rule.camp.filter(fits).length;
  left.sort((one, other) => choice(one) - choice(other));
  for (const cost of [...rule.camp].sort((one, other) => widthOf(one) - widthOf(other))) {
    const taken = left.filter((fits) => fits(cost)).slice(0, cost.count);
    if (taken.length < cost.count) refuse(LACKS_HEROES);
    left = left.filter((fits) => !taken.includes(fits));
  }
  if (left.length) refuse(TOO_MANY);
}

export const feature: Feature = {
  newPlayer(player) {
    for (const { cardid } of heroes(player).all.slice(1)) addHero(player, cardid);
    for (let i = 0; i < MORE_OF_HIM; i++) addHero(player, FIRST_HERO);
    give(player, STAND_INS);
  },

  requests: {
    '3.56'(player, { HeroOnlyId: id, Parm1OnlyId: copies, Parm2OnlyId: others, Parm2Item: items }) {
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      const before = hero.cardid;
      const rule = ruleFor(player, hero);
      const material = [...copies, ...others];
      if (material.includes(id)) refuse(HIMSELF);
      if (new Set(material).size < material.length) refuse(TWICE);
      checkCopies(player, rule, copies);
      checkOthers(player, rule, others, items);

      takeMaterial(player, material, inUse);
      take(
        player,
        items.map((item) => [item, 1]),
        LACKS_ITEMS,
      );
      take(player, rule.starTpl.srcCost, LACKS_ITEMS);
      take(player, rule.starTpl.resCost, TOO_EXPENSIVE);
      hero.cardid = rule.starTpl.newID;
      measure(player);
      return { code: DONE, parm1: before };
    },
  },
};
