/** The event bus: carries server messages and local events to the managers that ask for them. */

import { makeManager } from '#classes';
import { callSafely } from '#engine';
import { type AnyNotice, Notice } from '#frame/Notice';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { GlobalRef } from './GlobalRef';
import type { IEventMsgNotice } from './IEventMsgNotice';

type Listeners = Map<string, IEventMsgNotice[]>;

export class DrawHandler {
  private static me: DrawHandler | undefined;

  private readonly messages: Listeners = new Map();
  private readonly calls: Listeners = new Map();
  /** Asks the framework to hand on notices of a name; set by the leader that feeds the bus. */
  listenFor: (name: string) => void = () => {};

  static getMe(): DrawHandler {
    DrawHandler.me ??= new DrawHandler();
    return DrawHandler.me;
  }

  /** Makes every manager; in being made they register with the bus. */
  init() {
    GlobalRef.init(makeManager);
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
    if (!this.messages.has(name) && !this.calls.has(name)) this.listenFor(name);
    listeners.set(name, [...managers, manager]);
  }

  DelRegMsg(name: string, manager: IEventMsgNotice, isLocal = false) {
    const listeners = isLocal ? this.calls : this.messages;
    const left = listeners.get(name)?.filter((one) => one !== manager);
    if (left) listeners.set(name, left);
  }

  /** Delivers a notice to those who registered it as a message, then to those who did so as a local event. */
  execute(notice: AnyNotice) {
    const messages = this.messages.get(notice.name) ?? [];
    const calls = this.calls.get(notice.name) ?? [];
    for (const manager of new Set([...messages, ...calls])) {
      callSafely(manager, manager.DoMsg, [notice]);
    }
  }

  /** Raises a local event and returns when every manager has taken it. */
  CmdHandlers(name: string, body?: unknown, type = '') {
    this.execute(new Notice(name, body, type) as AnyNotice);
  }
}
