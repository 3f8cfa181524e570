/**
 * Progress in recurring events, which one message contains. A feature registers its part by event
 * type: `loopEvent(92, (player) => ({ chartnum: scoreOf(player) }))`. It returns undefined while
 * the event is inactive.
 */

import type { Given, stLoopEvent } from '#netData';
import type { Feature, Player } from '../feature';
import { tells } from '../news';

type Progress = (player: Player) => Omit<Given<stLoopEvent>, 'type'> | undefined;

const events = new Map<number, Progress>();

export function loopEvent(type: number, progress: Progress) {
  if (events.has(type)) throw new Error(`two features have event ${type}`);
  events.set(type, progress);
}

const eventsOf = (player: Player) =>
  [...events].flatMap(([type, progress]) => {
    const one = progress(player);
    return one ? { type, ...one } : [];
  });

export const feature: Feature = tells({ '13.50': (player) => ({ info: eventsOf(player) }) });
