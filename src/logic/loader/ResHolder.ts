/**
 * Reference counting for shared files, which are freed some time after their last user has gone.
 */

import { device, loader, mainTimer } from '#engine';
import { overBudget } from './overBudget';

export class ResHolder {
  private static _checkingRef: ResHolder[] = [];
  private static _holdTime = 120000;

  private readonly _arrRefers = new Set<object>();
  /** Time when the last user left; 0 while in use. */
  private _clearT = 0;

  constructor(readonly _resName: string) {}

  /** Mini-game hosts on iOS have little memory. */
  static updateHoldTime() {
    if (device.isWechatGame && device.isIOS) ResHolder._holdTime = 60000;
  }

  /**
   * Frees files that have been unused for the hold time, and the oldest sooner if they exceed the
   * budget. Called every second.
   */
  static updateRef() {
    const now = mainTimer.now;
    const isDue = (one: ResHolder) => now - one._clearT > ResHolder._holdTime;
    for (const holder of ResHolder._checkingRef.filter(isDue)) holder.disposeRes();
    const newestFirst = [...ResHolder._checkingRef].reverse();
    for (const holder of overBudget(newestFirst, ({ _resName }) => _resName)) holder.disposeRes();
  }

  /** Immediately frees all unused files except those that will be needed soon. */
  static clearCheckingRes(spared?: ReadonlySet<string>) {
    for (const holder of [...ResHolder._checkingRef].reverse()) {
      if (!spared?.has(holder._resName)) holder.disposeRes();
    }
  }

  get refNum() {
    return this._arrRefers.size;
  }

  checkAddRef(referrer: object | null | undefined) {
    if (!referrer) return;
    this._arrRefers.add(referrer);
    this.stopWaiting();
  }

  checkDelRef(referrer: object) {
    if (!this._arrRefers.delete(referrer) || this.refNum) return;
    this._clearT = mainTimer.now;
    ResHolder._checkingRef.push(this);
    loader.cancel(this._resName);
  }

  disposeRes() {
    this.stopWaiting();
    loader.clear(this._resName);
  }

  private stopWaiting() {
    this._clearT = 0;
    ResHolder._checkingRef = ResHolder._checkingRef.filter((one) => one !== this);
  }
}
