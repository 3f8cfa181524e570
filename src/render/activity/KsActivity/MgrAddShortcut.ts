/** Adds the game to the desktop. The player gets a gift on launching it from there. */

import { handler } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { stCretCharBase } from '#netData';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

/**
 * Decides whether the icon is offered and draws the window behind it. Messages lead to
 * UpdateState, which asks the platform about the shortcut and, after a launch from it, requests
 * the gift. A successful answer goes through giftCame like the server's own report, which
 * withdraws the icon.
 */
const ICON = 114;

export class MgrAddShortcut extends MgrCmn<Views['gameAdd2Desk']> {
  override leavesOthers = true;

  /** True until the server reports otherwise, so that the icon doesn't appear too early. */
  private hasGift = true;
  private isAdded = false;

  constructor() {
    super(view('gameAdd2Desk'));
  }

  protected override takes(): Takes {
    return {
      '2.12': this.giftCame,
      UIE_ConInited: this.UpdateState,
      Update_AddShortcut: this.UpdateState,
    };
  }
  private giftCame({ topdeskaward }: Pick<stCretCharBase, 'topdeskaward'>) {
    this.hasGift = topdeskaward;
    this.UpdateState();
  }
  private UpdateState() {
    const channel = PlatformInterface.getMe();
    const isOffered = !this.hasGift && channel.isShowShortcutBtn();
    if (isOffered) {
      // The outcome is kept in a field, so it isn't lost if it comes while the window is closed:
      // Opened draws it later.
      channel.checkShortcut(handler(this, this.onShortcut));
      const thequerytype = QueryType.QT_AddDesktop_Award;
      // Sent only while the gift is outstanding. After success `hasGift` is true, so later updates
      // skip this block.
      if (channel.isLaunchFromShortcut()) this.send2svr('2.7', { thequerytype }, this.answered);
    }
    GlobalRef.s_HDEntry.setIconState(ICON, isOffered, this);
  }
  private answered({ dwRet }: OperResult) {
    // A result code other than 0 leaves `hasGift` false, so the next update may ask again.
    if (!dwRet) this.giftCame({ topdeskaward: true });
  }
  private onShortcut(isAdded: unknown) {
    this.isAdded = !!isAdded;
    this.draw();
  }

  override CanOpen(): boolean {
    return PlatformInterface.getMe().canAddShortcut() && super.CanOpen();
  }
  override Opened() {
    this.draw();
  }
  private draw() {
    // Called from the platform's callback, too, when the window may not be open.
    if (!this.isOpen) return;
    const { itemList, labDays, labAdded, btnGet } = this.uiView!;
    itemList.array = thingsOf(GlobalID.getStrVal(GameValue.desktopGift));
    labDays.text = '从桌面打开游戏，就能收到';
    labAdded.text = this.isAdded ? '已经在桌面上了' : '';
    btnGet.disabled = this.isAdded;
  }
  protected override taps(): Taps<'gameAdd2Desk'> {
    return { btnGet: () => PlatformInterface.getMe().addShortcut() };
  }
}
