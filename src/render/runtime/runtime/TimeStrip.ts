/** A dark strip with the time that is left, written in its child "time"; without a text it isn't there. */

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
