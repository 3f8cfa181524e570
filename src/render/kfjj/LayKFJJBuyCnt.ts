/**
 * Asks whether to buy another ladder challenge. The question can be turned off, up to its price.
 */

import { storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { AskBox, type Question } from '../msgBox/AskBox';
import { upTo } from '../msgBox/askOnce';

/**
 * Built at each call from the ids current at that moment, so each player's choice is stored apart.
 */
const key = () => `${LoginDefine.sid}${LoginDefine.s_Qid}${GlobalData.data.Only64ID}.BuyKFCount`;

export class LayKFJJBuyCnt extends AskBox<Question & { price: number }> {
  OpenLay(desc: string, price: number) {
    // The stored number is the highest price bought without asking. With 50 stored, 30 and 50 are
    // bought at once and 60 asks again; with nothing stored, -1 makes even a price of 0 ask.
    if (price <= Number(storage.getItem(key()) ?? -1)) this.OnClickBuy();
    else this.open({ desc, price });
  }
  override Draw() {
    const { checkTips, labTips, boxTips } = this.uiView!;
    const { desc, price } = this.m_Data!;
    boxTips.visible = true;
    checkTips.selected = false;
    labTips.text = upTo(price, '元宝');
    this.showMessage(desc);
  }
  protected confirmed({ price }: { price: number }) {
    // Stored only on confirming with the tick set, so an unticked purchase leaves an earlier limit
    // as it was.
    if (this.isTicked) storage.setItem(key(), price);
    this.OnClickBuy();
  }
  OnClickBuy() {
    GlobalRef.s_KF_Race.buy();
  }
}
