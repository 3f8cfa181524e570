/**
 * One roll on the ring: the die tumbles until the server has answered, falls, and the player's
 * figure hops to the new cell. A tap lets it arrive immediately.
 */

import { Ease, handler, mainTimer, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FACES, ring } from '#logic/entity/adventure';
import type { Views } from '#views';

/** Feet of the figure within a cell, and where it stands if it covers nothing. */
const FEET = { x: 66, y: 84 };
const HOP_HEIGHT = 46;
const FALL_HEIGHT = 330;
/** Durations in ms. The die tumbles at least as long as it falls. */
const Ms = { face: 70, fall: 520, look: 420, hop: 230 } as const;

type View = Views['adventure'];

export class Walk {
  /** Whether a roll is pending or shown. */
  isBusy = false;
  private hasLanded = false;
  private at = 0;
  private goal: number | undefined;

  constructor(
    private readonly view: View,
    /** Called on each cell, the last one included. */
    private readonly reached: (at: number) => void,
    private readonly arrived: () => void,
  ) {}

  /** Whether the server hasn't said yet where the roll leads. */
  get isWaiting(): boolean {
    return this.isBusy && this.goal === undefined;
  }

  /** Puts the figure on a cell. */
  stand(at: number) {
    this.stop();
    this.at = at;
    const { x, y } = this.placeOf(at);
    this.view.boxMe.pos(x, y);
  }
  private placeOf(at: number) {
    const cell = this.view[`cell${at}` as 'cell0'];
    return { x: cell.x + FEET.x, y: cell.y + FEET.y };
  }

  // ---- the die ----------------------------------------------------------------------------------

  /** The die falls and tumbles on until `goTo`. */
  roll() {
    const { imgDie } = this.view;
    this.isBusy = true;
    this.hasLanded = false;
    this.goal = undefined;
    imgDie.visible = true;
    mainTimer.loop(Ms.face, this, this.tumble);
    const start = { y: imgDie.y - FALL_HEIGHT, rotation: -360 };
    Tween.from(imgDie, start, Ms.fall, { ease: Ease.bounceOut, done: handler(this, this.landed) });
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Dice);
  }
  private tumble() {
    const before = Number(/(\d)\.png$/.exec(this.view.imgDie.skin)?.[1] ?? 1);
    this.showFace((before % FACES) + 1);
  }
  private showFace(dots: number) {
    this.view.imgDie.skin = `ui/jixinggaozhao/${dots}.png`;
  }
  private landed() {
    this.hasLanded = true;
    this.showDots();
  }

  /** The server has said where the roll leads. */
  goTo(goal: number) {
    this.goal = goal;
    this.showDots();
  }
  private showDots() {
    if (!this.hasLanded || this.goal === undefined) return;
    mainTimer.clear(this, this.tumble);
    this.showFace((this.goal - this.at + ring.length) % ring.length);
    mainTimer.once(Ms.look, this, this.hop);
  }

  // ---- the figure -------------------------------------------------------------------------------

  private hop() {
    const { boxMe, imgDie } = this.view;
    imgDie.visible = false;
    const { x, y } = this.placeOf((this.at + 1) % ring.length);
    const top = Math.min(y, boxMe.y) - HOP_HEIGHT;
    const down = handler(this, this.comeDown, [y]);
    Tween.to(boxMe, { x }, Ms.hop);
    Tween.to(boxMe, { y: top }, Ms.hop / 2, { ease: Ease.quadOut, done: down });
  }
  private comeDown(y: number) {
    const touch = handler(this, this.touchDown);
    Tween.to(this.view.boxMe, { y }, Ms.hop / 2, { ease: Ease.quadIn, done: touch });
  }
  private touchDown() {
    this.at = (this.at + 1) % ring.length;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_Wheel);
    this.reached(this.at);
    if (this.at === this.goal) this.finish();
    else this.hop();
  }

  /** Ends the animation, once it is known where it leads. */
  hurry() {
    if (this.goal !== undefined) this.finish();
  }
  private finish() {
    this.stand(this.goal!);
    this.arrived();
  }

  stop() {
    const { boxMe, imgDie } = this.view;
    Tween.clearAll(boxMe);
    // Landing schedules the first hop.
    Tween.completeAll(imgDie);
    mainTimer.clearAll(this);
    imgDie.visible = false;
    this.isBusy = false;
    this.goal = undefined;
  }
}
