/** Builds the parts of a skeleton so that they blend like the node, unless their file gives them a way of their own. */

import { MeshSimple, Sprite, Texture } from 'pixi.js';
import {
  type Armature,
  BaseObject,
  PixiFactory,
  PixiSlot,
  type SlotData,
} from 'pixi-dragonbones-runtime';

class BlendingSlot extends PixiSlot {
  protected override _updateBlendMode() {
    super._updateBlendMode();
    if (!this._blendMode) this._display.blendMode = 'inherit';
  }
}

export class SkeletonFactory extends PixiFactory {
  constructor() {
    super(null, false);
  }

  protected override _buildSlot(_: unknown, data: SlotData, armature: Armature) {
    const slot = BaseObject.borrowObject(BlendingSlot);
    const empty = { texture: Texture.EMPTY };
    slot.init(data, armature, new Sprite(empty), new MeshSimple(empty as never));
    return slot;
  }
}
