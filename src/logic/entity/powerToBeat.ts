/** How strong one has to be for a fight against monsters: recipes, server and client tell it alike. */

interface Foe {
  cp: number;
  level: number;
}

/** They lack the skills of heroes, and the more stand together the less each of them counts. */
const SHARE = 0.64;
const TEAM = 5;
/** The lower their level the harder they are to beat than their power says, most of all who stands alone against five. */
const HARDER = {
  alone: { more: 0.4, until: 110, over: 90 },
  several: { more: 0.2, until: 43, over: 30 },
};

/** With so much power a regular player has an even fight, and with a sixth more he nearly always wins. */
export function powerToBeat(foes: readonly Foe[]): number {
  const sum = foes.reduce((power, { cp }) => power + cp, 0);
  const { more, until, over } = foes.length > 1 ? HARDER.several : HARDER.alone;
  const below = (until - (foes[0]?.level ?? until)) / over;
  const harder = 1 + more * Math.min(1, Math.max(0, below));
  return Math.round(SHARE * (2 - foes.length / TEAM) * harder * sum);
}
