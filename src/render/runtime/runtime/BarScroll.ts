/**
 * A row that has more than its width holds: golden arrows lead on to both sides, with a red dot when something waits
 * there. Its children are the panel "area" and the arrows "next" and "previous", each with a "dot".
 */

import { Box, Image, List, mainTimer, type Node, type Panel, Tab } from '#engine';
import { BindLSTip } from '../../scrollHints';

const DOT = 'ui/baseImg/tip.png';
/** Dots come and go without telling the row. */
const LOOK_MS = 500;

/** The arrows are slim: a finger reaches them in all of the bar's height, and a little beside them. */
const FINGER = { x: -10, y: -22, width: 60, height: 116 };

export class BarScroll extends Box {
  created() {
    const [next, previous] = ['next', 'previous'].map((name) => this.getChildByName(name)!);
    BindLSTip(this.area, next, previous);
    next.on('click', this, this.turn, [1]);
    previous.on('click', this, this.turn, [-1]);
    for (const arrow of [next, previous]) arrow.hitArea = FINGER;
    mainTimer.loop(LOOK_MS, this, this.showDots);
  }

  private get area(): Panel {
    return this.getChildByName<Panel>('area')!;
  }

  /** Brings a place into view. */
  reveal(x: number, width: number) {
    const { scrollBar, width: inView } = this.area;
    scrollBar.value = Math.min(Math.max(scrollBar.value, x + width - inView), x);
  }

  private turn(way: number) {
    const { scrollBar, width } = this.area;
    scrollBar.value += way * width;
  }

  private showDots() {
    if (!this.displayed) return;
    const { area } = this;
    const left = area.scrollBar.value;
    const middles = area.children.flatMap((child) =>
      itemsOf(child)
        .filter(hasDot)
        .map(({ x, width }) => x + width / 2 + (isGroup(child) ? child.x : 0)),
    );
    this.dotOf('next').visible = middles.some((x) => x > left + area.width);
    this.dotOf('previous').visible = middles.some((x) => x < left);
  }

  private dotOf(arrow: string): Node {
    return this.getChildByName(arrow)!.getChildByName('dot')!;
  }
}

const isGroup = (child: Node) => child instanceof Tab || child instanceof List;

function itemsOf(child: Node): readonly Node[] {
  if (child instanceof Tab) return child.items;
  return child instanceof List ? child.cells : [child];
}

const hasDot = (item: Node) =>
  item.visible &&
  item.children.some((child) => child instanceof Image && child.visible && child.skin === DOT);
