/**
 * Overview of all leaderboards with their leaders. Also leads to replays and cross-server rankings.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { RankEm } from '#enmu/rank';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { onPick } from '../runtime/onPick';
import type { Honoured } from '../runtime/runtime/PodiumPlace';
import { StageMgr } from '../StageMgr';
import { BoardPage } from './BoardPage';
import { boardOf, firstOf } from './placed';

/** Table categories of the rankings of players and heroes, which may have first achievers. */
const HERE = [1, 2];
const { RankEm_KF_Tianti: LADDER } = RankEm;
/** Rankings shown here, if the table has them; the others are on the pages behind them. */
const SHOWN: readonly number[] = [
  RankEm.RankEm_ZhanLi,
  RankEm.RankEm_ZhengZhan,
  RankEm.RankEm_Shu,
  RankEm.RankEm_WuJing,
  RankEm.RankEm_Client_Jingji,
  LADDER,
];
const CROSS = '跨服榜';

export class RankEntranManager extends BoardPage<Views['leaderboards']> {
  override readonly opensWith = FunctionID.FID_Rank;
  /** Types of first achievements with an unclaimed gift. */
  private waiting: readonly number[] = [];

  constructor() {
    super(view('leaderboards'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.2': this.sendRankRedHotMsg,
      '28.7': this.sendRankRedHotMsg,
      '28.8': ({ chartachtypes }) => this.wait(chartachtypes),
      UIE_ConInited: this.sendRankRedHotMsg,
    };
  }
  /** Requests which rankings have unclaimed gifts. */
  sendRankRedHotMsg() {
    if (!GlobalRef.s_FOpen.FunOK(FunctionID.FID_Rank)) return;
    const boards = CmnTable.GetLBList('paihangbang_cp').filter(({ index }) => HERE.includes(index));
    if (boards.length) this.send2svr('28.8', { chartachtypes: boards.map(({ type }) => type) });
  }
  private wait(types: readonly number[]) {
    this.waiting = types;
    RedDotBinder.STip(this, RedEm.RedEm_PH_1, types.length);
    if (this.isOpen) this.draw();
    GlobalRef.s_RankMgr.ProcRDByType();
  }

  /** The type of first achievements for a ranking, -1 for none. */
  achievementsOf(ranking: number): number {
    const rows = CmnTable.GetLBList('paihangchengjiu_cp');
    return rows.find(({ rankType }) => rankType === ranking)?.type ?? -1;
  }
  hasGift(ranking: number): boolean {
    return this.waiting.includes(this.achievementsOf(ranking));
  }

  /** Every category has at least one entry. */
  private get types(): number[] {
    const types = SHOWN.filter(boardOf);
    const known = new Set(types.map((type) => boardOf(type)!.index));
    for (const { index, show } of CmnTable.GetLBList('paihangbang_cp')) {
      if (!show || known.has(index)) continue;
      known.add(index);
      types.push(firstOf(index));
    }
    return types;
  }
  protected shows(type: number): boolean {
    return this.types.includes(type);
  }
  override InitLay() {
    onPick(this.uiView!.listBoard, handler(this, this.enter));
    RedDotBinder.DBind(this.uiView!.imgTipVideo, RedEm.RedEm_Recs);
    StageMgr.GetMe().UnMutex(GlobalRef.s_Video, this);
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_Video);
  }
  override BeforeTurnOn() {
    this.draw();
  }
  override Opened() {
    for (const type of this.types) this.ask(type);
    this.sendRankRedHotMsg();
  }

  protected draw() {
    this.uiView!.listBoard.array = this.types.map((type) => {
      const tall = {
        title: type === LADDER ? CROSS : boardOf(type)!.name,
        first: { dataSource: this.firstOn(type) },
        dot: { visible: this.hasGift(type) },
      };
      return { tall: { dataSource: tall } };
    });
  }
  /** Null if nobody is ranked yet. Until the ranking is loaded only the stone is shown. */
  private firstOn(type: number): Honoured | null {
    const rows = this.boards.get(type);
    return rows ? (rows[0] ?? null) : { name: this.lockOf(type) ?? '', value: '' };
  }
  private enter(at: number) {
    const type = this.types[at]!;
    if (type === LADDER) GlobalRef.s_KF_Rank.openWithIndex(2);
    else GlobalRef.s_RankMgr.OnByMain(boardOf(type)!.index, type);
  }

  protected override taps(): Taps<'leaderboards'> {
    return {
      btnVideo: () => GlobalRef.s_Video.TurnOn(),
      btnCross: () => GlobalRef.s_KF_Rank.openWithIndex(0),
    };
  }
}
