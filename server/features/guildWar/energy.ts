/** Attacks cost energy, which regenerates over time. */

import { WarNotice } from '#enmu/clan';
import { refuse, type World } from '../../feature';
import type { Warrior } from './war';

export const FULL_ENERGY = 100;
/** Seconds until a point of energy is restored. */
const SECONDS_PER_POINT = 2;
const TIRED = 33;

/**
 * Stored energy is only a snapshot. With 40 points stored 25 seconds ago, floor(25 / 2) = 12 are
 * added, which gives 52; the sum stops at 100. A time in the future adds nothing.
 */
export const energyOf = ({ now }: World, { energy, energyAt }: Warrior): number =>
  Math.min(FULL_ENERGY, energy + Math.max(0, Math.floor((now - energyAt) / SECONDS_PER_POINT)));

export function setEnergy(world: World, warrior: Warrior, energy: number) {
  Object.assign(warrior, { energy, energyAt: world.now });
}

export function spendEnergy(world: World, warrior: Warrior, effort: number) {
  const left = energyOf(world, warrior) - effort;
  // Refused before anything is written, so the stored energy and its time stay as they were.
  if (left < 0) refuse(TIRED);
  setEnergy(world, warrior, left);
  tellEnergy(world, warrior);
}

export function tellEnergy(world: World, warrior: Warrior) {
  world.player(warrior.id)!.send('31.53', {
    noticetype: WarNotice.energy,
    parm1: energyOf(world, warrior),
  });
}
