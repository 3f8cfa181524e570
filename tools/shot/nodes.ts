/** Finds nodes on the stage by names or visible texts. */

import { type Node, type Point, stage } from '#engine';
import { hitTest, isInside } from '../../src/engine/input/hitTest';

/**
 * Finds a node by its name, by its text, or else by a part of its text. "panel/btnGo" is nested in
 * another node, and "btnGo:2" is the second one in reading order. Without a number it is the
 * topmost one that isn't scrolled out of the viewport.
 */
export function findNode(target: string): Node | undefined {
  // Scene names can contain a "/".
  const whole = allIn(stage, ({ name }) => name === target).at(-1);
  if (whole) return whole;
  return target.split('/').reduce<Node | undefined>((within, part) => {
    if (!within) return undefined;
    const [, name = part, place] = /^(.+):(\d+)$/.exec(part) ?? [];
    const all = matching(within, name);
    if (place) return all.sort(asOneReads)[Number(place) - 1];
    return all.findLast((node) => !cutBy(node)) ?? all.at(-1);
  }, stage);
}

function matching(within: Node, name: string): Node[] {
  const named = allIn(within, (node) => node.name === name);
  if (named.length) return named;
  const containing = allIn(within, (node) => textsOf(node).some((text) => text.includes(name)));
  const equal = containing.filter((node) => textsOf(node).includes(name));
  return equal.length ? equal : containing;
}

/** Returns the list or panel that clips the node away. */
function cutBy(node: Node): Node | undefined {
  const middle = middleOf(node);
  for (let around = node.parent; around; around = around.parent) {
    if (around.clip && !isInside(around.clip, around.globalToLocal(middle))) return around;
  }
  return undefined;
}

function middleOf(node: Node): Point {
  return node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
}

/** Returns the position at which a node can be tapped, or the reason why it can't. */
export function reach(target: string): { at: Point } | { why: string } {
  const node = findNode(target);
  if (!node) return { why: `no "${target}" on the stage; there are: ${namesIn(stage)}` };
  const list = cutBy(node);
  if (list) {
    const why = `"${target}" is scrolled out of sight in "${pathOf(list)}": pull there first, with --drag`;
    return { why };
  }
  const above = coverOf(node);
  if (above) return { why: `"${target}" lies under "${pathOf(above)}"` };
  return { at: middleOf(node) };
}

/** Returns the node that a tap hits. */
export const nodeAt = (at: Point) => hitTest(stage, at);

function coverOf(node: Node): Node | undefined {
  const hit = nodeAt(middleOf(node));
  const isAround = (one: Node | undefined, other: Node | undefined): boolean =>
    !!other && (one === other || isAround(one, other.parent ?? undefined));
  // Texts and pictures are tapped through the control around them.
  const whole = node.isPassive && node.parent ? node.parent : node;
  return isAround(whole, hit) || isAround(hit, node) ? undefined : hit;
}

/** The names of a node and its ancestors. */
export function pathOf(node: Node): string {
  const name = node.name || node.constructor.name;
  return node.parent && node.parent !== stage ? `${pathOf(node.parent)}/${name}` : name;
}

/** The names of all visible nodes, for error messages. */
export function namesIn(node: Node): string {
  return [...new Set(allIn(node, ({ name }) => !!name).map(({ name }) => name))].join(' ');
}

/** Visible nodes in drawing order. */
export function allIn(node: Node, isWanted: (node: Node) => boolean): Node[] {
  const found = node.children
    .filter((child) => child.visible && child.alpha > 0)
    .flatMap((child) => [...(isWanted(child) ? [child] : []), ...allIn(child, isWanted)]);
  return found;
}

/** Buttons can be found by their captions. */
function textsOf(node: Node): string[] {
  const { text, label } = node as { text?: unknown; label?: unknown };
  return [text, label].filter((one) => typeof one === 'string');
}

function asOneReads(one: Node, other: Node): number {
  const [a, b] = [middleOf(one), middleOf(other)];
  return Math.abs(a.y - b.y) > 10 ? a.y - b.y : a.x - b.x;
}
