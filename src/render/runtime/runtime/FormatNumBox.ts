/** A slot of a line-up: taken, free or closed. */

import { Box, type Point, Tween } from '#engine';
import type { Placed } from '../../card/formation/Draft';
import type { MgrFormation } from '../../card/MgrFormation';
import type { FormatModelBox } from './FormatModelBox';

/** A placed hero with the editor, or whether the formation excludes the slot. */
export type Place = Standing | { ban: boolean };
export type Standing = Placed & { man: MgrFormation };

const STONE = 'ui/yingxiongbuzhen1/stone.png';
const LIT_STONE = 'ui/yingxiongbuzhen1/stone_lit.png';
const SHINE_MS = 120;

export class FormatNumBox extends Box {
  private brightness = 0;

  private get model(): FormatModelBox {
    return this.getChildByName('model')!;
  }

  protected override showData(place: Place) {
    const isClosed = 'ban' in place && place.ban;
    this.fillChildren({
      ban: { visible: isClosed },
      stone: { visible: !isClosed, skin: 'ban' in place ? STONE : LIT_STONE },
      labPos: { visible: 'ban' in place && !isClosed },
    });
    this.model.dataSource = place;
  }

  /** Whether a stage position is on the stone or directly above it. */
  acceptDrop(point: Point): boolean {
    const area = this.model.getChildByName('boxDragProxy')!;
    const { x, y } = area.globalToLocal(point);
    return x >= 0 && y >= 0 && x < area.width && y < area.height;
  }

  /** Mirrors the figure with a scale of -1. */
  refreshModel(scaleX: number) {
    this.model.getChildByName('model')!.scaleX = scaleX;
  }

  /** Sets the brightness of the stone, from 0 to 1. */
  shine(brightness: number) {
    if (brightness === this.brightness) return;
    this.brightness = brightness;
    const light = this.getChildByName('light')!;
    Tween.clearAll(light);
    Tween.to(light, { alpha: brightness }, SHINE_MS);
  }
}
