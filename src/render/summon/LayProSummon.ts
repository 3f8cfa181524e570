/** Rates of the hall's summons by type. Opens with the type on display. */

import { handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { holdingOn } from '#logic/entity/odds';
import { FRIENDS, POINTS, PREMIUM } from '#logic/entity/summons';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { drawSections } from './odds';

/** Types by tab. */
const KINDS = [FRIENDS, PREMIUM, POINTS];

/**
 * The tab selects the type, and its handler draws the sections; opening merely sets the tab.
 */
export class LayProSummon extends MgrCmn<Views['zhaohuan3']> {
  override leavesOthers = true;
  private kind = FRIENDS;

  constructor() {
    super(view('zhaohuan3'));
  }

  openKind(kind: number) {
    this.kind = kind;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabSummonPro.selectHandler = handler(this, this.DrawUI);
    BindLSTip(lay.pShow, lay.imgArrow);
  }
  override BeforeTurnOn() {
    // Turns the type into its position in `KINDS`: `PREMIUM` selects tab 1. A type that isn't
    // listed would give -1, for which `DrawUI` has no type.
    this.uiView!.tabSummonPro.selectedIndex = KINDS.indexOf(this.kind);
  }

  DrawUI() {
    const kind = KINDS[this.uiView!.tabSummonPro.selectedIndex]!;
    const rows = GetLB('zhjiangliyulan_cp').where({ type: kind });
    // The rows of the type still pass through `holdingOn` with the server's day, so the same tab
    // can show other rates on another day.
    drawSections(this.uiView!, holdingOn(GlobalData.data.SvrOpenDay, rows));
  }
}
