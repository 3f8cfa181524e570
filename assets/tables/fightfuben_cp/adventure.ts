/**
 * Fights on the road of 神秘探险: common monsters, and a wall that has walked there. Each has a row
 * for every step of the player's highest power.
 */

import { fights, five, guarded, powerAgainst } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const [FIRST, GROWTH, STEPS] = [20_000, 1.12, 38];
const FOG = 10;
const WALL = '墙先生';

/** The power from which each step counts. */
export const steps = Array.from(
  { length: STEPS },
  (_, n) => Math.round((FIRST * GROWTH ** n) / 1000) * 1000,
);

type Placed = ReturnType<typeof five>;
interface Fight {
  name: string;
  /** Recommended power, as a share of the step's. */
  share: number;
  foesFor(player: number): Placed;
}
const kinds: readonly Fight[] = [
  { name: '雾里的路', share: 0.9, foesFor: (player) => five(player) },
  { name: WALL, share: 1.05, foesFor: (player) => guarded(WALL, player) },
];

/** The foes whose recommended power is closest to this. */
function foesOf({ foesFor }: Fight, power: number): Placed {
  let [low, high] = [1, 400];
  while (high - low > 0.1) {
    const middle = (low + high) / 2;
    if (powerAgainst(foesFor(middle)) < power) low = middle;
    else high = middle;
  }
  return foesFor(low);
}

/** First those against monsters, then those against the wall. */
export const adventure = fights(InsMapType.IMT_Adventure, STEPS * kinds.length, (number) => {
  const kind = kinds[Math.floor((number - 1) / STEPS)]!;
  const power = steps[(number - 1) % STEPS]! * kind.share;
  return { name: kind.name, ground: FOG, foes: foesOf(kind, power) };
});

export default adventure.instances;
