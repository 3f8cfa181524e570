/**
 * Worship: each day, somebody famous stands at the city gate. Players who pay to greet them get
 * something in return.
 */

import { GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import { give, itemsIn } from '../goods';
import { everybody, introduced } from '../people';
import { bestPower } from '../player/lineUps';

/** Number of the strongest people, who take turns. */
const FAMOUS_COUNT = 10;

const worship = ofPlayer('worship', { times: 0 });

function famousToday(player: Player): Player {
  const { world } = player;
  const others = everybody(world).filter((one) => one !== player);
  const best = world
    .look(() => others.sort((one, other) => bestPower(other) - bestPower(one)))
    .slice(0, FAMOUS_COUNT);
  return best[world.today % best.length] ?? player;
}

const stateOf = (player: Player) => ({
  disinfo: { simpleinfo: introduced(famousToday(player)) },
  daytimes: worship(player).times,
});

export const feature: Feature = {
  newDay(player) {
    worship(player).times = 0;
  },

  paid(player, goods) {
    const [greeting] = GetLB('mobai_cp').where({ rechargeid: goods });
    if (!greeting) return;
    worship(player).times++;
    give(player, greeting.rwds);
    player.send('2.189', { ...stateOf(player), awards: itemsIn(greeting.rwds) });
  },

  requests: {
    '2.189'(player) {
      player.send('2.189', stateOf(player));
      return undefined;
    },
  },
};
