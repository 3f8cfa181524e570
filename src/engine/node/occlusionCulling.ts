/** Occlusion culling: skips everything behind an opaque picture that fills the screen. */

import type { Node } from './node';
import { beside } from './stageSnapshot';

/** Scaled sizes are inexact. */
const TOLERANCE = 0.01;

export class OcclusionCulling {
  /** Opaque pictures on the stage that may fill it. */
  readonly pictures = new Set<Node>();
  private covered = new Set<Node>();

  /** Must be called before each rendering of the stage. */
  hide(stage: Node) {
    const covers = [...this.pictures].filter((picture) => fills(picture, stage));
    const covered = new Set(covers.flatMap((cover) => beside(cover, 'before')));
    for (const node of this.covered) if (!covered.has(node)) node.isCovered = false;
    for (const node of covered) node.isCovered = true;
    this.covered = covered;
  }
}

function fills(picture: Node, { width, height }: Node): boolean {
  if (!picture.isOpaque) return false;
  const begin = picture.globalToLocal({ x: 0, y: 0 });
  const end = picture.globalToLocal({ x: width, y: height });
  return (
    Math.min(begin.x, begin.y) > -TOLERANCE &&
    end.x < picture.width + TOLERANCE &&
    end.y < picture.height + TOLERANCE
  );
}
