/** A guild's members in the war, with access to their fights. */

import { handler } from '#engine';
import { WarAsk } from '#enmu/clan';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbClanBattleFightLog_Clan } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

const DEEDS = 251000;

export class ClanFightHistory extends TipsCmn<
  Views['clanFight/clanFightHistory'],
  pbClanBattleFightLog_Clan
> {
  constructor() {
    super(view('clanFight/clanFightHistory'));
  }
  protected override takes(): Takes {
    return { '31.66': (deeds) => this.open(deeds) };
  }

  override InitLay() {
    BindLSTip(this.uiView!.listPlayers, this.uiView!.imgNext);
  }
  override Draw() {
    this.uiView!.listPlayers.array = (this.m_Data?.infos ?? []).map((war) => ({
      person: { dataSource: { id: war.playeroid, headId: war.headid } },
      name: playerName(war.playername),
      might: LT(DEEDS, [war.killcnt, war.botcnt]),
      btnDetail: {
        visible: !!GlobalRef.s_ClanBattleMgr.war.me,
        clickHandler: handler(this, this.askFights, [war.playeroid]),
      },
    }));
  }

  private askFights(parm64_1: OnlyId) {
    const area = GlobalRef.s_ClanBattleMgr.war.main?.claninfo?.area ?? 0;
    this.send2svr('31.49', { querytype: WarAsk.fights, parm1: area, parm64_1 });
  }
}
