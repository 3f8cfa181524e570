/** Generic page for activities with a single reward, which is shown large. */

import { type Views, view } from '#views';
import { MgrActBase } from '../MgrActBase';
import { giftRow } from './giftRow';

export class OneGift extends MgrActBase<Views['hefuzi4']> {
  constructor() {
    super(view('hefuzi4'), false);
  }

  override DrawUI() {
    const [gift] = this.rewards;
    this.uiView!.boxGift.dataSource = gift && giftRow(this.m_BaseACMainLB!, gift);
  }
  protected override RedDot() {
    this.showDot(this.hasGift);
  }
}
