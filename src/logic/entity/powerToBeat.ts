/** Recommended power for fights against monsters, shared by table scripts, server and client. */

import { interpolate } from '#utils/interpolate';

interface Foe {
  cp: number;
  level: number;
}

/**
 * Enemies in full number count with their listed power; each missing one makes the others harder
 * than it suggests.
 */
const TEAM = 5;
const HARDER = 1.18;
/**
 * Share of the monsters' power that players need, by level. Monsters lack the skills of heroes, and
 * everything else that helps in fights but hardly counts towards power. Players gain more of that
 * every week of the first two months.
 */
const SHARES = [
  [24, 0.75],
  [46, 0.655],
  [60, 0.65],
  [90, 0.61],
  [160, 0.59],
  [200, 0.545],
  [225, 0.52],
] as const;

/**
 * With this power, an average player wins two fights in three, and with a sixth more nearly all.
 * `fighters` is the maximum number of the player's heroes.
 */
export function powerToBeat(foes: readonly Foe[], fighters = TEAM): number {
  const sum = foes.reduce((power, { cp }) => power + cp, 0);
  return Math.round(
    interpolate(SHARES, foes[0]?.level ?? 0) * HARDER ** Math.max(0, fighters - foes.length) * sum,
  );
}
