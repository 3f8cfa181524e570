/** Residents chat in their guild as long as a player can read it. */

import { ChatDefine } from '#enmu/chat';
import { type Feature, ofWorld } from '../../feature';
import { guildIdOf } from '../../guilds';
import { say } from '../chat';

/** Each message answers the previous one. */
const lines = [
  '今天捐了吗',
  '捐了，手还热着',
  '会长的酱油买回来没有',
  '买了，忘了瓶子',
  '首领还剩一口气，谁去',
  '我去，给我留碗汤',
  '封魔差一位，坛子在晃',
  '来了，先别开盖',
  '谁拿茶壶当头盔戴走了',
];
/** Seconds between two messages. */
const CHAT_INTERVAL = 60;

const talk = ofWorld('guildTalk', { next: 0, last: 0, speaker: '' as string | number });

export const feature: Feature = {
  lives(resident) {
    const { world } = resident;
    const state = talk(world);
    const guild = guildIdOf(resident);
    const isHeard = guild && world.online.some((one) => guildIdOf(one) === guild);
    const isTime = !world.isRecent(state.last, CHAT_INTERVAL) && state.speaker !== resident.id;
    if (!isHeard || !isTime) return false;
    say(resident, ChatDefine.ChatDefine_Guild, { szChatMsg: lines[state.next]! });
    Object.assign(state, {
      next: (state.next + 1) % lines.length,
      last: world.now,
      speaker: resident.id,
    });
    return true;
  },
};
