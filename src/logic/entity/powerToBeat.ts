/** How strong one has to be for a fight against monsters: recipes, server and client tell it alike. */

interface Foe {
  cp: number;
  level: number;
}

/** They lack the skills of heroes, and the more stand together the less each of them counts. */
const SHARE = 0.64;
const TEAM = 5;
/** Who stands alone against five is harder to beat than his power says, the more so the lower his level. */
const ALONE = { more: 0.4, until: 110, over: 90 };

/** With so much power a regular player has an even fight, and with a sixth more he nearly always wins. */
export function powerToBeat(foes: readonly Foe[]): number {
  const sum = foes.reduce((power, { cp }) => power + cp, 0);
  const [first, second] = foes;
  const below = first && !second ? (ALONE.until - first.level) / ALONE.over : 0;
  const harder = 1 + ALONE.more * Math.min(1, Math.max(0, below));
  return Math.round(SHARE * (2 - foes.length / TEAM) * harder * sum);
}
