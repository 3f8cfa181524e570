/** Runs single frames of the game. */

import { stage } from '#engine';
import type { Clock } from './clock';

export const clock = (window as unknown as { clock: Clock }).clock;

export function drawFrame() {
  stage.isDrawn = true;
  clock.pass(0.01);
  stage.isDrawn = false;
}

const channel = new MessageChannel();

/** Runs one frame, then lets the page process other tasks. */
export async function passFrame(ms: number, pause = 0) {
  clock.pass(ms);
  await new Promise((resolve) => {
    if (pause) return setTimeout(resolve, pause);
    // Not `setTimeout`, which browsers delay by several ms.
    channel.port1.onmessage = resolve;
    channel.port2.postMessage(undefined);
  });
}
