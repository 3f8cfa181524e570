/** The ways in which things come on the screen, for timelines: `<box ani1={popIn}>`. */

import type { Course } from '#scene/elements';

type Motion = Record<string, Course>;

/** Grows out of its middle; the box needs `anchorX={0.5} anchorY={0.5}`. */
export const popIn: Motion = {
  scaleX: { 0: 0.7, 6: [1, 'backOut'] },
  scaleY: { 0: 0.7, 6: [1, 'backOut'] },
  alpha: { 0: 0, 4: 1 },
};

/** Comes up from below to its place. */
export const riseTo = (y: number): Motion => ({
  y: { 0: y + 60, 7: [y, 'cubicOut'] },
  alpha: { 0: 0, 5: 1 },
});

/** The same after so many frames. */
export const riseLater = (y: number, wait: number): Motion => ({
  y: { 0: y + 70, [wait]: y + 70, [wait + 8]: [y, 'cubicOut'] },
  alpha: { 0: 0, [wait]: 0, [wait + 6]: 1 },
});

/**
 * Grows to its full size from nearly nothing; for boxes that hold what is placed around their 0, 0.
 */
export const grow: Motion = {
  scaleX: { 0: 0.3, 9: [1, 'backOut'] },
  scaleY: { 0: 0.3, 9: [1, 'backOut'] },
  alpha: { 0: 0, 4: 1 },
};

/**
 * Falls on the picture from above after some frames; the box needs `anchorX={0.5} anchorY={0.5}`.
 */
export const slamLater = (wait: number): Motion => {
  const falls = { 0: 1.6, ...(wait && { [wait]: 1.6 }), [wait + 5]: [1, 'quadIn'] };
  return {
    scaleX: falls,
    scaleY: falls,
    alpha: { 0: 0, ...(wait && { [wait]: 0 }), [wait + 3]: 1 },
  };
};
export const slam = slamLater(0);

/** Goes up and down by some pixels, for arrows that lead on. */
export const bob = (y: number, way = 8): Motion => ({
  y: { 0: y, 12: [y + way, 'quadInOut'], 24: [y, 'quadInOut'] },
});

/** Turns round and round; the box needs `anchorX={0.5} anchorY={0.5}`. */
export const spin: Motion = { rotation: { 0: 0, 48: [360, 'linear'] } };
