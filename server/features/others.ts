/** Lets players view each other, and fight for fun. */

import { TypeOfFight } from '#enmu/battle';
import type { Given, pbQueryPlayFightRet } from '#netData';
import { fullName } from '../core/accounts';
import { type Feature, ofPlayer, type Player } from '../feature';
import { shown } from '../people';
import { fightNow } from '../player/fights';
import { hasBlocked } from './friends';

const FOUND = 0;
const NOBODY = 1;
/** Id of friendly fights in `fightfuben_cp`, and error codes. */
const FRIENDLY = 2301;
const NO_FOE = 3;
const BLOCKED = 2;
const STILL_FIGHTING = 5;
/** Minimum time between two fights in seconds: each adds a line to the opponent's chat. */
const MIN_INTERVAL = 5;

const spars = ofPlayer('spars', { last: 0 });

/**
 * Both receive the record: the attacker watches it immediately, the opponent finds it in the chat.
 */
function fightForFun(player: Player, target: Player) {
  spars(player).last = player.world.now;
  const { record } = fightNow(player, FRIENDLY, {
    rival: target,
    keepAs: TypeOfFight.TF_FIGHT,
  });
  const fight: Given<pbQueryPlayFightRet> = {
    thecode: FOUND,
    attonlyid: player.id,
    taronlyid: target.id,
    fightrecord: record,
    tardisplayinfo: shown(target),
  };
  for (const one of [player, target]) one.send('29.22', fight);
}

export const feature: Feature = {
  requests: {
    '2.16'(player, { dwOnlyId }) {
      const other = player.world.player(dwOnlyId);
      if (other) player.send('2.17', { errorcode: FOUND, displayInfo: shown(other) });
      else player.send('2.17', { errorcode: NOBODY });
    },
    '16.15'(player, { onlyid }) {
      const other = player.world.player(onlyid);
      const found = other && { tarinfo: shown(other), tarname: fullName(other) };
      player.send('16.16', { thecode: found ? FOUND : NOBODY, ...found });
    },
    '29.21'(player, { taronlyid }) {
      const target = player.world.player(taronlyid);
      if (!target || target === player) player.send('29.22', { thecode: NO_FOE });
      else if (hasBlocked(target, player)) player.send('29.22', { thecode: BLOCKED });
      else if (player.world.isRecent(spars(player).last, MIN_INTERVAL)) {
        player.send('29.22', { thecode: STILL_FIGHTING });
      } else fightForFun(player, target);
    },
  },
};
