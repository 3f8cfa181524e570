/**
 * Lazily loads the managers that the game starts without. They then receive all earlier notices in
 * order, and a panel that the player tried to open meanwhile opens.
 */

import { classOf, ifThere, rest, standIns } from '#classes';
import { loader, mainTimer, reportError } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { pause } from '#utils/pause';
import { loadDeferredScenes, loadDeferredTables } from '../loader/deferredAssets';
import type { IEventMsgNotice } from './IEventMsgNotice';

/** Delay before loading is retried, in ms. */
const RETRY_MS = 2000;
/** Maximum time for which the work may block the game, in ms, also while the player waits for it. */
const SLICE_MS = 8;
const AWAITED_SLICE_MS = 40;
const OPENS = /^(TurnOn|open)/i;

/** The event bus as needed here. */
interface Bus {
  listeners(): Set<IEventMsgNotice>;
  /** Creates missing managers, one per step. */
  making(): Iterable<unknown>;
  /** Delivers a notice, to one manager per step. */
  delivering(notice: AnyNotice, isFor: (receiver: IEventMsgNotice) => boolean): Iterable<unknown>;
}

export class DeferredManagers {
  private readonly notices: AnyNotice[] = [];
  /** Listeners that existed before the deferred ones. */
  private first: ReadonlySet<IEventMsgNotice> | undefined;
  private isLoading = false;
  /** The last error, which is reported only once. */
  private lastError = '';
  private openPanel: (() => void) | undefined;

  constructor(
    private readonly bus: Bus,
    private readonly done: () => void,
  ) {
    standIns.on('call', this, this.called);
  }

  /** Whether a manager receives notices immediately; deferred ones receive them in order later. */
  readonly isFirst = (one: IEventMsgNotice): boolean => !this.first || this.first.has(one);

  /** Whether a panel is waiting to be opened. */
  get hasPanelToOpen(): boolean {
    return !!this.openPanel;
  }

  record(notice: AnyNotice) {
    this.notices.push(notice);
  }

  loadAll() {
    if (this.isLoading) return;
    this.isLoading = true;
    this.load();
  }

  private async load() {
    try {
      await Promise.all([rest.fetch?.(), loadDeferredScenes(), loadDeferredTables()]);
      // Once the classes are loaded, panels can open, so their scenes must be there.
      await rest.load!();
      loader.bypassCache = false;
    } catch (error) {
      // Not only network errors: a mistake in a module makes every attempt fail.
      if (`${error}` !== this.lastError) reportError(error, 'later classes');
      this.lastError = `${error}`;
      loader.bypassCache = true;
      mainTimer.once(RETRY_MS, this, this.load);
      return;
    }
    this.start();
  }

  private async start() {
    rest.load = undefined;
    this.first = this.bus.listeners();
    let since = performance.now();
    for (const _ of this.replay()) {
      const slice = this.openPanel ? AWAITED_SLICE_MS : SLICE_MS;
      if (performance.now() - since < slice) continue;
      await pause();
      since = performance.now();
    }
    standIns.offAll(this);
    this.done();
    this.openPanel?.();
  }

  private *replay() {
    yield* this.bus.making();
    const isLate = (one: IEventMsgNotice) => !this.isFirst(one);
    for (let notice = this.notices.shift(); notice; notice = this.notices.shift()) {
      yield* this.bus.delivering(notice, isLate);
    }
  }

  /** Remembers only the last panel. */
  private called(name: string, member: string, args: unknown[]) {
    if (!OPENS.test(member)) return;
    this.openPanel = () => {
      const type = ifThere(classOf(name as never)) as any;
      const owner = type && (member in type ? type : type.getMe());
      owner?.[member](...args);
    };
  }
}
