/** The leader of the login. So far it only logs in at the channel: there is no server yet to enter. */

import { handler } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice } from '#frame/Notice';
import { PlatformInterface } from '../plat/PlatformInterface';

export class LogonMsgHandler extends CmnModuleLeader {
  override GetLNoticeList() {
    return ['LoadingStage1Comp'];
  }

  override Exec(_notice: AnyNotice) {
    PlatformInterface.getMe().SdkLogin(undefined, handler(this, this.loggedIn));
  }

  private loggedIn() {
    this.logger.info('logged in at the channel', this);
  }
}
