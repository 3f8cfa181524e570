/** The odds of the hall's summons, a tab for each kind. */

import { handler } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { FRIENDS, POINTS, PREMIUM } from './kinds';
import { drawSections, oddsOf } from './odds';

/** The kinds behind the tabs. */
const KINDS = [FRIENDS, PREMIUM, POINTS];

export class LayProSummon extends MgrCmn<Views['zhaohuan3']> {
  constructor() {
    super(view('zhaohuan3'), 'zhaohuan3');
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SFree(this);
    lay.tabSummonPro.selectHandler = handler(this, this.DrawUI);
    BindLSTip(lay.pShow, lay.imgArrow);
    lay.btnClose.on('click', this, this.click2Close);
    lay.tabSummonPro.selectedIndex = 0;
  }

  /** Odds hold until a day of the server; those are shown that end next. */
  DrawUI() {
    const odds = oddsOf(KINDS[this.uiView!.tabSummonPro.selectedIndex]!);
    const today = GlobalData.data.SvrOpenDay;
    const end = odds.map(({ tpl }) => tpl.openday).find((day) => day >= today) ?? 0;
    drawSections(this.uiView!, odds, ({ tpl }) => tpl.openday === end);
  }
}
