/** What is worth a tap: first what nobody has tried on this way yet. */

import { type Node, type Point, stage } from '#engine';
import { allIn, nodeAt, pathOf } from '../shot/nodes';

export interface Target {
  node: Node;
  at: Point;
}

/** Among so many things chance finds the best one. */
const CHOICE = 20;
/** Whoever looks around leaves when he has tapped all else so often. */
const BEFORE_LEAVING = 4;

/** Fields to write in and tabs lead on as well. */
const isButton = ({ name }: Node) => /btn|input|^item\d/i.test(name);
const isOnScreen = ({ x, y }: Point) => x > 0 && y > 0 && x < stage.width && y < stage.height;
const targetIn = (node: Node, across: number, down: number): Target => ({
  node,
  at: node.localToGlobal({ x: across * node.width, y: down * node.height }),
});

/** Remembers what was tapped, and what came of it. */
export class Trail {
  private readonly taps = new Map<string, number>();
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
    this.last = this.nameOf(best.node);
    this.lastNode = best.node;
    this.taps.set(this.last, (this.taps.get(this.last) ?? 0) + 1);
    return best;
  }

  /** The last target has closed something. */
  left() {
    this.exits.add(this.lastNode.name);
  }

  /** Which panels are open now. */
  saw(panels: readonly string[]) {
    for (const panel of this.ways.keys()) if (!panels.includes(panel)) this.ways.delete(panel);
    for (const panel of panels) if (!this.ways.has(panel)) this.ways.set(panel, this.last);
  }

  private rankOf(node: Node): number {
    if (node === stage) return Number.POSITIVE_INFINITY;
    const name = this.nameOf(node);
    const times = this.taps.get(name) ?? 0;
    if (this.exits.has(node.name)) return times + BEFORE_LEAVING;
    return isButton(node) ? times : 3 * times + 2;
  }

  private nameOf(node: Node): string {
    const path = pathOf(node);
    const [, panel = ''] = path.split('/');
    // Only the last step counts, or every way would be new for ever.
    const [way = ''] = (this.ways.get(panel) ?? '').split(' < ');
    return `${path} < ${way}`;
  }
}
