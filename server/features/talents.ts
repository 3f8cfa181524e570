/**
 * Heroes learn one talent in each tier of their job's tree. Switching within a reached tier is
 * free.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { pricesOf, type TalentRow, TIERS, talentOf } from '#logic/entity/talents';
import { GetLB } from '#logic/tables/CmnTable';
import type { Pair } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { Deed, did } from '../deeds';
import { type Feature, type Player, Refusal, refuse } from '../feature';
import { give, handOver, take } from '../goods';
import { type Hero, heroOf, templateOf } from '../player/heroes';
import { isOpen } from '../player/role';

/** Result codes, which the client receives under "3.224". */
const DONE = 0;
const NO_SUCH_HERO = 1;
const NO_SUCH_TALENT = 2;
const TOO_FEW_STARS = 3;
const WRONG_JOB = 4;
const WRONG_TIER = 5;
const TOO_MANY = 6;
/**
 * Returned rather than refused, since the tiers learned before the obstacle stay.
 */
const PARTLY = 8;
const TOO_EXPENSIVE = 9;
const OTHER = 99;

/**
 * Refuses with `OTHER` while the feature is closed, before it even looks for the hero.
 */
function ownHero(player: Player, id: unknown): Hero {
  if (!isOpen(player, FunctionID.FID_TianFu)) refuse(OTHER);
  return heroOf(player, Number(id)) ?? refuse(NO_SUCH_HERO);
}

/**
 * Makes a talent the active one of its tier. Only the next tier after the highest reached can be
 * unlocked: with 2 reached, a talent of tier 3 costs goods, one of tier 1 or 2 is a free switch,
 * and one of tier 4 is refused.
 */
function activate(player: Player, hero: Hero, talent: TalentRow) {
  const { job, star } = templateOf(hero);
  const reached = hero.ntalentunlocklev ?? 0;
  if (talent.job !== job) refuse(WRONG_JOB);
  if (talent.lev > reached + 1) refuse(WRONG_TIER);
  if (talent.lev > reached) {
    if (star < talent.star) refuse(TOO_FEW_STARS, { parm1: talent.id });
    // Payment comes before the changes to the hero, so a refusal here leaves the talents as they
    // were.
    take(player, talent.cost, TOO_EXPENSIVE);
    hero.ntalentunlocklev = talent.lev;
    did(player, Deed.GROWTH);
  }
  const active = [...(hero.vtalentid ?? [])];
  // Tiers count from 1 and the list from 0, so this replaces the talent of the same tier.
  active[talent.lev - 1] = talent.id;
  hero.vtalentid = active;
}

/** Resets all talents and returns what they have cost. */
export function forgetTalents(hero: Hero): Pair[] {
  // The prices must be read before the list is emptied. They are those of the active talents,
  // whichever was paid for first.
  const prices = pricesOf(hero.vtalentid ?? []);
  hero.vtalentid = [];
  hero.ntalentunlocklev = 0;
  return prices;
}

/** Gives a resident's hero the first recommended talents, limited by the hero's stars. */
export function teachTalents(hero: Hero, tiers: number) {
  const { job, star } = templateOf(hero);
  const { plan } = GetLB('tianfutuijian_cp').where({ job })[0]!;
  const talents = StrUtils.GetNumArr(plan, '_').map((id) => talentOf(id)!);
  hero.vtalentid = talents
    .filter((one) => one.lev <= tiers && one.star <= star)
    .map(({ id }) => id);
  // Counting works as the highest tier only while the plan lists its tiers in order from 1,
  // without gaps.
  hero.ntalentunlocklev = hero.vtalentid.length;
}

export const feature: Feature = {
  newTester(player) {
    give(player, '480012_60');
  },

  queries: {
    [QueryType.QT_UnlockTalentSingle]: (player, { parm1, parm2 }) => {
      const hero = ownHero(player, parm1);
      activate(player, hero, talentOf(Number(parm2)) ?? refuse(NO_SUCH_TALENT));
      return DONE;
    },

    /** Learns the planned talents as far as stars and goods allow. */
    [QueryType.QT_UpdateTalent]: (player, { parm1, repparm1 }) => {
      const hero = ownHero(player, parm1);
      // Looks up the whole plan first, so that an unknown id is refused before anything is learned
      // or paid.
      const plan = repparm1.map((id) => talentOf(Number(id)) ?? refuse(NO_SUCH_TALENT));
      if (plan.length > TIERS) refuse(TOO_MANY);
      // The plan must begin with tier 1 and skip none, even if the hero has reached some of them
      // already.
      if (plan.some(({ lev }, at) => lev !== at + 1)) refuse(WRONG_TIER);
      for (const [i, talent] of plan.entries()) {
        try {
          activate(player, hero, talent);
        } catch (error) {
          // A refusal at the first talent keeps its own code, because nothing was learned. Later
          // ones end the plan with `PARTLY`: if the fifth is refused, four stay. Errors other than
          // refusals are passed on.
          if (!i || !(error instanceof Refusal)) throw error;
          return PARTLY;
        }
      }
      return DONE;
    },

    [QueryType.QT_ResetTalent]: (player, { parm1 }) => {
      const hero = ownHero(player, parm1);
      if (!hero.ntalentunlocklev) refuse(OTHER);
      handOver(player, forgetTalents(hero));
      return DONE;
    },
  },
};
