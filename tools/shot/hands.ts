/** What the shot tool does inside of the running game: lets its time pass, finds what is to be tapped, opens panels. */

import { classOf, ifThere } from '#classes';
import { loader, type Point, stage } from '#engine';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { GlobalData } from '#logic/data/GlobalData';
import { samples } from '#render/devTools/samples';
import { Logger } from '#utils/log/Logger';
import { isSomethingOpen, leave, screens, words } from '../album/screens';
import { roam } from '../roam/roam';
import { clock, drawFrame, passFrame } from './frames';
import { namesIn, reach } from './nodes';

/** How long what follows a tap may take: an answer of the server, a panel sliding in, in ms. */
const MOTION = 600;
const ENTRANCE = 300;
const STEP = 40;
/** Leaves time for what is being loaded, in real ms. */
const PAUSE = 8;
/** Then the picture is taken as it is. */
const MOST_TRIES = 100;
/** How long to wait for what doesn't come, in real ms. */
const PATIENCE = 8000;
const START = 40_000;
const SIGN_OF_LIFE = 15_000;
/** Width of a film's sheet. */
const SHEET = 1440;

/** The last frame of a film, or the one before it. */
let seen: ImageBitmap | undefined;

export const hands = {
  /** Waits until the player is in the city and can tap. */
  async enter() {
    await until(isIn, START, () => `the city doesn't open; there are: ${namesIn(stage)}`);
    await hands.settle();
    // What his gifts have achieved would lie over every picture.
    while (GlobalRef.s_cjTS.isOpen) await hands.wait(MOTION);
  },

  /** Lets what has begun come to its end: motions, loads, answers. */
  async settle() {
    for (let calm = 0; calm < MOTION; ) {
      const isBusy = loader.isBusy || clock.isWaiting;
      await passFrame(STEP, isBusy ? PAUSE : 0);
      // What comes in late still has to move to its place.
      calm = isBusy ? Math.min(calm, MOTION - ENTRANCE) : calm + STEP;
    }
  },

  /** Lets game time pass. */
  async wait(ms: number) {
    for (let left = ms; left > 0; left -= STEP) await passFrame(Math.min(left, STEP));
  },

  /** Where on the page a node lies, as soon as a finger reaches it. */
  async placeOf(target: string): Promise<Point> {
    let found = reach(target);
    const isThere = () => {
      found = reach(target);
      return 'at' in found;
    };
    await until(isThere, PATIENCE, () => ('why' in found ? found.why : ''));
    const { at } = found as { at: Point };
    const { x, y, width } = stage.canvas!.getBoundingClientRect();
    const scale = width / stage.width;
    return { x: x + at.x * scale, y: y + at.y * scale };
  },

  /**
   * Opens the panel of a manager, or makes another call of it: `"Open(3)"`. A call may also begin elsewhere:
   * `"GlobalRef.s_Bag.TurnOn(2)"`. Popups have samples of what to show.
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

  /** Runs an expression that may use GlobalRef, classOf, stage and the player's record, and gives its value as text. */
  call: (code: string) => String(evaluate(code)),

  /** Plays at random for so many actions. */
  roam,

  // For the album of all screens.
  screens,
  leave,
  isSomethingOpen,
  words,

  /** Draws the game as it is now, and gives the picture's address if it is all that the page shows. */
  async draw(): Promise<string | undefined> {
    const { drawn } = stage;
    drawFrame();
    // While something loads the player keeps the last picture, which can't be read again: it would be black.
    for (let tries = 0; stage.drawn === drawn && tries < MOST_TRIES; tries++) {
      await passFrame(STEP, PAUSE);
      drawFrame();
    }
    const isAll = !document.querySelector('input, textarea, video, body > div:not(#game)');
    return isAll ? stage.canvas!.toDataURL() : undefined;
  },

  /** One frame as the player sees it: one that isn't drawn leaves him the last. */
  async look() {
    const { drawn } = stage;
    drawFrame();
    if (stage.drawn > drawn) seen = await createImageBitmap(stage.canvas!);
  },

  /** A sheet of pictures, so many ms of game time apart, as a PNG's address. */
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
// Each frame that is asked for counts, however soon it follows the last one.
stage.frameRate = Number.POSITIVE_INFINITY;
// The log writes errors like all else.
const log = Logger.getMe();
Object.assign(log, { error: console.error, fatal: console.error });
// The server gives up those of whom it hears nothing.
setInterval(() => clock.pass(1), SIGN_OF_LIFE);

/** Whom the tutorial takes by the hand doesn't see the city at first. */
const isIn = () => DrawHandler.getMe().isComplete && (isInCity() || !!GlobalRef.s_YinDao?.NowGuide);
const isInCity = () =>
  GlobalRef.s_FunEntry?.isOpen &&
  GlobalData.data?.SvrSecs &&
  RenderMgr.m_Lowest.mouseEnabled &&
  // The picture of the start lies over it for a moment longer.
  !RenderMgr.MgrShows.getGameStage().isCovered;

/** What expressions may use. */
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

/** Lets the game run at its own pace until something is so. */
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
