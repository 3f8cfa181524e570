/** Shows rewards: `LayGotEasy.getMe().OpenLay(items)`. Several lists are queued. */

import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { GotItems } from './GotItems';

export class LayGotEasy extends GotItems<Views['gongxihuode']> {
  constructor() {
    super(view('gongxihuode'));
  }

  protected override get isBusy() {
    return this.isOpen || this.isComing;
  }
  override OpenLay(...shown: Parameters<GotItems<Views['gongxihuode']>['OpenLay']>) {
    if (this.isOpen && this.isCovered) this.openAsIs();
    super.OpenLay(...shown);
  }
  /**
   * Whether a page that was still loading has opened above this popup, so that nothing more would
   * be visible.
   */
  private get isCovered(): boolean {
    const manager = StageMgr.GetMe();
    if (manager.queue.isCelebrating) return false;
    const { openDateTime: opened } = manager.GetLayCfg(this.uiView!)!;
    const pages = manager.getAllOpenedLargeLay().map((page) => manager.GetLayCfg(page)!);
    return pages.some(({ fixUI, openDateTime }) => !fixUI && openDateTime >= opened);
  }

  protected get list() {
    return this.uiView!.listLay;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }
}
