/** Shows a list of attributes: `SimpleAttrPanel.getMe().ShowMe(attrs)`. */

import { handler } from '#engine';
import { type Cell, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import type { ShownAttr } from '../runtime/abi/AbiRow';

const ROW = 36;
/** Row counts between which the panel grows. Longer lists scroll. */
const FEW = 4;
const MANY = 9;
/** Space above and below the list, in px. */
const AROUND = 136;

export class SimpleAttrPanel extends MgrCmn<Views['shuxing4']> {
  override leavesOthers = true;

  private m_ScoreArr: readonly ShownAttr[] | undefined;

  constructor() {
    super(view('shuxing4'));
  }

  ShowMe(attrs: readonly ShownAttr[]) {
    this.m_ScoreArr = attrs;
    if (this.TurnOn() && this.isOpen) this.DrawAttr();
  }

  override InitLay() {
    this.uiView!.listAttr.renderHandler = handler(this, this.DrawAtt);
  }

  override Opened() {
    this.DrawAttr();
  }

  DrawAttr() {
    const lay = this.uiView!;
    const attrs = this.m_ScoreArr;
    if (!attrs) return;
    const [panel, list] = heightsFor(attrs.length);
    lay.boxbg.height = lay.height = lay.Bg.height = panel;
    lay.listAttr.height = list;
    lay.listAttr.array = [...attrs];
    lay.title.visible = !attrs.length;
  }

  /** Every other row has a background. */
  DrawAtt(cell: Cell<'shuxing4', 'listAttr'>, index: number) {
    cell.getChildByName('imgBg').visible = index % 2 === 0;
  }
}

function heightsFor(rows: number): [panel: number, list: number] {
  const list = ROW * Math.min(Math.max(rows, FEW), MANY);
  return [list + AROUND, list];
}
