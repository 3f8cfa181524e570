/** Asks for price, quantity and duration of a listing, when it is new or relisted. */

import { handler } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { BodyOf, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { termsOf } from '#logic/entity/auction';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { onPick } from '../runtime/onPick';
import { SkillTips } from '../tips/SkillTips';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { becomeSeller, isSeller } from './MgrTransaction';
import { skillLine, type Traded, traitLine } from './traits';

const NO_PRICE = 200841;
const WRONG_PRICE = 200842;
const NO_DAYS = 200843;
const RANGE = 200888;

/** Height of the window without the list of attributes, and of a line in that list, in pixels. */
const HEIGHT = 560;
const LINE = 54;

interface Terms {
  count: number;
  price: number;
  days: number;
  /** 1 to announce the listing in the chat. */
  shares: number;
}

/**
 * Whoever opens the window supplies the goods, the range of quantities and a function that turns
 * the terms into a request. This lets one window serve both new listings and relisted ones.
 */
interface Offered extends Traded {
  minCount: number;
  maxCount: number;
  request(terms: Terms): BodyOf<'4.2'>;
}

export class LayBourseTip extends TipsCmn<Views['JiaoYiSuo6'], Offered> {
  private counter!: Counter;

  constructor() {
    super(view('JiaoYiSuo6'));
  }

  protected override takes(): Takes {
    // The message can arrive while the window is closed, when there is no button to redraw.
    return { '28.56': () => this.isOpen && this.drawButton() };
  }

  override InitLay() {
    const { sliderVal, btnRec, btnAdd, ListAttr } = this.uiView!;
    this.counter = new Counter([sliderVal, btnRec, btnAdd], handler(this, this.countChanged));
    onPick(ListAttr, handler(this, this.explain));
  }

  override Draw() {
    const lay = this.uiView!;
    const { item, traits, skills, minCount, maxCount } = this.m_Data!;
    // Only items that have terms may be offered here, since the result is used without a check.
    const { lowest, highest } = termsOf(item.dwBaseId)!;
    const { name, quality } = item.baseInfo!;
    lay.boxItem.dataSource = item;
    lay.labName.text = name;
    lay.labName.color = QualityDefine.GetColorBigIn(quality);
    // explain depends on this order, attributes first and then skills.
    lay.ListAttr.array = [...traits.map(traitLine), ...skills.map(skillLine)].map(
      ({ gain, ...what }) => ({ gain, what: { dataSource: what } }),
    );
    // Three attributes and one skill give 560 + 54 * 4 = 776 pixels.
    lay.height = HEIGHT + LINE * (traits.length + skills.length);
    lay.boxCount.visible = maxCount > 1;
    // Set even if the quantity is hidden, because offer reads the count from here.
    this.counter.offer(minCount, maxCount, minCount);
    lay.inputPrice.text = '';
    lay.inputTime.text = '';
    lay.LabLimit.text = `${LT(RANGE)}${lowest}-${highest}`;
    this.drawButton();
  }
  private drawButton() {
    this.uiView!.btnUse.label = isSeller() ? '上架' : '激活特权';
  }

  /** Called when the listing is accepted. A new one flies to the stall. */
  close(isNew: boolean) {
    if (!this.isOpen) return;
    // Has to come before the window closes, as the flight starts from the item's box in it.
    if (isNew) GlobalRef.s_Transaction.hang(this.m_Data!.item, this.uiView!.boxItem);
    this.TurnOff();
  }

  private countChanged(count: number) {
    this.uiView!.LabCnt.text = `${count}/${this.m_Data!.maxCount}`;
  }
  /** Skills come after the attributes in the list. */
  private explain(line: number) {
    const { traits, skills } = this.m_Data!;
    const skill = skills[line - traits.length];
    if (skill) SkillTips.getMe().open(skill as never);
  }

  private offer() {
    // The button follows drawButton: without the privilege it leads to becomeSeller, and nothing
    // that was typed is checked or sent.
    if (!isSeller()) {
      becomeSeller();
      return;
    }
    const { inputPrice, inputTime, checkShare } = this.uiView!;
    const { item, request } = this.m_Data!;
    const { lowest, highest } = termsOf(item.dwBaseId)!;
    const price = Number(inputPrice.text);
    const days = Number(inputTime.text);
    // The text is tested and not the number, because an empty field becomes 0 and would be
    // reported as a wrong price. Both limits are themselves allowed: for 10-500, 10 and 500 pass
    // and 9 doesn't. For the duration, an empty field and 0 get the same message. The lock comes
    // last, so that a rejected entry doesn't take it and block the corrected one.
    if (!inputPrice.text) TipMsg.messageLocal(NO_PRICE);
    else if (price < lowest || price > highest) TipMsg.messageLocal(WRONG_PRICE);
    else if (!days) TipMsg.messageLocal(NO_DAYS);
    else if (GlobalRef.s_Transaction.requestLock.acquire()) {
      const shares = checkShare.selected ? 1 : 0;
      this.send2svr('4.2', request({ count: this.counter.count, price, days, shares }));
    }
  }

  protected override taps(): Taps<'JiaoYiSuo6'> {
    return { btnUse: this.offer };
  }
}
