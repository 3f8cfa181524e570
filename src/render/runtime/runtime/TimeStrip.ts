/** Dark strip with a remaining time in the child "time". Hidden while the text is empty. */

import { Box, type Label } from '#engine';

export class TimeStrip extends Box {
  get text(): string {
    return this.label.text;
  }
  set text(text: string) {
    this.label.text = text;
    this.visible = !!text;
  }

  private get label(): Label {
    return this.getChildByName<Label>('time')!;
  }
}
