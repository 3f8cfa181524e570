/** Learns insights through achievements and assigns them to heroes. */

import { FunctionID } from '#enmu/FunctionID';
import { missionsOf, placesForInsights } from '#logic/entity/insights';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, type Player, refuse } from '../feature';
import { type Hero, heroOf, starsOf } from '../player/heroes';
import { isOpen } from '../player/role';
import { achievements } from './achievements';
import { insights } from './insightBook';

const DONE = 0;
const TAKEN_OFF = 9;

/** Error codes of learning. */
const LearnCode = { isLearned: 1, notReached: 2, other: 3 } as const;
/** Error codes of assigning. */
const AssignCode = {
  noHero: 1,
  noPlace: 2,
  levelTooLow: 3,
  tooFewStars: 4,
  noInsight: 5,
  notLearned: 6,
  isEmpty: 8,
} as const;

const rowOf = (skill: number) => GetLB('xinde_cp').find(skill);

function learn(player: Player, skill: number) {
  const { learned } = insights(player);
  const row = rowOf(skill) ?? refuse(LearnCode.other);
  if (!isOpen(player, FunctionID.FID_XD)) refuse(LearnCode.other);
  if (learned.some(({ skillid }) => skillid === skill)) refuse(LearnCode.isLearned);
  const { submitted } = achievements(player);
  if (!missionsOf(row).every((id) => submitted.includes(id))) refuse(LearnCode.notReached);
  learned.push({ skillid: skill, cardonlyid: 0, npos: 0 });
}

/** Returns why a hero can't use a slot, 0 if it can. */
function slotError(hero: Hero, pos: number): number {
  const place = placesForInsights()[pos];
  if (!place) return AssignCode.noPlace;
  if (hero.lev < (place.lev || 0)) return AssignCode.levelTooLow;
  return starsOf(hero) < place.star ? AssignCode.tooFewStars : 0;
}

/**
 * Replaces the insight in a hero's slot; 0 only removes it. If another hero holds the new one, it
 * moves.
 */
function place(player: Player, id: number, pos: number, skill: number) {
  const { learned } = insights(player);
  const hero = heroOf(player, id) ?? refuse(AssignCode.noHero);
  const why = slotError(hero, pos);
  if (why) refuse(why);
  const before = learned.find(({ cardonlyid, npos }) => cardonlyid === id && npos === pos);
  if (!skill && !before) refuse(AssignCode.isEmpty);
  if (skill && !rowOf(skill)) refuse(AssignCode.noInsight);
  if (before) before.cardonlyid = 0;
  if (!skill) return;
  const chosen = learned.find(({ skillid }) => skillid === skill) ?? refuse(AssignCode.notLearned);
  Object.assign(chosen, { cardonlyid: id, npos: pos });
}

/**
 * Takes insights back from heroes that are gone or no longer have the stars required for the slot.
 */
function takeBack(player: Player) {
  for (const insight of insights(player).learned) {
    const hero = heroOf(player, insight.cardonlyid);
    if (!hero || slotError(hero, insight.npos)) insight.cardonlyid = 0;
  }
}

export const feature: Feature = {
  served: takeBack,

  requests: {
    '9.40'(player, { skillid }) {
      learn(player, skillid);
      return { code: DONE, parm1: skillid };
    },
    '3.131'(player, { cardonlyid, npos, skillid }) {
      place(player, cardonlyid, npos, skillid);
      return skillid ? DONE : TAKEN_OFF;
    },
  },
};
