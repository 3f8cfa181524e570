/** Circular progress bar in the shape of a dragon: `dragon.value = 0.4`. */

import { Box, type Image } from '#engine';

const PARTS = 8;

export class DragonRing extends Box {
  private _value = 0;

  get value(): number {
    return this._value;
  }
  /** From 0 to 1. */
  set value(share: number) {
    this._value = Math.max(0, Math.min(1, share || 0));
    for (let part = 0; part < PARTS; part++) {
      const gold = this.getChildByName<Image>(`gold${part}`);
      if (gold) gold.visible = part < Math.floor(this._value * PARTS + 0.01);
    }
  }
}
