/** The wall with all golden lists, and who stands first on each. From here one also comes to old fights and other cities. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { RankEm } from '#enmu/rank';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { isWorthAVisit } from '#logic/entity/worth';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { onPick } from '../runtime/onPick';
import { StageMgr } from '../StageMgr';
import { BoardPage } from './BoardPage';
import { boardOf } from './placed';

/** The category of the table that is about all cities. */
const ALL_CITIES = 5;
/** The lists that hang here; behind the others stand more of their kind. */
const SHOWN = [
  RankEm.RankEm_ZhanLi,
  RankEm.RankEm_ZhengZhan,
  RankEm.RankEm_Shu,
  RankEm.RankEm_WuJing,
  RankEm.RankEm_Client_Jingji,
  RankEm.RankEm_KF_Tianti,
];
const CROSS = '跨服榜';

const categoryOf = (type: number) => boardOf(type).index;

/** Until a list has come, its stone has no words. */
const NOT_TOLD = { name: '', value: '' };

export class RankEntranManager extends BoardPage<Views['leaderboards']> {
  override readonly opensWith = FunctionID.FID_Rank;
  /** Kinds of first achievements with a gift to take. */
  private waiting: readonly number[] = [];
  /** The achievements to which somebody has come, and those whose gifts he has had. */
  private reached: readonly number[] = [];
  private taken: readonly number[] = [];

  constructor() {
    super(view('leaderboards'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.2': ({ infos }) => {
        this.reached = infos.map(({ chartachindex }) => chartachindex);
        this.sendRankRedHotMsg();
      },
      '28.7': ({ prizegetlog }) => {
        this.taken = prizegetlog;
        this.sendRankRedHotMsg();
      },
      '28.8': ({ chartachtypes }) => this.wait(chartachtypes),
    };
  }
  /** Asks for which rankings there are gifts. */
  sendRankRedHotMsg() {
    if (GlobalRef.s_FOpen.FunOK(FunctionID.FID_Rank)) this.send2svr('28.8', { chartachtypes: [] });
  }
  private wait(types: readonly number[]) {
    this.waiting = types;
    const left = this.reached.filter((id) => !this.taken.includes(id));
    const gifts = left.map((id) => GetLB('paihangchengjiu_cp').find(id)?.reward ?? '');
    RedDotBinder.STip(this, RedEm.RedEm_PH_1, isWorthAVisit(gifts, GlobalData.MyLev()));
    if (this.isOpen) this.draw();
    GlobalRef.s_RankMgr.ProcRDByType();
  }

  /** The kind of first achievements that belongs to a ranking; -1 for none. */
  achievementsOf(ranking: number): number {
    const rows = CmnTable.GetLBList('paihangchengjiu_cp');
    return rows.find(({ rankType }) => rankType === ranking)?.type ?? -1;
  }
  hasGift(ranking: number): boolean {
    return this.waiting.includes(this.achievementsOf(ranking));
  }

  protected shows(type: number): boolean {
    return SHOWN.includes(type);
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
    for (const type of SHOWN) this.ask(type);
    this.sendRankRedHotMsg();
  }

  protected draw() {
    this.uiView!.listBoard.array = SHOWN.map((type) => ({
      title: categoryOf(type) === ALL_CITIES ? CROSS : boardOf(type).name,
      first: { dataSource: this.boards.has(type) ? this.boards.get(type)![0] : NOT_TOLD },
      dot: { visible: this.hasGift(type) },
    }));
  }
  private enter(at: number) {
    const type = SHOWN[at]!;
    const category = categoryOf(type);
    if (category === ALL_CITIES) GlobalRef.s_KF_Rank.openWithIndex(2);
    else GlobalRef.s_RankMgr.OnByMain(category, type);
  }

  protected override taps(): Taps<'leaderboards'> {
    return {
      btnVideo: () => GlobalRef.s_Video.TurnOn(),
      btnCross: () => GlobalRef.s_KF_Rank.openWithIndex(0),
    };
  }
}
