/** Shop for the points of an event's game: `MgrActShopPanel.getMe().open(activity)`. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { type Activity, activities, type RewardState } from '#logic/entity/activities';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { onPick } from '../../runtime/onPick';
import { takenLast } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';
import { currencyOf, exchange, wareOf } from '../exchange';

/**
 * Sells the rewards of one event for that event's own currency. Draw stores the rewards in the
 * order in which they are listed, and pick uses the tapped position to find the reward in that
 * stored order. Changes of the bag and message 28.22 redraw the window, but only while it is open.
 */
export class MgrActShopPanel extends TipsCmn<Views['FateShop1'], Activity> {
  private wares: readonly RewardState[] = [];

  constructor() {
    super(view('FateShop1'));
  }

  protected override takes(): Takes {
    return {
      '28.22': this.redraw,
      '28.29': this.dayEnds,
      itemCmdUpdateBagItem: this.redraw,
    };
  }
  private redraw() {
    if (this.isOpen) this.Draw();
  }

  override InitLay() {
    const { listItem, imgArr } = this.uiView!;
    BindLSTip(listItem, imgArr);
    onPick(listItem, handler(this, this.pick));
  }
  override Opened() {
    super.Opened();
    GlobalRef.s_ActMainMgr.follow(this, [this.m_Data!.mainID]);
  }
  override Draw() {
    const { mainID, name } = this.m_Data!;
    const { labTitle, imgIcon, labNum, listItem } = this.uiView!;
    const currency = currencyOf(mainID);
    labTitle.text = name;
    imgIcon.coinType = currency;
    labNum.text = StrUtils.ShowCoinStr(owned(currency));
    // Store and list must have the same order, as pick gets nothing but a position. wareOf is
    // applied entry by entry, so a tap on position 2 exchanges wares[2].
    this.wares = takenLast(listItem, activities.rewards(mainID));
    listItem.array = this.wares.map(wareOf);
  }
  private pick(at: number) {
    exchange(this.wares[at]!);
  }
}
