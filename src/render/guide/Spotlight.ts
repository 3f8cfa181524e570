/** Dark overlay with a hole around the tutorial's target. Follows the target and reports taps. */

import { Box, Emitter, Image, mainTimer, type Node, Shape, stage, takesTaps } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';

/** Size of the picture with the hole, and the clear share of it. Scaled up for large targets. */
const HOLE = 440;
const CLEAR = 0.66;
/** Matches the edge of that picture. */
const NIGHT = { fill: '#0e0b22', alpha: 0.6 };
/** Interval in ms for checking whether something covers the target. */
const LOOK_MS = 250;
const ABOVE_PANELS = 100;
/** Lighter for optional steps, in which everything else can be tapped too. */
const FREE_ALPHA = 0.5;

/** Aligned to physical pixels, because gaps between the pieces would be visible. */
const crisp = (at: number) => Math.round(at * stage.resolution) / stage.resolution;

/** x, y, width and height of the areas around a rectangle. */
type Area = [x: number, y: number, width: number, height: number];
function around([x, y, width, height]: Area, all: { width: number; height: number }): Area[] {
  return [
    [0, 0, all.width, y],
    [0, y + height, all.width, all.height - y - height],
    [0, y, x, height],
    [x + width, y, all.width - x - width, height],
  ];
}

export class Spotlight extends Emitter<{ beside: []; target: [] }> {
  target: Node | undefined;
  private readonly mark = new Box();
  private readonly hole = new Image('ui/guide/hole.png');
  private readonly dark = [0, 1, 2, 3].map(() => new Shape().rect(0, 0, 1, 1, NIGHT));
  private readonly shields = [0, 1, 2, 3].map(() => new Box());
  /** Placed above the target while something else would receive its taps. */
  private readonly lid = new Box();

  created() {
    this.mark.zOrder = ABOVE_PANELS;
    this.mark.mouseThrough = true;
    for (const part of [this.hole, ...this.dark, ...this.shields, this.lid])
      this.mark.addChild(part);
    for (const part of [this.hole, ...this.dark]) part.mouseEnabled = false;
    for (const shield of this.shields) shield.on('click', this, this.emit, ['beside']);
    this.lid.on('click', this, this.emit, ['target']);
  }

  light(target: Node, isForced: boolean) {
    this.target = target;
    this.mark.alpha = isForced ? 1 : FREE_ALPHA;
    this.mark.mouseEnabled = isForced;
    this.mark.visible = true;
    RenderMgr.m_TpLay.addChild(this.mark);
    mainTimer.loopFrame(1, this, this.follow);
    mainTimer.loop(LOOK_MS, this, this.closeLid);
    this.follow();
    this.closeLid();
  }
  private closeLid() {
    const { target, lid } = this;
    lid.visible = false;
    lid.visible = !!target?.displayed && !takesTaps(target);
  }

  /**
   * Only hidden, not removed: otherwise its picture would be unloaded and missing at first the next
   * time.
   */
  darken() {
    this.target = undefined;
    mainTimer.clearAll(this);
    this.mark.visible = false;
  }

  private follow() {
    const { target } = this;
    if (!target?.displayed) return;
    const layer = RenderMgr.m_TpLay;
    const corner = layer.globalToLocal(target.localToGlobal({ x: 0, y: 0 }));
    const end = layer.globalToLocal(target.localToGlobal({ x: target.width, y: target.height }));
    const [x, y] = [Math.floor(corner.x), Math.floor(corner.y)];
    const [width, height] = [Math.ceil(end.x - x), Math.ceil(end.y - y)];
    this.mark.size(layer.width, layer.height);
    const side = Math.max(HOLE, Math.hypot(width, height) / CLEAR);
    const middle: Area = [
      crisp(x + width / 2 - side / 2),
      crisp(y + height / 2 - side / 2),
      crisp(side),
      crisp(side),
    ];
    this.hole.pos(middle[0], middle[1]).size(middle[2], middle[3]);
    around(middle, layer).forEach(([x, y, width, height], at) => {
      this.dark[at]!.pos(x, y).scale(Math.max(0, width), Math.max(0, height));
    });
    this.lid.pos(x, y).size(width, height);
    around([x, y, width, height], layer).forEach(([x, y, width, height], at) => {
      this.shields[at]!.pos(x, y).size(Math.max(0, width), Math.max(0, height));
    });
  }
}
