/** Shared window: a list of gifts, with claimable ones first. */

import { cascade } from '#engine';
import { type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { fitRows } from './fitRows';
import { SharedWindow } from './SharedWindow';

export interface Gifts {
  title: string;
  /** A line below the title. */
  note?: string;
  gifts: readonly Gift[];
  /** Shown instead of an empty list. */
  nothing?: string;
}

/** Top of the list, without and with a note, in px. */
const TOP = 80;
const BELOW_NOTE = 122;

export abstract class GiftWindow<Data = unknown> extends SharedWindow<
  Views['giftWindow'],
  Gifts,
  Data
> {
  constructor() {
    super(view('giftWindow'));
  }

  override InitLay() {
    const { listGift, imgArrow } = this.uiView!;
    BindLSTip(listGift, imgArrow);
  }
  override Opened() {
    super.Opened();
    this.uiView!.listGift.scrollTo(0);
    cascade(this.uiView!.listGift, { time: 300, gap: 100 });
  }

  protected fill({ title, note = '', gifts, nothing = '暂无奖励' }: Gifts) {
    const { labTitle, labNote, labNothing, listGift } = this.uiView!;
    labTitle.text = title;
    labNothing.text = nothing;
    labNote.text = note;
    listGift.top = note ? BELOW_NOTE : TOP;
    listGift.array = firstToTake(listGift, gifts);
    fitRows(this.uiView!, listGift);
  }
}
