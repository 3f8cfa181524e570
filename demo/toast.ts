/** Tells something for a moment, on the frame of the demo. */

import type { Views } from '#views';

let frame: Views['demo/frame'] | undefined;

export function toastOn(view: Views['demo/frame']) {
  frame = view;
}

export function toast(text: string) {
  if (!frame) return;
  frame.labToast.text = text;
  frame.ani1.play(0, false);
}
