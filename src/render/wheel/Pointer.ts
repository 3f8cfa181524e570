/** The hand of a wheel: two rounds, on to half a round before its place, and slowly into that. */

import { Ease, type Handler, handler, type Node, Tween } from '#engine';

/** In degrees: one of the eight fields, and how far from its edges the hand stops. */
const FIELD = 45;
const MARGIN = 9;

const ROUNDS = { turn: 720, ms: 720 };
const MS_A_DEGREE = 1.5;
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
      this.turn(way % 360, MS_A_DEGREE * (way % 360), Ease.linear, () =>
        this.turn(LAST.turn, LAST.ms, Ease.quadOut, () => this.arrived.run()),
      ),
    );
  }

  /** Stops where it is. */
  rest() {
    Tween.clearAll(this.hand);
    this.hand.rotation %= 360;
  }

  private turn(by: number, ms: number, ease: Ease, next: () => void) {
    const done = handler(this, next);
    Tween.to(this.hand, { rotation: this.hand.rotation + by }, ms, { ease, done });
  }
}
