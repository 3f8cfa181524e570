/**
 * Events that come again and again, and how far the player is in each: one message has them all. A feature says what it
 * has there by the event's type: `loopEvent(92, (player) => ({ chartnum: scoreOf(player) }))`, or nothing while it rests.
 */

import type { Given, stLoopEvent } from '#netData';
import type { Feature, Player } from '../feature';

type Progress = (player: Player) => Omit<Given<stLoopEvent>, 'type'> | undefined;

const events = new Map<number, Progress>();

export function loopEvent(type: number, progress: Progress) {
  if (events.has(type)) throw new Error(`two features have event ${type}`);
  events.set(type, progress);
}

/** What each player was told last. */
const told = new WeakMap<Player, string>();

function now(player: Player) {
  const info = [...events].flatMap(([type, progress]) => {
    const one = progress(player);
    return one ? { type, ...one } : [];
  });
  const text = JSON.stringify(info);
  const isNew = told.get(player) !== text;
  told.set(player, text);
  return { info, isNew };
}

function tellNews(player: Player) {
  if (!player.connection) return;
  const { info, isNew } = now(player);
  if (isNew) player.send('13.50', { info });
}

export const feature: Feature = {
  atLogin: { '13.50': (player) => ({ info: now(player).info }) },
  served: tellNews,
  newDay: tellNews,
};
