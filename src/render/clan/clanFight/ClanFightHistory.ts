/** A guild's members in the war, with access to their fights. */

import { handler } from '#engine';
import { WarAsk } from '#enmu/clan';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OnlyId } from '#logic/net/onlyId';
import type { pbClanBattleFightLog_Clan } from '#netData';
import { playerName } from '#utils/playerName';
import { type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';
import { fitRows } from '../../windows/fitRows';

/**
 * Opens itself when message 31.66 arrives and lists the members it contains. From there, a row's
 * button requests the fights of that member.
 */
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

  /**
   * Ties the arrow image to the list once, when the layout is set up, and not on each redraw.
   */
  override InitLay() {
    BindLSTip(this.uiView!.listPlayers, this.uiView!.imgNext);
  }
  override Opened() {
    super.Opened();
    fitRows(this.uiView!, this.uiView!.listPlayers);
  }
  /**
   * The player's own entry in the war supplies the area for the requests. Without one the buttons
   * are hidden, so no request goes out with an undefined area. The area is fixed in the handlers
   * when drawing, and a message without `infos` gives an empty list.
   */
  override Draw() {
    const { me } = GlobalRef.s_ClanBattleMgr.war;
    this.uiView!.listPlayers.array = (this.m_Data?.infos ?? []).map((war) => ({
      person: { dataSource: { id: war.playeroid, headId: war.headid } },
      name: playerName(war.playername),
      might: `击杀次数：${war.killcnt}　守卫：${war.botcnt}`,
      btnDetail: {
        visible: !!me,
        clickHandler: handler(this, this.askFights, [me?.area, war.playeroid]),
      },
    }));
  }

  /**
   * Both parameters carry the names of the request's fields: first the area, then the player's id.
   */
  private askFights(parm1: number, parm64_1: OnlyId) {
    this.send2svr('31.49', { querytype: WarAsk.fights, parm1, parm64_1 });
  }
}
