/** Stands in the page of the real game, whose clock runs as for everybody: goes to screens, and draws them. */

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
/** So many are drawn, which takes some seconds of the game. */
const PICTURES = 25;
const STEP_MS = 120;
const COPPER_BOX = 207012;
const COUNTED_MS = 3000;

/** Pages of somebody who has come far, and how they open. */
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

  /** Taps what a finger can reach, or says why it can't. */
  tap(target: string): string {
    const found = reach(target);
    if ('why' in found) return found.why;
    finger.down(found.at.x, found.at.y);
    finger.up();
    return '';
  },
  /** On a busy machine the fight may be over before it has been measured. */
  endFight: () => (findNode('btnConfirm') ? '' : bench.tap('btnSkip')),
  /** A window before the dark sheet, with the city behind it. */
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
  /** Nodes on the stage, and those of them that are to be seen. */
  count: () => `${countIn(stage)} nodes, ${allIn(stage, () => true).length} of them visible`,
  lacks: (name: string) => (findNode(name) && !loader.isBusy ? '' : `"${name}" doesn't come`),

  /** Pictures a second as they come. */
  async rate(): Promise<number> {
    const before = stage.drawn;
    // The page's finer clock is that of a slow phone.
    const start = Date.now();
    await pause(COUNTED_MS);
    return ((stage.drawn - before) * 1000) / (Date.now() - start);
  },

  /** From now on it draws only when it is told to. */
  rest(isResting: boolean) {
    stage.isDrawn = !isResting;
  },

  /**
   * Draws some pictures of the screen as it goes on, each until its last pixel is there. Between them the page hears the
   * server: on a busy machine they take so long that the line would count as lost.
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
