/**
 * Amulets: heroes wear up to two. They level up by consuming others, break through to a better
 * quality, advance in grade, and can be composed and dismantled.
 */

import { randomInt } from 'node:crypto';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import {
  type AmuletRow,
  amuletRecipe,
  amuletRow,
  attrsAs,
  CHOSEN_AMULET,
  canTakeApart,
  canWear,
  foodIn,
  levelAt,
  mostExperience,
  PLACES,
  POINTS,
  placeRow,
  remainsOf,
  SKILL_BOOK,
  skillLevels,
  skillsAs,
} from '#logic/entity/amulets';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbAmulet, pbAmuletAttr, stBaseItemInfo } from '#netData';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Handler, type Player, refuse } from '../feature';
import { give, handOver, itemsIn, reward, take } from '../goods';
import { oneOf } from '../luck';
import { type Hero, heroes, heroOf, templateOf } from '../player/heroes';
import { wealth } from '../player/wealth';
import { takeOut } from '../singles';
import { addAmulet, amulets, rollSkills } from './amuletBag';
import { recast } from './amuletRecast';

/** The level that unlocks amulets, and the first ones as a gift. */
const OPEN = 40;
/**
 * Entries have the form id_count, and `|` separates goods that are given together: one 390001 and
 * ten 390002.
 */
const FIRST = '390001_1|390002_10';

/** Error codes of wearing and taking off. */
const WearCode = { amulet: 1, hero: 2, place: 3, level: 4, stars: 5 };
const TakeOffCode = { hero: 1, amulet: 2 };

/** Result codes of composing. */
const COMPOSED = 0;
/**
 * Sent when the roll fails. The player still gets one of the recipe's `failItems` then.
 */
const NOTHING_GAINED = 6;
const ComposeCode = { missing: 1, twice: 2, recipe: 3, qualities: 4, cost: 5 };

const TOO_FEW_POINTS = 2;

const ChooseCode = { count: 2, same: 3, cost: 4, skill: 5 };

/** Result codes of raising an amulet. */
const RAISED = 5;
/**
 * `material` covers every problem with the two consumed amulets: a wrong number, the amulet itself
 * among them, one that isn't in the bag, an experience amulet or a different quality.
 */
const BreakthroughCode = { missing: 1, highest: 2, material: 3, cost: 4 };
/**
 * `missing` is used both for the amulet to raise and for food that can't be found, `food` just for
 * an empty list. 5 can't be an error here because `growing` sends it as `RAISED`.
 */
const FeedCode = { missing: 1, food: 3, itself: 4, highest: 6 };
const AdvanceCode = { missing: 1, items: 4, highest: 6, level: 7 };

/** Error code of a recast; `amuletRecast.ts` has the others. */
const NOT_THERE = 2;

const ResolveCode = { missing: 1, remains: 2, count: 4, twice: 5 };

// ---- ownership ----------------------------------------------------------------------------------

const wornBy = ({ amulets: worn = [] }: Hero) => worn;

/** Finds an amulet in the bag or on a hero. */
function ownAmulet(player: Player, id: number, code: number): pbAmulet {
  // Worn amulets are included, so they can be raised without taking them off. The result is the
  // stored object itself, and the growth functions change it in place.
  const all = [...amulets(player).bag, ...heroes(player).all.flatMap(wornBy)];
  return all.find(({ onlyid }) => onlyid === id) ?? refuse(code);
}

/**
 * Searches the bag but not the heroes, so a worn amulet has to be taken off before it can be
 * composed, consumed or dismantled. The caller passes the codes of its own request.
 */
const fromBag = (player: Player, ids: readonly number[], missing: number, twice?: number) =>
  takeOut(amulets(player), ids, ({ onlyid }) => onlyid, missing, twice);

/**
 * Position 0 means that nobody wears the amulet. The bag gets copies, so a reference to the worn
 * object no longer leads to the stored one.
 */
const putBack = (player: Player, taken: readonly pbAmulet[]) =>
  amulets(player).bag.push(...taken.map((one) => ({ ...one, pos: 0 })));

function wear(player: Player, id: number, wearer: number, pos: number) {
  const hero = heroOf(player, wearer) ?? refuse(WearCode.hero);
  const place = placeRow(pos) ?? refuse(WearCode.place);
  const { star: Star } = templateOf(hero);
  // Checked ahead of `canWear`, which gets stars and level together, so that a lack of stars for
  // the place is reported as `stars` and not as `level`.
  if (Star < place.star) refuse(WearCode.stars);
  if (!canWear({ Star, Lev: hero.lev }, pos)) refuse(WearCode.level);
  const [amulet] = fromBag(player, [id], WearCode.amulet);
  const row = amuletRow(amulet.baseid)!;
  if (row.isExp) refuse(WearCode.amulet);
  // A second star limit, this time of the amulet's own row. The earlier one belongs to the place.
  if (Star < row.limit) refuse(WearCode.stars);
  const isReplaced = (one: pbAmulet) => one.pos === pos;
  // Whatever occupies the place returns to the bag. With A in place 1 and B in place 2, putting C
  // in place 2 sends B to the bag and leaves the hero with A and C.
  putBack(player, wornBy(hero).filter(isReplaced));
  const others = wornBy(hero).filter((one) => !isReplaced(one));
  // Assigns a new list because a hero may have none yet: the empty default of `wornBy` isn't
  // attached to the hero, and anything pushed to it would be lost.
  hero.amulets = [...others, { ...amulet, pos }];
}

function takeOff(player: Player, id: number, wearer: number) {
  const hero = heroOf(player, wearer) ?? refuse(TakeOffCode.hero);
  const taken = wornBy(hero).filter(({ onlyid }) => onlyid === id);
  if (!taken.length) refuse(TakeOffCode.amulet);
  // Compares the objects themselves, which works because `taken` was filtered from the same list.
  // The hero's list must be replaced before or together with the return to the bag, or the amulet
  // would exist twice.
  hero.amulets = wornBy(hero).filter((one) => !taken.includes(one));
  putBack(player, taken);
}

// ---- new amulets --------------------------------------------------------------------------------

function compose(player: Player, ids: readonly number[]) {
  const rows = fromBag(player, ids, ComposeCode.missing, ComposeCode.twice).map(rowOf);
  // The first amulet sets the quality that the others must match. An empty list has no first row
  // and is refused as `missing`.
  const quality = rows[0]?.quality ?? refuse(ComposeCode.missing);
  if (rows.some((row) => row.quality !== quality)) refuse(ComposeCode.qualities);
  // The recipe depends on the quality and on how many amulets are put in, so a number without a
  // recipe is refused.
  const recipe = amuletRecipe(quality, rows.length);
  if (!recipe || rows.some(({ isExp }) => isExp)) refuse(ComposeCode.recipe);
  take(player, recipe.cost, ComposeCode.cost);
  // Points are earned for each amulet put in, whether or not the roll succeeds.
  wealth(player)[Value.VCT_AMULETPOINT] += POINTS * rows.length;
  // `randomInt(100)` yields 0 to 99, so a rate of 30 succeeds for 0 to 29, which is 30 percent. A
  // rate of 100 can't fail.
  const isDone = randomInt(100) < recipe.rate;
  // Here `|` separates alternatives, of which one is drawn, unlike in `FIRST`, where all entries
  // are given.
  const goods = oneOf((isDone ? recipe.sucItems : recipe.failItems).split('|'));
  give(player, goods);
  return { code: isDone ? COMPOSED : NOTHING_GAINED, items: itemsIn(goods) };
}

function exchange(player: Player): number {
  const price = GlobalID.getVal(GameValue.amuletPrice);
  const amounts = wealth(player);
  // A balance equal to the price is enough and drops to 0.
  if (amounts[Value.VCT_AMULETPOINT] < price) refuse(TOO_FEW_POINTS);
  amounts[Value.VCT_AMULETPOINT] -= price;
  reward(player, [[GlobalID.getVal(GameValue.amuletOffered), 1]]);
  return 0;
}

/** Creates an amulet with two skills that the player has chosen by row id. */
function choose(player: Player, rows: readonly number[]): pbAmulet {
  // A choice left at 0 or missing means that fewer than two skills were picked.
  if (rows.some((index) => !index)) refuse(ChooseCode.count);
  const ids = rows.map((index) => {
    // The request has row numbers of the table, but the amulet stores the skill's `id`. Rows
    // without `select` can't be chosen, even if they exist.
    const row = GetLB('fuwenskill_cp').find(index);
    return row?.select ? row.id : refuse(ChooseCode.skill);
  });
  // Compares skill ids instead of row numbers, so two rows with the same skill are refused as
  // well.
  if (new Set(ids).size < ids.length) refuse(ChooseCode.same);
  take(player, [[SKILL_BOOK, 1]], ChooseCode.cost);
  const levels = skillLevels(amuletRow(CHOSEN_AMULET)!);
  return addAmulet(
    player,
    CHOSEN_AMULET,
    ids.map((itemid, at) => ({ itemid, itemcount: levels[at]! })),
  );
}

// ---- growth -------------------------------------------------------------------------------------

const rowOf = ({ baseid }: pbAmulet): AmuletRow => amuletRow(baseid)!;

/** Turns an amulet into another kind. Its attributes and skills carry over, pending ones too. */
function transform(
  amulet: pbAmulet,
  row: AmuletRow,
  skillsOf: (set: pbAmuletAttr) => stBaseItemInfo[],
) {
  // Changes the object in place, so the amulet keeps its `onlyid`, experience and position, and
  // stays in the bag or on its hero.
  amulet.baseid = row.id;
  amulet.dattrs = amulet.dattrs.map((set) => ({
    attrs: attrsAs(set.attrs, row),
    attrsPlus: attrsAs(set.attrsPlus, row, PLACES),
    skills: skillsOf(set),
  }));
}

/** Consumes two other amulets of the same quality. */
function breakThrough(player: Player, id: number, material: readonly number[]): pbAmulet {
  const amulet = ownAmulet(player, id, BreakthroughCode.missing);
  const row = rowOf(amulet);
  // An amulet whose `breakId` leads to no row has reached the end of its line.
  const next = amuletRow(row.breakId) ?? refuse(BreakthroughCode.highest);
  if (material.length !== 2 || material.includes(id)) refuse(BreakthroughCode.material);
  const eaten = fromBag(player, material, BreakthroughCode.material).map(rowOf);
  if (eaten.some(({ isExp, quality }) => isExp || quality !== row.quality))
    refuse(BreakthroughCode.material);
  // `upSrcCost` is a single cost whose parts are converted to numbers. The outer brackets make it
  // a list of one, as `take` expects.
  take(player, [row.upSrcCost.map(Number)], BreakthroughCode.cost);
  const room = skillLevels(next).length;
  transform(amulet, next, ({ skills }) => {
    // An empty set, such as a pending one that was never rolled, must stay empty and not gain
    // skills here.
    if (!skills.length) return [];
    const added = rollSkills(next).filter(({ itemid }) =>
      skills.every((one) => one.itemid !== itemid),
    );
    // Old skills come first and are never cut. With two skills, room for three and two new ones
    // rolled, the first new one is added and the other dropped.
    return skillsAs([...skills, ...added].slice(0, Math.max(room, skills.length)), next);
  });
  did(player, Deed.GROWTH);
  return amulet;
}

function feed(player: Player, id: number, food: readonly number[]): pbAmulet {
  const amulet = ownAmulet(player, id, FeedCode.missing);
  if (!food.length) refuse(FeedCode.food);
  if (food.includes(id)) refuse(FeedCode.itself);
  if (amulet.exp >= mostExperience()) refuse(FeedCode.highest);
  const eaten = fromBag(player, food, FeedCode.missing);
  const gained = eaten.reduce((sum, one) => sum + foodIn(one), 0);
  // Experience above the maximum is lost: if 50 are missing, food worth 80 adds 50. The level is
  // derived from the total, so both must change together.
  amulet.exp = Math.min(amulet.exp + gained, mostExperience());
  amulet.lev = levelAt(amulet.exp);
  // Counts one growth per amulet consumed, while a breakthrough or an advance reports a single
  // deed.
  did(player, Deed.GROWTH, food.length);
  return amulet;
}

function advance(player: Player, id: number): pbAmulet {
  const amulet = ownAmulet(player, id, AdvanceCode.missing);
  const row = rowOf(amulet);
  const next = amuletRow(row.upGradeId) ?? refuse(AdvanceCode.highest);
  // The required level is in the row of the next grade, not in the present one.
  if (amulet.lev < next.lev) refuse(AdvanceCode.level);
  take(player, row.upGradeItemCost, AdvanceCode.items);
  // Flags for the first two skills. Further skills have no entry and keep their level.
  const risen = [next.upSkill1, next.upSkill2];
  transform(amulet, next, ({ skills }) =>
    skills.map(({ itemid, itemcount }, at) => {
      const level = itemcount + (risen[at] ? 1 : 0);
      // A skill rises only if the table has a row for the new level. At level 3 with its flag set
      // it becomes 4, or stays at 3 if there is no level 4.
      const isThere = !!GetLB('jineng_cp').getDetail(itemid)?.[level];
      return { itemid, itemcount: isThere ? level : itemcount };
    }),
  );
  did(player, Deed.GROWTH);
  return amulet;
}

/** Handles a request to raise an amulet. The answer has its new state. */
const growing = <Code extends '3.145' | '3.147' | '3.149'>(
  code: Code,
  raise: (player: Player, id: number, material: readonly number[]) => pbAmulet,
): Handler<
  { cardonlyid: number; amuletonlyid: number; resAmuletonlyid?: readonly number[] },
  Code
> =>
  answeredBy(
    code,
    (nRetVal, { cardonlyid, amuletonlyid }) => ({ nRetVal, cardonlyid, amuletonlyid }),
    (player, { cardonlyid, amuletonlyid, resAmuletonlyid = [] }) => {
      const newInfo = raise(player, amuletonlyid, resAmuletonlyid);
      return { nRetVal: RAISED, cardonlyid, amuletonlyid, newInfo };
    },
  );

function resolve(player: Player, ids: readonly number[]) {
  if (!ids.length) refuse(ResolveCode.missing);
  // The limit itself is still allowed.
  if (ids.length > GlobalID.getVal(GameValue.amuletsToResolve)) refuse(ResolveCode.count);
  const taken = fromBag(player, ids, ResolveCode.missing, ResolveCode.twice);
  // One amulet that can't be dismantled refuses the whole request.
  if (!taken.every(({ baseid }) => canTakeApart(baseid))) refuse(ResolveCode.remains);
  handOver(player, remainsOf(taken));
}

export const feature: Feature = {
  newTester(player) {
    give(player, '390001_4|390220_3|390230_3|390310_1|390320_2|390410_1|390420_1|390002_120');
    give(player, '390051_300|390052_5|390053_5|390054_2');
    wealth(player)[Value.VCT_AMULETPOINT] = 920;
  },
  levelUp(player) {
    // Tests for equality, so later levels don't repeat the gift.
    if (role(player).level === OPEN) give(player, FIRST);
  },
  // Must run while the hero still exists. His amulets go to the bag before his list is emptied,
  // since `wornBy` reads that list.
  losesHero(player, id) {
    const hero = heroOf(player, id)!;
    putBack(player, wornBy(hero));
    hero.amulets = [];
  },

  requests: {
    '3.60': answeredBy(
      '3.61',
      (thecode, { amuletonlyid }) => ({ thecode, amuletonlyid }),
      (player, { amuletonlyid, cardonlyid, pos }) => {
        wear(player, amuletonlyid, cardonlyid, pos);
        return { amuletonlyid };
      },
    ),
    '3.77': answeredBy('3.78', 'thecode', (player, { cardonlyid, amuletonlyid }) => {
      takeOff(player, amuletonlyid, cardonlyid);
      return {};
    }),

    '3.83': (player, { amulets: ids }) => compose(player, ids),
    '3.85': (player) => exchange(player),
    '3.150': answeredBy('3.151', 'thecode', (player, { skill1, skill2 }) => ({
      newamulet: choose(player, [skill1, skill2]),
    })),

    '3.87': answeredBy(
      '3.88',
      (thecode, { optype, cardonlyid, amuletonlyid }) => ({
        thecode,
        optype,
        cardonlyid,
        amuletonlyid,
      }),
      (player, query) => {
        const { optype, inbag, cardonlyid, amuletonlyid } = query;
        const target = ownAmulet(player, amuletonlyid, NOT_THERE);
        const told = recast(player, target, query);
        // `told` comes last, so its fields replace those of the same name.
        return { optype, inbag: inbag ? 1 : 0, cardonlyid, amuletonlyid, target, ...told };
      },
    ),

    '3.144': growing('3.145', breakThrough),
    '3.146': growing('3.147', feed),
    '3.148': growing('3.149', advance),

    '3.160': answeredBy('3.160', 'errcode', (player, { delamuletid }) => {
      resolve(player, delamuletid);
      return { delamuletid };
    }),
  },
};
