/**
 * Keyboard shortcuts: Esc and the browser's back button close a panel, all others are for
 * debugging.
 */

import { browser, type KeyInput, sound, stage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { page } from '#logic/plat/page';
import { StatPanel } from '#logic/startor/StatPanel';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';

/**
 * Turns key presses into panel navigation and debugging actions. After the notice '2.47', each key
 * press on the stage goes to one method, which handles the closing keys first and then, in debug
 * mode only, looks the key up in one of two tables. Ctrl decides which table is used, so a key
 * listed in just one of them does nothing in the other case. The table entries read the current
 * fight and game data when the key is pressed.
 */
type Keys = Readonly<Record<string, () => void>>;

const debugKeys: Keys = {
  KeyK: () => fight()?.CheckPlayEnd(),
  Backquote: () => GlobalRef.s_DevTool.SwitchOnOff(),
};

const debugKeysWithCtrl: Keys = {
  KeyY: () => PlatformInterface.getMe().ClipCopy(JSON.stringify(fight()?.FInfo)),
  KeyI: switchLocalCheck,
  KeyB: () => browser.alert(LoginDefine.s_LoginRoleStr),
  Digit0: showDays,
  KeyZ: switchStatistics,
  Digit9: () => browser.alert([1, 2].map((id) => GlobalData.data.CoinRes.GetValue(id)).join('-')),
  KeyC: () => GlobalRef.s_SKEditor.TurnOn(),
  ArrowUp: () => changeVolume('soundVolume', 0.01),
  ArrowDown: () => changeVolume('soundVolume', -0.01),
  ArrowRight: () => changeVolume('musicVolume', 0.01),
  ArrowLeft: () => changeVolume('musicVolume', -0.01),
  Period: () => StageMgr.GetMe().distroyBottomLays(),
};

export class MgrKB extends MgrCmn {
  protected override takes(): Takes {
    return { '2.47': () => stage.on('keyDown', this, this.pressed) };
  }

  /**
   * Closing keys are handled before the debug check, so they work for ordinary players too. The
   * browser's default is suppressed only for keys with an action, which leaves its other shortcuts
   * usable.
   */
  private pressed(key: KeyInput) {
    if (CLOSING.includes(key.code)) this.goBack(key);
    if (!CmnFrame.GetIns.IsDebug) return;
    const action = (key.ctrlKey ? debugKeysWithCtrl : debugKeys)[key.code];
    if (!action) return;
    key.preventDefault();
    action();
  }

  private goBack(key: KeyInput) {
    // `hasPanels` is read once, before anything closes, so one key press closes either a panel or
    // the hunt. While a tutorial leads or a fight is shown without panels, nothing closes here.
    const { s_FunEntry: city, s_Combat: hunt, s_YinDao: tutorial } = GlobalRef;
    const windows = StageMgr.GetMe();
    const { hasPanels } = windows;
    // A player who changes his mind about a page that is still loading wants to stay in the city.
    if (!city.HomeMode || hasPanels || windows.isLoadingPanel) key.preventDefault();
    if (tutorial.isLeading) return;
    if (hasPanels) windows.CloseLayInStack();
    else if (!city.HomeMode && !fight()) hunt.click2Close();
  }
}

/**
 * Both close the newest panel, but the back button also leaves the game if there is nothing to
 * close.
 */
const CLOSING = ['Escape', 'BrowserBack'];

const fight = () => GlobalRef.s_HandleFight.CurFightLay;

function switchLocalCheck() {
  const isOn = !page.gameArgs?.CHKLocal;
  // Spreading into a new object keeps the other arguments and also works while `gameArgs` is still
  // undefined.
  page.gameArgs = { ...page.gameArgs, CHKLocal: isOn };
  browser.alert(isOn ? 'open' : 'close');
}

function showDays() {
  const { SvrSecs, CreateRole, SvrOpenDay } = GlobalData.data;
  const time = TimerOfSvr.FmtDateMs('[yy]-[momo]-[dd] [hh]:[mm]:[ss]', SvrSecs * 1000);
  const lines = [
    `SysTime : ${time}`,
    `RoleCreateDays : ${CreateRole}`,
    `OpenSvrDays : ${SvrOpenDay}`,
  ];
  browser.alert(lines.join('\r\n'));
}

function switchStatistics() {
  const panel = stage.children.find((one) => one instanceof StatPanel);
  if (panel) panel.visible = !panel.visible;
}

function changeVolume(kind: 'soundVolume' | 'musicVolume', step: number) {
  // Clamps first, then rounds to two decimals, so repeated steps don't pile up binary fractions: 1
  // + 0.01 stays 1, and 0.01 - 0.01 gives 0.
  const volume = Math.min(1, Math.max(0, sound[kind] + step));
  sound[kind] = Number(volume.toFixed(2));
  TipMsg.message(`VOL : ${sound[kind]}`);
}
