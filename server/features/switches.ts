/**
 * Changes switches while the server runs, and simulates what a real server may do to players at any
 * time.
 */

import { role } from '../core/accounts';
import { setSwitches } from '../core/switches';
import type { Feature, Player } from '../feature';

const PERMANENT = 1;

/** `curl -d do=kick localhost:8080/switches`, with `-d account=ann` for a single player. */
const events: Record<string, (player: Player) => void> = {
  kick: (player) => {
    player.send('2.188', { Oid: player.id });
    player.connection?.close();
  },
  /** Simulates a login to the same account elsewhere. */
  otherLogin: (player) => player.connection?.close('1.16'),
  block: (player) => {
    player.send('1.15', { blocktype: PERMANENT });
    player.connection?.close();
  },
  /** Drops the connection without a closing handshake. */
  cut: (player) => player.connection?.socket.terminate(),
};

export const feature: Feature = {
  localWeb: {
    'GET /switches': (_, { switches }) => switches,

    /** `curl -d slow=300 -d cut=2.47 localhost:8080/switches` */
    'POST /switches': ({ fields: { do: event, account, ...switches } }, world) => {
      setSwitches(world.switches, switches);
      const players = world.online.filter((one) => !account || role(one).account === account);
      if (event) for (const player of players) events[event]!(player);
      return world.switches;
    },
  },
};
