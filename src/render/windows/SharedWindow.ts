/**
 * The base of the windows that many features share. A feature's own window says what is shown and what its buttons do:
 *
 *   export class LayTowerTarget extends GiftWindow {
 *     protected shown() {
 *       return { title: '层数目标', gifts: floors.map((floor) => ({ ... })) };
 *     }
 *   }
 *
 * `redraw` shows what has changed, if the window is open; `open(data)` keeps data in `m_Data` first.
 */

import type { View, ViewClass } from '#engine';
import { TipsCmn } from '../tips/TipsCmn';

export abstract class SharedWindow<V extends View, Shown, Data = unknown> extends TipsCmn<V, Data> {
  constructor(uiClass: ViewClass<V>) {
    super(uiClass, false);
  }

  /** Asked for at each drawing. */
  protected abstract shown(): Shown;
  protected abstract fill(shown: Shown): void;

  override Draw() {
    this.fill(this.shown());
  }
  redraw() {
    if (this.isOpen) this.Draw();
  }
  /** Shows what has changed; unlike `open` it leaves the window below what lies over it, such as a reward. */
  protected update(data: Data) {
    if (!this.isOpen) return;
    this.m_Data = data;
    this.Draw();
  }
}

/** Makes a window with a list as high as that needs it, but no higher than `most`; an empty one says so in its middle. */
export function fitRows(view: View, { rows, each, around, most }: Rows) {
  view.height = Math.min(most, around + Math.max(rows, FEWEST) * each);
}
const FEWEST = 3;
interface Rows {
  rows: number;
  /** Height of a row with what lies between two. */
  each: number;
  /** What lies above and below them. */
  around: number;
  most: number;
}
