/** What the questions with a line to tick have in common: each has a window of its own, and gives one answer. */

import type { Handler } from '#engine';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { setMessage } from './setMessage';

export interface Question {
  /** Rich text: names and whatever else players wrote go through `cStr`. */
  desc: string;
  fun?: Handler<[isTicked: boolean]> | null;
}

/** The message lies around this height of the window, which is so high. */
const MIDDLE = 152;
const HEIGHT = 424;
/** A message that needs more than this makes the window grow. */
const ROOM = 130;
const WIDTH = 440;

export abstract class AskBox<Asked extends object = Question> extends TipsCmn<
  Views['tishi5'],
  Asked
> {
  constructor(scene: 'tishi5' | 'tishi12' = 'tishi5') {
    super(view(scene), false);
  }

  protected override taps(): Taps<'tishi5'> {
    const { checkTips } = this.uiView!;
    return {
      boxTips: () => {
        checkTips.selected = !checkTips.selected;
      },
      btnCancel: () => this.close(this.refused),
      btnConfirm: () => this.close(this.confirmed),
    };
  }

  protected refused(_asked: Asked) {}
  protected abstract confirmed(asked: Asked): void;

  /** Ticked where the player can see it. */
  protected get isTicked(): boolean {
    const { boxTips, checkTips } = this.uiView!;
    return boxTips.visible && checkTips.selected;
  }

  /** Shows the message in the middle of its room, or `above` it. */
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
    // The answer may have led to the next question, which stays.
    if (this.m_Data === asked) this.TurnOff();
  }
}
