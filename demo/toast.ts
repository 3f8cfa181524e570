/** Shows a short message in the demo's frame. */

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
