/** Result of the guild war: the guild's rank and islands, and the player's victories. */

import { WarAsk } from '#enmu/clan';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { pbClanBattleEndMsg } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Text id of the line with the guild's rank, which is filled in as its argument.
 */
const PLACE = 201008;

/**
 * Shows the message about the war's end, which must be present when the window draws. The player's
 * name isn't part of what is read from it and comes from the login data.
 */
export class ClanFightEnd extends TipsCmn<Views['clanFight/clanFightEnd'], pbClanBattleEndMsg> {
  constructor() {
    super(view('clanFight/clanFightEnd'));
  }

  override Draw() {
    const { clanrank, citynum, killnum } = this.m_Data!;
    const { labName, labRank, labFieldNum, labKillNum } = this.uiView!;
    labName.text = playerName(LoginDefine.s_LoginRoleStr);
    labRank.text = LT(PLACE, [clanrank]);
    labFieldNum.text = `${citynum}`;
    labKillNum.text = `${killnum}`;
  }
  protected override taps(): Taps<'clanFight/clanFightEnd'> {
    return { btnRank: this.askRanks };
  }
  /**
   * Asks for the ranking of the area in the message. An area of 0 or a missing one becomes 1.
   */
  private askRanks() {
    this.send2svr('31.49', { querytype: WarAsk.ranks, parm1: this.m_Data!.area || 1 });
  }
}
