/**
 * A scrolling row with golden arrows on both sides, which have a red dot if there is one further
 * on. Its children are the panel "area" and the arrows "next" and "previous", each with a "dot".
 */

import { Box, Image, List, mainTimer, type Node, type Panel, Tab } from '#engine';
import { BindLSTip } from '../../scrollHints';

const DOT = 'ui/baseImg/tip.png';
/** Interval for checking dots, which change without notifying the row, in ms. */
const CHECK_INTERVAL_MS = 500;

/** The arrows are slim, so their tap area covers the bar's height and some space beside them. */
const TAP_AREA = { x: -10, y: -22, width: 60, height: 116 };

export class BarScroll extends Box {
  created() {
    const [next, previous] = ['next', 'previous'].map((name) => this.getChildByName(name)!);
    BindLSTip(this.area, next, previous);
    next.on('click', this, this.turn, [1]);
    previous.on('click', this, this.turn, [-1]);
    for (const arrow of [next, previous]) Object.assign(arrow, { hitArea: TAP_AREA, isFree: true });
    mainTimer.loop(CHECK_INTERVAL_MS, this, this.showDots);
  }

  private get area(): Panel {
    return this.getChildByName<Panel>('area')!;
  }

  /** Scrolls an item into view. */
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
