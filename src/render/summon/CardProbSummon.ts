/** Rates of a summoning type: `CardProbSummon.getMe().OpenType(kind)`. */

import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { drawSections } from './odds';

export class CardProbSummon extends MgrCmn<Views['CardProbTips']> {
  override leavesOthers = true;

  private kind = 0;

  constructor() {
    super(view('CardProbTips'));
  }

  OpenType(kind: number) {
    // Must be set before TurnOn, because BeforeTurnOn already draws the rows of this type.
    this.kind = kind;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.pShow, lay.imgArrow);
  }

  override BeforeTurnOn() {
    // Drawn on each opening, not once in InitLay, since the same panel serves different types one
    // after another.
    this.DrawUI();
  }
  DrawUI() {
    drawSections(this.uiView!, GetLB('zhjiangliyulan_cp').where({ type: this.kind }));
  }
}
