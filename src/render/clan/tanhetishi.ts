/** Asks whether to replace an absent guild leader. */

import { GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import type { simpleClanMember } from '#netData';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipItm } from '../item/TipItm';
import { smallIconOf } from '../runtime/shop/CoinIcon';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { PanelClanMember } from './PanelClanMember';

/**
 * Item number for the icon and the item window. The amount the player has is read through
 * `Resource.INGOTS` instead.
 */
const INGOT = 701002;
/**
 * Key of the price in the global values, not the price itself.
 */
const PRICE = 920;

export class tanhetishi extends TipsCmn<Views['tanhetishi'], simpleClanMember> {
  constructor() {
    super(view('tanhetishi'));
  }

  protected override takes(): Takes {
    return { '6.25': ({ code }) => TipMsg.StrErr('6.25', code) };
  }

  /**
   * `mayReturn` is read from the member page and decides between two messages: the spatula can be
   * taken back free of charge, or the leader can be replaced for ingots. Only the second shows
   * `sbbox`.
   */
  override Draw() {
    const { htmlDesc, sbbox, imgxiaohao, labxiaohao } = this.uiView!;
    const { mayReturn } = PanelClanMember.getMe();
    sbbox.visible = !mayReturn;
    imgxiaohao.skin = smallIconOf(INGOT);
    const name = playerName(this.m_Data!.cretName);
    const lines = mayReturn
      ? [`锅铲在${name}手里。`, '七天内可以拿回来，不花元宝。']
      : [LT(200640, [name]), '他七天内回来，还能拿回会长的位子。'];
    const have = owned(Resource.INGOTS);
    htmlDesc.innerHTML = lines.map((line) => cStr(line, '#5c3b38', 26)).join('<br/>');
    labxiaohao.text = `${StrUtils.ShowCoinStr(have)}/${GlobalID.getStrVal(PRICE)}`;
    // Having exactly the price is enough; the amount turns red only below it.
    labxiaohao.color = have >= GlobalID.getVal(PRICE) ? '#151515' : '#b93434';
  }

  /**
   * Both cases send the same request, so the client doesn't tell the server which one it showed.
   * The answer arrives as 6.25, and its code becomes a message.
   */
  protected override taps(): Taps<'tanhetishi'> {
    return {
      imgxiaohao: () => TipItm.getMe().openId(INGOT),
      ...this.closingAfter({ btnConfirm: () => GlobalRef.s_ClanMgr.sendTanHe() }),
    };
  }
}
