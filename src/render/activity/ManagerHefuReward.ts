/** The single gift for all players when two cities merge. */

import { handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { MgrActBase } from './MgrActBase';

export class ManagerHefuReward extends MgrActBase<Views['hefuzi4']> {
  static override readonly page = '3.55';

  constructor() {
    super(view('hefuzi4'));
  }

  override DrawUI() {
    const [gift] = this.rewards;
    if (!gift) return;
    const { tpl, canGet, hasGet } = gift;
    this.uiView!.boxGift.dataSource = {
      title: tpl.desc,
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : canGet ? 'ready' : 'locked',
      act: handler(this, this.claim, [tpl]),
    } satisfies Gift;
  }
  protected override RedDot() {
    this.showDot(this.hasGift);
  }
}
