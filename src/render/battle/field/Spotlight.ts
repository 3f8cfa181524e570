/** Staging of great skills: close-up, skill name, sounds and camera shake. */

import { combatTimer, type Node, shake, stopShake, Tween } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import type { FProcMgr } from '../FProcMgr';
import type { RTFightStage } from '../runtime/RTFightStage';

type Skill = Row<'jineng_cp'>;

/** Sounds of a light blow, a heavy one, and a fatal one. */
export const BLOW_SOUNDS = { light: 'ZD_qing.mp3', heavy: 'ZD_zhong.mp3', fall: 'ZD_dao.mp3' };

/** Centre of the close-up's light. The layer itself is centred on the screen. */
const LIGHT = { x: 375, y: 705 };
/** Centre of the skill's name, above the caster's head and any number there. */
const WORD_Y = -262;
const WORD_FADE_MS = 250;
/** The cast may start this many ms before the close-up ends, which shows the same name. */
const CLOSE_UP_LEAVES_MS = 125;
const LIGHT_MS = 100;
/** Distance and duration of the camera push at heavy blows, in real time. */
const PUSH = { way: 10, ms: 200 };
const SWING_MS = 50;

export class Spotlight {
  constructor(private readonly field: FProcMgr) {}

  clear() {
    const { view } = this.field;
    if (!view) return;
    stopShake(view.boxAniRoot);
    view.boxCast.visible = false;
    view.imgActing.removeSelf();
    view.ani5.stop();
    view.ani6.stop();
    for (const holder of [view.ultimateModel, view.ultimateModel2]) holder.parent!.visible = false;
  }

  /** Moves the light under the acting fighter. It follows him. */
  follow({ root }: RTFightStage) {
    const { imgActing } = this.field.view!;
    root.addChildAt(imgActing, 0);
    Tween.clearAll(imgActing);
    imgActing.alpha = 0;
    Tween.to(imgActing, { alpha: 1 }, LIGHT_MS, { clock: combatTimer });
  }
  leave() {
    const { imgActing } = this.field.view!;
    Tween.clearAll(imgActing);
    Tween.to(imgActing, { alpha: 0 }, LIGHT_MS, { clock: combatTimer });
  }

  /** Announces a great skill. Returns the time in ms until its cast may start. */
  ultimate(place: RTFightStage, word: string): number {
    if (StrUtils.isEmpty(word) || !place.cret) return 0;
    const { view } = this.field;
    EffUtils.playSkRtEff(view!.boxHighEffLayer, '11071', 'texiao1').pos(LIGHT.x, LIGHT.y);
    this.drawUltimateWStr(place, word);
    return 500;
  }

  private drawUltimateWStr(place: RTFightStage, word: string) {
    const { ultimateModel, ultimateModel2, boxeff, imgBigWord, imgBigWord2, ani5, ani6 } =
      this.field.view!;
    for (const holder of [ultimateModel, ultimateModel2]) showHero(holder, place);
    EffUtils.playSkRtEff(boxeff, '11071', 'texiao2').pos(410, 0);
    imgBigWord.skin = imgBigWord2.skin = resPath('icon', `${word}.png`);
    const closeUp = place.isFoe ? ani6 : ani5;
    closeUp.clock = combatTimer;
    closeUp.play(0, false);
  }

  /** Shows the skill's name above the caster's head. It stays there when he moves. */
  DrawFlyWStr(place: RTFightStage, word: string) {
    const { view } = this.field;
    if (StrUtils.isEmpty(word) || !view || !place.cret) return;
    const { boxCast, imgCastName, ani5, ani6 } = view;
    imgCastName.skin = resPath('icon', `${word}.png`);
    const { x, y } = this.field.numbers.reserve(place, WORD_Y, imgCastName);
    boxCast.pos(x, y);
    boxCast.visible = true;
    boxCast.alpha = 1;
    Tween.clearAll(boxCast);
    const delay = ani5.isPlaying || ani6.isPlaying ? CLOSE_UP_LEAVES_MS : 0;
    Tween.from(boxCast, { alpha: 0 }, 100, { clock: combatTimer, delay });
  }

  /** Fades the skill's name to make room for damage numbers. */
  fadeWord() {
    const { boxCast } = this.field.view!;
    this.field.numbers.releaseWord();
    Tween.clearAll(boxCast);
    Tween.to(boxCast, { alpha: 0 }, WORD_FADE_MS, { clock: combatTimer });
  }

  // ---- camera -----------------------------------------------------------------------------------

  /** Pushes the camera away from the attacker at a heavy blow. */
  push(isFoe: boolean) {
    const { boxAniRoot } = this.field.view!;
    shake(boxAniRoot, { x: isFoe ? -PUSH.way : PUSH.way, y: PUSH.way / 3 }, PUSH.ms);
  }

  /** Shakes the camera as the skill specifies, starting at its contact. */
  Shake(skill: Skill, contact: number, isMirrored: boolean) {
    for (const { wait, x, y, swings } of shakesOf(skill)) {
      const way = { x: isMirrored ? -x : x, y };
      this.field.RunTimer(contact + wait, this, this.swing, [way, swings]);
    }
  }

  private swing(way: { x: number; y: number }, swings: number) {
    shake(this.field.view!.boxAniRoot, way, swings * SWING_MS * 2, undefined, swings);
  }

  // ---- sounds -----------------------------------------------------------------------------------

  playSkillSound(skill: Skill, delay: number) {
    if (!this.field.isOpen) return;
    for (const { file, wait } of soundsOf(skill))
      this.field.RunTimer(delay + wait, this, this.sound, [file]);
  }

  private sound(file: string) {
    GlobalRef.s_Sound.PlayEffVoice(file);
  }
}

/**
 * Parses a skill's camera shakes, written as "angle_distance_swings" and joined by "|". Each
 * belongs to one of the delays in `dmgDelay`.
 */
function shakesOf({ shakeScreen, dmgDelay }: Skill) {
  if (StrUtils.isEmpty(shakeScreen) || !dmgDelay) return [];
  const shakes = StrUtils.GetNumArrParm2(shakeScreen);
  const delays = dmgDelay.split('|').map(Number);
  if (shakes.length !== delays.length) return [];
  return shakes.flatMap(([angle = 0, distance = 0, swings = 2], blow) => {
    const turn = (angle * Math.PI) / 180;
    const way = { x: Math.cos(turn) * distance, y: Math.sin(turn) * distance };
    return distance ? [{ ...way, wait: delays[blow] || 0, swings }] : [];
  });
}

/** Whether the skill shakes the camera at its contact. A push would cancel that. */
export const shakesAtOnce = (skill: Skill) => shakesOf(skill).some(({ wait }) => !wait);

/** Voice and sound of a skill. Each speed has its own recordings. */
export function soundsOf({ id, castTalk, castSound }: Skill): { file: string; wait: number }[] {
  const speed = Math.max(0, GlobalRef.s_Combat.speed);
  const specs = { py_: castTalk, yx_: castSound };
  return Object.entries(specs).flatMap(([prefix, spec]) => {
    if (StrUtils.isEmpty(spec)) return [];
    const [name = '', wait] = spec.split('|');
    const file = `skillx${speed + 1}/${prefix}${name.length > 1 ? name : id}.ogg`;
    return [{ file, wait: Number(wait) || 0 }];
  });
}

function showHero(holder: Node, { cret }: RTFightStage) {
  const id = cret!.templateId;
  if (holder.tag === id) return;
  holder.destroyChildren();
  holder.tag = id;
  const figure = ModelDefine.GetUiModelCanSmall(id, false);
  if (figure) holder.addChild(figure);
}
