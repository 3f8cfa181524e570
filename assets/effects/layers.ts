/** The recipes of which effects are composed: `glow('gold', 200)` is a light 200 pixels across. */

import type { Course, Layer, Moment, Particle } from '../../tools/motion/effect';
import type { Color } from '../../tools/motion/palette';
import * as looks from './looks';

/** Scattered but always the same: the part of the golden section. */
const scatter = (at: number) => (at * 0.618034 + 0.21) % 1;

/**
 * Calls make with 0 up to count - 1 and keeps that order; a count of 0 gives an empty list.
 */
const times = <T>(count: number, make: (at: number) => T): T[] => Array.from({ length: count }, (_, at) => make(at));

/**
 * A single number stands for equal width and height, so sized(200, 0.01) is [2, 2]; a pair keeps
 * its proportions, as both parts are multiplied by the same factor.
 */
const sized = (size: number | readonly [number, number], by: number): readonly [number, number] =>
  typeof size === 'number' ? [size * by, size * by] : [size[0] * by, size[1] * by];

/** Something that swells up, stays or fades, and breathes in a loop. */
function breathing(look: string, rest: Omit<Moment, 'ms'>, ms: number, course: Course, glows = false): Particle {
  // These defaults are needed because size and light are multiplied below. The other fields of
  // rest, such as x, y or turn, reach each moment unchanged.
  const { size = 1, light = 100 } = rest;
  // rest is spread first so that the computed fields win. A glide given in rest is therefore
  // replaced, even by undefined. The numbers by and bright are factors: with light 80 and bright
  // 0.8 the moment gets 64.
  const at = (part: number, by: number, bright: number, glide?: Moment['glide']): Moment => ({
    ...rest,
    ms: ms * part,
    size: sized(size, by),
    light: light * bright,
    glide,
  });
  // The first and last moments of loop are equal, so it repeats without a jump. enter ends at the
  // same size and light with which loop begins, so one can follow the other. once ends at light 0
  // and so leaves nothing behind.
  const moments = {
    loop: [at(0, 1, 1), at(0.5, 1.06, 0.8), at(1, 1, 1)],
    enter: [at(0, 0.2, 0), at(0.6, 1.12, 1, 'slowDown'), at(1, 1, 1)],
    once: [at(0, 0.3, 0), at(0.3, 1.08, 1, 'slowDown'), at(0.6, 1, 1), at(1, 1.15, 0, 'speedUp')],
  };
  return { look, glow: glows, moments: moments[course] };
}

// ---- lights -------------------------------------------------------------------------------------

export const glow =
  (color: Color, size: number | readonly [number, number], y = 0): Layer =>
  (ms, course) => [breathing(looks.glow(color), { size: sized(size, 0.01), y }, ms, course, true)];

/** Turning beams behind a prize. */
export const rays =
  (color: Color, size: number, count = 10): Layer =>
  (ms, course) => {
    // A size of 200 gives the factor 1, so the size in pixels is divided by 200 here, not by 100
    // as in glow.
    const turned = breathing(looks.rays(color, count), { size: size / 200 }, ms, course, true);
    // A pass turns by one gap between beams, 360 / count. With 10 beams a loop goes from 0 to 36
    // degrees, while the other courses go from -36 to 0 and so end at the angle where the loop
    // starts.
    const from = course === 'loop' ? 0 : -360 / count;
    // The angle follows each moment's share of the time: halfway through a loop of 10 beams it is
    // 18 degrees. The loop needs the glide 'even', or the turning would slow down and speed up
    // with the breathing.
    turned.moments = turned.moments.map((moment) => ({
      ...moment,
      turn: from + (360 / count) * (moment.ms / ms),
      glide: course === 'loop' ? 'even' : moment.glide,
    }));
    return [turned];
  };

/** Circles that widen and vanish. */
export const rings =
  (color: Color, size: number, count = 1, flat = 1): Layer =>
  (ms) =>
    times(count, (at) => {
      // The rings start one after another and overlap. With count 3 and 1200 ms they begin at 0,
      // 300 and 600, each with a span of 600.
      const begin = (ms * at) / (count + 1);
      // The last ring's span ends exactly at ms, whatever the count. Using 0.95 of it below keeps
      // the moments in order and leaves time for the jump back to small and dark.
      const span = (ms * 2) / (count + 1);
      // flat is applied to the height only, so a value below 1 squashes the circle into an
      // ellipse, as if it lay on the ground.
      const full = size / 100;
      return {
        look: looks.ring(color),
        moments: [
          { ms: 0, size: 0.05, light: 0 },
          { ms: begin, size: sized([full, full * flat], 0.15), light: 100, glide: 'jump' },
          { ms: begin + span * 0.95, size: [full, full * flat], light: 0, glide: 'slowDown' },
          { ms, size: 0.05, light: 0, glide: 'jump' },
        ],
      };
    });

/** Drops of light that fly out of the middle. */
export const burst =
  (color: Color, reach: number, count = 10, look = looks.streak(color)): Layer =>
  (ms) =>
    times(count, (at) => {
      // Each drop has its own slice of the circle and is shifted by less than 0.6 of it, so drops
      // don't swap places or leave a large gap. With count 10 the first one gets 0.21 * 0.6 / 10
      // of a turn, about 4.5 degrees.
      const angle = ((at + scatter(at) * 0.6) / count) * 2 * Math.PI;
      // reach is the full width of the burst, so half of it is the greatest distance. For reach
      // 200 the drops end between 70 and 100 pixels from the middle.
      const far = (reach / 2) * (0.7 + 0.3 * scatter(at + 5));
      // y grows downwards, hence the minus: angle 0 points straight up and larger angles go
      // clockwise. part is the share of the way already flown.
      const place = (part: number) => ({ x: Math.sin(angle) * far * part, y: -Math.cos(angle) * far * part });
      // Math.sin and Math.cos take radians, but turn is in degrees. Using the same angle for both
      // keeps the drop turned along its path.
      const turn = (angle * 180) / Math.PI;
      const size = 0.6 + 0.6 * scatter(at + 9);
      return {
        look,
        moments: [
          { ms: 0, turn, ...place(0.15), size: size * 0.6, light: 100 },
          { ms: ms * 0.55, turn, ...place(0.9), size, light: 100, glide: 'slowDown' },
          { ms: ms * 0.95, turn, ...place(1), size: size * 0.4, light: 0 },
        ],
      };
    });

/** Glints that come and go in an area. */
export const sparkles =
  (color: Color, width: number, height = width, count = 7, look = looks.spark(color)): Layer =>
  (ms) =>
    times(count, (at) => {
      // A glint lives for 45% of the time, but at most 700 ms: 450 of 1000, and 700 of 2000. Long
      // courses so get pauses, not slow glints.
      const life = Math.min(ms * 0.45, 700);
      // scatter stays below 1, so begin + life stays below ms and the final jump back happens in
      // the dark. With 2000 ms the first glint runs from 273 to 973.
      const begin = scatter(at) * (ms - life);
      const x = (scatter(at + 3) - 0.5) * width;
      // The step of at * 2 differs from the one used for x. With equal steps, y would follow x at
      // a fixed offset and the glints would line up on slanting lines.
      const y = (scatter(at * 2 + 7) - 0.5) * height;
      const size = 0.6 + 0.7 * scatter(at + 11);
      return {
        look,
        moments: [
          { ms: 0, x, y, size: 0.1, light: 0 },
          { ms: begin, x, y, size: 0.1, light: 0 },
          { ms: begin + life / 2, x, y: y - 4, size, turn: 30, light: 100 },
          { ms: begin + life, x, y: y - 8, size: 0.1, turn: 60, light: 0 },
          { ms, x, y, size: 0.1, light: 0, glide: 'jump' },
        ],
      };
    });

/** Things that drift upwards (or, with a negative height, down) over an area. */
export const rising =
  (look: string, width: number, height: number, count = 7, spin = 0): Layer =>
  (ms) =>
    times(count, (at) => {
      // life is the same for each thing; only the start differs.
      const life = ms * 0.62;
      // at / count stays below 1, so even the last thing is gone before ms. With 7 things and 1000
      // ms the last begins at about 326 and ends at about 946, then jumps back unseen.
      const begin = (at / count) * (ms - life);
      const x = (scatter(at) - 0.5) * width;
      // At most 20 pixels to either side. The path leans one way by 0.6 of this, then the other
      // way by 0.4, and ends at x again.
      const sway = (scatter(at + 4) - 0.5) * 40;
      const size = 0.65 + 0.5 * scatter(at + 8);
      // y grows downwards, so a positive height starts below the middle. With height -100 the
      // start is -50 and the end 50, which turns the rise into a fall.
      const bottom = height / 2;
      return {
        look,
        moments: [
          { ms: 0, x, y: bottom, size, light: 0 },
          { ms: begin, x, y: bottom, size, light: 0 },
          { ms: begin + life * 0.25, x: x + sway * 0.6, y: bottom - height * 0.25, size, turn: spin * 0.25, light: 100, glide: 'even' },
          { ms: begin + life * 0.7, x: x - sway * 0.4, y: bottom - height * 0.7, size, turn: spin * 0.7, light: 100, glide: 'even' },
          { ms: begin + life, x, y: bottom - height, size: size * 0.7, turn: spin, light: 0, glide: 'even' },
          { ms, x, y: bottom, size, light: 0, glide: 'jump' },
        ],
      };
    });

/** A pillar of light that stands on 0, 0. */
export const beam =
  (color: Color, width: number, height: number): Layer =>
  (ms, course) => [breathing(looks.pillar(color), { size: [width / 100, height / 200] }, ms, course, true)];

/**
 * The course is not looked at: the first and last lick are equal, so the flicker can repeat
 * without a jump. No light is set, so there is no fade in or out.
 */
export const flames =
  (color: Color, width: number, size: number, count = 4): Layer =>
  (ms) =>
    times(count, (at) => {
      // Spreads the flames evenly from edge to edge: 4 flames over a width of 90 stand at -45,
      // -15, 15 and 45. A single flame needs its own case, as count - 1 would divide by zero.
      const x = count === 1 ? 0 : (at / (count - 1) - 0.5) * width;
      // Flames differ in size, from 0.75 to just under 1.1 of size / 52.
      const full = (size / 52) * (0.75 + 0.35 * scatter(at));
      // A taller flame is also narrower: tall 1.25 gives a width factor of 0.775, and tall 1 gives
      // 1. y moves up with tall, so the growth goes upwards. Odd flames lean against even ones,
      // which keeps neighbours from swaying together.
      const lick = (part: number, tall: number, lean: number): Moment => ({
        ms: ms * part,
        x,
        y: -full * 20 * tall,
        turn: lean * (at % 2 ? 1 : -1),
        size: [full * (1.9 - tall * 0.9), full * tall],
      });
      return {
        look: looks.flame(color),
        moments: [lick(0, 1, 4), lick(0.27, 1.25, -5), lick(0.5, 0.9, 6), lick(0.76, 1.18, -3), lick(1, 1, 4)],
      };
    });

/** Light around a cell, with two glints that run along its edge. */
export const frame =
  (color: Color, width: number, height = width): Layer =>
  (ms, course) => {
    // This is half the edge's length, and it times the corners so that a glint keeps one speed on
    // long and short sides. For 300 by 100 the corners come at 0, 0.375, 0.5, 0.875 and 1.
    const around = width + height;
    const corners: [at: number, x: number, y: number][] = [
      [0, -1, -1],
      [width / around / 2, 1, -1],
      [0.5, 1, 1],
      [0.5 + width / around / 2, -1, 1],
      [1, -1, -1],
    ];
    // With way -1 both signs flip, so that glint starts at the opposite corner and runs in the
    // same direction, half a round apart. Both end where they began and can loop.
    const runner = (way: 1 | -1): Particle => ({
      look: looks.spark('white'),
      moments: corners.map(([at, x, y]) => ({
        ms: ms * at,
        x: (x * way * width) / 2,
        y: (y * way * height) / 2,
        turn: at * 360,
        size: 1.1,
        glide: 'even',
      })),
    });
    // The empty rest means size 1 and light 100, because the look itself is already made for this
    // width and height.
    return [breathing(looks.frame(color, width, height), {}, ms, course), runner(1), runner(-1)];
  };

/** A band of light that crosses a button once in the time, then rests. */
export const gleam =
  (width: number, height: number): Layer =>
  (ms) => {
    // The crossing takes at most 700 ms however long the course is; with 3000 ms the band then
    // stays dark for 2300.
    const run = Math.min(ms, 700);
    // x counts in half widths from the middle, so -1 is the left edge and 1 the right one.
    const at = (time: number, x: number, light: number): Moment => ({ ms: time, x: (x * width) / 2, light, glide: 'even' });
    return [
      {
        look: looks.gleam(height),
        glow: true,
        moments: [at(0, -1, 0), at(run * 0.2, -0.6, 100), at(run * 0.75, 0.6, 100), at(run, 1, 0), at(ms, 1, 0)],
      },
    ];
  };

export const smoke =
  (color: Color, width: number, count = 6): Layer =>
  (ms) =>
    times(count, (at) => {
      // Runs from -1 for the leftmost puff to 1 for the rightmost, and sets how far each drifts
      // sideways. The || 1 keeps a single puff from dividing zero by zero.
      const way = (at / (count - 1 || 1) - 0.5) * 2;
      const size = 0.8 + 0.7 * scatter(at);
      return {
        look: looks.puff(color),
        moments: [
          { ms: 0, x: way * width * 0.12, size: size * 0.3, light: 100 },
          { ms: ms * 0.35, x: way * width * 0.42, y: -8 - 14 * scatter(at + 2), size, light: 95, glide: 'slowDown' },
          { ms: ms * 0.95, x: way * width * 0.5, y: -26 - 22 * scatter(at + 2), size: size * 0.7, light: 0 },
        ],
      };
    });

export const slash =
  (color: Color, size: number, turn = -28): Layer =>
  (ms) => {
    // The strokes below are relative to turn: by default the slash sweeps from -78 degrees through
    // -40 and -28 to -23, and thins to a twentieth of its height as it fades.
    const full = size / 180;
    return [
      {
        look: looks.slash(color),
        moments: [
          { ms: 0, turn: turn - 50, size: [full * 0.3, full * 0.6], light: 0 },
          { ms: ms * 0.18, turn: turn - 12, size: [full, full], light: 100, glide: 'speedUp' },
          { ms: ms * 0.45, turn, size: [full * 1.12, full * 0.8], light: 100, glide: 'slowDown' },
          { ms: ms * 0.85, turn: turn + 5, size: [full * 1.2, full * 0.05], light: 0 },
        ],
      },
    ];
  };

/** Lightning that strikes 0, 0 from above. */
export const lightning =
  (color: Color, height: number): Layer =>
  (ms) => {
    const full = height / 200;
    // The middle of the bolt is put half its height above 0, so its foot meets 0, 0. A negative
    // wide mirrors the picture, which makes the second strike look like another bolt. 'jump' makes
    // the light flicker; only the last moment replaces it, to fade out.
    const strike = (at: number, light: number, wide: number): Moment => ({
      ms: ms * at,
      y: -height / 2,
      size: [full * wide, full],
      light,
      glide: 'jump',
    });
    return [
      {
        look: looks.bolt(color),
        moments: [
          strike(0, 100, 1),
          strike(0.12, 0, 1),
          strike(0.2, 100, -1.2),
          strike(0.34, 20, -1.2),
          strike(0.4, 100, 0.9),
          { ...strike(0.7, 0, 0.6), glide: 'glide' },
        ],
      },
    ];
  };

// ---- things -------------------------------------------------------------------------------------

/** How a thing moves in a loop. */
type Manner = 'still' | 'bob' | 'sway' | 'beat' | 'spin';

/** A picture that pops up, stays or goes, and moves in its manner while it is there. */
export const thing =
  (look: string, manner: Manner = 'bob', { x = 0, y = 0, size = 1 } = {}): Layer =>
  (ms, course) => {
    // The manner matters only in a loop; the other courses pop up or go through breathing.
    if (course !== 'loop') return [breathing(look, { x, y, size }, ms, course)];
    // Holds just what differs from rest halfway through the loop. sway is empty because its turn
    // is added below.
    const middle: Record<Manner, Partial<Moment>> = {
      still: {},
      bob: { y: y - 7 },
      sway: {},
      beat: { size: size * 1.14 },
      spin: { turn: 180 },
    };
    // sway rests at -6 so that the swing to 6 and back is even on both sides of upright.
    const rest: Moment = { ms: 0, x, y, size, turn: manner === 'sway' ? -6 : 0 };
    return [
      {
        look,
        moments: [
          rest,
          { ...rest, ...middle[manner], ...(manner === 'sway' && { turn: 6 }), ms: ms / 2, glide: manner === 'spin' ? 'even' : 'glide' },
          { ...rest, ...(manner === 'spin' && { turn: 360 }), ms, glide: manner === 'spin' ? 'even' : 'glide' },
        ],
      },
    ];
  };

/** A thing that is thrown down from large to its size, and shakes what it hits. */
export const slam =
  (look: string, { x = 0, y = 0, size = 1 } = {}): Layer =>
  (ms, course) => {
    const rest = { x, y, size, light: 100 };
    // In a loop the thing has already landed, so one moment at its full size is enough.
    if (course === 'loop') return [{ look, moments: [{ ms: 0, ...rest }] }];
    // The caps keep the blow quick in long courses: 1000 ms gives 220, 300 and 400, while 500 ms
    // gives 200, 275 and 350. Shares and caps both rise, so the moments stay in order.
    const hit: Moment[] = [
      { ms: 0, x, y, size: size * 2.6, light: 0 },
      { ms: Math.min(ms * 0.4, 220), ...rest, size: size * 0.9, glide: 'speedUp' },
      { ms: Math.min(ms * 0.55, 300), ...rest, size: size * 1.06, glide: 'slowDown' },
      { ms: Math.min(ms * 0.7, 400), ...rest },
    ];
    // once stays lit until 80% of the time and fades from there; enter stays lit to the end. The
    // last hit comes at 70% or earlier, so the extra moment fits after it.
    const end: Moment = course === 'once' ? { ms, ...rest, light: 0 } : { ms, ...rest };
    return [
      {
        look,
        moments: course === 'once' ? [...hit, { ms: ms * 0.8, ...rest }, end] : [...hit, end],
      },
    ];
  };

/** A thing that is suddenly there, without a blow. */
export const fading =
  (look: string): Layer =>
  (ms, course) => {
    if (course === 'loop') return [{ look, moments: [{ ms: 0 }] }];
    return [
      {
        look,
        moments: [
          { ms: 0, light: 0 },
          { ms: Math.min(ms, 400), light: 100 },
          { ms, light: 100 },
        ],
      },
    ];
  };

/** A thing that shakes more and more, and at the end gives way to another. */
export const opening =
  (closed: string, open: string, size = 1): Layer =>
  (ms) => {
    // Eight turns fill the first 55% of the time, to alternate sides and each 1.6 degrees wider:
    // 0, 1.6, -3.2 and so on up to 11.2.
    const shake = times(8, (at): Moment => ({ ms: (ms * 0.55 * at) / 8, turn: (at % 2 ? 1 : -1) * at * 1.6, size, glide: 'even' }));
    // Both pictures are there throughout and swap by light between 55% and 57%, so with 1000 ms
    // from 550 to 570. Those two times must match in both lists, or there would be a gap or a
    // doubled picture.
    return [
      {
        look: closed,
        moments: [...shake, { ms: ms * 0.55, size: size * 0.9, light: 100 }, { ms: ms * 0.57, size: size * 1.1, light: 0 }],
      },
      {
        look: open,
        moments: [
          { ms: 0, size: size * 0.9, light: 0 },
          { ms: ms * 0.55, size: size * 0.9, light: 0 },
          { ms: ms * 0.57, size: size * 1.25, light: 100 },
          { ms: ms * 0.75, size, light: 100, glide: 'slowDown' },
          { ms, size, light: 100 },
        ],
      },
    ];
  };

/** Starts a layer later. */
export const after =
  (delay: number, layer: Layer): Layer =>
  (ms, course) =>
    layer(ms - delay, course).map(({ moments, ...particle }) => ({
      ...particle,
      moments: [
        { ...moments[0]!, ms: 0, light: 0 },
        ...moments.map((moment) => ({ ...moment, ms: moment.ms + delay, glide: moment.ms === 0 ? ('jump' as const) : moment.glide })),
      ],
    }));

/** Moves layers to another place. */
export const at =
  (x: number, y: number, ...layers: Layer[]): Layer =>
  (ms, course) =>
    layers.flatMap((layer) =>
      layer(ms, course).map((particle) => ({
        ...particle,
        moments: particle.moments.map((moment) => ({ ...moment, x: (moment.x ?? 0) + x, y: (moment.y ?? 0) + y })),
      })),
    );
