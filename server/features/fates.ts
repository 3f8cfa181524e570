/** Heroes wear fates, which level up by consuming others. Two fully grown ones can be fused. */

import { FunctionID } from '#enmu/FunctionID';
import {
  dueBreakthrough,
  FateCode,
  fatePlaces,
  fateRow,
  foodIn,
  fusedLevel,
  grownLevel,
  isFullyGrown,
  tryFate,
} from '#logic/entity/fates';
import { GetLB } from '#logic/tables/CmnTable';
import type { stItemForFate } from '#netData';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, take } from '../goods';
import { type Hero, heroOf, starsOf } from '../player/heroes';
import { isOpen } from '../player/role';
import { takeOut } from '../singles';
import { addFates, fates, roomForFates } from './fateBag';

/** Error codes of fusing. */
const FusionCode = {
  noFate: 1,
  wrongFates: 2,
  notOpen: 3,
  noRecipe: 4,
  notGrown: 5,
  items: 7,
} as const;
/**
 * Lowest level at which a fate can be fused.
 */
const GROWN = 10;

/** A tester receives these fully grown, ready to be fused. */
const GROWN_UP = [370012, 370016, 370001];
/**
 * Pairs of item and count: 370051_9 stands for nine of 370051.
 */
const FIRST_FATES =
  '370002_1|370003_1|370005_3|370008_1|370010_3|370013_1|370015_1|370020_1|370031_1|370035_1|370051_9|600000_60';

/**
 * refuse doesn't return, so callers get a hero and needn't check again.
 */
function heroFor(player: Player, id: number): Hero {
  if (!isOpen(player, FunctionID.FID_Yunshi)) refuse(FateCode.NOT_OPEN);
  return heroOf(player, id) ?? refuse(FateCode.NO_SUCH_HERO);
}

/**
 * Refuses with the given code if an id isn't in the bag, so each request can report this in its
 * own way.
 */
const fromBag = (player: Player, ids: readonly number[], code: number) =>
  takeOut(fates(player), ids, ({ onlyId }) => onlyId, code);

/**
 * Adds copies with the place reset to 0, while onlyId, level and experience stay. The room isn't
 * checked here: a swap has already taken one fate out of the bag, and taking off checks
 * beforehand.
 */
function putBack(player: Player, worn: readonly stItemForFate[]) {
  fates(player).bag.push(...worn.map((fate) => ({ ...fate, cellIndex: 0 })));
}

/**
 * Reached when a request names no food, hence NOTHING_CHOSEN if no breakthrough is due. The level
 * rises only after both costs are taken.
 */
function breakThrough(player: Player, fate: stItemForFate) {
  const next = dueBreakthrough(fate) ?? refuse(FateCode.NOTHING_CHOSEN);
  take(player, next.costItm, FateCode.TOO_EXPENSIVE);
  take(player, next.costRes, FateCode.TOO_EXPENSIVE);
  fate.level = next.level;
}

export const feature: Feature = {
  newTester(player) {
    give(player, FIRST_FATES);
    for (const id of GROWN_UP) {
      addFates(player, id, 1, { level: GROWN, expVal: fateRow(id, GROWN)!.upExp });
    }
  },

  // The hero must still exist when this runs, because its fates are read from it.
  losesHero(player, id) {
    const hero = heroOf(player, id)!;
    putBack(player, hero.fates ?? []);
    hero.fates = [];
  },

  requests: {
    '3.70': (player, { item64Id, pos, cardonlyid }) => {
      const hero = heroFor(player, cardonlyid);
      const [fate] = fromBag(player, [item64Id], FateCode.NO_SUCH_FATE);
      const worn = hero.fates ?? [];
      const place = fatePlaces().find((one) => one.place === pos);
      // The worn fates still include the one at pos, which is about to be replaced.
      const refusal = tryFate(fateRow(fate.baseId)!, place, { star: starsOf(hero), fates: worn });
      if (refusal) refuse(refusal);
      putBack(
        player,
        worn.filter(({ cellIndex }) => cellIndex === pos),
      );
      // Fates in other places stay as they are. With places 0 and 4 filled, wearing one at 0
      // returns the old one to the bag and keeps that at 4.
      const others = worn.filter(({ cellIndex }) => cellIndex !== pos);
      hero.fates = [...others, { ...fate, cellIndex: pos }];
      return FateCode.DONE;
    },

    '3.71': (player, { cardonlyid, fateonlyid }) => {
      const hero = heroFor(player, cardonlyid);
      const worn = hero.fates ?? [];
      const taken = worn.filter(({ onlyId }) => onlyId === fateonlyid);
      if (!taken.length) refuse(FateCode.NOT_WORN);
      if (roomForFates(player) < 1) refuse(FateCode.BAG_IS_FULL);
      // taken holds the same objects as worn, so comparing by identity is enough.
      hero.fates = worn.filter((fate) => !taken.includes(fate));
      putBack(player, taken);
      return FateCode.DONE;
    },

    /** Feeds other fates to a fate. Without any, it breaks through to the next level. */
    '3.72': (player, { tItem64Id, fItem64Ids, cardonlyid }) => {
      // An id of 0 means that the growing fate lies in the bag. Food comes from the bag in either
      // case.
      const owned = cardonlyid ? heroFor(player, cardonlyid).fates : fates(player).bag;
      const find = () => owned?.find(({ onlyId }) => onlyId === tItem64Id);
      const fate = find() ?? refuse(FateCode.NO_SUCH_FATE);
      // Has to precede fromBag, which would otherwise take the target out as its own food.
      if (fItem64Ids.includes(tItem64Id)) refuse(FateCode.EATS_ITSELF);
      if (isFullyGrown(fate)) refuse(FateCode.FULLY_GROWN);
      if (fItem64Ids.length) {
        const eaten = fromBag(player, fItem64Ids, FateCode.NO_SUCH_FATE);
        fate.expVal += eaten.reduce((sum, one) => sum + foodIn(one), 0);
      } else breakThrough(player, fate);
      // Runs after a breakthrough too, so experience saved up beyond it can count at once.
      fate.level = grownLevel(fate);
      // Each fate eaten counts, and a breakthrough counts as one: three eaten give 3, none gives
      // 1.
      did(player, Deed.GROWTH, Math.max(1, fItem64Ids.length));
      return FateCode.DONE;
    },

    '3.171': answeredBy('3.172', 'thecode', (player, { index, fate1onlyid, fate2onlyid }) => {
      if (!isOpen(player, FunctionID.FID_Yunshironghe)) refuse(FusionCode.notOpen);
      const recipe = GetLB('fateronghe_cp').find(index) ?? refuse(FusionCode.noRecipe);
      const parts = fromBag(player, [fate1onlyid, fate2onlyid], FusionCode.noFate);
      // The two fates may be named in either order, but both ids of the recipe must be present.
      for (const id of [recipe.fateID_1, recipe.fateID_2]) {
        if (!parts.some(({ baseId }) => baseId === id)) refuse(FusionCode.wrongFates);
      }
      if (parts.some(({ level }) => level < GROWN)) refuse(FusionCode.notGrown);
      // Only the first entry of the cost is taken, after the other checks have passed.
      take(player, recipe.fuseStuff.slice(0, 1), FusionCode.items);
      const expVal = parts.reduce((sum, fate) => sum + fate.expVal, 0);
      // The new fate inherits the experience of both, and its level follows from that sum, with 1
      // as the minimum.
      const level = Math.max(1, fusedLevel(recipe.fuseID, expVal));
      return { thecode: 0, newfate: addFates(player, recipe.fuseID, 1, { level, expVal }) };
    }),
  },
};
