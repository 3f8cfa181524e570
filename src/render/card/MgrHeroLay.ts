/**
 * The panel of a single hero. This class opens it, moves from hero to hero and switches tabs. The
 * parts in `hero/` draw everything else; the README explains how to add one.
 */

import { Ease, handler, mainTimer, type Node, type PointerInput, Tween } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { OperResult } from '#logic/cusCmd/adapters';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { standIns } from '#logic/entity/standIns';
import { SUPERB } from '#logic/entity/starRules';
import { view } from '#views';
import { aptitudeOf } from '../icon/heroMarks';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { UNBOUND } from '../tips/MgrUnBindHero';
import { Assists } from './hero/Assists';
import { Bond } from './hero/Bond';
import { Cubes } from './hero/Cubes';
import { Deputies } from './hero/Deputies';
import { DetailsPage } from './hero/DetailsPage';
import { bindDots } from './hero/dots';
import { EquipPage } from './hero/EquipPage';
import { Fates } from './hero/Fates';
import { Figure } from './hero/Figure';
import { Gems } from './hero/Gems';
import { GradePage } from './hero/GradePage';
import type { HeroPage, HeroPart, HeroView } from './hero/HeroPart';
import { Identity } from './hero/Identity';
import { LimitBreak } from './hero/LimitBreak';
import { LockAndShare } from './hero/LockAndShare';
import { Ornaments } from './hero/Ornaments';
import { SkillPage } from './hero/SkillPage';
import { StarPage } from './hero/StarPage';
import { Strength } from './hero/Strength';
import { Talents } from './hero/Talents';
import { isOffered, tabs } from './hero/tabs';
import { Ways } from './hero/Ways';
import type { IStarUp } from './IStarUp';
import { isDeputy, linkHeroes, sortHeroes } from './store/heroOrder';

const FIRST_TAB = 'item0';
const NONE = -1;
/** Pages of the first tab that other features open like tabs: equipment, stars and skills. */
const pagesOfTabs: Record<number, number> = { 1: 3, 2: 2, 4: 4 };

/** Width of a bottom tab in px. */
const TAB_WIDTH = 110;
/** Width of a page tab in px, and the slide-in animation of pages and marker. */
const PAGE_TAB_WIDTH = 138;
const SLIDE_MS = 150;
const SLIDE_DISTANCE = 80;

export class MgrHeroLay extends MgrCmn<HeroView> implements IStarUp {
  override leavesOthers = true;

  // Parts that other code calls have their own fields.
  private readonly identity = new Identity(this);
  private readonly figure = new Figure(this);
  readonly strength = new Strength(this);
  private readonly ways = new Ways(this);
  private readonly lockAndShare = new LockAndShare(this);
  readonly limits = new LimitBreak(this);
  readonly bond = new Bond(this);
  readonly cubes = new Cubes(this);
  readonly fates = new Fates(this);
  readonly starUp = new StarPage(this);
  /** Pages of the first tab, in the order of their tabs. */
  private readonly pages: readonly HeroPage[] = [
    new DetailsPage(this),
    new GradePage(this),
    this.starUp,
    new EquipPage(this),
    new SkillPage(this),
  ];
  /** All parts, in drawing order. */
  private readonly parts: readonly HeroPart[] = [
    this.identity,
    this.figure,
    this.strength,
    this.ways,
    this.lockAndShare,
    new Assists(this),
    this.limits,
    this.bond,
    new Ornaments(this),
    this.cubes,
    new Gems(this),
    this.fates,
    new Talents(this),
    new Deputies(this),
    ...this.pages,
  ];

  /** The shown hero; undefined while the panel is closed. */
  private _card: EntityCard | undefined;
  /** The selected tab, or the one to open with. */
  private _preIndex = FIRST_TAB;
  /** The same for pages of the first tab. */
  private SelSubIdx = NONE;
  private shownPage = NONE;
  private isDrawing = false;
  private drawnTemplate = 0;
  /** Whether pages should reset their selections, because the hero or its star has changed. */
  m_Auto = false;

  constructor() {
    super(view('hero'));
  }

  get View(): HeroView | undefined {
    return this.uiView;
  }
  get card(): EntityCard | undefined {
    return this._card;
  }
  /** Id of the shown hero, -1 for none. */
  get currID(): number {
    return this._card?.OId ?? NONE;
  }
  /** Level and stars of the shown hero, -1 for none. */
  get lev(): number {
    return this._card?.Lev ?? NONE;
  }
  get star(): number {
    return this._card?.Star ?? NONE;
  }
  get isGem(): boolean {
    return this.isOpen && this._preIndex === 'item5';
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Shows a hero. If the panel is already open, keeps the tab. */
  ShowCardLay(hero: EntityCard | undefined) {
    if (!hero) return;
    this._card = hero;
    this.strength.forget();
    if (this.isOpen) {
      this.refresh(true);
      return;
    }
    const { s_CardFMgr: list, s_FormationMgr: lineUp } = GlobalRef;
    // A player who came from the line-up returns there, even if the list is open below it.
    this.backToMgr = list.isOpen && !lineUp.isOpen ? list : undefined;
    this.TurnOn();
  }

  /** Opens a tab for the first hero of the list, which is the leader. */
  OpenCardTab(tab: number, page = 0) {
    this._preIndex = `item${tab}`;
    if (tab === 0 && page) this.SelSubIdx = page;
    this.ShowCardLay(this.linkAll()[0]);
  }
  /** Links all heroes for the arrow buttons, unless the list is open with its own links. */
  private linkAll(): EntityCard[] {
    const { s_CardBagMgr } = GlobalRef;
    const heroes = [...s_CardBagMgr.Cards];
    sortHeroes(heroes);
    if (!s_CardBagMgr.isOpen) linkHeroes(heroes);
    return heroes;
  }

  /** Shows a hero by id, optionally on a page of the first tab. -1 keeps the tab. */
  OpenCardTabByOid(id: number, tab: number, page = pagesOfTabs[tab]) {
    if (page) this.SelSubIdx = page;
    if (tab >= 0) this._preIndex = page ? FIRST_TAB : `item${tab}`;
    this.linkAll();
    this.ShowCardLay(CardUtils.getCard(id));
  }

  override CanOpen(): boolean {
    return !!this._card;
  }

  protected override takes(): Takes {
    const drawLater = () => mainTimer.callLater(this, this.refresh);
    return {
      cardrefresh: drawLater,
      equipBagRefresh: drawLater,
      itemCmdUpdateBagItem: drawLater,
    };
  }
  protected override results(): Results {
    return { '2.153': this.unbound };
  }
  protected override listeners() {
    return this.parts;
  }
  /** The shown hero may be gone now, or soon. */
  private unbound({ dwRet }: OperResult) {
    if (this.isOpen && UNBOUND.includes(dwRet)) this.browse(this.HasRightCard ?? this.HasLeftCard);
  }

  override InitLay() {
    const lay = this.uiView!;
    // A recreated view shows no page yet.
    this.shownPage = NONE;
    StageMgr.GetMe().SetLayCfg(lay, { mustClickClose: true });
    GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_UPSTAR, ESoundNames.ESoundNames_UPLEV);
    lay.tabType.checkWithTag = true;
    lay.tabType.selectHandler = handler(this, this.showTab);
    lay.TabSubType.selectHandler = handler(this, this.SelTab);
    bindDots(lay);
    for (const part of this.parts) part.build();
  }

  /** Draws everything except the figure, whose entrance the player should see. */
  protected override *workAhead() {
    const parts = this.parts.filter((part) => part !== this.figure);
    for (const part of parts) yield part.draw(this._card!);
  }

  override Opened() {
    this.uiView!.visible = true;
    this.SelSubIdx = Math.max(0, this.SelSubIdx);
    if (this._card!.isLeader()) this.send2svr('3.110');
    this.draw(true);
    this.figure.PlayHeroSound();
    this.showList(false);
  }

  /** Hides the list while the panel covers it, to save rendering. */
  private showList(visible: boolean) {
    const list = GlobalRef.s_CardFMgr.View;
    if (list) list.visible = visible;
  }

  override Closed() {
    this._card = undefined;
    this._preIndex = FIRST_TAB;
    this.SelSubIdx = this.shownPage = NONE;
    this.uiView!.tabType.selectedIndex = this.uiView!.TabSubType.selectedIndex = NONE;
    for (const part of this.parts) part.leave();
    this.showList(true);
    mainTimer.onceFrame(this, this.checkDots);
  }

  private checkDots() {
    GlobalRef.s_CardBagMgr.ChkCardRD(true);
  }

  // ---- drawing ----------------------------------------------------------------------------------

  /**
   * Redraws the hero with its present data. Closes the panel if the player no longer has the hero.
   */
  refresh(auto = false) {
    if (!this.isOpen) return;
    // Preview heroes have no id and aren't in the store.
    if (this.currID) this._card = CardUtils.getCard(this.currID);
    if (!this._card) this.TurnOff();
    else this.draw(auto);
  }

  private draw(auto: boolean) {
    const hero = this._card!;
    this.m_Auto = auto || hero.ECardID !== this.drawnTemplate;
    this.drawnTemplate = hero.ECardID;
    this.isDrawing = true;
    this.offerTabs(hero);
    this.isDrawing = false;
    if (auto) this.uiView!.boxTabs.reveal(this.uiView!.tabType.selection!.x, TAB_WIDTH);
    this.uiView!.btnPrev.visible = !!this.HasLeftCard;
    this.uiView!.btnNext.visible = !!this.HasRightCard;
    for (const part of this.parts) part.draw(hero);
    this.showTab();
    RenderMgr._this.HandlerCmdLogic('UIE_CARD_REFRESH', hero);
  }

  // ---- tabs at the bottom -----------------------------------------------------------------------

  /** Shows the tabs available for the hero. Keeps the selected one if possible. */
  private offerTabs(hero: EntityCard) {
    const bar = this.uiView!.tabType;
    for (const item of bar.items) item.visible = isOffered(item.tag, hero);
    bar.refreshLabel();
    bar.width = TAB_WIDTH * bar.items.filter(({ visible }) => visible).length;
    if (!isOffered(this._preIndex, hero)) this._preIndex = FIRST_TAB;
    bar.selectByTag(this._preIndex);
  }

  /** Shows the content of the selected tab. */
  private showTab() {
    const lay = this.uiView!;
    const bar = lay.tabType;
    const tag = bar.selection?.tag;
    const tab = tabs[tag];
    if (!tab || !this._card || this.isDrawing) return;
    tab.page?.().openOn(this._card);
    this._preIndex = tag;
    for (const { box } of Object.values(tabs)) lay[box].visible = box === tab.box;
    if (tag === FIRST_TAB) this.showPage();
  }

  // ---- pages of the first tab -------------------------------------------------------------------

  private showPage() {
    const bar = this.uiView!.TabSubType;
    if (bar.selectedIndex === this.SelSubIdx) this.SelTab(this.SelSubIdx, true);
    else bar.selectedIndex = this.SelSubIdx;
  }

  /** Shows a page. If it isn't available for this hero, the previous one stays. */
  SelTab(index: number, force = false) {
    const hero = this._card;
    const page = this.pages[index];
    if (!hero || !page || (index === this.shownPage && !force)) return;
    const box = page.open(hero);
    if (!box) {
      this.uiView!.TabSubType.selectedIndex = index === this.SelSubIdx ? 0 : this.SelSubIdx;
      return;
    }
    for (const other of this.pages.flatMap((one) => one.boxes())) other.visible = other === box;
    if (index !== this.shownPage) this.slideIn(index, box);
    this.SelSubIdx = this.shownPage = index;
    page.fill(hero);
  }

  private slideIn(index: number, box: ReturnType<HeroPage['boxes']>[number]) {
    const { imgsel } = this.uiView!;
    for (const node of [imgsel, box]) Tween.completeAll(node);
    imgsel.pos((index - 0.5) * PAGE_TAB_WIDTH, imgsel.y).alpha = 0.5;
    Tween.to(imgsel, { x: index * PAGE_TAB_WIDTH, alpha: 1 }, SLIDE_MS);
    box.alpha = 0;
    Tween.to(box, { alpha: 1 }, SLIDE_MS);
    Tween.from(box, { y: box.y + SLIDE_DISTANCE }, SLIDE_MS, { ease: Ease.cubicOut });
  }

  // ---- browsing heroes --------------------------------------------------------------------------

  get HasLeftCard(): EntityCard | undefined {
    return this.neighbour('Left');
  }
  get HasRightCard(): EntityCard | undefined {
    return this.neighbour('Right');
  }

  private browse(hero: EntityCard | undefined) {
    this.ShowCardLay(hero);
    if (hero) this.figure.PlayHeroSound();
  }

  /**
   * The neighbour in the list from which the panel was opened. Skips deputies and heroes that no
   * longer exist.
   */
  private neighbour(side: 'Left' | 'Right'): EntityCard | undefined {
    let hero = this._card?.[side];
    while (hero && !this.canShow(hero)) hero = hero[side];
    return hero && CardUtils.getCard(hero.OId);
  }

  private canShow(hero: EntityCard): boolean {
    return !!CardUtils.getCard(hero.OId) && !isDeputy(hero);
  }

  // ---- interface for other features -------------------------------------------------------------

  /** Updates the red dot on a hero's card. Only heroes in the main line-up have one. */
  ChkRD(hero: EntityCard | undefined): boolean {
    if (!hero || hero.isTryUse) return false;
    const isWaiting = this.isTipRd(hero);
    CardUtils.setTip(hero.OId, isWaiting);
    return isWaiting;
  }
  isTipRd(hero: EntityCard): boolean {
    const fights = CardUtils.IsInFormation(hero.OId, CardFormatDefine.CardFormatDefine_Normal);
    return fights && this.parts.some((part) => part.isWaiting(hero));
  }

  /** The letters of a template's aptitude, such as "SS", which also name their picture. */
  getCardFlag(template: { zizhi: number }): string {
    return aptitudeOf(template);
  }
  /** SSS heroes are linked to others and break limits. All others gain stars and grades. */
  CheckIsSSS(hero: EntityCard | undefined): boolean {
    return !!hero && hero.strength >= SUPERB;
  }

  /** Updates the red dot of the story button. */
  UpdateTip() {
    if (this._card) this.ways.draw(this._card);
  }
  /** Updates the power after something has changed it. */
  UpdateScore() {
    if (this._card) this.strength.draw(this._card);
  }

  /** Receives the material selected for a star. */
  UpdateHeroInfo(...chosen: Parameters<IStarUp['UpdateHeroInfo']>) {
    this.starUp.UpdateHeroInfo(...chosen);
  }
  /** Id of the partner selected for a link. */
  get LinkOid(): number {
    return this.bond.LinkOid;
  }
  set LinkOid(partner: number) {
    this.bond.LinkOid = partner;
  }

  /** Whether the shown hero is lent. */
  get chkTryUse(): boolean {
    return !!this._card?.isTryUse;
  }
  get _tryUseObj() {
    return standIns.lentFor;
  }
  get _tryUseType2() {
    return standIns.isActive;
  }

  // ---- taps -------------------------------------------------------------------------------------

  /** Browsing costs nothing, so it works as soon as the panel is open. */
  override isWayOut(button: Node): boolean {
    return ['btnPrev', 'btnNext'].includes(button.name) || super.isWayOut(button);
  }
  /** The arrow buttons also appear on pages of other features, so they are handled here. */
  override MClick(input: PointerInput) {
    const { name } = input.target;
    this.lockAndShare.shareVis = false;
    this.identity.explain(name);
    if (name === 'btnPrev') this.browse(this.HasLeftCard);
    else if (name === 'btnNext') this.browse(this.HasRightCard);
    else super.MClick(input);
  }
}
