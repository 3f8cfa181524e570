/** The ranking of those who give the three friends most: as it is now, as it was last week, and what places bring. */

import { handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { type Placed, place, prizeFor, prizes, thresholds } from '#logic/entity/donors';
import { ItemTool } from '#logic/entity/ItemTool';
import type { Messages, stHumanRankInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import type { PrizeBand } from '../activity/receRank/XianShiRwdCell';
import { MgrCmn } from '../MgrCmn';
import type { RankedDonor } from '../runtime/relic/RelicRankCell';
import type { Honoured } from '../runtime/runtime/PodiumPlace';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';

/** Boards by their tabs; the last tab shows the prizes. */
const BOARDS = [61, 62];
const FIRST = 3;
const Text = { isFree: 220198, needs: 220199, short: 220200, rank: 220201, unlisted: 100010 };

type Donor = Placed<stHumanRankInfo>;

export class MgrMeiRenRank extends MgrCmn<Views['meirenpaihang']> {
  override leavesOthers = true;

  private RankList: Donor[] = [];
  private _MyRank: Donor | undefined;
  private Score = 0;

  constructor() {
    super(view('meirenpaihang'));
  }

  protected override takes(): Takes {
    return { '16.2': this.SyncRank };
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listRwd, lay.imgNextRwd);
    lay.listRwd.array = bands();
    lay.tabRank1.selectHandler = handler(this, this.OnSelChange);
  }
  override Opened() {
    this.uiView!.tabRank1.selectedIndex = 0;
  }
  override Closed() {
    this.uiView!.tabRank1.selectedIndex = -1;
  }

  private OnSelChange(tab: number) {
    if (tab < 0) return;
    const { boxRank, boxMyRank, boxRwd } = this.uiView!;
    const board = BOARDS[tab];
    boxRank.visible = !!board;
    boxRwd.visible = !board;
    boxMyRank.visible = tab === 0;
    boxRank.bottom = tab === 0 ? 216 : 122;
    if (board) this.send2svr('16.1', { _type: board });
    else this.drawRwdBox();
  }

  private SyncRank({ _type, info }: Messages['16.2']) {
    if (!this.isOpen || !BOARDS.includes(_type)) return;
    this.RankList = place(info, thresholds());
    if (_type === BOARDS[0]) {
      const isOwn = ({ guid }: stHumanRankInfo) => guid === LoginDefine.s_LoginOnlyID;
      this.Score = info.find(isOwn)?.dwValue2 ?? 0;
      this._MyRank = this.RankList.find(({ entry }) => entry && isOwn(entry));
    }
    this.DrawUI();
    this.drawRwdBox();
  }

  private DrawUI() {
    const { listRank, podium, rowOwn } = this.uiView!;
    listRank.array = this.RankList.map(rowOf);
    podium.dataSource = Array.from({ length: FIRST }, (_, at) => honoured(this.RankList[at]));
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
    const won = own && prizeFor(own.rank, this.Score, prizes());
    labRwdRnk.text = own ? LT(Text.rank, [own.rank]) : LT(Text.unlisted);
    MyRmbNum.text = won?.short ? LT(Text.short, [won.short]) : '';
    MyRwd.array = won ? ItemTool.Parse2Itm(won.goods) : [];
  }
}

function rowOf({ rank, entry, needed }: Donor): RankedDonor {
  if (!entry) {
    const note = needed ? LT(Text.needs, [needed]) : '';
    return { rank, name: LT(Text.isFree), note, value: '', isVacant: true };
  }
  const { szName, dwLevel, dwValue2, headId } = entry;
  return {
    rank,
    name: playerName(szName),
    note: StrUtils.ToLev(dwLevel),
    value: StrUtils.ShowCoinStr(dwValue2),
    head: headId,
  };
}

function honoured(donor: Donor | undefined): Honoured | null {
  const { entry } = donor ?? {};
  if (!entry) return null;
  return {
    name: playerName(entry.szName),
    value: entry.dwValue2,
    look: entry.bodyId || entry.headId,
  };
}

/** The places that each prize is for. */
function bands(): PrizeBand[] {
  return prizes().map(({ rank, rwds, subGoal }, at, all) => ({
    param1: (all[at - 1]?.rank ?? 0) + 1,
    param2: rank,
    rwds,
    param4Desc: subGoal ? LT(Text.needs, [subGoal]) : '',
  }));
}
