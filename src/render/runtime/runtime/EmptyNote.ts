/**
 * Placeholder for an empty list: observes the sibling list named `of`, and is visible while that is
 * empty.
 */

import { Box, List, mainTimer, Tween } from '#engine';
import { isAnswerDue } from '../../RequestLock';

/**
 * Interval in ms for checking whether the page's requests are pending: the list may still be filled
 * by their answers.
 */
const CHECK_INTERVAL_MS = 200;
const FADE_MS = 100;

export class EmptyNote extends Box {
  /** Name of the list. If empty, the program controls the visibility itself. */
  of = '';
  private list: List | undefined;
  /** The frame in which it appeared and its page sent its requests. */
  private shownFrame = 0;

  created() {
    this.on('display', this, this.hideUntilAnswered);
    if (!this.of) return;
    this.visible = false;
    this.on('display', this, this.watch);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    if (value && !super.visible) this.hideUntilAnswered();
    super.visible = value;
  }
  private hideUntilAnswered() {
    Tween.clearAll(this);
    this.alpha = 0;
    this.shownFrame = mainTimer.frame;
    mainTimer.loop(CHECK_INTERVAL_MS, this, this.appear);
  }
  private appear() {
    if (isAnswerDue(this.shownFrame) && this.displayed) return;
    mainTimer.clear(this, this.appear);
    Tween.to(this, { alpha: 1 }, FADE_MS);
  }

  private watch() {
    const list = this.parent?.getChildByName(this.of);
    if (list instanceof List && list !== this.list) {
      this.list = list;
      list.content.on('resize', this, this.update);
    }
    // Managers fill the list only after opening the view.
    mainTimer.callLater(this, this.update);
  }

  private update() {
    this.visible = !this.list?.array.length;
  }
}
