/** One of the five cart qualities; the drawn one is highlighted. A tap previews the reward. */

import { Box, handler, type Node, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { cartName, ON_PAPER } from './qualities';

export interface QualityOfCart {
  quality: number;
  isChosen: boolean;
}

const BREATH = 600;
const GREY = '#8c7c74';

export class RTYBQuaBox extends Box {
  created() {
    this.getChildByName('btnQuality')!.on('click', this, this.tapped);
  }
  private tapped() {
    const { quality } = this.dataSource as QualityOfCart;
    // The preview is placed by a global x, so the middle of this box is converted: a box 100 wide
    // passes the global position of its local x 50.
    const { x } = this.localToGlobal({ x: this.width / 2, y: 0 });
    GlobalRef.s_JunXu.DrawPrevReward(quality, x);
  }

  protected override showData(one: QualityOfCart | null) {
    if (!one) return;
    const { quality, isChosen } = one;
    // Qualities that were not drawn share the ground of quality 1 in grey; only the chosen one
    // shows its own ground and paper colour.
    this.fillChildren({
      ground: { skin: `ui/baseImg/icon${isChosen ? quality : 1}.png`, gray: !isChosen },
      name: { text: cartName(quality), color: isChosen ? ON_PAPER[quality] : GREY },
    });
    const cart = this.getChildByName('btnQuality')!.getChildByName('cart')!;
    Object.assign(cart, { skin: GlobalRef.s_JunXu.getQuaSkin(quality), gray: !isChosen });
    const light = this.getChildByName('select')!;
    // A refresh with the same choice must not restart a running animation, or the light would jump
    // back to full size each time new data comes.
    if (light.visible === isChosen && Tween.isMoving(light)) return;
    // The two halves of the animation start each other without end, so clearing the tweens is what
    // stops the loop when the choice moves away.
    Tween.clearAll(light);
    light.visible = isChosen;
    if (isChosen) this.breatheOut(light);
  }

  /**
   * First half of the loop: from full size and alpha 1 the light grows to 1.5 and vanishes within
   * BREATH. breatheIn then puts it back at size 1 with alpha 0.5 and brightens it to 1, so a full
   * round takes 1200.
   */
  private breatheOut(light: Node) {
    Object.assign(light, { scaleX: 1, scaleY: 1, alpha: 1 });
    const done = handler(this, this.breatheIn, [light]);
    Tween.to(light, { scaleX: 1.5, scaleY: 1.5, alpha: 0 }, BREATH, { done });
  }
  private breatheIn(light: Node) {
    Object.assign(light, { scaleX: 1, scaleY: 1, alpha: 0.5 });
    Tween.to(light, { alpha: 1 }, BREATH, { done: handler(this, this.breatheOut, [light]) });
  }
}
