/** Stands in the page of the real game, whose clock runs as for everybody: goes to screens, and times what they draw. */

import { classOf } from '#classes';
import { Image, loader, Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { findNode, reach } from '../../shot/nodes';

const PICTURE = 'ui/bgs/img_chuangjue.jpg';
const PICTURES = 15;
const COPPER_BOX = 207012;
const COUNTED_MS = 3000;

const finger = new Pointer(stage);
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

const bench = {
  isOut: () =>
    GlobalRef.s_HDEntry?.isOpen && RenderMgr.m_Lowest?.mouseEnabled && !loader.isBusy
      ? ''
      : 'the city does not come',

  /** Taps what a finger can reach, or says why it can't. */
  tap(target: string): string {
    const found = reach(target);
    if ('why' in found) return found.why;
    finger.down(found.at.x, found.at.y);
    finger.up();
    return '';
  },
  /** A window before the dark sheet, with the city behind it. */
  popup: (isOpen: boolean) => {
    const popup = classOf('GetWayTip').getMe();
    if (isOpen) popup.openID(COPPER_BOX);
    else popup.TurnOff();
    return '';
  },
  lacks: (name: string) => (findNode(name) && !loader.isBusy ? '' : `"${name}" doesn't come`),

  /** How long the screen takes to draw, beside a single picture that fills it; and pictures a second as they come. */
  async measure(): Promise<{ ratio: number; rate: number }> {
    const before = stage.drawn;
    const start = performance.now();
    await pause(COUNTED_MS);
    const rate = ((stage.drawn - before) * 1000) / (performance.now() - start);

    const screen = [...stage.children].filter(({ visible }) => visible);
    const picture = stage.addChild(new Image(PICTURE)).size(stage.width, stage.height);
    while (loader.isBusy) await pause(50);
    picture.visible = false;
    const whole = timeOfDrawing();
    stage.still = undefined;
    picture.visible = true;
    for (const part of screen) part.visible = false;
    const alone = timeOfDrawing();
    for (const part of screen) part.visible = true;
    picture.destroy();
    return { ratio: whole / alone, rate };
  },
};
Object.assign(window, { bench });

/** The best of several, each until its last pixel is there: the others were held up by something else. */
function timeOfDrawing(): number {
  const gl = stage.canvas!.getContext('webgl2')!;
  const pixel = new Uint8Array(4);
  const times = Array.from({ length: PICTURES }, () => {
    const start = performance.now();
    stage.step(0);
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    return performance.now() - start;
  });
  return Math.min(...times);
}

export type Bench = typeof bench;
