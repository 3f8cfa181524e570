/** Which bought privileges a player holds. */

import { addedBy, FOR_EVER, type Held, isHeld } from '#logic/entity/privileges';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { ofPlayer, type Player } from '../feature';

const privileges = ofPlayer('privileges', { all: [] as Held[] }, (player, { all }) =>
  player.send('28.56', { infos: all }),
);

/** By the row in `tequanshop_cp`. */
export const hasPrivilege = (player: Player, id: number): boolean =>
  isHeld(privileges(player).all, id, player.world.now);

/** Whether there is nothing more to buy of one. */
export const hasForEver = (player: Player, id: number): boolean =>
  privileges(player).all.some((one) => one.tequanmallid === id && one.endtime === FOR_EVER);

/** What his privileges add to something, by its kind: 0 are free quick fights. */
export const privilegesAdd = (player: Player, kind: number): number =>
  addedBy(privileges(player).all, kind, player.world.now);

/**
 * He has bought one, for as long as its row says. Some are for ever once they were bought often enough; bought again before
 * the end, the others hold so much longer.
 */
export function hold(player: Player, id: number) {
  const own = privileges(player);
  const { now } = player.world;
  const { time: days, eiky: often } = GetLB('tequanshop_cp').getDetail(id)!;
  const old = own.all.find(({ tequanmallid }) => tequanmallid === id);
  const one = old ?? { tequanmallid: id, endtime: 0, totalbuytimes: 0 };
  if (!old) own.all.push(one);
  one.totalbuytimes++;
  const isForEver = !days || one.totalbuytimes === often || one.endtime === FOR_EVER;
  one.endtime = isForEver ? FOR_EVER : Math.max(now, one.endtime) + days * DAY;
}
