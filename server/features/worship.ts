/**
 * Worship: each day somebody well known stands on the city's gate, and who greets him gets something back. The first
 * greeting of a day is free, all further ones cost a coin.
 */

import { GetLB, type Row } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player } from '../feature';
import { give, itemsIn } from '../goods';
import { everybody, introduced } from '../people';
import { bestPower } from '../player/lineUps';

/** They take turns. */
const FAMOUS = 10;

const worship = ofPlayer('worship', { times: 0 });

function famousToday(player: Player): Player {
  const others = everybody(player.world).filter((one) => one !== player);
  const best = others.sort((one, other) => bestPower(other) - bestPower(one)).slice(0, FAMOUS);
  return best[player.world.today % best.length] ?? player;
}

const stateOf = (player: Player) => ({
  disinfo: { simpleinfo: introduced(famousToday(player)) },
  daytimes: worship(player).times,
});

function greet(player: Player, { rwds }: Row<'mobai_cp'>) {
  worship(player).times++;
  give(player, rwds);
  player.send('2.189', { ...stateOf(player), awards: itemsIn(rwds) });
}

export const feature: Feature = {
  newDay(player) {
    worship(player).times = 0;
  },

  paid(player, goods) {
    const [greeting] = GetLB('mobai_cp').where({ rechargeid: goods });
    if (greeting) greet(player, greeting);
  },

  requests: {
    /** Asks how things stand, or for the greeting of this number if that one is free. */
    '2.189'(player, { daytimes }) {
      const next = GetLB('mobai_cp').find(worship(player).times + 1);
      if (next?.index === daytimes && !next.rechargeid) greet(player, next);
      else player.send('2.189', stateOf(player));
      return undefined;
    },
  },
};
