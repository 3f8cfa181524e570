/** Sells so many of a heap as the player chooses, or melts them when they have no price. */

import { handler } from '#engine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import { priceOf } from '#logic/entity/sale';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { nameIn } from '../../tips/itemName';
import { TipsCmn } from '../../tips/TipsCmn';

/** What one piece brings, and all the chosen ones together. */
interface Gain {
  /** The item, or the one that stands for the resource. */
  id: number;
  single: number;
  num: number;
}

const CELL = 108;
const MELT = 100422;
const SELL = 100424;

export class TipSellCardSoul extends TipsCmn<Views['daojuchushou'], EntityItem> {
  private m_Max = 1;
  private m_Cnt = 1;
  private m_Shows: Gain[] = [];

  constructor() {
    super(view('daojuchushou'));
  }

  get num(): number {
    return this.m_Cnt;
  }
  set num(count: number) {
    this.m_Cnt = Math.max(1, Math.min(this.m_Max, count));
    this.uiView!.sliderNum.value = this.m_Cnt;
    this.uiView!.labNum.text = `${this.m_Cnt}`;
    for (const gain of this.m_Shows) gain.num = gain.single * this.m_Cnt;
    this.UpdateRes();
  }
  onChange(count: number) {
    if (count !== this.m_Cnt) this.num = count;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    lay.sliderNum.min = 1;
    lay.sliderNum.changeHandler = handler(this, this.onChange);
  }

  override Draw() {
    const { boxItem, labName, labPanelTitle, btnDone, sliderNum, btnRec, btnAdd } = this.uiView!;
    const { dwBaseId, dwCount, baseInfo } = this.m_Data!;
    const isSold = !StrUtils.isEmpty(baseInfo!.sellPrice);
    boxItem.dataSource = makeItem(dwBaseId);
    nameIn(labName, baseInfo!);
    labPanelTitle.text = btnDone.label = LT(isSold ? SELL : MELT);
    this.m_Max = dwCount;
    this.m_Shows = gainsOf(baseInfo);
    sliderNum.max = Math.max(2, dwCount);
    for (const control of [sliderNum, btnRec, btnAdd]) control.disabled = dwCount < 2;
    this.num = dwCount;
  }

  private UpdateRes() {
    const { listRes } = this.uiView!;
    listRes.width = CELL * this.m_Shows.length;
    listRes.array = this.m_Shows.map(({ id, num }) => makeItem(id, num));
  }

  Op_Resolve() {
    this.send2svr('3.105', { itemOnlyIds: [this.m_Data!.i64Id], deletenum: [this.m_Cnt] });
    this.TurnOff();
  }

  protected override taps(): Taps<'daojuchushou'> {
    return {
      btnDone: this.Op_Resolve,
      btnRec: () => this.num--,
      btnAdd: () => this.num++,
      btnCancel: this.TurnOff,
    };
  }
}

function gainsOf(row: EntityItem['baseInfo']): Gain[] {
  return priceOf(row!).map(([id, single]) => ({
    id: ResTypeEm.GetResItemID(id),
    single,
    num: single,
  }));
}
