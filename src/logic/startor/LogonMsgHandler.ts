/** The leader of the login. So far it only waits for the end of loading: there is no server yet to log in to. */

import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { AnyNotice } from '#frame/Notice';

export class LogonMsgHandler extends CmnModuleLeader {
  override GetLNoticeList() {
    return ['LoadingStage1Comp'];
  }

  override Exec(_notice: AnyNotice) {
    this.logger.info('loaded; the login comes next', this);
  }
}
