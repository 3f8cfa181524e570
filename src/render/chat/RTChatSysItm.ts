/** A system message in the chat. */

import { Box, HTMLDivElement, Image, Shape } from '#engine';

const WIDTH = 524;
const COLOUR = '#f9cf03';
const TEXT = { x: 82, y: 14, width: WIDTH - 100 };

export class RTChatSysItm extends Box {
  write(markup: string): HTMLDivElement {
    const text = new HTMLDivElement();
    Object.assign(text, { ...TEXT, color: COLOUR, fontSize: 24, leading: 8 });
    text.innerHTML = markup;
    // The text must be set before its height is read. A single short line counts as 34, so the
    // ground is at least 34 + 2 * 14 = 62 high.
    const height = Math.max(34, text.textHeight) + 2 * TEXT.y;
    const ground = new Shape().rect(6, 0, WIDTH - 12, height, { fill: '#120d26', alpha: 0.7 }, 10);
    const mark = new Image('ui/talk/xitong.png');
    mark.pos(16, 16);
    // The ground goes in first so that it lies beneath the picture and the text.
    for (const part of [ground, mark, text]) this.addChild(part);
    this.size(WIDTH, height + 12);
    return text;
  }
}
