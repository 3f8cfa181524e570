/** Base of the windows of festivals: all of their pages have the face of the feast that is on. */

import { type Activity, activities } from '#logic/entity/activities';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Face, ManagerActFrame } from '../ManagerActFrame';
import { feastAt } from './feasts';

/** Pictures that fit one season. Other tables may bring a festival with pictures of its own. */
const SEASONAL = /^(?:lanterns|spring)(_\w+)?\.jpg$/;

export abstract class FeastHub extends ManagerActFrame {
  override faceOf(activity: Activity): Face {
    const { type, name, desc, picRes } = activity;
    const seasonal = SEASONAL.exec(picRes);
    if (!seasonal) return super.faceOf(activity);
    // It stays the same until the window closes.
    const lastDay = (activities.group(type)?.endtime ?? serverSeconds()) - DAY;
    const { name: title, picture, stages = 'lanterns', texts } = feastAt(lastDay);
    const [, stage] = seasonal;
    return {
      name: title,
      desc: texts[name] ?? desc,
      picRes: stage ? `${stages}${stage}.jpg` : picture,
    };
  }
}
