/** Announcements to all: what somebody has achieved runs over the screen and stands in the chat. */

import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stChatNotice } from '#netData';
import { fullName } from '../core/accounts';
import { type Feature, ofWorld, type Player } from '../feature';
import { oneOf } from '../luck';

/** A row of `gonggao_cp`; in the rows 0, 1 and 11 numbers are VIP levels. */
const HERO_CAME = 3;

/** Between what residents announce, in seconds. */
const PAUSE = 300;
const SUPERB = 120;

const news = ofWorld('news', { last: 0 });

/** Tells everybody, or only some, of a player, by a row of `gonggao_cp`; `more` has what the row speaks of. */
export function announce(
  player: Player,
  nID: number,
  more: Given<stChatNotice> = {},
  to: readonly Player[] = player.world.online,
) {
  const who = { szSrcName: [fullName(player)], onlyids: [player.id] };
  for (const one of to) one.send('2.28', { nID, ...who, ...more });
}

export const feature: Feature = {
  /** He has called a great hero. */
  lives(resident) {
    const state = news(resident.world);
    if (resident.world.isRecent(state.last, PAUSE)) return false;
    state.last = resident.world.now;
    const list = GetLB('cards_cp').where({ star: 5 });
    const great = list.filter(({ camp, zizhi }) => camp && zizhi >= SUPERB);
    announce(resident, HERO_CAME, { nParam: [oneOf(great).id] });
    return true;
  },
};
