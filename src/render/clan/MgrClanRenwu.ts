/** What a member does each day for his guild, how active that makes him, and what the levels of that bring. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import { activityAttrs, activityRow } from '#logic/entity/guildActivity';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { stDisplayInfo, stSyncGuildTaskData } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type ListRow, type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { Patience } from '../Patience';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { LayClanHuoYue } from './LayClanHuoYue';

const NO_GUILD = 101260;
const HIGHEST = 100529;
const [REACH, LEVEL, TODAY] = [100530, 100531, 100532];
const [TAKE, TAKEN] = [100255, 100254];

type Level = Row<'clanhuoyue_cp'>;

export class MgrClanRenwu extends MgrCmn<Views['guild10']> {
  /** Progress by the kind of task. */
  private m_Info: Record<string, number> = {};
  private m_Lv = 0;
  private m_Exp = 0;
  private m_PrizeBit: boolean[] = [];
  private m_actCount = 0;
  private readonly patience = new Patience();

  constructor() {
    super(view('guild10'));
  }

  override MgrInit() {
    CardUtils.bindBounsAttrByID(() => (ClanDataMgr.ClanName ? activityAttrs(this.m_Lv) : []), this);
    CardUtils.bindBounsAttr(this.GetAbi, this);
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_ClanMgr);
  }
  protected override takes(): Takes {
    return { '6.116': this.SyncData, gradedClan: this.ChkRD, UIE_ConInited: this.ChkRD };
  }
  protected override results(): Results {
    return { '6.1': () => this.patience.answered() };
  }

  private SyncData({ log, val, prize, nGuildCurDayGotPoints }: stSyncGuildTaskData) {
    const hasRisen = this.m_Lv !== (val?.itemid ?? 0);
    this.m_Info = Object.fromEntries(log.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.m_actCount = nGuildCurDayGotPoints;
    this.m_PrizeBit = prize;
    this.m_Lv = val?.itemid ?? 0;
    this.m_Exp = val?.itemcount ?? 0;
    this.patience.answered();
    if (this.isOpen) this.DrawUI();
    LayClanHuoYue.getMe().refresh();
    this.ChkRD();
    if (hasRisen) this.RpcTo('cardrefresh');
  }

  // ---- questions -----------------------------------------------------------------------------------

  get level(): number {
    return this.m_Lv;
  }
  /** Whether the reward of a level is claimed. */
  HasGot(level: number): boolean {
    return !!this.m_PrizeBit[level];
  }
  /** What the heroes of others have by it. */
  GetAbi(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }): readonly Attr[] {
    const { clanid, simpleinfo } = viewed?.displayInfo ?? {};
    return clanid ? activityAttrs(simpleinfo?.guildtaskLev ?? 0) : [];
  }
  /** The first level whose reward waits. */
  private get due(): Level | undefined {
    const levels = CmnTable.GetLBList('clanhuoyue_cp').slice(0, this.m_Lv);
    return levels.find(({ id }) => !this.HasGot(id));
  }

  // ---- the page ------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Clan)) return false;
    if (!ClanDataMgr.ClanName) TipMsg.messageLocal(NO_GUILD);
    return !!ClanDataMgr.ClanName;
  }
  override InitLay() {
    const { listTask, ImageArr, imgTipGet } = this.uiView!;
    BindLSTip(listTask, ImageArr);
    RedDotBinder.DBind(imgTipGet, RedEm.RedEm_Clan8);
  }
  override BeforeTurnOn() {
    this.DrawUI();
    this.uiView!.listTask.scrollTo(0);
  }

  protected override taps(): Taps<'guild10'> {
    return {
      btnGet: () => this.due && this.claim(this.due.id),
      btnAll: () => LayClanHuoYue.getMe().TurnOn(),
    };
  }
  /** Asks for a level's reward. */
  claim(index: number) {
    if (this.patience.ask()) this.send2svr('6.123', { index });
  }

  private DrawUI() {
    const { labLev, boxAttr, listAttrs, listTask } = this.uiView!;
    const attrs = activityAttrs(this.m_Lv);
    labLev.text = StrUtils.ToLev(this.m_Lv);
    boxAttr.visible = attrs.length > 0;
    listAttrs.array = attrs.map((attr) => ({ text: AttrKind.getAttrsStr([attr]) }));
    this.DrawProBar();
    this.DrawReward();
    const tasks = CmnTable.GetLBList('clanrenwu_cp').map((task) => {
      const count = this.m_Info[task.type] ?? 0;
      return { task, count, isDone: count >= task.num };
    });
    tasks.sort((a, b) => Number(a.isDone) - Number(b.isDone) || a.task.order - b.task.order);
    listTask.array = tasks.map((one) => this.rowOf(one));
  }

  private DrawProBar() {
    const { proLev, labProgress, labAct } = this.uiView!;
    const next = activityRow(this.m_Lv + 1);
    proLev.value = next ? this.m_Exp / next.cost : 1;
    labProgress.text = next ? `${this.m_Exp}/${next.cost}` : LT(HIGHEST);
    labAct.text = `${LT(TODAY)}${this.m_actCount})`;
  }

  /** What waits, or what the next level will bring. */
  private DrawReward() {
    const { listRwd, htmldesc, btnGet } = this.uiView!;
    const { due } = this;
    const next = activityRow(this.m_Lv + 1);
    const shown = due ?? next ?? activityRow(this.m_Lv)!;
    listRwd.array = thingsOf(shown.rwds);
    htmldesc.innerHTML = LT(REACH) + cStr(`${shown.lev}`, '#cb192b') + LT(LEVEL);
    btnGet.label = LT(due || next ? TAKE : TAKEN);
    btnGet.disabled = !due;
  }

  private rowOf(row: { task: Row<'clanrenwu_cp'>; count: number; isDone: boolean }) {
    const { task, count, isDone } = row;
    const { desc, num, rwd, actID } = task;
    return {
      ground: { visible: !isDone },
      done: { visible: isDone },
      title: desc,
      bar: { value: Math.min(1, count / num) },
      count: `${Math.min(count, num)}/${num}`,
      points: `+${rwd}`,
      go: { visible: !isDone && !!actID, clickHandler: handler(this, this.goTo, [actID]) },
      tick: { visible: isDone },
    } satisfies ListRow<'guild10', 'listTask'>;
  }
  private goTo(action: number) {
    GameAction.doAction(action);
  }

  private ChkRD() {
    const isMember = !!ClanDataMgr.ClanName && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Clan);
    RedDotBinder.STip(this, RedEm.RedEm_Clan8, isMember && !!this.due);
    RedDotBinder.STip(this, RedEm.RedEm_Clan1, isMember && !!this.due);
  }
}
