/** Choice of single items from chests, within the daily limit. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ItemTool } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { ChestChooser } from './ChestChooser';

const CHOSEN = 101150;
const OPENED_TODAY = 200911;
const COLUMNS = 3;
const ROW = 236;

export class TipChooseBox extends ChestChooser<Views['boxtips2']> {
  constructor() {
    super(view('boxtips2'));
  }

  protected get list() {
    return this.uiView!.listItems;
  }

  override InitLay() {
    const { pList, imgArrow, ani1 } = this.uiView!;
    BindLSTip(pList, imgArrow);
    ani1.play();
  }

  private get row() {
    // The result is not checked, so a chest opened here needs a row in this table.
    return GetLB('zixuanbaoxiang_cp').getDetail(this.m_Data!.dwBaseId)!;
  }
  private get openedToday(): number {
    return GlobalRef.s_SomeMgr.limitPack.get(this.m_Data!.dwBaseId) ?? 0;
  }

  override get Max(): number {
    const { limit } = this.row;
    const left = super.Max;
    // What can still be chosen. With a limit of 10, 3 chosen now and 4 opened earlier today, at
    // most 3 are left, or fewer if the inherited maximum is lower. A limit of 0 leaves the
    // inherited value unchanged.
    return limit ? Math.min(left, limit - this.m_Used - this.openedToday) : left;
  }

  override Draw() {
    const { pList } = this.uiView!;
    const { items, limit } = this.row;
    // The size of the stack is the starting maximum; the daily limit is applied in the Max getter.
    this.m_Max = this.m_Data!.dwCount;
    const contents = ItemTool.Parse2Itm(items);
    // The index is the position in the table's list of contents.
    const choices = contents.map((item, index) => ({ item, index, isLimit: !!limit }));
    this.fill(pList, choices, COLUMNS, ROW);
    this.showUsed();
  }

  protected showUsed() {
    const { labLeft, packLimit } = this.uiView!;
    const { limit } = this.row;
    // Max shrinks as items are chosen, so the total is the sum of both: 3 chosen with 3 left reads
    // "3/6".
    labLeft.text = `${LT(CHOSEN)}:  ${this.Used}/${this.Used + this.Max}`;
    packLimit.visible = !!limit;
    packLimit.text = `${LT(OPENED_TODAY)}${this.openedToday}/${limit}`;
  }

  protected override taps(): Taps<'boxtips2'> {
    return { btnDone: this.confirm };
  }
}
