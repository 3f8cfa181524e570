/** Selection of divine weapons as material for the breakthrough of another. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { othersNeeded } from '#logic/entity/divineWeapons';
import type { EntityItem } from '#logic/entity/EntityItem';
import { leastInvested } from '#logic/entity/invested';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import type { Food } from './FoodCell';
import { lineUp, materialFor } from './readiness';

const ENOUGH = 200324;

export class MgrShenBingbag extends TipsCmn<Views['shenbing2'], EntityItem> {
  private offered: Food[] = [];
  /**
   * Outlives closing, unlike the marks in `offered`, which count only once `confirm` has copied
   * them here.
   */
  private taken: Food[] = [];

  constructor() {
    super(view('shenbing2'));
  }

  override InitLay() {
    const { ListEquip, imgArrow, ani1 } = this.uiView!;
    BindLSTip(ListEquip, imgArrow);
    ani1.play();
  }

  override Draw() {
    const weapon = this.m_Data!;
    // The entries are rebuilt below, so the confirmed ones are recognised by item id.
    const before = new Set(this.taken.map(({ m_info }) => m_info.i64Id));
    const others = materialFor(weapon.dwBaseId).filter(({ i64Id }) => i64Id !== weapon.i64Id);
    // What the line-up should wear comes last.
    const wanted = GlobalRef.s_CEquipMgr.wantedBy(lineUp());
    // The sort is stable: unwanted weapons (0) come before wanted ones (1), and within both groups
    // the order from `leastInvested` remains. `chooseFirst` relies on this order.
    this.offered = leastInvested(others)
      .sort((one, other) => Number(wanted.has(one)) - Number(wanted.has(other)))
      .map((m_info) => ({ m_info, isSelect: before.has(m_info.i64Id) }));
    this.uiView!.ListEquip.array = this.offered;
    this.drawCount();
  }

  // ---- the choice -------------------------------------------------------------------------------

  /** The confirmed selection. */
  get confirmed(): readonly Food[] {
    return this.taken;
  }
  /**
   * The breakthrough dialog calls this when it opens and after a success, so that no choice is
   * carried over to another weapon.
   */
  forget() {
    this.taken = [];
  }

  private get needed(): number {
    return othersNeeded(this.m_Data!.dwBaseId);
  }
  private get chosen(): Food[] {
    return this.offered.filter(({ isSelect }) => isSelect);
  }

  switchFood(one: Food) {
    // The limit blocks only additions; a chosen piece can be released at any time.
    if (!one.isSelect && this.chosen.length >= this.needed) TipMsg.messageLocal(ENOUGH);
    else one.isSelect = !one.isSelect;
    this.drawCount();
  }

  /** Selects the least developed ones. */
  private chooseFirst() {
    // Replaces the manual choice as well. If two are needed, the entries at 0 and 1 are marked and
    // the rest cleared; if fewer are offered, all are marked.
    this.offered.forEach((one, at) => {
      one.isSelect = at < this.needed;
    });
    this.uiView!.ListEquip.refresh();
    this.drawCount();
  }

  drawCount() {
    this.uiView!.labCnt.text = `${this.chosen.length}/${this.needed}`;
  }

  protected override taps(): Taps<'shenbing2'> {
    return {
      AutoBtn: this.chooseFirst,
      btnSure: this.confirm,
    };
  }

  private confirm() {
    // Has to be stored before `DrawCost`, which counts the confirmed pieces. Too few may be
    // confirmed; the breakthrough button then stays disabled.
    this.taken = this.chosen;
    this.TurnOff();
    GlobalRef.s_shenbingjinjie.DrawCost();
  }
}
