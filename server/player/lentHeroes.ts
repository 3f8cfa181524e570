/**
 * Heroes lent to the player for a limited time, with equipment. They can fight in his line-ups as
 * stand-ins for one of his own heroes, but can't be changed in any way.
 */

import { lentGear, trialRecord } from '#logic/entity/trialHero';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import type { Hero } from './heroes';

export interface Lent {
  /** Differs from the ids of own heroes. */
  id: number;
  /** Row in `shiyong_cp`. */
  trial: number;
  /** End of the loan, in seconds since 1970. */
  until: number;
  /** The own hero he stands in for; 0 for none. */
  standsFor: number;
  /** Whether he currently stands in. Otherwise he can't be in a line-up. */
  isActive: boolean;
}

export const lentHeroes = ofPlayer(
  'lentHeroes',
  {
    all: [] as Lent[],
    /** The hero for whom the next one will stand in. */
    chosen: 0,
  },
  (player, now, before) => {
    const isGone = ({ id }: Lent) => !now.all.some((one) => one.id === id);
    player.send('3.194', {
      delcards: before?.all.filter(isGone).map(({ id }) => id) ?? [],
      updatecards: now.all.map(({ id, trial, until, standsFor, isActive }) => ({
        onlyid: id,
        tblindex: trial,
        endtick: until,
        bindonlyid: standsFor,
        iswork: isActive,
      })),
    });
  },
);

/** The loan with this id, unless it has expired. */
export const lentBy = (player: Player, id: number): Lent | undefined =>
  lentHeroes(player).all.find((one) => one.id === id && one.until > player.world.now);

/** Replaces an expired stand-in by the own hero, even before the line-ups are updated. */
export function whoComes(player: Player, id: number): number {
  const lent = lentHeroes(player).all.find((one) => one.id === id);
  return lent && lent.until <= player.world.now ? lent.standsFor : id;
}

/** The lent hero's data for a fight, and for others who view the player. */
export function lentHero(player: Player, id: number): Hero | undefined {
  const lent = lentBy(player, id);
  const record = lent && trialRecord({ tblindex: lent.trial, onlyid: id, endtick: lent.until });
  if (!record) return undefined;
  // Messages have no field for the client's mark on his amulets.
  const amulets = record.amulets?.map(({ tryuse: _, ...amulet }) => amulet);
  return { ...record, amulets } as Hero;
}

export const feature: Feature = {
  grown(player, { cardonlyid }) {
    const row = GetLB('shiyong_cp').find(lentBy(player, cardonlyid)?.trial ?? 0);
    return row ? { worn: lentGear(row) } : {};
  },
  usesHero: (player, id) =>
    lentHeroes(player).all.some(({ standsFor, isActive }) => isActive && standsFor === id) &&
    'hasStandIn',
};
