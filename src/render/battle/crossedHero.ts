/**
 * Remembers the hero who fights for a breakthrough, so that the hero panel can reopen on the stars
 * page afterwards.
 */

import { classOf } from '#classes';
import { storage } from '#engine';
import type { MgrCmn } from '../MgrCmn';

const KEY = 'CrossHeroId';
const STARS = 2;

/** The page to which the hero panel led back before the fight. */
let back: MgrCmn | undefined;

/** Call this when the fight starts. */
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
