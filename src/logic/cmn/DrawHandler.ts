/** The event bus: carries server messages and local events to the managers that ask for them. */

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
  /** Runs after every notice: something on the screen may look different now. */
  afterNotice: Handler | undefined;
  private listenFor: ((name: string) => void) | undefined;
  /** Managers who are still to come; nothing when all are there and know what the others know. */
  private deferred: DeferredManagers | undefined;

  static getMe(): DrawHandler {
    DrawHandler.me ??= new DrawHandler();
    return DrawHandler.me;
  }

  /** Says how the framework is asked to hand on notices of a name; it is, for all that were registered before. */
  connect(listenFor: (name: string) => void) {
    this.listenFor = listenFor;
    for (const name of new Set([...this.messages.keys(), ...this.calls.keys()])) listenFor(name);
  }

  /** Makes every manager whose class is there; in being made they register with the bus. */
  init() {
    for (const _ of this.making());
    if (rest.load) this.deferred ??= new DeferredManagers(this, () => this.allCame());
  }

  /** One manager with each step. */
  *making() {
    yield* GlobalRef.making(makeManager);
    // Pages without a field of their own, which follow their messages from the start.
    classOf('LayRecomHero').getMe();
    classOf('TuShuGuan').getMe();
    // First made when the line is lost, it would be told of the login before that, and think that all is well.
    classOf('TipReLinkNew').getMe();
  }

  /** Brings the managers that the game has begun without. */
  complete() {
    this.deferred?.bring();
  }
  get isComplete(): boolean {
    return !this.deferred;
  }
  /** A panel was to open that isn't there yet: it will be. */
  get isAwaited(): boolean {
    return !!this.deferred?.areAwaited;
  }
  private allCame() {
    this.deferred = undefined;
  }

  listeners(): Set<IEventMsgNotice> {
    return new Set([...this.messages.values(), ...this.calls.values()].flat());
  }

  /** Runs the countdowns; called every frame. */
  update() {
    TimerOfSvr.Update();
  }

  /** Registering again changes nothing, so panels may do it whenever they open. */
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

  /** Delivers a notice to those who registered it as a message, then to those who did so as a local event. */
  execute(notice: AnyNotice) {
    this.deferred?.hear(notice);
    for (const _ of this.delivering(notice, this.deferred?.isFirst));
    this.afterNotice?.run();
  }

  /**
   * Raises a local event that nearly all managers answer with some work: they take it one after the other, from the end of
   * this frame on, as long as each frame has time for. A phone would stand still for all at once.
   */
  raiseInTurn(name: string) {
    const notice = new Notice(name, undefined) as AnyNotice;
    this.deferred?.hear(notice);
    mainTimer.clear(this, this.goOn);
    mainTimer.callLater(this, this.goOn, [this.delivering(notice, this.deferred?.isFirst)]);
  }
  private goOn(managers: Iterator<unknown>) {
    let isDone = false;
    do isDone = !!managers.next().done;
    while (!isDone && !stage.isLate);
    this.afterNotice?.run();
    if (!isDone) mainTimer.onceFrame(this, this.goOn, [managers]);
  }

  /** One manager hears it with each step. */
  *delivering(notice: AnyNotice, isFor: (one: IEventMsgNotice) => boolean = () => true) {
    const messages = this.messages.get(notice.name) ?? [];
    const calls = this.calls.get(notice.name) ?? [];
    for (const manager of new Set([...messages, ...calls])) {
      if (!isFor(manager)) continue;
      callSafely(manager, manager.DoMsg, [notice]);
      yield;
    }
  }

  /** Raises a local event and returns when every manager has taken it. */
  CmdHandlers(name: string, body?: unknown, type = '') {
    this.execute(new Notice(name, body, type) as AnyNotice);
  }
}
