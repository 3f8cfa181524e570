/** Announcements to all: what somebody has achieved runs over the screen and stands in the chat. */

import type { OnlyId } from '#logic/net/onlyId';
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

/** So many are kept for those who come later: more would bury in the chat what people say. */
const KEPT = 10;

interface Told {
  notice: Given<stChatNotice>;
  heardBy: OnlyId[];
}
const news = ofWorld('news', { last: 0, told: [] as Told[] });

/** Tells everybody, or only some, of a player, by a row of `gonggao_cp`; `more` has what the row speaks of. */
export function announce(
  player: Player,
  nID: number,
  more: Given<stChatNotice> = {},
  to?: readonly Player[],
) {
  const { world } = player;
  const notice = { nID, szSrcName: [fullName(player)], onlyids: [player.id], ...more };
  world.sendTo(to ?? world.online, '2.28', notice);
  if (to) return;
  const heardBy = world.online.map(({ id }) => id);
  news(world).told = [...news(world).told, { notice, heardBy }].slice(-KEPT);
}

export const feature: Feature = {
  requests: {
    /** What was announced while he was away. */
    '31.192'(player) {
      const missed = news(player.world).told.filter(({ heardBy }) => !heardBy.includes(player.id));
      for (const { heardBy } of missed) heardBy.push(player.id);
      player.send('31.193', { base: missed.map(({ notice }) => notice) });
    },
  },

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
