/** Animates a label's number to a new value. */

import { handler, type Label, Tween } from '#engine';

const RUN_MS = 450;

export class RunningNumber {
  private shown = 0;
  private goal = 0;

  constructor(private readonly label: Label) {}

  runTo(value: number) {
    // Repeating the current goal leaves a running tween untouched. Since both fields start at 0, a
    // first call with 0 doesn't write the label.
    if (value === this.goal) return;
    this.goal = value;
    Tween.clearAll(this);
    Tween.to(this, { shown: value }, RUN_MS, { update: handler(this, this.show) });
  }

  private show() {
    this.label.text = String(Math.round(this.shown));
  }
}
