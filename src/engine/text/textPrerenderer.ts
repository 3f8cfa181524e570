/**
 * Draws texts ahead of the picture that shows them first: some in each frame, as a phone would stand still for all of a new
 * page, and the graphics card gets their signs in one go.
 */

import type { Container } from 'pixi.js';
import { stage } from '../node/stage';
import { glyphAtlas } from './glyphAtlas';
import type { TextPaint } from './textPaint';

class TextPrerenderer {
  /** On the stage, and changed since they were drawn. */
  private readonly waiting = new Set<TextPaint>();
  private isChanged = false;

  constructor() {
    stage.preparations.add((all, end) => this.draw(all, end));
  }

  add(text: TextPaint) {
    this.waiting.add(text);
    this.isChanged = true;
  }
  delete(text: TextPaint) {
    this.waiting.delete(text);
  }

  /** False when the time was up. Hidden ones wait until something else is to be seen. */
  private draw(all: Container, end: number): boolean {
    if (!this.isChanged && !all.renderGroup?.structureDidChange) return true;
    this.isChanged = false;
    // The browser draws their signs when the graphics card gets them, which takes as long again.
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

function isSeen(paint: Container): boolean {
  let at: Container | null = paint;
  while (at?.visible && at.renderable && !at.culled) at = at.parent;
  return !at;
}
