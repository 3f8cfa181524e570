/**
 * Star upgrades with spare heroes and stand-in items, including those bought with surplus pills.
 */

import { CardFormatDefine } from '#enmu/card';
import { priceOf } from '#logic/entity/mall';
import { riseSkills, tasksDone } from '#logic/entity/rise';
import {
  costsOfTask,
  gateOf,
  isSameByCamp,
  type StarCosts,
  SUPERB,
  standInsFor,
  starRule,
} from '#logic/entity/starRules';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { summed } from '#utils/pairs';
import { role } from '../../server/core/accounts';
import { countOf } from '../../server/goods';
import { familyOf, type Hero, heroes, heroOf, starsOf } from '../../server/player/heroes';
import { IN_TOWNS, idsInLineUp, onlyAssists } from '../../server/player/lineUps';
import { leaveHall, leaveService } from './growth';
import { type Regular, repeat } from './Regular';
import { bestLord, PLACES, risers, rowOf, SHAPE, team } from './summon';

const PILLS = 480021;
/** Shop type of the camp exchange. */
const CAMPS = 10;
/** Fragments per hero. */
const PIECES = 50;
/** Star limit for heroes outside the team, who serve as material. */
const MATERIAL = 5;
/** Type of the thunder fight. */
const THUNDER = 29;

export function stars(regular: Regular) {
  // Once a day, heroes with other duties return to be available.
  if (regular.isFirstRound) {
    leaveHall(regular);
    leaveService(regular);
  }
  repeat(() => {
    const spare = spareHeroes(regular);
    const others = spare.filter((hero) => starsOf(hero) < mostOf(regular, hero, spare));
    return [...risers(regular), ...others].some((hero) => rise(regular, hero, spare));
  });
  for (const hero of risers(regular)) learn(regular, hero);
  repeat(() => buyForNext(regular));
}

/**
 * Star limit for a hero outside the team. High stars require several other heroes with some stars,
 * so the best spare hero is raised to that level if there are too few.
 */
function mostOf(regular: Regular, hero: Hero, spare: readonly Hero[]): number {
  const wanted = Math.max(...risers(regular).map((one) => gateFor(regular, one)?.stars ?? 0));
  const best = Math.max(...spare.map(starsOf).filter((stars) => stars < wanted));
  return starsOf(hero) === best ? Math.max(MATERIAL, wanted) : MATERIAL;
}

/** The unmet requirement of a hero's next star. */
function gateFor({ player }: Regular, hero: Hero) {
  const rule = starRule(hero.cardid);
  const rising = heroes(player).all.filter((one) => rowOf(one).zizhi < SUPERB);
  const heroesFrom = (least: number) => rising.filter((one) => starsOf(one) >= least).length;
  return rule && gateOf(rule.starTpl, role(player).level, heroesFrom);
}

/** Learns the latest ascension skill. */
function learn(regular: Regular, hero: Hero) {
  const skill = riseSkills(hero).findLast(({ isOpen }) => isOpen);
  if (!skill || skill.id === hero.immortskillid) return;
  const { id: immortskillid, level: immortskilllev } = skill;
  regular.ask('3.181', { cardonlyid: hero.cardonlyid, immortskillid, immortskilllev });
}

/**
 * Heroes outside the team, useless ones first and copies of team members last. Excludes those who
 * can't leave their duty, such as links and the last guard of a town.
 */
function spareHeroes(regular: Regular): Hero[] {
  const { player } = regular;
  const fighters = [...team(regular), ...risers(regular)];
  const families = fighters.map(familyOf);
  const dutiesOf = ({ cardonlyid }: Hero) => player.world.features.dutiesOf(player, cardonlyid);
  const keepers = IN_TOWNS.map((town) => idsInLineUp(player, town));
  const keepsAlone = ({ cardonlyid }: Hero) =>
    keepers.some((ids) => ids.length === 1 && ids[0] === cardonlyid);
  const uses = (hero: Hero) =>
    Number(families.includes(familyOf(hero))) * 2 + Number(dutiesOf(hero).length > 0);
  return heroes(player)
    .all.filter((hero) => !fighters.includes(hero) && !onlyAssists(hero))
    .filter((hero) => dutiesOf(hero).every((duty) => duty === 'fights') && !keepsAlone(hero))
    .sort((one, other) => uses(one) - uses(other));
}

// ---- costs --------------------------------------------------------------------------------------

/** Costs of the next star, one entry per task; undefined if it isn't available. */
function stepsOf(regular: Regular, hero: Hero): StarCosts[] | undefined {
  const rule = starRule(hero.cardid);
  if (!rule || rule.cardTpl.zizhi >= SUPERB || gateFor(regular, hero)) return undefined;
  if (!rule.task.length) return [rule];
  const left = rule.task.slice(tasksDone(hero.task));
  return left.map((task) => costsOfTask(GetLB('gradestartask_cp').getDetail(task)!));
}

/** Selects material for these steps, and lists what is missing. */
function choose(
  { player }: Regular,
  hero: Hero,
  steps: readonly StarCosts[],
  spare: readonly Hero[],
) {
  const left = spare.filter((one) => one !== hero);
  const take = (count: number, isFit: (one: Hero) => boolean) => {
    const taken = left.filter(isFit).slice(0, count);
    for (const one of taken) left.splice(left.indexOf(one), 1);
    return taken.map(({ cardonlyid }) => cardonlyid);
  };
  const lacks: Lack[] = [];
  const copies = steps
    .flatMap(({ cost }) => cost)
    .flatMap(({ id, count }) => {
      const taken = take(count, ({ cardid }) => cardid === id);
      if (taken.length < count) lacks.push({ template: id, count: count - taken.length });
      return taken;
    });
  const items: number[] = [];
  const others = steps
    .flatMap(({ camp }) => camp)
    .flatMap(({ camp, star, count }) => {
      const taken = take(count, (one) =>
        isSameByCamp(rowOf(one).camp, camp, rowOf(one).star, star),
      );
      const masks = standInsFor({ camp, star }).flatMap(({ id }) =>
        Array<number>(countOf(player, id) - items.filter((one) => one === id).length).fill(id),
      );
      const worn = masks.slice(0, count - taken.length);
      items.push(...worn);
      const missing = count - taken.length - worn.length;
      if (missing) lacks.push({ camp, star, count: missing });
      return taken;
    });
  return { copies, others, items, lacks };
}

/** Only starts if everything is available, or several heroes would block each other. */
function rise(regular: Regular, hero: Hero, spare: readonly Hero[]): boolean {
  const { player } = regular;
  const steps = stepsOf(regular, hero);
  if (!steps) return false;
  const { copies, lacks } = choose(regular, hero, steps, spare);
  if (lacks.length) return false;
  const goods = summed(steps.flatMap(({ srcCost }) => srcCost.map(({ id, count }) => [id, count])));
  if (goods.some(([id, count]) => countOf(player, id) < count)) return false;
  const { task: tasks } = starRule(hero.cardid)!;
  const hasPaid = steps.every((step) =>
    pay(regular, hero, step, copies, tasks[tasksDone(hero.task)]),
  );
  return hasPaid && (!tasks.length || standUp(regular, hero));
}

/** Pays for a star or task. `kept` are copies reserved for later tasks. */
function pay(
  regular: Regular,
  { cardonlyid }: Hero,
  step: StarCosts,
  kept: readonly number[],
  taskID = 0,
): boolean {
  const { player } = regular;
  const hero = heroOf(player, cardonlyid)!;
  const spare = spareHeroes(regular).filter(
    (one) => step.cost.length || !kept.includes(one.cardonlyid),
  );
  const { copies, others, items } = choose(regular, hero, [step], spare);
  for (const id of [...copies, ...others]) {
    if (player.world.features.dutiesOf(player, id).length) regular.ask('7.8', { cardonlyid: id });
  }
  const given = { Parm1OnlyId: copies, Parm2OnlyId: others, Parm2Item: items };
  if (!taskID) return regular.ask('3.56', { HeroOnlyId: cardonlyid, ...given });
  const { ids = [], count = 0 } = step.pool ?? {};
  const pool = ids.flatMap((id) => Array<number>(countOf(player, id)).fill(id)).slice(0, count);
  return regular.ask('3.55', { taskID, onlyID: cardonlyid, ...given, Parm3Item: pool });
}

/** Fights the thunder with his best companion. */
function standUp(regular: Regular, hero: Hero): boolean {
  const { cardonlyid, cardid } = hero;
  const friends = team(regular).filter((one) => one !== hero);
  const [friend] = friends.sort((one, other) => starsOf(other) - starsOf(one));
  regular.ask('7.2', {
    ftype: CardFormatDefine.CardFormatDefine_TEMP_FEISHENG,
    cardids: [hero, friend!].map((one, i) => ({
      cardonlyid: one.cardonlyid,
      postype: PLACES[i]!,
    })),
    zhenxingindex: SHAPE,
    godweaponindex: bestLord(regular),
  });
  regular.ask('7.22', { cardonlyid });
  regular.ask('7.12', { fighttype: THUNDER });
  return heroes(regular.player).all.some(
    (one) => one.cardonlyid === cardonlyid && one.cardid !== cardid,
  );
}

// ---- buying material with pills -----------------------------------------------------------------

/** Missing heroes by template, or by camp and stars. */
type Lack = { count: number } & ({ template: number } | { camp: number; star: number });

type Goods = ReturnType<typeof exchanged>[number];
const exchanged = () =>
  CmnTable.GetLBList('shangcheng_cp').filter(
    (row) => row.type === CAMPS && priceOf(row).id === PILLS,
  );

/** Price in pills of filling a lack with these goods; undefined if they don't fit. */
function priceFor(lack: Lack, goods: Goods): number | undefined {
  const price = priceOf(goods).count;
  if ('camp' in lack) {
    return standInsFor(lack).some(({ id }) => id === goods.dwBaseId) ? price : undefined;
  }
  const pieces = GetLB('suipian_cp').find(goods.dwBaseId)?.products?.[0]?.first;
  const template = pieces ?? CmnTable.GetItemLB(goods.dwBaseId)?.cardID;
  if (!template || Math.floor(template / 100) !== Math.floor(lack.template / 100)) return undefined;
  // A hero born with one star less needs two copies and another of his camp.
  const each = 2 ** (lack.template - template);
  return each * (pieces ? (PIECES / goods.dwCount) * price : price);
}

const waysTo = (lack: Lack) =>
  exchanged()
    .flatMap((goods) => ({ goods, price: priceFor(lack, goods) ?? [] }))
    .filter((way): way is { goods: Goods; price: number } => typeof way.price === 'number')
    .sort((one, other) => one.price - other.price);

/**
 * Buys material for the team member who lacks least, or for another when this week's goods are sold
 * out. A guided player buys whatever he can afford.
 */
function buyForNext(regular: Regular): boolean {
  const spare = spareHeroes(regular);
  const plans = risers(regular).flatMap((hero) => {
    const steps = stepsOf(regular, hero) ?? [];
    const { lacks } = choose(regular, hero, steps, spare);
    const ways = lacks.map((lack) => ({ count: lack.count, goods: waysTo(lack) }));
    const price = ways.reduce(
      (sum, { count, goods }) => sum + count * (goods[0]?.price ?? Number.POSITIVE_INFINITY),
      0,
    );
    return Number.isFinite(price) ? { price, goods: ways.flatMap((way) => way.goods) } : [];
  });
  for (const { goods } of plans.sort((one, other) => one.price - other.price)) {
    for (const { goods: thing } of goods) {
      if (countOf(regular.player, PILLS) < priceOf(thing).count) {
        if (regular.isLed) continue;
        return false;
      }
      if (regular.ask('4.19', { dwGoodsID: thing.id, nCount: 1 })) return true;
    }
  }
  return false;
}
