/** Everything that the host of an edition may offer or want to know. Without a host, nothing happens. */

import type { Handler, Node } from '#engine';

export class PlatformHooks {
  // ---- what happened in the game ----------------------------------------------------------------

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
  /** The main task after which the game is added to the host's signs was completed. */
  AddCSign() {}
  AddDest() {}

  // ---- the account ------------------------------------------------------------------------------

  CheckPlatLogin() {}
  CheckFCM() {}
  bindPhone() {}
  authRealName() {}
  getAppID() {}
  GetPlatMoney() {}
  /** Asks what is paid back today. */
  initSubsidy() {}

  // ---- pages of the host ------------------------------------------------------------------------

  normalService() {}
  sdkVipService() {}
  showSVIP() {}
  showSdkView(_type: number) {}
  /** The host tells how its service pages are to be shown, as JSON. */
  onConfigUpdate(_text: string) {}
  SetShareCfg() {}
  shareGame(_title = '', _content = '', _done?: Handler) {}
  /** The host's own button that leads to its club for the game; it lies where the anchor is. */
  createClubButton(_anchor: Node) {}
  setClubBtnShow(_anchor: Node, _visible: boolean) {}
  /** Lets the host send messages of a kind; `done` gets 1 when the player agreed, else 0. */
  subcribeMessage(_kind: number, _done: Handler) {}

  // ---- recording, videos, advertising -----------------------------------------------------------

  recSwitch() {}
  startRec() {}
  stopRec() {}
  shareRec() {}
  playVideo(_address: string, _ended?: Handler, _a = true, _b = true) {}
  /** Shows a video that brings a reward, and calls `seen` when it was watched. No edition has any. */
  ShowPlatAD(_position: number, _name: string, _seen: Handler, _count = 1) {}
  showRwdVideo() {}
  showBannerAD() {}
  hideBannerAD() {}
  showInsertAD() {}
  showCusAD() {}
  hideCusAD() {}

  // ---- the host's own ways with files and memory ------------------------------------------------

  /** Loads the game's font, for editions with `m_loadFont`. */
  loadFont(_path: string, _done: Handler) {}
  platGC() {}
  loadMiniGame() {}
  disposeMiniGame() {}
}
