/** The line-up editor for the campaign, which starts the fight after saving. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrFormation } from './MgrFormation';

export class MgrWarFormation extends MgrFormation {
  override Open(type: number) {
    super.Open(type, handler(this, this.fight), true);
  }

  override Opened() {
    super.Opened();
    const { tabType } = this.uiView!;
    for (const name of ['item1', 'item2']) tabType.getChildByName(name)!.visible = false;
  }

  /**
   * Runs as the handler that Open passes to the base class. OpenByFighting is called only if
   * CanFight agrees, and a truthy result from it ends the method before the request is sent.
   */
  private fight() {
    if (!GlobalRef.s_Combat.CanFight() || GlobalRef.s_FightFieldMgr.OpenByFighting()) return;
    GlobalRef.s_Combat.ReqZhengZhan();
  }
}
