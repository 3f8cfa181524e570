/** Animates a hero's large picture: breathing, looking around, and reactions to taps. */

import { edgeOfLight, type Hero, lightOf } from '#art/heroes/index';
import type { Key, Motion, Skeleton, Track } from './skeleton';

/** Height of the neck, around which the head turns. */
const NECK = 250;

/**
 * Turns take one value after the time, moves and scales take two: x and y.
 */
type Row = [ms: number, ...values: number[]];

/**
 * Keys get no `glide`, so the packer falls back to its default easing, `glide`.
 */
const track = (of: string, change: Track['change'], ...rows: Row[]): Track => ({
  of,
  change,
  keys: rows.map(([ms, ...values]): Key => ({ ms, values })),
});

const motion = (name: string, ms: number, ...tracks: Track[]): Motion => ({
  name,
  ms,
  tracks,
  looks: [],
});

/**
 * Each track starts at 0 ms and ends at its motion's full length, both times with the rest values.
 * This lets `idle` repeat without a jump and lets a reaction end where it began. Keep both ends
 * when changing times.
 */
const motions: Motion[] = [
  motion(
    'idle',
    4800,
    track(
      'body',
      'scale',
      [0, 1, 1],
      [1200, 0.996, 1.012],
      [2400, 1, 1],
      [3600, 0.996, 1.012],
      [4800, 1, 1],
    ),
    track('head', 'turn', [0, 0], [1500, 1.6], [3300, -1.4], [4800, 0]),
    track('float', 'move', [0, 0, 0], [1200, 0, -9], [2400, 0, 0], [3600, 0, -7], [4800, 0, 0]),
    track('light', 'scale', [0, 1, 1], [2400, 1.06, 1.06], [4800, 1, 1]),
  ),
  // Reactions: a nod, a hop, a look around, a stretch.
  motion('cast1', 900, track('head', 'turn', [0, 0], [220, 7], [480, -2], [900, 0])),
  motion(
    'cast2',
    900,
    track(
      'body',
      'scale',
      [0, 1, 1],
      [140, 1.04, 0.95],
      [330, 0.97, 1.05],
      [560, 1.03, 0.96],
      [900, 1, 1],
    ),
    track('body', 'move', [0, 0, 0], [140, 0, 0], [330, 0, -34], [560, 0, 0], [900, 0, 0]),
  ),
  motion('cast3', 1400, track('head', 'turn', [0, 0], [350, -8], [1000, 8], [1400, 0])),
  motion('cast4', 1000, track('body', 'scale', [0, 1, 1], [400, 0.97, 1.045], [1000, 1, 1])),
];

/**
 * Expects the head as the last of `layers`; those before it are joined into the body. The head's
 * drawing is moved down by `NECK` while its bone sits `NECK` higher, so it stays in place at rest
 * (-250 + 250 = 0) but turns around the neck.
 */
export function heroSkeleton({ light, behind, layers, front, float }: Hero): Skeleton {
  // Disable the outline that figures have by default: these drawings contain their own.
  const slot = (bone: string, drawing: string, name = bone) => ({
    name,
    bone,
    looks: { rest: `<g stroke="none">${drawing}</g>` },
    rest: 'rest',
  });
  // Slots are listed from back to front. `behind` and `front` hang on the body's bone and move
  // with it, but need slot names of their own, as looks are found by slot name.
  return {
    bones: [
      { name: 'light', x: light[0], y: light[1] },
      { name: 'body', x: 0, y: 0 },
      { name: 'head', parent: 'body', x: 0, y: -NECK },
      { name: 'float', x: 0, y: 0 },
    ],
    slots: [
      slot('light', lightOf([0, 0, light[2], light[3]])),
      ...(behind ? [slot('body', behind, 'behind')] : []),
      slot('body', edgeOfLight(layers.slice(0, -1).join(''), light)),
      slot('head', edgeOfLight(`<g transform="translate(0 ${NECK})">${layers.at(-1)}</g>`, light)),
      ...(front ? [slot('body', edgeOfLight(front, light), 'front')] : []),
      ...(float ? [slot('float', float)] : []),
    ],
    motions,
  };
}
