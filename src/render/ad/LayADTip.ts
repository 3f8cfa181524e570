/**
 * Offers to watch a video before claiming something:
 * `GlobalRef.m_ADtip.AdTip({ name: LT(100573) }, LT(200617), done)`.
 */

import { type Handler, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isHeld, privileges } from '#logic/entity/privileges';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { serverSeconds } from '#utils/player';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

/** Type and platform position of the video. */
const IDLE = 4;
const POSITION = 1;
const NO_VIDEOS = 8;
const PACK = 303;

export class LayADTip extends MgrCmn<Views['tishi7']> {
  override leavesOthers = true;

  private name = '';
  private description = '';
  /**
   * Called with true if the video was watched, false if the player declined. Not called when the
   * popup is closed.
   */
  private done: Handler<[isSeen: boolean]> | undefined;

  constructor() {
    super(view('tishi7'));
  }

  protected override takes(): Takes {
    return { '28.56': () => this.isOpen && this.draw() };
  }
  /** The ad-free privilege gives the bonus without a video. */
  private get isSpared(): boolean {
    return isHeld(privileges.held, NO_VIDEOS, serverSeconds());
  }

  AdTip({ name }: { name: string }, description: string, done: Handler<[isSeen: boolean]>) {
    Object.assign(this, { name, description, done });
    if (this.isOpen) this.draw();
    else this.TurnOn();
  }

  override Opened() {
    this.draw();
  }
  private draw() {
    const { labTitle, htmlDesc, labcnt, locktip, unlocktip, btnAD, boxPriv } = this.uiView!;
    const { huntTime, dayHunt } = GlobalRef.s_adMgr;
    labTitle.text = this.name;
    htmlDesc.innerHTML = this.description;
    labcnt.text = `${huntTime}/${dayHunt}`;
    locktip.visible = !this.isSpared;
    unlocktip.visible = this.isSpared;
    btnAD.label = this.isSpared ? '多领一份' : '观看视频';
    boxPriv.offer(PACK);
  }

  protected override taps(): Taps<'tishi7'> {
    return {
      btnAD: () => {
        this.showVideo();
        this.TurnOff();
      },
      btnFree: () => {
        this.finish(false);
        this.TurnOff();
      },
    };
  }
  private showVideo() {
    if (this.isSpared) {
      this.finish(true);
      return;
    }
    GlobalRef.s_adMgr.adtype = IDLE;
    const seen = handler(this, this.finish, [true]);
    PlatformInterface.getMe().ShowPlatAD(POSITION, this.name, seen);
  }
  private finish(isSeen: boolean) {
    const { done } = this;
    this.done = undefined;
    done?.run(isSeen);
  }
}
