/**
 * Insights learned by achievements, the heroes that hold them, and the rewards claimed for
 * achievement points.
 */

import { INSIGHT_LEVEL } from '#logic/entity/insights';
import { ofPlayer, type Player } from '../feature';
import { heroes } from '../player/heroes';

interface Insight {
  skillid: number;
  /** The hero that holds it, 0 for none, and the slot. */
  cardonlyid: number;
  npos: number;
}

export const insights = ofPlayer(
  'insights',
  {
    learned: [] as Insight[],
    /** Point totals whose rewards were claimed. */
    gifts: [] as number[],
  },
  (player, { learned, gifts }) => {
    const xindeinfos = learned.map(({ skillid, cardonlyid }) => ({ skillid, cardonlyid }));
    player.send('9.42', { gotawards: gifts, xindeinfos });
  },
  updateHeroes,
);

/** Updates the heroes' own lists of insights. */
function updateHeroes(player: Player, { learned }: { learned: readonly Insight[] }) {
  for (const hero of heroes(player).all) {
    const own = learned.filter(({ cardonlyid }) => cardonlyid === hero.cardonlyid);
    if (own.length) {
      hero.xindeinfos = own.map(({ skillid, npos }) => ({ skillid, npos, level: INSIGHT_LEVEL }));
    } else delete hero.xindeinfos;
  }
}
