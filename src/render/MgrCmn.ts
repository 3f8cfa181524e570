/**
 * Base class of all screens, panels and popups: a singleton whose view is created when it first
 * opens.
 *
 * Lifecycle: CanOpen, loading of the scene's atlases, OnLayLoaded, InitLay, BeforeTurnOn, Opened;
 * from the second opening on: CanOpen, BeforeTurnOn, Opened. A manager may be a page (son) in the
 * frame of another one (its father).
 */

import {
  create,
  type Handler,
  handler,
  loader,
  mainTimer,
  type Node,
  stage,
  View,
  type ViewClass,
} from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type {
  AnyNotice,
  BodyOf,
  ExactBody,
  Reply,
  RequestCode,
  Results,
  Sent,
  Takes,
} from '#frame/Notice';
import { type Listener, NoticeDispatcher } from '#frame/NoticeDispatcher';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { IEventMsgNotice } from '#logic/cmn/IEventMsgNotice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { Customizer } from '#logic/net/ICmdCustomizer';
import { MsgDecoder } from '#logic/net/MsgDecoder';
import { MsgEncoder } from '#logic/net/MsgEncoder';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { Logger } from '#utils/log/Logger';
import type { TapsOn } from '#views';
import { isMarkedFree } from './free';
import { ImgApe } from './ImgApe';
import { isAnswerDue } from './RequestLock';
import { StageMgr } from './StageMgr';
import { TipMsg } from './tips/TipMsg';

/** Time per frame for `workAhead`, in ms. */
const FRAME_BUDGET_MS = 10;
/**
 * How long the previous picture stays for answers, and for pictures that were freed since the view
 * was last shown, in ms. These are mostly in the browser's cache.
 */
const RETURN_MS = 500;
/** How long a frame that is ready waits for its page, in ms. */
const PAGE_TIMEOUT_MS = 5000;
const OVER = 100289;
export const NEW_DAY = '新的一天开始了';

const isServerCode = (name: string) => /^\d/.test(name);

/** A part of a manager with its own tables of handlers. */
export interface Part<V extends View = View> extends Listener {
  taps?(): TapsOn<V>;
}

export class MgrCmn<V extends View = View> implements IEventMsgNotice {
  /** Views on the stage by the name of their scene. */
  private static readonly s_OpenedLay = new Map<string, View>();
  /** The view loader of each view class. */
  private static readonly s_ProxyCreatedDic = new Map<ViewClass, ImgApe>();
  /** Managers that share the view of a class. */
  private static readonly s_ViewLoadedH = new Map<ViewClass, Set<MgrCmn>>();
  /** The first manager of each class. */
  private static readonly instances = new Map<unknown, MgrCmn>();
  static s_CalOpenPanelTime = true;

  /** Whether other panels stay open when this one opens. */
  leavesOthers = false;
  /** Whether it celebrates something: lists of goods wait until it was closed. */
  readonly goesFirst: boolean = false;
  /** Whether it waits until nothing is celebrated any more, as lists of goods do. */
  readonly comesLast: boolean = false;
  /**
   * The function in "gongneng_cp" that unlocks the manager: until then it doesn't open, and its red
   * dots are hidden.
   */
  readonly opensWith: number | undefined;
  /**
   * Whether all that it offers has to be paid with money. While payments are closed, it doesn't
   * open, and its tab, icon and red dots are hidden.
   */
  get takesMoney(): boolean {
    return false;
  }
  /** Whether it is a question that may remain unanswered: it closes when the day ends. */
  get isQuestion(): boolean {
    return false;
  }
  /** Opened whenever this manager closes. */
  backToMgr: MgrCmn | undefined;

  private father: MgrCmn | undefined;
  private readonly sons = new Set<MgrCmn>();
  private m_SImgApe: ImgApe | undefined;
  private m_Dispatchers: readonly NoticeDispatcher[] | undefined;
  private opened = false;
  private isOpening = false;
  /** The view for which `InitLay` has run. */
  private initialised: View | undefined;
  m_BeforeOpenTime = Number.NaN;
  /** Sequence number of the last request to open it: panels requested earlier have lower ones. */
  turn = 0;
  /** Called once the manager is open; dropped if it is closed before. */
  private openCallback: Handler | undefined;
  /** The page with which a frame is opening. */
  private firstPage: MgrCmn | undefined;
  /** Requests sent while opening, to be repeated after a reconnect. */
  private readonly openingRequests: (() => void)[] = [];
  private isBeginning = false;
  /** Requesters of `ShowByOrder` and `HideByOrder`. */
  private readonly shownFor = new Set<unknown>();
  private readonly hiddenFor = new Set<unknown>();

  constructor(
    /** Omitted by managers without a view. */
    readonly uiClass: ViewClass<V> = View as unknown as ViewClass<V>,
    /** False creates a separate view instead of the one shared by its view class. */
    readonly m_Single = true,
  ) {}

  created() {
    if (!MgrCmn.instances.has(this.constructor)) MgrCmn.instances.set(this.constructor, this);
    this.RegMsgs();
    this.MgrInit();
    if (this.goesFirst) StageMgr.GetMe().queue.addCelebration(this);
    if (!this.m_Single) return;
    const sharing = MgrCmn.s_ViewLoadedH.get(this.uiClass) ?? new Set();
    MgrCmn.s_ViewLoadedH.set(this.uiClass, sharing.add(this));
  }

  /** Returns the singleton of a class, and creates it unless the registry has done so. */
  static getMe<Manager extends MgrCmn>(this: new () => Manager): Manager {
    // biome-ignore lint/complexity/noThisInStatic: each class has its own
    return (MgrCmn.instances.get(this) as Manager | undefined) ?? create(this);
  }

  static GetOpenedLay(name: string): View | undefined {
    return MgrCmn.s_OpenedLay.get(name);
  }
  static getUILoader(uiClass: ViewClass): ImgApe | undefined {
    return MgrCmn.s_ProxyCreatedDic.get(uiClass);
  }

  // ---- hooks for subclasses --------------------------------------------------------------------

  /** Registers requests, replies, tables and fathers. Tables are still empty. */
  MgrInit() {}
  /**
   * Handlers of server messages and local events:
   * `{ '2.69': this.sync, UIE_MainPExp: this.checkLevel }`.
   */
  protected takes(): Takes {
    return {};
  }
  /**
   * Handlers of the common result "2.6", by the request that it answers:
   * `{ '3.212': this.linked }`.
   */
  protected results(): Results {
    return {};
  }
  /** Tap handlers by field of the view: `{ btnDone: this.raise }`. Called at each tap. */
  protected taps(): TapsOn<V> {
    return {};
  }
  /**
   * Adds closing the panel to tap handlers:
   * `{ btnTip: this.explain, ...this.closingAfter({ btnMelt: this.melt }) }`.
   */
  protected closingAfter(taps: TapsOn<V>): TapsOn<V> {
    const closing = Object.entries<(() => unknown) | undefined>(taps).map(([field, act]) => {
      const actAndClose = () => {
        act?.call(this);
        this.TurnOff();
      };
      return [field, actAndClose];
    });
    return Object.fromEntries(closing);
  }
  /** Parts of the manager with their own tables of handlers. */
  protected listeners(): readonly Part<V>[] {
    return [];
  }
  /** Whether the manager may open now. If not, the player is told why. */
  CanOpen(): boolean {
    if (this.takesMoney && !PlatformInterface.getMe().canPay(true)) return false;
    return !this.opensWith || GlobalRef.s_FOpen.LayCanOpen(this.opensWith);
  }
  /**
   * Whether the function of the manager is unlocked. Ask it before requests that no player has
   * caused, such as those at midnight: otherwise the server refuses them, and the player is told.
   */
  protected get isUnlocked(): boolean {
    return !this.opensWith || GlobalRef.s_FOpen.LayCanOpen(this.opensWith, false);
  }
  /** Called when the view has been created, possibly for another manager of the same view class. */
  OnLayLoaded(_view: V) {}
  /** Called once for each view: sets its layout options and binds its controls. */
  InitLay() {}
  /**
   * Slow preparations for the first opening, split into steps. They run over several frames, so
   * that slow phones don't freeze, and the panel opens after the last one.
   */
  protected workAhead(): Iterable<unknown> {
    return [];
  }
  BeforeTurnOn() {}
  /**
   * Draws what depends on the player's level, VIP level or the date, such as locks. Called at each
   * opening, and when one of them changes while the view is open.
   */
  drawLocks() {}
  Opened() {}
  Closed() {}
  /** Called when the view has slid in. */
  TweenOverOp() {}
  /**
   * Passes taps on the view to the handlers in `taps`. Override it only for what those can't
   * express.
   */
  MClick({ target }: { target: Node }) {
    if (this.answerTap(target, this, this.taps())) return;
    this.listeners().some((part) => this.answerTap(target, part, part.taps?.()));
  }
  /** Returns false if the owner has no handler for the target. */
  private answerTap(target: Node, owner: object, taps: TapsOn<V> = {}): boolean {
    const fields = Object.keys(taps) as (keyof TapsOn<V>)[];
    const field = fields.find((one) => this.uiView![one] === target);
    if (field) taps[field]!.call(owner);
    return !!field;
  }

  /**
   * Whether a button costs nothing: it only closes the panel, or leads on. Such buttons react as
   * soon as the panel is open, others only after a pause if the last tap was at the same place.
   */
  isWayOut(button: Node): boolean {
    const view = this.uiView as V & { btnClose?: Node };
    if (button === view.btnClose) return true;
    const tables = [this.taps(), ...this.listeners().map((part) => part.taps?.() ?? {})];
    const taps = tables.flatMap((table) => Object.entries<() => unknown>(table));
    const [, act] = taps.find(([field]) => view[field as keyof V] === button) ?? [];
    return !!act && (act === this.TurnOff || act === this.click2Close || isMarkedFree(act));
  }

  // ---- opening and closing ---------------------------------------------------------------------

  /** Name of the scene. */
  get m_CfgStr() {
    return this.uiClass.scene;
  }
  get isOpen() {
    return this.opened;
  }
  /** It will open as soon as its view is loaded. */
  get isComing() {
    return this.isOpening;
  }
  get master() {
    return this.father;
  }
  get LApe() {
    return this.m_SImgApe;
  }
  get uiView(): V | undefined {
    return this.m_SImgApe?.view as V | undefined;
  }

  /**
   * Opens the manager or brings it to the front. Tab bars that switch to this page pass themselves
   * as `opener`; without one, a page opens through its frame. Returns true if it is open or
   * opening.
   */
  TurnOn(opener?: unknown): boolean {
    this.m_BeforeOpenTime = performance.now();
    if (!this.CanOpen()) return false;
    const opensInFrame = opener || this.opened ? undefined : MgrCmn.pages?.open(this);
    if (opensInFrame !== undefined) return opensInFrame;
    this.isOpening = true;
    this.turn = StageMgr.GetMe().nextTurn(this);
    const loader = this.takeLoader();
    if (!this.opened) this.firstPage ??= MgrCmn.pages?.firstOf(this);
    const { firstPage } = this;
    if (this.opened) this.show();
    else if (loader.isReady && (!firstPage || firstPage.isPrepared)) {
      loader.loadPictures();
      if (!loader.hasPictures) stage.stayUntil(() => loader.hasPictures, RETURN_MS);
      this.show();
    } else {
      loader.once('loaded', this, this.layLoaded);
      loader.checkLoadRes();
      firstPage?.prepare();
      // Keeps the previous picture: the frame would be empty until the page is ready.
      if (this.father) stage.stayUntil(() => !this.isOpening);
    }
    return true;
  }

  /** Loads the view without showing it, so that the current screen can stay until then. */
  prepare(done?: Handler) {
    const loader = this.takeLoader();
    if (loader.view) loader.loadPictures();
    if (loader.isReady) {
      done?.run();
      return;
    }
    if (done) loader.once('loaded', done, done.run);
    loader.checkLoadRes();
  }

  /**
   * Opens the manager and calls `done` once it is open, but not if it is closed before. A frame
   * loads the `page` that `done` will select together with itself.
   */
  openThen(done: Handler, page?: MgrCmn): boolean {
    this.openCallback = done;
    this.firstPage = page;
    if (this.TurnOn()) return true;
    this.openCallback = this.firstPage = undefined;
    return false;
  }

  /**
   * Closes the manager and its frame. Tab bars that only switch pages pass themselves as `opener`
   * to keep the frame.
   */
  TurnOff(opener?: unknown) {
    // A tab bar that closes its other pages must not cancel the callback of one that still waits
    // for its frame.
    if (!opener || this.isOpening) this.openCallback = this.firstPage = undefined;
    if (this.isOpening) this.m_SImgApe!.cancel();
    this.isOpening = false;
    mainTimer.clear(this, this.showWithoutPage);
    if (this.opened) this.checkClose(!!opener);
  }

  /** Called when the player taps an icon that this manager has requested. */
  openFromIcon() {
    this.TurnOn();
  }

  SwitchOnOff() {
    if (this.opened) this.TurnOff();
    else this.TurnOn();
  }

  /** Called when the player closes the panel, such as with `btnClose` or the back key. */
  click2Close() {
    this.TurnOff();
  }

  /** Closes a page that was valid for one day only. */
  protected dayEnds() {
    if (this.opened) TipMsg.message(NEW_DAY);
    this.closeWithAll();
  }
  /** Closes a page whose event has ended. */
  protected eventEnds() {
    if (this.opened) TipMsg.messageLocal(OVER);
    this.closeWithAll();
  }
  /** Also closes the page's windows and questions, which would still offer what has expired. */
  private closeWithAll() {
    if (this.opened) StageMgr.GetMe().closeOffers();
    const { father, isOpening } = this;
    this.TurnOff();
    // The frame of a page that was still loading would stay empty.
    if (father && isOpening && ![...father.sons].some(({ opened }) => opened)) father.TurnOff();
  }

  /** Keeps the manager open as long as any requester wants it. */
  ShowByOrder(requester: unknown, show: boolean) {
    if (show) this.shownFor.add(requester);
    else this.shownFor.delete(requester);
    if (this.shownFor.size && !this.opened) this.TurnOn();
    else if (!this.shownFor.size) this.TurnOff();
  }

  /**
   * Keeps the manager closed as long as any requester wants it. The last one to withdraw decides
   * whether it reopens.
   */
  HideByOrder(requester: unknown, hide: boolean, show = false) {
    if (hide) {
      this.hiddenFor.add(requester);
      this.TurnOff();
      return;
    }
    this.hiddenFor.delete(requester);
    if (!this.hiddenFor.size && show && !this.opened) this.TurnOn();
  }

  /** Closes the manager and destroys its view; the next opening creates a new one. */
  destroy() {
    this.TurnOff();
    if (!this.m_SImgApe?.view) return;
    StageMgr.GetMe().forget(this.m_SImgApe.view);
    this.m_SImgApe.dispose();
    this.m_SImgApe = undefined;
    if (this.m_Single) MgrCmn.s_ProxyCreatedDic.delete(this.uiClass);
  }

  // ---- frames and pages ------------------------------------------------------------------------

  /** Set by the tab bar. Both functions return undefined for managers that aren't pages. */
  static pages:
    | {
        /** Opens the frame with this page selected. Returns false if the frame refuses. */
        open(page: MgrCmn): boolean | undefined;
        /** The page that a frame will show when it opens, as far as that is known before. */
        firstOf(frame: MgrCmn): MgrCmn | undefined;
        /** The box in the frame's view that contains the page. */
        boxOf(page: MgrCmn): Node | undefined;
        /** Closes the other pages of the frame, as this one is loaded and opens now. */
        appears(page: MgrCmn): void;
      }
    | undefined;

  SetFather(father: MgrCmn) {
    this.father = father;
    father.sons.add(this);
  }

  protected checkClose(keepFather: boolean) {
    const view = this.uiView!;
    MgrCmn.s_OpenedLay.delete(view.name);
    StageMgr.GetMe().CloseByMe(view);
    this.opened = false;
    if (!keepFather) this.father?.TurnOff();
    for (const son of this.sons) son.TurnOff();
    this.Closed();
    this.openPrevious();
  }

  /**
   * Gives the previous panel this one's sequence number, so that it doesn't close panels opened
   * while it loads.
   */
  private openPrevious() {
    const back = this.backToMgr;
    back?.TurnOn();
    for (let one = back; one; one = one.father) one.turn = this.turn;
  }

  // ---- the view --------------------------------------------------------------------------------

  private takeLoader(): ImgApe {
    const shared = this.m_Single ? MgrCmn.s_ProxyCreatedDic.get(this.uiClass) : this.m_SImgApe;
    this.m_SImgApe = shared ?? this.makeLoader();
    return this.m_SImgApe;
  }

  private makeLoader(): ImgApe {
    const loader = new ImgApe(this.uiClass);
    if (this.m_Single) {
      MgrCmn.s_ProxyCreatedDic.set(this.uiClass, loader);
      loader.once('loaded', this, this.notifySharing);
    }
    return loader;
  }

  private notifySharing(loader: ImgApe) {
    for (const one of MgrCmn.s_ViewLoadedH.get(this.uiClass) ?? []) one.OnLayLoaded(loader.view!);
  }

  private layLoaded() {
    if (!this.isOpening) return;
    const end = performance.now() + FRAME_BUDGET_MS;
    this.initialise(this.uiView!);
    const pieces = this.workAhead()[Symbol.iterator]();
    // Creating a large view has used up the current frame.
    if (stage.isLate) mainTimer.onceFrame(this, this.continueWork, [pieces]);
    else this.continueWork(pieces, end);
  }

  /**
   * Runs steps of `workAhead` within the frame's budget. After slow ones, showing the view gets its
   * own frame, as it takes time, too.
   */
  private continueWork(pieces: Iterator<unknown>, end = performance.now() + FRAME_BUDGET_MS) {
    if (!this.isOpening) return;
    let isDone = false;
    while (!isDone && performance.now() <= end) isDone = !!pieces.next().done;
    if (!isDone) return mainTimer.onceFrame(this, this.continueWork, [pieces]);
    this.finishOpening();
  }

  /** Lets a frame and its page appear together, unless the page takes too long. */
  private finishOpening() {
    const page = this.firstPage;
    if (page) {
      if (!mainTimer.has(this, this.showWithoutPage))
        mainTimer.once(PAGE_TIMEOUT_MS, this, this.showWithoutPage);
      page.prepare(handler(this, this.pageLoaded, [page]));
    } else if (StageMgr.GetMe().isTooLate(this.uiView!, this)) this.TurnOff();
    else this.showFirst();
  }
  /** The first time, most panels are empty until their requests have been answered. */
  private showFirst() {
    const { frame } = mainTimer;
    this.show();
    const isComplete = () => !isAnswerDue(frame) && !loader.isBusy;
    if (isAnswerDue(frame)) stage.stayUntil(isComplete, RETURN_MS);
  }
  private pageLoaded(page: MgrCmn) {
    // The frame may show another page, or none.
    page.m_SImgApe!.cancel();
    if (!this.isOpening || this.firstPage !== page) return;
    this.firstPage = undefined;
    // Both have shared the connection, so some pictures may need a moment longer.
    const loaders = [this.m_SImgApe!, page.m_SImgApe!];
    stage.stayUntil(() => loaders.every(({ hasPictures }) => hasPictures), RETURN_MS);
    const isNew = page.initialised !== page.uiView;
    page.initialise(page.uiView!);
    if (isNew) this.continueWork(page.workAhead()[Symbol.iterator]());
    else this.finishOpening();
  }
  private showWithoutPage() {
    this.firstPage = undefined;
    this.finishOpening();
  }
  /** The view can be shown immediately. */
  private get isPrepared(): boolean {
    return this.takeLoader().isReady && this.initialised === this.uiView;
  }

  private initialise(view: V) {
    if (this.initialised === view) return;
    this.InitLay();
    view.on('click', this, this.MClick);
    (view as { btnClose?: Node }).btnClose?.on('click', this, this.click2Close);
    this.initialised = view;
    const box = MgrCmn.pages?.boxOf(this);
    if (box) StageMgr.GetMe().layInto(box, view);
    // Laying it out only when it is shown would make that frame longer, and `workAhead` would
    // prepare too few cells for long screens.
    view.placeIn(StageMgr.GetMe().GetLayCfg(view)?.uiStage ?? RenderMgr.m_Float);
  }

  private show() {
    if (this.comesLast && !this.opened && StageMgr.GetMe().queue.letWait(this)) return;
    const view = this.uiView!;
    this.isOpening = false;
    this.firstPage = undefined;
    mainTimer.clear(this, this.showWithoutPage);
    MgrCmn.pages?.appears(this);
    this.initialise(view);
    // Panels that close for this one may also call `openThen` on it: the original callback runs
    // last.
    const done = this.openCallback;
    this.openCallback = undefined;
    if (this.opened) this.bringToFront();
    else this.putOnStage(view);
    if (this.opened) done?.run();
  }

  /** Includes the frames of a page: the manager may be below the panel that led here. */
  private bringToFront() {
    for (let one: MgrCmn | undefined = this; one?.isOpen; one = one.master) {
      StageMgr.GetMe().OpenByMe(one.uiView!, one);
    }
  }

  private putOnStage(view: V) {
    this.openingRequests.length = 0;
    this.isBeginning = true;
    try {
      this.BeforeTurnOn();
      this.drawLocks();
      MgrCmn.s_OpenedLay.set(view.name, view);
      this.opened = true;
      StageMgr.GetMe().OpenByMe(view, this);
      this.Opened();
    } finally {
      this.isBeginning = false;
    }
    if (MgrCmn.s_CalOpenPanelTime) this.logTime();
  }
  private logTime() {
    const ms = Math.round(performance.now() - this.m_BeforeOpenTime);
    Logger.getMe().debug(`Panel (${this.m_CfgStr})open time : ${ms}`, this);
  }

  /**
   * Repeats the requests of the opening after a reconnect: if their answers were lost, the page
   * would stay empty.
   */
  resendRequests() {
    for (const ask of this.openingRequests) ask();
  }

  // ---- messages --------------------------------------------------------------------------------

  /** Dispatchers for the tables of the manager and its parts. */
  private get dispatchers(): readonly NoticeDispatcher[] {
    this.m_Dispatchers ??= [
      new NoticeDispatcher(this, this.takes(), this.results()),
      ...this.listeners().map(
        (part) => new NoticeDispatcher(part, part.takes?.(), part.results?.()),
      ),
    ];
    return this.m_Dispatchers;
  }
  /** Names of the server messages that the manager handles. */
  MsgList(): readonly string[] {
    return this.dispatchers.flatMap(({ names }) => names.filter(isServerCode));
  }
  /** Names of the local events that the manager handles. */
  RpcList(): readonly string[] {
    return this.dispatchers.flatMap(({ names }) => names.filter((name) => !isServerCode(name)));
  }
  DoMsg(notice: AnyNotice) {
    for (const dispatcher of this.dispatchers) dispatcher.take(notice);
  }

  RegMsgs() {
    for (const name of this.MsgList()) this.RegMsg(name);
    for (const name of this.RpcList()) this.RegMsg(name, true);
  }
  RegMsg(name: string, isLocal = false) {
    DrawHandler.getMe().RegMsg(name, this, isLocal);
  }
  DelRegMsg(name: string, isLocal = false) {
    DrawHandler.getMe().DelRegMsg(name, this, isLocal);
  }
  RpcTo<Event extends keyof LocalEvents>(event: Event, ...body: Sent<Event>) {
    GlobalRef.RpcTo(event, ...body);
  }
  /**
   * `onAnswer` receives only the answer to this request:
   * `this.send2svr('7.2', lineUp, this.saved)`.
   */
  send2svr<Code extends RequestCode, const Body extends BodyOf<Code>>(
    code: Code,
    body: ExactBody<Code, Body>,
    onAnswer: ((answer: Reply<Code, Body>) => unknown) | undefined,
  ): void;
  send2svr<Code extends RequestCode>(
    code: Code,
    body?: BodyOf<Code>,
    onAnswer?: () => unknown,
  ): void;
  send2svr(code: RequestCode, body?: object, onAnswer?: (answer?: any) => unknown) {
    const ask = () => GlobalRef.send2svr(code, body, onAnswer && handler(this, onAnswer));
    if (this.isBeginning) this.openingRequests.push(ask);
    ask();
  }
  RegCmdEncode(code: string, type: string) {
    MsgEncoder.getIns().RegEncoder(code, type);
  }
  RegCmdParse(code: string, type: string, adapter?: Customizer) {
    MsgDecoder.getIns().RegDecoder(code, type, adapter);
  }
}
