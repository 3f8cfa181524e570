/** The player's purchased privileges. */

import { addedBy, FOR_EVER, type Held, isHeld } from '#logic/entity/privileges';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { ofPlayer, type Player } from '../feature';

const privileges = ofPlayer('privileges', { all: [] as Held[] }, (player, { all }) =>
  player.send('28.56', { infos: all }),
);

/** `id` is the row in `tequanshop_cp`. */
export const hasPrivilege = (player: Player, id: number): boolean =>
  isHeld(privileges(player).all, id, player.world.now);

/** Whether the player owns a privilege permanently. */
export const hasForEver = (player: Player, id: number): boolean =>
  privileges(player).all.some((one) => one.tequanmallid === id && one.endtime === FOR_EVER);

/** The total bonus of the player's privileges by type, such as 0 for free quick fights. */
export const privilegesAdd = (player: Player, kind: number): number =>
  addedBy(privileges(player).all, kind, player.world.now);

/**
 * Adds or extends a privilege by the duration in its row. Some become permanent after a number of
 * purchases.
 */
export function hold(player: Player, id: number) {
  const own = privileges(player);
  const { now } = player.world;
  const { time: days, eiky: often } = GetLB('tequanshop_cp').getDetail(id)!;
  const old = own.all.find(({ tequanmallid }) => tequanmallid === id);
  const privilege = old ?? { tequanmallid: id, endtime: 0, totalbuytimes: 0 };
  if (!old) own.all.push(privilege);
  privilege.totalbuytimes++;
  const isForEver = !days || privilege.totalbuytimes === often || privilege.endtime === FOR_EVER;
  privilege.endtime = isForEver ? FOR_EVER : Math.max(now, privilege.endtime) + days * DAY;
}
