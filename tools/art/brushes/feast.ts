/**
 * The face of an event: its name and time stand at the left, one large host at the right, and one
 * thing hangs or lies there that only this event has.
 */

import { down } from '../paint';
import { line, moved, type Picture, rect } from '../picture';
import { hill, roofs, wisp } from './far';
import { shine, WIDE } from './light';
import { lit } from './lit';
import type { Paint } from './paints';
import { risen, stage } from './stage';

const HIGH = 370;
/** Where the host stands, and the light behind him; heights count from the lower edge. */
const HOST = { x: 566, up: 200, r: 158 };
const ROPE = { from: -10, to: 440, up: 170, sag: 28 };

interface Feast {
  /** Where it isn't as high as on pages of events. */
  high?: number;
  /** For a window, whose picture never comes down: without the sky above. */
  low?: boolean;
  /** From above to below. */
  sky: [string, string, string];
  /** What shines behind the host, around the point 0, 0 and 158 to all sides: `moon(0, 0, 158)`. */
  behind?: string;
  /** Two rows of roofs, if it doesn't say otherwise; 370, or `high`, is the lower edge. */
  land?: string;
  /** What hangs from a rope. */
  hung?: string[];
  /** What lies in front of it, up to three things from the left. */
  lying?: string[];
  /** What flies in the sky above, `RISE` high: pages with few rows show much of it. */
  above?: string;
  /** Around his feet, 330 to 360 high. */
  host: string;
}

export function feast({ high = HIGH, sky, low, behind = '', land, hung = [], lying = [], host, above = '' }: Feast): Picture {
  const { from, to, up, sag } = ROPE;
  const y = high - up;
  const [, , glow] = sky;
  const things = hung.map((thing, at) => {
    const way = (at + 0.7) / hung.length;
    return moved(from + (to - from) * way, y + 4 * sag * way * (1 - way) * 0.5, thing);
  });
  const face = stage(
    high,
    '#1a1028',
    rect(0, 0, WIDE, high, 0, down(sky[0], `${sky[1]} 56%`, glow)),
    shine(HOST.x, high - HOST.up, HOST.r * 2, glow, '70') + moved(HOST.x, high - HOST.up, behind),
    land ?? roofs(high - 30, 90, '#4a2a58', 9) + roofs(high, 80, '#2c1a40', 4),
    hung.length ? line(`M${from},${y} Q${(from + to) / 2},${y + 2 * sag} ${to},${y - 10}`, '#c89a5a', 3) : '',
    things.join(''),
    lying.map((thing, at) => moved(74 + at * 116, high - 48, thing, 1.05)).join(''),
    moved(HOST.x, high, host),
  );
  return low ? face : risen(face, sky[0], above);
}

/** Something of the goods, on a string from the rope. */
export const tied = (thing: string, size = 0.62) => line('M0,0 V18', '#c89a5a', 3) + moved(0, 16 + 50 * size, thing, size);
export const pennant = (paint: Paint) => lit('M-17,0 H17 L0,40Z', paint, { depth: 4, line: 2 });

/** What may lie below the sky, in place of roofs. */
export const farHills = (foot: number, far: string, near: string) =>
  hill(120, foot - 120, 300, foot, far, true) + hill(470, foot - 100, 320, foot, far, true) + hill(300, foot - 60, 460, foot, near, true);
export const counter = (foot: number) =>
  rect(0, foot - 46, WIDE, 46, 0, down('#b8703c', '#6c3428')) + line(`M0,${foot - 46} H${WIDE}`, '#f0b478', 4);

/** What may fly above it, besides `starrySky`: the page's name stands at the left. */
export const cloudySky = wisp(640, 300, 0.9) + wisp(500, 170) + wisp(680, 60, 0.8);
