/** What an activity gives and sells beside its game, in a window; whoever opens it fills it anew when something changes. */

import type { Takes } from '#frame/Notice';
import type { ShownPack } from '#logic/entity/packs';
import { GiftWindow } from '../windows/GiftWindow';
import { packGift } from './packGifts';

interface Offer {
  rows: readonly ShownPack[];
  title: string;
  note: string;
}

export class ManagerCardTableGift extends GiftWindow<Offer> {
  /** Whether it shows the packs for raising a hero, and not those of the event: its owner fills it accordingly. */
  isTrain = false;

  protected override takes(): Takes {
    return { ...super.takes(), '28.29': this.dayEnds };
  }

  /** With `refresh` it only shows what has changed, if it is open. */
  OpenLay(rows: readonly ShownPack[], refresh = false, title = '', note = '', isTrain = false) {
    if (refresh && !this.isOpen) return;
    const offer = { rows, title, note };
    this.isTrain = isTrain;
    if (refresh) this.update(offer);
    else this.open(offer);
  }

  protected shown() {
    const { rows, title, note } = this.m_Data!;
    return { title, note, gifts: rows.map(packGift) };
  }
}
