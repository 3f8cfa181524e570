/** A rich text with a bullet picture: `create(ImgDesc, html, 'img_shuxingtiao1.png', 430)`. */

import { Box, HTMLDivElement } from '#engine';
import { RTImg } from './RTImg';

/** Indentation of the text, and offset that centres the picture on the first line, in px. */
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
