/** What is worth a tap: first what nobody has tried on this way yet, and what asks for things that still have to go wrong. */

import { Box, CheckBox, List, type Node, type Point, stage } from '#engine';
import { allIn, nodeAt, pathOf } from '../shot/nodes';
import { requestsAround } from './askers';

export interface Target {
  node: Node;
  at: Point;
}

/** Among so many things chance finds the best one. */
const CHOICE = 20;
/** Whoever looks around leaves when he has tapped all else so often. */
const BEFORE_LEAVING = 4;
/** And this often he taps what may help, before he tries what can't. */
const BEFORE_REST = 3;

/** Fields to write in and tabs lead on as well. */
export const isButton = ({ name }: Node) => /btn|input|^item\d/i.test(name);
const isDisabled = (node: Node) => node instanceof Box && node.disabled;
const isOnScreen = ({ x, y }: Point) => x > 0 && y > 0 && x < stage.width && y < stage.height;
const isWithin = (node: Node | null | undefined, whole: Node): boolean =>
  !!node && (node === whole || isWithin(node.parent, whole));

const targetIn = (node: Node, across = 0.5, down = 0.5): Target => ({
  node,
  at: node.localToGlobal({ x: across * node.width, y: down * node.height }),
});

/** What can be chosen: the rows of lists, and boxes to tick. */
export function choices(): Target[] {
  const lists = allIn(stage, (node) => node instanceof List) as List[];
  const rows = lists.flatMap(({ cells }) => cells.filter(({ visible }) => visible));
  return [...rows, ...allIn(stage, (node) => node instanceof CheckBox)]
    .map((node) => targetIn(node))
    .filter(({ node, at }) => isOnScreen(at) && isWithin(nodeAt(at), node));
}

/** Buttons that can't be tapped now; a finger that hits what they lie on would reach them. */
export function greyButtons(): Target[] {
  return allIn(stage, (node) => isButton(node) && isDisabled(node))
    .map((node) => targetIn(node))
    .filter(({ node, at }) => isOnScreen(at) && isWithin(node, nodeAt(at) ?? node));
}

/** Remembers what was tapped, and what came of it. */
export class Trail {
  /** Requests that haven't gone wrong in every way yet. */
  untroubled: ReadonlySet<string> = new Set();
  /** Whether the last target could ask for one of them. */
  isPromising = false;

  private readonly taps = new Map<string, number>();
  /** What each thing asked for when it was last tapped. */
  private readonly asked = new Map<string, readonly string[]>();
  /** Names of what only closes a panel. */
  private readonly exits = new Set<string>();
  /** What led to each of the open panels: a question means something else after another button. */
  private readonly ways = new Map<string, string>();
  private last = '';
  private lastNode: Node = stage;

  /** Of some things that a finger reaches, the one that promises most. */
  target(random: () => number): Target {
    const all = allIn(stage, ({ name, width, height }) => !!name && width > 0 && height > 0);
    // Most of what can be seen does nothing.
    const buttons = all.filter(isButton);
    const some = Array.from({ length: CHOICE }, (_, place) => {
      const from = place % 2 && buttons.length ? buttons : all;
      const { at } = targetIn(from[Math.floor(random() * from.length)]!, random(), random());
      return { node: (isOnScreen(at) && nodeAt(at)) || stage, at };
    });
    const ranks = new Map(some.map((one) => [one, this.rankOf(one.node)]));
    const best = some.reduce((one, other) => (ranks.get(other)! < ranks.get(one)! ? other : one));
    this.isPromising = this.promises(best.node);
    this.last = this.nameOf(best.node);
    this.lastNode = best.node;
    this.taps.set(this.last, (this.taps.get(this.last) ?? 0) + 1);
    return best;
  }

  /** What the last target has asked for. */
  heard(requests: readonly string[]) {
    this.asked.set(this.last, requests);
    if (requests.length) this.exits.delete(this.lastNode.name);
  }
  /** The last target has closed something. */
  left() {
    if (!this.asked.get(this.last)?.length) this.exits.add(this.lastNode.name);
  }

  /** Which panels are open now. */
  saw(panels: readonly string[]) {
    for (const panel of this.ways.keys()) if (!panels.includes(panel)) this.ways.delete(panel);
    for (const panel of panels) if (!this.ways.has(panel)) this.ways.set(panel, this.last);
  }

  private rankOf(node: Node): number {
    if (node === stage) return Number.POSITIVE_INFINITY;
    const name = this.nameOf(node);
    if (this.asked.get(name)?.some((request) => this.untroubled.has(request))) return -1;
    const times = (this.taps.get(name) ?? 0) + (this.promises(node) ? 0 : BEFORE_REST);
    if (this.exits.has(node.name)) return times + BEFORE_LEAVING;
    return isButton(node) ? times : 3 * times + 2;
  }

  private promises(node: Node): boolean {
    return [...requestsAround(node)].some((request) => this.untroubled.has(request));
  }

  private nameOf(node: Node): string {
    const path = pathOf(node);
    const [, panel = ''] = path.split('/');
    // Only the last step counts, or every way would be new for ever.
    const [way = ''] = (this.ways.get(panel) ?? '').split(' < ');
    return `${path} < ${way}`;
  }
}
