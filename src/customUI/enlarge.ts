/** Makes a cell larger than its scene has it, and keeps it sharp: letters and icons are made larger, not stretched. */

import { Box, Label, type Node } from '#engine';

export function enlarge<T extends Node>(cell: T, by: number): T {
  refine(cell, by);
  return cell.scale(cell.scaleX * by, cell.scaleY * by);
}

function refine(node: Node, by: number) {
  for (const part of node.children) refine(part, by);
  const isLabel = node instanceof Label;
  // An icon comes later, and fills its box.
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
