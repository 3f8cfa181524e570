/** Shared window: gifts that come one after the other, those to take first. */

import { cascade } from '#engine';
import { type Views, view } from '#views';
import { type Gift, giftStates } from '../runtime/runtime/GiftRow';
import { BindLSTip } from '../scrollHints';
import { fitRows, SharedWindow } from './SharedWindow';

export interface Gifts {
  title: string;
  gifts: readonly Gift[];
}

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

  protected fill({ title, gifts }: Gifts) {
    fitRows(this.uiView!, { rows: gifts.length, each: 126, around: 106, most: 860 });
    this.uiView!.labTitle.text = title;
    this.uiView!.listGift.array = firstToTake(gifts);
  }
}

/** Within a state they keep their order. */
export function firstToTake<One extends Pick<Gift, 'state'>>(gifts: readonly One[]): One[] {
  return [...gifts].sort((a, b) => giftStates.indexOf(a.state) - giftStates.indexOf(b.state));
}
