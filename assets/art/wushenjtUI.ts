/** The war god's sacrifices: one for each class, as a sign and as the label of its tab. */

import { label, type Recipes, sign } from '#art';

export default {
  img_jsta: sign('checked-shield', 120, 'blue'),
  img_jstzhan: sign('battle-axe', 120, 'red'),
  img_jsfa: sign('wizard-staff', 120, 'purple'),
  img_jstfu: sign('health-normal', 120, 'green'),
  tx_jsta: label('坦克', 30),
  tx_jszhan: label('战士', 30),
  tx_jsfa: label('法师', 30),
  tx_jsfu: label('辅助', 30),
} satisfies Recipes;
