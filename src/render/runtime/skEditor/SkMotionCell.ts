/** An animation in the skill editor, with its length in ms. */

import { Box } from '#engine';

export interface Motion {
  name: string;
  time: number;
}

export class SkMotionCell extends Box {
  protected override showData(motion: Motion | null) {
    this.fillChildren({ labName: motion?.name ?? '', labTime: `${motion?.time ?? ''}` });
  }
}
