/**
 * Optional services of the host, and events that it may want to receive. The defaults do nothing.
 */

import type { Handler, Node } from '#engine';

export class PlatformHooks {
  // ---- events of the game -----------------------------------------------------------------------

  scriptLoaded() {}
  setPackageName() {}
  updatePakName() {}
  selectServer(_id: number, _name: string) {}
  PlatEvt_CreatePlayer(_name: string, _id: unknown, _createTime: number) {}
  PlatEvt_LevUp() {}
  PlatEvt_PlayerInfo() {}
  PlatEvt_ScoreUp() {}
  PlatEvt_UserPoint() {}
  PlatEvt_BackHome() {}
  PlatEvt_Error() {}
  PlatEvt_LogOut() {}
  onGameFocus() {}
  onEntryVis() {}
  submitChat() {}
  /** The main quest after which the game is added to the host's bookmarks was completed. */
  AddCSign() {}
  AddDest() {}

  // ---- the account ------------------------------------------------------------------------------

  CheckPlatLogin() {}
  CheckFCM() {}
  bindPhone() {}
  authRealName() {}
  getAppID() {}
  GetPlatMoney() {}
  /** Requests today's discounts. */
  initSubsidy() {}

  // ---- pages of the host ------------------------------------------------------------------------

  normalService() {}
  sdkVipService() {}
  showSVIP() {}
  showSdkView(_type: number) {}
  /** The host has changed how its service pages are displayed; `_text` is JSON. */
  onConfigUpdate(_text: string) {}
  SetShareCfg() {}
  shareGame(_title = '', _content = '', _done?: Handler) {}
  /** Creates the host's native button for its game club, at the position of the anchor. */
  createClubButton(_anchor: Node) {}
  setClubBtnShow(_anchor: Node, _visible: boolean) {}
  /**
   * Asks the player to subscribe to a type of messages from the host. `done` receives 1 if
   * accepted, else 0.
   */
  subcribeMessage(_kind: number, _done: Handler) {}

  // ---- recording, videos, advertising -----------------------------------------------------------

  recSwitch() {}
  startRec() {}
  stopRec() {}
  shareRec() {}
  playVideo(_address: string, _ended?: Handler, _a = true, _b = true) {}
  /** Shows a rewarded video and calls `seen` when it was watched. No edition supports this. */
  ShowPlatAD(_position: number, _name: string, _seen: Handler, _count = 1) {}
  showRwdVideo() {}
  showBannerAD() {}
  hideBannerAD() {}
  showInsertAD() {}
  showCusAD() {}
  hideCusAD() {}

  // ---- files and memory -------------------------------------------------------------------------

  /** Loads the game's font, for editions with `m_loadFont`. */
  loadFont(_path: string, _done: Handler) {}
  platGC() {}
  loadMiniGame() {}
  disposeMiniGame() {}
}
