/** How a node with all that is in it is coloured, blended and clipped. */

import { type Container, type Filter, Graphics, GraphicsContext } from 'pixi.js';
import type { Circle, Rect } from '../node/matrix';
import { type ColorFilter, grayFilter } from './filters';

export interface Looks {
  gray?: boolean;
  filters?: readonly ColorFilter[] | undefined;
  tint?: string;
  blend?: 'normal' | 'add';
  clip?: Rect | Circle | undefined;
}

export function paintLooks(paint: Container, { gray, filters = [], tint, blend, clip }: Looks) {
  const all = gray ? [grayFilter, ...filters] : filters;
  if (all.length || paint.filters) paint.filters = all.map((filter) => filter.paint as Filter);
  paint.tint = tint ?? '#ffffff';
  paint.blendMode = blend === 'add' ? 'add' : 'inherit';
  paintClip(paint, clip);
}

// All clips share two shapes and stretch them, so that a new size costs nothing.
const square = new GraphicsContext().rect(0, 0, 1, 1).fill();
const disc = new GraphicsContext().circle(0, 0, 100).fill();

function paintClip(paint: Container, clip: Rect | Circle | undefined) {
  let shape = paint.mask as Graphics | undefined;
  if (!clip) {
    paint.mask = null;
    shape?.destroy();
    return;
  }
  // Above the children, where it does not shift their places.
  shape ??= paint.addChild(new Graphics());
  const isCircle = 'radius' in clip;
  shape.context = isCircle ? disc : square;
  shape.position.set(clip.x, clip.y);
  if (isCircle) shape.scale.set(clip.radius / 100);
  else shape.scale.set(clip.width, clip.height);
  paint.mask = shape;
}
