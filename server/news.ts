/**
 * Messages computed from the records of several features: sent at login, and again whenever their
 * content changes. `...tells({ '13.50': (player) => ({ info: eventsOf(player) }) })` is all that a
 * feature needs.
 */

import type { Feature, Player } from './feature';

type Messages = NonNullable<Feature['atLogin']>;
type Bodies = Record<string, (player: Player) => object>;

export function tells(messages: Messages): Pick<Feature, 'atLogin' | 'served' | 'newDay'> {
  const all = Object.entries(messages as Bodies);
  /** The last content sent to each player, as JSON. */
  const told = new WeakMap<Player, Record<string, string>>();

  /** Stores the content and returns whether it has changed. */
  function note(player: Player, code: string, body: object): boolean {
    const known = told.get(player) ?? {};
    const text = JSON.stringify(body);
    const isNew = known[code] !== text;
    told.set(player, { ...known, [code]: text });
    return isNew;
  }
  function tellNews(player: Player) {
    if (!player.connection) return;
    for (const [code, make] of all) {
      const body = make(player);
      if (note(player, code, body)) player.send(code as keyof Messages, body);
    }
  }

  const atLogin = all.map(([code, make]) => [
    code,
    (player: Player) => {
      const body = make(player);
      note(player, code, body);
      return body;
    },
  ]);
  return { atLogin: Object.fromEntries(atLogin), served: tellNews, newDay: tellNews };
}
