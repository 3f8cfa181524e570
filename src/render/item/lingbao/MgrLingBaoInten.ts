/** Upgrades a treasure. Every tenth level is a breakthrough. */

import { AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { itemNow } from '#logic/data/owned';
import type { EntityItem } from '#logic/entity/EntityItem';
import { costOfStep, isBreakthrough, treasureSteps } from '#logic/entity/treasures';
import type { Row } from '#logic/tables/CmnTable';
import type { pbQueryLingBaoInten } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { untilAnswered } from '../../RequestLock';
import { nameIn } from '../../tips/itemName';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { canUp, scoreOf, wearerOf } from './treasureWork';

type Step = Row<'lingbaoqiqnghua_cp'>;

const HIGHEST = 200899;
const NEEDS_STARS = 200938;
const FLASH = 11014;

export class MgrLingBaoInten extends TipsCmn<Views['yibao'], EntityItem> {
  constructor() {
    super(view('yibao'));
  }

  /**
   * '3.107' answers the normal upgrade sent as '3.106', and '3.164' the breakthrough sent as
   * '3.163'. Changes in the bag or equipment redraw the window as well.
   */
  protected override takes(): Takes {
    return {
      '3.107': this.IntenRet,
      '3.164': ({ thecode }) => this.answered('3.164', thecode),
      equipBagRefresh: this.refresh,
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  GetLingBaoScore(treasure: EntityItem): number {
    return scoreOf(treasure);
  }
  SendMsg2Svr(query: Partial<pbQueryLingBaoInten>) {
    this.send2svr('3.106', query);
  }

  // ---- display ----------------------------------------------------------------------------------

  private refresh() {
    if (!this.isOpen) return;
    // Looks the treasure up again by its id, so that the drawing uses its current level. If it
    // isn't found, the last known data stays.
    this.m_Data = itemNow(this.m_Data!.i64Id) ?? this.m_Data;
    this.Draw();
  }

  override Draw() {
    this.DrawUI();
  }
  DrawUI() {
    const treasure = this.m_Data!;
    const { boxItem, labName, labLev, labLev2, boxhtml, buffdesc, listCost, dragon } = this.uiView!;
    const steps = treasureSteps(treasure.dwBaseId);
    // The index in steps is the level, starting at 0. At the highest level next is undefined, and
    // the code below takes that as the end of upgrading.
    const [now, next] = [steps[treasure.param1], steps[treasure.param1 + 1]];
    boxItem.dataSource = treasure;
    nameIn(labName, treasure.baseInfo!);
    labLev.text = StrUtils.ToLev(treasure.param1);
    // At the highest level both labels show the same number.
    labLev2.text = StrUtils.ToLev(treasure.param1 + (next ? 1 : 0));
    // Dividing by the last index makes the ring full at the highest level: with 21 steps, level 5
    // gives 0.25, which lights 2 of the 8 parts.
    dragon.value = treasure.param1 / (steps.length - 1);
    // The text comes from the row of the current level, but is left out once there is no next
    // level.
    const effect = next && !StrUtils.isEmpty(now?.buffDesc2 ?? '') ? now.buffDesc2 : '';
    boxhtml.visible = !!effect;
    buffdesc.text = effect;
    this.drawAttrs(now, next);
    listCost.array = (next ? costOfStep(next) : []).map(([type, value]) => ({ type, value }));
    this.drawWay(next);
  }

  private drawAttrs(now: Step | undefined, next: Step | undefined) {
    const attrsOf = (step: Step | undefined) => AttrKind.GetStrToPair(step?.attrs ?? '');
    const then = attrsOf(next);
    // The current attributes decide the rows. One that rises from 100 to 120 gets 20 as three; one
    // that is missing from the next level, or has no next level, gets 0.
    this.uiView!.listAttrs.array = attrsOf(now).map(({ type, value }) => {
      const risen = then.find((one) => one.type === type)?.value ?? value;
      return { first: type, second: value, three: risen - value };
    });
  }

  /** Shows the upgrade buttons, or why it can't continue. */
  private drawWay(next: Step | undefined) {
    const { boxCost, BtnBox, btnIntens, tupoBtn, tipIntens, boxFull, labFull } = this.uiView!;
    const hero = wearerOf(this.m_Data!);
    // A treasure that nobody wears has no stars to compare, so it is not held back here. A wearer
    // with 5 stars is if the next step needs 6.
    const lacksStars = !!hero && !!next && hero.Star < next.needStar;
    // The notice and the cost with its buttons exclude each other. Both reasons for the notice
    // share this box, and the text below tells them apart.
    boxFull.visible = !next || lacksStars;
    boxCost.visible = BtnBox.visible = !boxFull.visible;
    const why = next ? LT(NEEDS_STARS, [next.needStar]) : LT(HIGHEST);
    labFull.innerHTML = cStr(why, '#cb192b', 24);
    // The next step, not the current one, decides which button is shown; exactly one of the two is
    // visible.
    tupoBtn.visible = !!next && isBreakthrough(next);
    btnIntens.visible = !tupoBtn.visible;
    tipIntens.visible = canUp(this.m_Data!, true);
    // A redraw ends the wait begun in wait(), as DrawUI is also what untilAnswered is given there.
    btnIntens.disabled = tupoBtn.disabled = false;
  }

  // ---- raising ----------------------------------------------------------------------------------

  protected override taps(): Taps<'yibao'> {
    const { i64Id: itemonlyid } = this.m_Data!;
    const cardonlyid = GlobalRef.s_CEquipMgr.GetOidByEquip(itemonlyid);
    // As with the reset, the hero's id is added only for a worn treasure. Both requests share
    // these ids.
    const query = { itemonlyid, ...(cardonlyid > 0 && { cardonlyid }) };
    return {
      btnIntens: () => {
        this.wait();
        this.SendMsg2Svr({ ...query, items: [] });
      },
      tupoBtn: () => {
        this.wait();
        this.send2svr('3.163', query);
      },
    };
  }
  private wait() {
    const { btnIntens, tupoBtn } = this.uiView!;
    // Both buttons are locked whichever was tapped, so a second request can't start from the other
    // one.
    for (const button of [btnIntens, tupoBtn]) untilAnswered(button, this, this.DrawUI);
  }

  IntenRet({ thecode }: { thecode: number }) {
    this.answered('3.107', thecode);
  }
  /**
   * Shared end of both kinds of upgrade. A result of 0 is success and plays the flash; any other
   * result only reports and redraws. The message comes before the check for an open window, so it
   * is passed on even after closing.
   */
  private answered(code: string, result: number) {
    TipMsg.StrErr(code, result);
    if (!this.isOpen) return;
    if (!result) EffUtils.playSkEffect(this.uiView!.boxEff, FLASH, 'texiao');
    this.refresh();
  }
}
