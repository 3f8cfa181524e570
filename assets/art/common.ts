/** Large pictures for moments that many screens share. */

import { burst, place, type Recipes } from '#art';
import bgs from './bgs';

export default {
  'dl_di2.jpg': bgs['dl_di2.jpg'],
  'bg_zhaohuan1.jpg': place('purple', { height: 1624, seed: 8 }),
  'bg_light.jpg': burst('gold', 750, 1624),
} satisfies Recipes;
