/** Buttons, checkboxes, sliders, text fields and tabs. */

import { handler, type PointerInput } from '#engine';
import { view } from '#views';
import { toast } from '../toast';

/**
 * Connects each control to a small visible answer: a count, a gray button, another page of the
 * stack or a toast. Handlers are set before the first selections are made, so that these can
 * already take effect. The slider's value is the source of the count, and `showCount` writes it to
 * both the label and the bar.
 */
export class Controls extends view('demo/controls') {
  override created() {
    super.created();
    this.btnGold.on('click', this, this.levelUp);
    this.btnJade.on('click', this, this.turnGray);
    this.sliderCount.changeHandler = handler(this, this.showCount);
    this.radioSpeed.selectHandler = handler(null, (index: number) => toast(`${index + 1} x`));
    this.radioSpeed.selectedIndex = 0;
    this.tabBag.selectHandler = handler(this, this.openPage);
    this.tabBag.selectedIndex = 0;
    this.boxGoods.on('click', this, this.take);
    this.inputName.on('enter', this, this.greet);
    // Nothing has moved the slider yet, so its starting value is shown by hand.
    this.showCount(this.sliderCount.value);
  }

  private levelUp() {
    this.sliderCount.value += 10;
  }

  private turnGray() {
    this.btnGold.gray = !this.btnGold.gray;
  }

  private showCount(value: number) {
    this.labCount.text = `${value}/100`;
    // The bar takes a share of one: 45 is shown as 45/100 and sets 0.45.
    this.proExp.value = value / 100;
  }

  private openPage(index: number) {
    this.stackBag.selectedIndex = index;
  }

  private greet() {
    toast(`你好，${this.inputName.text}`);
  }

  private take({ hit }: PointerInput) {
    // Counted before the loop, which changes what is visible. A click hides the thing that was
    // hit; once a single one is left, the next click brings all of them back.
    const isOneLeft = this.boxGoods.children.filter((one) => one.visible).length === 1;
    for (const one of this.boxGoods.children)
      one.visible = isOneLeft || (one.visible && one !== hit);
  }
}
