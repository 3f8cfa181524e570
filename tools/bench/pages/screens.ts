/** Stands in the page of the real game, whose clock runs as for everybody: goes to screens, and draws them. */

import { classOf } from '#classes';
import { Image, loader, type Node, Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { findNode, reach } from '../../shot/nodes';

const PICTURE = 'ui/bgs/img_chuangjue.jpg';
/** So many are drawn, which takes some seconds of the game. */
const PICTURES = 25;
const STEP_MS = 120;
const COPPER_BOX = 207012;
const COUNTED_MS = 3000;

const finger = new Pointer(stage);
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

let hidden: Node[] = [];
let picture: Image | undefined;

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

  /** Pictures a second as they come. */
  async rate(): Promise<number> {
    const before = stage.drawn;
    const start = performance.now();
    await pause(COUNTED_MS);
    return ((stage.drawn - before) * 1000) / (performance.now() - start);
  },

  /** From now on it draws only when it is told to. */
  rest(isResting: boolean) {
    stage.isDrawn = !isResting;
  },

  /** Draws some pictures of the screen as it goes on, each until its last pixel is there. */
  draw() {
    const gl = stage.canvas!.getContext('webgl2')!;
    const pixel = new Uint8Array(4);
    stage.isDrawn = true;
    for (let count = 0; count < PICTURES; count++) {
      stage.step(STEP_MS);
      gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
    }
    stage.isDrawn = false;
  },

  /** Shows nothing but a single picture that fills the screen, until `back` is called. */
  async alone() {
    stage.still = undefined;
    hidden = stage.children.filter(({ visible }) => visible);
    picture = stage.addChild(new Image(PICTURE)).size(stage.width, stage.height);
    while (loader.isBusy) await pause(50);
    for (const part of hidden) part.visible = false;
  },
  back() {
    for (const part of hidden) part.visible = true;
    picture?.destroy();
  },
};
Object.assign(window, { bench });
