/**
 * Animated stage of the hero exchange: the old hero on the left, and the new one in a lotus on the
 * right.
 */

import { type Ease, type Handler, mainTimer, Tween } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { LHelp } from '#utils/LHelp';
import type { Views } from '#views';

/** Height within the smaller lotus, and the space up to the hero's job and level. */
const HEIGHT = 400;
const MAX_HEIGHT = 430;
/** Times in ms at which the lotus opens and the hero appears. */
const OPENS_MS = 950;
const STEP_MS = 400;

export const GOES = 0;
export const COMES = 1;
type Side = typeof GOES | typeof COMES;

/** Scenes based on `ExchangePage`. */
export type ExchangeView = Views['longshenjitan2'] | Views['xianshizi7'];

export class ExchangeStage {
  /** The displayed heroes. */
  private readonly shown: (EntityCard | undefined)[] = [];

  constructor(private readonly view: ExchangeView) {}

  /** Without a hero, the left side is empty and the right lotus closed. */
  put(side: Side, hero: EntityCard | undefined) {
    const lay = this.view;
    lay[`box${side}`].visible = !!hero;
    (side === GOES ? lay.boxNobody : lay.imgLock).visible = !hero;
    if (side === COMES) this.closeBud();
    if (!hero) return;
    lay[`ziZhiBox${side}`].dataSource = hero.Tpl;
    lay[`labName${side}`].text = hero.Name;
    lay[`imgType${side}`].skin = CardCampType.pictureOf(hero.FakeCamp);
    lay[`listStar${side}`].Star = hero.XingLev;
    lay[`classType${side}`].skin = CardJobDefine.pictureOf(hero.job);
    lay[`labJob${side}`].text = hero.Tpl.jobName;
    lay[`labLev${side}`].text = LHelp.s_Lv + hero.Lev;
    this.putFigure(side, hero);
  }

  private putFigure(side: Side, hero: EntityCard) {
    const before = this.shown[side];
    this.shown[side] = hero;
    if (before?.CardID === hero.CardID) return;
    const place = this.view[`boxModel${side}`];
    place.destroyChildren();
    place.addChild(FeatureUtils.getFigure(hero, HEIGHT, MAX_HEIGHT));
  }

  /** Plays the transformation. */
  play(ease: Ease, done: Handler) {
    const { box1, imgLock, boxPetals, ani2 } = this.view;
    box1.visible = false;
    imgLock.visible = boxPetals.visible = true;
    ani2.play(0, false);
    mainTimer.once(OPENS_MS, this, this.stepOut, [ease, done]);
  }
  private stepOut(ease: Ease, done: Handler) {
    const { box1, imgLock, boxPetals, boxModel1 } = this.view;
    box1.visible = true;
    imgLock.visible = boxPetals.visible = false;
    Tween.from(boxModel1, { scaleX: 0.3, scaleY: 0.3 }, STEP_MS, { ease });
    done.run();
  }

  /** Skips to the end of the animation. */
  stop() {
    mainTimer.clearAll(this);
    const { boxPetals, boxModel1 } = this.view;
    Tween.clearAll(boxModel1);
    boxModel1.scaleX = boxModel1.scaleY = 1;
    boxPetals.visible = false;
  }

  private closeBud() {
    this.stop();
    this.view.ani2.play(0, false);
    this.view.ani2.stop();
  }
}
