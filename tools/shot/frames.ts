/** The game's frames, one at a time. */

import { stage } from '#engine';
import type { Clock } from './clock';

export const clock = (window as unknown as { clock: Clock }).clock;

export function drawFrame() {
  stage.isDrawn = true;
  clock.pass(0.01);
  stage.isDrawn = false;
}

const channel = new MessageChannel();

/** One frame, and then what the page has to do besides. */
export async function passFrame(ms: number, pause = 0) {
  clock.pass(ms);
  await new Promise((resolve) => {
    if (pause) return setTimeout(resolve, pause);
    // Timers make even those wait who only let others go first.
    channel.port1.onmessage = resolve;
    channel.port2.postMessage(undefined);
  });
}
