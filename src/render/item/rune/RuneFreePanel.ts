/** Exchanges points from merging for an amulet. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeItem } from '#logic/entity/ItemTool';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { nameIn } from '../../tips/itemName';

/**
 * Shows the offered item and compares its price with the player's score each time the window
 * opens. The button sends '3.85' without any data, so the request names neither item nor price.
 */
export class RuneFreePanel extends MgrCmn<Views['fuwenduihuan']> {
  override leavesOthers = true;

  constructor() {
    super(view('fuwenduihuan'));
  }

  override BeforeTurnOn() {
    const { imgItem, labName, labTip, labCnt, btnChange } = this.uiView!;
    const item = makeItem(GlobalID.getVal(GameValue.amuletOffered));
    const price = GlobalID.getVal(GameValue.amuletPrice);
    const { score } = GlobalRef.s_BookMgr;
    imgItem.dataSource = item;
    nameIn(labName, item.baseInfo);
    labTip.text = `花费${price}护符积分`;
    labCnt.text = `${score}/${price}`;
    labCnt.color = score < price ? '#cb192b' : '#151515';
    // The button follows `CostEnough` of `s_BookMerage`, while the colour of the count comes from
    // the comparison of `score` and `price` above.
    btnChange.disabled = !GlobalRef.s_BookMerage.CostEnough;
  }

  protected override taps(): Taps<'fuwenduihuan'> {
    return this.closingAfter({ btnChange: () => this.send2svr('3.85') });
  }
}
