/** Disables a button for some ms, so that a second tap in a hurry does nothing. */

import { type Button, mainTimer } from '#engine';

export function setButtonCD(button: Button, ms = 500) {
  button.disabled = true;
  mainTimer.once(ms, button, enable, [button]);
}

function enable(button: Button) {
  button.disabled = false;
}
