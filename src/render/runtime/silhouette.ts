/** Figures of well-known heroes as dark shapes, for places that nobody has taken yet. */

import type { Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';

const MODELS = [101650, 104650, 100150];
const LOOK = { tint: '#120c2c', alpha: 0.5 };

export function silhouette(place: number, height: number): Node {
  const figure = FeatureUtils.getFigure(MODELS[place % MODELS.length]!, height);
  return Object.assign(figure, LOOK);
}
