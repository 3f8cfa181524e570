/**
 * A slot of the lucky box whose parcel turns over to show its content. Data:
 * `{ face: { dataSource: { parcel, icon, sign } } }`.
 */

import { Box, handler, Tween } from '#engine';

const TURN_MS = 100;

export class LuckyBoxCell extends Box {
  private get face(): Box {
    return this.getChildByName<Box>('face')!;
  }

  protected override showData(data: Record<string, unknown> | null) {
    Tween.clearAll(this.face);
    this.face.scaleX = 1;
    super.showData(data);
  }

  playEff() {
    Tween.to(this.face, { scaleX: 0 }, TURN_MS, { done: handler(this, this.unfold) });
  }
  private unfold() {
    this.face.getChildByName('parcel')!.visible = false;
    this.face.getChildByName('icon')!.visible = true;
    Tween.to(this.face, { scaleX: 1 }, TURN_MS);
  }
}
