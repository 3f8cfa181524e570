/** Small text with an arrow beside a control. Hidden while a tutorial is running. */

import { Box, create, Image, Label, mainTimer, type Node, Tween } from '#engine';

/** Directions from the control: below, left, above, right. */
const ways = [
  { x: 0, y: 1, turn: 180 },
  { x: -1, y: 0, turn: -90 },
  { x: 0, y: -1, turn: 0 },
  { x: 1, y: 0, turn: 90 },
] as const;

const WIDEST = 229;
const MARGIN = 18;
const BOB = 10;
const BOB_MS = 500;
const POINTER = { width: 32, height: 20 };

export class TipBB extends Box {
  private static me: TipBB | undefined;
  private readonly ground = new Image('ui/baseImg/row.png');
  private readonly pointer = new Image('ui/guide/pointer.png');
  private readonly words = new Label();

  static getMe(): TipBB {
    TipBB.me ??= create(TipBB);
    return TipBB.me;
  }

  created() {
    this.mouseEnabled = false;
    this.pointer.size(POINTER.width, POINTER.height);
    this.pointer.anchorX = 0.5;
    this.pointer.anchorY = 0;
    Object.assign(this.words, { color: '#8f4404', fontSize: 24, bold: true, wordWrap: true });
    this.words.pos(MARGIN, MARGIN);
    for (const part of [this.ground, this.pointer, this.words]) this.addChild(part);
  }

  /** `direction` is an index of `ways`. `bob` adds a small animation. */
  tip(layer: Node, target: Node, text: string, direction: number, bob = true, x = 0, y = 0) {
    if (!target.displayed) return;
    mainTimer.clear(this, this.closeTip);
    const way = ways[direction]!;
    layer.addChild(this);
    this.write(text);
    const { width, height } = this;
    this.anchorX = (1 - way.x) / 2;
    this.anchorY = (1 - way.y) / 2;
    this.pointer.pos(width * this.anchorX, height * this.anchorY);
    this.pointer.rotation = way.turn;
    const point = layer.globalToLocal(
      target.localToGlobal({
        x: target.width / 2 + way.x * (target.width / 2 + POINTER.height),
        y: target.height / 2 + way.y * (target.height / 2 + POINTER.height),
      }),
    );
    // Shift it inwards at the screen's edge, with the arrow still on the target.
    const beyond = Math.max(0, point.x + x + width * (1 - this.anchorX) - layer.width);
    this.pointer.x += beyond;
    this.pos(point.x + x - beyond, point.y + y);
    Tween.clearAll(this);
    if (bob) Tween.from(this, { y: this.y + BOB * way.y }, BOB_MS);
  }

  /** For hints that cover other buttons. */
  closeAfter(ms: number) {
    mainTimer.once(ms, this, this.closeTip);
  }
  closeTip() {
    mainTimer.clear(this, this.closeTip);
    Tween.clearAll(this);
    this.removeSelf();
  }

  private write(text: string) {
    const { words, ground } = this;
    words.width = Number.NaN;
    words.text = text;
    words.width = Math.min(words.width, WIDEST);
    this.size(words.width + 2 * MARGIN, words.height + 2 * MARGIN);
    ground.size(this.width, this.height);
  }
}
