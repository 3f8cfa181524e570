/**
 * A lantern for a task beyond ten stars. It is lit when the task is done, and the next one is
 * highlighted.
 */

import { classOf } from '#classes';
import { Box } from '#engine';
import type { RiseTask } from '#logic/entity/rise';
import { StrUtils } from '#utils/StrUtils';

export interface Lantern {
  taskTpl: RiseTask | undefined;
  /** Index of the lantern, and number of tasks done. */
  index: number;
  cur: number;
  /** Whether this is the next task. */
  isCur: boolean;
  /** Id and level of the skill that the task unlocks. */
  art?: readonly [number, number] | undefined;
}

const UNLIT_ALPHA = 0.55;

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
    // Lanterns that teach a skill have another colour.
    const teaches = !!art || !StrUtils.isEmpty(taskTpl?.optBuff ?? '');
    this.fillChildren({
      icon: {
        skin: `ui/hero/${teaches ? 'lamp_jade' : 'lamp'}.png`,
        gray: !burns,
        alpha: burns || isCur ? 1 : UNLIT_ALPHA,
      },
      labName: taskTpl?.name ?? '',
      select: { visible: isCur },
    });
  }

  private explain() {
    if (this.lantern?.taskTpl) classOf('TipsRise').getMe().open(this.lantern);
  }
}
