/** A day of the month, with its gift and a lantern for each claim. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { DayBox } from './DayBox';

interface SignDay {
  day: string;
  item: EntityItem;
  /** Number of claims, at most three. */
  taken: number;
  canTake: boolean;
}

const TIMES = 3;

export class SignInBox extends DayBox<SignDay> {
  protected override showData(data: SignDay | null) {
    super.showData(data);
    if (!data) return;
    const { day, taken, canTake } = data;
    const isDone = taken === TIMES;
    this.fillChildren({
      day,
      ctn: { gray: isDone, mouseEnabled: isDone },
      ground: { skin: `ui/baseImg/row${taken && !canTake ? '_pale' : ''}.png` },
      LEDborder: { visible: canTake, alpha: 1 },
      tip: { visible: canTake },
      had: { visible: taken > 0 && !isDone && !canTake },
      state1: { visible: isDone },
    });
    for (let time = 0; time < TIMES; time++) {
      this.fillChildren({ [`lamp${time}`]: { tint: time < taken ? '#e0342c' : '#c9b48c' } });
    }
  }
}
