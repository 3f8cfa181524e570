/** The activities of the dice event, by ascending id: the board, its chests, and tasks. */

import { ActivityDefine } from '#enmu/hddef';
import { activities } from '#logic/entity/activities';

export function diceParts() {
  const [, chests, ...tasks] = activities.of(ActivityDefine.AD_Shake);
  return { chests, tasks };
}
