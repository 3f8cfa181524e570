/**
 * Renders texts before the frame that first shows them, spread over several frames, as phones would
 * freeze for all texts of a new page at once. Their glyphs are uploaded together.
 */

import type { Container } from 'pixi.js';
import { stage } from '../node/stage';
import { glyphAtlas } from './glyphAtlas';
import type { TextDisplay } from './textDisplay';

class TextPrerenderer {
  /** Texts on the stage that have changed since they were last drawn. */
  private readonly waiting = new Set<TextDisplay>();
  private isChanged = false;

  constructor() {
    stage.preparations.add((all, end) => this.draw(all, end));
  }

  add(text: TextDisplay) {
    this.waiting.add(text);
    this.isChanged = true;
  }
  delete(text: TextDisplay) {
    this.waiting.delete(text);
  }

  /**
   * Returns false if it ran out of time. Hidden texts are skipped until they may have become
   * visible.
   */
  private draw(all: Container, end: number): boolean {
    if (!this.isChanged && !all.renderGroup?.structureDidChange) return true;
    this.isChanged = false;
    // The browser rasterizes the glyphs during the upload, which takes about as long again.
    const now = performance.now();
    const half = now + (end - now) / 2;
    let drawn = 0;
    for (const text of this.waiting) {
      if (!isSeen(text)) continue;
      if (drawn && performance.now() >= half) {
        this.isChanged = true;
        break;
      }
      text.refresh();
      drawn++;
    }
    glyphAtlas.upload();
    return !this.isChanged;
  }
}

export const textPrerenderer = new TextPrerenderer();

function isSeen(display: Container): boolean {
  let at: Container | null = display;
  while (at?.visible && at.renderable && !at.culled) at = at.parent;
  return !at;
}
