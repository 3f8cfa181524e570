/** The camp exchange: for pills that are left over it has heroes of each camp, and those who stand in for them. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { goodsOf, showPurse, wareOf } from './goods';
import { TipBuyItm } from './TipBuyItm';

const TYPE = 10;

export class LayShop extends MgrCmn<Views['shop3']> {
  override leavesOthers = true;

  constructor() {
    super(view('shop3'));
  }

  protected override takes(): Takes {
    return { UIE_URes: this.DrawUI, itemCmdUpdateBagItem: this.DrawUI, '4.20': this.DrawUI };
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabShopNew.selectHandler = handler(this, this.onSelect);
    TipBuyItm.sellFrom(lay.listItem);
    BindLSTip(lay.listItem, lay.imgArrow);
  }
  override Opened() {
    this.uiView!.tabShopNew.selectedIndex = 0;
    this.onSelect();
  }
  private onSelect() {
    this.uiView!.listItem.scrollTo(0);
    this.DrawUI();
  }

  /** The goods of a camp, the dearest first. */
  GetShowList(tab: number) {
    const ofCamp = goodsOf(TYPE).filter(
      ({ dwBaseId }) => CmnTable.GetItemLB(dwBaseId)?.fakeCamp === tab + 1,
    );
    const wares = ofCamp.map((row) => wareOf(row));
    return wares.sort((a, b) => b.price.count - a.price.count || a.goods.id - b.goods.id);
  }

  DrawUI() {
    if (!this.isOpen) return;
    const { listItem, tabShopNew, imgIcon, labNum } = this.uiView!;
    const wares = this.GetShowList(tabShopNew.selectedIndex);
    listItem.array = wares;
    showPurse(wares[0]?.goods, imgIcon, labNum);
  }
}
