/**
 * Window with gifts and packs that accompany an activity's game. The game's manager updates it on
 * every change.
 */

import type { Takes } from '#frame/Notice';
import type { ShownPack } from '#logic/entity/packs';
import { GiftWindow } from '../windows/GiftWindow';
import { packGifts } from './packGifts';

interface Offer {
  rows: readonly ShownPack[];
  title: string;
  note: string;
}

export class ManagerCardTableGift extends GiftWindow<Offer> {
  /**
   * True for packs that help to raise a hero, false for those of the event. The owner uses it to
   * decide what to update.
   */
  isTrain = false;

  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }

  /** `refresh` updates the window only if it is already open. */
  OpenLay(rows: readonly ShownPack[], refresh = false, title = '', note = '', isTrain = false) {
    if (refresh && !this.isOpen) return;
    const offer = { rows, title, note };
    this.isTrain = isTrain;
    if (refresh) this.update(offer);
    else this.open(offer);
  }

  protected shown() {
    const { rows, title, note } = this.m_Data!;
    return { title, note, gifts: packGifts(rows) };
  }
}
