/**
 * The part of the tool that runs in the game: advances its time, finds nodes to tap, opens panels.
 */

import { classOf, ifThere } from '#classes';
import { loader, type Point, stage } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { samples } from '#render/devTools/samples';
import { TipMsg } from '#render/tips/TipMsg';
import { Logger } from '#utils/log/Logger';
import { isSomethingOpen, leave, screens, words } from '../album/screens';
import { roam } from '../roam/roam';
import { clock, drawFrame, passFrame } from './frames';
import { namesIn, reach } from './nodes';

/** Time in ms after which the game counts as settled, and duration of opening animations. */
const MOTION = 600;
const ENTRANCE = 300;
const STEP = 40;
/** Real time in ms per frame while something is loading. */
const PAUSE = 8;
/** Number of attempts after which the picture is taken anyway. */
const MAX_ATTEMPTS = 100;
/** Timeouts for nodes and for starting the game, in real ms. */
const NODE_TIMEOUT_MS = 8000;
const START_TIMEOUT_MS = 40_000;
const HEARTBEAT_MS = 15_000;
/** Width of a film sheet. */
const SHEET = 1440;

/** The last frame of a film that was drawn. */
let seen: ImageBitmap | undefined;

export const hands = {
  /** Waits until the player is in the city and can tap. */
  async enter() {
    await until(
      isIn,
      START_TIMEOUT_MS,
      () => `the city doesn't open; there are: ${namesIn(stage)}`,
    );
    // The game loads the rest of its title font only when nothing else is loading.
    LoaderTaskFactory.me.GetLoader('font').run('more/brush.woff2');
    await hands.settle();
    // Achievements of the initial gifts would cover every picture.
    while (GlobalRef.s_cjTS.isOpen) await hands.wait(MOTION);
  },

  /** Waits until animations, loading and requests have finished. */
  async settle() {
    for (let calm = 0; calm < MOTION; ) {
      const isBusy = loader.isBusy || clock.isWaiting;
      await passFrame(STEP, isBusy ? PAUSE : 0);
      // Content that has just loaded still needs its opening animation.
      calm = isBusy ? Math.min(calm, MOTION - ENTRANCE) : calm + STEP;
    }
  },

  /** Advances game time. */
  async wait(ms: number) {
    for (let left = ms; left > 0; left -= STEP) await passFrame(Math.min(left, STEP));
  },

  /** Returns the position of a node on the page, as soon as it can be tapped. */
  async placeOf(target: string): Promise<Point> {
    let found = reach(target);
    const isThere = () => {
      found = reach(target);
      return 'at' in found;
    };
    await until(isThere, NODE_TIMEOUT_MS, () => ('why' in found ? found.why : ''));
    const { at: point } = found as { at: Point };
    const { x, y, width } = stage.canvas!.getBoundingClientRect();
    const scale = width / stage.width;
    return { x: x + point.x * scale, y: y + point.y * scale };
  },

  /**
   * Opens the panel of a manager, or calls another method: `"Open(3)"`. Any other expression works,
   * too: `"GlobalRef.s_Bag.TurnOn(2)"`. Popups have sample data.
   */
  open(name: string, call?: string) {
    if (!call && samples[name]) return void samples[name]();
    const found = (GlobalRef as unknown as Record<string, unknown>)[name] ?? classOf(name as never);
    const type = ifThere(found as any);
    if (!type) throw new Error(`"${name}" is no class, and no manager of managers.ts`);
    const action = call ?? 'TurnOn()';
    const [member = ''] = /^\w+/.exec(action) ?? [];
    if (member in names) return void evaluate(action);
    const owner = member in type ? type : type.getMe?.();
    if (!owner || !(member in owner)) throw new Error(`"${name}" has no "${member}"`);
    evaluate(`owner.${action}`, owner);
  },

  /**
   * Evaluates an expression that may use GlobalRef, classOf, stage and the player's record, and
   * returns the value as a string.
   */
  call: (code: string) => String(evaluate(code)),

  roam,

  // Used by the album tool.
  screens,
  leave,
  isSomethingOpen,
  words,

  /**
   * Draws the game and returns the picture as a data URL, or undefined if the page shows DOM
   * elements, too.
   */
  async draw(): Promise<string | undefined> {
    const { drawn } = stage;
    drawFrame();
    // While something is loading, the last frame stays on the screen, but the canvas can't be read.
    for (let tries = 0; stage.drawn === drawn && tries < MAX_ATTEMPTS; tries++) {
      await passFrame(STEP, PAUSE);
      drawFrame();
    }
    const isAll = !document.querySelector('input, textarea, video, body > div:not(#game)');
    return isAll ? stage.canvas!.toDataURL() : undefined;
  },

  /** Stores the current frame. If it isn't drawn, the player still sees the previous one. */
  async look() {
    const { drawn } = stage;
    drawFrame();
    if (stage.drawn > drawn) seen = await createImageBitmap(stage.canvas!);
  },

  /** Returns a sheet of frames, `every` ms of game time apart, as a data URL. */
  async film(count: number, every: number): Promise<string> {
    const canvas = stage.canvas!;
    const columns = Math.round(Math.sqrt(count * 2.7));
    const width = Math.floor(SHEET / columns);
    const height = Math.round((width * canvas.height) / canvas.width);
    const sheet = document.createElement('canvas');
    sheet.width = columns * width;
    sheet.height = Math.ceil(count / columns) * height;
    const pen = sheet.getContext('2d')!;
    pen.font = '16px sans-serif';
    for (let i = 0; i < count; i++) {
      const [x, y] = [(i % columns) * width, Math.floor(i / columns) * height];
      await hands.look();
      if (seen) pen.drawImage(seen, x, y, width - 2, height - 2);
      pen.fillStyle = '#000000aa';
      pen.fillRect(x, y, 70, 22);
      pen.fillStyle = '#ffffff';
      pen.fillText(`${i * every} ms`, x + 4, y + 16);
      await hands.wait(every);
    }
    return sheet.toDataURL();
  },
};
Object.assign(window, { hands });
stage.isDrawn = false;
// Each requested frame must be drawn, regardless of the interval.
stage.frameRate = Number.POSITIVE_INFINITY;
// Messages have usually disappeared before the picture is taken.
const { message } = TipMsg;
TipMsg.message = (text) => {
  message(text);
  console.info(text);
};

// The game's log normally hides errors.
const log = Logger.getMe();
Object.assign(log, { error: console.error, fatal: console.error });
// Keeps the connection alive, as the server closes silent ones.
setInterval(() => clock.pass(1), HEARTBEAT_MS);

/** During the tutorial, the player doesn't see the city at first. */
const isIn = () => DrawHandler.getMe().isComplete && (isInCity() || !!GlobalRef.s_YinDao?.NowGuide);
const isInCity = () =>
  GlobalRef.s_FunEntry?.isOpen &&
  GlobalData.data?.SvrSecs &&
  RenderMgr.m_Lowest.mouseEnabled &&
  // The splash screen covers it for a moment longer.
  !RenderMgr.MgrShows.getGameStage().isCovered;

/** Names available in expressions. */
const names = {
  GlobalRef,
  classOf,
  stage,
  get player() {
    return GlobalData.data;
  },
};

function evaluate(code: string, owner?: unknown): unknown {
  const known = { ...names, owner };
  return new Function(...Object.keys(known), `return ${code}`)(...Object.values(known));
}

/** Runs the game in real time until a condition is true. */
async function until(isSo: () => unknown, patience: number, complaint: () => string) {
  const end = Date.now() + patience;
  for (let last = Date.now(); !isSo(); ) {
    if (last > end) throw new Error(complaint());
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    const now = Date.now();
    clock.pass(now - last);
    last = now;
  }
}
