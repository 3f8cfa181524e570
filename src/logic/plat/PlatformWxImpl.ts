/** The in-house edition for the mini-games of WeChat, which creates a new user for each login. */

import type { Handler } from '#engine';
import { joinHost, loadHostFont, loadSubpack } from './miniGame';
import { PlatformInterface } from './PlatformInterface';
import { page } from './page';

/** Name by which the publisher's services identify game, package and users. */
const TEST = 'wxtest';

export class PlatformWxImpl extends PlatformInterface {
  override m_loadFont = true;
  readonly m_wxBridge = page.wx;

  created() {
    page.chGameId = page.chPacketCode = TEST;
    if (!this.m_wxBridge) return;
    this.m_WX = true;
    joinHost(this, this.m_wxBridge);
  }

  /** User names may only contain letters and digits. */
  override SdkLogin(_argument?: unknown, done?: Handler) {
    const { model = '' } = this.m_wxBridge?.getSystemInfoSync() ?? {};
    const username = TEST + model.replace(/[^0-9A-z]/g, '') + Date.now();
    this.fetchParameters({ username }, done);
  }

  override CheckForbidStr(text: string, done?: Handler) {
    done?.run(false, text);
  }

  override loadFont(path: string, done: Handler) {
    if (this.m_wxBridge) loadHostFont(this.m_wxBridge, path, done);
    else done.run();
  }

  loadSubpack(name: string, done: Handler, failed: Handler) {
    loadSubpack(this.m_wxBridge!, name, done, failed);
  }
}
