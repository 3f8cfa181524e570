/** Writes the rich text out, sign by sign, to which a scene attaches it. */

import { type Handler, type HTMLDivElement, mainTimer, Script } from '#engine';

/** Time from one sign to the next, in ms. */
const PACE = 30;

export class TickHtml extends Script {
  declare owner: HTMLDivElement;
  private length = 0;
  private done: Handler | undefined;

  /** Begins a text and gives the height that all of it takes; `done` is called when it can be read. */
  tickHtml(html: string, done?: Handler): number {
    const { owner } = this;
    owner.innerHTML = html;
    owner.shownCount = 0;
    this.length = owner.characters.length;
    this.done = done;
    mainTimer.loop(PACE, this, this.step);
    this.step();
    return owner.textHeight;
  }

  private step() {
    const { owner } = this;
    owner.shownCount++;
    if (owner.shownCount < this.length && !owner.destroyed) return;
    mainTimer.clear(this, this.step);
    owner.shownCount = Number.POSITIVE_INFINITY;
    if (!owner.destroyed) this.done?.run();
  }
}
