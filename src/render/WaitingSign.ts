/**
 * Spinner at the position of the last tap while its answer is pending or its page is loading, so
 * that players know it was registered. It follows further taps.
 */

import { ifThere } from '#classes';
import { Box, create, Image, mainTimer, type Point, type PointerInput, stage } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { purchase } from '#logic/plat/purchase';
import { isAnswerDue, isConnected } from './RequestLock';
import { StageMgr } from './StageMgr';

/** Delay in ms, so that it never appears on a fast connection. */
const SHOW_DELAY_MS = 700;

const SIZE = 84;
const DEGREES_PER_MS = 0.36;

export class WaitingSign extends Box {
  /** Frames in which the tap and its immediate effects may have sent requests. */
  private tapFrames: number[] = [];
  /** Position of the last tap on the stage; initially the centre. */
  lastTap: Point = { x: 375, y: 667 };
  private readonly ring = new Image('ui/baseImg/link_ring.png').size(SIZE, SIZE);

  /** Starts to observe all taps. */
  static watch(): WaitingSign {
    const sign = create(WaitingSign);
    stage.on('click', sign, sign.tapped);
    return sign;
  }

  created() {
    this.name = 'waitingSign';
    this.mouseEnabled = false;
    this.ring.anchorX = this.ring.anchorY = 0.5;
    this.addChild(this.ring);
  }

  /** A lost connection is reported elsewhere. Payment services have their own. */
  private get isAsking() {
    return purchase.isWaiting || (isConnected() && this.tapFrames.some(isAnswerDue));
  }
  /**
   * Includes a payment that has just followed its order, fights, and pages that are still being
   * loaded with the rest of the game.
   */
  private get isDue() {
    const isLoading =
      StageMgr.GetMe().queue.isLoading ||
      DrawHandler.getMe().isAwaited ||
      ifThere(GlobalRef.s_HandleFight)?.isLoading;
    return !!purchase.pending || this.isAsking || !!isLoading;
  }

  private tapped({ stageX, stageY }: PointerInput) {
    this.lastTap = { x: stageX, y: stageY };
    const isWaiting = this.parent || mainTimer.has(this, this.appear);
    if (isWaiting && this.isDue) return this.follow();
    const { frame } = mainTimer;
    this.tapFrames = [frame, frame + 1];
    mainTimer.once(SHOW_DELAY_MS, this, this.appear);
  }
  private follow() {
    const { x, y } = RenderMgr.m_Warning.globalToLocal(this.lastTap);
    this.pos(x, y);
  }
  private appear() {
    if (!this.isDue) return;
    this.follow();
    RenderMgr.m_Warning.addChild(this);
    mainTimer.loopFrame(1, this, this.turn);
    this.turn();
  }
  private turn() {
    if (!this.isDue) {
      mainTimer.clear(this, this.turn);
      this.removeSelf();
      return;
    }
    this.ring.rotation = mainTimer.now * DEGREES_PER_MS;
  }
}
