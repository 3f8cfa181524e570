/** Lets the player select one of the grand prizes. */

import { handler } from '#engine';
import { Pass } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

/**
 * Shows the possible grand prizes and passes the selected one to s_ZL_Choose, without sending
 * anything to the server. Open stores the set before the window appears, because Opened selects
 * it. Sets count from 1 and list positions from 0, so set 0 means that nothing is selected.
 */
const CHOOSE_FIRST = 101592;

export class PanelOpRwdChoose extends MgrCmn<Views['zhanlingdajiang']> {
  override leavesOthers = true;
  private _grade = 0;

  constructor() {
    super(view('zhanlingdajiang'));
  }
  Open(grade: number) {
    this._grade = grade;
    this.TurnOn();
  }

  /** The grand prize of a set is in its first level. */
  private get prizes() {
    // The order of the rows matters, as confirm derives the set from the position in this list.
    // Each of these levels must have at least one actRwd.
    return GetLB('zhanlingbase_cp')
      .where({ type: Pass.CHOICE, order: 1 })
      .map(({ actRwd }) => actRwd![0]!);
  }

  override InitLay() {
    this.uiView!.listItem2.selectHandler = handler(this, this.showPrize);
  }
  override Opened() {
    const { listItem2 } = this.uiView!;
    listItem2.array = this.prizes.map((thing) => ({ thing }));
    // Set 2 selects position 1. Set 0 gives -1, for which showPrize finds no prize and shows
    // imgAdd instead.
    listItem2.selectedIndex = this._grade - 1;
    this.showPrize(this._grade - 1);
  }
  private showPrize(index: number) {
    const { imgCtn, imgAdd, labName } = this.uiView!;
    const prize = this.prizes[index];
    imgCtn.dataSource = prize ?? null;
    imgCtn.visible = !!prize;
    imgAdd.visible = !prize;
    labName.text = prize ? (CmnTable.GetItemLB(prize.dwBaseId)?.name ?? '') : '';
  }

  protected override taps(): Taps<'zhanlingdajiang'> {
    return { btnConfirm: this.confirm };
  }
  private confirm() {
    const { selectedIndex } = this.uiView!.listItem2;
    // Without a selection the panel stays open, so the player can still choose.
    if (selectedIndex < 0) {
      TipMsg.messageLocal(CHOOSE_FIRST);
      return;
    }
    // Position 2 becomes set 3. The setter also redraws the page and its board, so the prize is
    // visible there when this panel closes.
    GlobalRef.s_ZL_Choose.grade = selectedIndex + 1;
    this.TurnOff();
  }
}
