/**
 * Plays the real game against the real server, without a screen and in one process. Each call lets a new player into the
 * city, with what all begin with and what he is given, and returns him as the server knows him:
 *
 *   const ann = await play({ level: 60, goods: '207012_10' });
 *   await tap('btnAibo');
 *   await tap('旅人');
 *   expect(heroes(ann).all).toHaveLength(50);
 *
 * An error that the game reports fails the test; one that belongs to it is taken from `errors`.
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
import { inNewWorld } from './newWorld';
import { until, wait } from './player';

export interface Gifts {
  level?: number;
  /** The server's day, from 1 on. */
  day?: number;
  /** "207012_10|701001_5000" */
  goods?: string;
  /** Their templates: "100105,100205". */
  heroes?: string;
  /** The task of the main quest to which he has come, with the tutorials until then behind him: "1014". */
  quest?: string;
  /** Lets the tutorial take him by the hand. */
  tutorial?: boolean;
}

/** What went wrong in the game since it was last looked at. */
export const errors: unknown[] = [];

/** After the server's last word the city still rests for a moment, in ms. */
const CALM = 800;

let server: Awaited<ReturnType<typeof startServer>> | undefined;
const switches = { gifts: false, quiet: true };
let players = 0;
/** Who plays, and whether he has been told everything. */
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
  // A panel of the player before may have been on its way when the others were closed.
  if (!gifts.tutorial) await until(() => isInCity() || closeAll());
  wait(CALM);
  return whoPlays()!;
}

/** Tests that begin like a player's page have to wait for its second script, which may have to be compiled first. */
async function allLoaded() {
  // In small steps: a login is given up after 15 s of the game's time, and a busy machine needs some of its own.
  await until(() => isIn, 10);
  while (!DrawHandler.getMe().isComplete) {
    stage.step(20);
    await new Promise((done) => setTimeout(done, 5));
  }
}

/** The player leaves, as he would by closing the page, and comes back. */
export async function comeBack() {
  closeAll();
  isIn = false;
  LoginDefine.s_LoginOnlyID = 0;
  CmnFrame.GetIns.post('GoResetLogin');
  await until(() => isIn, 10);
  await until(isThere, 50);
}

/** The server has told him all, and the cover of the loading has gone. */
function isThere() {
  return isIn && !RenderMgr.MgrShows.getGameStage().isCovered;
}

const isInCity = () => GlobalRef.s_FunEntry.isOpen && GlobalRef.s_HDEntry.isOpen;

/** Gives something to a player who is there already. */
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
  // However long a busy machine takes, no request is given up.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation(() => new AbortController().signal);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  Logger.getMe().level = 'OFF';
  const log = Logger.getMe();
  for (const grave of ['error', 'fatal'] as const) {
    vi.spyOn(log, grave).mockImplementation((error) => void errors.push(error));
  }
  // Rows and tables that are missing.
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

/** Some panels open the one from which they were opened when they close. */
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

/** The server's "2.47" says that it has told the player everything. */
function watchEntry(bus: DrawHandler) {
  const { execute } = bus;
  bus.execute = (notice) => {
    execute.call(bus, notice);
    // The player before may still have been on his way back.
    isIn ||= notice.name === '2.47' && !!whoPlays();
  };
}
const whoPlays = () =>
  server!.world.online.find(
    (one) => one.id === LoginDefine.s_LoginOnlyID && role(one).account === account,
  );

afterEach(() => expect(errors.splice(0)).toEqual([]));
afterAll(() => server?.close());
