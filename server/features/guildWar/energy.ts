/** Attacks cost energy, which regenerates over time. */

import { WarNotice } from '#enmu/clan';
import { refuse, type World } from '../../feature';
import type { Warrior } from './war';

export const FULL_ENERGY = 100;
/** Seconds until a point of energy is restored. */
const SECONDS_PER_POINT = 2;
const TIRED = 33;

export const energyOf = ({ now }: World, { energy, energyAt }: Warrior): number =>
  Math.min(FULL_ENERGY, energy + Math.max(0, Math.floor((now - energyAt) / SECONDS_PER_POINT)));

export function setEnergy(world: World, one: Warrior, energy: number) {
  Object.assign(one, { energy, energyAt: world.now });
}

export function spendEnergy(world: World, one: Warrior, effort: number) {
  const left = energyOf(world, one) - effort;
  if (left < 0) refuse(TIRED);
  setEnergy(world, one, left);
  tellEnergy(world, one);
}

export function tellEnergy(world: World, one: Warrior) {
  world.player(one.id)!.send('31.53', {
    noticetype: WarNotice.energy,
    parm1: energyOf(world, one),
  });
}
