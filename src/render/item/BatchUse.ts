/** Base of the popups for using several items of a stack. */

import { handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { Counter } from '../runtime/Counter';
import { StageMgr } from '../StageMgr';
import { nameIn } from '../tips/itemName';
import { TipsCmn } from '../tips/TipsCmn';
import { TipItm } from './TipItm';

const ORNAMENT = 28;

/**
 * `Draw` offers the counter a range from 1 to `m_Max` and the subclass's `firstCount()`; the
 * confirmed number ends up in `use()`. Subclasses must set `m_Max` before `Draw`, or the range
 * stays 1 to 1.
 */
export abstract class BatchUse extends TipsCmn<Views['daojutips5'], EntityItem> {
  protected m_Max = 1;
  private counter!: Counter;

  constructor() {
    super(view('daojutips5'), false);
  }

  /** The initial number. */
  protected abstract firstCount(): number;
  protected abstract use(count: number): void;

  override InitLay() {
    const { sliderNum, btnReduce1, btnAdd1 } = this.uiView!;
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
    // Has to exist before `Draw` and `taps`, which both use the counter without a check.
    this.counter = new Counter([sliderNum, btnReduce1, btnAdd1], handler(this, this.countChanged));
  }
  private countChanged(count: number) {
    this.uiView!.inputCnt.text = `${count}`;
  }

  override Draw() {
    const { boxItem, labName, labPanelTitle, btnUse, btnVault } = this.uiView!;
    const row = this.m_Data!.baseInfo!;
    labPanelTitle.text = '批量使用';
    boxItem.dataSource = this.m_Data;
    nameIn(labName, row);
    btnUse.label = StrUtils.isEmpty(row.useStr) ? LT(200646) : row.useStr;
    // Hidden again on every draw, so a subclass that offers this button must show it after calling
    // `super.Draw()`.
    btnVault.visible = false;
    this.counter.offer(1, this.m_Max, this.firstCount());
  }

  protected override taps(): Taps<'daojutips5'> {
    // Count and id are read when this method runs, and the handlers below keep those values.
    const { count: itemnum } = this.counter;
    const { i64Id: i64id } = this.m_Data!;
    return {
      btnItem: this.openTip,
      ...this.closingAfter({
        btnUse: () => this.use(itemnum),
        btnVault: () => this.send2svr('3.8', { items: [{ i64id, itemnum }] }),
      }),
    };
  }
  /**
   * Ornaments are left out: a tap on their picture does nothing.
   */
  private openTip() {
    const item = this.m_Data!;
    if (item.baseInfo!.type !== ORNAMENT) TipItm.getMe().openId(item.dwBaseId);
  }
}
