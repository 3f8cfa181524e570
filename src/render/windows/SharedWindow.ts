/**
 * Base of windows that many features share. A feature's subclass defines the content and what the
 * buttons do:
 *
 *   export class LayTowerTarget extends GiftWindow {
 *     protected shown() {
 *       return { title: '层数目标', gifts: floors.map((floor) => ({ ... })) };
 *     }
 *   }
 *
 * `redraw` updates the window if it is open; `open(data)` first stores the data in `m_Data`.
 */

import { mainTimer, stage, type View, type ViewClass } from '#engine';
import { isAnswerDue } from '../RequestLock';
import { TipsCmn } from '../tips/TipsCmn';

/** How long the previous picture stays while the window loads. */
const MAX_WAIT_MS = 500;

export abstract class SharedWindow<V extends View, Shown, Data = unknown> extends TipsCmn<V, Data> {
  constructor(uiClass: ViewClass<V>) {
    super(uiClass, false);
  }

  /** Returns the content. Called for each redraw. */
  protected abstract shown(): Shown;
  protected abstract fill(shown: Shown): void;

  /** Appears with the answers to its requests, as its height may depend on them. */
  override Opened() {
    const { frame } = mainTimer;
    stage.stayUntil(() => !isAnswerDue(frame), MAX_WAIT_MS);
    super.Opened();
  }
  override Draw() {
    this.fill(this.shown());
  }
  redraw() {
    if (this.isOpen) this.Draw();
  }
  /**
   * Redraws the window with new data. Unlike `open`, this doesn't bring it to the front, above a
   * reward for example.
   */
  update(data: Data) {
    if (!this.isOpen) return;
    this.m_Data = data;
    this.Draw();
  }
}
