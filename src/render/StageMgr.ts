/**
 * Window manager: shows and hides views on the stage's layers, slides them in, dims the background,
 * and decides which panels close when another opens.
 */

import { ifThere } from '#classes';
import {
  Ease,
  handler,
  Image,
  loader,
  mainTimer,
  type Node,
  stage,
  Tween,
  type View,
} from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { AnyNotice } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { IEventMsgNotice } from '#logic/cmn/IEventMsgNotice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';
import { purchase } from '#logic/plat/purchase';
import type { LayCfg, LayOptions } from './LayCfg';
import { LayShield } from './LayShield';
import type { MgrCmn } from './MgrCmn';
import { PanelQueue } from './PanelQueue';
import { TipMsg } from './tips/TipMsg';

/** The zOrder of screens that lie below all panels. */
const LOWEST = -2;
/** Views that are wider and higher than this count as large while they open. */
const LARGE = 500;
const SLIDE_MS = 200;
const SLIDE_DISTANCE = 50;
/** Windows fade in while sliding, and fade out in place. */
const FADE_MS = 100;
const BLOCK_MS = 5000;
/**
 * Longest time for which a page stays invisible so that the pictures in its lists appear together
 * with it, in ms. On slow connections they fade in later.
 */
const COMPLETION_MS = 150;
/** Time until counters and windows have finished their animations, in ms. */
const SNAPSHOT_DELAY_MS = 500;
/**
 * Interval for renewing the snapshot, in ms. Pictures that aren't drawn for a minute are removed
 * from the GPU, and would be missing when the window closes.
 */
const SNAPSHOT_INTERVAL_MS = 20_000;
/** Events that may unlock features: the player's level, VIP level and the date. */
const PROGRESS = ['UIE_ConInited', 'UIE_MainPLev', 'UIE_PLevChanged', 'UIE_VipLevChange', '28.29'];
const LOGOUT = 'GoResetLogin';
/** Atlases that every screen uses, loaded once at the start. */
const SHARED = ['baseImg.json', 'heroList.json', 'signs.json'].map((name) =>
  resPath('uiAtlas', name),
);
/** Name of the fight's view. */
const FIGHT = 'zhandou';

export class StageMgr implements IEventMsgNotice {
  private static me: StageMgr | undefined;

  private readonly configs = new Map<View, LayCfg>();
  /** Open panels that close each other, oldest first. */
  private floats: View[] = [];
  private shielded: View[] = [];
  private readonly sliding = new Map<View, Tween>();
  private readonly friends = new Map<MgrCmn, Set<MgrCmn>>();
  private readonly special = new Set<MgrCmn>();
  private readonly fightResults = new Set<MgrCmn>();
  /** Celebrations, and panels that wait for them or for a quiet moment. */
  readonly queue = new PanelQueue(this);
  private readonly shield = new LayShield();
  private clickMask: Image | undefined;
  private isOpeningLarge = false;
  /** The last result closes because the next fight's field opens. */
  isFightOpening = false;
  /** A window with a shield is open; the background has been replaced by a snapshot. */
  private isDimmed = false;
  private hasSnapshot = false;
  /** A panel that covered the city was closed while a large one was opening. */
  private isUncovered = false;
  /**
   * Sequence number of the last request to open a panel, and of the one that last closed the
   * others.
   */
  private turns = 0;
  private lastTurn = 0;
  /** The latest `openDateTime`. */
  private lastOpened = 0;
  /** Popups requested before this one belong to the previous player. */
  private logoutTurn = 0;

  static GetMe(): StageMgr {
    StageMgr.me ??= new StageMgr();
    return StageMgr.me;
  }

  private constructor() {
    for (const name of [LOGOUT, ...PROGRESS]) DrawHandler.getMe().RegMsg(name, this, true);
    DrawHandler.getMe().afterNotice = handler(this, this.backgroundChanged);
    stage.on('resize', this, this.backgroundChanged);
  }

  /**
   * Redraws open views when the player makes progress, and closes all at logout, so that the next
   * player sees none of them.
   */
  DoMsg({ name }: AnyNotice) {
    if (name === LOGOUT) this.closeAtLogout();
    else mainTimer.callLater(this, this.drawLocks);
  }
  private closeAtLogout() {
    this.logoutTurn = this.nextTurn();
    for (const panel of this.queue.clear()) leave(panel);
    const layers = [RenderMgr.m_Float, RenderMgr.m_TpLay, RenderMgr.m_Warning];
    for (const view of layers.flatMap(({ children }) => [...children])) {
      const panel = this.configs.get(view as View)?.cmder;
      if (panel) leave(panel);
    }
    ifThere(GlobalRef.s_FunEntry)?.Change2Home(true);
  }
  private drawLocks() {
    for (const { isOpen, cmder } of this.configs.values()) if (isOpen) cmder?.drawLocks();
  }

  // ---- layout options --------------------------------------------------------------------------

  /** Only the first call for a view has an effect. */
  SetLayCfg(view: View, options: LayOptions) {
    if (this.configs.has(view)) return;
    const { type = 0, isMoment = false, noShield = isMoment } = options;
    this.configs.set(view, { isOpen: false, openDateTime: 0, ...options, type, noShield });
  }
  /**
   * Sets the options for a page within another view: it appears immediately and without a shield.
   */
  layInto(box: Node, view: View) {
    this.SetLayCfg(view, { uiStage: box, hideSheildTip: true, noShield: true, noTween: true });
  }
  GetLayCfg(view: View): LayCfg | undefined {
    return this.configs.get(view);
  }

  /** Opening the manager closes no other panel. Most managers set `leavesOthers` instead. */
  SFree(manager: MgrCmn) {
    manager.leavesOthers = true;
  }
  /** Opening `manager` leaves `other` open. */
  UnMutex(manager: MgrCmn, other: MgrCmn) {
    const friends = this.friends.get(manager) ?? new Set();
    this.friends.set(manager, friends.add(other));
  }
  /**
   * Keeps `hub` open below these pages, so that players return to it when they close one of them or
   * come back from a fight there.
   */
  leadsTo(hub: MgrCmn, ...pages: readonly MgrCmn[]) {
    for (const page of pages) this.UnMutex(page.master ?? page, hub.master ?? hub);
  }
  /** Returns the panels that stay open below a panel, including those below them. */
  private panelsBelow(manager: MgrCmn, found = new Set<MgrCmn>()): ReadonlySet<MgrCmn> {
    for (const one of this.friends.get(manager) ?? []) {
      if (!found.has(one)) this.panelsBelow(one, found.add(one));
    }
    return found;
  }
  /** The pages through which the player has reached this one, oldest first. */
  wayTo(page: MgrCmn): readonly MgrCmn[] {
    const kept = this.panelsBelow(page.master ?? page);
    const open = this.floats.map((view) => this.configs.get(view)!.cmder!);
    return open.filter((one) => one !== page && kept.has(one));
  }
  /** Keeps the manager open when other panels open. */
  addSpeCmder(manager: MgrCmn) {
    this.special.add(manager);
  }

  /** Registers a screen that ends a fight; only one of them is shown at a time. */
  RegFRLay(manager: MgrCmn) {
    this.fightResults.add(manager);
  }
  get showsFightResult(): boolean {
    return [...this.fightResults].some(({ isOpen }) => isOpen);
  }
  /** Whether a celebration fills the screen or is about to, or a fight has just ended. */
  get showsMoment(): boolean {
    return this.showsFightResult || !!this.moment || this.queue.isCelebrating;
  }
  /** The topmost celebration. */
  get moment(): View | undefined {
    return topmost(this.floating((_, { isMoment }) => isMoment));
  }
  /** The topmost celebration or window. */
  get foremost(): View | undefined {
    const isWindow = (view: View) => this.shielded.includes(view) && !isFullScreen(view);
    return topmost(
      this.floating((view, { isMoment }) => isMoment || (view.visible && isWindow(view))),
    );
  }
  get foremostPanel(): MgrCmn | undefined {
    return this.foremost && this.configs.get(this.foremost)!.cmder;
  }
  /** Views on the float layer, from bottom to top. */
  private floating(isWanted: (view: View, cfg: LayCfg) => boolean | undefined): View[] {
    const views = RenderMgr.m_Float.children as readonly View[];
    return views.filter((view) => {
      const cfg = this.configs.get(view);
      return cfg && isWanted(view, cfg);
    });
  }
  /** Whether a window is open above the dimmed screen. */
  get showsWindow(): boolean {
    return this.isDimmed;
  }
  OffOtherFLay(manager?: MgrCmn) {
    for (const other of this.fightResults) if (other !== manager) other.TurnOff();
  }

  /** Closes the last fight's result, and nothing follows it. */
  makeWayForFight() {
    this.isFightOpening = true;
    this.OffOtherFLay();
    this.isFightOpening = false;
  }

  /**
   * Closes celebrations that only their own buttons close, because the player goes elsewhere. Below
   * the next page they would hold back lists of goods, and cover fights.
   */
  closeCelebrations() {
    const stays = (_: View, cfg: LayCfg) => cfg.isOpen && cfg.isMoment && cfg.strict4Close;
    for (const view of this.floating(stays).reverse()) this.configs.get(view)!.cmder!.TurnOff();
  }

  // ---- order of opening ------------------------------------------------------------------------

  /** Returns a sequence number for a request to open a panel, or for leaving the current ones. */
  nextTurn(opening?: MgrCmn): number {
    if (opening) this.queue.request(opening);
    return ++this.turns;
  }
  /** Whether the panel that was requested last is still loading. */
  get isLoadingPanel(): boolean {
    return this.queue.coming.some(({ turn }) => turn === this.turns);
  }
  /**
   * Whether the player has moved on while the panel was loading: it would close what they have
   * opened since.
   */
  isTooLate(view: View, manager: MgrCmn): boolean {
    const { uiStage, fixUI, strict4Close, mustClickClose } = this.configs.get(view) ?? {};
    const isFloat = !fixUI && (uiStage ?? RenderMgr.m_Float) === RenderMgr.m_Float;
    if (!isFloat || strict4Close || mustClickClose || this.special.has(manager)) return false;
    // Panels that leave others open may still appear, unless they are whole pages and would hide
    // the current one.
    const isPopup = manager.leavesOthers && !covers(view);
    return manager.turn < (isPopup ? this.logoutTurn : this.lastTurn);
  }

  // ---- open ------------------------------------------------------------------------------------

  OpenByMe(view: View, manager: MgrCmn) {
    const wasOpeningLarge = this.isOpeningLarge;
    this.isOpeningLarge ||= view.width > LARGE && view.height > LARGE;
    this.open(view, manager);
    this.isOpeningLarge = wasOpeningLarge;
    if (!this.isOpeningLarge && this.isUncovered) this.uncoverCity();
  }

  private open(view: View, manager: MgrCmn) {
    const float = RenderMgr.m_Float;
    if (!this.configs.has(view)) this.SetLayCfg(view, { uiStage: float });
    const cfg = this.configs.get(view)!;
    cfg.cmder = manager;
    // Unique, as a page and its window may open within the same millisecond.
    cfg.openDateTime = this.lastOpened = Math.max(Date.now(), this.lastOpened + 1);
    view.visible = true;
    if (view.zOrder < 0) cfg.noShield = true;
    if (view.zOrder === LOWEST && cfg.uiStage === float) this.goHome(manager);
    if (cfg.isOpen) return this.bringToFront(view, cfg);

    const container = cfg.uiStage ?? (cfg.fixUI ? RenderMgr.m_Lowest : float);
    cfg.uiStage = container;
    if (cfg.maxZOrder) view.zOrder = Math.max(0, ...container.children.map((one) => one.zOrder));
    this.completeSlide(view);
    if (container === float && !cfg.fixUI) this.joinFloats(view, manager, cfg);
    cfg.isOpen = true;
    this.makeWay(view, cfg);
    this.layersChange();
    this.show(view, cfg, container);
    if (cfg.isMoment) TipMsg.makeRoom(true);
  }

  /** Prepares the rest of the screen for a view that opens. */
  private makeWay(view: View, cfg: LayCfg) {
    for (const node of [view, this.shield.sheet])
      node.ignoreEarlyClicks(undefined, this.requestedAt(cfg));
    // The city and the road only lead on.
    view.isFree = cfg.fixUI || ((button) => isFree(cfg.cmder!, button));
    if (cfg.hidesChat) GlobalRef.s_FunEntry.hideChat(view, true);
    if (cfg.fixUI) {
      if (view.name === FIGHT) this.showMustClick(false);
    } else {
      this.shield.wantTip(!cfg.hideSheildTip);
      GlobalRef.s_YinDao.panelOpens(view);
    }
  }

  /** Windows that open by themselves appear while the player is about to tap something else. */
  private requestedAt({ cmder }: LayCfg): number {
    return this.queue.hasOpened(cmder!) ? Number.POSITIVE_INFINITY : cmder!.m_BeforeOpenTime;
  }

  /**
   * Panels slide in unless `noTween` is set. Fixed views and those on other layers only do so with
   * `easeIn`.
   */
  private show(view: View, cfg: LayCfg, container: Node) {
    const isPanel = container === RenderMgr.m_Float && !cfg.fixUI;
    if (cfg.easeIn || (isPanel && !cfg.noTween)) {
      this.playWindowSound(view, cfg);
      return this.slideIn(view, cfg, container);
    }
    container.addChild(view);
    if (!cfg.fixUI) this.coverCity(view);
  }

  private bringToFront(view: View, cfg: LayCfg) {
    // Fights and their controls stay below all panels, even below a result that is still open.
    if (cfg.fixUI || view.parent !== RenderMgr.m_Float || view.zOrder === LOWEST) return;
    if (this.floats.includes(view)) this.floats = toEnd(this.floats, view);
    RenderMgr.m_Float.addChild(view);
    if (cfg.noShield) return;
    this.shielded = toEnd(this.shielded, view);
    this.updateShield(cfg);
  }

  /** Adds a panel to the float layer and closes those that it replaces. */
  private joinFloats(view: View, manager: MgrCmn, cfg: LayCfg) {
    if (!cfg.strict4Close && !this.floats.includes(view)) {
      if (!manager.leavesOthers) {
        if (ifThere(GlobalRef.s_HandleFight)?.CurFightLay) {
          GlobalRef.s_FunEntry.Change2Home(true, manager);
        } else this.CloseFloats(manager);
      }
      // The player is on this page now, even if others stay open behind it.
      if (covers(view)) this.lastTurn = Math.max(this.lastTurn, manager.turn);
      this.floats.push(view);
    }
    if (!cfg.noShield && !this.shielded.includes(view)) {
      this.shielded.push(view);
      this.updateShield(cfg);
    }
  }

  private goHome(manager: MgrCmn) {
    const bar = ifThere(GlobalRef.s_FunEntry);
    if (bar && !bar.HomeMode) bar.Change2Home(true, manager, false);
  }

  private slideIn(view: View, cfg: LayCfg, container: Node) {
    container.addChild(view);
    // Without `inPos`, the view ends at the position given by its scene, whatever its current size.
    const { x, y } = cfg.inPos ?? { x: view.x, y: view.y };
    if (isFullScreen(view)) view.pos(0, 0);
    if (covers(view)) stage.stayUntil(() => !loader.isBusy, COMPLETION_MS);
    if (covers(view) || cfg.noEaseInTween) return this.arrived(view);
    // Until it has arrived, it takes no clicks, nor do they reach what is below.
    view.requestedAt = Number.POSITIVE_INFINITY;
    view.alpha = 0;
    // A view with its own dark background only fades: sliding would leave an edge of the screen
    // uncovered.
    if (view.width >= container.width) return this.slide(view, { alpha: 1 }, FADE_MS, this.arrived);
    view.pos(x - SLIDE_DISTANCE, y);
    Tween.to(view, { alpha: 1 }, FADE_MS, { ease: Ease.linear });
    this.slide(view, { x }, SLIDE_MS, this.arrived);
  }

  /** Plays the sound of windows. Pages and celebrations have their own, or none. */
  private playWindowSound(view: View, cfg: LayCfg) {
    if (cfg.noShield || covers(view)) return;
    ifThere(GlobalRef.s_Sound)?.PlayEffVoice(ESoundNames.ESoundNames_UIOAndC);
  }

  private arrived(view: View) {
    this.sliding.delete(view);
    const cfg = this.configs.get(view)!;
    view.requestedAt = this.requestedAt(cfg);
    cfg.cmder?.TweenOverOp();
    this.coverCity(view);
  }

  private slide(view: View, goal: Record<string, number>, ms: number, done: (view: View) => void) {
    const tween = Tween.to(view, goal, ms, {
      ease: goal.x === undefined ? Ease.linear : Ease.backOut,
      done: handler(this, done, [view]),
    });
    this.sliding.set(view, tween);
  }

  /** Completes a slide that is still running. */
  private completeSlide(view: View) {
    if (this.sliding.has(view)) Tween.completeAll(view);
  }

  IsLayTweening(view: View): boolean {
    return this.sliding.has(view);
  }

  // ---- close -----------------------------------------------------------------------------------

  CloseByMe(view: View) {
    const cfg = this.configs.get(view);
    if (!cfg?.isOpen) return;
    this.completeSlide(view);
    cfg.isOpen = false;
    if (cfg.hidesChat) GlobalRef.s_FunEntry.hideChat(view, false);
    this.shielded = this.shielded.filter((one) => one !== view);
    this.floats = this.floats.filter((one) => one !== view);
    this.updateTip();
    if (!cfg.noShield) this.updateShield();

    const isFloating = view.parent === RenderMgr.m_Float;
    const slides = cfg.easeOut || (isFloating && !cfg.fixUI && !cfg.noTween);
    if (covers(view) || !slides) return this.left(view);
    this.playWindowSound(view, cfg);
    view.mouseEnabled = false;
    this.slide(view, { alpha: 0 }, FADE_MS, this.left);
  }

  private left(view: View) {
    const wasFloating = view.parent === RenderMgr.m_Float;
    // Some views never take taps, so this is only restored after a slide.
    if (this.sliding.delete(view)) view.mouseEnabled = true;
    view.removeSelf();
    if (this.configs.get(view)!.isMoment) TipMsg.makeRoom(!!this.moment);
    this.layersChange();
    view.alpha = 1;
    if (wasFloating) this.showCity(view);
  }

  /** Called when the view is destroyed. */
  forget(view: View) {
    this.completeSlide(view);
    this.configs.delete(view);
  }

  /**
   * Closes the panels that close each other, newest first. Those with `mustClickClose` are only
   * hidden while `opener` is open. Without an opener the player goes elsewhere, and they are
   * closed, too.
   */
  CloseFloats(opener?: MgrCmn, except: readonly View[] = []) {
    this.lastTurn = Math.max(this.lastTurn, opener?.turn ?? this.nextTurn());
    const opening = opener?.uiView;
    const friends = opener && opening?.zOrder !== LOWEST ? this.panelsBelow(opener) : undefined;
    for (const view of [...this.floats].reverse()) {
      const { cmder, mustClickClose } = this.configs.get(view)!;
      if (except.includes(view)) continue;
      if (mustClickClose && opener) this.setVisible(view, false);
      else if (mustClickClose) leave(cmder!);
      else if (cmder === opener || friends?.has(cmder!)) continue;
      else if (!cmder!.master && !this.special.has(cmder!)) cmder!.TurnOff();
    }
  }

  /** Closes the newest panel, as the back key does, unless it requires an answer. */
  CloseLayInStack() {
    const { strict4Close, isMoment, cmder } = this.newestPanel ?? {};
    if (!strict4Close || isMoment) cmder?.click2Close();
  }
  get hasPanels(): boolean {
    return !!this.newestPanel;
  }
  /**
   * Dialogs come first, as they are above all panels. Excludes pages within another panel, which
   * would be left empty, and views that are fading out.
   */
  private get newestPanel() {
    if (this.questions.length) return this.newestFirst(this.questions)[0];
    const open = this.getAllOpenedNomarlLay().filter((view) => this.configs.get(view)!.isOpen);
    const isPage = (view: View) => open.some((other) => other !== view && other.contains(view));
    return this.newestFirst(open.filter((view) => !isPage(view)))[0];
  }

  /** Frees memory: destroys all open panels, clears the loader and reopens the newest panel. */
  distroyBottomLays() {
    const newest = this.newestPanel?.cmder;
    this.isOpeningLarge = true;
    for (const { cmder } of this.newestFirst(this.getAllOpenedNomarlLay())) cmder?.destroy();
    loader.clearAll(SHARED);
    mainTimer.once(1000, this, this.reopen, [newest]);
  }

  private reopen(manager: MgrCmn | undefined) {
    manager?.TurnOn();
    this.isOpeningLarge = false;
  }

  // ---- the shield ------------------------------------------------------------------------------

  SetLayShield() {
    this.shield.setSkins();
    this.shield.sheet.on('click', this, this.shieldTapped);
  }
  getLayShield(): Image {
    return this.shield.tip;
  }

  /** Visible views with a shield. */
  private get dimmed(): View[] {
    return this.shielded.filter((view) => view.visible);
  }

  /**
   * Shows or hides the hint that a tap beside the window closes it. It stays as it is while the
   * shield fades out after the last window.
   */
  private updateTip() {
    const top = this.dimmed.at(-1);
    if (top && !isFullScreen(top)) this.shield.wantTip(!this.configs.get(top)!.hideSheildTip);
  }

  private updateShield(opening?: LayCfg) {
    const top = topmost(this.dimmed);
    this.isDimmed = !!top && !isFullScreen(top);
    if (this.isDimmed) this.shield.layBelow(top!, (opening ?? this.configs.get(top!)!).shieldAlpha);
    else this.shield.fadeOut();
    // The chat button is above all layers and would cover the window's edge.
    ifThere(GlobalRef.s_FunEntry)?.hideChat(this, !!top && !covers(top));
    this.layersChange();
  }

  /** Renews the snapshot that replaces the dimmed background, as something may have changed. */
  private backgroundChanged() {
    if (this.isDimmed) mainTimer.once(SNAPSHOT_DELAY_MS, this, this.takeSnapshot);
  }
  private takeSnapshot() {
    // Fights continue behind windows.
    if (!this.isDimmed || ifThere(GlobalRef.s_HandleFight)?.CurFightLay) return;
    this.setSnapshot(true);
    mainTimer.once(SNAPSHOT_INTERVAL_MS, this, this.takeSnapshot);
  }
  private setSnapshot(still: boolean) {
    if (still || this.hasSnapshot) stage.still = still ? this.shield.sheet : undefined;
    this.hasSnapshot = still;
  }
  /** Called when a view opens or closes. */
  private layersChange() {
    this.setSnapshot(false);
    this.backgroundChanged();
  }

  private shieldTapped() {
    this.closeWindow(topmost(this.dimmed));
  }
  /** Closes all windows with a shield, as taps beside them do, except those that are kept. */
  closeWindows(isKept = (_manager: MgrCmn | undefined) => false) {
    const windows = this.dimmed.filter((view) => !isFullScreen(view));
    for (const view of windows.reverse()) {
      if (!isKept(this.configs.get(view)?.cmder)) this.closeWindow(view);
    }
  }
  /**
   * Closes the windows and questions of a page whose offer has expired. After a failed payment, the
   * one that asks for it keeps its order: if that was paid already, only the same order isn't
   * charged again.
   */
  closeOffers() {
    this.closeWindows((panel) => purchase.hasFailed && !!panel && panel === purchase.asker);
    this.closeQuestions();
  }
  /** Open dialogs above all panels. */
  private get questions(): View[] {
    return this.shown(([, cfg]) => cfg.isOpen && cfg.uiStage === RenderMgr.m_Warning);
  }
  get isAsking(): boolean {
    return this.questions.length > 0;
  }
  /**
   * Closes all questions that don't require an answer, without one. Returns whether there were any.
   */
  closeQuestions(): boolean {
    const asking = [...this.configs.values()].flatMap(({ isOpen, cmder }) =>
      isOpen && cmder?.isQuestion ? cmder : [],
    );
    for (const question of asking) question.TurnOff();
    return asking.length > 0;
  }
  /** Lets all open pages repeat their requests. */
  resendRequests() {
    for (const { isOpen, fixUI, cmder } of [...this.configs.values()]) {
      if (isOpen && !fixUI) cmder?.resendRequests();
    }
  }
  private closeWindow(view: View | undefined) {
    const cfg = view && this.configs.get(view);
    if (cfg && !cfg.strict4Close) cfg.cmder?.TurnOff();
  }

  // ---- the city behind full-screen panels ------------------------------------------------------

  /**
   * Hides the city one frame after the page has appeared: both in one frame would freeze phones.
   */
  private coverCity(view: View) {
    if (covers(view)) mainTimer.onceFrame(this, this.hideCity);
  }
  private hideCity() {
    const pages = this.getAllOpenedLargeLay().filter((page) => page.parent === RenderMgr.m_Float);
    for (const page of pages) ifThere(GlobalRef.s_HDEntry)?.HideByOrder(page, true);
  }

  private showCity(view: View) {
    if (!this.haveFightLay()) this.showMustClick(true);
    if (this.configs.get(view)!.isIgnore) return;
    ifThere(GlobalRef.s_HDEntry)?.HideByOrder(view, false);
    // The panel that is opening may cover the city again.
    if (this.isOpeningLarge) this.isUncovered = true;
    else this.uncoverCity();
  }

  /** Shows the city if no large panel is left, in whatever order they were opened or closed. */
  private uncoverCity() {
    this.isUncovered = false;
    if (this.noLargeLay()) ifThere(GlobalRef.s_HDEntry)?.HideByOrder(this, false, true);
  }

  /**
   * If only panels with `mustClickClose` are open, hides the newest one for a fight. Shows them
   * again as soon as they are the newest, down to the first that covers the rest: pages that lead to
   * others may still be open below.
   */
  private showMustClick(visible: boolean) {
    const isHeld = (view: View) => this.configs.get(view)!.mustClickClose;
    if (!visible && !this.floats.every(isHeld)) return;
    for (const view of [...this.floats].reverse()) {
      if (!isHeld(view)) return;
      this.setVisible(view, visible);
      if (!visible || covers(view)) return;
    }
  }

  private setVisible(view: View, visible: boolean) {
    if (view.visible === visible) return;
    view.visible = visible;
    this.updateTip();
    this.updateShield();
  }

  // ---- queries ---------------------------------------------------------------------------------

  haveFightLay(): boolean {
    return RenderMgr.m_Float.children.some((view) => view.name === FIGHT);
  }
  getAllOpenedLargeLay(except?: View): View[] {
    return this.shown(([view, cfg]) => covers(view) && !cfg.isIgnore && view !== except);
  }
  /** Whether closing this page leads back to another one. */
  hasPageBelow(page: MgrCmn): boolean {
    return this.floats.some((view) => view !== page.uiView && covers(view));
  }
  noLargeLay(except?: View): boolean {
    return !this.getAllOpenedLargeLay(except).length;
  }
  /** Excludes fixed parts of the screen, such as the city. */
  getAllOpenedNomarlLay(): View[] {
    return this.shown(([, cfg]) => cfg.type !== 2 && !cfg.fixUI);
  }
  getMustClickCloseLy(): { floatLay?: View; count?: number } {
    if (!this.floats.length) return {};
    const views = this.floats.filter((view) => this.configs.get(view)!.mustClickClose);
    return { floatLay: views.at(-1), count: views.length };
  }

  /** All views that were shown so far. */
  get views(): Iterable<View> {
    return this.configs.keys();
  }

  private shown(isWanted: (entry: [View, LayCfg]) => boolean): View[] {
    const views = [...this.configs].filter((entry) => entry[0].displayed && isWanted(entry));
    return views.map(([view]) => view);
  }
  private newestFirst(views: View[]): LayCfg[] {
    const configs = views.map((view) => this.configs.get(view)!);
    return configs.sort((a, b) => b.openDateTime - a.openDateTime);
  }

  // ---- clicks ----------------------------------------------------------------------------------

  setOpeningLay(flag: boolean) {
    this.isOpeningLarge = flag;
  }

  /** Blocks all taps until `setClickEnable`, for `ms` at most. */
  setClickDisable(ms = BLOCK_MS) {
    this.clickMask ??= this.makeClickMask();
    RenderMgr.m_TpLay.addChild(this.clickMask);
    mainTimer.once(ms, this, this.setClickEnable);
  }
  setClickEnable() {
    mainTimer.clear(this, this.setClickEnable);
    this.clickMask?.removeSelf();
  }

  private makeClickMask(): Image {
    const mask = new Image(resPath('uiBaseImg', 'zhezhao1.png'));
    mask.alpha = 0.01;
    mask.top = mask.bottom = mask.left = mask.right = 0;
    mask.mouseEnabled = true;
    return mask;
  }

  /** Fits the tap area of a reward popup to its list. */
  dianjiRange(view: View & { dianjiquyu?: Node }, list: Node) {
    const area = view.dianjiquyu;
    area?.pos(list.x, list.y).size(list.width, list.height);
  }
}

/**
 * Whether the view has a background for screens of any size: it always starts at the top left
 * corner and needs no shield.
 */
function isFullScreen(view: View): boolean {
  return !!backgroundOf(view);
}

/** Whether the view hides everything behind it. The background of some dialogs is translucent. */
function covers(view: View): boolean {
  return backgroundOf(view)?.alpha === 1;
}

/** Buttons that lead on are free, and so is what the tutorial asks for. Others may say so, too. */
function isFree(panel: MgrCmn, button: Node): true | undefined {
  return panel.isWayOut(button) || GlobalRef.s_YinDao.pointsAt(button) || undefined;
}

/** Closes a panel without opening its `backToMgr`. */
function leave(panel: MgrCmn) {
  const { backToMgr } = panel;
  panel.backToMgr = undefined;
  panel.TurnOff();
  panel.backToMgr = backToMgr;
}

/** A background picture, or the content of a `Page`. */
function backgroundOf(view: View): Node | undefined {
  const { imgAdptBg, boxWhole } = view as { imgAdptBg?: Node; boxWhole?: Node };
  return imgAdptBg ?? boxWhole;
}

/** Returns the uppermost view; `views` must be in the order of their opening. */
function topmost(views: readonly View[]): View | undefined {
  const zOrder = Math.max(...views.map((view) => view.zOrder));
  return views.findLast((view) => view.zOrder === zOrder);
}

function toEnd(views: View[], view: View): View[] {
  return [...views.filter((one) => one !== view), view];
}
