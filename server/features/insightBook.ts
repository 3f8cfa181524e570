/** What a player's achievements have taught and brought him: insights, each with the hero who has it, and gifts for points. */

import { INSIGHT_LEVEL } from '#logic/entity/insights';
import { ofPlayer, type Player } from '../feature';
import { heroes } from '../player/heroes';

interface Insight {
  skillid: number;
  /** Who has it, 0 for nobody, and at which of his places. */
  cardonlyid: number;
  npos: number;
}

export const insights = ofPlayer(
  'insights',
  {
    learned: [] as Insight[],
    /** The points whose gifts he has taken. */
    gifts: [] as number[],
  },
  (player, { learned, gifts }) => {
    const xindeinfos = learned.map(({ skillid, cardonlyid }) => ({ skillid, cardonlyid }));
    player.send('9.42', { gotawards: gifts, xindeinfos });
  },
  followHolders,
);

/** Heroes have what the book says. */
function followHolders(player: Player, { learned }: { learned: readonly Insight[] }) {
  for (const hero of heroes(player).all) {
    const own = learned.filter(({ cardonlyid }) => cardonlyid === hero.cardonlyid);
    if (own.length) {
      hero.xindeinfos = own.map(({ skillid, npos }) => ({ skillid, npos, level: INSIGHT_LEVEL }));
    } else delete hero.xindeinfos;
  }
}
