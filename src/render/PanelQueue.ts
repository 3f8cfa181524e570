/**
 * Decides when panels may appear that the player hasn't requested: lists of goods wait for
 * celebrations, which they would hide, and windows that open by themselves wait until the player is
 * idle.
 */

import { ifThere } from '#classes';
import { loader, mainTimer } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { SECOND } from '#utils/ms';
import type { MgrCmn } from './MgrCmn';

/** Longest time for which others wait for a panel that is loading. */
const LOADING_MS = 10_000;

interface Screen {
  /** The topmost celebration or window. */
  readonly foremostPanel: MgrCmn | undefined;
  readonly hasPanels: boolean;
}

export class PanelQueue {
  private readonly celebrations = new Set<MgrCmn>();
  /** Lists of goods that open once nothing is celebrated any more. */
  private readonly lists = new Set<MgrCmn>();
  /** Windows that wait until the player is idle, with their conditions, and the last one opened. */
  private readonly windows = new Map<MgrCmn, () => boolean>();
  private lastWindow: MgrCmn | undefined;
  /** Panels that were requested, and when, including those that have opened since. */
  private readonly requested = new Map<MgrCmn, number>();

  constructor(private readonly screen: Screen) {}

  /** Empties the queue at logout. Returns the panels that have to be closed. */
  clear(): readonly MgrCmn[] {
    this.windows.clear();
    return [...this.lists, ...this.celebrations];
  }

  // ---- panels that are loading -----------------------------------------------------------------

  /** Called when a panel starts to open. It needn't open by itself any more. */
  request(panel: MgrCmn) {
    this.windows.delete(panel);
    this.requested.set(panel, mainTimer.now);
  }
  /** Panels that will open as soon as they are loaded. One that fails doesn't count forever. */
  get coming(): readonly MgrCmn[] {
    const earliest = mainTimer.now - LOADING_MS;
    for (const [panel, since] of this.requested) {
      if (!panel.isComing || since < earliest) this.requested.delete(panel);
    }
    return [...this.requested.keys()];
  }

  // ---- celebrations, and the lists of goods after them -----------------------------------------

  /** Called for all managers that go first. */
  addCelebration(manager: MgrCmn) {
    this.celebrations.add(manager);
  }
  /** Whether something is celebrated or about to be, or a list of goods still follows. */
  get isCelebrating(): boolean {
    return !!this.lists.size || this.hasCelebration;
  }
  private get hasCelebration(): boolean {
    const isOpen = [...this.celebrations].some((one) => one.isOpen);
    return isOpen || this.coming.some(({ goesFirst }) => goesFirst);
  }
  /**
   * Lets a list of goods wait for what is celebrated, which it would hide: the server sends it
   * last. Returns false if it may open now, also above a window that the player has opened from
   * the celebration. It also waits for pages that are loading, as they would close or cover it.
   */
  letWait(list: MgrCmn): boolean {
    if (!this.screen.foremostPanel?.goesFirst && !this.isLoading) return false;
    this.lists.add(list);
    if (!mainTimer.has(this, this.openLists)) mainTimer.loopFrame(1, this, this.openLists);
    return true;
  }
  /** Whether a panel is loading that will open. Excludes lists of goods, which may wait for long. */
  get isLoading(): boolean {
    return this.coming.some(({ comesLast }) => !comesLast);
  }
  private openLists() {
    if (this.hasCelebration || this.isLoading) return;
    mainTimer.clear(this, this.openLists);
    const lists = [...this.lists].filter(({ isComing }) => isComing);
    this.lists.clear();
    for (const list of lists) list.TurnOn();
  }

  // ---- windows that open by themselves ---------------------------------------------------------

  /**
   * Opens a window that the player hasn't requested, as soon as it is due and the player is idle:
   * one at a time.
   */
  whenCalm(window: MgrCmn, isDue = () => true) {
    this.windows.set(window, isDue);
    if (!mainTimer.has(this, this.openWindow)) mainTimer.loop(SECOND, this, this.openWindow);
  }
  private openWindow() {
    const [next] = [...this.windows].find(([, isDue]) => isDue()) ?? [];
    if (next && this.isCalm) {
      this.windows.delete(next);
      this.lastWindow = next;
      next.TurnOn();
    }
    if (!this.windows.size) mainTimer.clear(this, this.openWindow);
  }
  /** Whether a window was the last to open by itself. */
  hasOpened(window: MgrCmn): boolean {
    return window === this.lastWindow;
  }
  /** The player sees only the city or the road, and nothing is loading. */
  get isCalm(): boolean {
    const { lastWindow } = this;
    return !(
      lastWindow?.isOpen ||
      (lastWindow && this.coming.includes(lastWindow)) ||
      this.screen.hasPanels ||
      this.isCelebrating ||
      ifThere(GlobalRef.s_HandleFight)?.CurFightLay ||
      ifThere(GlobalRef.s_Combat)?.isFightDue ||
      ifThere(GlobalRef.s_YinDao)?.NowGuide ||
      DrawHandler.getMe().isAwaited ||
      loader.isBusy
    );
  }
}
