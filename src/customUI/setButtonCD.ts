/** Disables a button briefly to debounce double taps. */

import { type Button, mainTimer } from '#engine';

export function setButtonCD(button: Button, ms = 500) {
  button.disabled = true;
  mainTimer.once(ms, button, enable, [button]);
}

function enable(button: Button) {
  button.disabled = false;
}
