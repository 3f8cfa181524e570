/** Daily guild tasks, the player's activity level, and its rewards. */

import { handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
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
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { LayClanHuoYue } from './LayClanHuoYue';
import { isMember } from './membership';

/**
 * Text ids for LT. This one replaces the numbers on the progress bar when no further level exists.
 */
const HIGHEST = 100529;
const [REACH, LEVEL, TODAY] = [100530, 100531, 100532];
const [TAKE, TAKEN] = [100255, 100254];

type Level = Row<'clanhuoyue_cp'>;

/**
 * The whole state comes from '6.116' and is replaced with each message. Claiming a reward only
 * sends a request, so the button and the red dots change when the next message arrives.
 */
export class MgrClanRenwu extends MgrCmn<Views['guild10']> {
  override readonly opensWith = FunctionID.FID_Clan;
  /** The player's activity level. */
  level = 0;
  /** Progress towards the next level, and today's share of it. */
  private points = 0;
  private today = 0;
  /** Progress by type of task. */
  private progress: Record<string, number> = {};
  /** Levels whose reward was claimed. */
  private claimed: readonly boolean[] = [];

  constructor() {
    super(view('guild10'));
  }

  override MgrInit() {
    // Two sources of bonuses are registered. This one serves the player's own heroes and reads the
    // level and the guild at each call, so leaving the guild switches it off; GetAbi below serves
    // other players.
    CardUtils.bindBounsAttrByID(
      () => (ClanDataMgr.ClanName ? activityAttrs(this.level) : []),
      this,
    );
    CardUtils.bindBounsAttr(this.GetAbi, this);
    StageMgr.GetMe().UnMutex(this, GlobalRef.s_ClanMgr);
  }
  protected override takes(): Takes {
    return { '6.116': this.SyncData, gradedClan: this.ChkRD, UIE_ConInited: this.ChkRD };
  }

  private SyncData({ log, val, prize, nGuildCurDayGotPoints }: stSyncGuildTaskData) {
    // `val` may be missing, which counts as level 0 with no points.
    const { itemid: level = 0, itemcount: points = 0 } = val ?? {};
    // Compared before the field is overwritten. It is true for any change of level, also for a
    // fall, and for the first message if that brings a level above 0.
    const hasRisen = this.level !== level;
    // Turns the list into a lookup by task type. If a type came twice, the later entry would win;
    // a type that is missing is read as 0 in DrawUI.
    this.progress = Object.fromEntries(log.map(({ itemid, itemcount }) => [itemid, itemcount]));
    this.claimed = prize;
    this.level = level;
    this.points = points;
    this.today = nGuildCurDayGotPoints;
    if (this.isOpen) this.DrawUI();
    LayClanHuoYue.getMe().refresh();
    this.ChkRD();
    // The level decides the bonus of the heroes, so their values are refreshed once the new level
    // is stored, and only if it differs.
    if (hasRisen) this.RpcTo('cardrefresh');
  }

  // ---- queries ----------------------------------------------------------------------------------

  /** Whether the reward of a level was claimed. */
  HasGot(level: number): boolean {
    // Indexed by the level itself, not by level minus one. A level beyond the end of the list
    // counts as unclaimed.
    return !!this.claimed[level];
  }
  /** The bonus that heroes of other players get from it. */
  private GetAbi(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }): readonly Attr[] {
    // The viewed player's own data decides here, not this.level. Without a guild there is no
    // bonus, and a missing activity level counts as 0.
    const { clanid, simpleinfo } = viewed?.displayInfo ?? {};
    return clanid ? activityAttrs(simpleinfo?.guildtaskLev ?? 0) : [];
  }
  /** The first level with an unclaimed reward. */
  private get due(): Level | undefined {
    // Relies on the table being sorted by level from 1 without gaps: at level 3 the first three
    // rows are the reached ones. At level 0 the slice is empty and nothing is due.
    const levels = CmnTable.GetLBList('clanhuoyue_cp').slice(0, this.level);
    return levels.find(({ id }) => !this.HasGot(id));
  }

  // ---- the page ---------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return super.CanOpen() && isMember();
  }
  override InitLay() {
    const { listTask, ImageArr, imgTipGet } = this.uiView!;
    BindLSTip(listTask, ImageArr);
    RedDotBinder.DBind(imgTipGet, RedEm.RedEm_Clan8);
    StageMgr.GetMe().leadsTo(this, GlobalRef.s_ClanBoss, GlobalRef.s_RaceMgr);
  }
  override BeforeTurnOn() {
    this.DrawUI();
    this.uiView!.listTask.scrollTo(0);
  }

  protected override taps(): Taps<'guild10'> {
    return {
      // With nothing due, the tap sends no request.
      btnGet: () => this.due && this.claim(this.due.id),
      btnAll: () => LayClanHuoYue.getMe().TurnOn(),
    };
  }
  /** Claims the reward of a level. */
  claim(index: number) {
    this.send2svr('6.123', { index });
  }

  private DrawUI() {
    const { labLev, boxAttr, listAttrs, listTask } = this.uiView!;
    // On level 0, show the bonus of level 1.
    const attrs = activityAttrs(this.level || 1);
    labLev.text = StrUtils.ToLev(this.level);
    boxAttr.alpha = this.level ? 1 : 0.5;
    // Each bonus is wrapped in a list of its own so that it gets a separate row instead of one
    // joined text.
    listAttrs.array = attrs.map((attr) => ({ text: AttrKind.getAttrsStr([attr]) }));
    this.DrawProBar();
    this.DrawReward();
    const tasks = CmnTable.GetLBList('clanrenwu_cp').map((task) => {
      const count = this.progress[task.type] ?? 0;
      return { task, count, isDone: count >= task.num };
    });
    // Open tasks come before finished ones, since false counts as 0 and true as 1; within each
    // group the table's order decides. The map above made a new array, so sorting leaves the
    // shared table as it is.
    tasks.sort((a, b) => Number(a.isDone) - Number(b.isDone) || a.task.order - b.task.order);
    listTask.array = tasks.map((one) => this.rowOf(one));
  }

  private DrawProBar() {
    const { proLev, labProgress, labAct } = this.uiView!;
    const next = activityRow(this.level + 1);
    // At the highest level there is no next row, hence no cost to divide by, and the bar is shown
    // full. Otherwise 30 points of 120 give 0.25.
    proLev.value = next ? this.points / next.cost : 1;
    labProgress.text = next ? `${this.points}/${next.cost}` : LT(HIGHEST);
    labAct.text = `${LT(TODAY)}${this.today})`;
  }

  /** Shows the unclaimed reward or that of the next level. */
  private DrawReward() {
    const { listRwd, htmldesc, btnGet } = this.uiView!;
    const { due } = this;
    const next = activityRow(this.level + 1);
    // An unclaimed reward comes first, even if higher levels were reached since. With none due the
    // next level is previewed, and at the highest level the current row remains, which must
    // therefore exist.
    const shown = due ?? next ?? activityRow(this.level)!;
    listRwd.array = thingsOf(shown.rwds);
    htmldesc.innerHTML = LT(REACH) + cStr(`${shown.lev}`, '#cb192b') + LT(LEVEL);
    // The label says "taken" only at the highest level with nothing left to claim. During a
    // preview it keeps the normal wording, and the button is merely disabled.
    btnGet.label = LT(due || next ? TAKE : TAKEN);
    btnGet.disabled = !due;
  }

  private rowOf(row: { task: Row<'clanrenwu_cp'>; count: number; isDone: boolean }) {
    // Progress may go beyond the goal, so both displays are capped: 7 of 5 fills the bar to 1 and
    // reads 5/5.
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
    // `due` alone is not enough, because the level and the claimed list stay in memory when the
    // player leaves the guild.
    const isDue = !!ClanDataMgr.ClanName && !!this.due;
    for (const dot of [RedEm.RedEm_Clan8, RedEm.RedEm_Clan1]) RedDotBinder.STip(this, dot, isDue);
  }
}
