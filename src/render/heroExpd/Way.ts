/**
 * Draws the expedition's path: rows of pillars, trails to the available places, and the player's
 * hero.
 */

import { create, Ease, handler, Image, type PointerInput, stage, Tween } from '#engine';
import { YZTypeDef } from '#enmu/YZTypeDef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { LEFT_OUT } from '#logic/entity/expedition';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { stExpeditionCustomData } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';
import type { RTYZLvCell } from '../runtime/yuanzheng/RTYZLvCell';
import type { ShownPlace } from '../runtime/yuanzheng/RTYZStage';
import type { MgrYZ } from './MgrYZ';

const { YD_Mob, YD_JY, YD_Boss } = YZTypeDef;

const WIDE = 750;
const STEP = 250;
/** Space below the lowest row and above the highest. */
const BELOW = 280;
const ABOVE = 460;
/** Vertical position of the feet within a cell. */
const FEET = 160;
/** Screen position of the row to choose from. */
const IN_VIEW = 806;
const GLIDE_MS = 300;
const HOP_MS = 500;
const VIEW_MS = 600;
const TALL = 150;
const DOTS = 8;

/** Names of places and opponents by type. Normal opponents only show their power. */
const WORDS: Record<number, number | string> = {
  3: '货摊',
  4: 101931,
  5: 101932,
  6: '酒馆',
  8: '锦囊',
  9: '下一层',
};
/**
 * The keys also serve as the test for a fight: `shown` and `boardOf` ask whether a type is in this
 * table, whatever its title. A new kind of opponent therefore needs an entry.
 */
const TITLES: Record<number, string> = { [YD_Mob]: '', [YD_JY]: '精英', [YD_Boss]: '首领' };

/** Models of opponents and bosses. */
const usual = ['100950', '101250', '102950', '103450', '101050', '100750', '101750', '102150'];
const bosses = ['105750', '106050', '105950'];

/**
 * Rows are counted from the bottom of the picture, so every vertical position depends on its
 * height, which `draw` must set first. The path itself stays in the manager; kept here are just
 * the drawn model and the hero's last position, to tell a hop from a new start.
 */
export class Way {
  private hero = '';
  /** The hero's current floor and place, as a key. */
  private stands = '';

  constructor(private readonly man: MgrYZ) {}

  private get view(): Views['yuanzheng'] {
    // Looked up on each use, because the manager creates its Way as a field, before the page has
    // been laid out.
    return this.man.uiView!;
  }

  // ---- the picture that is dragged --------------------------------------------------------------

  bind() {
    const { imgbg } = this.view;
    imgbg.on('press', this, this.take);
  }
  private take(input: PointerInput) {
    const { imgbg } = this.view;
    // Stops a running scroll, which would otherwise compete with the drag for the picture's
    // position.
    Tween.clearAll(imgbg);
    // The part of the picture that doesn't fit on the screen. With a height of 1740 and a screen
    // of 1200, y may go from -540 to 0. `draw` never makes the picture lower than the screen, so
    // this isn't negative.
    const room = this.high - this.screen;
    const area = { x: 0, y: -room, width: 0, height: room };
    input.drag(imgbg, { area, inertia: true, backTime: GLIDE_MS });
  }
  private get screen(): number {
    return this.view.boxStages.height || stage.height;
  }
  private get high(): number {
    return this.view.imgbg.height;
  }

  // ---- rows -------------------------------------------------------------------------------------

  draw() {
    const { rows } = this;
    const { imgbg, listStages, labFloor } = this.view;
    labFloor.text = LT(100297) + this.man.info!.nIndex + LT(100709);
    // Five rows need 280 + 460 + 4 * 250 = 1740. This comes before all positions below, since
    // feetOf measures from this height.
    imgbg.height = Math.max(this.screen, BELOW + ABOVE + (rows.length - 1) * STEP);
    listStages.height = rows.length * STEP + 100;
    // Puts the top of the list one cell's foot height above the highest row's feet. With five rows
    // these are at 460, so the list begins at 300.
    listStages.y = this.feetOf(rows.length - 1) - FEET;
    // The lowest row is the last in the list.
    listStages.array = rows
      .map((row, at) => row.map((place, pos) => this.shown(place, at, pos)))
      .reverse();
    this.drawHero();
    this.drawTrails();
    if (this.man.isFirst) this.dropAll();
  }
  private get rows(): readonly stExpeditionCustomData[][] {
    return this.man.info!.Layers.map(({ info }) => info);
  }

  private feetOf(row: number): number {
    return this.high - BELOW - row * STEP;
  }
  private middleOf(row: number, pos: number): number {
    // The width is shared equally and each place stands in the middle of its part: three places
    // are at 125, 375 and 625. A missing or empty row counts as one place, at 375.
    return (WIDE / (this.rows[row]?.length || 1)) * (pos + 0.5);
  }

  private shown(place: stExpeditionCustomData, row: number, pos: number): ShownPlace {
    // A place that was left out carries its former type in nParm, so its model can still be shown.
    const type = place.nType === LEFT_OUT ? place.nParm : place.nType;
    const isFight = type in TITLES;
    const figures = type === YD_Boss ? bosses : usual;
    // Computed from row, position and floor instead of drawn at random, so a redraw shows the same
    // model. Row 2, position 1 on floor 1 give 14, which is index 6 of the eight usual models or
    // index 2 of the three bosses.
    const look = row * 5 + pos * 3 + this.man.info!.nIndex;
    return {
      thing: type in WORDS ? `place${type}` : undefined,
      figure: isFight ? figures[look % figures.length] : undefined,
      board: boardOf(place),
      isElite: place.nType === YD_JY || place.nType === YD_Boss,
      state: this.stateOf(place, row),
      tapped: handler(this.man, this.man.visit, [row, pos]),
    };
  }
  private stateOf({ nType, nState }: stExpeditionCustomData, row: number): ShownPlace['state'] {
    // Comes first, as a left-out place is passed whatever else it reports. For the rest, with the
    // player in row 2, unfinished places are open up to row 3 and far from row 4.
    if (nType === LEFT_OUT) return 'passed';
    if (nState) return 'done';
    return row > this.man.curLev + 1 ? 'far' : 'open';
  }

  // ---- the hero ---------------------------------------------------------------------------------

  private drawHero() {
    const { boxModel } = this.view;
    const leader = CardUtils.getCard(GlobalData.data.LeaderID);
    // The figure is rebuilt when the leader's model has changed, not on each message.
    if (leader && this.hero !== leader.ModelUI) {
      this.hero = leader.ModelUI;
      boxModel.removeChildren();
      boxModel.addChild(FeatureUtils.getFigure(leader, TALL));
    }
    const { curLev: row, curPos: pos, info } = this.man;
    const { nState } = this.rows[row]?.[pos] ?? {};
    // The hero waits beside an unfinished place.
    const goal = { x: this.middleOf(row, pos) + (nState ? 0 : 60), y: this.feetOf(row) };
    const stands = `${info!.nIndex}:${row}:${pos}`;
    // The key begins with the floor. From 1:2:0 to 1:3:1 the hero hops; from floor 1 to floor 2,
    // or on a first draw, he is placed directly, as a hop between two floors would make no sense.
    const isMoving = this.stands.split(':')[0] === `${info!.nIndex}` && !this.man.isFirst;
    Tween.clearAll(boxModel);
    // The key doesn't contain the place's state, so when a place is finished the hero steps the 60
    // pixels to its middle without a hop.
    if (isMoving && this.stands !== stands)
      Tween.to(boxModel, goal, HOP_MS, { ease: Ease.cubicOut });
    else boxModel.pos(goal.x, goal.y);
    this.stands = stands;
    this.look(isMoving);
  }

  /** Scrolls to the row to choose from. */
  private look(isGliding: boolean) {
    const { imgbg } = this.view;
    const next = Math.min(this.rows.length - 1, this.man.curLev + 1);
    // With a screen of 1200 and five rows, a hero in row 0 gets row 1, whose feet are at 1210, so
    // y is 806 - 1210 = -404. The limits keep the picture's edges outside the screen: near the
    // top, 806 - 460 = 346 becomes 0.
    const y = Math.min(0, Math.max(this.screen - this.high, IN_VIEW - this.feetOf(next)));
    if (isGliding) Tween.to(imgbg, { y }, VIEW_MS);
    else imgbg.pos(0, y);
  }

  // ---- trails -----------------------------------------------------------------------------------

  private drawTrails() {
    const { boxTrail } = this.view;
    const { curLev: row, curPos: pos } = this.man;
    boxTrail.removeChildren();
    for (const [to] of (this.rows[row + 1] ?? []).entries()) {
      if (this.man.ChkCanMoveTo(row + 1, to))
        this.drawTrail(row, this.middleOf(row, pos), this.middleOf(row + 1, to));
    }
  }
  /** Draws a curve from the hero's feet to the sign of the next place. */
  private drawTrail(row: number, from: number, to: number) {
    // From 30 above the hero's feet to 84 below the next row's feet. Smaller values are higher on
    // the screen, so the difference is negative.
    const [low, high] = [this.feetOf(row) - 30, this.feetOf(row + 1) + 84];
    const { boxTrail } = this.view;
    const way = Math.sign(to - from);
    // Starts at 1, so no dot covers the hero's feet. At the last step the share is 1, which puts
    // the arrow exactly at the target.
    for (let i = 1; i <= DOTS; i++) {
      const isLast = i === DOTS;
      const share = i / DOTS;
      const picture = create(Image);
      picture.skin = `ui/yuanzheng/${isLast ? 'arrow' : 'trail'}.png`;
      picture.anchorX = picture.anchorY = 0.5;
      // Sideways first, then up.
      const across = way ? 1 - (1 - share) ** 2 : 0;
      // Halfway along, a sideways trail has covered 0.75 of the width but about 0.22 of the
      // height. A place straight ahead gets an even, straight line.
      const up = way ? share ** 2.2 : share;
      picture.pos(from + way * 46 * (1 - share) + (to - from) * across, low + (high - low) * up);
      boxTrail.addChild(picture);
    }
  }

  /** Drops all models onto their pillars, nearest row first. */
  private dropAll() {
    const cells = this.view.listStages.cells as unknown as readonly RTYZLvCell[];
    // The list holds the highest row first, so it is reversed to count from the nearest. Places
    // without a model are removed before numbering, so they leave no gaps in the order.
    const places = [...cells].reverse().flatMap(({ stages }) => stages);
    for (const [order, place] of places.filter(({ onStage }) => onStage).entries())
      place.dropModel(order);
  }
}

/**
 * Uses the unchanged type, unlike the model: nParm is the power of an opponent, but the former
 * type of a left-out place, which must not be shown as power.
 */
function boardOf({ nType, nParm }: stExpeditionCustomData): string {
  const text = WORDS[nType] ?? TITLES[nType];
  const might = nType in TITLES ? StrUtils.ToPower(nParm) : '';
  return (text ? LT(text) : '') + might;
}
