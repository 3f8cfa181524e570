/**
 * The base of every screen, panel and popup: one manager, made once, with a view that is made when it first opens.
 *
 * First opening: CanOpen, the atlases of the scene load, OnLayLoaded, InitLay, BeforeTurnOn, Opened; later ones: CanOpen,
 * BeforeTurnOn, Opened. A manager may be a page (son) inside the frame of another (its father).
 */

import {
  create,
  type Handler,
  handler,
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
import type { Customizer } from '#logic/net/ICmdCustomizer';
import { MsgDecoder } from '#logic/net/MsgDecoder';
import { MsgEncoder } from '#logic/net/MsgEncoder';
import { Logger } from '#utils/log/Logger';
import type { TapsOn } from '#views';
import { ImgApe } from './ImgApe';
import { StageMgr } from './StageMgr';
import { TipMsg } from './tips/TipMsg';

/** So long a frame may work ahead, in ms. */
const AHEAD_MS = 10;
const NEW_DAY = 281100;
const OVER = 100289;

const isServerCode = (name: string) => /^\d/.test(name);

/** A part of a manager, with tables of its own. */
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
  private static readonly ones = new Map<unknown, MgrCmn>();
  static s_CalOpenPanelTime = true;

  /** Whether other panels stay open when this one opens. */
  leavesOthers = false;
  /**
   * The function in "gongneng_cp" to which it belongs: as long as that is closed the manager doesn't open, and its red dots
   * are off.
   */
  readonly opensWith: number | undefined;
  /** Opened whenever this manager closes. */
  backToMgr: MgrCmn | undefined;

  private father: MgrCmn | undefined;
  private readonly sons = new Set<MgrCmn>();
  private m_SImgApe: ImgApe | undefined;
  private m_Inboxes: readonly NoticeDispatcher[] | undefined;
  private opened = false;
  private isOpening = false;
  /** The view for which `InitLay` has run. */
  private initialised: View | undefined;
  private m_BeforeOpenTime = Number.NaN;
  /** When it was last asked for: higher than those of the panels that were asked for before. */
  turn = 0;
  /** Runs when the manager is open; one that is closed before forgets it. */
  private whenOpen: Handler | undefined;
  /** What it asks the server for as it opens, as calls that ask again. */
  private readonly questions: (() => void)[] = [];
  private isBeginning = false;
  /** Who wants this manager shown, and who wants it hidden. */
  private readonly shownFor = new Set<unknown>();
  private readonly hiddenFor = new Set<unknown>();

  constructor(
    /** Left out by managers that show nothing themselves. */
    readonly uiClass: ViewClass<V> = View as unknown as ViewClass<V>,
    /** False gives the manager a view of its own instead of the one shared by its view class. */
    readonly m_Single = true,
  ) {}

  created() {
    if (!MgrCmn.ones.has(this.constructor)) MgrCmn.ones.set(this.constructor, this);
    this.RegMsgs();
    this.MgrInit();
    if (!this.m_Single) return;
    const sharing = MgrCmn.s_ViewLoadedH.get(this.uiClass) ?? new Set();
    MgrCmn.s_ViewLoadedH.set(this.uiClass, sharing.add(this));
  }

  /** The one manager of a class, made on the first call unless the registry has it already. */
  static getMe<Manager extends MgrCmn>(this: new () => Manager): Manager {
    // biome-ignore lint/complexity/noThisInStatic: each class has its own
    return (MgrCmn.ones.get(this) as Manager | undefined) ?? create(this);
  }

  static GetOpenedLay(name: string): View | undefined {
    return MgrCmn.s_OpenedLay.get(name);
  }
  static getUILoader(uiClass: ViewClass): ImgApe | undefined {
    return MgrCmn.s_ProxyCreatedDic.get(uiClass);
  }

  // ---- what a manager fills in -----------------------------------------------------------------

  /** Registers requests, replies, tables and fathers. Tables have no rows yet. */
  MgrInit() {}
  /** Messages and local events that the manager takes: `{ '2.69': this.sync, UIE_MainPExp: this.checkLevel }`. */
  protected takes(): Takes {
    return {};
  }
  /** The same for answers "2.6", by the request that they answer: `{ '3.212': this.linked }`. */
  protected results(): Results {
    return {};
  }
  /** What taps on parts of the view do, by their fields: `{ btnDone: this.raise }`. Asked for at each tap. */
  protected taps(): TapsOn<V> {
    return {};
  }
  /** Taps after which the panel closes: `{ btnTip: this.explain, ...this.closingAfter({ btnMelt: this.melt }) }`. */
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
  /** Parts of the manager that have such tables of their own. */
  protected listeners(): readonly Part<V>[] {
    return [];
  }
  /** Whether the manager may open now; one that refuses tells the player why. */
  CanOpen(): boolean {
    return !this.opensWith || GlobalRef.s_FOpen.LayCanOpen(this.opensWith);
  }
  /** The view of the class was made, perhaps for another manager. */
  OnLayLoaded(_view: V) {}
  /** Once for each view: says how it lies on the stage and binds its controls. */
  InitLay() {}
  /**
   * What the first opening will ask for and takes long to work out, piece by piece: the panel comes when all is done, and a
   * slow phone doesn't stand still meanwhile.
   */
  protected workAhead(): Iterable<unknown> {
    return [];
  }
  BeforeTurnOn() {}
  /**
   * Draws what depends on the player's level, his VIP level or the day, such as locks: called at each opening, and while
   * the view is open whenever one of them has changed.
   */
  drawLocks() {}
  Opened() {}
  Closed() {}
  /** The view has slid in. */
  TweenOverOp() {}
  /** The player taps something on the view. Panels have `taps`; this is for what no table can say. */
  MClick({ target }: { target: Node }) {
    if (this.answerTap(target, this, this.taps())) return;
    this.listeners().some((part) => this.answerTap(target, part, part.taps?.()));
  }
  /** False for what the owner doesn't name. */
  private answerTap(target: Node, owner: object, taps: TapsOn<V> = {}): boolean {
    const fields = Object.keys(taps) as (keyof TapsOn<V>)[];
    const field = fields.find((one) => this.uiView![one] === target);
    if (field) taps[field]!.call(owner);
    return !!field;
  }

  // ---- open and close --------------------------------------------------------------------------

  /** Name of the scene. */
  get m_CfgStr() {
    return this.uiClass.scene;
  }
  get isOpen() {
    return this.opened;
  }
  /** It was asked for, and opens as soon as its view is there. */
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
   * Opens the manager, or brings it to the front. A tab bar that switches to this page names itself as the opener;
   * called without one, a page opens through the frame that holds it. True when it is open or about to be.
   */
  TurnOn(opener?: unknown): boolean {
    this.m_BeforeOpenTime = performance.now();
    if (!this.CanOpen()) return false;
    const opensInFrame = opener || this.opened ? undefined : MgrCmn.pages?.open(this);
    if (opensInFrame !== undefined) return opensInFrame;
    this.isOpening = true;
    this.turn = StageMgr.GetMe().nextTurn();
    const loader = this.takeLoader();
    if (this.opened || loader.isReady) this.show();
    else {
      loader.once('loaded', this, this.layLoaded);
      loader.checkLoadRes();
      // While a page is made, its frame would be empty.
      if (this.father) stage.stayUntil(() => this.opened);
    }
    return true;
  }

  /** Makes the view without showing it, so that what lies there now can stay until then. */
  prepare(done?: Handler) {
    const loader = this.takeLoader();
    if (loader.view) loader.fetchPictures();
    if (loader.isReady) {
      done?.run();
      return;
    }
    if (done) loader.once('loaded', done, done.run);
    loader.checkLoadRes();
  }

  /** Opens the manager and calls `done` as soon as it is open; never, when it is closed before that. */
  openThen(done: Handler): boolean {
    this.whenOpen = done;
    if (this.TurnOn()) return true;
    this.whenOpen = undefined;
    return false;
  }

  /** Closes the manager and, unless a tab bar only switches pages, the frame around it. */
  TurnOff(opener?: unknown) {
    // A tab bar that hides its other pages means those that are there, not one that still waits for its frame.
    if (!opener || this.isOpening) this.whenOpen = undefined;
    if (this.isOpening) this.m_SImgApe!.giveUp();
    this.isOpening = false;
    if (this.opened) this.checkClose(!!opener);
  }

  SwitchOnOff() {
    if (this.opened) this.TurnOff();
    else this.TurnOn();
  }

  /** The player taps `btnClose`, which needs nothing else, or beside the panel. */
  click2Close() {
    this.TurnOff();
  }

  /** For pages of a day. */
  protected dayEnds() {
    if (this.opened) TipMsg.messageLocal(NEW_DAY);
    this.closeWithAll();
  }
  /** For pages of what lasts for a while. */
  protected eventEnds() {
    if (this.opened) TipMsg.messageLocal(OVER);
    this.closeWithAll();
  }
  /** What the page shows is over: its windows and questions would go on offering it. */
  private closeWithAll() {
    if (this.opened) StageMgr.GetMe().closeOffers();
    this.TurnOff();
  }

  /** Open as long as anybody asks for it. */
  ShowByOrder(requester: unknown, show: boolean) {
    if (show) this.shownFor.add(requester);
    else this.shownFor.delete(requester);
    if (this.shownFor.size && !this.opened) this.TurnOn();
    else if (!this.shownFor.size) this.TurnOff();
  }

  /** Closed as long as anybody asks for it; the last to withdraw says whether it opens again. */
  HideByOrder(requester: unknown, hide: boolean, show = false) {
    if (hide) {
      this.hiddenFor.add(requester);
      this.TurnOff();
      return;
    }
    this.hiddenFor.delete(requester);
    if (!this.hiddenFor.size && show && !this.opened) this.TurnOn();
  }

  /** Closes the manager and drops its view; the next opening makes a new one. */
  destroy() {
    this.TurnOff();
    if (!this.m_SImgApe?.view) return;
    StageMgr.GetMe().forget(this.m_SImgApe.view);
    this.m_SImgApe.dispose();
    this.m_SImgApe = undefined;
    if (this.m_Single) MgrCmn.s_ProxyCreatedDic.delete(this.uiClass);
  }

  // ---- frames and pages ------------------------------------------------------------------------

  /** What the tab bar knows of pages; nothing for managers that are none. */
  static pages:
    | {
        /** Opens the frame with this page selected: false when the frame refuses. */
        open(page: MgrCmn): boolean | undefined;
        /** Where in the frame's view it lies. */
        boxOf(page: MgrCmn): Node | undefined;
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

  /** The panel to go back to takes this one's place, also if it has to load: what was opened since stays. */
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
      loader.once('loaded', this, this.tellSharing);
    }
    return loader;
  }

  private tellSharing(loader: ImgApe) {
    for (const one of MgrCmn.s_ViewLoadedH.get(this.uiClass) ?? []) one.OnLayLoaded(loader.view!);
  }

  private layLoaded() {
    if (!this.isOpening) return;
    const end = performance.now() + AHEAD_MS;
    this.initialise(this.uiView!);
    const pieces = this.workAhead()[Symbol.iterator]();
    // A large view has used up the frame in which it was made.
    if (stage.isLate) mainTimer.onceFrame(this, this.comeNearer, [pieces]);
    else this.comeNearer(pieces, end);
  }

  /** Showing the view takes a while too: after much else it has a frame of its own. */
  private comeNearer(pieces: Iterator<unknown>, end = performance.now() + AHEAD_MS) {
    if (!this.isOpening) return;
    let isDone = false;
    while (!isDone && performance.now() <= end) isDone = !!pieces.next().done;
    if (!isDone) return mainTimer.onceFrame(this, this.comeNearer, [pieces]);
    if (StageMgr.GetMe().isTooLate(this.uiView!, this)) this.TurnOff();
    else this.show();
  }

  private initialise(view: V) {
    if (this.initialised === view) return;
    this.InitLay();
    view.on('click', this, this.MClick);
    (view as { btnClose?: Node }).btnClose?.on('click', this, this.click2Close);
    this.initialised = view;
    const box = MgrCmn.pages?.boxOf(this);
    if (box) StageMgr.GetMe().layInto(box, view);
  }

  private show() {
    const view = this.uiView!;
    this.isOpening = false;
    this.initialise(view);
    // Panels that make way for this one may want something else of it: what was asked of it comes last.
    const done = this.whenOpen;
    this.whenOpen = undefined;
    if (this.opened) this.comeToFront();
    else this.putOnStage(view);
    if (this.opened) done?.run();
  }

  /** It may lie below what has led here; a page comes with its frame. */
  private comeToFront() {
    for (let one: MgrCmn | undefined = this; one?.isOpen; one = one.master) {
      StageMgr.GetMe().OpenByMe(one.uiView!, one);
    }
  }

  private putOnStage(view: V) {
    this.questions.length = 0;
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

  /** The line is back, and answers may have been lost: without them an open page would stay empty. */
  askAgain() {
    for (const ask of this.questions) ask();
  }

  // ---- messages --------------------------------------------------------------------------------

  /** What the tables of the manager and of its parts name. */
  private get inboxes(): readonly NoticeDispatcher[] {
    this.m_Inboxes ??= [
      new NoticeDispatcher(this, this.takes(), this.results()),
      ...this.listeners().map(
        (part) => new NoticeDispatcher(part, part.takes?.(), part.results?.()),
      ),
    ];
    return this.m_Inboxes;
  }
  /** Names of the server messages that the manager takes. */
  MsgList(): readonly string[] {
    return this.inboxes.flatMap(({ names }) => names.filter(isServerCode));
  }
  /** Names of the local events that the manager takes. */
  RpcList(): readonly string[] {
    return this.inboxes.flatMap(({ names }) => names.filter((name) => !isServerCode(name)));
  }
  DoMsg(notice: AnyNotice) {
    for (const inbox of this.inboxes) inbox.take(notice);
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
  /** `heard` takes the answer to this request, and no other: `this.send2svr('7.2', lineUp, this.saved)`. */
  send2svr<Code extends RequestCode, const Body extends BodyOf<Code>>(
    code: Code,
    body: ExactBody<Code, Body>,
    heard: ((answer: Reply<Code, Body>) => unknown) | undefined,
  ): void;
  send2svr<Code extends RequestCode>(code: Code, body?: BodyOf<Code>, heard?: () => unknown): void;
  send2svr(code: RequestCode, body?: object, heard?: (answer?: any) => unknown) {
    const ask = () => GlobalRef.send2svr(code, body, heard && handler(this, heard));
    if (this.isBeginning) this.questions.push(ask);
    ask();
  }
  RegCmdEncode(code: string, type: string) {
    MsgEncoder.getIns().RegEncoder(code, type);
  }
  RegCmdParse(code: string, type: string, adapter?: Customizer) {
    MsgDecoder.getIns().RegDecoder(code, type, adapter);
  }
}
