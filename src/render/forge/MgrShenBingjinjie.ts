/** Breakthrough of a full divine weapon, with the result and the required material. */

import type { PointerInput } from '#engine';
import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { divineRow, othersNeeded } from '#logic/entity/divineWeapons';
import { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { ItemUtils } from '#logic/entity/ItemUtils';
import type { Messages } from '#netData';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { MgrShenBingbag } from './MgrShenBingbag';

/**
 * Sent as `qtype` and compared with `nParam2` in the answer.
 */
const BREAK_THROUGH = 1;
const MET = '#151515';
const SHORT = '#b93434';

export class MgrShenBingjinjie extends TipsCmn<Views['shenbing1'], EntityItem> {
  constructor() {
    super(view('shenbing1'));
  }

  protected override results(): Results {
    return { '3.140': this.answered };
  }

  override BeforeTurnOn() {
    super.BeforeTurnOn();
    // The bag dialog keeps its confirmed pieces between openings. Without this, those picked for
    // another weapon would count here.
    MgrShenBingbag.getMe().forget();
  }

  override Draw() {
    this.DrawUI();
  }

  DrawUI() {
    const weapon = this.m_Data!;
    const { OldEquip, NewEquip, CostBox } = this.uiView!;
    const { tupoDstEquipId: target, tupoConsumeProp } = divineRow(weapon.dwBaseId)!;
    OldEquip.dataSource = weapon;
    const [cost] = tupoConsumeProp;
    // A row without a target or cost leaves the old data source in its box, which is then hidden
    // below.
    if (target) NewEquip.dataSource = this.FillDstItem(new EntityItem(target));
    if (cost) CostBox.dataSource = makeItem(cost.first);
    NewEquip.visible = !!target;
    CostBox.visible = !!cost;
    this.DrawCost();
  }

  /** The next form keeps level and gems, and starts without progress. */
  private FillDstItem(target: EntityItem): EntityItem {
    const { swlev, gems } = this.m_Data!;
    // Only the new entity is written to, so the weapon shown as the old one stays unchanged. The
    // highest level reached is set to the current level.
    return ItemUtils.GetItemData(Object.assign(target, { swlev, swhislev: swlev, gems }));
  }

  /**
   * Also called by the bag dialog after a choice is confirmed.
   */
  DrawCost() {
    const needed = othersNeeded(this.m_Data!.dwBaseId);
    const chosen = MgrShenBingbag.getMe().confirmed.length;
    const { cost, btnSure } = this.uiView!;
    cost.visible = needed > 0;
    cost.text = `${chosen}/${needed}`;
    // The number has to match exactly: with two needed, `1/2` is red and the button disabled,
    // while `2/2` enables it. If none are needed, the text is hidden and an empty choice is
    // enough.
    cost.color = chosen === needed ? MET : SHORT;
    btnSure.disabled = chosen !== needed;
  }

  private breakThrough() {
    const { i64Id: srcitm } = this.m_Data!;
    const cardoid = GlobalRef.s_CEquipMgr.getCardOidByEquip(srcitm);
    const onlyids = MgrShenBingbag.getMe().confirmed.map(({ m_info }) => m_info.i64Id);
    // `cardoid` is left out entirely unless a hero wears the weapon, since spreading `false` adds
    // no field.
    this.send2svr('3.139', {
      qtype: BREAK_THROUGH,
      srcitm,
      onlyids,
      ...(cardoid > 0 && { cardoid }),
    });
  }

  private answered({ dwRet, nParam2 }: Messages['2.6']) {
    // Answers to other operations are ignored. After a failure the dialog and the choice stay, so
    // the player can try again.
    if (dwRet || nParam2 !== BREAK_THROUGH) return;
    MgrShenBingbag.getMe().forget();
    this.TurnOff();
  }

  protected override taps(): Taps<'shenbing1'> {
    return { btnSure: this.breakThrough };
  }
  override MClick(input: PointerInput) {
    // The same weapon is passed on, because the bag dialog derives the suitable material and the
    // needed number from it.
    if (this.uiView!.CostBox.contains(input.target)) MgrShenBingbag.getMe().open(this.m_Data!);
    else super.MClick(input);
  }
}
