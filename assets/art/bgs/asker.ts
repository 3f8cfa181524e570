/** 云川, who stands in small windows and asks. */

import { moved, picture, type Recipes, shine } from '#art';
import { heroOnStage } from '#art/heroes/index';
import { townspeople } from '../../avatars/heroes/townspeople';

export default {
  'asker.webp': picture(188, 300, shine(92, 130, 92, '#ffd98a', '90') + moved(92, 344, heroOnStage(townspeople[1903]!()), 0.78)),
} satisfies Recipes;
