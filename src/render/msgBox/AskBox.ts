/** Base of questions with a checkbox. Each has its own window and returns one answer. */

import type { Handler } from '#engine';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { openBesideFinger } from './besideFinger';
import { setMessage } from './setMessage';

export interface Question {
  /** Rich text: escape names and other input of players with `cStr`. */
  desc: string;
  fun?: Handler<[isTicked: boolean]> | null;
}

/** Vertical centre of the message, and height of the window, in px. */
const MIDDLE = 152;
const HEIGHT = 424;
/** Maximum height of a message, in px. Longer ones enlarge the window. */
const ROOM = 130;
const WIDTH = 440;

export abstract class AskBox<Asked extends object = Question> extends TipsCmn<
  Views['tishi5'],
  Asked
> {
  constructor(scene: 'tishi5' | 'tishi12' = 'tishi5') {
    super(view(scene), false);
  }

  override get isQuestion() {
    return true;
  }
  protected override taps(): Taps<'tishi5'> {
    const { checkTips } = this.uiView!;
    return {
      boxTips: () => {
        checkTips.selected = !checkTips.selected;
      },
      btnCancel: this.click2Close,
      btnConfirm: () => this.close(this.confirmed),
    };
  }

  override Opened() {
    super.Opened();
    openBesideFinger(this.uiView!, this.uiView!.btnConfirm);
  }
  override click2Close() {
    this.close(this.refused);
  }

  protected refused(_asked: Asked) {}
  protected abstract confirmed(asked: Asked): void;

  /** Whether the checkbox is visible and ticked. */
  protected get isTicked(): boolean {
    const { boxTips, checkTips } = this.uiView!;
    return boxTips.visible && checkTips.selected;
  }

  /** Centres the message; `above` moves it up, in px. */
  protected showMessage(html: string, above = 0) {
    const lay = this.uiView!;
    const { htmlDesc } = lay;
    setMessage(htmlDesc, html, WIDTH);
    const excess = Math.max(0, htmlDesc.height - ROOM);
    lay.height = HEIGHT + excess;
    htmlDesc.y = MIDDLE - (htmlDesc.height - excess) / 2 - above;
  }

  private close(answer: (asked: Asked) => void) {
    if (!this.isOpen) return;
    const asked = this.m_Data!;
    answer.call(this, asked);
    // The answer may have opened the next question, which must stay.
    if (this.m_Data === asked) this.TurnOff();
  }
}
