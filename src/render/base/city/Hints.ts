/** Makes small buttons with a red dot hop now and then. */

import { Button, Ease, handler, mainTimer, type Node, Tween } from '#engine';
import type { Views } from '#views';

const EVERY = 4000;
/** Delay between buttons in ms. */
const APART = 120;
const HEIGHT = 10;
const UP_MS = 130;
const DOWN_MS = 420;

export class Hints {
  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    // The loop keeps running while the city is hidden; `hint` then returns early.
    mainTimer.loop(EVERY, this, this.hint);
  }

  private hint() {
    const { displayed, boxRB, iconGridBox } = this.view;
    if (!displayed) return;
    const buttons = [...iconGridBox.children, ...boxRB.children];
    // Filtering comes first so that `i` counts only hopping buttons: the third one starts after
    // 240 ms, wherever it sits in the row.
    buttons.filter(hasDot).forEach((button, i) => {
      // Moves the first child instead of the button, whose own position stays as laid out.
      const [tile] = button.children;
      const done = handler(this, this.fall, [tile]);
      Tween.to(tile, { y: -HEIGHT }, UP_MS, { delay: i * APART, ease: Ease.quadOut, done });
    });
  }

  private fall(tile: Node) {
    Tween.to(tile, { y: 0 }, DOWN_MS, { ease: Ease.bounceOut });
  }
}

function hasDot(button: Node): boolean {
  return button instanceof Button && !!button.getChildByName('dot')?.visible;
}
