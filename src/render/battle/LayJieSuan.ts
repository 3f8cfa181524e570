/** Rewards claimed from the hunt's chest. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { Settlement } from './Settlement';

/**
 * Shows a settlement together with the hunting time. GoOpen stores the seconds before it opens the
 * screen, because Draw turns them into the milliseconds it formats, after the base class has
 * drawn.
 */
export class LayJieSuan extends Settlement {
  private seconds = 0;

  GoOpen(
    seconds: number,
    oldLevel: number,
    oldExp: number,
    addExp: number,
    items: readonly EntityItem[],
  ) {
    this.seconds = seconds;
    this.open({ oldLevel, oldExp, addExp, items });
  }

  override Draw() {
    super.Draw();
    this.uiView!.boxtime.visible = true;
    this.uiView!.labHuntT.text = TimerOfSvr.FmtDateMs(LT(101882), this.seconds * 1000, true);
  }
}
