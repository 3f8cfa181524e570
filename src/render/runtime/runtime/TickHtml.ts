/** Typewriter effect for the rich text to which a scene attaches it. */

import { type Handler, type HTMLDivElement, mainTimer, Script } from '#engine';

/** Delay between two characters, in ms. */
const CHARACTER_MS = 30;

export class TickHtml extends Script {
  declare owner: HTMLDivElement;
  private length = 0;
  private done: Handler | undefined;

  /** Starts a text and returns its full height; `done` is called after the last character. */
  tickHtml(html: string, done?: Handler): number {
    const { owner } = this;
    owner.innerHTML = html;
    owner.shownCount = 0;
    this.length = owner.characters.length;
    this.done = done;
    mainTimer.loop(CHARACTER_MS, this, this.step);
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
