/**
 * The library of unique skills: players learn and strengthen them for all heroes, and each hero
 * wears some.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import {
  levelIn,
  levelsIn,
  libraryAttrs,
  placesForSkills,
  skillsWorn,
  stepOf,
  wornAttrs,
} from '#logic/entity/uniqueSkills';
import type { stBaseItemInfo } from '#netData';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, take } from '../goods';
import { type Hero, heroes, heroOf, starsOf } from '../player/heroes';
import { isOpen, opensAt } from '../player/role';

/** Error codes of learning. */
const IS_LEARNED = 1;
/**
 * Strengthening answers with this code and with `NOT_OPEN` as well, so its own codes must stay
 * clear of 2 and 4.
 */
const TOO_EXPENSIVE = 2;
const NO_SUCH_SKILL = 3;
const NOT_OPEN = 4;
const LEVEL_TOO_LOW = 5;

/** Error codes of strengthening. */
const IS_NOT_LEARNED = 1;
const IS_HIGHEST = 3;
const LEADER_TOO_LOW = 11;

/** Error codes of wearing. */
const ResultCode = { noHero: 1, noSkill: 2, wearsIt: 3, notOpen: 5, wrongPlace: 11 };

/** The price of the first skill, given at the level that unlocks the library. */
const FIRST = '480011_9';

/**
 * In each entry `itemid` is the skill and `itemcount` its level. A skill that isn't learned has no
 * entry.
 */
export const library = ofPlayer(
  'uniqueSkills',
  { learned: [] as stBaseItemInfo[] },
  (player, { learned }) => player.send('3.38', { jjinfos: learned }),
);

/**
 * Adds a skill at level 1. All conditions are checked before the price is taken, and the entry is
 * added last.
 */
function learn(player: Player, skill: number) {
  const { learned } = library(player);
  // Row 0 of a skill holds the price of reaching level 1. A skill without that row doesn't exist.
  const step = stepOf(skill, 0) ?? refuse(NO_SUCH_SKILL);
  if (!isOpen(player, FunctionID.FuncID_JJ)) refuse(NOT_OPEN);
  if (levelIn(learned, skill)) refuse(IS_LEARNED);
  // The level that the player needs stands in the row of the level to be gained, unlike the price.
  // The refusal sends it along as `parm1`.
  const { needLeaderLv } = stepOf(skill, 1)!;
  if (role(player).level < needLeaderLv) refuse(LEVEL_TOO_LOW, { parm1: needLeaderLv });
  take(player, step.itemCost, TOO_EXPENSIVE);
  learned.push({ itemid: skill, itemcount: 1 });
  did(player, Deed.GROWTH);
}

function strengthen(player: Player, skill: number) {
  const known = library(player).learned.find(({ itemid }) => itemid === skill);
  if (!isOpen(player, FunctionID.FuncID_JJ)) refuse(NOT_OPEN);
  if (!known) return refuse(IS_NOT_LEARNED);
  // No row for the next level means that the skill is at its highest.
  const next = stepOf(skill, known.itemcount + 1) ?? refuse(IS_HIGHEST);
  if (role(player).level < next.needLeaderLv) refuse(LEADER_TOO_LOW);
  // The price is in the row of the present level: going from 2 to 3 costs `itemCost` of row 2 but
  // asks for `needLeaderLv` of row 3.
  take(player, stepOf(skill, known.itemcount)!.itemCost, TOO_EXPENSIVE);
  known.itemcount++;
  did(player, Deed.GROWTH);
}

function hasSlot(hero: Hero, pos: number): boolean {
  // The position comes from the client, so it may lie outside the table; such a slot counts as
  // missing.
  const place = placesForSkills()[pos];
  return !!place && starsOf(hero) >= place.star;
}

/** Removes skills from heroes that no longer have the stars for the slot. */
function takeBack(player: Player) {
  for (const hero of heroes(player).all) {
    const kept = hero.juexue?.filter(({ pos }) => hasSlot(hero, pos));
    // Assigned only if a skill was dropped, so heroes who keep everything aren't written to.
    if (kept && kept.length < hero.juexue!.length) hero.juexue = kept;
  }
}

/** Puts a skill into a slot; 0 empties it. */
function wear(player: Player, id: number, skill: number, pos: number) {
  const hero = heroOf(player, id) ?? refuse(ResultCode.noHero);
  if (!isOpen(player, FunctionID.FuncID_JJ)) refuse(ResultCode.notOpen);
  // Emptying skips this check, so a slot can be cleared even if the hero lacks the stars for it.
  if (skill && !hasSlot(hero, pos)) refuse(ResultCode.wrongPlace);
  // Leaves out whatever is in this slot, so a new skill replaces it. With A in slot 0 and B in
  // slot 1, putting C into slot 0 gives B and C, while putting B there is refused, as it is still
  // worn in slot 1.
  const others = (hero.juexue ?? []).filter((worn) => worn.pos !== pos);
  if (skill && !levelIn(library(player).learned, skill)) refuse(ResultCode.noSkill);
  if (others.some(({ skillid }) => skillid === skill)) refuse(ResultCode.wearsIt);
  hero.juexue = skill ? [...others, { skillid: skill, pos }] : others;
}

/** Teaches skills to a resident, whose heroes wear as many as they have slots for. */
export function teachSkills(resident: Player, skills: readonly number[], itemcount: number) {
  library(resident).learned = skills.map((itemid) => ({ itemid, itemcount }));
  for (const hero of heroes(resident).all) {
    // The index in the list doubles as the slot: a hero with stars for slots 0 and 1 wears the
    // first two of three skills.
    const worn = skills.filter((_, pos) => hasSlot(hero, pos));
    hero.juexue = worn.map((skillid, pos) => ({ skillid, pos }));
  }
}

export const feature: Feature = {
  newTester(player) {
    give(player, '480011_300');
    // Gives the four skills the levels 4, 3, 2 and 1.
    library(player).learned = [20001, 20002, 20003, 20004].map((itemid, i) => ({
      itemid,
      itemcount: 4 - i,
    }));
  },
  served: takeBack,
  levelUp(player) {
    // Compares for equality, so that later levels don't give the books again.
    if (role(player).level === opensAt(FunctionID.FuncID_JJ)) give(player, FIRST);
  },

  // What is learned strengthens every hero, while the second part depends on what this hero wears.
  // A hero who never wore a skill has no list and counts as wearing none.
  grown: (player, { juexue = [] }) => {
    const { learned } = library(player);
    const gains = [...libraryAttrs(learned), ...wornAttrs(juexue, learned)];
    return { gains, skills: skillsWorn(juexue, learned) };
  },
  shows(player) {
    const { learned } = library(player);
    return { jjinfos: learned, jjtotalintenlv: levelsIn(learned) };
  },

  queries: {
    [QueryType.QT_ACJJ]: (player, { parm1: skill }) => {
      learn(player, skill);
      return { code: 0, parm1: skill };
    },
    [QueryType.QT_GRADEJJ]: (player, { parm1: skill }) => {
      strengthen(player, skill);
      return { code: 0, parm1: skill };
    },
    [QueryType.AT_WEARJJ]: (player, { parm1, parm2: skill, parm3: pos }) => {
      wear(player, parm1, skill, pos);
      const level = levelIn(library(player).learned, skill);
      return { code: 0, parm1, parm2: skill, parm3: level };
    },
  },
};
