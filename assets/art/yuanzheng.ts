/** The expedition: a landscape and a plate for each quality of a route. */

import { type MoodName, many, place, qualities, type Recipes, range, ribbon } from '#art';

const moods: MoodName[] = ['day', 'jade', 'dusk', 'purple', 'fire'];

export default {
  ...many('img_pinzhi*.jpg', range(1, 5), (quality) =>
    place(moods[quality - 1]!, { width: 640, height: 220, horizon: 0.74, seed: quality }),
  ),
  ...many(
    'img_pinzhi',
    range(1, 5).map((quality) => quality * 11),
    (twice) => ribbon(qualities[twice / 11 - 1], 240, 52),
  ),
} satisfies Recipes;
