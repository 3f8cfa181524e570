/** Controls the loading view: shows it, starts loading, and removes it at the end. */

import { create } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type { NGetter } from '../loader/NGetter';
import type { ChannelInfo } from '../plat/channelInfo';
import type { BootStartor } from './BootStartor';
import type { DisplayHandler } from './DisplayHandler';
import { StartorView } from './StartorView';

export class StartorProxy {
  private _startorView: StartorView | undefined;

  constructor(private readonly m_BProxy: BootStartor) {}

  get bootView(): StartorView {
    this._startorView ??= create(StartorView);
    return this._startorView;
  }

  /** Starts loading. */
  preLoading() {
    this.show();
    this.m_BProxy.send('ChangeState', 'preloading');
    this.m_BProxy.context.getLeaderByTotem<NGetter>('resource')!.StartUp();
  }

  /** Shows the view again while a map is loading. */
  mapLoading() {
    this.handleResVerOk();
  }

  handleGameStateChange(state: LocalEvents['ChangeState']) {
    if (state === 'normal') this.bootView.removeSelf();
  }

  /** The versions of all files are known, so the view can load its pictures. */
  handleResVerOk() {
    this.show();
    this.bootView.createLoadingView();
  }

  showProgress(step: LocalEvents['BCShowProGress']) {
    // Errors must be visible even before anything else is.
    if (step.failed) this.handleResVerOk();
    this.bootView.showProgress(step);
  }
  showProgressPic(flag: boolean) {
    this.bootView.visible = flag;
  }

  channelChk(info: ChannelInfo) {
    this.bootView.loadingView?.channelChk(info);
  }

  private show() {
    const display = this.m_BProxy.context.getLeaderByTotem<DisplayHandler>('display')!;
    display.getGameStage().getPreloader().addChild(this.bootView);
  }
}
