/** A video of the page over the game: the browser shows it, with controls of its own, exactly where this box lies. */

import { Box, type Handler, queueResult, stage } from '#engine';
import { RenderMgr } from '../cmn/RenderMgr';

/** A video that lies over the game, whoever shows it. */
export interface Video {
  pause(): void;
  destroy(): void;
}

/** Height that every video leaves free at the bottom, for the button that closes it. */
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

  /** Browsers may want a tap on the video first. */
  private onLoadedmetadata() {
    this.element.play().catch(() => {});
  }

  private fit() {
    const share = (size: number) => `${(100 * size) / stage.height}%`;
    this.element.style.top = share(this.y);
    this.element.style.height = share(this.height);
  }
}
