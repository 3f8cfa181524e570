/** The hero who fought for his rise: his panel opens again after the fight, on the page for stars. */

import { classOf } from '#classes';
import { storage } from '#engine';

const KEY = 'CrossHeroId';
const STARS = 2;

/** To be called when he begins to fight. */
export function crossWith(hero: number) {
  storage.setItem(KEY, String(hero));
}
export function crossedHero(): number {
  return Number(storage.getItem(KEY));
}

export function openCrossedHero() {
  const id = crossedHero();
  if (id) classOf('MgrHeroLay').getMe().OpenCardTabByOid(id, STARS);
}
