/** A ship moving between two islands, with a stream of arrows that shows its destination. */

import { Box, create, Ease, handler, Image, mainTimer, type Point, Pool, Tween } from '#engine';
import { EffUtils } from '../../../eff/EffUtils';

const SHIP = 11371;
const SHIP_SIZE = 0.72;
/** Radius of the ship's animation in pixels, for culling. */
const SHIP_REACH = 200;
const PARKED = { ship: 'clanFightShip', arrow: 'clanFightArrowImg' };

/** Delay of the first arrow, and distances between ship and arrows. */
const FIRST_MS = 300;
const AHEAD = 25;
const APART = 50;
/** Speed of the arrows in px/ms, in addition to twice the ship's speed. */
const FLOW = 0.1;
/** Rotates the arrow's picture to its direction. */
const TURN = 270 / Math.PI;
const GLIDE_MS = 200;

export class Voyage {
  private readonly ship = Pool.take(PARKED.ship, makeShip);
  /**
   * The arrows stand still on this node, which moves by one arrow and jumps back: one tween for all
   * of them.
   */
  private readonly trail = new Box();
  private arrow = '';
  /** Positions of the first and last arrow, counted from the destination. */
  private foremost = Number.POSITIVE_INFINITY;
  private hindmost = 0;
  private from: Point = { x: 0, y: 0 };
  private to: Point = { x: 0, y: 0 };
  private arrives = 0;

  constructor(
    layer: Box,
    /** Called when the ship has arrived. */
    private readonly done: () => void,
  ) {
    layer.addChild(this.trail);
    layer.addChild(this.ship);
  }

  /** Starts a voyage with this share of the distance behind it. */
  sail(from: Point, to: Point, share: number, ms: number, isOurs: boolean) {
    this.arrow = `ui/clan_war/arrow${isOurs ? 'Green' : 'Red'}.png`;
    this.to = to;
    this.from = between(from, to, share);
    Tween.clearAll(this.ship);
    this.ship.pos(this.from.x, this.from.y);
    this.ship.scale(to.x < this.from.x ? -SHIP_SIZE : SHIP_SIZE, SHIP_SIZE);
    this.fly(ms);
  }

  /** Moves ahead because the march was shortened. */
  hurry(share: number, ms: number) {
    this.from = between(this.from, this.to, share);
    Tween.clearAll(this.ship);
    const done = handler(this, this.fly, [Math.max(0, ms - GLIDE_MS)]);
    Tween.to(this.ship, { ...this.from }, GLIDE_MS, { done });
  }

  end() {
    this.clearTrail();
    this.trail.destroy();
    Tween.clearAll(this.ship);
    this.ship.removeSelf();
    Pool.give(PARKED.ship, this.ship);
  }

  private fly(ms: number) {
    this.arrives = mainTimer.now + ms;
    this.clearTrail();
    mainTimer.once(FIRST_MS, this, this.flow);
    const done = handler(this, this.done);
    Tween.to(this.ship, { ...this.to }, ms, { ease: Ease.linear, done });
  }

  /** Advances the stream by one arrow: adds one at the ship, and removes those it has reached. */
  private flow() {
    const { ship, to, trail } = this;
    if (!trail.displayed) return;
    const way = Math.hypot(to.x - ship.x, to.y - ship.y);
    const last = Math.floor((way - AHEAD) / APART);
    for (; this.hindmost > last && trail.children.length; this.hindmost--) {
      this.park(trail.children[0] as Image);
    }
    this.hindmost = last;
    if (last < 1) return;
    this.foremost = Math.max(1, Math.min(this.foremost - 1, last));
    while (trail.children.length <= last - this.foremost) {
      this.addArrow(last - trail.children.length, way);
    }
    trail.pos(0, 0);
    const left = this.arrives - mainTimer.now;
    const speed = FLOW + (left > 0 ? (2 * way) / left : 0);
    const x = ((to.x - ship.x) * APART) / way;
    const y = ((to.y - ship.y) * APART) / way;
    const done = handler(this, this.flow);
    Tween.to(trail, { x, y }, APART / speed, { ease: Ease.linear, done });
  }

  private addArrow(place: number, way: number) {
    const { ship, to } = this;
    const arrow = Pool.take(PARKED.arrow, makeArrow);
    const point = between(to, ship, (place * APART) / way);
    arrow.skin = this.arrow;
    arrow.pos(point.x, point.y);
    arrow.rotation = (Math.atan2(to.y - ship.y, to.x - ship.x) * 180) / Math.PI + TURN;
    this.trail.addChild(arrow);
  }

  private clearTrail() {
    mainTimer.clear(this, this.flow);
    Tween.clearAll(this.trail);
    for (const arrow of [...this.trail.children] as Image[]) this.park(arrow);
    this.foremost = Number.POSITIVE_INFINITY;
    this.hindmost = 0;
  }
  private park(arrow: Image) {
    arrow.removeSelf();
    Pool.give(PARKED.arrow, arrow);
  }

  /** Empties the object pool when the map closes. */
  static forgetParked() {
    for (const name of Object.values(PARKED)) Pool.clear(name);
  }
}

function makeShip() {
  const ship = new Box();
  EffUtils.playSkEffect(ship, SHIP, 'texiao', true, 0, false, false, 'shipAni').reach = SHIP_REACH;
  return ship;
}

function makeArrow() {
  const arrow = create(Image);
  arrow.anchorX = arrow.anchorY = 0.5;
  return arrow;
}

const between = (from: Point, to: Point, share: number): Point => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
});
