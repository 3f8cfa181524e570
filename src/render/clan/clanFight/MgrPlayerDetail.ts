/** A player's line-up in the guild war with its remaining life. */

import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { pbClanBattleDetailOnTarget } from '#netData';
import { gameArgs } from '#utils/gameArgs';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';

/**
 * Index of the line-up for the guild war, used both for the fighting strength and for the cards.
 */
const { CardFormatDefine_ClanFight: LINE_UP } = CardFormatDefine;
const MIGHT = 200992;

export class MgrPlayerDetail extends MgrCmn<Views['clanFight/clanFightPlayerDetail']> {
  private detail: pbClanBattleDetailOnTarget | undefined;

  constructor() {
    super(view('clanFight/clanFightPlayerDetail'));
  }

  /**
   * The detail is stored before the view turns on, because BeforeTurnOn reads it from the field.
   */
  open(detail: pbClanBattleDetailOnTarget) {
    this.detail = detail;
    this.TurnOn();
  }

  override CanOpen(): boolean {
    return gameArgs.isDebug || GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_CBattle);
  }
  override InitLay() {
    StageMgr.GetMe().SFree(this);
  }
  override BeforeTurnOn() {
    const { thetarget, tardis } = this.detail ?? {};
    // Without `tardis` there is no line-up to show, so the view is left as it is.
    if (!tardis) return;
    const { boxShow, labName1, labCP1 } = this.uiView!;
    const might = tardis.simpleinfo?.fightscore[LINE_UP] ?? 0;
    labName1.text = playerName(thetarget?.name ?? '');
    labCP1.text = might ? LT(MIGHT, [StrUtils.ToPower(might)]) : '';
    // Empty places become null instead of being dropped, so that `place` stays the index into
    // `hppercent` and the cards behind a gap keep their position.
    boxShow.dataSource = CardUtils.getCards(tardis, LINE_UP).map(({ cardid, cardlev }, place) => {
      if (!cardid) return null;
      // Life is a share of `hpMax` 1. A missing value or 0 counts as full life, and a negative one
      // as none: 0.4 stays 0.4, 0 becomes 1, and -1 becomes 0.
      const hpnow = Math.max(0, thetarget?.hppercent[place] || 1);
      return Object.assign(CardUtils.genCard(cardid, cardlev), { ext: { hpMax: 1, hpnow } });
    });
  }
}
