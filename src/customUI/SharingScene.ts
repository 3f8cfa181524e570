/**
 * The picture at the top of a page. If the content below is short, the picture extends downwards
 * and the rows of a list spread out, so that no empty paper remains. Characters in it grow
 * accordingly.
 */

import { Box, List, mainTimer, type Node, stage } from '#engine';
import { RowSpread } from './RowSpread';
import type { GrowingScene } from './sceneGrowth';

/** The standard screen height, and the height of the bottom bar. */
const USUAL = 1334;
const BAR = 116;
/** Minimum gap above the bar, or above content anchored to the bottom. */
const MIN_GAP = 18;
/** Maximum extension of the picture. */
const RISE = 420;
/** Fraction of the free height that the rows get before the picture does. */
const ROWS_SHARE = 0.35;
/** Narrower content anchored to the bottom, such as arrows, is ignored. */
const FOOT_WIDTH = 600;

export class SharingScene extends Box implements GrowingScene {
  /** How much of the standard screen is below the picture. */
  below = 0;
  /** Whether rows keep their height, so that the picture gets all free space. */
  rowsStay = false;
  /** Current extension of the picture. */
  higher = 0;
  /** While the page is open the edge only moves up, so that tabs stay below the finger. */
  private lowest = RISE;
  /** The list on the paper that extends to the bottom. */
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

  /** The content below the picture, which follows the scene. */
  private get paper(): Box {
    let scene: Node = this;
    while (scene.parent!.children.at(-1) === scene) scene = scene.parent!;
    const { children } = scene.parent!;
    return children[children.indexOf(scene) + 1] as Box;
  }

  private findList() {
    if (this.list) return;
    this.list = this.paper.children.find((part) => part instanceof List && isStretched(part)) as
      | List
      | undefined;
    if (this.list) this.rows = new RowSpread(this.list);
  }

  /** Immediately, as features animate rows as soon as they exist. */
  private shareRows() {
    const { content, grid } = this.list!;
    // The width changes first; wait for the height.
    if (content.height === grid.sizeOf(grid.lines).height) this.share();
  }
  private shareLater() {
    mainTimer.callLater(this, this.share);
  }
  private share() {
    const { list, rows } = this;
    if (!this.displayed || (list && !list.array.length)) return;
    const free = Math.max(0, rows ? rows.free + this.higher : this.belowAll);
    const maxSpread = rows && !this.rowsStay ? rows.max : 0;
    this.lowest = Math.min(this.lowest, Math.round(free - Math.min(maxSpread, free * ROWS_SHARE)));
    this.comeDown();
    if (maxSpread > 0) rows!.spread(Math.min(1, (free - this.lowest) / maxSpread));
  }

  /** Free height on a page without such a list. */
  private get belowAll(): number {
    const parts = this.paper.children.filter(({ visible }) => visible);
    if (parts.some(isStretched)) return 0;
    const [low, high] = [parts.filter(isLow), parts.filter((part) => !isLow(part))];
    const feet = low.filter(({ width }) => width >= FOOT_WIDTH).map(({ y }) => y + this.higher);
    const ends = Math.max(...high.map(({ y, height }) => y + height));
    return Math.min(stage.height - BAR, ...feet) - MIN_GAP - ends;
  }

  private comeDown() {
    if (this.lowest === this.higher) return;
    this.paper.top! += this.lowest - this.higher;
    this.higher = this.lowest;
    this.height = USUAL + this.higher;
    this.placePaper();
  }

  /** Extends the paper from the edge to the bar. */
  private placePaper() {
    const paper = this.getChildByName('paper')!;
    paper.y = this.height - this.below;
    paper.height = stage.height - paper.y;
  }
}

const isStretched = ({ top, bottom }: Node) => top !== undefined && bottom !== undefined;
const isLow = ({ top, bottom }: Node) => top === undefined && bottom !== undefined;
