/** A way to get an item. The button opens the feature if it is unlocked. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Row } from '#logic/tables/CmnTable';
import { GameAction } from '../../managers/GameAction';
import { StageMgr } from '../../StageMgr';

export interface Way extends Row<'tujing_cp'> {
  /** The item, if the list isn't in its tip. */
  thing?: number;
}

export class RTGotItemCell extends Box {
  private way: Way | null = null;

  created() {
    this.getChildByName('btnGo')!.on('click', this, this.go);
  }

  protected override showData(way: Way | null) {
    this.way = way;
    if (!way) return;
    super.showData({ labDesc: way.desc, btnGo: { gray: !GameAction.isOpen(way) } });
  }

  private go() {
    const { id, funid } = this.way!;
    // Tells the player why a feature is locked.
    if (funid && !GlobalRef.s_FOpen.LayCanOpen(funid)) return;
    const tip = classOf('GetWayTip').getMe();
    const thing = this.way!.thing ?? (tip.isOpen ? tip.mData?.dwBaseId : undefined);
    const { lacked } = tip;
    tip.TurnOff();
    // Some ways aren't open every day, and only say so.
    if (GameAction.isOpen(this.way!)) StageMgr.GetMe().closeCelebrations();
    GameAction.doAction(id, { thing, lacked });
  }
}
