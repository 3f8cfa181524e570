/** The training ground: frame of the pages that help players who are stuck. */

import { mainTimer, stage } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipBB } from '../guide/TipBB';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';

/** Directions of `TipBB`. */
const [BELOW, LEFT] = [0, 1];
/** Duration of the hint, in ms. */
const HINT_MS = 5000;
/** Delay in ms, as players pass through the city on their way from a fight to the hunt. */
const ARRIVAL_DELAY_MS = 300;

export class MgrHelper extends MgrCmn<Views['bianqiang']> {
  private isNeeded = false;
  /** Message about the last defeat that closed before the player read it. */
  private unread = '';

  constructor() {
    super(view('bianqiang'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: this.reset };
  }
  private reset() {
    this.isNeeded = false;
    this.unread = '';
    TipBB.getMe().closeTip();
  }
  get lay() {
    return this.uiView;
  }

  /**
   * Called after a lost fight: points to the training ground, once, when the player is back in the
   * city.
   */
  lost() {
    this.isNeeded = true;
  }
  cityOpened() {
    if (this.isNeeded) mainTimer.once(ARRIVAL_DELAY_MS, this, this.showWay);
  }
  private showWay() {
    if (!this.isNeeded || !GlobalRef.s_HDEntry.isOpen) return;
    this.isNeeded = false;
    const city = GlobalRef.s_HDEntry.view!;
    GlobalRef.s_HDEntry.foldIcons();
    TipBB.getMe().tip(city, city.BtnStrategy, '这里有招', BELOW);
    TipBB.getMe().closeAfter(HINT_MS);
  }

  /**
   * Called if the message about a defeat closed by itself. Shows it again on the hunt until the
   * player taps the screen.
   */
  overlooked(defeat: string) {
    this.unread = defeat;
    this.roadOpened();
  }
  roadOpened() {
    if (this.unread) mainTimer.once(ARRIVAL_DELAY_MS, this, this.showDefeat);
  }
  private showDefeat() {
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
    // Players who open another page shouldn't be told that the first one is locked.
    TipMsg.quietly(() => {
      this.uiView!.tabStrong.selectedIndex = 0;
    });
  }
  override Closed() {
    this.uiView!.tabStrong.selectedIndex = -1;
  }
}
