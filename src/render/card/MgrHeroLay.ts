/**
 * The panel of a single hero. This class opens it on a hero, goes from hero to hero and switches its tabs; all that it
 * shows is done by the parts in `hero/`. The README tells how to add one.
 */

import { Ease, handler, mainTimer, type PointerInput, Tween } from '#engine';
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
/** Equipment, stars and skills, which others ask for like tabs, are pages of the first one. */
const pagesOfTabs: Record<number, number> = { 1: 3, 2: 2, 4: 4 };

/** Width of a tab at the bottom. */
const TAB = 110;
/** Width of a tab of the sheet, and how pages and the marker come in. */
const SUB_TAB = 138;
const SLIDE_MS = 150;
const SLIDE_WAY = 80;

export class MgrHeroLay extends MgrCmn<HeroView> implements IStarUp {
  override leavesOthers = true;

  // Parts that are called by others have names.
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
  /** The pages of the first tab, in the order of their tabs. */
  private readonly pages: readonly HeroPage[] = [
    new DetailsPage(this),
    new GradePage(this),
    this.starUp,
    new EquipPage(this),
    new SkillPage(this),
  ];
  /** All that the panel has, in the order in which it is drawn. */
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

  /** The hero shown; nothing while the panel is closed. */
  private _card: EntityCard | undefined;
  /** The tab that is shown, or will be when the panel opens. */
  private _preIndex = FIRST_TAB;
  /** The same for the pages of the first tab. */
  private SelSubIdx = NONE;
  private shownPage = NONE;
  private isDrawing = false;
  private drawnTemplate = 0;
  /** The pages choose anew what they offer: the hero is another one, or has another star. */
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
  /** Object id of the hero shown, -1 for none. */
  get currID(): number {
    return this._card?.OId ?? NONE;
  }
  get isGem(): boolean {
    return this.isOpen && this._preIndex === 'item5';
  }

  // ---- open and close ------------------------------------------------------------------------------

  /** Shows a hero; the tab stays as it is while the panel is open. */
  ShowCardLay(hero: EntityCard | undefined) {
    if (!hero) return;
    this._card = hero;
    this.strength.forget();
    if (this.isOpen) {
      this.refresh(true);
      return;
    }
    const { s_CardFMgr: list, s_FormationMgr: lineUp } = GlobalRef;
    // Who comes from the line-up finds it again: the list may lie below it.
    this.backToMgr = list.isOpen && !lineUp.isOpen ? list : undefined;
    this.TurnOn();
  }

  /** Shows the first hero of the list, who is the leader, on a tab. */
  OpenCardTab(tab: number, page = 0) {
    this._preIndex = `item${tab}`;
    if (tab === 0 && page) this.SelSubIdx = page;
    this.ShowCardLay(this.linkAll()[0]);
  }
  /** Away from the list the arrows lead through all heroes. */
  private linkAll(): EntityCard[] {
    const { s_CardBagMgr } = GlobalRef;
    const heroes = [...s_CardBagMgr.Cards];
    sortHeroes(heroes);
    if (!s_CardBagMgr.isOpen) linkHeroes(heroes);
    return heroes;
  }

  /** Shows a hero by his object id, perhaps on a page of the first tab; -1 leaves the tab as it is. */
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
  /** Its hero may just have gone. */
  private unbound({ dwRet }: OperResult) {
    const isHis = this.isOpen && dwRet === UNBOUND && !CardUtils.getCard(this.currID);
    if (isHis) this.browse(this.HasRightCard ?? this.HasLeftCard);
  }

  override InitLay() {
    const lay = this.uiView!;
    // A view that was made anew shows no page yet.
    this.shownPage = NONE;
    StageMgr.GetMe().SetLayCfg(lay, { mustClickClose: true });
    GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_UPSTAR, ESoundNames.ESoundNames_UPLEV);
    lay.tabType.checkWithTag = true;
    lay.tabType.selectHandler = handler(this, this.showTab);
    lay.TabSubType.selectHandler = handler(this, this.SelTab);
    bindDots(lay);
    for (const part of this.parts) part.build();
  }

  /** Draws all but the figure, which steps forward when it is seen. */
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

  /** What lies behind the panel needs no drawing. */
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

  // ---- draw ----------------------------------------------------------------------------------------

  /** Draws the hero as he is now; the panel closes when the player no longer has him. */
  refresh(auto = false) {
    if (!this.isOpen) return;
    // One that is made up to be shown is in no list.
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
    if (auto) this.uiView!.boxTabs.reveal(this.uiView!.tabType.selection!.x, TAB);
    this.uiView!.btnPrev.visible = !!this.HasLeftCard;
    this.uiView!.btnNext.visible = !!this.HasRightCard;
    for (const part of this.parts) part.draw(hero);
    this.showTab();
    RenderMgr._this.HandlerCmdLogic('UIE_CARD_REFRESH', hero);
  }

  // ---- the tabs at the bottom ------------------------------------------------------------------------

  /** Shows the tabs that there are for the hero, and selects the one before if it is among them. */
  private offerTabs(hero: EntityCard) {
    const bar = this.uiView!.tabType;
    for (const item of bar.items) item.visible = isOffered(item.tag, hero);
    bar.refreshLabel();
    bar.width = TAB * bar.items.filter(({ visible }) => visible).length;
    if (!isOffered(this._preIndex, hero)) this._preIndex = FIRST_TAB;
    bar.selectByTag(this._preIndex);
  }

  /** Shows what the selected tab stands for. */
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

  // ---- the pages of the first tab --------------------------------------------------------------------

  private showPage() {
    const bar = this.uiView!.TabSubType;
    if (bar.selectedIndex === this.SelSubIdx) this.SelTab(this.SelSubIdx, true);
    else bar.selectedIndex = this.SelSubIdx;
  }

  /** Shows a page; when it can't be shown for this hero, the one before stays. */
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
    imgsel.pos((index - 0.5) * SUB_TAB, imgsel.y).alpha = 0.5;
    Tween.to(imgsel, { x: index * SUB_TAB, alpha: 1 }, SLIDE_MS);
    box.alpha = 0;
    Tween.to(box, { alpha: 1 }, SLIDE_MS);
    Tween.from(box, { y: box.y + SLIDE_WAY }, SLIDE_MS, { ease: Ease.cubicOut });
  }

  // ---- from hero to hero -----------------------------------------------------------------------------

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

  /** The next hero of the list that the panel was opened from; deputies and heroes who go are passed over. */
  private neighbour(side: 'Left' | 'Right'): EntityCard | undefined {
    let hero = this._card?.[side];
    while (hero && !this.canShow(hero)) hero = hero[side];
    return hero && CardUtils.getCard(hero.OId);
  }

  private canShow(hero: EntityCard): boolean {
    return !!CardUtils.getCard(hero.OId) && !isDeputy(hero);
  }

  // ---- for other features ----------------------------------------------------------------------------

  /** Works out whether something waits for a hero, and notes it for his card. Only those who fight get a dot. */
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

  /** Heroes of the highest aptitude are linked to others and break their limits; all others rise by stars and grades. */
  CheckIsSSS(hero: EntityCard | undefined): boolean {
    return !!hero && hero.strength >= SUPERB;
  }

  /** The player has read a hero's story. */
  UpdateTip() {
    if (this._card) this.ways.draw(this._card);
  }
  /** Something has made the hero stronger. */
  UpdateScore() {
    if (this._card) this.strength.draw(this._card);
  }

  /** The player has chosen material for a star. */
  UpdateHeroInfo(...chosen: Parameters<IStarUp['UpdateHeroInfo']>) {
    this.starUp.UpdateHeroInfo(...chosen);
  }
  /** The partner whom the player has chosen for a link. */
  get LinkOid(): number {
    return this.bond.LinkOid;
  }
  set LinkOid(partner: number) {
    this.bond.LinkOid = partner;
  }

  /** The hero shown is lent. */
  get chkTryUse(): boolean {
    return !!this._card?.isTryUse;
  }
  get _tryUseObj() {
    return standIns.lentFor;
  }
  get _tryUseType2() {
    return standIns.isActive;
  }

  // ---- taps ------------------------------------------------------------------------------------------

  /** The pages of other features have arrows to the next hero, too. */
  override MClick(input: PointerInput) {
    const { name } = input.target;
    this.lockAndShare.shareVis = false;
    this.identity.explain(name);
    if (name === 'btnPrev') this.browse(this.HasLeftCard);
    else if (name === 'btnNext') this.browse(this.HasRightCard);
    else super.MClick(input);
  }
}
