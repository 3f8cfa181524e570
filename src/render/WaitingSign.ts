/**
 * Tells that a tap was heard when its answer takes long: lights go round where the finger was, until the server has answered.
 * Whoever taps again meanwhile sees them there.
 */

import { Box, create, Image, mainTimer, type Point, type PointerInput, stage } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { isAnswerDue, isLineThere } from './Patience';

/** On a good line nobody sees it. */
const PATIENCE_MS = 700;
const LOOK_MS = 80;

const SIZE = 84;
const STEP = 30;

export class WaitingSign extends Box {
  /** The frames in which the tap, and what it has set off at once, may have asked for something. */
  private asked: number[] = [];
  /** Where he has tapped last, on the stage; in its middle before that. */
  finger: Point = { x: 375, y: 667 };
  private readonly ring = new Image('ui/baseImg/link_ring.png');

  /** Begins to look after all taps. */
  static watch(): WaitingSign {
    const sign = create(WaitingSign);
    stage.on('click', sign, sign.tapped);
    return sign;
  }

  created() {
    this.mouseEnabled = false;
    const shade = new Image('ui/baseImg/waiting.png');
    for (const part of [shade, this.ring]) {
      part.anchorX = part.anchorY = 0.5;
      this.addChild(part).size(SIZE, SIZE);
    }
  }

  /** Whoever has lost the line is told so elsewhere. */
  private get isAsking() {
    return isLineThere() && this.asked.some(isAnswerDue);
  }
  /** A page that is still being loaded with the rest of the game will open, too. */
  private get isDue() {
    return this.isAsking || DrawHandler.getMe().isAwaited;
  }

  private tapped({ stageX, stageY }: PointerInput) {
    this.finger = { x: stageX, y: stageY };
    if (this.isAsking || (this.parent && this.isDue)) return this.follow();
    const { frame } = mainTimer;
    this.asked = [frame, frame + 1];
    mainTimer.once(PATIENCE_MS, this, this.appear);
  }
  private follow() {
    const { x, y } = RenderMgr.m_Warning.globalToLocal(this.finger);
    this.pos(x, y);
  }
  private appear() {
    if (!this.isDue) return;
    this.follow();
    RenderMgr.m_Warning.addChild(this);
    mainTimer.loop(LOOK_MS, this, this.turn);
    this.turn();
  }
  private turn() {
    if (!this.isDue) {
      mainTimer.clear(this, this.turn);
      this.removeSelf();
      return;
    }
    this.ring.rotation += STEP;
  }
}
