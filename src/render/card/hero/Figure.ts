/** The hero himself: as he is painted for panels or as he fights, and what he says. */

import { type Channel, create, Ease, handler, Tween } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { LT, StrUtils } from '#utils/StrUtils';
import { RoleBase } from '../../role/RoleBase';
import { HeroPart } from './HeroPart';

const PAINTED_SCALE = 1.3;
const FIGHTING_SCALE = 3;
const FADE_MS = 500;
/** Height of the tallest figures, and how much of the upper part others need. */
const TALLEST = 520;
const OTHERS = 278;
/** Larger ones would cover the buttons. */
const WIDEST = 0.84;
/** Texts of the switch: what is shown now. */
const PAINTED = 100704;
const FIGHTING = 200872;
/** Up to this level the player has enough to listen to. */
const BEGINNER = 10;

export class Figure extends HeroPart {
  override readonly taps = { btnChangeAni: this.turn, boxTouch: this.tapped };

  /** Shows him as he fights. It stays so for all heroes. */
  private isFighting = false;
  private role: RoleBase | undefined;
  private model = '';
  private voice: Channel | undefined;

  override build() {
    this.view.boxTop.on('resize', this, this.fit);
    this.fit();
  }

  /** He stands below his name, whatever the height of the screen. */
  private fit() {
    const { boxTop, boxModel } = this.view;
    boxModel.scale(Math.min(WIDEST, (boxTop.height - OTHERS) / TALLEST));
  }

  override draw(hero: EntityCard) {
    this.showMod(hero);
  }

  override leave() {
    this.voice?.stop();
  }

  private showMod(hero: EntityCard) {
    this.view.labChangeAni.text = LT(this.isFighting ? FIGHTING : PAINTED);
    const model = this.isFighting ? hero.ModelScene : hero.ModelUI;
    if (model === this.model) return;
    this.model = model;
    if (this.role) this.role.changeModel({ type: ModelDefine.Mod_Yifu, model });
    else this.role = this.view.boxModel.addChild(create(RoleBase, { arModels: [model] }));
    this.role.scale(this.isFighting ? FIGHTING_SCALE : PAINTED_SCALE);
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
    const lines = this.panel.card?.Tpl.sound2;
    if (StrUtils.isEmpty(lines) || this.isFighting || GlobalData.MyLev() <= BEGINNER) return;
    const names = lines!.split('|');
    const name = names[Math.floor(Math.random() * names.length)]!;
    this.voice = GlobalRef.s_Sound.PlayEffVoice(name, true);
  }
}
