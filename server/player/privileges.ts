/** Which bought privileges a player holds: nobody has any before they are sold, with `hold`. */

import { addedBy, FOR_EVER, type Held, isHeld } from '#logic/entity/privileges';
import { DAY } from '#utils/seconds';
import { ofPlayer, type Player } from '../feature';

const privileges = ofPlayer(
  'privileges',
  { all: [] as (Held & { totalbuytimes: number })[] },
  (player, { all }) => player.send('28.56', { infos: all }),
);

/** By the row in `tequanshop_cp`. */
export const hasPrivilege = (player: Player, id: number): boolean =>
  isHeld(privileges(player).all, id, player.world.now);

/** What his privileges add to something, by its kind: 0 are free quick fights. */
export const privilegesAdd = (player: Player, kind: number): number =>
  addedBy(privileges(player).all, kind, player.world.now);

/** He has bought one, for so many days more or, without a number, for ever. */
export function hold(player: Player, id: number, days = 0) {
  const own = privileges(player);
  const { now } = player.world;
  const old = own.all.find(({ tequanmallid }) => tequanmallid === id);
  const one = old ?? { tequanmallid: id, endtime: 0, totalbuytimes: 0 };
  if (!old) own.all.push(one);
  one.totalbuytimes++;
  const isForEver = !days || one.endtime === FOR_EVER;
  one.endtime = isForEver ? FOR_EVER : Math.max(now, one.endtime) + days * DAY;
}
