/** Guild war: sets a line-up, sails to the next island and fights its guards until he loses. */

import { CardFormatDefine } from '#enmu/card';
import { WarAsk } from '#enmu/clan';
import { rowOf, warriorOf } from '../../server/features/guildWar/war';
import { placedIn, shapeOf } from '../../server/player/lineUps';
import { type Regular, repeat } from './Regular';
import { bestLord } from './summon';

/** Duration of the voyage including protection, and delay between two guards, in seconds. */
const VOYAGE = 50;
const PAUSE = 3;

export function guildWar(regular: Regular) {
  const { player } = regular;
  const cardids = placedIn(player, 0).map(({ hero, place }) => ({
    cardonlyid: hero.cardonlyid,
    postype: place,
  }));
  const ftype = CardFormatDefine.CardFormatDefine_ClanFight;
  const { shape: zhenxingindex } = shapeOf(player, 0);
  regular.ask('7.2', { ftype, cardids, zhenxingindex, godweaponindex: bestLord(regular) });
  regular.ask('31.49', { querytype: WarAsk.lineUp });

  const { tile } = warriorOf(player) ?? {};
  const next = tile && rowOf(tile).near?.[0];
  if (!tile || !next) return;
  const way = [tile, next];
  if (!regular.ask('31.49', { querytype: WarAsk.march, rep_parm32_1: way })) return;
  regular.pass(VOYAGE);
  repeat(() => {
    regular.pass(PAUSE);
    return regular.ask('31.49', { querytype: WarAsk.attackGuard });
  });
}
