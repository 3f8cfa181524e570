/** The line-up for the campaign: as soon as it is saved, the fight begins. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrFormation } from './MgrFormation';

const FIGHT = 201139;

export class MgrWarFormation extends MgrFormation {
  override readonly saveText = FIGHT;

  override Open(type: number) {
    super.Open(type, handler(this, this.fight));
  }

  override Opened() {
    super.Opened();
    const { tabType } = this.uiView!;
    for (const name of ['item1', 'item2']) tabType.getChildByName(name)!.visible = false;
  }

  private fight() {
    if (!GlobalRef.s_Combat.CanFight() || GlobalRef.s_FightFieldMgr.OpenByFighting()) return;
    GlobalRef.s_Combat.ReqZhengZhan();
  }
}
