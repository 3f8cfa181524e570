/**
 * The hand of a wheel. It makes two full turns, then continues to half a turn before its goal, and
 * slows down on the rest.
 */

import { Ease, type Handler, handler, type Node, Tween } from '#engine';

/** Angle of one of the eight fields, and minimum distance from its edges, in degrees. */
const FIELD = 45;
const MARGIN = 9;

const ROUNDS = { turn: 720, ms: 720 };
const MS_PER_DEGREE = 1.5;
const LAST = { turn: 180, ms: 540 };

export class Pointer {
  constructor(
    private readonly hand: Node,
    private readonly arrived: Handler,
  ) {}

  turnTo(field: number) {
    this.rest();
    const goal = FIELD * field + MARGIN + Math.random() * (FIELD - 2 * MARGIN);
    const way = ((goal - LAST.turn - this.hand.rotation) % 360) + 360;
    this.turn(ROUNDS.turn, ROUNDS.ms, Ease.linear, () =>
      this.turn(way % 360, MS_PER_DEGREE * (way % 360), Ease.linear, () =>
        this.turn(LAST.turn, LAST.ms, Ease.quadOut, () => this.arrived.run()),
      ),
    );
  }

  /** Stops the hand at its current position. */
  rest() {
    Tween.clearAll(this.hand);
    this.hand.rotation %= 360;
  }

  private turn(by: number, ms: number, ease: Ease, next: () => void) {
    const done = handler(this, next);
    Tween.to(this.hand, { rotation: this.hand.rotation + by }, ms, { ease, done });
  }
}
