/** The hero's figure, as an illustration or as in fights, and the hero's voice. */

import { type Channel, Ease, handler, Tween } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils, type Figure as Shown } from '#logic/entity/FeatureUtils';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { FigureKeeper } from '../../eff/animate/FigureKeeper';
import { free } from '../../free';
import { speak } from '../../sound/heroVoice';
import { HeroPart } from './HeroPart';

const FADE_MS = 500;
/** Entrance of the next hero. */
const ENTER_MS = 200;
const ENTER_SCALE = 0.9;
/**
 * Maximum height in px that keeps the buttons free, and the part of `boxTop` that other things
 * need.
 */
const MAX_HEIGHT = 430;
const RESERVED_HEIGHT = 278;
/** Labels of the switch, for the model that is shown now. */
const PAINTED = 100704;
const FIGHTING = 200872;
/** Heroes stay silent up to this level, so that beginners aren't distracted. */
const BEGINNER = 10;

export class Figure extends HeroPart {
  override taps(): Taps<'hero'> {
    return free({ btnChangeAni: this.turn, boxTouch: this.tapped });
  }

  /** Shows the fight model. This applies to all heroes until the player switches back. */
  private isFighting = false;
  private role: Shown | undefined;
  private model = '';
  private voice: Channel | undefined;
  /** Preloads the models of the previous and the next hero. */
  private readonly preloaded = new FigureKeeper();

  override build() {
    this.view.boxTop.on('resize', this, this.fit);
  }

  /** Fits the figure into the space below the name, whatever the screen height. */
  private fit() {
    if (this.role) this.role.tall = this.room;
  }
  private get room(): number {
    return Math.min(MAX_HEIGHT, this.view.boxTop.height - RESERVED_HEIGHT);
  }

  override draw(hero: EntityCard) {
    this.showMod(hero);
    const { HasLeftCard, HasRightCard } = this.panel;
    const beside = [HasLeftCard, HasRightCard].filter((one) => !!one);
    this.preloaded.keep(beside.map((one) => this.modelOf(one)));
  }

  override leave() {
    this.voice?.stop();
    this.preloaded.keep([]);
  }

  private showMod(hero: EntityCard) {
    this.view.labChangeAni.text = LT(this.isFighting ? FIGHTING : PAINTED);
    const model = this.modelOf(hero);
    if (model === this.model) return;
    this.model = model;
    if (this.role) this.role.changeModel({ type: ModelDefine.Mod_Yifu, model });
    else this.role = this.view.boxModel.addChild(FeatureUtils.getFigure(model, this.room));
    this.fadeIn();
  }

  private modelOf({ ModelScene, ModelUI }: EntityCard): string {
    return this.isFighting ? ModelScene : ModelUI;
  }

  private fadeIn() {
    const { boxModel, btnChangeAni } = this.view;
    // The previous hero's transition may still be running.
    Tween.clearAll(boxModel);
    btnChangeAni.disabled = false;
    boxModel.scale(ENTER_SCALE);
    Tween.to(boxModel, { scaleX: 1, scaleY: 1, alpha: 1 }, ENTER_MS, { ease: Ease.cubicOut });
  }

  // ---- switch between illustration and fight model ----------------------------------------------

  private turn() {
    const { btnChangeAni, boxModel } = this.view;
    this.isFighting = !this.isFighting;
    btnChangeAni.disabled = true;
    Tween.to(boxModel, { alpha: 0 }, FADE_MS, {
      ease: Ease.backIn,
      done: handler(this, this.turned),
    });
  }
  private turned() {
    const { btnChangeAni, boxModel } = this.view;
    if (this.panel.card) this.showMod(this.panel.card);
    btnChangeAni.disabled = false;
    Tween.to(boxModel, { alpha: 1 }, FADE_MS, { ease: Ease.backOut });
  }

  // ---- voice ------------------------------------------------------------------------------------

  private tapped() {
    if (this.voice?.isStopped !== false) this.PlayHeroSound();
  }

  /** Only the illustration speaks. */
  PlayHeroSound() {
    const { card } = this.panel;
    if (!card || this.isFighting || GlobalData.MyLev() <= BEGINNER) return;
    this.voice = speak(card.Tpl);
  }
}
