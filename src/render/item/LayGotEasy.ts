/** Shows rewards: `LayGotEasy.getMe().OpenLay(items)`. Several lists are queued. */

import { mainTimer } from '#engine';
import type { Takes } from '#frame/Notice';
import { type Views, view } from '#views';
import { StageMgr } from '../StageMgr';
import { GotItems } from './GotItems';

type Shown = Parameters<GotItems<Views['gongxihuode']>['OpenLay']>;

export class LayGotEasy extends GotItems<Views['gongxihuode']> {
  private next: Shown[] = [];

  constructor() {
    super(view('gongxihuode'));
  }

  protected override takes(): Takes {
    return { GoResetLogin: this.playerLeaves };
  }
  /** Clears the queue when the account changes. */
  private playerLeaves() {
    this.next = [];
    this.TurnOff();
  }

  override OpenLay(...shown: Shown) {
    if (!this.isOpen && !this.isComing) {
      super.OpenLay(...shown);
      return;
    }
    this.next.push(shown);
    if (this.isOpen && this.isCovered) this.TurnOn();
  }
  /**
   * Whether a page that was still loading has opened above this popup, so that nothing more would
   * be visible.
   */
  private get isCovered(): boolean {
    const manager = StageMgr.GetMe();
    const { openDateTime: opened } = manager.GetLayCfg(this.uiView!)!;
    const pages = manager.getAllOpenedLargeLay().map((page) => manager.GetLayCfg(page)!);
    return pages.some(({ fixUI, openDateTime }) => !fixUI && openDateTime >= opened);
  }

  override Closed() {
    super.Closed();
    mainTimer.callLater(this, this.showNext);
  }
  private showNext() {
    const next = !this.isOpen && this.next.shift();
    if (!next) return;
    this.OpenLay(...next);
    // Skip empty lists, so that they don't block the queue.
    if (!this.isOpen && !this.isComing) this.showNext();
  }

  protected get list() {
    return this.uiView!.listLay;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }
}
