/** A line of rich text; data: `{ desc }`. */

import { Box, type HTMLDivElement } from '#engine';
import { CommonColor } from '#utils/CommonColor';

export class HTMLBox extends Box {
  protected override showData(data: { desc: string } | null) {
    if (data) outlined(this.getChildByName<HTMLDivElement>('desc')!).innerHTML = data.desc;
  }
}

/** Adds an outline, so that the text is readable on pictures. */
export function outlined(text: HTMLDivElement): HTMLDivElement {
  text.stroke = 4;
  text.strokeColor = CommonColor.STROKE_HEI;
  return text;
}
