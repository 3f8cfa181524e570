/** How strong one has to be for a fight against monsters: recipes, server and client tell it alike. */

import { interpolate } from '#utils/interpolate';

interface Foe {
  cp: number;
  level: number;
}

/** Against as many foes as fight themselves their power counts whole; each one fewer is that much harder to beat than it says. */
const TEAM = 5;
const HARDER = 1.23;
/**
 * By their level: monsters lack the skills of heroes, and all that fights beside them or hardly counts in their power. Players
 * have more of that each week.
 */
const SHARES = [
  [28, 0.76],
  [45, 0.61],
  [70, 0.595],
  [140, 0.56],
  [170, 0.555],
  [260, 0.475],
] as const;

/** With so much power a regular player wins two fights of three, and with a sixth more nearly all. `fighters` may fight for him. */
export function powerToBeat(foes: readonly Foe[], fighters = TEAM): number {
  const sum = foes.reduce((power, { cp }) => power + cp, 0);
  return Math.round(
    interpolate(SHARES, foes[0]?.level ?? 0) * HARDER ** Math.max(0, fighters - foes.length) * sum,
  );
}
