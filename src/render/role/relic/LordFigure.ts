/**
 * A lord on his page and in his celebration: a grey statue until he wakes. He stands on the node's
 * 0, 0 and is cut off there, because his hands come up from below.
 */

import { Box, mainTimer } from '#engine';
import { isAwake, type LordRow } from '#logic/entity/lords';
import { AniSK } from '../../eff/animate/AniSK';

const SIZE = { width: 750, height: 740 };
const BLEND_MS = 160;

export class LordFigure extends Box {
  private readonly body = this.addChild(new AniSK());

  constructor() {
    super();
    const { width, height } = SIZE;
    this.clip = { x: -width / 2, y: -height, width, height };
    this.body.clock = mainTimer;
    this.body.crossing = BLEND_MS;
    this.body._stopDestroy = false;
    this.body.on('stopped', this, this.rest);
  }

  get isStatue(): boolean {
    return this.gray;
  }

  show({ idelmodel }: LordRow, lord: Parameters<typeof isAwake>[0]) {
    const isStatue = !isAwake(lord);
    this.body.resID = idelmodel;
    this.gray = isStatue;
    this.body.play(isStatue ? 'statue' : 'idle', true, false);
  }

  /** Gets his colours and casts once. */
  wake() {
    this.gray = false;
    this.body.play('cast', false);
  }
  private rest() {
    this.body.play('idle');
  }
}
