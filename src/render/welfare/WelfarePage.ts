/**
 * A page of the welfare window. It says which tab is its own, whether something waits there, and draws itself; the rest
 * comes from here:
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

import type { Point, PointerInput, View, ViewClass } from '#engine';
import { RedEm } from '#enmu/RedEm';
import type { BodyOf, RequestCode, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { Goods } from '#utils/pairs';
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

  /** What he has asked for, and where he tapped for it. */
  private asked: Goods = '';
  private tapped: Point = { x: 0, y: 0 };

  /** Whether the player can take something there now. */
  abstract hasGift(): boolean;
  /** Shows how things stand; only called while the page is open. */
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
    return GlobalRef.s_FOpen.LayCanOpen(this.feature);
  }
  override Opened() {
    this.refresh();
  }

  override MClick(input: PointerInput) {
    this.tapped = { x: input.stageX, y: input.stageY };
    super.MClick(input);
  }
  /** Asks the server for a gift. Once it was given, `claimed` lets it fly home. */
  protected claim<Code extends RequestCode>(code: Code, body: BodyOf<Code>, gift: Goods) {
    this.asked = gift;
    this.send2svr(code, body);
  }
  protected claimed() {
    if (this.isOpen) GlobalRef.s_MainTask.bringHome(this.asked, this.tapped);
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
