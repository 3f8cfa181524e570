/** A rich text with a picture before its first line: `create(ImgDesc, html, 'img_shuxingtiao1.png', 430)`. */

import { Box, HTMLDivElement } from '#engine';
import { RTImg } from './RTImg';

/** Where the text begins beside the picture, and how far that is moved down to the middle of the line. */
const INDENT = 18;
const DROP = 7;
const MARGIN = 2;

export class ImgDesc extends Box {
  private readonly html = new HTMLDivElement();

  constructor(
    private readonly content = '',
    private readonly head = 'star.png',
    private readonly room = 404,
    private readonly lineHeight = 30,
  ) {
    super();
  }

  created() {
    const { html, room, lineHeight } = this;
    if (this.head) this.addChild(new RTImg(this.head)).y = DROP;
    this.addChild(html).x = this.head ? INDENT : 0;
    html.lineHeight = lineHeight;
    html.width = room;
    html.innerHTML = this.content;
    this.size(room, html.textHeight + MARGIN);
  }

  get text(): HTMLDivElement {
    return this.html;
  }
}
