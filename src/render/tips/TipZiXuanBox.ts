/** Choice from chests with sliders. The total is the number of chests. */

import { ItemTool } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { ChestChooser } from './ChestChooser';

const CHOSEN = 101150;
const ROW = 116;

export class TipZiXuanBox extends ChestChooser<Views['zixuanbaoxiang']> {
  constructor() {
    super(view('zixuanbaoxiang'));
  }

  protected get list() {
    return this.uiView!.listItem;
  }

  override Draw() {
    const { dwBaseId, dwCount, baseInfo } = this.m_Data!;
    const { Title, pList } = this.uiView!;
    // Taken from the stack on each `Draw`, since the popup can be opened again with another number
    // of chests.
    this.m_Max = dwCount;
    Title.text = baseInfo!.name;
    const contents = ItemTool.Parse2Itm(GetLB('zixuanbaoxiang_cp').getDetail(dwBaseId)!.items);
    const choices = contents.map((item, index) => {
      // Spreading `false` adds nothing, so only the final entry has the key `last`: with three
      // items, the one at index 2.
      const isLast = index === contents.length - 1;
      return { item, index, srcID: dwBaseId, ...(isLast && { last: true }) };
    });
    this.fill(pList, choices, 1, ROW);
    // Comes after `fill`, so that the text counts the new choices and not those of the previous
    // chest.
    this.showUsed();
  }

  protected showUsed() {
    // Reads for example "2/5" after the label when two of five are chosen.
    this.uiView!.labHasChoose.text = `${LT(CHOSEN)}:  ${this.Used}/${this.OriMax()}`;
  }

  protected override taps(): Taps<'zixuanbaoxiang'> {
    return { btnConfim: this.confirm };
  }
}
