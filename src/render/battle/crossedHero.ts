/** The hero who fought for his rise: his panel opens again after the fight, on the page for stars. */

import { classOf } from '#classes';
import { storage } from '#engine';
import type { MgrCmn } from '../MgrCmn';

const KEY = 'CrossHeroId';
const STARS = 2;

/** To where his panel led back before the fight. */
let back: MgrCmn | undefined;

/** To be called when he begins to fight. */
export function crossWith(hero: number) {
  back = classOf('MgrHeroLay').getMe().backToMgr;
  storage.setItem(KEY, String(hero));
}
export function crossedHero(): number {
  return Number(storage.getItem(KEY));
}

export function openCrossedHero() {
  const id = crossedHero();
  if (!id) return;
  const panel = classOf('MgrHeroLay').getMe();
  panel.OpenCardTabByOid(id, STARS);
  panel.backToMgr ??= back;
}
