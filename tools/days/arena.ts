/** Arena: free fights against the strongest beatable opponents, chests, and worship. */

import { ATTACK } from '#enmu/card';
import { ArenaAsk, FREE_FIGHTS, WORSHIPS } from '#logic/entity/arena';
import { CmnTable } from '#logic/tables/CmnTable';
import { role } from '../../server/core/accounts';
import { places, rivalWith, seen, arena as stateOf } from '../../server/features/arena/places';
import { powerIn } from '../../server/player/lineUps';
import type { Regular } from './Regular';

const ARENA = 3;

export function arena(regular: Regular) {
  const { player, world } = regular;
  const ask = (querytype: number, more: object = {}) => regular.ask('16.6', { querytype, ...more });
  // A rival without a score counts as 0.
  const mightOf = (id: number | string) => seen(rivalWith(world, id)!).fightscore ?? 0;
  ask(0);
  // The server's state counts the fights, so a refusal has to leave the loop: the count might
  // never reach the limit.
  while (stateOf(player).tried.used < FREE_FIGHTS) {
    // Sorts a copy, as sorting in place would reorder the list in the server's state.
    const rivals = [...stateOf(player).rivals].sort((a, b) => mightOf(b) - mightOf(a));
    const own = powerIn(player, ATTACK);
    // The first weaker rival in descending order is the strongest beatable one. With a power of
    // 500 against 700, 450 and 300 he picks 450. With 200 he can beat none, and takes the weakest,
    // 300.
    const rival = rivals.find((id) => mightOf(id) < own) ?? rivals.at(-1)!;
    // Rivals with negative ids are named in another field than the rest.
    if (!ask(ArenaAsk.fight, Number(rival) < 0 ? { parm1: rival } : { onlyid: rival })) break;
    regular.ask('7.12', { fighttype: ARENA });
  }
  for (const { id } of CmnTable.GetLBList('raceweekprize_cp')) ask(ArenaAsk.chest, { parm1: id });
  const best = places(world, role(player).zone).slice(0, WORSHIPS);
  for (const { id: onlyid } of best) ask(ArenaAsk.worship, { onlyid });
}
