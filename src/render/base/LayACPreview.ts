/**
 * What is announced or running today, as icons in the city. A mode says when it changes next, and takes it back when it is
 * over:
 *
 *   LayACPreview.getMe().SetVis(true, this, FunctionID.FID_ClanFight, endsAtSeconds, phase, true);
 *   LayACPreview.getMe().SetVis(false, this, FunctionID.FID_ClanFight);
 *
 * Its row in `limitwanfa_cp` has name, picture, the way there, and a text for each phase.
 */

import { create, mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { type Announced, RTACEnter } from './RTACEnter';

interface Announcement extends Pick<Announced, 'time' | 'ext' | 'showBoth'> {
  sender: unknown;
}

/** A function that opens with a level is open a moment after that. */
const LEVEL_MS = 200;

export class LayACPreview extends MgrCmn {
  /** By the functions that they are about. */
  private readonly announcements = new Map<number, Announcement>();

  protected override takes() {
    return { UIE_PLevChanged: () => mainTimer.once(LEVEL_MS, this, this.update) };
  }

  /** `time`: when it changes next, in seconds; 0 for no countdown. `showBoth` keeps the phase's text above it. */
  SetVis(show: boolean, sender: unknown, feature: number, time = 0, ext = 0, showBoth = false) {
    if (show) this.announcements.set(feature, { sender, time, ext, showBoth });
    else if (this.announcements.get(feature)?.sender === sender) this.announcements.delete(feature);
    this.update();
  }

  /** The city has come, and shows them. */
  speOpen() {
    this.update();
  }
  getPreviewIcon() {
    return create(RTACEnter);
  }

  /** Those that are open to the player: first what runs without an end, then in the order of the table. */
  private update() {
    const shown = CmnTable.GetLBList('limitwanfa_cp').flatMap((row) => {
      const announced = this.announcements.get(row.id);
      return announced && GlobalRef.s_FOpen.FunOK(row.id) ? [{ row, ...announced }] : [];
    });
    const sorted = shown.sort((a, b) => Number(a.time > 0) - Number(b.time > 0));
    GlobalRef.s_HDEntry.updatePreviews(sorted.map((one, at) => ({ ...one, idx: at + 1 })));
  }
}
