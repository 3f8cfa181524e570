/** The war god's sacrifices: one for each class, as a sign and as the label of its tab. */

import { type Recipes, sign } from '#art';

export default {
  img_jsta: sign('checked-shield', 120, 'blue'),
  img_jstzhan: sign('battle-axe', 120, 'red'),
  img_jsfa: sign('wizard-staff', 120, 'purple'),
  img_jstfu: sign('health-normal', 120, 'green'),
} satisfies Recipes;
