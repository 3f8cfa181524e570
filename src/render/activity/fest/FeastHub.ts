/** Base of the windows of festivals: all of their pages have the face of the feast that is on. */

import { type Activity, activities } from '#logic/entity/activities';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { type Face, ManagerActFrame } from '../ManagerActFrame';
import { feastAt } from './feasts';

const PASS = '战令';
const PASS_PICTURE = 'lanterns_pass.jpg';

export abstract class FeastHub extends ManagerActFrame {
  override faceOf({ type, name, desc }: Activity): Face {
    // It stays the same until the window closes.
    const lastDay = (activities.group(type)?.endtime ?? serverSeconds()) - DAY;
    const { name: title, picture, passPicture = PASS_PICTURE, texts } = feastAt(lastDay);
    const picRes = name === PASS ? passPicture : picture;
    return { name: title, desc: texts[name] ?? desc, picRes };
  }
}
