/** The leaderboard for presents to the companions: this week's, last week's, and the prizes. */

import { handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type Placed, place, prizeFor, prizes, thresholds } from '#logic/entity/donors';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Messages, stHumanRankInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { honoured, placeRow, prizeRows } from '../windows/places';

/** Ids of the leaderboards by tab. The last tab shows the prizes. */
const BOARDS = [61, 62];
/**
 * Text shown in place of a rank if the player has none.
 */
const UNLISTED = 100010;
const needs = (affection: number) => `心意达到${affection}`;

type Donor = Placed<stHumanRankInfo>;

/**
 * Choosing a tab requests its board with 16.1, and the answer 16.2 fills the list. The player's
 * own rank and score are taken from the first board only and keep their values while another tab
 * is shown.
 */
export class MgrMeiRenRank extends MgrCmn<Views['meirenpaihang']> {
  override leavesOthers = true;

  private RankList: Donor[] = [];
  private _MyRank: Donor | undefined;
  private Score = 0;

  constructor() {
    super(view('meirenpaihang'));
  }

  protected override takes(): Takes {
    return {
      '16.2': this.SyncRank,
      // A new week may have begun.
      '28.29': () => this.isOpen && this.resendRequests(),
    };
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listRwd, lay.imgNextRwd);
    lay.listRwd.array = prizeRows(prizes(), needs);
    lay.tabRank1.selectHandler = handler(this, this.OnSelChange);
  }
  override Opened() {
    this.uiView!.tabRank1.selectedIndex = 0;
  }
  override Closed() {
    // Deselects the tab, so that choosing tab 0 at the next opening is a change again and requests
    // fresh data. `OnSelChange` ignores the -1.
    this.uiView!.tabRank1.selectedIndex = -1;
  }

  override resendRequests() {
    this.OnSelChange(this.uiView!.tabRank1.selectedIndex);
  }

  private OnSelChange(tab: number) {
    if (tab < 0) return;
    const { boxRank, boxMyRank, boxRwd } = this.uiView!;
    // Undefined for the tab after the last board, which selects the prizes: tab 2 has no entry in
    // `BOARDS`.
    const board = BOARDS[tab];
    boxRank.visible = !!board;
    boxRwd.visible = !board;
    boxMyRank.visible = tab === 0;
    // The list ends higher on the first tab to leave room for the player's own row.
    boxRank.bottom = tab === 0 ? 216 : 122;
    if (board) this.send2svr('16.1', { _type: board });
    else this.drawRwdBox();
  }

  private SyncRank({ _type, info }: Messages['16.2']) {
    // Drops answers that arrive after closing and those for leaderboards that aren't shown here.
    if (!this.isOpen || !BOARDS.includes(_type)) return;
    this.RankList = place(info, thresholds());
    if (_type === BOARDS[0]) {
      const isOwn = ({ guid }: stHumanRankInfo) => guid === LoginDefine.s_LoginOnlyID;
      // Read from the received entries, not from the placed ones, so the score doesn't depend on
      // getting a rank.
      this.Score = info.find(isOwn)?.dwValue2 ?? 0;
      // A place can lack an entry, so that is checked before comparing ids.
      this._MyRank = this.RankList.find(({ entry }) => entry && isOwn(entry));
    }
    this.DrawUI();
    this.drawRwdBox();
  }

  private DrawUI() {
    const { listRank, podium, rowOwn } = this.uiView!;
    listRank.array = this.RankList.map((one) => placeRow(one, needs));
    podium.dataSource = honoured(this.RankList);
    // Without a score on the board, the row shows the player's total experience with the
    // companions.
    rowOwn.dataSource = {
      rank: this._MyRank?.rank ?? 0,
      name: playerName(GlobalData.name),
      head: GlobalData.role.feature?.HeadId,
      value: StrUtils.ShowCoinStr(this.Score || GlobalRef.m_LordLev.ContExp),
    };
  }

  private drawRwdBox() {
    const { labRwdRnk, MyRmbNum, MyRwd } = this.uiView!;
    const own = this._MyRank;
    // Without a rank there is no prize: the list stays empty and the hint is blank. If `short` is
    // 50, the hint asks for 50 more.
    const won = own && prizeFor(own.rank, this.Score, prizes());
    labRwdRnk.text = own ? `第${own.rank}名` : LT(UNLISTED);
    MyRmbNum.text = won?.short ? `再添${won.short}心意，奖励更好` : '';
    MyRwd.array = won ? thingsOf(won.goods) : [];
  }
}
