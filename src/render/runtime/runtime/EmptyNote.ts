/** What stands in place of an empty list: it watches the list called `of` beside it, and shows itself as long as that is empty. */

import { Box, List, mainTimer, Tween } from '#engine';
import { isAnswerDue } from '../../Patience';

/** What fills a list may still be on its way from the server: until it has answered nobody is told that there is nothing. */
const PATIENCE_MS = 200;
const FADE_MS = 100;

export class EmptyNote extends Box {
  /** Name of the list; without one the program says when there is nothing. */
  of = '';
  private list: List | undefined;
  /** The frame in which it came, and in which its page has asked for the list. */
  private came = 0;

  created() {
    this.on('display', this, this.come);
    if (!this.of) return;
    this.visible = false;
    this.on('display', this, this.watch);
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    if (value && !super.visible) this.come();
    super.visible = value;
  }
  private come() {
    Tween.clearAll(this);
    this.alpha = 0;
    this.came = mainTimer.frame;
    mainTimer.loop(PATIENCE_MS, this, this.appear);
  }
  private appear() {
    if (isAnswerDue(this.came) && this.displayed) return;
    mainTimer.clear(this, this.appear);
    Tween.to(this, { alpha: 1 }, FADE_MS);
  }

  private watch() {
    const list = this.parent?.getChildByName(this.of);
    if (list instanceof List && list !== this.list) {
      this.list = list;
      list.content.on('resize', this, this.update);
    }
    // Whoever opens the view fills the list after that.
    mainTimer.callLater(this, this.update);
  }

  private update() {
    this.visible = !this.list?.array.length;
  }
}
