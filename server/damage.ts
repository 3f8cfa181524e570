/** Damage ranking of a boss that many players fight, highest total first. */

import type { Player } from './feature';

export interface Hurt {
  id: Player['id'];
  damage: number;
  best: number;
  last: number;
}

/** Adds the damage of one fight. */
export function addDamage(hurt: Hurt[], { id, world }: Player, dealt: number) {
  if (!hurt.some((one) => one.id === id)) hurt.push({ id, damage: 0, best: 0, last: 0 });
  const own = hurt.find((one) => one.id === id)!;
  own.damage += dealt;
  own.best = Math.max(own.best, dealt);
  own.last = world.now;
  hurt.sort((a, b) => b.damage - a.damage);
}
