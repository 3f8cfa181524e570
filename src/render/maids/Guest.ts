/** The shown companion: her figure and animations, her voice, and her speech bubble. */

import { type Channel, create, Ease, mainTimer, type Node, Tween } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Maid, maidOf } from '#logic/entity/maids';
import { LT } from '#utils/StrUtils';
import type { Views } from '#views';
import { MotionConfig } from '../role/MotionConfig';
import { RoleBase } from '../role/RoleBase';

const FIRST_MODEL = 50001;
const HEIGHT = 720;
const BUBBLE = { growMs: 500, stayMs: 2500 };
/** The companion in the middle has her speech bubble on the other side. */
const MIRRORED = 1;

/** Animations by the body part that was tapped. */
const GESTURES: Record<string, string> = {
  head: 'cast1',
  shoulder: 'cast2',
  hand: 'cast3',
  foot: 'cast4',
};

export class Guest {
  private place = 0;
  private figure: RoleBase | undefined;
  private voice: Channel | undefined;
  /** The last voice clip of each companion. */
  private readonly lastVoices = new Map<number, string>();

  constructor(private readonly view: Views['xiulian']) {
    const { width, height } = view.vClick;
    view.vClick.clip = { x: -width / 2, y: -height, width: 2 * width, height: 2 * height };
  }

  get maid(): Maid {
    return maidOf(this.place + 1)!;
  }

  /** Shows a companion, with a fade-in. */
  invite(place: number) {
    this.place = place;
    this.leave();
    this.figure = create(RoleBase, { arModels: [FIRST_MODEL + place] });
    this.figure.clock = mainTimer;
    this.figure.tall = HEIGHT;
    this.model.addChild(this.figure);
    Tween.clearAll(this.model);
    this.model.alpha = 0;
    Tween.to(this.model, { alpha: 1 }, 250);
  }
  leave() {
    this.silence();
    this.figure?.destroy();
    this.figure = undefined;
  }
  private get model(): Node {
    return this.view.vClick.getChildByName('model')!;
  }

  // ---- animations -------------------------------------------------------------------------------

  /** Responds to a tap. Returns false if it didn't hit her. */
  touched({ name }: Node): boolean {
    const gesture = GESTURES[name];
    if (gesture) this.play(gesture);
    return !!gesture;
  }
  play(motion: string) {
    const { figure } = this;
    if (!figure) return;
    mainTimer.clear(this, this.idle);
    figure.MoveAPlay(false, motion, true, true);
    mainTimer.once(figure.m_RoleAni.GetActTime(motion), this, this.idle);
  }
  private idle() {
    this.figure?.MoveAPlay(true, MotionConfig.IDLE, true);
  }

  // ---- voice and speech bubble ------------------------------------------------------------------

  /** Plays a random voice clip, but not the last one again. */
  speak() {
    this.voice?.stop();
    const all = this.maid.sound.split('|');
    const others = all.filter((name) => name !== this.lastVoices.get(this.place));
    const name = others[Math.floor(Math.random() * others.length)] ?? all[0]!;
    this.lastVoices.set(this.place, name);
    this.voice = GlobalRef.s_Sound.PlayEffVoice(name, true);
  }
  /** Speaks, unless she is already speaking. */
  answer() {
    if (this.voice?.isStopped ?? true) this.speak();
  }
  private silence() {
    this.voice?.stop();
    this.voice = undefined;
  }

  /** Shows a text in the speech bubble for a few seconds. */
  say(text: number, item = '') {
    const { labdesc, labdesc1 } = this.view;
    this.hideBubbles();
    const words = this.place === MIRRORED ? labdesc1 : labdesc;
    words.text = LT(text, [item, this.maid.name]);
    const bubble = words.parent!;
    bubble.scale(0.01);
    bubble.alpha = 1;
    Tween.to(bubble, { scaleX: 1, scaleY: 1 }, BUBBLE.growMs, { ease: Ease.backOut });
    mainTimer.once(BUBBLE.growMs + BUBBLE.stayMs, this, this.hideBubbles);
  }
  hideBubbles() {
    const { labdesc, labdesc1 } = this.view;
    mainTimer.clear(this, this.hideBubbles);
    for (const { parent: bubble } of [labdesc, labdesc1]) {
      Tween.clearAll(bubble!);
      bubble!.alpha = 0;
    }
  }
}
