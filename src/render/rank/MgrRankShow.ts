/** Leaderboards of the player's server. Those of a category share the page, with tabs. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RankEm } from '#enmu/rank';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { stReturnCampHeroRankTopData } from '#netData';
import { type Taps, type Views, view } from '#views';
import { MgrCardInfo } from '../people/MgrCardInfo';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { BoardPage } from './BoardPage';
import { drawBoard } from './drawBoard';
import { boardOf, ranksHeroes } from './placed';

const HEROES = 2;
/** Top of the list, without and with the camps' seals above it. */
const TOP = { edge: 656, seals: 762 };

export class MgrRankShow extends BoardPage<Views['paihang']> {
  override readonly opensWith = FunctionID.FID_Rank;
  private m_Type: number = RankEm.RankEm_ZhanLi;

  constructor() {
    super(view('paihang'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '16.13': this.showHero,
      UIE_AbiChange: this.redraw,
      UIE_MainPLev: this.redraw,
    };
  }
  /**
   * Opens a category. By default the first ranking, but the second for heroes, because leaders look
   * alike.
   */
  OnByMain(category: number, type = this.typesOf(category)[category === HEROES ? 1 : 0]!) {
    this.m_Type = type;
    if (this.isOpen) this.BeforeTurnOn();
    else this.TurnOn();
  }
  private typesOf(category: number): number[] {
    const rows = CmnTable.GetLBList('paihangbang_cp');
    return rows.filter(({ index, show }) => show && index === category).map(({ type }) => type);
  }
  private get types(): number[] {
    return this.typesOf(boardOf(this.m_Type).index);
  }

  override InitLay() {
    const { tabRank1, tabRank2, listRank, imgArrow } = this.uiView!;
    tabRank1.selectHandler = tabRank2.selectHandler = handler(this, this.choose);
    onPick(listRank, handler(this, this.askForHero));
    BindLSTip(listRank, imgArrow);
  }
  override BeforeTurnOn() {
    const { tabRank1, tabRank2, listRank } = this.uiView!;
    const isOfHeroes = ranksHeroes(this.m_Type);
    tabRank1.visible = !isOfHeroes && this.types.length > 1;
    tabRank2.visible = isOfHeroes;
    listRank.top = isOfHeroes ? TOP.seals : TOP.edge;
    const tabs = isOfHeroes ? tabRank2 : tabRank1;
    tabs.selectedIndex = -1;
    tabs.selectedIndex = this.types.indexOf(this.m_Type);
  }

  private choose(tab: number) {
    if (tab < 0) return;
    this.m_Type = this.types[tab]!;
    this.draw();
    this.uiView!.listRank.scrollTo(0);
    this.ask(this.m_Type);
  }

  override resendRequests() {
    this.ask(this.m_Type);
  }

  protected shows(type: number): boolean {
    return boardOf(type)?.show === 1;
  }
  private redraw() {
    if (this.isOpen) this.draw();
  }
  protected draw() {
    drawBoard(this.uiView!, this.m_Type, this.boards.get(this.m_Type) ?? []);
    this.uiView!.btnReward.visible = GlobalRef.s_RankEntry.achievementsOf(this.m_Type) >= 0;
    this.ProcRDByType();
  }

  /** Updates the red dots for unclaimed gifts. */
  ProcRDByType() {
    if (!this.isOpen) return;
    const { imgTipRwd, imgTipCP, imgTipStage, imgTipLevel } = this.uiView!;
    const hasGift = (type: number) => GlobalRef.s_RankEntry.hasGift(type);
    imgTipRwd.visible = hasGift(this.m_Type);
    imgTipCP.visible = hasGift(RankEm.RankEm_ZhanLi);
    imgTipStage.visible = hasGift(RankEm.RankEm_ZhengZhan);
    imgTipLevel.visible = hasGift(RankEm.RankEm_Lev);
  }

  // ---- heroes ----------------------------------------------------------------------------------------

  private askForHero(at: number) {
    const { owner } = this.boards.get(this.m_Type)?.[at] ?? {};
    if (owner) this.send2svr('16.13', { nType: this.m_Type, userOnlyId: owner });
  }
  private showHero({ info: display, owner: displayInfo }: stReturnCampHeroRankTopData) {
    if (!this.isOpen || !display) return;
    const tpl = GetLB('cards_cp').find(display.cardid);
    MgrCardInfo.getMe().OpenCardLay({
      display,
      onlyId: display.cardonlyid,
      tpl,
      obsInfo: { displayInfo },
    });
  }

  protected override taps(): Taps<'paihang'> {
    return {
      btnReward: () =>
        GlobalRef.s_RankRwdMgr.openWithType(GlobalRef.s_RankEntry.achievementsOf(this.m_Type)),
    };
  }
}
