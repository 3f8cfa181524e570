/** News of a guild for its members. */

import type { Feature, World } from '../../feature';
import { type Guild, guildOf } from '../../guilds';

const MAX_NEWS = 20;

export function tellNews(world: World, guild: Guild, text: string) {
  // Newest entry first, so the slice drops the oldest once there are more than 20. Nothing is sent
  // here; members get the list by asking with '6.54'.
  guild.news = [{ time: world.now, text }, ...guild.news].slice(0, MAX_NEWS);
}

export const feature: Feature = {
  requests: {
    '6.54'(player) {
      const news = guildOf(player)?.news ?? [];
      player.send('6.50', { msg: news.map(({ time, text }) => ({ time, szMSG: text })) });
    },
  },
};
