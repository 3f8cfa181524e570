/** Positions the small buttons at both sides, and can hide them for a clear view of the city. */

import { Ease, Tween } from '#engine';
import type { Views } from '#views';

const FOLD_MS = 250;
/** Distance they move beyond the screen's edges. */
const AWAY = 120;
/** From this width on, a column of five would cover the name of the house of belief. */
const SHOWS_BELIEF = 900;

export class SmallButtons {
  private isFolded = false;

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    this.view.btnExpend.on('click', this, this.toggle);
    this.view.on('resize', this, this.share);
    this.share();
  }

  private share() {
    const { width, boxRB, boxLDH, btnService } = this.view;
    const side = width >= SHOWS_BELIEF ? boxLDH : boxRB;
    if (btnService.parent !== side) side.addChild(btnService);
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
