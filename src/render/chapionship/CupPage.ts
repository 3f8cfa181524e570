/** Base of both championship pages: the cup, the current round, and buttons to everything else. */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Views } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { MgrBarrage } from './MgrBarrage';

type CupView = Views['guanjunsai'] | Views['kuafuguanjunsai'];

export interface Course {
  /** Current stage from 0; undefined while no championship is running. */
  stage?: number | undefined;
  /** Such as "32强 第2轮" and 竞猜阶段. */
  title: string;
  phase: string;
  /** Remaining time in ms. */
  left: number;
  isIn: boolean;
  stageName: string;
  canBet: boolean;
}

const Text = {
  closed: 101189,
  shown: 101187,
  hidden: 101188,
  you: 102147,
  isIn: [102148, 102150],
  isOut: [102149, 102151],
} as const;
const PALE = '#fff5e3';
const GOLD = '#ffc870';
const RED = '#ff8a80';
const BROWN = '#7a5140';
const DARK_RED = '#b01c28';
const STAGES = [0, 1, 2, 3] as const;
const PRESENT = 1.25;

export abstract class CupPage<V extends CupView> extends MgrCmn<V> {
  private isHidden = false;
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');

  /** The current state of the championship. */
  protected abstract course(): Course;

  override created() {
    this.countdown.ListenFun = handler(this, this.drawTime);
    super.created();
  }

  /** Whether the player has hidden the comments. */
  get HideBarr(): boolean {
    return this.isHidden;
  }
  set HideBarr(isHidden: boolean) {
    this.isHidden = isHidden;
    MgrBarrage.getMe().ShowByOrder(this, !isHidden);
    TipMsg.messageLocal(isHidden ? Text.hidden : Text.shown);
  }

  override Opened() {
    if (!this.isHidden) MgrBarrage.getMe().ShowByOrder(this, true);
    this.drawCourse();
  }
  override Closed() {
    MgrBarrage.getMe().ShowByOrder(this, false);
    this.countdown.EndRun();
  }

  protected drawCourse() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const { stage, title, phase, left, isIn, stageName, canBet } = this.course();
    const runs = stage !== undefined;
    lay.imgShade.visible = !runs;
    lay.RoundGrade.text = runs ? title : lay.labstate0.text;
    lay.Labrank.text = phase;
    const [word, result] = isIn ? Text.isIn : Text.isOut;
    lay.htmlDesc.innerHTML = runs
      ? cStr(LT(Text.you) + LT(word), PALE) +
        cStr(LT(result), isIn ? GOLD : RED) +
        cStr(stageName, PALE)
      : cStr(LT(Text.closed), PALE);
    // Bets can still be read when the championship is over.
    lay.btnMyRace.disabled = !runs;
    lay.imgTipQuiz.visible = canBet;
    this.drawStages(runs ? stage + 1 : 0);
    this.countdown.StartRun(Math.max(0, left));
  }

  private drawStages(present: number) {
    const lay = this.uiView!;
    for (const stage of STAGES) {
      const isPresent = stage === present;
      const colour = isPresent ? 'red' : stage && stage < present ? 'jade' : 'ink';
      lay[`Arr${stage}`].visible = isPresent;
      lay[`img${stage}`].skin = `ui/baseImg/medal_${colour}.png`;
      lay[`img${stage}`].scale(isPresent ? PRESENT : 1);
      lay[`labstate${stage}`].color = isPresent ? DARK_RED : BROWN;
    }
  }

  /** The next phase is announced by the server. */
  private drawTime(_ms: number, text: string) {
    if (this.isOpen) this.uiView!.labTime.text = text;
  }
}
