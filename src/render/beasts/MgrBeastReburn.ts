/** The beasts begin anew: shows what comes back, and asks the server for it. */

import { setButtonCD } from '#customUI/setButtonCD';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { type Beast, refundOf } from '#logic/entity/beasts';
import { ItemPair } from '#logic/tables/ItemPair';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';

const CELL = 124;
const WIDEST = 570;

export class MgrBeastReburn extends MgrCmn<Views['beastReset']> {
  private beast: Beast = { level: 0, grade: 0 };

  constructor() {
    super(view('beastReset'), 'beastReset');
  }

  openLay(beast: Beast) {
    this.beast = beast;
    this.TurnOn();
  }
  override InitLay() {
    const { listItems, imgNext, imgPrev, btnDone, btnClose } = this.uiView!;
    StageMgr.GetMe().SFree(this);
    BindLSTip(listItems, imgNext, imgPrev);
    btnDone.on('click', this, this.reset);
    btnClose.on('click', this, this.click2Close);
  }
  override BeforeTurnOn() {
    const { listItems, btnDone } = this.uiView!;
    const goods = ItemPair.toEntityItems(ItemPair.parseToArray(refundOf(this.beast)));
    listItems.width = Math.min(WIDEST, goods.length * (CELL + listItems.spaceX) - listItems.spaceX);
    listItems.array = goods;
    btnDone.disabled = false;
  }
  private reset() {
    this.send2svr('2.165', { optype: CompanionAct.BEGIN_ANEW });
    setButtonCD(this.uiView!.btnDone);
    this.TurnOff();
  }
}
