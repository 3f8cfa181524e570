/**
 * A stage is the upper part of a page, 750 wide, on which one thing shows itself. It is built from
 * back to front: dark ground, the light behind the thing, far things, what carries the light on,
 * near things at the sides, the thing, sparks.
 */

import { glow } from '../paint';
import { disc, moved, type Picture, picture, rect } from '../picture';
import { dusk, shine, specks, WIDE } from './light';
import { lifted, lit, solid, spark } from './lit';
import { blurred, corners, roundPath } from './outline';
import { paints } from './paints';

/** `edge` is the tone into which its lower edge fades. */
export const stage = (high: number, edge: string, ...layers: string[]): Picture => picture(WIDE, high, layers.join('') + dusk(high, edge));

/** Where a scene sinks on long screens, its picture is drawn so much higher. */
export const RISE = 420;

export const starrySky = specks(0, RISE, 60, 5);

/** A stage for such a scene: above it the tone of its sky goes on, with whatever is up there. */
export const risen = (low: Picture, tone: string, above = starrySky): Picture =>
  picture(WIDE, low.height + RISE, rect(0, 0, WIDE, RISE + 4, 0, tone) + above + moved(0, RISE, low.drawing));

/** Any of the goods, with warm light around its edge; at size 2 it is 200 high. */
export const shown = (thing: string, x: number, y: number, size = 2) =>
  shine(x, y, size * 62, '#fff4cc', 'f0') + moved(x, y, lifted(thing), size);

/** A golden ring with a dark red ground for a thing that hangs or stands. */
export const roundel = (x: number, y: number, r: number, inside = '') =>
  blurred(5, disc(x, y + 8, r, '#2a0a18a0')) +
  lit(roundPath(x, y, r), paints.gold, { depth: 7 }) +
  disc(x, y, r - 13, glow('#d8443c', '#b02c38 50%', '#5c1026'), 'stroke="#2b1c2c" stroke-width="3"') +
  corners(4, r - 7, r - 7, 45)
    .map(([dx, dy]) => moved(x + dx, y + dy, solid('M0,-10 L9,0 L0,10', paints.red, { line: 2.4, depth: 3 })))
    .join('') +
  inside;

/** Where something gleams: "x,y,size" with blanks between them. */
export const sparks = (places: string, color = '#fffbe8') =>
  places
    .split(' ')
    .map((place) => {
      const [x, y, size] = place.split(',').map(Number) as [number, number, number];
      return spark(x, y, size, color);
    })
    .join('');
