/** Other members' sealings, which the player can help with. */

import { type Box, mainTimer } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { SECOND } from '#utils/ms';
import { cStr } from '#utils/RichTextUtils';
import { type Views, view } from '#views';
import { withGone } from '../../runtime/goneRows';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';
import type { FmTeamCell, ShownCircle } from './runtime/FmTeamCell';

/**
 * `MgrClanFm` calls `refresh` whenever the sealings change, which redraws the rows. In between,
 * `loop` updates just what depends on the time.
 */
export class TipsFmHelp extends TipsCmn<Views['guildfengmo2']> {
  constructor() {
    super(view('guildfengmo2'), false);
  }

  override Opened() {
    super.Opened();
    // Only now: circles come and go while it is open, and the buttons must not move.
    fitRows(this.uiView!, this.uiView!.listTeam);
    mainTimer.loop(SECOND, this, this.loop);
  }
  override Closed() {
    mainTimer.clear(this, this.loop);
  }
  private loop() {
    // A cell without data is skipped, because `FmTeamCell.loop` reads its circle without a check.
    for (const cell of this.uiView!.listTeam.cells as Box[]) {
      if (cell.dataSource) (cell as FmTeamCell).loop();
    }
  }

  refresh() {
    if (this.isOpen) this.Draw();
  }
  override Draw() {
    const { listTeam, htmlDesc } = this.uiView!;
    const { s_fm } = GlobalRef;
    // Can be negative after unrewarded helps: the text then shows 0, and the color changes as soon
    // as none are left.
    const left = s_fm.timeAstDay - s_fm.timeAsted;
    const count = `(${Math.max(left, 0)}/${s_fm.timeAstDay})`;
    htmlDesc.innerHTML = `今天还有奖励的助战${cStr(count, left > 0 ? '#494949' : '#cb192b')}`;
    // Rows are matched by the leader's id. The first cell exists, as `helpOtherList` leaves out
    // sealings without cells.
    const rows = withGone(listTeam, s_fm.helpOtherList, (ins) => ins.cellinfos[0]!.onlyid);
    listTeam.array = rows.map(
      (ins): ShownCircle => ({
        ins,
        isGone: ins.isGone,
        leader: ins.cellinfos[0]!,
        self: ins.cellinfos.find(({ onlyid }) => onlyid === LoginDefine.s_LoginOnlyID),
      }),
    );
  }
}
