/**
 * Plays the real game against the real server, headless and in one process. Each call logs in a new
 * player with default and given resources, and returns the player's object on the server:
 *
 *   const ann = await play({ level: 60, goods: '207012_10' });
 *   await tap('btnAibo');
 *   await tap('旅人');
 *   expect(heroes(ann).all).toHaveLength(50);
 *
 * Errors reported by the game fail the test: exceptions immediately, with their own line, and texts
 * at its end. Expected texts must be removed from `errors`.
 */

import '../src/allClasses';
import { afterAll, afterEach, expect, vi } from 'vitest';
import { browser, handler, onError, stage, type View } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { modules } from '#logic/startor/modules';
import { game as tables } from '#logic/tables/game';
import { StageMgr } from '#render/StageMgr';
import { Logger } from '#utils/log/Logger';
import { role } from '../server/core/accounts';
import type { Player } from '../server/feature';
import { startServer } from '../server/startServer';
import './inFlight';
import { inNewWorld } from './newWorld';
import { errors, throwReported, until, wait } from './player';

export { errors };

export interface Gifts {
  level?: number;
  /** Day since the server opened, starting at 1. */
  day?: number;
  /** "207012_10|701001_5000" */
  goods?: string;
  /** Template ids: "100105,100205". */
  heroes?: string;
  /** Current main quest, with the tutorials before it completed: "1014". */
  quest?: string;
  /** Starts the tutorial. */
  tutorial?: boolean;
}

/** Time for the city to settle after the login, in ms. */
const SETTLE_MS = 800;

let server: Awaited<ReturnType<typeof startServer>> | undefined;
const switches = { gifts: false, quiet: true };
let players = 0;
/** The current account, and whether its login is complete. */
let account = '';
let isIn = false;

export async function play(gifts: Gifts = {}): Promise<Player> {
  const isFirst = !server;
  server ??= await inNewWorld(switches, (store) => startServer({ port: 0, store, switches }));
  account = `player${++players}`;
  await grant(account, gifts);
  const args = await fetch(`http://127.0.0.1:${server.port}/gameArgs?account=${account}`);
  vi.stubGlobal('gameArgs', { ...(await args.json()), blockGuide: `${!gifts.tutorial}` });
  PlatformInterface.InitPlatCfg();

  isIn = false;
  if (isFirst) start();
  else {
    closeAll();
    LoginDefine.s_LoginOnlyID = 0;
    CmnFrame.GetIns.post('GoResetLogin');
  }
  await allLoaded();
  await until(isThere, 50);
  // A panel of the previous player may have been loading when the others were closed.
  if (!gifts.tutorial) await until(() => isInCity() || closeAll());
  wait(SETTLE_MS);
  return whoPlays()!;
}

/** The first test has to wait for the deferred classes, which may have to be compiled first. */
async function allLoaded() {
  // In small steps: the login times out after 15 s of game time, and a busy machine needs real
  // time.
  await until(() => isIn, 10);
  while (!DrawHandler.getMe().isComplete) {
    wait(20);
    await new Promise((done) => setTimeout(done, 5));
  }
}

/** Logs the player out and in again, as if the page had been closed. */
export async function comeBack() {
  closeAll();
  isIn = false;
  LoginDefine.s_LoginOnlyID = 0;
  CmnFrame.GetIns.post('GoResetLogin');
  await until(() => isIn, 10);
  await until(isThere, 50);
}

/** The login is complete and the loading cover has been removed. */
function isThere() {
  return isIn && !RenderMgr.MgrShows.getGameStage().isCovered;
}

const isInCity = () => GlobalRef.s_FunEntry.isOpen && GlobalRef.s_HDEntry.isOpen;

/** Waits until the latest request is answered. Until then an identical one isn't sent. */
export function answered(ms?: number) {
  const { pending } = RenderMgr.net;
  return until(() => !pending.isPending(pending.count), ms);
}

/** Waits until the client has received all that has changed on the server. */
export function upToDate() {
  // The answer follows the changes.
  GlobalRef.send2svr('8.1', {});
  return answered();
}

/** Gives resources to a player who is already logged in. */
export function gift(player: Player, gifts: Gifts) {
  return grant(role(player).account, gifts);
}

async function grant(account: string, { tutorial: _, ...gifts }: Gifts) {
  const body = JSON.stringify({ ...gifts, account });
  const address = `http://127.0.0.1:${server!.port}/test/gifts`;
  const given = await fetch(address, { method: 'POST', body });
  expect(given.ok, `the server can't give ${body}`).toBe(true);
}

function start() {
  // Prevents timeouts on busy machines.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation(() => new AbortController().signal);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  Logger.getMe().level = 'OFF';
  const log = Logger.getMe();
  for (const grave of ['error', 'fatal'] as const) {
    vi.spyOn(log, grave).mockImplementation((error) => void errors.push(error));
  }
  // Reports missing rows and tables.
  tables.log = log;
  onError((error) => errors.push(error));
  browser.alertHandler = handler(null, (text: string) => errors.push(text));
  stage.size(750, 1334);
  const frame = CmnFrame.GetIns;
  frame.SysBoost({ modules });
  stage.on('frame', frame, frame.update);
  watchEntry(DrawHandler.getMe());
  frame.post('LoadingStep0', {});
}

/** Repeated, as some panels reopen the previous one when closed. */
function closeAll() {
  const layers = [RenderMgr.m_Float, RenderMgr.m_TpLay, RenderMgr.m_Warning];
  for (let round = 0; round < 5; round++) {
    for (const view of layers.flatMap(({ children }) => [...children])) {
      const panel = StageMgr.GetMe().GetLayCfg(view as View);
      panel?.cmder?.TurnOff();
    }
    stage.step(200);
  }
  GlobalRef.s_FunEntry.Change2Home();
}

/** "2.47" ends the login. */
function watchEntry(bus: DrawHandler) {
  const { execute } = bus;
  bus.execute = (notice) => {
    execute.call(bus, notice);
    // It may still be that of the previous player.
    isIn ||= notice.name === '2.47' && !!whoPlays();
  };
}
const whoPlays = () =>
  server!.world.online.find(
    (one) => one.id === LoginDefine.s_LoginOnlyID && role(one).account === account,
  );

afterEach(() => {
  throwReported();
  expect(errors.splice(0)).toEqual([]);
});
afterAll(() => server?.close());
