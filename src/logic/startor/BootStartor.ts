/** The leader of the loading view: hands what the loading chain and the login tell on to it. */

import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { type AnyNotice, Notice } from '#frame/Notice';
import { StartorProxy } from './StartorProxy';

export class BootStartor extends CmnModuleLeader {
  private readonly proxy = new StartorProxy(this);

  override GetLNoticeList() {
    return [
      'CityLoading',
      'LoadingStep0',
      'BCShowProGress',
      'BCShowProgressPic',
      'ViewGBChange',
      'ChangeState',
      'ChkResDone',
      'goStart',
      'ChannelChk',
    ];
  }

  /** Does what a notice of that name would. */
  handleCommand(name: string, body?: unknown) {
    this.Exec(new Notice(name, body) as AnyNotice);
  }

  override Exec(notice: AnyNotice) {
    const { proxy } = this;
    switch (notice.name) {
      case 'LoadingStep0':
        proxy.preLoading();
        break;
      case 'ChkResDone':
        proxy.handleResVerOk();
        break;
      case 'BCShowProGress':
        proxy.showProgress(notice.body);
        break;
      case 'BCShowProgressPic':
        proxy.showProgressPic(notice.body.flag);
        break;
      case 'goStart':
        proxy.bootView.checkShowLoginBtn();
        break;
      case 'ChannelChk':
        proxy.channelChk(notice.body);
        break;
      case 'ChangeState':
        proxy.handleGameStateChange(notice.body);
        break;
      case 'CityLoading':
        proxy.mapLoading();
        break;
    }
  }
}
