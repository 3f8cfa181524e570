/**
 * Recordings of each player's latest fights. They include the fight record, so that they look the
 * same after the rules have changed. `startFight` and `fightNow` store a fight if they are given
 * `keepAs`.
 */

import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { FIRST_ID } from '../core/world';
import { ofPlayer, type Player, type World } from '../feature';
import type { Outcome } from '../fight/fight';
import type { Arranged } from './fights';

const MAX_FIGHTS = 20;
/** Fight ids start with the player's number, followed by 24 bits for the fight. */
const FIGHTS_PER_PLAYER = 2 ** 24;

export interface KeptFight extends Arranged {
  id: number;
  /** A value of `TypeOfFight`. */
  type: number;
  win: boolean;
  rounds: number;
  /** Stage of the tournament, from 0. */
  stage?: number;
  /** Compressed record, see `replayOf`. */
  record: string;
  /** How often it was watched, shared and liked. */
  fame: { plays: number; shares: number; likes: number };
}

const kept = ofPlayer('keptFights', { all: [] as KeptFight[], last: 0 });

/** Older saves have fights without a record, which could only be shown with another course. */
export const hasRecord = ({ record }: Partial<KeptFight>): boolean => !!record;

/** Newest first. */
export const fightsOf = (player: Player): readonly KeptFight[] =>
  kept(player).all.filter(hasRecord);

/** Finds a fight by id; undefined if newer ones have replaced it. */
export function keptFight(world: World, id: number): KeptFight | undefined {
  const player = world.player(playerOf(id));
  return player && fightsOf(player).find((fight) => fight.id === id);
}

/** For lists of past fights: the id of a recording, or 0 if newer ones have replaced it. */
export const replayId = (world: World, id: number): number =>
  world.look(() => keptFight(world, id))?.id ?? 0;

export function keepFight(player: Player, fight: Omit<KeptFight, 'id' | 'fame'>): number {
  const own = kept(player);
  const id =
    Number(BigInt(player.id) - FIRST_ID) * FIGHTS_PER_PLAYER + (++own.last % FIGHTS_PER_PLAYER);
  const fame = { plays: 0, shares: 0, likes: 0 };
  own.all = [{ ...fight, id, fame }, ...own.all.slice(0, MAX_FIGHTS - 1)];
  return id;
}

/** Compresses a record to about 3 kB, a tenth of its JSON. */
export const packRecord = (record: Outcome['record']): string =>
  deflateRawSync(JSON.stringify(record)).toString('base64');
export const unpackRecord = (packed: string): Outcome['record'] =>
  JSON.parse(inflateRawSync(Buffer.from(packed, 'base64')).toString());

const playerOf = (id: number): OnlyId =>
  onlyId(FIRST_ID + BigInt(Math.floor(id / FIGHTS_PER_PLAYER) || 0));
