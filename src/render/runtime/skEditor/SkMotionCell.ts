/** A motion in the skill editor, with its length in ms. */

import { Box } from '#engine';

export interface Motion {
  name: string;
  time: number;
}

export class SkMotionCell extends Box {
  protected override showData({ name, time }: Motion) {
    this.fillChildren({ labName: name, labTime: `${time}` });
  }
}
