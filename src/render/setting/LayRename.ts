/** Popup for changing the player's name, which is free the first time. */

import type { HTMLDivElement, Image } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { resPath } from '#logic/loader/resTypes';
import { ifUnchanged } from '#logic/plat/ifUnchanged';
import { PlatformInterface, TextKind } from '#logic/plat/PlatformInterface';
import { CmnTable } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

/**
 * Shown in the popup only; the rename request itself carries no price.
 */
const PRICE = { item: 701002, count: 500 };
const MAX_LENGTH = 10;

export class LayRename extends MgrCmn<Views['gaiming']> {
  override leavesOthers = true;

  constructor() {
    super(view('gaiming'));
  }

  protected override takes(): Takes {
    // Redraws the price box when the bag changes.
    return { itemCmdUpdateBagItem: this.Draw };
  }

  override InitLay() {
    this.uiView!.textName.on('input', this, this.truncate);
  }
  override Opened() {
    this.uiView!.textName.text = '';
    this.Draw();
  }

  private Draw() {
    // Bag updates can arrive while the popup is closed, when there is nothing to draw.
    if (!this.isOpen) return;
    const { boxCost1, labFirst } = this.uiView!;
    // ReNameTime counts the renames done so far, so 0 means that the first one is still free. The
    // label and the price box exclude each other.
    const isFree = GlobalData.data.ReNameTime <= 0;
    labFirst.visible = isFree;
    boxCost1.visible = !isFree;
    const icon = boxCost1.getChildByName<Image>('icon')!;
    const text = boxCost1.getChildByName<HTMLDivElement>('html')!;
    icon.skin = resPath('icon', `${CmnTable.GetItemLB(PRICE.item)!.smallIcon}.png`);
    text.innerHTML = cStr(`X${PRICE.count}`, '#151515');
    // Fits the box to its contents, so it has to come after the icon and the text are set.
    boxCost1.width = icon.width + text.textWidth + 20;
  }

  /** Truncates a name that is too long while it is typed. */
  private truncate() {
    const { textName } = this.uiView!;
    if (!isTooLong(textName.text)) return;
    TipMsg.messageLocal(101525);
    // Spreading splits the text by code points, so removing the last element can't cut a surrogate
    // pair, such as an emoji, in half. Characters go from the end until the rest fits.
    const characters = [...textName.text];
    while (isTooLong(characters.join(''))) characters.pop();
    textName.text = characters.join('');
  }

  protected override taps(): Taps<'gaiming'> {
    return {
      btnCancel: this.TurnOff,
      btnDone: this.DoRename,
    };
  }

  /**
   * Runs the local checks first, then has the platform check the text. The request to the server
   * is sent from `checked`, once that answer is there.
   */
  private DoRename() {
    const { textName } = this.uiView!;
    const name = textName.text;
    if (!name) return TipMsg.messageLocal(200274);
    if (isTooLong(name)) return TipMsg.messageLocal(200273);
    // The login name can start with a prefix such as "s12.", which is why it goes through
    // playerName before it is compared with the typed text.
    if (name === playerName(LoginDefine.s_LoginRoleStr))
      return TipMsg.message('你已经叫这个名字了');
    const checked = ifUnchanged(this, [textName], this.checked);
    PlatformInterface.getMe().CheckForbidStr(name, checked, TextKind.name);
  }
  private checked(isRefused: boolean, newname: string) {
    // Leaves the popup open. MgrPlayerInfo closes it when the server confirms the new name, so
    // after a refusal the player can try another.
    if (isRefused) TipMsg.messageLocal(101255);
    else GlobalRef.s_RoleCfgMgr.rename(newname);
  }
}

/**
 * Shared by typing and by the final check, so that both apply the same limit. The length comes
 * from getCnStrLength and needn't equal the number of characters.
 */
const isTooLong = (name: string) => StrUtils.getCnStrLength(name) > MAX_LENGTH;
