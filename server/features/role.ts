/** What every player is told of himself and of the server when he comes in. */

import { role } from '../core/accounts';
import { type Feature, ofWorld, type Player } from '../feature';
import { gainExperience, give } from '../goods';

const DAY = 86400;
/** How players look at first, by sex. */
const LOOKS = [1902, 1901] as const;
/** The number under which he appears in the city. */
const IN_CITY = 1;
const PLAYER = 1;

/** Copper and ingots to try the game with. */
const FIRST_GOODS = '1_1000000|2_100000';

const server = ofWorld('server', { opened: 0 });

const looksOf = (player: Player) => LOOKS[role(player).sex ? 1 : 0];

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
        HeadId: looksOf(player),
        BodyId: looksOf(player),
        resfeature: [looksOf(player), 0, 0, 0, 0, 0],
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
