/** Asks before all talents of a hero close, and shows what comes back. */

import { QueryType } from '#enmu/cmn/QueryType';
import type { EntityCard } from '#logic/entity/EntityCard';
import { makeItem } from '#logic/entity/ItemTool';
import { pricesOf } from '#logic/entity/talents';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

export class LayTalentReset extends MgrCmn<Views['tianfuchongzhi']> {
  private hero: EntityCard | undefined;

  constructor() {
    super(view('tianfuchongzhi'));
  }

  Open(hero: EntityCard) {
    this.hero = hero;
    this.TurnOn();
  }
  override InitLay() {
    StageMgr.GetMe().SFree(this);
    const { btnSell, btnCancel } = this.uiView!;
    btnSell.on('click', this, this.reset);
    btnCancel.on('click', this, this.click2Close);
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
