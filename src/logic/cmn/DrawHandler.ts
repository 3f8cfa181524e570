/**
 * The event bus: delivers server messages and local events to the managers that subscribe to them.
 */

import { classOf, makeManager, rest } from '#classes';
import { callSafely, type Handler, mainTimer, stage } from '#engine';
import { type AnyNotice, Notice } from '#frame/Notice';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { DeferredManagers } from './DeferredManagers';
import { GlobalRef } from './GlobalRef';
import type { IEventMsgNotice } from './IEventMsgNotice';

type Listeners = Map<string, IEventMsgNotice[]>;

export class DrawHandler {
  private static me: DrawHandler | undefined;

  private readonly messages: Listeners = new Map();
  private readonly calls: Listeners = new Map();
  /** Called after each notice, as it may have changed what is displayed. */
  afterNotice: Handler | undefined;
  private listenFor: ((name: string) => void) | undefined;
  /** Managers that are still loading; undefined once all exist and have received all notices. */
  private deferred: DeferredManagers | undefined;

  static getMe(): DrawHandler {
    DrawHandler.me ??= new DrawHandler();
    return DrawHandler.me;
  }

  /**
   * Sets how to subscribe to notices of the framework, and subscribes to those registered so far.
   */
  connect(listenFor: (name: string) => void) {
    this.listenFor = listenFor;
    for (const name of new Set([...this.messages.keys(), ...this.calls.keys()])) listenFor(name);
  }

  /** Creates every manager whose class is loaded; their constructors register with the bus. */
  init() {
    for (const _ of this.making());
    if (rest.load) this.deferred ??= new DeferredManagers(this, () => this.allLoaded());
  }

  /** Creates one manager per step. */
  *making() {
    yield* GlobalRef.making(makeManager);
    // Pages without a field in `GlobalRef` that must follow their messages from the start.
    classOf('LayRecomHero').getMe();
    classOf('TuShuGuan').getMe();
    // If it were created when the connection is lost, it would first receive the old login notices
    // and assume that all is well.
    classOf('TipReLinkNew').getMe();
  }

  /** Loads the deferred managers. */
  complete() {
    this.deferred?.loadAll();
  }
  get isComplete(): boolean {
    return !this.deferred;
  }
  /** Whether a panel is waiting for deferred managers to be loaded. */
  get isAwaited(): boolean {
    return !!this.deferred?.hasPanelToOpen;
  }
  private allLoaded() {
    this.deferred = undefined;
  }

  listeners(): Set<IEventMsgNotice> {
    return new Set([...this.messages.values(), ...this.calls.values()].flat());
  }

  /** Updates the countdowns; called in every frame. */
  update() {
    TimerOfSvr.Update();
  }

  /** Repeated registrations have no effect, so panels may register each time they open. */
  RegMsg(name: string, manager: IEventMsgNotice, isLocal = false) {
    const listeners = isLocal ? this.calls : this.messages;
    const managers = listeners.get(name) ?? [];
    if (managers.includes(manager)) return;
    if (!this.messages.has(name) && !this.calls.has(name)) this.listenFor?.(name);
    listeners.set(name, [...managers, manager]);
  }

  DelRegMsg(name: string, manager: IEventMsgNotice, isLocal = false) {
    const listeners = isLocal ? this.calls : this.messages;
    const left = listeners.get(name)?.filter((one) => one !== manager);
    if (left) listeners.set(name, left);
  }

  /**
   * Delivers a notice to its subscribers: first those for messages, then those for local events.
   */
  execute(notice: AnyNotice) {
    this.deferred?.record(notice);
    for (const _ of this.delivering(notice, this.deferred?.isFirst));
    this.afterNotice?.run();
  }

  /**
   * Publishes a local event that causes work in nearly all managers. From the end of this frame on,
   * they receive it one after another, as many per frame as time permits, so that phones don't
   * freeze.
   */
  raiseInTurn(name: string) {
    const notice = new Notice(name, undefined) as AnyNotice;
    this.deferred?.record(notice);
    mainTimer.clear(this, this.deliverSome);
    mainTimer.callLater(this, this.deliverSome, [this.delivering(notice, this.deferred?.isFirst)]);
  }
  private deliverSome(managers: Iterator<unknown>) {
    let isDone = false;
    do isDone = !!managers.next().done;
    while (!isDone && !stage.isLate);
    this.afterNotice?.run();
    if (!isDone) mainTimer.onceFrame(this, this.deliverSome, [managers]);
  }

  /** Delivers a notice to one manager per step. */
  *delivering(notice: AnyNotice, isFor: (one: IEventMsgNotice) => boolean = () => true) {
    const messages = this.messages.get(notice.name) ?? [];
    const calls = this.calls.get(notice.name) ?? [];
    for (const manager of new Set([...messages, ...calls])) {
      if (!isFor(manager)) continue;
      callSafely(manager, manager.DoMsg, [notice]);
      yield;
    }
  }

  /** Publishes a local event synchronously. */
  CmdHandlers(name: string, body?: unknown, type = '') {
    this.execute(new Notice(name, body, type) as AnyNotice);
  }
}
