/** The base of the popups in which the player chooses how many items of a heap he uses. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { nameIn } from '../tips/itemName';
import { TipsCmn } from '../tips/TipsCmn';
import { TipItm } from './TipItm';

const ORNAMENT = 28;

export abstract class BatchUse extends TipsCmn<Views['daojutips5'], EntityItem> {
  protected m_Max = 1;
  private m_Cnt = 1;

  constructor() {
    super(view('daojutips5'), false);
  }

  /** With how many it begins. */
  protected abstract firstCount(): number;
  protected abstract use(): void;

  get UseCnt(): number {
    return this.m_Cnt;
  }
  set UseCnt(count: number) {
    this.m_Cnt = Math.max(1, Math.min(this.m_Max, count));
    this.uiView!.sliderNum.value = this.m_Cnt;
    this.uiView!.inputCnt.text = `${this.m_Cnt}`;
  }
  onChange(count: number) {
    if (count !== this.m_Cnt) this.UseCnt = count;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    lay.sliderNum.min = 1;
    lay.sliderNum.changeHandler = handler(this, this.onChange);
  }

  override Draw() {
    const { boxItem, labName, labPanelTitle, btnUse, btnVault, sliderNum } = this.uiView!;
    const row = this.m_Data!.baseInfo!;
    const canChoose = this.m_Max > 1;
    labPanelTitle.text = '批量使用';
    boxItem.dataSource = this.m_Data;
    nameIn(labName, row);
    btnUse.label = StrUtils.isEmpty(row.useStr) ? LT(200646) : row.useStr;
    btnVault.visible = false;
    sliderNum.max = Math.max(2, this.m_Max);
    for (const part of [sliderNum, this.uiView!.btnReduce1, this.uiView!.btnAdd1]) {
      part.disabled = !canChoose;
    }
    this.UseCnt = this.firstCount();
  }

  protected override taps(): Taps<'daojutips5'> {
    return {
      btnReduce1: () => this.UseCnt--,
      btnAdd1: () => this.UseCnt++,
      btnItem: this.openTip,
      btnUse: () => this.finish(this.use),
      btnVault: () => this.finish(this.store),
    };
  }

  private finish(act: () => void) {
    act.call(this);
    this.TurnOff();
  }
  private store() {
    this.send2svr('3.8', { items: [{ i64id: this.m_Data!.i64Id, itemnum: this.UseCnt }] });
  }
  private openTip() {
    const item = this.m_Data!;
    if (item.baseInfo!.type !== ORNAMENT) TipItm.getIns().openId(item.dwBaseId);
  }
}
