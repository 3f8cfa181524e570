/** Locks heroes, so that they can't be used up, and shares them in the chat. */

import { CardOperateType } from '#enmu/card';
import { ChatDefine } from '#enmu/chat';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { guildIdOf } from '../guilds';
import { shownHero } from '../people';
import { type Hero, heroOf } from '../player/heroes';
import { say, takeTurn } from './chat';

const NO_SUCH_HERO = 1;
const IS_LOCKED = 2;
const IS_UNLOCKED = 3;
const TOO_OFTEN = 5;
const WRONG_CHANNEL = 6;

const locks = ofPlayer('heroLocks', { heroes: [] as number[] }, (player, now) => {
  player.send('3.123', { alllockedcards: now.heroes });
});

function lock(player: Player, id: number) {
  const locked = locks(player);
  // Keeps each id in the list at most once.
  if (locked.heroes.includes(id)) refuse(IS_LOCKED);
  locked.heroes.push(id);
}

function unlock(player: Player, id: number) {
  const locked = locks(player);
  if (!locked.heroes.includes(id)) refuse(IS_UNLOCKED);
  locked.heroes = locked.heroes.filter((one) => one !== id);
}

const GUILD = ChatDefine.ChatDefine_Guild;
const channels: number[] = [ChatDefine.ChatDefine_GameSvr, ChatDefine.ChatDefine_KuaFu, GUILD];

/**
 * Both channel checks come before the turn is taken, so a refused channel doesn't cost the player
 * his turn.
 */
function share(player: Player, hero: Hero, channel: number) {
  if (!channels.includes(channel)) refuse(WRONG_CHANNEL);
  if (channel === GUILD && !guildIdOf(player)) refuse(WRONG_CHANNEL);
  takeTurn(player, channel, TOO_OFTEN);
  say(player, channel, { sharecardinfo: shownHero(player, hero) });
}

export const feature: Feature = {
  // Answers 'locked' instead of true, so that the reason can get a code of its own; limit breaks
  // use 21 for it. A hero who isn't locked gives false.
  usesHero: (player, id) => locks(player).heroes.includes(id) && 'locked',

  requests: {
    '3.122'(player, { opttype, param1: id, param2: channel }) {
      // Comes before the choice of operation, so an unknown hero gets 1 even when unlocking.
      const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
      if (opttype === CardOperateType.LOCK) lock(player, id);
      else if (opttype === CardOperateType.UNLOCK) unlock(player, id);
      else share(player, hero, channel);
      // Reached after sharing as well, which is what any type other than the two above means. The
      // channel matters for that one alone.
      return { code: 0, parm1: opttype };
    },
  },
};
