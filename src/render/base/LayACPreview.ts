/**
 * Icons in the city for modes that are announced or running today. A mode reports its next change,
 * and removes its icon at the end:
 *
 *   LayACPreview.getMe().SetVis(true, this, FunctionID.FID_ClanFight, endsAtSeconds, phase, true);
 *   LayACPreview.getMe().SetVis(false, this, FunctionID.FID_ClanFight);
 *
 * Name, picture, action and a text per phase are in the mode's row of `limitwanfa_cp`.
 */

import { create, mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { type Announced, RTACEnter } from './RTACEnter';

interface Announcement extends Pick<Announced, 'time' | 'ext' | 'showBoth'> {
  sender: unknown;
}

/** Functions unlocked by a new level are available a moment later. */
const LEVEL_MS = 200;

export class LayACPreview extends MgrCmn {
  /** By function id. */
  private readonly announcements = new Map<number, Announcement>();

  protected override takes() {
    return { UIE_PLevChanged: () => mainTimer.once(LEVEL_MS, this, this.update) };
  }

  /**
   * `time` is the next change in seconds, 0 for no countdown. `showBoth` shows the phase's text
   * above the countdown.
   */
  SetVis(show: boolean, sender: unknown, feature: number, time = 0, ext = 0, showBoth = false) {
    if (show) this.announcements.set(feature, { sender, time, ext, showBoth });
    else if (this.announcements.get(feature)?.sender === sender) this.announcements.delete(feature);
    this.update();
  }

  /** Called when the city is ready to show the icons. */
  speOpen() {
    this.update();
  }
  getPreviewIcon() {
    return create(RTACEnter);
  }

  /** Icons of unlocked functions, those without an end first, then in table order. */
  private update() {
    const shown = CmnTable.GetLBList('limitwanfa_cp').flatMap((row) => {
      const announced = this.announcements.get(row.id);
      return announced && GlobalRef.s_FOpen.FunOK(row.id) ? [{ row, ...announced }] : [];
    });
    const sorted = shown.sort((a, b) => Number(a.time > 0) - Number(b.time > 0));
    GlobalRef.s_HDEntry.updatePreviews(sorted.map((one, at) => ({ ...one, idx: at + 1 })));
  }
}
