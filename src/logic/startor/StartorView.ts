/** Container of the loading view, on the preloader layer. */

import { Box, create, Tween } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { GlobalRef } from '../cmn/GlobalRef';
import { PlatformInterface } from '../plat/PlatformInterface';
import { LoadingView } from './LoadingView';

export class StartorView extends Box {
  private _loadingView: LoadingView | undefined;

  created() {
    this.left = this.right = this.top = this.bottom = 0;
  }

  /** Undefined until the versions of all files are known. */
  get loadingView(): LoadingView | undefined {
    return this._loadingView;
  }

  createLoadingView() {
    this._loadingView ??= this.makeLoadingView();
    // After a restart, the button must be hidden again.
    const { btnLogin, imgLogin } = this._loadingView;
    btnLogin.visible = imgLogin.visible = false;
  }
  private makeLoadingView(): LoadingView {
    const view = this.addChild(create(LoadingView));
    view.labDesc.on('link', this, this.reloadPage);
    view.btnLogin.on('click', this, this.start);
    return view;
  }

  private start() {
    GlobalRef.RpcTo('Spe_CanDoLogin');
  }

  showProgress(step: LocalEvents['BCShowProGress']) {
    this._loadingView?.showStep(step);
  }

  /** The button is for platforms that require a tap before the login. */
  checkShowLoginBtn() {
    if (!this._loadingView) return;
    const { btnLogin, imgLogin } = this._loadingView;
    btnLogin.visible = imgLogin.visible = PlatformInterface.getMe().m_ShowLogin;
    // Delayed, as a login without a tap is faster than that.
    for (const part of [btnLogin, imgLogin]) {
      part.alpha = 0;
      Tween.to(part, { alpha: 1 }, 300, { delay: 1000 });
    }
  }

  reloadPage() {
    PlatformInterface.getMe().ReloadGame();
  }
}
