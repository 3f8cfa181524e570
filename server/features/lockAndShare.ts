/** Locks heroes, so that nothing uses them up, and shows them to others in the chat. */

import { CardOperateType } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import { fullName, role } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { type Hero, heroOf } from '../player/heroes';

const NO_SUCH_HERO = 1;
const IS_LOCKED = 2;
const IS_UNLOCKED = 3;
const WRONG_CHANNEL = 6;

const locks = ofPlayer('heroLocks', { heroes: [] as number[] }, (player, now) => {
  player.send('3.123', { alllockedcards: now.heroes });
});

function lock(player: Player, id: number) {
  const locked = locks(player);
  if (locked.heroes.includes(id)) refuse(IS_LOCKED);
  locked.heroes.push(id);
}

function unlock(player: Player, id: number) {
  const locked = locks(player);
  if (!locked.heroes.includes(id)) refuse(IS_UNLOCKED);
  locked.heroes = locked.heroes.filter((one) => one !== id);
}

/** Nobody has a guild yet, and all servers are one. */
const channels: number[] = [ChatDefine.ChatDefine_GameSvr, ChatDefine.ChatDefine_KuaFu];

function share(player: Player, { cardid, cardonlyid, lev, insqua, task }: Hero, channel: number) {
  if (!channels.includes(channel)) refuse(WRONG_CHANNEL);
  const shown = { cardid, cardonlyid, cardlev: lev, cardqualev: insqua ?? 0, startask: task ?? 0 };
  for (const one of player.world.online) {
    one.send('2.9', {
      btChatType: channel,
      szName: fullName(player),
      dwSrcOnlyId: player.id,
      dwSendTime: player.world.now,
      nLev: role(player).level,
      cretSex: role(player).sex,
      sharecardinfo: shown,
    });
  }
}

export const feature: Feature = {
  usesHero: (player, id) => locks(player).heroes.includes(id),

  requests: {
    '3.122'(player, { opttype, param1: id, param2: channel }) {
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      if (opttype === CardOperateType.LOCK) lock(player, id);
      else if (opttype === CardOperateType.UNLOCK) unlock(player, id);
      else share(player, hero, channel);
      return { code: 0, parm1: opttype };
    },
  },
};
