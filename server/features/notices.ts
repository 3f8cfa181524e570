/** Announcements of achievements to everyone, shown as a banner and in the chat. */

import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stChatNotice } from '#netData';
import { fullName, role } from '../core/accounts';
import { type Feature, ofWorld, type Player, type World } from '../feature';
import { oneOf } from '../luck';

/** A row of `gonggao_cp`; in the rows 0, 1 and 11 numbers are VIP levels. */
const HERO_CAME = 3;

/**
 * Minimum time between announcements by residents in seconds, and the aptitude of the heroes they
 * announce.
 */
const ANNOUNCEMENT_INTERVAL = 300;
const MIN_APTITUDE = 120;

/** Number of announcements stored for players who are offline. More would bury the chat. */
const MAX_STORED = 10;

interface Told {
  notice: Given<stChatNotice>;
  /** The only city in which it is announced. */
  zone?: number;
  heardBy: OnlyId[];
}
const news = ofWorld('news', { last: 0, told: [] as Told[] });

/**
 * Announces something about a player, as a row of `gonggao_cp` says. `more` has the values for its
 * text.
 */
export function announce(player: Player, nID: number, more: Given<stChatNotice> = {}) {
  tell(player.world, { notice: noticeOf(player, nID, more) });
}
/** Announces it only in the player's city. */
export function announceAtHome(player: Player, nID: number, more: Given<stChatNotice> = {}) {
  tell(player.world, { notice: noticeOf(player, nID, more), zone: role(player).zone });
}
const noticeOf = (player: Player, nID: number, details: Given<stChatNotice>) => ({
  nID,
  szSrcName: [fullName(player)],
  onlyids: [player.id],
  ...details,
});

/** Sends an announcement, and stores it for players who are offline. */
function tell(world: World, told: Omit<Told, 'heardBy'>) {
  const receivers = world.online.filter((one) => concerns(told, one));
  world.sendTo(receivers, '2.28', told.notice);
  const heardBy = receivers.map(({ id }) => id);
  news(world).told = [...news(world).told, { ...told, heardBy }].slice(-MAX_STORED);
}
const concerns = ({ zone }: Pick<Told, 'zone'>, player: Player) =>
  !zone || zone === role(player).zone;

export const feature: Feature = {
  requests: {
    /** Sends the announcements that the player has missed. */
    '31.192'(player) {
      const missed = news(player.world).told.filter(
        (one) => concerns(one, player) && !one.heardBy.includes(player.id),
      );
      for (const { heardBy } of missed) heardBy.push(player.id);
      player.send('31.193', { base: missed.map(({ notice }) => notice) });
    },
  },

  /** Announces that the resident has summoned a great hero. */
  lives(resident) {
    const state = news(resident.world);
    if (resident.world.isRecent(state.last, ANNOUNCEMENT_INTERVAL)) return false;
    state.last = resident.world.now;
    const list = GetLB('cards_cp').where({ star: 5 });
    const great = list.filter(({ camp, zizhi }) => camp && zizhi >= MIN_APTITUDE);
    announce(resident, HERO_CAME, { nParam: [oneOf(great).id] });
    return true;
  },
};
