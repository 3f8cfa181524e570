/**
 * Where the seven stars stand, by the places of a hero's fates from 1 on, and which of them a way
 * connects.
 */

export const places = [
  [80, 200],
  [216, 232],
  [352, 284],
  [484, 358],
  [664, 250],
  [668, 466],
  [500, 556],
] as const;

/** The handle, then around the bowl. */
export const ways = [
  [0, 1],
  [1, 2],
  [2, 3],
  [3, 4],
  [4, 5],
  [5, 6],
  [6, 3],
] as const;
