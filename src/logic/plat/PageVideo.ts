/** Plays a video in a DOM element, placed exactly over this box. */

import { Box, type Handler, queueResult, stage } from '#engine';
import { RenderMgr } from '../cmn/RenderMgr';

/** A video shown over the game, by the page or a host. */
export interface Video {
  pause(): void;
  destroy(): void;
}

/** Height at the bottom that videos leave free for the close button. */
export const VIDEO_BAR = 106;

export class PageVideo extends Box {
  private readonly element = document.createElement('video');

  constructor(
    private readonly address: string,
    private readonly ended: Handler,
  ) {
    super();
  }

  created() {
    const { element, ended } = this;
    this.name = 'videoSprite';
    this.left = this.right = 0;
    this.top = RenderMgr.m_Float.y;
    this.bottom = VIDEO_BAR;
    Object.assign(element, { id: 'videoEle', src: this.address, controls: true });
    for (const name of ['playsinline', 'webkit-playsinline']) element.setAttribute(name, '');
    element.style.cssText = 'position:absolute;left:0;width:100%;background:#000000';
    element.addEventListener('loadedmetadata', () => this.onLoadedmetadata());
    element.addEventListener('ended', () => queueResult(ended, ended.run));
    this.on('resize', this, this.fit);
    stage.addChild(this);
    stage.canvas!.after(element);
  }

  pause() {
    this.element.pause();
  }

  override destroy() {
    this.element.removeAttribute('src');
    this.element.load();
    this.element.remove();
    super.destroy();
  }

  /** Browsers may require a tap on the video first. */
  private onLoadedmetadata() {
    this.element.play().catch(() => {});
  }

  private fit() {
    const share = (size: number) => `${(100 * size) / stage.height}%`;
    this.element.style.top = share(this.y);
    this.element.style.height = share(this.height);
  }
}
