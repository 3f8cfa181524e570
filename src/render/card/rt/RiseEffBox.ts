/** A lantern on the way beyond ten stars: it burns when its task is done, and a light calls to the next one. */

import { classOf } from '#classes';
import { Box } from '#engine';
import type { RiseTask } from '#logic/entity/rise';
import { StrUtils } from '#utils/StrUtils';

export interface Lantern {
  taskTpl: RiseTask | undefined;
  /** Its place, and how many tasks are done. */
  index: number;
  cur: number;
  /** Its task is the next one. */
  isCur: boolean;
  /** What the hero can cast as soon as it burns: an id and a level. */
  art?: readonly [number, number] | undefined;
}

const DARK = 0.55;

export class RiseEffBox extends Box {
  private lantern: Lantern | null = null;

  created() {
    this.on('click', this, this.explain);
  }

  protected override showData(lantern: Lantern | null) {
    this.lantern = lantern;
    if (!lantern) return;
    const { taskTpl, index, cur, isCur, art } = lantern;
    const burns = !taskTpl || cur > index;
    // Those that teach a skill have another colour.
    const teaches = !!art || !StrUtils.isEmpty(taskTpl?.optBuff ?? '');
    this.fillChildren({
      icon: {
        skin: `ui/hero/${teaches ? 'lamp_jade' : 'lamp'}.png`,
        gray: !burns,
        alpha: burns || isCur ? 1 : DARK,
      },
      labName: taskTpl?.name ?? '',
      select: { visible: isCur },
    });
  }

  private explain() {
    if (this.lantern?.taskTpl) classOf('TipsRise').getMe().open(this.lantern);
  }
}
