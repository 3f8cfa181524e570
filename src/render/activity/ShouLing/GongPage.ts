/**
 * Page in the gong king's window. It shows an activity of its own with the remaining time, and only
 * opens while that is running.
 */

import type { View } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { activities } from '#logic/entity/activities';
import { pairsOf } from '#utils/pairs';
import { RedDotBinder } from '../../base/RedDotBinder';
import type { ColorfulLab } from '../../runtime/runtime/ColorfulLab';
import { RTNav } from '../../runtime/runtime/RTNav';
import { EventClock } from '../EventClock';
import { MgrSingleActBase } from '../MgrSingleActBase';

interface Game {
  /** Number of the global value with the price of a turn, such as "430041_1". */
  price: number;
  dot: number;
  /** How much more than the price the player must own for the dot. */
  spare: number;
}

export abstract class GongPage<V extends View> extends MgrSingleActBase<V> {
  override readonly ButtonID = ButtonIdDefine.BID_SLTZ;
  override readonly RdType: number = 0;
  /** Its position among the tabs. */
  protected abstract readonly tab: number;
  /** The page's game, if it has one. */
  protected readonly game?: Game;
  private readonly clock = new EventClock();

  override MgrInit() {
    super.MgrInit();
    RTNav.AddNav('tabBoss', this.tab, this, 'boxContent', GlobalRef.s_bossmain);
  }
  protected override takes(): Takes {
    return {
      ...super.takes(),
      itemCmdUpdateBagItem: this.bagChanged,
      LogonCmd_ShowEnd: this.ChkRD,
    };
  }

  private bagChanged() {
    this.ChkRD();
    this.redraw();
  }
  override ChkRD() {
    super.ChkRD();
    if (!this.game) return;
    const { price, dot, spare } = this.game;
    const [[id, count] = [0, 0]] = pairsOf(GlobalID.getStrVal(price));
    const canPlay = this.actIsOpen && owned(id) >= count + spare;
    for (const one of [RedEm.RedEm_BossFight, dot]) RedDotBinder.STip(this, one, canPlay);
  }

  /** All pages have the same icon. */
  override openFromIcon() {
    GlobalRef.s_bossmain.TurnOn();
  }
  /** Closes the window if the activity ends while it is open. */
  override renderTab() {
    super.renderTab();
    if (this.isOpen && !this.actIsOpen) this.eventEnds();
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
  }
  protected override get followed() {
    return [this.ACT_mainID];
  }
  protected redraw() {
    if (this.isOpen) this.DrawUI();
  }

  override DrawUI() {
    const { labTickAct } = this.uiView as { labTickAct?: ColorfulLab };
    this.clock.start(labTickAct, activities.endOf(this.ACT_mainID));
    if (this.m_MainLB) this.draw();
  }
  protected abstract draw(): void;
}
