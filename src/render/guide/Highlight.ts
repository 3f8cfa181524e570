/** Raises controls of a panel above a dark overlay, and restores them later. */

import { Image, type Node } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';

const ABOVE_PANELS = 100;

export class Highlight {
  readonly cover = new Image('ui/guide/veil.png');
  private readonly places: { node: Node; parent: Node; at: number; x: number; y: number }[];

  constructor(controls: readonly Node[]) {
    const { m_TpLay: layer } = RenderMgr;
    this.cover.zOrder = ABOVE_PANELS;
    this.cover.size(layer.width, layer.height);
    // The cover takes the taps itself, so they don't reach the panels beneath it.
    this.cover.mouseEnabled = true;
    layer.addChild(this.cover);
    this.places = controls.map((node) => {
      const parent = node.parent!;
      const place = { node, parent, at: parent.childIndex(node), x: node.x, y: node.y };
      // Converted while the node is still in its old parent, because its x and y are relative to
      // that parent. With an unscaled parent at (50, 200) in the layer, a node at (10, 20) goes to
      // (60, 220) on the cover and so stays in place on the screen.
      const { x, y } = layer.globalToLocal(parent.localToGlobal({ x: node.x, y: node.y }));
      this.cover.addChild(node);
      node.pos(x, y);
      node.mouseEnabled = false;
      return place;
    });
  }

  end() {
    for (const { node, parent, at, x, y } of this.places) {
      parent.addChildAt(node, at);
      node.pos(x, y);
      node.mouseEnabled = true;
    }
    this.cover.removeSelf();
  }
}
