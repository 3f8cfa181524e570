/**
 * What all whole-screen places share. They are drawn for a screen of 750 x 1334: the subject stands
 * between 180 and 620, calm ground for figures and panels lies below it. Longer screens show 145
 * more above and below.
 */

import { WIDE } from '../brushes';
import { down, glow } from '../paint';
import { moved, type Picture, picture, rect } from '../picture';

export const TOP = -145;
export const FOOT = 1479;
const HIGH = FOOT - TOP;

export const scenery = (...layers: string[]): Picture => picture(WIDE, HIGH, moved(0, -TOP, layers.join('')));

/** The ground of everything, from the top down. */
export const air = (...colors: string[]) => rect(0, TOP, WIDE, HIGH, 0, down(...colors));

/** Darker towards the edges, so that the eye stays in the middle and bars stand well. */
export const frame = (color: string) =>
  rect(0, 960, WIDE, FOOT - 960, 0, down(`${color}00`, `${color}c0`)) +
  rect(0, TOP, WIDE, 260, 0, down(`${color}90`, `${color}00`)) +
  rect(-150, TOP - 100, WIDE + 300, HIGH + 200, 0, glow(`${color}00 56%`, `${color}a0`));

/** Something on both sides of the middle. */
export const sides = (drawing: string) => drawing + moved(WIDE, 0, drawing, [-1, 1]);
