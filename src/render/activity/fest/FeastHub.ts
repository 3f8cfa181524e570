/** Base of the windows of festivals: all of their pages have the face of the feast that is on. */

import { type Activity, activities } from '#logic/entity/activities';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Face, ManagerActFrame } from '../ManagerActFrame';
import { type Feast, feastAt } from './feasts';

/** Pictures that fit one season. Other tables may bring a festival with pictures of its own. */
export const SEASONAL = /^(?:lanterns|spring)(_\w+)?\.jpg$/;

export abstract class FeastHub extends ManagerActFrame {
  /** The feast of its last day, so that it stays the same until the end. */
  protected get celebrated(): Feast {
    return feastAt((activities.group(this.MainID[0]!)?.endtime ?? serverSeconds()) - DAY);
  }
  override faceOf(activity: Activity): Face {
    const { name, desc, picRes } = activity;
    const seasonal = SEASONAL.exec(picRes);
    if (!seasonal) return super.faceOf(activity);
    const { name: title, picture, stages = 'lanterns', texts } = this.celebrated;
    const [, stage] = seasonal;
    return {
      name: title,
      desc: texts[name] ?? desc,
      picRes: stage ? `${stages}${stage}.jpg` : picture,
    };
  }
}
