/** A hand that taps the tutorial's target, with a ring effect. */

import { Box, Button, create, Ease, Image, mainTimer, type Node, Tween, takesTaps } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';

const ABOVE_THE_EVENING = 101;
const TAP_MS = 800;
const RING_MS = 1000;
const HINT_MS = 3000;
/** Distance the hand moves when tapping. */
const WAY = 14;
/** Position of the fingertip within the picture. */
const TIP = { x: 0.9, y: 0.78 };
/** Within this distance of the screen's edge the hand comes from the other side. */
const ROOM = 100;
/** On wide buttons the fingertip is placed beside the text. */
const WIDE = 2;
const BESIDE = 0.82;

export class GuideFinger extends Box {
  private static me: GuideFinger | undefined;
  private readonly ring = new Image('ui/baseUI/guangQuan.png');
  private readonly hand = new Image('ui/baseUI/mouseIcon.png');
  private target: Node | undefined;
  private offset = { x: 0, y: 0 };

  static getMe(): GuideFinger {
    GuideFinger.me ??= create(GuideFinger);
    return GuideFinger.me;
  }

  created() {
    this.zOrder = ABOVE_THE_EVENING;
    this.mouseEnabled = false;
    this.ring.anchorX = this.ring.anchorY = 0.5;
    // The anchor is the fingertip.
    Object.assign(this.hand, { anchorX: TIP.x, anchorY: TIP.y, rotation: 180 });
    this.addChild(this.ring);
    this.addChild(this.hand);
  }

  /** Points at a control for a moment, unless a tutorial uses the hand. */
  hint(target: Node) {
    if (this.target) return;
    this.HiLightTar(target, 0, 0);
    mainTimer.once(HINT_MS, this, this.hide);
    mainTimer.loopFrame(1, this, this.endHint);
  }

  /** Ends when the control was tapped or is no longer visible. */
  private endHint() {
    if (!this.target?.displayed || !takesTaps(this.target)) this.hide();
  }

  /** Follows the target until `hide` is called. */
  HiLightTar(target: Node, x: number, y: number) {
    mainTimer.clear(this, this.hide);
    mainTimer.clear(this, this.endHint);
    this.target = target;
    this.offset = { x, y };
    RenderMgr.m_TpLay.addChild(this);
    mainTimer.loopFrame(1, this, this.follow);
    mainTimer.loop(RING_MS, this, this.touch);
    this.follow();
    this.touch();
  }

  hide() {
    this.target = undefined;
    mainTimer.clearAll(this);
    for (const part of [this.ring, this.hand]) Tween.clearAll(part);
    this.removeSelf();
  }

  private follow() {
    const { target, offset } = this;
    if (!target?.displayed) return;
    const isWord = target instanceof Button && target.width > WIDE * target.height;
    const along = isWord && !offset.x ? BESIDE : 0.5;
    const place = { x: target.width * along + offset.x, y: target.height / 2 + offset.y };
    const { m_TpLay: layer } = RenderMgr;
    const { x, y } = layer.globalToLocal(target.localToGlobal(place));
    this.pos(x, y).scale(x > layer.width - ROOM ? -1 : 1, y > layer.height - ROOM ? -1 : 1);
  }

  /** Repeats the tap animation. */
  touch() {
    this.hand.pos(WAY, WAY);
    this.ring.alpha = 1;
    this.ring.scale(0.6, 0.6);
    Tween.to(this.hand, { x: 0, y: 0 }, TAP_MS / 2, { ease: Ease.quadOut });
    Tween.to(this.ring, { alpha: 0, scaleX: 1.6, scaleY: 1.6 }, RING_MS, { ease: Ease.quadOut });
  }
}
