/** Selects tap targets: those that were used least often come first. */

import { type Node, type Point, stage } from '#engine';
import { allIn, nodeAt, pathOf } from '../shot/nodes';

export interface Target {
  node: Node;
  at: Point;
}

/** Number of random candidates per choice. */
const CHOICE = 20;
/** Buttons that close a panel are used only after the others were tapped this many times. */
const BEFORE_LEAVING = 4;

/** Includes text fields and tabs. */
const isButton = ({ name }: Node) => /btn|input|^item\d/i.test(name);
const isOnScreen = ({ x, y }: Point) => x > 0 && y > 0 && x < stage.width && y < stage.height;
const targetIn = (node: Node, across: number, down: number): Target => ({
  node,
  at: node.localToGlobal({ x: across * node.width, y: down * node.height }),
});

/** Records taps and their results. */
export class Trail {
  private readonly taps = new Map<string, number>();
  /** Names of buttons that close panels. */
  private readonly exits = new Set<string>();
  /** The tap that opened each panel, as the same question can have different meanings. */
  private readonly ways = new Map<string, string>();
  private last = '';
  private lastNode: Node = stage;

  /** Returns the best of several random targets. */
  target(random: () => number): Target {
    const all = allIn(stage, ({ name, width, height }) => !!name && width > 0 && height > 0);
    // Most nodes have no function, so half of the candidates are buttons.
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

  /** Called when the last tap has closed a panel. */
  left() {
    this.exits.add(this.lastNode.name);
  }

  /** Called with the names of all open panels. */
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
    // Only the last step, or every path would count as new.
    const [way = ''] = (this.ways.get(panel) ?? '').split(' < ');
    return `${path} < ${way}`;
  }
}
