/** Scale of characters in a scene, which grows with the scene's height up to a limit. */

import { type Node, stage } from '#engine';

const USUAL = 1334;
/** Additional height at which the maximum is reached. */
const MAX_EXTRA_HEIGHT = 290;
export const MAX_GROWTH = 0.3;

/** A scene whose height depends on more than the screen. */
export interface GrowingScene extends Node {
  readonly higher: number;
}

/** Returns the node whose "resize" reports changes of the scene's height. */
export function sceneAround(node: Node): Node | GrowingScene {
  let around: Node | null = node.parent;
  while (around && !('higher' in around)) around = around.parent;
  return around ?? stage;
}

export function growthIn(scene: Node | GrowingScene): number {
  const higher = 'higher' in scene ? scene.higher : stage.height - USUAL;
  return 1 + MAX_GROWTH * Math.min(1, Math.max(0, higher / MAX_EXTRA_HEIGHT));
}
