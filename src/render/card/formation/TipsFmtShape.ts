/** Lets the player choose the shape of a team, for editors without a list of shapes. */

import { type Box, handler } from '#engine';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/** The editor whose shape is chosen. */
interface Shaped {
  saveFmtShape: number;
}

export class TipsFmtShape extends TipsCmn<Views['zhenxingxuanze'], Shaped> {
  constructor() {
    super(view('zhenxingxuanze'));
  }

  override InitLay() {
    const { listFmts } = this.uiView!;
    listFmts.renderHandler = handler(this, this.markShape);
  }
  protected override taps(): Taps<'zhenxingxuanze'> {
    return { btnDone: this.choose };
  }

  override Draw() {
    const { listFmts } = this.uiView!;
    listFmts.array = CmnTable.GetLBList('zhenxing_cp');
    listFmts.selectedIndex = this.m_Data!.saveFmtShape - 1;
  }
  private markShape(cell: Box, index: number) {
    cell.getChildByName('cur')!.visible = index === this.m_Data!.saveFmtShape - 1;
  }

  private choose() {
    const shape = this.uiView!.listFmts.selectedItem;
    if (shape) this.m_Data!.saveFmtShape = shape.id;
    this.TurnOff();
  }
}
