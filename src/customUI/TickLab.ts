/** A label that reveals its text character by character. */

import { type Handler, Label, mainTimer } from '#engine';

const MS_PER_CHARACTER = 50;

export class TickLab extends Label {
  private length = 0;
  private _comp: Handler | undefined;
  private _textUpdate: Handler | undefined;

  /** Reveals a text. `done` is called at the end, `update` after each character. */
  tickText(text: string, done?: Handler, update?: Handler) {
    const isThere = text === this.text && this.shownCount >= this.length;
    this._comp = done;
    this._textUpdate = update;
    this.text = text;
    this.length = this.characters.length;
    this.shownCount = isThere ? this.length : 0;
    mainTimer.loop(MS_PER_CHARACTER, this, this.step);
  }

  /** Whether the text is completely visible. */
  isComplete(text: string): boolean {
    return text === this.text && this.shownCount >= this.characters.length;
  }

  /** Shows the rest immediately. */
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

  /** The text isn't revealed again when the label returns to the stage. */
  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    if (displayed) this.stop();
  }
}
