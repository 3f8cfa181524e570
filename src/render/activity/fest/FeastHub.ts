/** Base of the windows of festivals: all of their pages have the face of the feast that is on. */

import { type Activity, activities } from '#logic/entity/activities';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Face, ManagerActFrame } from '../ManagerActFrame';
import { feastAt } from './feasts';

export abstract class FeastHub extends ManagerActFrame {
  override faceOf({ type, name, desc, picRes }: Activity): Face {
    // It stays the same until the window closes.
    const lastDay = (activities.group(type)?.endtime ?? serverSeconds()) - DAY;
    const { name: title, picture, stages = 'lanterns', texts } = feastAt(lastDay);
    const [stage] = /_(pass|summon)\.jpg/.exec(picRes) ?? [];
    return {
      name: title,
      desc: texts[name] ?? desc,
      picRes: stage ? `${stages}${stage}` : picture,
    };
  }
}
