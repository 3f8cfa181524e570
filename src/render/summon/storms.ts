/**
 * Effects for the arrival of the rarest heroes: each bursts behind its hero and freezes at its best
 * moment.
 */

import { mainTimer, type Node } from '#engine';
import { ResPre } from '#enmu/ResKind';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { AniSK } from '../eff/animate/AniSK';

export interface Storm {
  effect: number;
  /** Delay after the hero, in ms. */
  delay: number;
  /** Part of the motion that is played, in ms. */
  from: number;
  until: number;
  size: number;
  /** Distance from the hero's feet up to its middle, in pixels. */
  height: number;
}

const MOTION = 'texiao';

/** Most storms are reused from fights. */
const great = (effect: number, until: number, { from = 0, size = 1 } = {}): Storm => ({
  effect,
  delay: 0,
  from,
  until,
  size,
  height: 260,
});
/** Enlarged objects of a great skill. */
const token = (effect: number, { height = 240, size = 2.6 } = {}): Storm => ({
  effect,
  delay: 170,
  from: 0,
  until: 300,
  size,
  height,
});

/** Smaller, to keep the hilts clear of the hero's name. */
const SWORDS = token(12420, { height: 0, size: 2.2 });

/** By `sign`, which is the same for all forms of a hero. */
const storms: Record<number, Storm> = {
  1001: great(12401, 540),
  1002: great(12402, 690, { size: 1.2 }),
  1006: SWORDS,
  1011: token(12428),
  1013: great(12410, 700),
  1016: great(12406, 740),
  1021: great(12407, 1080, { from: 366 }),
  1026: token(12424),
  1030: token(12429, { height: 60 }),
  1032: SWORDS,
  1039: great(12408, 700),
  1047: great(12409, 860),
  1071: great(12411, 700),
};

export const stormOf = ({ sign }: Pick<Row<'cards_cp'>, 'sign'>): Storm | undefined => storms[sign];

/** Sound file of a hero's great skill at normal speed. */
export function greatSound({ skills }: Pick<Row<'cards_cp'>, 'skills'>): string {
  const sound = GetLB('jinengbiaoxian_cp').find(Number.parseInt(skills, 10))?.castSound;
  return sound ? `skillx1/${ResPre.skillYx}${sound}.ogg` : '';
}

/** Preloads a storm for as long as its node is on the stage. */
export function loadStorm(parent: Node, { effect }: Storm): AniSK {
  const storm = new AniSK();
  storm.resID = effect;
  return parent.addChild(storm);
}

/** Plays the storm as soon as it is loaded, and keeps the last frame. */
export function burstStorm(parent: Node, storm: Storm): AniSK {
  const { from, until, size, height } = storm;
  const shown = new AniSK();
  shown._stopDestroy = false;
  shown.clock = mainTimer;
  shown.on('loaded', shown, shown.play, [MOTION, false, true, from, until]);
  shown.resID = storm.effect;
  shown.scale(size, size).pos(0, -height);
  return parent.addChild(shown);
}
