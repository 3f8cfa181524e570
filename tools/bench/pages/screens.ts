/** Runs in the page of the real game in real time: opens screens and draws them. */

import { classOf } from '#classes';
import { Image, loader, type Node, Pointer, stage } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import type { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { allIn, findNode, reach } from '../../shot/nodes';

const PICTURE = 'ui/bgs/img_chuangjue.jpg';
/** Number of frames to draw, which takes some seconds. */
const PICTURES = 25;
const STEP_MS = 120;
const COPPER_BOX = 207012;
const COUNTED_MS = 3000;

/** Pages of an advanced player, and how to open them. */
const panels: Record<string, [manager: () => MgrCmn, open?: () => void]> = {
  'the line-up': [
    () => GlobalRef.s_FormationMgr,
    () => GlobalRef.s_FormationMgr.Open(CardFormatDefine.CardFormatDefine_Normal),
  ],
  heroes: [() => GlobalRef.s_CardBagMgr],
  'a hero': [
    () => classOf('MgrHeroLay').getMe(),
    () => classOf('MgrHeroLay').getMe().OpenCardTabByOid(CardUtils.getLineUp(0)[0]!.OId, 0),
  ],
  'the codex': [() => GlobalRef.s_CardTujianMgr],
  'the mall': [() => GlobalRef.s_ShopMgr],
  'daily tasks': [() => GlobalRef.s_DayTask],
  summons: [() => GlobalRef.s_SummonMgr],
  'the bag': [() => GlobalRef.s_Bag],
  'the crystal': [() => GlobalRef.s_Crystal],
};

const finger = new Pointer(stage);
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

let hidden: Node[] = [];
let picture: Image | undefined;

const countIn = (node: Node): number =>
  node.children.reduce((sum, child) => sum + countIn(child), node.children.length);

const bench = {
  isOut: () =>
    GlobalRef.s_HDEntry?.isOpen && RenderMgr.m_Lowest?.mouseEnabled && !loader.isBusy
      ? ''
      : 'the city does not come',

  /** Taps a control if it can be reached, otherwise returns the reason. */
  tap(target: string): string {
    const found = reach(target);
    if ('why' in found) return found.why;
    finger.down(found.at.x, found.at.y);
    finger.up();
    return '';
  },
  /** On a busy machine the fight may end before it is measured. */
  endFight: () => (findNode('btnConfirm') ? '' : bench.tap('btnSkip')),
  /** A popup with the dark overlay and the city behind it. */
  popup: (isOpen: boolean) => {
    const popup = classOf('GetWayTip').getMe();
    if (isOpen) popup.openID(COPPER_BOX);
    else popup.TurnOff();
    return '';
  },
  open(panel: string): string {
    const [manager, open] = panels[panel]!;
    if (open) open();
    else manager().TurnOn();
    return '';
  },
  isOpen: (panel: string) =>
    panels[panel]![0]().isOpen && !loader.isBusy ? '' : `${panel} doesn't come`,
  close() {
    StageMgr.GetMe().CloseFloats();
    return '';
  },
  /** Total and visible number of nodes on the stage. */
  count: () => `${countIn(stage)} nodes, ${allIn(stage, () => true).length} of them visible`,
  lacks: (name: string) => (findNode(name) && !loader.isBusy ? '' : `"${name}" doesn't come`),

  /** Frames per second. */
  async rate(): Promise<number> {
    const before = stage.drawn;
    // `performance.now` is slowed down to simulate a phone.
    const start = Date.now();
    await pause(COUNTED_MS);
    return ((stage.drawn - before) * 1000) / (Date.now() - start);
  },

  /** Stops drawing automatic frames. */
  rest(isResting: boolean) {
    stage.isDrawn = !isResting;
  },

  /**
   * Draws some frames completely. Between them the page processes messages, or the connection would
   * time out on a busy machine.
   */
  async draw() {
    const gl = stage.canvas!.getContext('webgl2')!;
    const pixel = new Uint8Array(4);
    for (let count = 0; count < PICTURES; count++) {
      stage.isDrawn = true;
      stage.step(STEP_MS);
      gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      stage.isDrawn = false;
      await pause(0);
    }
  },

  /** Shows only a single picture that fills the screen, until `back` is called. */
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
