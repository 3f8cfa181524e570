/** Folds the small buttons away to both sides, for a free view of the city. */

import { Ease, Tween } from '#engine';
import type { Views } from '#views';

const FOLD_MS = 250;
/** How far they go, beyond the edges of the screen. */
const AWAY = 120;

export class SmallButtons {
  private isFolded = false;

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    this.view.btnExpend.on('click', this, this.toggle);
  }

  private toggle() {
    this.isFolded = !this.isFolded;
    const { boxRB, boxLDH, btnExpend } = this.view;
    const ease = this.isFolded ? Ease.quadOut : Ease.backOut;
    for (const [group, way] of [
      [boxRB, 1],
      [boxLDH, -1],
    ] as const) {
      const goal = { pivotX: this.isFolded ? -way * AWAY : 0, alpha: this.isFolded ? 0 : 1 };
      Tween.to(group, goal, FOLD_MS, { ease });
      group.mouseEnabled = !this.isFolded;
    }
    btnExpend.getChildByName('arrow')!.rotation = this.isFolded ? -90 : 90;
  }
}
