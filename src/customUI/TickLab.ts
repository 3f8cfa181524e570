/** A text that is written out sign by sign. */

import { type Handler, Label, mainTimer } from '#engine';

/** Frames from one sign to the next. */
const PACE = 3;

export class TickLab extends Label {
  private length = 0;
  private _comp: Handler | undefined;
  private _textUpdate: Handler | undefined;

  /** Writes a text; `done` is called when all of it can be read, `update` after every sign. */
  tickText(text: string, done?: Handler, update?: Handler) {
    const isThere = text === this.text && this.shownCount >= this.length;
    this._comp = done;
    this._textUpdate = update;
    this.text = text;
    this.length = this.characters.length;
    this.shownCount = isThere ? this.length : 0;
    mainTimer.loopFrame(PACE, this, this.step);
  }

  /** Whether all of this text can be read. */
  isComplete(text: string): boolean {
    return text === this.text && this.shownCount >= this.characters.length;
  }

  /** Shows the rest at once. */
  endTick() {
    this.stop();
    const done = this._comp;
    this._comp = undefined;
    done?.run();
  }

  private step() {
    if (this.shownCount >= this.length) {
      this.endTick();
      return;
    }
    this.shownCount++;
    this._textUpdate?.run();
  }

  private stop() {
    mainTimer.clear(this, this.step);
    this.shownCount = Number.POSITIVE_INFINITY;
  }

  /** Whoever sees the text anew doesn't have to wait for it again. */
  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed) this.stop();
  }
}
