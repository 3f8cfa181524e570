/**
 * The codex, a page of the hero screen. It lists all heroes that can be summoned by camp. Heroes
 * that the player has had are in colour, and each gives a reward once.
 */

import { classOf } from '#classes';
import { handler, mainTimer } from '#engine';
import { CardCampType } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { codexEntryOf } from '#logic/entity/codex';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stBaseItemInfo, stQueryGetHeroTujianPrize, stSyncHeroTujianLog } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrCmn } from '../../MgrCmn';
import { RTNav } from '../../runtime/runtime/RTNav';
import { LayRecomHero } from '../../summon/LayRecomHero';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import type { UICardLibra } from '../rt/UICardLibra';
import { drawRoom } from '../store/room';
import { CodexPhoto } from './CodexPhoto';
import { type CodexEntry, type CodexGroup, groupsOf, heroOf, linkEntries } from './codexGroups';
import { LayHeroTuJian } from './LayHeroTuJian';
import { TipHeroStory } from './TipHeroStory';

const PAGE = 1;
const RULES = 200510;
const TAKEN = 1;

/**
 * What the page shows follows from two fields, the log from the server and the selected camp.
 * Whoever replaces the log calls `changed`, which brings the red dots, the list and the other open
 * pages up to date.
 */
export class MgrTuJian extends MgrCmn<Views['tujian']> {
  /**
   * Index of the selected camp, both among the tabs and in `CardCampType.FakeCampArr`.
   */
  private m_PreIdx = 0;
  /**
   * Codex entries of heroes that the player has had, by template. `itemcount` is 1 once the reward
   * has been claimed.
   */
  private m_Log: ReadonlyMap<number, stBaseItemInfo> = new Map();
  /**
   * Created with the view in `InitLay`, so it can't be used before that.
   */
  private photo: CodexPhoto | undefined;

  constructor() {
    super(view('tujian'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardFunc', PAGE, this, 'boxContent', GlobalRef.s_CardFMgr);
  }

  // ---- data -------------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '3.127': this.SyncInfo,
      '3.128': this.rewarded,
      // `MgrCardStore` handles the same message, perhaps after this manager.
      '3.37': () => mainTimer.callLater(this, this.DrawBagSize),
      bagRefresh: this.DrawBagSize,
    };
  }

  /**
   * Updates replace the map instead of changing it, so callers should read it anew each time
   * rather than keep it.
   */
  get Logs(): ReadonlyMap<number, stBaseItemInfo> {
    return this.m_Log;
  }

  SyncInfo({ log }: stSyncHeroTujianLog) {
    // The message replaces the whole log: entries it doesn't list are gone.
    this.m_Log = new Map(log.map((entry) => [entry.itemid, entry]));
    this.changed();
  }

  private rewarded({ retcode, heroId }: stQueryGetHeroTujianPrize) {
    TipMsg.StrErr('3.128', retcode);
    if (retcode) return;
    // Marks the reward as taken at once, without waiting for another "3.127". This has to precede
    // the calls below, because the story page reads the log when it redraws.
    this.m_Log = new Map(this.m_Log).set(heroId, { itemid: heroId, itemcount: TAKEN });
    this.changed();
    TipHeroStory.getMe().onTJPrizeRet(heroId);
  }

  /**
   * Can run many times in a row, as one tap may claim a whole camp and each granted reward ends up
   * here.
   */
  private changed() {
    this.ChkRD();
    mainTimer.callLater(this, this.DrawUI);
    TipHeroStory.getMe().refresh();
    LayHeroTuJian.getMe().refreshLegendTip();
    const panel = classOf('MgrHeroLay').getMe();
    if (panel.isOpen) panel.UpdateTip();
  }

  /** Whether a hero's reward can be claimed. */
  isTip(template: number): boolean {
    // All star versions of a hero lead to the same entry. A hero that the player hasn't had is
    // missing from the log, which gives undefined and not 0, so nothing can be claimed.
    const entry = codexEntryOf(template);
    return !!entry?.yb && this.m_Log.get(entry.id)?.itemcount === 0;
  }
  hasGet(template: number): boolean {
    // A hero without an entry is looked up as 0, which stands for no entry.
    return this.m_Log.get(codexEntryOf(template)?.id ?? 0)?.itemcount === TAKEN;
  }
  /** Claims the reward of an entry. */
  claim(heroId: number) {
    // Changes nothing locally. The log follows when the server's answer arrives, and a refused
    // claim leaves it as it is.
    this.send2svr('3.128', { heroId });
  }

  ChkRD() {
    // Counts camps, not heroes: three rewards in two camps give 2.
    const waiting = new Set(this.entriesWithReward().map(({ fakecamp }) => fakecamp));
    RedDotBinder.STip(this, RedEm.RedEm_Kapai, waiting.size);
    RedDotBinder.STip(this, RedEm.RedEm_KapaiLibra, waiting.size);
    // The red dots above are also needed while the page hasn't been built. The marks on the tabs
    // exist only with the view.
    if (!this.uiView) return;
    const { tip0, tip1, tip2, tip3, tip4 } = this.uiView;
    [tip0, tip1, tip2, tip3, tip4].forEach((tip, at) => {
      tip.visible = waiting.has(CardCampType.FakeCampArr[at]!);
    });
  }
  /**
   * Log entries that are unclaimed, have a row in the table, aren't hidden and carry a reward.
   */
  private entriesWithReward(): Row<'tujian_cp'>[] {
    const codex = GetLB('tujian_cp');
    return [...this.m_Log.values()]
      .filter(({ itemcount }) => !itemcount)
      .map(({ itemid }) => codex.find(itemid))
      .filter((row) => !!row?.yb && !row.hide) as Row<'tujian_cp'>[];
  }

  // ---- drawing ----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    this.photo = new CodexPhoto(lay.boxShapes, lay.boxFigures);
    lay.btnRecomm.visible = PlatformInterface.getMe().showTJ;
    lay.tabBelong.selectHandler = handler(this, this.onCampSelect);
  }

  override drawLocks() {
    this.uiView!.btnHelp.visible = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ZhuZhan);
  }

  override Opened() {
    this.ChkRD();
    // Selecting the first tab is what draws the page, through `onCampSelect`.
    this.uiView!.tabBelong.selectedIndex = 0;
  }
  override Closed() {
    // Resets the tabs, so that choosing the first one on the next opening is a change again.
    // `onCampSelect` ignores -1.
    this.uiView!.tabBelong.selectedIndex = -1;
    this.photo!.clear();
  }

  onCampSelect(index: number) {
    if (index < 0) return;
    const { belongSelected, tabBelong } = this.uiView!;
    belongSelected.x = tabBelong.items[index]!.x;
    // `DrawUI` reads the index, and `checkScroll` reads the cells that `DrawUI` fills, so the
    // order of these steps matters.
    this.m_PreIdx = index;
    this.DrawUI();
    this.checkScroll();
  }

  DrawUI() {
    // A delayed call may come after the page has closed. Drawing then would bring back the figures
    // that `Closed` has just destroyed.
    if (!this.uiView || !this.isOpen) return;
    const lay = this.uiView;
    const camp = CardCampType.FakeCampArr[this.m_PreIdx]!;
    const groups = groupsOf(camp, (id) => this.m_Log.has(id));
    const entries = groups.flatMap(({ cards }) => cards);
    const met = entries.filter(({ tpl }) => this.m_Log.has(tpl.id));
    // `groupsOf` builds new heroes each time, so the links have to be made again. The flat list
    // lets paging cross from one group into the next.
    linkEntries(entries);
    lay.imgCamp.skin = `ui/bgs/${CardCampType.getBackGroundImage(camp)}`;
    lay.labCamp.text = CardCampType.getCampNameInLocalText(camp);
    lay.labMet.text = String(met.length);
    lay.labAll.text = `/${entries.length}`;
    this.photo!.show(entries, (id) => this.m_Log.has(id));
    this.DrawCard(groups);
    this.DrawBagSize();
  }

  private DrawCard(groups: readonly CodexGroup[]) {
    // Cells beyond the last group are hidden and also emptied, so `checkScroll` finds no old
    // rewards in them.
    this.cells.forEach((cell, i) => {
      cell.visible = !!groups[i];
      cell.dataSource = groups[i] ?? null;
    });
    this.uiView!.pCards.refresh();
  }
  private get cells() {
    return this.uiView!.boxCard.children as UICardLibra[];
  }

  /** Scrolls to the first reward that can be claimed. */
  private checkScroll() {
    const places = this.cells.map((group) => {
      const entries: CodexEntry[] = group.dataSource?.cards ?? [];
      return { group, at: entries.findIndex(({ tpl }) => this.isTip(tpl.id)) };
    });
    // The cells are in display order, so the first match is the topmost. A group at y 400 with the
    // hero at offset 120 scrolls to 520; without any reward the list goes to the top.
    const first = places.find(({ at }) => at >= 0);
    this.uiView!.pCards.scrollTo(0, first ? first.group.y + first.group.offsetOf(first.at) : 0);
  }

  // ---- hero capacity ----------------------------------------------------------------------------

  DrawBagSize() {
    if (this.uiView) drawRoom(this.uiView);
  }
  Op_BuyBag() {
    GlobalRef.s_CardBagMgr.QueryBuyStore();
  }

  // ---- navigation -------------------------------------------------------------------------------

  /** Shows a hero's details, even if the player doesn't own it. */
  OpenTJ(id: number) {
    // An id without a row in the codex is ignored.
    const row = GetLB('tujian_cp').find(id);
    if (row) LayHeroTuJian.getMe().open(heroOf(row));
  }

  /**
   * A tap on a hero with a reward claims all rewards of its camp, because dozens may have
   * accumulated.
   */
  openEntry({ card, tpl }: CodexEntry) {
    if (!this.isTip(tpl.id)) return LayHeroTuJian.getMe().open(card);
    const camp = this.entriesWithReward().filter(({ fakecamp }) => fakecamp === tpl.fakecamp);
    // Each entry needs its own request. `TipHeroStory` adds up the rewards that arrive close
    // together.
    for (const { id } of camp) this.claim(id);
  }

  protected override taps(): Taps<'tujian'> {
    return {
      btnAddGrid: this.Op_BuyBag,
      btnRecomm: () => LayRecomHero.getMe().TurnOn(),
      btnFormat: () => GlobalRef.s_FormationMgr.Open(0),
      btnHelp: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
