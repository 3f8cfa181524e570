/**
 * Heroes who are lent to the player for a time, complete with all that they wear. They fight in his line-ups and are no
 * heroes of his own: nothing can be done with them. Each stands in for one who is.
 */

import { lentGear, trialRecord } from '#logic/entity/trialHero';
import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import type { Hero } from './heroes';

export interface Lent {
  /** Told apart from the player's own by it, too. */
  id: number;
  /** The row of `shiyong_cp` that says who he is. */
  trial: number;
  /** When he goes home, in seconds since 1970. */
  until: number;
  /** For whom he stands in; 0 for nobody. */
  standsFor: number;
  /** Whether he does so now. Who rests is in no line-up. */
  isActive: boolean;
}

export const lentHeroes = ofPlayer(
  'lentHeroes',
  {
    all: [] as Lent[],
    /** For whom the next one will stand in. */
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

/** Nobody once his time is up. */
export const lentBy = (player: Player, id: number): Lent | undefined =>
  lentHeroes(player).all.find((one) => one.id === id && one.until > player.world.now);

/** In the place of a lent hero whose time is up comes the one for whom he stood, even if the player isn't there to see him off. */
export function whoComes(player: Player, id: number): number {
  const lent = lentHeroes(player).all.find((one) => one.id === id);
  return lent && lent.until <= player.world.now ? lent.standsFor : id;
}

/** As he fights. */
export function lentHero(player: Player, id: number): Hero | undefined {
  const lent = lentBy(player, id);
  const record = lent && trialRecord({ tblindex: lent.trial, onlyid: id, endtick: lent.until });
  return record as Hero | undefined;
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
