/** The guild war: he sets his line-up, and is there when it is fought. */

import { CardFormatDefine } from '#enmu/card';
import { WarAsk } from '#enmu/clan';
import { placedIn, shapeOf } from '../../server/player/lineUps';
import type { Regular } from './Regular';

export function guildWar(regular: Regular) {
  const cardids = placedIn(regular.player, 0).map(({ hero, place: postype }) => ({
    cardonlyid: hero.cardonlyid,
    postype,
  }));
  const ftype = CardFormatDefine.CardFormatDefine_ClanFight;
  regular.ask('7.2', { ftype, cardids, zhenxingindex: shapeOf(regular.player, 0).shape });
  regular.ask('31.49', { querytype: WarAsk.lineUp });
}
