/** Tells the player that a feature isn't there yet, when his tap or key would have opened it. */

import { standIns } from '#classes';
import { stage } from '#engine';
import { TipMsg } from './TipMsg';

/** Calls by which managers and panels open. */
const OPENS = /^(TurnOn|SwitchOnOff|[oO]pen|autoOpen|show(Desc|Msg))/;
const NOT_OPEN_YET = 201147;

let isTapping = false;

/** Whatever the tap or key itself opens, it opens before the browser does anything else. */
function tapped() {
  isTapping = true;
  queueMicrotask(() => {
    isTapping = false;
  });
}

function called(_name: string, member: string) {
  if (isTapping && OPENS.test(member)) TipMsg.messageLocal(NOT_OPEN_YET);
}

stage.on('release', null, tapped);
stage.on('keyDown', null, tapped);
standIns.on('call', null, called);
