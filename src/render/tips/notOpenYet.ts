/** Tells the player that a feature isn't there yet, when his tap or key would have opened it. */

import { standIns } from '#classes';
import { mainTimer, stage } from '#engine';
import { TipMsg } from './TipMsg';

/** Calls by which managers and panels open. */
const OPENS = /^(TurnOn|SwitchOnOff|[oO]pen|autoOpen|show(Desc|Msg))/;
const NOT_OPEN_YET = 201147;

const player = {
  /** The frame in which the player last lifted his finger; what a tap does, it does right then. */
  tapped: Number.NEGATIVE_INFINITY,

  tap() {
    player.tapped = mainTimer.frame;
  },
  call(_name: string, member: string) {
    if (mainTimer.frame - player.tapped <= 1 && OPENS.test(member)) {
      TipMsg.messageLocal(NOT_OPEN_YET);
    }
  },
};

stage.on('release', player, player.tap);
stage.on('keyDown', player, player.tap);
standIns.on('call', player, player.call);
