/** The training ground: the frame around the pages that help a player who is stuck. */

import { mainTimer, stage } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipBB } from '../guide/TipBB';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';

const TRY_HERE = 201302;
/** As `TipBB` counts directions. */
const [BELOW, LEFT] = [0, 1];
/** Long enough to be read. */
const HINT_MS = 5000;
/** Who goes on from a fight to the hunt passes through the city: he hasn't come home. */
const STAYS_MS = 300;

export class MgrHelper extends MgrCmn<Views['bianqiang']> {
  private isNeeded = false;
  /** What a page has said of his last defeat before it closed by itself. */
  private unread = '';

  constructor() {
    super(view('bianqiang'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: this.playerLeaves };
  }
  private playerLeaves() {
    this.isNeeded = false;
    this.unread = '';
    TipBB.getMe().closeTip();
  }
  get lay() {
    return this.uiView;
  }

  /** The player has lost a fight: back in the city he is shown the way here, once. */
  lost() {
    this.isNeeded = true;
  }
  cityOpened() {
    if (this.isNeeded) mainTimer.once(STAYS_MS, this, this.showWay);
  }
  private showWay() {
    if (!this.isNeeded || !GlobalRef.s_HDEntry.isOpen) return;
    this.isNeeded = false;
    const city = GlobalRef.s_HDEntry.view!;
    GlobalRef.s_HDEntry.foldIcons();
    TipBB.getMe().tip(city, city.BtnStrategy, LT(TRY_HERE), BELOW);
    TipBB.getMe().closeAfter(HINT_MS);
  }

  /** A player who looked away reads of his defeat on the road, until he touches the screen. */
  overlooked(defeat: string) {
    this.unread = defeat;
    this.roadOpened();
  }
  roadOpened() {
    if (this.unread) mainTimer.once(STAYS_MS, this, this.tellDefeat);
  }
  private tellDefeat() {
    const { s_Guaji, s_Combat } = GlobalRef;
    if (!s_Guaji.isOpen || !s_Combat.view) return;
    TipBB.getMe().tip(s_Combat.view, s_Combat.view.btnChlg, this.unread, LEFT);
    this.unread = '';
    stage.once('press', TipBB.getMe(), TipBB.getMe().closeTip);
  }

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.TipStrategy, RedEm.RedEm_IntensifyTab);
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_CombineMgr);
  }
  override Opened() {
    this.isNeeded = false;
    TipBB.getMe().closeTip();
    // Who comes for another page needn't hear that the first one is still locked.
    TipMsg.quietly(() => {
      this.uiView!.tabStrong.selectedIndex = 0;
    });
  }
  override Closed() {
    this.uiView!.tabStrong.selectedIndex = -1;
  }
}
