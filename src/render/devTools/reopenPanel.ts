/** Reopens the newest panel after the development server has reloaded the page. */

import { classes, mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const KEY = 'openPanel';
const POLL_MS = 100;

import.meta.hot?.on('vite:beforeFullReload', () => {
  // Keeps the panel of a reload that has interrupted the one before.
  sessionStorage[KEY] ||= newestPanel();
});
if (import.meta.hot && globalThis.sessionStorage?.getItem(KEY)) {
  mainTimer.loop(POLL_MS, null, reopen);
}

/** The registered name of its class, or an empty string. */
function newestPanel(): string {
  const panels = StageMgr.GetMe();
  const open = panels
    .getAllOpenedNomarlLay()
    .flatMap((view) => panels.GetLayCfg(view)?.cmder ?? []);
  const newest = open.sort((one, other) => other.turn - one.turn)[0]?.constructor;
  return [...classes].find(([, type]) => type === newest)?.[0] ?? '';
}

function reopen() {
  const isInCity = GlobalRef.s_FunEntry?.isOpen && !RenderMgr.MgrShows.getGameStage().isCovered;
  if (!isInCity) return;
  mainTimer.clear(null, reopen);
  const panel = classes.get(sessionStorage.getItem(KEY)!) as { getMe?(): MgrCmn } | undefined;
  panel?.getMe?.().TurnOn();
  sessionStorage.removeItem(KEY);
}
