/**
 * Fights that can be watched again: the newest that each player began. They are stored with their records, so that they
 * show the same after the rules have changed. `startFight` and `fightNow` store a fight if they are given `keepAs`.
 */

import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { FIRST_ID } from '../core/world';
import { ofPlayer, type Player, type World } from '../feature';
import type { Outcome } from '../fight/fight';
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
  /** Packed; `replayOf` reads it. */
  record?: string;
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

/** About 3 kB, a tenth of the record's JSON. */
export const packRecord = (record: Outcome['record']): string =>
  deflateRawSync(JSON.stringify(record)).toString('base64');
export const unpackRecord = (packed: string): Outcome['record'] =>
  JSON.parse(inflateRawSync(Buffer.from(packed, 'base64')).toString());

const playerOf = (id: number): OnlyId => onlyId(FIRST_ID + BigInt(Math.floor(id / ROOM) || 0));
