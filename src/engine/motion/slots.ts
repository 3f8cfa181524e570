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
  /** The library's own gives meshes no way at all, and files know no other than this one. */
  protected override _updateBlendMode() {
    this._display.blendMode = this._blendMode ? 'add' : 'inherit';
  }

  /** What has faded out would still take its time to draw. */
  protected override _updateColor() {
    super._updateColor();
    this._display.renderable = this._display.alpha > 0;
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
