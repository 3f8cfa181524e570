/** Finds nodes on the stage as somebody who looks at it names them. */

import { type Node, type Point, stage } from '#engine';
import { hitTest, isInside } from '../../src/engine/input/hitTest';

/**
 * A node by its name or the text that it shows; "panel/btnGo" lies within another one, and of several "btnGo:2" is the
 * second as one reads. Without a number it is the one on top, of those that aren't scrolled out of sight.
 */
export function findNode(target: string): Node | undefined {
  // Names of scenes can have a "/" of their own.
  const whole = allIn(stage, ({ name }) => name === target).at(-1);
  if (whole) return whole;
  return target.split('/').reduce<Node | undefined>((within, part) => {
    if (!within) return undefined;
    const [, name = part, place] = /^(.+):(\d+)$/.exec(part) ?? [];
    const found = allIn(within, (node) => node.name === name);
    const all = found.length ? found : allIn(within, (node) => textOf(node).includes(name));
    if (place) return all.sort(asOneReads)[Number(place) - 1];
    return all.findLast((node) => !cutBy(node)) ?? all.at(-1);
  }, stage);
}

/** The list or panel in which it lies outside of what can be seen. */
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

/** Where a finger reaches a node, or why it doesn't. */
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

/** What a finger hits at a place. */
export const nodeAt = (at: Point) => hitTest(stage, at);

function coverOf(node: Node): Node | undefined {
  const hit = nodeAt(middleOf(node));
  const isAround = (one: Node | undefined, other: Node | undefined): boolean =>
    !!other && (one === other || isAround(one, other.parent ?? undefined));
  // A text or picture is tapped through the control around it, or through its neighbours there.
  const whole = node.isPassive && node.parent ? node.parent : node;
  return isAround(whole, hit) || isAround(hit, node) ? undefined : hit;
}

/** The node's names from the stage on. */
export function pathOf(node: Node): string {
  const name = node.name || node.constructor.name;
  return node.parent && node.parent !== stage ? `${pathOf(node.parent)}/${name}` : name;
}

/** The names of all that can be seen, for complaints. */
export function namesIn(node: Node): string {
  return [...new Set(allIn(node, ({ name }) => !!name).map(({ name }) => name))].join(' ');
}

/** Visible nodes, what lies on top last. */
export function allIn(node: Node, isWanted: (node: Node) => boolean): Node[] {
  const found = node.children
    .filter((child) => child.visible && child.alpha > 0)
    .flatMap((child) => [...(isWanted(child) ? [child] : []), ...allIn(child, isWanted)]);
  return found;
}

/** Buttons are known by their labels. */
function textOf(node: Node): string {
  const { text, label } = node as { text?: unknown; label?: unknown };
  return [text, label].filter((one) => typeof one === 'string').join();
}

function asOneReads(one: Node, other: Node): number {
  const [a, b] = [middleOf(one), middleOf(other)];
  return Math.abs(a.y - b.y) > 10 ? a.y - b.y : a.x - b.x;
}
