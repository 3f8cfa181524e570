/** Picks items from a chest with a slider. */

import { classOf } from '#classes';
import { type HSlider, handler } from '#engine';
import { type Choice, PickCell } from './PickCell';

export class SelectNumGrid2 extends PickCell {
  protected get chooser() {
    return classOf('TipZiXuanBox').getMe();
  }

  override created() {
    super.created();
    this.part('btnDecrease')!.on('click', this, this.step, [-1]);
    this.part('btnAdd')!.on('click', this, this.step, [1]);
    this.slider.changeHandler = handler(this, this.slide);
  }

  protected override showData(choice: Choice | null) {
    super.showData(choice);
    this.fillChildren({ imgLine: { visible: !choice?.last } });
  }

  override refreshBtn() {
    const { chooser, slider, count } = this;
    slider.max = chooser.OriMax();
    slider.value = count;
    this.fillChildren({
      btnDecrease: { disabled: !count },
      btnAdd: { disabled: chooser.Max <= 0 },
    });
  }

  private get slider(): HSlider {
    return this.part<HSlider>('sliPully')!;
  }

  /** Limits the slider to what is left. */
  private slide(value: number) {
    const { count, chooser, slider } = this;
    if (value === count) return;
    if (value > count + chooser.Max) slider.value = count;
    else this.setCount(value);
  }
}
