/** Figures as dark shapes, behind a curtain or for somebody who isn't there yet. */

import type { Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';

/** Well-known heroes, for places that nobody has taken yet. */
export const STAND_INS = ['101650', '104650', '100150'] as const;

const NIGHT = { tint: '#120c2c', alpha: 0.5 };

export function silhouette(
  model: string,
  height: number,
  look: { tint: string; alpha?: number } = NIGHT,
): Node {
  return Object.assign(FeatureUtils.getFigure(model, height), look);
}
