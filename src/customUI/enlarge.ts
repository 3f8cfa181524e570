/**
 * Enlarges a cell without blurring it: texts and icons are rendered at the new size instead of
 * being scaled.
 */

import { Box, Label, type Node } from '#engine';

export function enlarge<T extends Node>(cell: T, by: number): T {
  refine(cell, by);
  return cell.scale(cell.scaleX * by, cell.scaleY * by);
}

function refine(node: Node, by: number) {
  for (const part of node.children) refine(part, by);
  const isLabel = node instanceof Label;
  // Placeholder for an icon that is loaded later and fills its box.
  const isEmpty = node instanceof Box && !node.children.length;
  if (!isLabel && !isEmpty) return;
  const { width, height, hasSetWidth, hasSetHeight } = node;
  if (hasSetWidth) node.width = width * by;
  if (hasSetHeight) node.height = height * by;
  node.scale(node.scaleX / by, node.scaleY / by);
  if (!isLabel) return;
  node.fontSize *= by;
  node.stroke *= by;
}
