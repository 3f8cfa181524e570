/**
 * Base of pages in the welfare window. A subclass names its tab, reports whether there is a gift,
 * and draws itself:
 *
 *   export class MgrQianDao extends WelfarePage<Views['fuli1']> {
 *     constructor() {
 *       super(view('fuli1'), 'sign');
 *     }
 *     protected override takes(): Takes {
 *       return { ...super.takes(), '13.19': this.sync };
 *     }
 *     hasGift() { .. }
 *     protected draw() { .. }
 *   }
 */

import type { View, ViewClass } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { tabs, type WelfareTab } from './tabs';

export abstract class WelfarePage<V extends View> extends MgrCmn<V> {
  override leavesOthers = true;
  constructor(
    scene: ViewClass<V>,
    private readonly tab: WelfareTab,
  ) {
    super(scene);
  }

  /** Whether the player can claim something now. */
  abstract hasGift(): boolean;
  /** Draws the page. Only called while it is open. */
  protected abstract draw(): void;

  override MgrInit() {
    RTNav.AddNav('tabWelfare', this.tab, this, 'boxContent', GlobalRef.s_FuLi_Sign);
  }
  protected override takes(): Takes {
    return { UIE_ConInited: this.ChkRD, UIE_MainPLev: this.ChkRD };
  }

  private get feature(): number {
    return Number(GetLB('yeqiancontrol_cp').getDetail(tabs[this.tab].row)!.func);
  }
  override CanOpen(): boolean {
    return super.CanOpen() && GlobalRef.s_FOpen.LayCanOpen(this.feature);
  }
  override Opened() {
    this.refresh();
  }

  protected refresh() {
    if (this.isOpen) this.draw();
    this.ChkRD();
  }
  ChkRD() {
    const isOn = GlobalRef.s_FOpen.FunOK(this.feature) && this.hasGift();
    RedDotBinder.STip(this, tabs[this.tab].dot, isOn);
    RedDotBinder.STip(this, RedEm.RedEm_FULI_MAIN, isOn);
  }
}
