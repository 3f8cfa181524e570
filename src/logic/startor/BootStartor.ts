/** The leader of the loading view, which displays the progress of loading and login. */

import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { type AnyNotice, Notice, type Takes } from '#frame/Notice';
import { NoticeDispatcher } from '#frame/NoticeDispatcher';
import { StartorProxy } from './StartorProxy';

export class BootStartor extends CmnModuleLeader {
  private readonly proxy = new StartorProxy(this);
  private readonly dispatcher = new NoticeDispatcher(this, this.takes());

  private takes(): Takes {
    const { proxy } = this;
    return {
      CityLoading: () => proxy.mapLoading(),
      LoadingStep0: () => proxy.preLoading(),
      BCShowProGress: (step) => proxy.showProgress(step),
      BCShowProgressPic: ({ flag }) => proxy.showProgressPic(flag),
      // The view always uses its own background.
      ViewGBChange: () => {},
      ChangeState: (state) => proxy.handleGameStateChange(state),
      ChkResDone: () => proxy.handleResVerOk(),
      goStart: () => proxy.bootView.checkShowLoginBtn(),
      ChannelChk: (info) => proxy.channelChk(info),
    };
  }

  override GetLNoticeList() {
    return this.dispatcher.names;
  }

  /** Handles a notice without publishing it. */
  handleCommand(name: string, body?: unknown) {
    this.Exec(new Notice(name, body) as AnyNotice);
  }

  override Exec(notice: AnyNotice) {
    this.dispatcher.take(notice);
  }
}
