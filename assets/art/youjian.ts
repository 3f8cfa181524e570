/** Mail: read and unread. */

import { type Recipes, sign } from '#art';

export default {
  yidu: sign('envelope', 76, 'grey'),
  weidu: sign('envelope', 76, 'gold'),
} satisfies Recipes;
