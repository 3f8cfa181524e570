/** What every player is told of himself and of the server when he comes in. */

import { role } from '../core/accounts';
import { type Feature, ofWorld } from '../feature';
import { gainExperience, give } from '../goods';

const DAY = 86400;
/** The leader's looks and model, and the number under which he appears in the city. */
const MODEL = 1901;
const IN_CITY = 1;
const PLAYER = 1;

/** Copper and ingots to try the game with. */
const FIRST_GOODS = '1_1000000|2_100000';

const server = ofWorld('server', { opened: 0 });

export const feature: Feature = {
  atLogin: {
    '2.12': (player) => ({
      onlyid: player.id,
      rolecreatetime: Math.floor((player.world.now - role(player).born) / DAY),
      dwSvrTime: player.world.now,
      dwLevel: role(player).level,
      platform: 'local',
      platformid: 1,
    }),
    '2.13': ({ world }) => ({
      platid: 1,
      svropendate: server(world).opened,
      dwSystemTime: world.now,
    }),
    '2.15': (player) => ({
      dwTmpId: IN_CITY,
      feature: {
        btCretType: PLAYER,
        isPlayer: true,
        dwOnlyID: player.id,
        sex: role(player).sex,
        level: role(player).level,
        BodyId: MODEL,
        resfeature: [MODEL, 0, 0, 0, 0, 0],
      },
    }),
  },

  newPlayer(player) {
    give(player, FIRST_GOODS);
  },

  login(player) {
    server(player.world).opened ||= player.world.now;
    // The table of levels may have changed.
    gainExperience(player, 0);
  },
};
