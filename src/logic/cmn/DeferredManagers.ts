/**
 * Brings the managers that the game begins without. They hear all that was said before they came, in its order, and what
 * the player wanted to open meanwhile opens then.
 */

import { classOf, ifThere, rest, standIns } from '#classes';
import { loader, mainTimer, reportError } from '#engine';
import type { AnyNotice } from '#frame/Notice';
import { pause } from '#utils/pause';
import { loadDeferredScenes, loadDeferredTables } from '../loader/deferredAssets';
import type { IEventMsgNotice } from './IEventMsgNotice';

/** How long to wait before the script is asked for again, in ms. */
const PAUSE_MS = 2000;
/** So long at a time they may keep the game from going on, in ms. */
const SLICE_MS = 8;
const OPENS = /^(TurnOn|open)/i;

/** What the bus does for them. */
interface Bus {
  listeners(): Set<IEventMsgNotice>;
  /** Makes the managers that aren't there yet, step by step. */
  making(): Iterable<unknown>;
  /** Lets managers hear a notice, step by step. */
  delivering(notice: AnyNotice, isFor: (one: IEventMsgNotice) => boolean): Iterable<unknown>;
}

export class DeferredManagers {
  private readonly said: AnyNotice[] = [];
  /** Who was there before them. */
  private first: ReadonlySet<IEventMsgNotice> | undefined;
  private isComing = false;
  /** What kept them away the last time. */
  private trouble = '';
  private wanted: (() => void) | undefined;

  constructor(
    private readonly bus: Bus,
    private readonly done: () => void,
  ) {
    standIns.on('call', this, this.called);
  }

  /** Whether somebody hears a notice at once; the others do when it is their turn. */
  readonly isFirst = (one: IEventMsgNotice): boolean => !this.first || this.first.has(one);

  /** Something was to open that isn't there yet. */
  get areAwaited(): boolean {
    return !!this.wanted;
  }

  hear(notice: AnyNotice) {
    this.said.push(notice);
  }

  bring() {
    if (this.isComing) return;
    this.isComing = true;
    this.load();
  }

  private async load() {
    try {
      await Promise.all([rest.fetch?.(), loadDeferredScenes(), loadDeferredTables()]);
      // From then on their pages can open, and would stay empty without their scenes.
      await rest.load!();
      loader.bypassCache = false;
    } catch (error) {
      // The line may be lost, but a module may as well have a mistake: each try ends with the same one.
      if (`${error}` !== this.trouble) reportError(error, 'later classes');
      this.trouble = `${error}`;
      loader.bypassCache = true;
      mainTimer.once(PAUSE_MS, this, this.load);
      return;
    }
    this.come();
  }

  private async come() {
    rest.load = undefined;
    this.first = this.bus.listeners();
    let since = performance.now();
    for (const _ of this.catchingUp()) {
      if (performance.now() - since < SLICE_MS) continue;
      await pause();
      since = performance.now();
    }
    standIns.offAll(this);
    this.done();
    this.wanted?.();
  }

  private *catchingUp() {
    yield* this.bus.making();
    const isLate = (one: IEventMsgNotice) => !this.isFirst(one);
    for (let notice = this.said.shift(); notice; notice = this.said.shift()) {
      yield* this.bus.delivering(notice, isLate);
    }
  }

  /** The last panel that was to open counts. */
  private called(name: string, member: string, args: unknown[]) {
    if (!OPENS.test(member)) return;
    this.wanted = () => {
      const type = ifThere(classOf(name as never)) as any;
      const owner = type && (member in type ? type : type.getMe());
      owner?.[member](...args);
    };
  }
}
