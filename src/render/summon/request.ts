/** Asks for whatever is drawn by chance, one thing at a time: from wherever he taps, on a slow line nobody pays twice. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { COUNTS, HUNDRED } from '#logic/entity/summons';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbQueryChouka } from '#netData';
import { gained, possessions } from '../item/gained';
import { Patience } from '../Patience';
import type { Drawn } from './drawn';

const patience = new Patience();
/** What is under way, and what the player had before. */
let asked: { query: Partial<pbQueryChouka>; had: ReadonlyMap<number, number> } | undefined;

/** False while the last answer is still under way. */
export function draw(query: Partial<pbQueryChouka>): boolean {
  const mayAsk = patience.ask();
  if (mayAsk) {
    asked = { query, had: possessions() };
    GlobalRef.send2svr('3.62', query);
  }
  return mayAsk;
}
export const isDrawing = () => patience.isWaiting;

/** For the summon hall, which hears all answers. */
export function heard() {
  asked = undefined;
}

/** After a login: what a draw has brought whose answer was lost with the line. */
export function unheard(): Drawn | undefined {
  const came = asked ? gained(asked.had, possessions()) : [];
  const { choukatype = 0, counttype = 0 } = asked?.query ?? {};
  heard();
  if (!came.length) return undefined;
  // Each hero has a card of his own, also when another one like him has come.
  const goods = came.flatMap(([id, count]) =>
    isHero(id) ? Array.from({ length: count }, () => [id, 1] as const) : [[id, count] as const],
  );
  return {
    nParam1: choukatype,
    nParam2: COUNTS[counttype] ?? 1,
    nParam3: counttype === HUNDRED ? HUNDRED : 0,
    errItems: goods.map(([id]) => id),
    operItems: goods.map(([, count]) => count),
  };
}
const isHero = (item: number) => !!CmnTable.GetItemLB(item)?.cardID;
