/** Tells why the game can't begin, before there is any view; a tap tries again. */

import { type Handler, Label, stage } from '#engine';
import { uncover } from './cover';

export class StartNote extends Label {
  constructor(
    text: string,
    private readonly retry: Handler,
  ) {
    super(`${text}\n点击这里重试`);
  }

  created() {
    this.left = this.right = 40;
    this.centerY = 0;
    this.wordWrap = true;
    this.align = 'center';
    this.leading = 16;
    this.fontSize = 28;
    this.color = '#fff5e3';
    this.once('click', this, this.tapped);
    stage.addChild(this);
    uncover();
  }

  private tapped() {
    this.destroy();
    this.retry.run();
  }
}
