/**
 * Fights that can be watched again: of each player the newest that he began. Only who fought is kept, and `play` makes
 * the same record of it. `startFight` and `fightNow` keep a fight when they are told as what: `keepAs`.
 */

import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { FIRST_ID } from '../core/world';
import { ofPlayer, type Player, type World } from '../feature';
import type { Arranged } from './fights';

const MOST = 20;
/** The number of a fight begins with that of its player. */
const ROOM = 2 ** 24;

export interface KeptFight extends Arranged {
  id: number;
  /** A value of `TypeOfFight`. */
  type: number;
  win: boolean;
  rounds: number;
  /** Of a tournament, from 0 on. */
  stage?: number;
  /** How often it was watched, shared and liked. */
  fame: { plays: number; shares: number; likes: number };
}

const kept = ofPlayer('keptFights', { all: [] as KeptFight[], last: 0 });

/** The newest first. */
export const fightsOf = (player: Player): readonly KeptFight[] => kept(player).all;

/** By its number, whoever fought it; nothing when newer ones have taken its place. */
export function keptFight(world: World, id: number): KeptFight | undefined {
  const player = world.player(playerOf(id));
  return player && kept(player).all.find((fight) => fight.id === id);
}

export function keepFight(player: Player, fight: Omit<KeptFight, 'id' | 'fame'>): number {
  const own = kept(player);
  const id = Number(BigInt(player.id) - FIRST_ID) * ROOM + (++own.last % ROOM);
  const fame = { plays: 0, shares: 0, likes: 0 };
  own.all = [{ ...fight, id, fame }, ...own.all.slice(0, MOST - 1)];
  return id;
}

const playerOf = (id: number): OnlyId => onlyId(FIRST_ID + BigInt(Math.floor(id / ROOM) || 0));
