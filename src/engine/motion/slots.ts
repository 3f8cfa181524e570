/**
 * Creates the parts of skeletons so that they inherit the node's blend mode unless their file sets
 * one.
 */

import { MeshSimple, Sprite, Texture } from 'pixi.js';
import {
  type Armature,
  BaseObject,
  PixiFactory,
  PixiSlot,
  type SlotData,
} from 'pixi-dragonbones-runtime';

class BlendingSlot extends PixiSlot {
  /** The library ignores the blend mode of meshes. "add" is the only one that files use. */
  protected override _updateBlendMode() {
    this._display.blendMode = this._blendMode ? 'add' : 'inherit';
  }

  /** Skips parts that have faded out, which would be drawn otherwise. */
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
