/**
 * A lord on his page and in his celebration: a grey statue until he wakes. He stands on the node's
 * 0, 0 and is cut off there, because his hands come up from below.
 */

import { Box, handler, mainTimer } from '#engine';
import { isAwake, type LordRow } from '#logic/entity/lords';
import { AniSK } from '../../eff/animate/AniSK';
import { EffUtils } from '../../eff/EffUtils';

/** Leaves room for the light around him when he wakes. */
const SIZE = { width: 1500, height: 1500 };
const BLEND_MS = 160;

export class LordFigure extends Box {
  private readonly body = this.addChild(new AniSK());
  private row: LordRow | undefined;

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

  show(row: LordRow, lord: Parameters<typeof isAwake>[0]) {
    const isStatue = !isAwake(lord);
    const isSame = row.relicID === this.row?.relicID;
    this.row = row;
    // With a new grade, he stays as he was until his new drawing has loaded.
    if (isSame) EffUtils.preload(row.idelmodel, 'effect', handler(this, this.draw, [row]));
    else this.draw(row);
    this.gray = isStatue;
    this.body.play(isStatue ? 'statue' : 'idle', true, false);
  }
  private draw(row: LordRow) {
    if (row === this.row) this.body.resID = row.idelmodel;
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
