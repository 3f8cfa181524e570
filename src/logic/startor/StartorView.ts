/** What lies on the preloader layer while the game isn't ready. */

import { Box, create } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { PlatformInterface } from '../plat/PlatformInterface';
import { LoadingView } from './LoadingView';

export class StartorView extends Box {
  private _loadingView: LoadingView | undefined;

  created() {
    this.left = this.right = this.top = this.bottom = 0;
  }

  /** There once the versions of all files are known. */
  get loadingView(): LoadingView | undefined {
    return this._loadingView;
  }

  createLoadingView() {
    if (this._loadingView) return;
    this._loadingView = this.addChild(create(LoadingView));
    this._loadingView.labDesc.on('link', this, this.reloadPage);
  }

  showProgress(step: LocalEvents['BCShowProGress']) {
    this._loadingView?.showStep(step);
  }

  /** The button is for channels that want a tap before they log in. */
  checkShowLoginBtn() {
    if (!this._loadingView) return;
    const { btnLogin, imgLogin } = this._loadingView;
    btnLogin.visible = imgLogin.visible = PlatformInterface.getMe().m_ShowLogin;
  }

  reloadPage() {
    PlatformInterface.getMe().ReloadGame();
  }
}
