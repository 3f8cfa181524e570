/** Treasure hunts: the three maps. */

import { type MoodName, many, place, type Recipes } from '#art';

const maps: Record<string, MoodName> = { arcadia: 'jade', luoyang: 'day', luoyangcity: 'dusk' };

export default {
  ...many('', Object.keys(maps), (name) =>
    place(maps[name]!, { width: 700, height: 420, horizon: 0.6, houses: [[0.4, { width: 150, floors: 2 }]] }),
  ),
} satisfies Recipes;
