/** What all events share until they have a face of their own: the cat waves below paper lamps. */

import { feast, moon, moved, paints, paperLamp, type Recipes } from '#art';
import { cat } from './mall';

export default {
  'events.jpg': feast({
    sky: ['#22124c', '#5c2070', '#c8405c'],
    behind: moon(0, 0, 158, '#ffd08a'),
    hung: [paperLamp(22), paperLamp(26, paints.gold), paperLamp(22), paperLamp(26, paints.gold)],
    host: moved(0, 6, cat, 2.1),
  }),
} satisfies Recipes;
