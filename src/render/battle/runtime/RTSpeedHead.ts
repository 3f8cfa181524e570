/** A fighter's head in the turn order. */

import { LazyImage } from '#customUI/LazyImage';
import { Box, Image } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { RecordRole } from '#logic/data/RecordRole';
import { resPath } from '#logic/loader/resTypes';
import { headPicture } from '../field/names';

/**
 * Layers a head picture under a frame in a fixed square, and swaps both skins when another fighter
 * is shown.
 */
const SIZE = 92;
const EDGE = 6;

export class RTSpeedHead extends Box {
  cret: RecordCret | undefined;
  /** Disappears because the fighter has fallen. */
  isLeaving = false;
  private readonly head = this.addChild(new LazyImage());
  private readonly kuang = this.addChild(new Image());

  constructor() {
    super();
    this.size(SIZE, SIZE);
    // The anchor is the centre, so x and y name the middle of the head.
    this.anchorX = this.anchorY = 0.5;
    // The margin on both sides leaves 92 - 2 * 6 = 80 for the picture, inside the frame.
    this.head.pos(EDGE, EDGE).size(SIZE - 2 * EDGE, SIZE - 2 * EDGE);
    this.kuang.size(SIZE, SIZE);
  }

  showFighter(cret: RecordCret) {
    this.cret = cret;
    this.head.skin = headPicture(cret.templateId);
    // The frame tells a `RecordRole` from other fighters.
    const frame = cret instanceof RecordRole ? 'img_kuang1.png' : 'img_kuang2.png';
    this.kuang.skin = resPath('uiAtlasClip', 'zhandou', frame);
  }

  setHeadGray(isGray: boolean) {
    this.gray = isGray;
  }
}
