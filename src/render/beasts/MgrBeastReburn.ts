/** The beasts begin anew: shows what comes back, and asks the server for it. */

import { setButtonCD } from '#customUI/setButtonCD';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { type Beast, refundOf } from '#logic/entity/beasts';
import { ItemTool } from '#logic/entity/ItemTool';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { showInMiddle } from '../tips/rewardRow';

export class MgrBeastReburn extends MgrCmn<Views['beastReset']> {
  override leavesOthers = true;

  private beast: Beast = { level: 0, grade: 0 };

  constructor() {
    super(view('beastReset'));
  }

  openLay(beast: Beast) {
    this.beast = beast;
    this.TurnOn();
  }
  override InitLay() {
    const { listItems, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listItems, imgNext, imgPrev);
  }
  protected override taps(): Taps<'beastReset'> {
    return { btnDone: this.reset };
  }
  override BeforeTurnOn() {
    const { listItems, btnDone } = this.uiView!;
    showInMiddle(listItems, ItemTool.Parse2Itm(refundOf(this.beast)));
    btnDone.disabled = false;
  }
  private reset() {
    this.send2svr('2.165', { optype: CompanionAct.BEGIN_ANEW });
    setButtonCD(this.uiView!.btnDone);
    this.TurnOff();
  }
}
