/** The item that revives all fallen heroes of the expedition. */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipBuyItm } from '../mall/TipBuyItm';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { byWounds, lifeOf } from './woundedHeroes';

const SOUP = 206201;
const WAKES = 100181;
const WORDS = { colour: '#5c3b38', size: 27 };

/**
 * Shows the wounded and the number of bowls in the bag. Using one keeps the window open; it is
 * redrawn when the server's message or a change in the bag arrives.
 */
export class LayYZRevive extends TipsCmn<Views['yuanzheng2']> {
  constructor() {
    super(view('yuanzheng2'));
  }
  protected override takes(): Takes {
    return { '2.33': this.refresh, itemCmdUpdateBagItem: this.refresh };
  }
  private refresh() {
    // Messages also arrive while the window is closed, when there is nothing to redraw.
    if (this.isOpen) this.Draw();
  }
  /**
   * Read from the bag each time, so the count is current after buying or using one.
   */
  private get bowls(): number {
    return GlobalData.data.GetBag.GetItemCnt(SOUP);
  }

  override InitLay() {
    BindLSTip(this.uiView!.listHeros, this.uiView!.imgTipMore);
  }
  override Draw() {
    const { htmlDesc, listHeros, imgItem, labItemNum } = this.uiView!;
    htmlDesc.innerHTML = StrUtils.FmtHtm(LT(WAKES), WORDS.colour, WORDS.size);
    listHeros.array = byWounds(GlobalRef.s_YuanZhengMgr.HeroList);
    imgItem.dataSource = makeItem(SOUP);
    // One bowl is needed, so a stock of 3 reads 3/1. Red marks an empty stock.
    labItemNum.text = `${this.bowls}/1`;
    labItemNum.color = this.bowls ? '#151515' : '#cb192b';
  }

  protected override taps(): Taps<'yuanzheng2'> {
    return {
      btnGetItem: () => TipBuyItm.getMe().openByID(SOUP),
      btnCancel: this.TurnOff,
      btnUse: this.wake,
    };
  }
  private wake() {
    // Checked before the stock, so that nobody is led to buy or spend a bowl while all heroes
    // stand. A hero counts as fallen when lifeOf gives 0.
    const hasFallen = GlobalRef.s_YuanZhengMgr.HeroList.some((hero) => !lifeOf(hero));
    if (!hasFallen) TipMsg.message('没有人倒下，留着下次用');
    else if (!this.bowls) TipBuyItm.getMe().openByID(SOUP);
    else this.send2svr('2.54');
  }
}
