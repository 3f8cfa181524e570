/** Combat power on a plate; the child "num" contains the number. */

import { Box, type Label } from '#engine';

export class ScoreBox extends Box {
  set cp(score: number) {
    this.getChildByName<Label>('num')!.text = String(score);
  }
}
