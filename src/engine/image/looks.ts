/** Colour, blending and clipping of a node with its children. */

import {
  CanvasSource,
  type Container,
  DOMAdapter,
  Graphics,
  GraphicsContext,
  Sprite,
  Texture,
} from 'pixi.js';
import type { Circle, Rect } from '../node/matrix';
import { type ColorFilter, grayFilter } from './filters';
import { Recolor } from './recolor';
import { RectMask } from './rectMask';

/** The visible rectangle. Its lowest `fade` pixels fade out. */
export type Frame = Rect & { fade?: number };

export interface Looks {
  gray?: boolean;
  filters?: readonly ColorFilter[] | undefined;
  tint?: string;
  blend?: 'normal' | 'add';
  clip?: Frame | Circle | undefined;
}

export function applyLooks(
  displayObject: Container,
  { gray, filters = [], tint, blend, clip }: Looks,
) {
  applyFilters(displayObject, gray ? [grayFilter, ...filters] : filters);
  displayObject.tint = tint ?? '#ffffff';
  displayObject.blendMode = blend === 'add' ? 'add' : 'inherit';
  applyClip(displayObject, clip);
}

function applyFilters(displayObject: Container, filters: readonly ColorFilter[]) {
  const known = displayObject.effects!.find((effect) => effect instanceof Recolor);
  if (known && !filters.length) displayObject.removeEffect(known);
  else if (known) known.filters = filters;
  else if (filters.length) displayObject.addEffect(new Recolor(filters));
}

function applyClip(displayObject: Container, clip: Frame | Circle | undefined) {
  const rect = displayObject.effects!.find((effect) => effect instanceof RectMask);
  const before = rect?.mask ?? (displayObject.mask as Container | undefined);
  if (rect && clip && !('radius' in clip)) {
    rect.fade = clip.fade ?? 0;
    return stretch(rect.mask, clip);
  }
  if (rect) displayObject.removeEffect(rect);
  else if (before) displayObject.mask = null;
  before?.destroy();
  if (!clip) return;
  // The mask is added above the children, so that their indexes don't change.
  if ('radius' in clip) {
    displayObject.mask = displayObject.addChild(circleOf(clip));
  } else {
    const mask = displayObject.addChild(new Graphics(square));
    stretch(mask, clip);
    displayObject.addEffect(Object.assign(new RectMask({ mask }), { fade: clip.fade ?? 0 }));
  }
}

function stretch(shape: Container, { x, y, width, height }: Rect) {
  shape.position.set(x, y);
  shape.scale.set(width, height);
}

/** All rectangles share one geometry and scale it, so resizing is free. */
const square = new GraphicsContext().rect(0, 0, 1, 1).fill();

const DISC_SIZE = 256;
let disc: Texture | undefined;

/** A disc texture as mask: it costs an extra pass, but a polygon would have jagged edges. */
function circleOf({ x, y, radius }: Circle): Sprite {
  disc ??= makeDisc();
  const sprite = new Sprite({ texture: disc, anchor: 0.5 });
  sprite.position.set(x, y);
  sprite.scale.set((radius * 2) / DISC_SIZE);
  return sprite;
}

function makeDisc(): Texture {
  const canvas = DOMAdapter.get().createCanvas(DISC_SIZE, DISC_SIZE);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#ffffff';
  pen.arc(DISC_SIZE / 2, DISC_SIZE / 2, DISC_SIZE / 2, 0, Math.PI * 2);
  pen.fill();
  return new Texture({ source: new CanvasSource({ resource: canvas }) });
}
