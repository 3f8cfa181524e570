/** Shows the camp bonuses that a team has reached, one after the other. */

import { Ease, mainTimer, Tween } from '#engine';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import type { ShownStep } from './campSteps';

/**
 * Plays a queue of steps in a single row, driven by two timers. `openLay` fills the queue;
 * `showNext` takes one step, lets the row rise and schedules `fade`, which in turn schedules
 * `showNext`. An empty queue turns the window off. Each step lasts 500 + 2000 + 1000 + 300 = 3800
 * ms.
 */
const RISE = 50;
const RISE_MS = 500;
const READ_MS = 2000;
const FADE_MS = 1000;
const PAUSE_MS = 300;

export class LayCampChangeTip extends MgrCmn<Views['campChangeTip']> {
  override leavesOthers = true;

  private steps: ShownStep[] = [];
  /** The final y position of the row. */
  private restY = 0;

  constructor() {
    super(view('campChangeTip'));
  }

  openLay(steps: readonly ShownStep[]) {
    // `showNext` shortens this array with `shift`, so a copy keeps the caller's list whole.
    this.steps = [...steps];
    if (this.isOpen) this.showNext();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    this.restY = lay.fmtCell.y;
    StageMgr.GetMe().SetLayCfg(lay, {
      isIgnore: true,
      noShield: true,
      hideSheildTip: true,
      noTween: true,
    });
  }
  override Opened() {
    this.showNext();
  }
  override Closed() {
    this.steps = [];
    Tween.clearAll(this.uiView!.fmtCell);
    // A timer left running would carry the chain on after the window has closed.
    mainTimer.clear(this, this.fade);
    mainTimer.clear(this, this.showNext);
  }

  private showNext() {
    const step = this.steps.shift();
    if (!step) return this.TurnOff();
    const { fmtCell } = this.uiView!;
    fmtCell.dataSource = step;
    fmtCell.alpha = 1;
    fmtCell.y = this.restY + RISE;
    Tween.to(fmtCell, { y: this.restY }, RISE_MS, { ease: Ease.backOut });
    mainTimer.once(RISE_MS + READ_MS, this, this.fade);
  }
  private fade() {
    Tween.to(this.uiView!.fmtCell, { alpha: 0 }, FADE_MS);
    mainTimer.once(FADE_MS + PAUSE_MS, this, this.showNext);
  }
}
