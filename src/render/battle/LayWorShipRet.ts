/** Rewards of a worship. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { Settlement } from './Settlement';

/**
 * Shows experience and items on the shared settlement screen, but hides the time box after the
 * base class has drawn.
 */
export class LayWorShipRet extends Settlement {
  GoOpen(oldLevel: number, oldExp: number, addExp: number, items: readonly EntityItem[]) {
    this.open({ oldLevel, oldExp, addExp, items });
  }

  override Draw() {
    super.Draw();
    this.uiView!.boxtime.visible = false;
  }
}
