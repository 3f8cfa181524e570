/**
 * Finds the card that a model uses. Separate from the models, because loading their drawings takes
 * a second.
 */

import { type Figure, figures } from '../../assets/avatars/figures';
import { roadFoes } from '../../assets/avatars/heroes/roadFoes';

/** Models without a drawing look like one of the roadside enemies. */
const STAND_INS = Object.keys(roadFoes).map(Number);

/** Id of the card that a model uses. Ids of large models consist of their family's id and 50. */
export function cardOf(id: string): number {
  const family = id.length === 6 ? id.slice(0, 4) : id;
  return [id, family].map(Number).find((one) => figures[one]) ?? pick(STAND_INS, Number(id), 1);
}
export const figureOf = (id: string): Figure => figures[cardOf(id)]!;

/** Derives a choice from an id. */
export function pick<T>(from: readonly T[], id: number, salt: number): T {
  const mixed = Math.imul((id * 31 + salt) ^ 0x9e3779b9, 0x85ebca6b);
  return from[((mixed ^ (mixed >>> 15)) >>> 0) % from.length]!;
}
