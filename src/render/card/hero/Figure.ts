/** The hero himself: as he is painted for panels or as he fights, and what he says. */

import { type Channel, Ease, handler, Tween } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils, type Figure as Shown } from '#logic/entity/FeatureUtils';
import { LT } from '#utils/StrUtils';
import type { Taps } from '#views';
import { FigureKeeper } from '../../eff/animate/FigureKeeper';
import { speak } from '../../sound/heroVoice';
import { HeroPart } from './HeroPart';

const FADE_MS = 500;
/** The next hero steps forward. */
const COMES_MS = 200;
const COMES_FROM = 0.9;
/** How high he may be without covering the buttons, and how much of the upper part others need. */
const TALLEST = 430;
const OTHERS = 278;
/** Texts of the switch: what is shown now. */
const PAINTED = 100704;
const FIGHTING = 200872;
/** Up to this level the player has enough to listen to. */
const BEGINNER = 10;

export class Figure extends HeroPart {
  override taps(): Taps<'hero'> {
    return { btnChangeAni: this.turn, boxTouch: this.tapped };
  }

  /** Shows him as he fights. It stays so for all heroes. */
  private isFighting = false;
  private role: Shown | undefined;
  private model = '';
  private voice: Channel | undefined;
  /** Whoever comes next is there at once. */
  private readonly neighbours = new FigureKeeper();

  override build() {
    this.view.boxTop.on('resize', this, this.fit);
  }

  /** He stands below his name, whatever the height of the screen. */
  private fit() {
    if (this.role) this.role.tall = this.room;
  }
  private get room(): number {
    return Math.min(TALLEST, this.view.boxTop.height - OTHERS);
  }

  override draw(hero: EntityCard) {
    this.showMod(hero);
    const { HasLeftCard, HasRightCard } = this.panel;
    const beside = [HasLeftCard, HasRightCard].filter((one) => !!one);
    this.neighbours.keep(beside.map((one) => this.modelOf(one)));
  }

  override leave() {
    this.voice?.stop();
    this.neighbours.keep([]);
  }

  private showMod(hero: EntityCard) {
    this.view.labChangeAni.text = LT(this.isFighting ? FIGHTING : PAINTED);
    const model = this.modelOf(hero);
    if (model === this.model) return;
    this.model = model;
    if (this.role) this.role.changeModel({ type: ModelDefine.Mod_Yifu, model });
    else this.role = this.view.boxModel.addChild(FeatureUtils.getFigure(model, this.room));
    this.comeForward();
  }

  private modelOf({ ModelScene, ModelUI }: EntityCard): string {
    return this.isFighting ? ModelScene : ModelUI;
  }

  private comeForward() {
    const { boxModel, btnChangeAni } = this.view;
    // He may come while the one before is still turning.
    Tween.clearAll(boxModel);
    btnChangeAni.disabled = false;
    boxModel.scale(COMES_FROM);
    Tween.to(boxModel, { scaleX: 1, scaleY: 1, alpha: 1 }, COMES_MS, { ease: Ease.cubicOut });
  }

  // ---- the other way to show him ---------------------------------------------------------------------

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

  // ---- what he says ----------------------------------------------------------------------------------

  private tapped() {
    if (this.voice?.isStopped !== false) this.PlayHeroSound();
  }

  /** Only heroes who are painted speak. */
  PlayHeroSound() {
    const { card } = this.panel;
    if (!card || this.isFighting || GlobalData.MyLev() <= BEGINNER) return;
    this.voice = speak(card.Tpl);
  }
}
