/** The hero screen: a frame with the pages of heroes and codex, and the ways to the lords and the hall of glory. */

import { built } from '#classes';
import { handler, type PointerInput } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const HEROES = 0;
const CODEX = 1;

export class MgrCardList extends MgrCmn<Views['kapai']> {
  constructor() {
    super(view('kapai'), 'kapai', 'heroList.json');
  }

  get View() {
    return this.uiView;
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { noShield: true });
    RedDotBinder.DBind(lay.imgTipCard, RedEm.RedEm_KapaiBag);
    RedDotBinder.DBind(lay.imgTipLibra, RedEm.RedEm_KapaiLibra);
    RedDotBinder.DBind(lay.imgTipSuper, RedEm.RedEm_ChaoWu);
    RedDotBinder.DBind(lay.imgTipFS, RedEm.RedEm_Fengshen);
    lay.tabCardFunc.selectHandler = handler(this, this.selectPage);
    lay.on('click', this, this.MClick);
  }

  override Opened() {
    super.Opened();
    const { tabCardFunc } = this.uiView!;
    if (tabCardFunc.selectedIndex < 0) tabCardFunc.selectedIndex = HEROES;
    else tabCardFunc.refreshBox();
  }

  private selectPage(index: number) {
    const codex = GlobalRef.s_CardTujianMgr;
    if (index !== CODEX || built(codex)) return;
    codex.TurnOn();
    this.uiView!.tabCardFunc.selectedIndex = HEROES;
  }

  override MClick({ target }: PointerInput) {
    switch (target.name) {
      case 'btnClose':
        this.TurnOff();
        break;
      case 'BtnSuper':
        GlobalRef.s_Lord.TurnOn();
        break;
      case 'btnHonour':
        GlobalRef.s_fengshen.TurnOn();
        break;
    }
  }
}
