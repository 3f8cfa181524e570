/**
 * The picture of a page that may end early: it comes down as far as what lies on the paper leaves room, and the rows of a
 * list take a part of that room, too, so that no paper stays bare. Whoever stands in it grows with it.
 */

import { Box, List, mainTimer, type Node, stage } from '#engine';
import { RowSpread } from './RowSpread';
import type { GrowingScene } from './sceneGrowth';

/** The screen for which pages are drawn, and the bar at its foot. */
const USUAL = 1334;
const BAR = 116;
/** Left free above the bar, or above what keeps to the lower edge. */
const AIR = 18;
/** So much higher than the scene its picture is. */
const RISE = 420;
/** Of the free height the rows get so much before the picture does. */
const OF_ROWS = 0.35;
/** What keeps to the lower edge and is narrower, such as an arrow, takes no room. */
const FOOT_WIDTH = 600;

export class SharingScene extends Box implements GrowingScene {
  /** How much of the usual screen lies below its edge. */
  below = 0;
  /** Only the picture takes what is free. */
  rowsStay = false;
  /** How far it has come down. */
  higher = 0;
  /** As long as the page is open the edge only rises: its tabs stay below the finger. */
  private lowest = RISE;
  /** The one on the paper that goes down to the lower edge. */
  private list: List | undefined;
  private rows: RowSpread | undefined;

  protected override displayChanged(displayed: boolean) {
    super.displayChanged(displayed);
    for (const part of [stage, ...this.paper.children]) part.off('resize', this);
    this.list?.content.off('resize', this);
    if (!displayed) return;
    this.findList();
    for (const part of this.paper.children) part.on('resize', this, this.shareLater);
    this.list?.content.on('resize', this, this.shareRows);
    stage.on('resize', this, this.shareAnew);
    this.shareAnew();
  }
  private shareAnew() {
    this.lowest = RISE;
    this.placePaper();
    this.shareLater();
  }

  /** What lies on the paper. */
  private get paper(): Box {
    let node: Node = this;
    while (!('boxWhole' in node)) node = node.parent!;
    return node.boxWhole as Box;
  }

  private findList() {
    if (this.list) return;
    this.list = this.paper.children.find((part) => part instanceof List && isStretched(part)) as
      | List
      | undefined;
    if (this.list) this.rows = new RowSpread(this.list);
  }

  /** At once: features let rows slide to their places as soon as they are there. */
  private shareRows() {
    const { content, grid } = this.list!;
    // Its width is told before its height.
    if (content.height === grid.sizeOf(grid.lines).height) this.share();
  }
  private shareLater() {
    mainTimer.callLater(this, this.share);
  }
  private share() {
    const { list, rows } = this;
    if (!this.displayed || (list && !list.array.length)) return;
    const free = Math.max(0, rows ? rows.free + this.higher : this.belowAll);
    const most = rows && !this.rowsStay ? rows.most : 0;
    this.lowest = Math.min(this.lowest, Math.round(free - Math.min(most, free * OF_ROWS)));
    this.comeDown();
    if (most > 0) rows!.spread(Math.min(1, (free - this.lowest) / most));
  }

  /** What a page without such a list leaves free. */
  private get belowAll(): number {
    const parts = this.paper.children.filter(({ visible }) => visible);
    if (parts.some(isStretched)) return 0;
    const [low, high] = [parts.filter(isLow), parts.filter((part) => !isLow(part))];
    const feet = low.filter(({ width }) => width >= FOOT_WIDTH).map(({ y }) => y + this.higher);
    const ends = Math.max(...high.map(({ y, height }) => y + height));
    return Math.min(stage.height - BAR, ...feet) - AIR - ends;
  }

  private comeDown() {
    if (this.lowest === this.higher) return;
    this.higher = this.lowest;
    this.paper.top = this.higher;
    this.height = USUAL + this.higher;
    this.placePaper();
  }

  /** From the edge down to the bar. */
  private placePaper() {
    const paper = this.getChildByName('paper')!;
    paper.y = this.height - this.below;
    paper.height = stage.height - paper.y;
  }
}

const isStretched = ({ top, bottom }: Node) => top !== undefined && bottom !== undefined;
const isLow = ({ top, bottom }: Node) => top === undefined && bottom !== undefined;
