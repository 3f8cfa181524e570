/**
 * A shadow theatre: red curtains around lit silk, a beam with its name, and the heads of those who
 * watch.
 */

import { boxPath, curtain, disc, down, hill, lit, moved, oval, paints, paperLamp, type Recipes, rect, shine, stage, times } from '#art';

/**
 * Bottom and top of the part that is shown; the stage is their difference, 386 high.
 */
const [EDGE, TOP] = [484, 98];
/**
 * Its y is counted from the shown top, so 186 becomes 88. Frame, light, hills and floor are placed
 * from these numbers and follow when the silk moves.
 */
const SILK = { x: 144, y: 186 - TOP, width: 463, height: 196 };
const foot = SILK.y + SILK.height;

/**
 * Heads 64 apart, in heights that repeat after four: 0, 4, 8 and 12 below y. The shift moves the
 * row to the left; with 10 and 40 the front row looks through the gaps of the one behind.
 */
const watchers = (y: number, fill: string, shift: number) => times(13, (at) => oval(at * 64 - shift, y + ((at * 5) % 4) * 4, 27, 32, fill));

/** The board on it is where the scene writes the name. */
const beam =
  lit(boxPath(-10, -10, 770, 52, 0), paints.wood, { depth: 8 }) +
  times(5, (at) => disc(60 + at * 157.5, 16, 7, '#e5b04f', 'stroke="#3a1420" stroke-width="3"')) +
  lit(boxPath(255, -12, 240, 84, 10), paints.gold, { depth: 5 }) +
  rect(264, -12, 222, 75, 6, down('#8a2430', '#5a1220'), 'stroke="#3a1420" stroke-width="3"');

/**
 * Painted from back to front: the watchers cover the foot of the silk, the curtains hang over
 * them, and the beam comes last to hide where the curtains begin.
 */
export default {
  'replays.jpg': stage(
    EDGE - TOP,
    '#1c1024',
    rect(0, 0, 750, EDGE, 0, down('#3a1430', '#2a1230')),
    shine(375, 140, 420, '#ffb45c', '70'),
    rect(SILK.x - 14, SILK.y - 14, SILK.width + 28, SILK.height + 28, 6, down('#a0522c', '#5c2418'), 'stroke="#2a0f14" stroke-width="4"'),
    rect(SILK.x, SILK.y, SILK.width, SILK.height, 2, down('#ffe9b4', '#f0b468')),
    shine(375, SILK.y + 110, 190, '#fffbe0', 'c0'),
    hill(246, foot - 54, 100, foot, '#d99a54') +
      hill(497, foot - 70, 110, foot, '#dca05c') +
      rect(SILK.x, foot - 16, SILK.width, 16, 0, '#b8703c'),
    disc(520, SILK.y + 48, 22, '#f7cf86'),
    moved(80, 30, paperLamp(20)) + moved(670, 30, paperLamp(20)),
    watchers(334, '#1c0d22', 10) + watchers(364, '#120816', 40),
    moved(0, 40, curtain(0, 300, undefined, 1)) + moved(0, 40, curtain(750, 300, undefined, -1)),
    beam,
  ),
} satisfies Recipes;
