/**
 * Second page of the skill editor: the attacker's animations, which can be frozen at any time, with
 * an optional effect.
 */

import { handler } from '#engine';
import type { Views } from '#views';
import type { RTFightStage } from '../battle/runtime/RTFightStage';
import { EffUtils } from '../eff/EffUtils';
import { MotionConfig } from '../role/MotionConfig';
import type { Motion } from '../runtime/skEditor/SkMotionCell';

/**
 * Lists the motions of the current attacker, plays the chosen one and freezes it where the slider
 * points. The editor calls `draw` when the attacker or the page changes; choosing from the list
 * stores the motion and plays it. The slider relies on that stored motion and does nothing without
 * one.
 */
const ENDLESS: readonly string[] = [MotionConfig.IDLE, MotionConfig.RUN];

export class MotionPage {
  private chosen: Motion | undefined;

  constructor(
    private readonly lay: Views['moxingziyuan'],
    private readonly actor: () => RTFightStage | undefined,
  ) {
    lay.listMotions.selectHandler = handler(this, this.choose);
    lay.hsProg.changeHandler = handler(this, this.hold);
  }

  private get body() {
    return this.actor()?.model?.m_RoleAni;
  }

  draw() {
    // A fighter without a loaded model gives an empty list.
    const { body } = this;
    const names = [...(body?.GetAniYifu?.template?.motions.keys() ?? [])];
    this.lay.listMotions.array = names.map((name) => ({
      name,
      time: Math.round(body!.GetActTime(name)),
    }));
    this.lay.listMotions.selectedIndex = -1;
    this.lay.labProg.text = '';
  }

  private choose(at: number) {
    this.chosen = this.lay.listMotions.array?.[at];
    if (this.chosen) this.play();
  }

  play() {
    const { inputEff, iXOff, iYOff } = this.lay;
    const place = this.actor();
    if (!place) return;
    const { name } = this.chosen ?? { name: MotionConfig.IDLE };
    place.model!.MoveAPlay(ENDLESS.includes(name), name, true, true);
    this.lay.labProg.text = '';
    // An empty, zero or non-numeric field means no effect; invalid offsets count as 0.
    if (!Number(inputEff.text)) return;
    const effect = EffUtils.playSkRtEff(place.ground, inputEff.text);
    effect.pos(Number(iXOff.text) || 0, Number(iYOff.text) || 0);
  }

  /** Freezes the animation at a position from 0 to 100 percent. */
  private hold(share: number) {
    const part = this.body?.GetAniYifu;
    const { chosen } = this;
    if (!part || !chosen) return;
    // The position is a share of the motion's original time: 25 percent of 800 is 200. The label
    // uses the time shown in the list instead.
    part.play(chosen.name, false, true, (part.GetMotionOrigTime(chosen.name) * share) / 100);
    part.pause();
    this.lay.labProg.text = `${Math.round((chosen.time * share) / 100)}毫秒`;
  }
}
