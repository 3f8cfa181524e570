/** A plate with a combat power, written in its child "num". */

import { Box, type Label } from '#engine';

export class ScoreBox extends Box {
  set cp(score: number) {
    this.getChildByName<Label>('num')!.text = String(score);
  }
}
