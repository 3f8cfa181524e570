/** Leaderboards of the player's server. Those of a category share the page, with tabs. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RankEm } from '#enmu/rank';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import type { stReturnCampHeroRankTopData } from '#netData';
import { type Taps, type Views, view } from '#views';
import { MgrCardInfo } from '../people/MgrCardInfo';
import { onPick } from '../runtime/onPick';
import { showTabs } from '../runtime/showTabs';
import { BindLSTip } from '../scrollHints';
import { BoardPage } from './BoardPage';
import { drawBoard } from './drawBoard';
import { boardOf, boardsOf, campOf, firstOf, heroesOf, ranksHeroes } from './placed';

/** Top of the list, without and with the camps' seals above it. */
const TOP = { edge: 656, seals: 762 };

/**
 * The page's whole state is m_Type, and the tabs on show are derived from it. Opening selects a
 * tab, whose handler, choose, draws the cached rows and requests new ones; the reply goes through
 * keep in BoardPage and draws again.
 */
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
   * Without a type, the category's first ranking is shown. If the page is already open, it is set
   * up again in place for the new category.
   */
  OnByMain(category: number, type = firstOf(category)) {
    this.m_Type = type;
    if (this.isOpen) this.BeforeTurnOn();
    else this.TurnOn();
  }
  /** The rankings on this page. */
  private get types(): number[] {
    // Goes from the current ranking to its category, and from there to all rankings of that
    // category. A type that isn't in the table falls back to category 0.
    return boardsOf(boardOf(this.m_Type)?.index ?? 0).map(({ type }) => type);
  }
  /** The camps' rankings have seals instead of tabs. */
  private get isOfHeroes(): boolean {
    return this.types.every(ranksHeroes);
  }

  override InitLay() {
    const { tabRank1, tabRank2, listRank, imgArrow } = this.uiView!;
    // Only one of the two tab bars is visible at a time, so they can share a handler; choose tells
    // them apart by isOfHeroes.
    tabRank1.selectHandler = tabRank2.selectHandler = handler(this, this.choose);
    onPick(listRank, handler(this, this.askForHero));
    BindLSTip(listRank, imgArrow);
  }
  override BeforeTurnOn() {
    const { tabRank1, tabRank2, listRank } = this.uiView!;
    const { types, isOfHeroes } = this;
    tabRank1.visible = !isOfHeroes && types.length > 1;
    tabRank2.visible = isOfHeroes;
    // A seal's position stands for its camp. Seals without a ranking are hidden rather than
    // removed, so that the positions of the others still fit heroesOf and campOf.
    tabRank2.items.forEach((seal, camp) => {
      seal.visible = types.includes(heroesOf(camp));
    });
    listRank.top = isOfHeroes ? TOP.seals : TOP.edge;
    this.drawTabs();
    const tabs = isOfHeroes ? tabRank2 : tabRank1;
    const place = isOfHeroes ? campOf(this.m_Type) : types.indexOf(this.m_Type);
    // Going through -1 makes the next line a change even if the same tab was selected last time,
    // so the handler runs and the rows are requested. The handler itself ignores -1.
    tabs.selectedIndex = -1;
    tabs.selectedIndex = place;
  }
  private drawTabs() {
    // The last character is dropped when it is 榜: 等级榜 becomes the tab 等级, while the title above
    // the list keeps the full name.
    const tabs = this.types.map((type) => ({
      tpl: { name: boardOf(type)!.name.replace(/榜$/, '') },
      dot: GlobalRef.s_RankEntry.hasGift(type),
    }));
    showTabs(this.uiView!.tabRank1, tabs);
  }

  private choose(tab: number) {
    if (tab < 0) return;
    // A seal's index is a camp, a tab's index is a place in types.
    this.m_Type = this.isOfHeroes ? heroesOf(tab) : this.types[tab]!;
    // Shows the rows from the last reply, or none, until the answer to the request below arrives.
    this.draw();
    this.uiView!.listRank.scrollTo(0);
    this.ask(this.m_Type);
  }

  override resendRequests() {
    this.ask(this.m_Type);
  }

  protected shows(type: number): boolean {
    // Accepts more than the ranking on display. A late reply for another tab is cached and doesn't
    // replace the rows on screen, since draw reads those of m_Type.
    return boardOf(type)?.show === 1;
  }
  private redraw() {
    if (this.isOpen) this.draw();
  }
  protected draw() {
    drawBoard(this.uiView!, this.m_Type, this.boards.get(this.m_Type) ?? []);
    // Rankings without first achievements give -1, and so have no gift button.
    this.uiView!.btnReward.visible = GlobalRef.s_RankEntry.achievementsOf(this.m_Type) >= 0;
    this.ProcRDByType();
  }

  /** Updates the red dots for unclaimed gifts. */
  ProcRDByType() {
    // RankEntranManager calls this whenever its list of gifts changes, whether or not this page is
    // open.
    if (!this.isOpen) return;
    this.uiView!.imgTipRwd.visible = GlobalRef.s_RankEntry.hasGift(this.m_Type);
    this.drawTabs();
  }

  // ---- heroes -----------------------------------------------------------------------------------

  private askForHero(at: number) {
    // Rows without an owner, or a position without a row, give undefined, and the tap does
    // nothing.
    const { owner } = this.boards.get(this.m_Type)?.[at] ?? {};
    if (owner) this.send2svr('16.13', { nType: this.m_Type, userOnlyId: owner });
  }
  /**
   * The message's info is the hero and its owner the player; both are renamed to what the card
   * window expects. Without a hero nothing opens.
   */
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
