/**
 * The window manager: puts views on the stage's layers and takes them off, slides them in, dims what lies behind, and
 * decides which panels close when another opens.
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
import { SECOND } from '#utils/ms';
import type { LayCfg, LayOptions } from './LayCfg';
import { LayShield } from './LayShield';
import type { MgrCmn } from './MgrCmn';

/** The zOrder of screens that lie below all panels. */
const LOWEST = -2;
/** Larger than this in both directions, a view counts as a large one while it opens. */
const LARGE = 500;
const SLIDE_MS = 200;
const SLIDE_WAY = 50;
/** Windows fade in while they slide, and fade out where they are. */
const FADE_MS = 100;
const BLOCK_MS = 5000;
/** Numbers have counted and windows have come to rest after so many ms. */
const REST_MS = 500;
/** Pictures that aren't drawn for a minute leave the graphics card, and would be missing when the window closes. */
const RENEWAL_MS = 20_000;
/** What opens features: the player's level, his VIP level, and the day. */
const PROGRESS = ['UIE_ConInited', 'UIE_MainPLev', 'UIE_PLevChanged', 'UIE_VipLevChange', '28.29'];
const LEAVES = 'GoResetLogin';
/** Pictures of every screen, loaded once at the start. */
const SHARED = ['baseImg.json', 'heroList.json', 'signs.json'].map((name) =>
  resPath('uiAtlas', name),
);
/** Name of the fight's view. */
const FIGHT = 'zhandou';

export class StageMgr implements IEventMsgNotice {
  private static me: StageMgr | undefined;

  private readonly configs = new Map<View, LayCfg>();
  /** Open panels of which one closes the others, oldest first. */
  private floats: View[] = [];
  private shielded: View[] = [];
  private readonly sliding = new Map<View, Tween>();
  private readonly friends = new Map<MgrCmn, Set<MgrCmn>>();
  private readonly special = new Set<MgrCmn>();
  private readonly fightResults = new Set<MgrCmn>();
  /** Windows that wait for their turn to come by themselves, with whether they may, and the last one that came. */
  private readonly waiting = new Map<MgrCmn, () => boolean>();
  private guest: MgrCmn | undefined;
  private readonly shield = new LayShield();
  private clickMask: Image | undefined;
  private isOpeningLarge = false;
  /** A window with the dark sheet below it is open; what lies behind has become a picture. */
  private isDimmed = false;
  private isStill = false;
  /** A panel that covered the city has gone while a large one was opening. */
  private isUncovered = false;
  /** How many panels were asked for, and the turn of whatever has last closed the others. */
  private turns = 0;
  private lastTurn = 0;

  static GetMe(): StageMgr {
    StageMgr.me ??= new StageMgr();
    return StageMgr.me;
  }

  private constructor() {
    for (const name of [LEAVES, ...PROGRESS]) DrawHandler.getMe().RegMsg(name, this, true);
    DrawHandler.getMe().afterNotice = handler(this, this.behindChanged);
    stage.on('resize', this, this.behindChanged);
  }

  /** What is open follows the player's progress; the next player sees nothing of what the last one has opened. */
  DoMsg({ name }: AnyNotice) {
    if (name === LEAVES) this.playerLeaves();
    else mainTimer.callLater(this, this.drawLocks);
  }
  private playerLeaves() {
    this.waiting.clear();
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

  // ---- what managers say of their views --------------------------------------------------------

  /** The first word counts: later ones for the same view change nothing. */
  SetLayCfg(view: View, options: LayOptions) {
    if (this.configs.has(view)) return;
    const { type = 0, isMoment = false, noShield = isMoment } = options;
    this.configs.set(view, { isOpen: false, openDateTime: 0, ...options, type, noShield });
  }
  /** The view is a page of another one: it lies in a box there, comes at once, and darkens nothing. */
  layInto(box: Node, view: View) {
    this.SetLayCfg(view, { uiStage: box, hideSheildTip: true, noShield: true, noTween: true });
  }
  GetLayCfg(view: View): LayCfg | undefined {
    return this.configs.get(view);
  }

  /** Opening the manager closes no other panel; most say so themselves, with `leavesOthers`. */
  SFree(manager: MgrCmn) {
    manager.leavesOthers = true;
  }
  /** Opening the manager leaves this other one open. */
  UnMutex(manager: MgrCmn, other: MgrCmn) {
    const friends = this.friends.get(manager) ?? new Set();
    this.friends.set(manager, friends.add(other));
  }
  /** These pages are reached from this one: whoever leaves one of them, or comes back from a fight there, is here again. */
  leadsTo(hub: MgrCmn, ...pages: readonly MgrCmn[]) {
    for (const page of pages) this.UnMutex(page.master ?? page, hub);
  }
  /** Those that stay open below a panel, with those below them in turn. */
  private keptBy(manager: MgrCmn, found = new Set<MgrCmn>()): ReadonlySet<MgrCmn> {
    for (const one of this.friends.get(manager) ?? []) {
      if (!found.has(one)) this.keptBy(one, found.add(one));
    }
    return found;
  }
  /** The pages through which the player has come to this one, the first one first. */
  wayTo(page: MgrCmn): readonly MgrCmn[] {
    const kept = this.keptBy(page);
    const open = this.floats.map((view) => this.configs.get(view)!.cmder!);
    return open.filter((one) => one !== page && kept.has(one));
  }
  /** No other panel's opening closes this manager. */
  addSpeCmder(manager: MgrCmn) {
    this.special.add(manager);
  }

  /** Of the screens that end a fight, one shows at a time. */
  RegFRLay(manager: MgrCmn) {
    this.fightResults.add(manager);
  }
  get showsFightResult(): boolean {
    return [...this.fightResults].some(({ isOpen }) => isOpen);
  }
  /** Something is celebrated on the whole screen, or a fight has just ended. */
  get showsMoment(): boolean {
    return this.showsFightResult || !!this.moment;
  }
  /** What is celebrated; of several the uppermost. */
  get moment(): View | undefined {
    return topmost(this.floating((_, { isMoment }) => isMoment));
  }
  /** The same, or a window that lies over it and over all else. */
  get foremost(): View | undefined {
    const isWindow = (view: View) => this.shielded.includes(view) && !isFullScreen(view);
    return topmost(
      this.floating((view, { isMoment }) => isMoment || (view.visible && isWindow(view))),
    );
  }
  /** Views on the float layer, in the order in which they lie there. */
  private floating(isWanted: (view: View, cfg: LayCfg) => boolean | undefined): View[] {
    const views = RenderMgr.m_Float.children as readonly View[];
    return views.filter((view) => {
      const cfg = this.configs.get(view);
      return cfg && isWanted(view, cfg);
    });
  }
  /** A window lies over the rest of the screen, which is dark. */
  get showsWindow(): boolean {
    return this.isDimmed;
  }
  OffOtherFLay(manager?: MgrCmn) {
    for (const other of this.fightResults) if (other !== manager) other.TurnOff();
  }

  // ---- what comes by itself ----------------------------------------------------------------------

  /** Opens a window for which nobody has asked as soon as it is due and the player looks at nothing else: one at a time. */
  whenCalm(window: MgrCmn, isDue = () => true) {
    this.waiting.set(window, isDue);
    if (!mainTimer.has(this, this.letNextIn)) mainTimer.loop(SECOND, this, this.letNextIn);
  }
  private letNextIn() {
    const [next] = [...this.waiting].find(([, isDue]) => isDue()) ?? [];
    if (next && this.isCalm) {
      this.waiting.delete(next);
      this.guest = next;
      next.TurnOn();
    }
    if (!this.waiting.size) mainTimer.clear(this, this.letNextIn);
  }
  /** The player looks at nothing but the city or the road, and nothing is on its way there. */
  get isCalm(): boolean {
    return !(
      this.guest?.isOpen ||
      this.guest?.isComing ||
      this.hasPanels ||
      ifThere(GlobalRef.s_HandleFight)?.CurFightLay ||
      ifThere(GlobalRef.s_Combat)?.isFightDue ||
      ifThere(GlobalRef.s_YinDao)?.NowGuide ||
      DrawHandler.getMe().isAwaited ||
      loader.isBusy
    );
  }

  // ---- whose turn it is --------------------------------------------------------------------------

  /** For each panel that is asked for, and each way elsewhere. */
  nextTurn(): number {
    return ++this.turns;
  }

  /** The player has gone elsewhere while the panel was loading: it would close what he has opened since. */
  isTooLate(view: View, manager: MgrCmn): boolean {
    const { uiStage, fixUI, strict4Close, mustClickClose } = this.configs.get(view) ?? {};
    const isFloat = !fixUI && (uiStage ?? RenderMgr.m_Float) === RenderMgr.m_Float;
    if (!isFloat || strict4Close || mustClickClose || this.special.has(manager)) return false;
    // Whoever leaves others open may come in beside them; but a whole page would hide where the player is now.
    if (manager.leavesOthers && !covers(view)) return false;
    return manager.turn < this.lastTurn;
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
    cfg.openDateTime = Date.now();
    view.visible = true;
    if (view.zOrder < 0) cfg.noShield = true;
    if (view.zOrder === LOWEST && cfg.uiStage === float) this.goHome(manager);
    if (cfg.isOpen) return this.bringToFront(view, cfg);

    const container = cfg.uiStage ?? (cfg.fixUI ? RenderMgr.m_Lowest : float);
    cfg.uiStage = container;
    if (cfg.maxZOrder) view.zOrder = Math.max(0, ...container.children.map((one) => one.zOrder));
    this.settle(view);
    if (container === float && !cfg.fixUI) this.joinFloats(view, manager, cfg);
    cfg.isOpen = true;
    this.makeWay(view, cfg);
    this.layersChange();
    this.show(view, cfg, container);
  }

  /** What else is on the screen gives way to a view that opens. */
  private makeWay(view: View, cfg: LayCfg) {
    view.ignoreEarlyClicks();
    this.shield.sheet.ignoreEarlyClicks();
    if (cfg.hidesChat) GlobalRef.s_FunEntry.hideChat(view, true);
    if (cfg.fixUI) {
      if (view.name === FIGHT) this.showMustClick(false);
    } else {
      this.shield.wantTip(!cfg.hideSheildTip);
      GlobalRef.s_YinDao.panelOpens(view);
    }
  }

  /** Panels slide in; what belongs to a fight, or says so, is there at once. */
  private show(view: View, cfg: LayCfg, container: Node) {
    const isPanel = container === RenderMgr.m_Float && !cfg.fixUI;
    if (cfg.easeIn || (isPanel && !cfg.noTween)) {
      this.soundOf(view, cfg);
      return this.slideIn(view, cfg, container);
    }
    container.addChild(view);
    if (!cfg.fixUI) this.coverCity(view);
  }

  private bringToFront(view: View, cfg: LayCfg) {
    // A fight and its controls lie below all panels, also below a result that is still being read.
    if (cfg.fixUI || view.parent !== RenderMgr.m_Float || view.zOrder === LOWEST) return;
    if (this.floats.includes(view)) this.floats = toEnd(this.floats, view);
    RenderMgr.m_Float.addChild(view);
    if (cfg.noShield) return;
    this.shielded = toEnd(this.shielded, view);
    this.updateShield(cfg);
  }

  /** Makes room for a panel on the float layer. */
  private joinFloats(view: View, manager: MgrCmn, cfg: LayCfg) {
    if (!cfg.strict4Close && !this.floats.includes(view)) {
      if (!manager.leavesOthers) {
        if (ifThere(GlobalRef.s_HandleFight)?.CurFightLay) {
          GlobalRef.s_FunEntry.Change2Home(true, manager);
        } else this.CloseFloats(manager);
      }
      // The player is there now, even if others stay open behind it.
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
    view.mouseEnabled = false;
    container.addChild(view);
    // Without a place of its own, the view comes to rest where its scene puts it, whatever its size is by now.
    const { x, y } = cfg.inPos ?? { x: view.x, y: view.y };
    if (isFullScreen(view)) view.pos(0, 0);
    if (covers(view) || cfg.noEaseInTween) return this.arrived(view);
    view.alpha = 0;
    // What brings its own dark sheet only fades: the sheet would leave an edge of the screen uncovered.
    if (view.width >= container.width) return this.slide(view, { alpha: 1 }, FADE_MS, this.arrived);
    view.pos(x - SLIDE_WAY, y);
    Tween.to(view, { alpha: 1 }, FADE_MS, { ease: Ease.linear });
    this.slide(view, { x }, SLIDE_MS, this.arrived);
  }

  /** Windows are heard as they come and go; pages and great moments have sounds of their own, or none. */
  private soundOf(view: View, cfg: LayCfg) {
    if (cfg.noShield || covers(view)) return;
    ifThere(GlobalRef.s_Sound)?.PlayEffVoice(ESoundNames.ESoundNames_UIOAndC);
  }

  private arrived(view: View) {
    this.sliding.delete(view);
    view.mouseEnabled = true;
    this.configs.get(view)!.cmder?.TweenOverOp();
    this.coverCity(view);
  }

  private slide(view: View, goal: Record<string, number>, ms: number, done: (view: View) => void) {
    const tween = Tween.to(view, goal, ms, {
      ease: goal.x === undefined ? Ease.linear : Ease.backOut,
      done: handler(this, done, [view]),
    });
    this.sliding.set(view, tween);
  }

  /** Brings a view that is on its way to where it goes. */
  private settle(view: View) {
    if (this.sliding.has(view)) Tween.completeAll(view);
  }

  IsLayTweening(view: View): boolean {
    return this.sliding.has(view);
  }

  // ---- close -----------------------------------------------------------------------------------

  CloseByMe(view: View) {
    const cfg = this.configs.get(view);
    if (!cfg?.isOpen) return;
    this.settle(view);
    cfg.isOpen = false;
    if (cfg.hidesChat) GlobalRef.s_FunEntry.hideChat(view, false);
    this.shielded = this.shielded.filter((one) => one !== view);
    this.floats = this.floats.filter((one) => one !== view);
    this.updateTip();
    if (!cfg.noShield) this.updateShield();

    const isFloating = view.parent === RenderMgr.m_Float;
    const slides = cfg.easeOut || (isFloating && !cfg.fixUI && !cfg.noTween);
    if (covers(view) || !slides) return this.left(view);
    this.soundOf(view, cfg);
    view.mouseEnabled = false;
    this.slide(view, { alpha: 0 }, FADE_MS, this.left);
  }

  private left(view: View) {
    const wasFloating = view.parent === RenderMgr.m_Float;
    // Some views are deaf for good.
    if (this.sliding.delete(view)) view.mouseEnabled = true;
    view.removeSelf();
    this.layersChange();
    view.alpha = 1;
    if (wasFloating) this.showCity(view);
  }

  /** The view is gone for good. */
  forget(view: View) {
    this.settle(view);
    this.configs.delete(view);
  }

  /**
   * Closes the panels of which one closes the others, newest first. Those that need a tap are only hidden by a panel that
   * opens, and come back when it closes; without one the player goes elsewhere, and they go too.
   */
  CloseFloats(opener?: MgrCmn, except: readonly View[] = []) {
    this.lastTurn = Math.max(this.lastTurn, opener?.turn ?? this.nextTurn());
    const opening = opener?.uiView;
    const friends = opener && opening?.zOrder !== LOWEST ? this.keptBy(opener) : undefined;
    for (const view of [...this.floats].reverse()) {
      const { cmder, mustClickClose } = this.configs.get(view)!;
      if (except.includes(view)) continue;
      if (mustClickClose && opener) this.setVisible(view, false);
      else if (mustClickClose) leave(cmder!);
      else if (cmder === opener || friends?.has(cmder!)) continue;
      else if (!cmder!.master && !this.special.has(cmder!)) cmder!.TurnOff();
    }
  }

  /** Closes the newest open panel, as the back key does, unless it wants an answer. */
  CloseLayInStack() {
    const { strict4Close, isMoment, cmder } = this.newestPanel ?? {};
    if (!strict4Close || isMoment) cmder?.click2Close();
  }
  get hasPanels(): boolean {
    return !!this.newestPanel;
  }
  /**
   * Dialogs lie above all panels, whichever came last. Never a page within one, without which it would be empty, nor one that
   * is fading away.
   */
  private get newestPanel() {
    const dialogs = this.shown(([, cfg]) => cfg.isOpen && cfg.uiStage === RenderMgr.m_Warning);
    if (dialogs.length) return this.newestFirst(dialogs)[0];
    const open = this.getAllOpenedNomarlLay().filter((view) => this.configs.get(view)!.isOpen);
    const isPage = (view: View) => open.some((other) => other !== view && other.contains(view));
    return this.newestFirst(open.filter((view) => !isPage(view)))[0];
  }

  /** Frees memory: drops all open panels with everything loaded for them, and opens the newest again. */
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
    this.shield.dress();
    this.shield.sheet.on('click', this, this.shieldTapped);
  }
  getLayShield(): Image {
    return this.shield.tip;
  }

  /** The open views that want a shield, and are to be seen. */
  private get dimmed(): View[] {
    return this.shielded.filter((view) => view.visible);
  }

  /** The words below a window that a tap beside it closes. */
  private updateTip() {
    const top = this.dimmed.at(-1);
    this.shield.wantTip(!!top && !this.configs.get(top)!.hideSheildTip);
  }

  private updateShield(opening?: LayCfg) {
    const top = topmost(this.dimmed);
    this.isDimmed = !!top && !isFullScreen(top);
    if (this.isDimmed) this.shield.layBelow(top!, (opening ?? this.configs.get(top!)!).shieldAlpha);
    else this.shield.fadeOut();
    // The chat's button lies above all layers: it would cover the window's edge.
    ifThere(GlobalRef.s_FunEntry)?.hideChat(this, !!top && !covers(top));
    this.layersChange();
  }

  /** Behind a dark sheet nothing needs to move: it is one picture, taken anew when something may have changed. */
  private behindChanged() {
    if (this.isDimmed) mainTimer.once(REST_MS, this, this.takePicture);
  }
  private takePicture() {
    // A fight goes on whatever lies before it.
    if (!this.isDimmed || ifThere(GlobalRef.s_HandleFight)?.CurFightLay) return;
    this.setStill(true);
    mainTimer.once(RENEWAL_MS, this, this.takePicture);
  }
  private setStill(still: boolean) {
    if (still || this.isStill) stage.still = still ? this.shield.sheet : undefined;
    this.isStill = still;
  }
  /** A window comes or goes. */
  private layersChange() {
    this.setStill(false);
    this.behindChanged();
  }

  private shieldTapped() {
    this.closeWindow(topmost(this.dimmed));
  }
  /** Closes all windows that lie on a dark sheet, as taps beside them do. */
  closeWindows() {
    const windows = this.dimmed.filter((view) => !isFullScreen(view));
    for (const view of windows.reverse()) this.closeWindow(view);
  }
  /** What a page offered is over: neither its windows nor its questions stay. */
  closeOffers() {
    this.closeWindows();
    this.closeQuestions();
  }
  /** Answers all questions with no that may be left so. */
  private closeQuestions() {
    for (const view of this.shown(([, cfg]) => cfg.isOpen && cfg.uiStage === RenderMgr.m_Warning)) {
      const { strict4Close, cmder } = this.configs.get(view)!;
      if (!strict4Close) cmder?.click2Close();
    }
  }
  /** Lets all pages that are open ask again for what they show. */
  askAgain() {
    for (const { isOpen, fixUI, cmder } of [...this.configs.values()]) {
      if (isOpen && !fixUI) cmder?.askAgain();
    }
  }
  private closeWindow(view: View | undefined) {
    const cfg = view && this.configs.get(view);
    if (cfg && !cfg.strict4Close) cfg.cmder?.TurnOff();
  }

  // ---- the city behind full-screen panels --------------------------------------------------------

  /** A phone would stand still for a page that comes and the city that goes: that goes in the next frame, unseen. */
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
    // What is opening may cover the city again at once.
    if (this.isOpeningLarge) this.isUncovered = true;
    else this.uncoverCity();
  }

  /** The city shows when no large panel is left, whichever was opened or closed first. */
  private uncoverCity() {
    this.isUncovered = false;
    if (this.noLargeLay()) ifThere(GlobalRef.s_HDEntry)?.HideByOrder(this, false, true);
  }

  /**
   * When only panels that need a tap are left, a fight hides the newest of them. They come back down to the one behind
   * which nothing is seen.
   */
  private showMustClick(visible: boolean) {
    const { count } = this.getMustClickCloseLy();
    if (count !== this.floats.length) return;
    for (const view of [...this.floats].reverse()) {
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

  // ---- questions -------------------------------------------------------------------------------

  haveFightLay(): boolean {
    return RenderMgr.m_Float.children.some((view) => view.name === FIGHT);
  }
  getAllOpenedLargeLay(except?: View): View[] {
    return this.shown(([view, cfg]) => covers(view) && !cfg.isIgnore && view !== except);
  }
  /** Whether the player comes back to another page when this one closes. */
  hasPageBelow(page: MgrCmn): boolean {
    return this.floats.some((view) => view !== page.uiView && covers(view));
  }
  noLargeLay(except?: View): boolean {
    return !this.getAllOpenedLargeLay(except).length;
  }
  /** Those that come and go; not the fixed parts of the screen, such as the city. */
  getAllOpenedNomarlLay(): View[] {
    return this.shown(([, cfg]) => cfg.type !== 2 && !cfg.fixUI);
  }
  getMustClickCloseLy(): { floatLay?: View; count?: number } {
    if (!this.floats.length) return {};
    const views = this.floats.filter((view) => this.configs.get(view)!.mustClickClose);
    return { floatLay: views.at(-1), count: views.length };
  }

  /** All that were shown so far. */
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

  // ---- taps ------------------------------------------------------------------------------------

  setOpeningLay(flag: boolean) {
    this.isOpeningLarge = flag;
  }

  /** Takes every tap until `setClickEnable`, for 5 seconds at most. */
  setClickDisable() {
    this.clickMask ??= this.makeClickMask();
    RenderMgr.m_TpLay.addChild(this.clickMask);
    mainTimer.once(BLOCK_MS, this, this.setClickEnable);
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

  /** Fits a reward popup's area that takes taps to the list that it shows. */
  dianjiRange(view: View & { dianjiquyu?: Node }, list: Node) {
    const area = view.dianjiquyu;
    area?.pos(list.x, list.y).size(list.width, list.height);
  }
}

/** Views with a background of their own that fills any screen: they stay where they are, and need no shield. */
function isFullScreen(view: View): boolean {
  return !!backgroundOf(view);
}

/** Nothing behind the view can be seen; that of some dialogs only darkens. */
function covers(view: View): boolean {
  return backgroundOf(view)?.alpha === 1;
}

/** Closes a panel without opening the one from which it was opened. */
function leave(panel: MgrCmn) {
  const { backToMgr } = panel;
  panel.backToMgr = undefined;
  panel.TurnOff();
  panel.backToMgr = backToMgr;
}

/** A picture of its own, or the content of a `Page`. */
function backgroundOf(view: View): Node | undefined {
  const { imgAdptBg, boxWhole } = view as { imgAdptBg?: Node; boxWhole?: Node };
  return imgAdptBg ?? boxWhole;
}

/** Of views in the order of their opening, the one that lies above the others. */
function topmost(views: readonly View[]): View | undefined {
  const zOrder = Math.max(...views.map((view) => view.zOrder));
  return views.findLast((view) => view.zOrder === zOrder);
}

function toEnd(views: View[], view: View): View[] {
  return [...views.filter((one) => one !== view), view];
}
