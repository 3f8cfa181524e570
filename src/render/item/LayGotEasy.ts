/** Shows what the player got: `LayGotEasy.getMe().OpenLay(items)`. Lists that come together are shown one after the other. */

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
  /** What he has got is nothing to whoever logs in next. */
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
  /** A page that was still loading when this opened has come over it: nothing more would be shown there. */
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
    // One with nothing to show doesn't hold up the others.
    if (!this.isOpen && !this.isComing) this.showNext();
  }

  protected get list() {
    return this.uiView!.listLay;
  }
  protected get lightBox() {
    return this.uiView!.boxEff;
  }
}
