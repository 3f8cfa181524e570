/**
 * Checks and charges the cost of a hero's next star or star task: other heroes, and items that can
 * replace them.
 */

import { CardCampType } from '#enmu/card';
import {
  type CampCost,
  gateOf,
  isSameByCamp,
  type StarCosts,
  type StarRule,
  SUPERB,
  standInsFor,
} from '#logic/entity/starRules';
import { role } from './core/accounts';
import { type Player, refuse } from './feature';
import { take } from './goods';
import { type Codes, takeMaterial } from './material';
import { heroes, heroOf, starsOf, templateOf } from './player/heroes';

const NO_SUCH_HERO = 1;
const LACKS_HEROES = 3;
const LACKS_ITEMS = 5;
const TOO_MANY = 7;
const WRONG_HERO = 8;
const TWICE = 9;
const HIMSELF = 10;
const TOO_FEW_GROWN = 32;
const TOO_EXPENSIVE = 34;
const LEADER_IS_TOO_LOW = 36;
const inUse: Codes = {
  missing: NO_SUCH_HERO,
  leads: 33,
  fights: 4,
  locked: 21,
  enshrined: 37,
  inUse: WRONG_HERO,
};

/** Some stars require a player level or a number of other heroes with many stars. */
export function checkGate(player: Player, star: StarRule['starTpl']) {
  const rising = heroes(player).all.filter((hero) => templateOf(hero).zizhi < SUPERB);
  const heroesFrom = (stars: number) => rising.filter((hero) => starsOf(hero) >= stars).length;
  const gate = gateOf(star, role(player).level, heroesFrom);
  if (gate?.level) refuse(LEADER_IS_TOO_LOW, { parm1: gate.level });
  if (gate) refuse(TOO_FEW_GROWN, { parm1: gate.stars, parm2: gate.count });
}

/**
 * What the player gives up: ids of copies of a certain hero, of other heroes, and of items that
 * replace those.
 */
interface Offered {
  copies: readonly number[];
  others: readonly number[];
  items: readonly number[];
}

/** Charges the full cost for one of the player's heroes. */
export function payStar(player: Player, hero: number, costs: StarCosts, offered: Offered) {
  const { copies, others, items } = offered;
  const material = [...copies, ...others];
  if (material.includes(hero)) refuse(HIMSELF);
  if (new Set(material).size < material.length) refuse(TWICE);
  checkCopies(player, costs, copies);
  checkOthers(player, costs, others, items);

  takeMaterial(player, material, inUse);
  const pieces = items.map((item) => [item, 1] as const);
  const goods = costs.srcCost.map(({ id, count }) => [id, count] as const);
  const resources = costs.resCost.map(({ id, count }) => [id, count] as const);
  take(player, [...pieces, ...goods], LACKS_ITEMS);
  take(player, resources, TOO_EXPENSIVE);
}

/** Checks the heroes of certain templates, of which exactly the required number must be given. */
function checkCopies(player: Player, { cost }: StarCosts, ids: readonly number[]) {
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

/** Matches heroes and items with costs that any hero of a camp and star count can fill. */
function checkOthers(
  player: Player,
  { camp: costs }: StarCosts,
  ids: readonly number[],
  items: readonly number[],
) {
  const byHeroes = ids.map((id): Fits => {
    const { camp, star } = templateOf(heroOf(player, id) ?? refuse(NO_SUCH_HERO));
    return (cost) => isSameByCamp(camp, cost.camp, star, cost.star);
  });
  const byItems = items.map(
    (item): Fits =>
      (cost) =>
        standInsFor(cost).some(({ id }) => id === item),
  );
  let left = [...byHeroes, ...byItems];
  if (left.some((fits) => !costs.some(fits))) refuse(WRONG_HERO);

  // Greedy matching: specific costs first, "any camp" last, and within each the offers that fit the
  // fewest costs.
  const choice = (fits: Fits) => costs.filter(fits).length;
  left.sort((one, other) => choice(one) - choice(other));
  for (const cost of [...costs].sort((one, other) => widthOf(one) - widthOf(other))) {
    const taken = left.filter((fits) => fits(cost)).slice(0, cost.count);
    if (taken.length < cost.count) refuse(LACKS_HEROES);
    left = left.filter((fits) => !taken.includes(fits));
  }
  if (left.length) refuse(TOO_MANY);
}
