/** Asks before all talents of a hero close, and shows what comes back. */

import { QueryType } from '#enmu/cmn/QueryType';
import type { EntityCard } from '#logic/entity/EntityCard';
import { makeItem } from '#logic/entity/ItemTool';
import { pricesOf } from '#logic/entity/talents';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

export class LayTalentReset extends MgrCmn<Views['tianfuchongzhi']> {
  override leavesOthers = true;

  private hero: EntityCard | undefined;

  constructor() {
    super(view('tianfuchongzhi'));
  }

  Open(hero: EntityCard) {
    this.hero = hero;
    this.TurnOn();
  }
  protected override taps(): Taps<'tianfuchongzhi'> {
    return {
      btnSell: this.reset,
      btnCancel: this.TurnOff,
    };
  }
  override BeforeTurnOn() {
    this.uiView!.listItems.array = pricesOf(this.hero!.vtalentid).map(([id, count]) =>
      makeItem(id, count),
    );
  }

  private reset() {
    const parm1 = this.hero!.OId;
    this.TurnOff();
    this.send2svr('2.7', { thequerytype: QueryType.QT_ResetTalent, parm1 });
  }
}
