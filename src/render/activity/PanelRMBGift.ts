/** Window with the packs of an activity: `PanelRMBGift.getMe().open({ ids: [9001, 9002] })`. */

import type { Takes } from '#frame/Notice';
import { packs } from '#logic/entity/packs';
import { LT } from '#utils/StrUtils';
import { GiftWindow } from '../windows/GiftWindow';
import { packGifts } from './packGifts';

/**
 * Turns the pack ids it is opened with into gift rows, which the base window shows. Both pack
 * messages draw it again from the same ids, so the ids passed on opening stay in force until new
 * data is set.
 */
const TITLE = 100299;

interface PackOffer {
  ids: readonly number[];
  title?: string;
  /** Line below the title. */
  note?: string;
}

export class PanelRMBGift extends GiftWindow<PackOffer> {
  protected override takes(): Takes {
    return { '28.14': this.redraw, '28.15': this.redraw, '28.29': this.dayEnds };
  }

  protected shown() {
    // Only a missing title or note gets the default; an empty title passed on purpose stays empty.
    const { ids, title = LT(TITLE), note = '' } = this.m_Data!;
    return { title, note, gifts: packGifts(packs.list(ids)) };
  }
}
