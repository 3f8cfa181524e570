/** A page in the window of the king of gongs: it shows its own activity, until when that lasts, and opens only while it does. */

import type { View } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import type { ColorfulLab } from '../../runtime/runtime/ColorfulLab';
import { RTNav } from '../../runtime/runtime/RTNav';
import { TipMsg } from '../../tips/TipMsg';
import { EventClock } from '../EventClock';
import { MgrSingleActBase } from '../MgrSingleActBase';

const OVER = 100289;

export abstract class GongPage<V extends View> extends MgrSingleActBase<V> {
  override readonly ButtonID = ButtonIdDefine.BID_SLTZ;
  override readonly RdType: number = 0;
  /** Its place among the tabs. */
  protected abstract readonly tab: number;
  private readonly clock = new EventClock();

  override MgrInit() {
    super.MgrInit();
    RTNav.AddNav('tabBoss', this.tab, this, 'boxContent', GlobalRef.s_bossmain);
  }
  protected override takes(): Takes {
    return { ...super.takes(), '2.47': this.ask };
  }

  override CanOpen(): boolean {
    if (!this.actIsOpen) TipMsg.messageLocal(OVER);
    return this.actIsOpen;
  }
  override Opened() {
    super.Opened();
    this.ask();
  }
  /** When its activity ends while somebody looks, the window closes. */
  override renderTab() {
    super.renderTab();
    if (!this.isOpen || this.actIsOpen) return;
    TipMsg.messageLocal(OVER);
    this.TurnOff();
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
  }
  /** Asks for what it shows: when it opens, and after a lost line. */
  protected ask() {
    const [mainid = 0] = this.MainID;
    if (this.isOpen) this.send2svr('28.21', { mainid, subid: this.ACT_mainID });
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
