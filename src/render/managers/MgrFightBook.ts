/** The challenge book: one boss per chapter, until the time of the round is up. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { contestDot } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { stGuoguanzhanjiangRecord, stSyncGuoguanzhanjiangData } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT, recommendedPower } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { briefly } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import { CurrentMap } from '../battle/CurrentMap';
import { largePortraitOf } from '../boss/portraitOf';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { PanelIntro } from '../tips/PanelIntro';
import { FLayFightBook } from './FLayFightBook';
import { LayBookFight } from './LayBookFight';
import { LayBookRecords } from './LayBookRecords';

/**
 * Keeps the progress that the server sends in 9.36 and derives the next boss, the icons, the red
 * dot and the page from it. SyncData replaces that progress and starts two countdowns, whose ticks
 * write the remaining time and end the event. On the page, selecting a boss fills in its details
 * through SelBoss. The buttons send 9.37 to fight or 9.38 for records, and the records come back
 * through LookRec. A fight doesn't advance the progress here; only the next 9.36 does.
 */
type Chapter = Row<'tiaozhanshu_cp'>;

const Text = { rules: 260050, over: 100289 };
/** Icons above the hunt, for the round and for its hidden boss. */
const Icon = { round: ButtonIdDefine.BID_TiaoZhanShu, hidden: ButtonIdDefine.BID_CHLG2 } as const;
const DOT = contestDot(FunctionID.FID_Tiaozhanshu);
/** Time before the end of the round at which the book closes, in ms. */
const CLOSES_MS = 2000;

export class MgrFightBook extends MgrCmn<Views['guoguanzhanjiang']> {
  override readonly opensWith = FunctionID.FID_Tiaozhanshu;
  private m_MainRound = 0;
  /**
   * Number of the next chapter within the round. It is compared with `chapter` of the table, not
   * with `index`.
   */
  private m_Chap = 0;
  /**
   * Server time of each victory in seconds, by the table index of the boss.
   */
  private won: ReadonlyMap<number, number> = new Map();
  /**
   * Last countdown text, kept so that DrawUI can fill the label without waiting for a tick.
   */
  private timeLeft = '';
  /**
   * Shared by 9.37 and 9.38, so a request of one kind can hold back the other.
   */
  private readonly requestLock = new RequestLock();
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');
  private readonly m_TimerForTick = new TimerOfSvr(
    TimerCountType.CTT_Down,
    true,
    '[hour]:[mm]:[ss]',
  );

  constructor() {
    super(view('guoguanzhanjiang'));
  }
  override MgrInit() {
    this.m_Timer.ListenFun = handler(this, this.RunTimeEntry);
    this.m_TimerForTick.ListenFun = handler(this, this.RunTimeLoop);
    FLayFightBook.getMe();
  }
  protected override takes(): Takes {
    return {
      '9.36': this.SyncData,
      '9.38': this.LookRec,
      UIE_MainPLev: this.showIcons,
      UIE_ConInited: this.showIcons,
      UIE_AbiChange: this.ChkRD,
    };
  }

  private SyncData({ info, secVal, logs }: stSyncGuoguanzhanjiangData) {
    this.m_MainRound = info?.itemid ?? 0;
    this.m_Chap = info?.itemcount ?? 0;
    this.won = new Map(logs.map(({ itemid, itemcount }) => [itemid, itemcount]));
    // The server sends seconds, the timer takes ms. A secVal of 0 leaves the timer as it is.
    if (secVal) this.m_Timer.StartRun(secVal * SECOND);
    // Must follow the assignments above, as hiddenLeft reads the round, the chapter and the
    // victories.
    const left = this.hiddenLeft;
    if (left > 0) this.m_TimerForTick.StartRun(left);
    else this.m_TimerForTick.EndRun();
    this.showIcons();
    if (this.isOpen) this.DrawUI();
  }

  // ---- bosses ----------------------------------------------------------------------------------

  private get chapters(): Chapter[] {
    return CmnTable.GetLBList('tiaozhanshu_cp').filter(({ round }) => round === this.m_MainRound);
  }
  private get next(): Chapter | undefined {
    return this.chapters.find(({ chapter }) => chapter === this.m_Chap);
  }
  isNext({ index }: Chapter): boolean {
    return index === this.next?.index;
  }
  /** Whether the next boss is the hidden one. */
  private get m_bIsHide(): boolean {
    return !!this.next?.hideBossChapter;
  }
  /** Remaining time of the hidden boss, in ms. */
  private get hiddenLeft(): number {
    const { next } = this;
    if (!next?.hideBossChapter) return 0;
    // The hidden boss's time starts with the victory over the chapter that hideBossChapter names.
    // That chapter must be in the same round, or the next line throws.
    const before = this.chapters.find(({ chapter }) => chapter === next.hideBossChapter)!;
    const since = this.won.get(before.index) ?? 0;
    // Won at 1000 s with 600 s allowed, the boss stays until 1600 s; at 1200 s, 400,000 ms are
    // left.
    return (since + next.hideBossEndTime) * SECOND - serverNow();
  }

  // ---- time ------------------------------------------------------------------------------------

  private showIcons() {
    const isKnown = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Tiaozhanshu);
    // At most one of the two icons is on. Both go off when the timer has stopped or no chapter is
    // next.
    const runs = isKnown && !!this.next && this.m_Timer.IsWorking;
    const { s_ActIcons: icons } = GlobalRef;
    icons.SetButtonStateMainLay(Icon.round, runs && !this.m_bIsHide, this, DOT);
    icons.SetButtonStateMainLay(Icon.hidden, runs && this.m_bIsHide, this, DOT);
    this.ChkRD();
  }
  /**
   * The red dot is hidden while the boss is too strong, except for the hidden one, who soon
   * disappears.
   */
  private ChkRD() {
    const { next } = this;
    const waits = next && (this.m_bIsHide || GlobalData.Ability.FightScore >= next.cp);
    RedDotBinder.STip(this, DOT, waits && this.m_Timer.IsWorking);
  }
  private RunTimeEntry(left: number, text = '') {
    // With 1500 ms left, an open page is ended already, while the icons stay until the time
    // reaches 0.
    if (left <= CLOSES_MS && this.isOpen) this.eventEnds();
    const isOver = left <= 0;
    if (isOver) {
      // The timer has to stop before showIcons, which reads IsWorking and would leave the icon on
      // otherwise.
      this.m_Timer.EndRun();
      this.showIcons();
    }
    const over = isOver && LT(Text.over);
    // Both countdowns share one label, so the round's leaves it alone while the hidden boss is
    // next.
    if (!this.m_bIsHide) this.showTime(over || text);
    GlobalRef.s_ActIcons.SetTimeEnd(Icon.round, over || briefly(left));
  }
  private showTime(text: string) {
    this.timeLeft = text;
    if (this.uiView) this.uiView.labTime.text = text;
  }
  /** Countdown of the hidden boss. */
  private RunTimeLoop(left: number, text = '') {
    if (left <= 0) {
      this.m_TimerForTick.EndRun();
      this.eventEnds();
      return;
    }
    this.showTime(text);
    GlobalRef.s_ActIcons.SetTimeEnd(Icon.hidden, briefly(left));
  }

  // ---- page ------------------------------------------------------------------------------------

  override InitLay() {
    this.uiView!.listBoss.selectHandler = handler(this, this.SelBoss);
  }
  override BeforeTurnOn() {
    this.DrawUI();
  }
  private DrawUI() {
    const lay = this.uiView!;
    const { chapters, next } = this;
    // The hidden boss is listed only while available, or after being defeated.
    const shown = chapters.filter(
      (one) => !one.hideBossChapter || this.isNext(one) || this.won.has(one.index),
    );
    lay.labTime.text = this.timeLeft;
    lay.labRound.text = `第${this.m_MainRound}回 ${chapters[0]?.roundName ?? ''}`;
    lay.listBoss.array = shown.map((boss) => ({
      index: boss.index,
      head: { dataSource: { headId: `head_${boss.bossID}` } },
      tick: { visible: this.won.has(boss.index) },
      lock: { visible: !this.won.has(boss.index) && !this.isNext(boss) },
      name: boss.nameBoss,
    }));
    // indexOf compares by identity, so this relies on the table returning the same row objects for
    // both getters.
    const index = next ? shown.indexOf(next) : -1;
    // Clears the selection first: setting an unchanged index wouldn't call SelBoss, and the
    // details would stay outdated.
    lay.listBoss.selectedIndex = -1;
    // Without a next boss the last one is selected: of 5 shown, index 4. An empty list gives -1,
    // which selects nothing.
    lay.listBoss.selectedIndex = index < 0 ? shown.length - 1 : index;
    lay.listBoss.scrollTo(lay.listBoss.selectedIndex);
  }
  /**
   * List items hold only what a row displays, so the full chapter is looked up by its index.
   */
  private get chosen(): Chapter | undefined {
    const row = this.uiView!.listBoss.selectedItem as { index: number } | null;
    return row ? GetLB('tiaozhanshu_cp').find(row.index) : undefined;
  }
  SelBoss() {
    const lay = this.uiView!;
    const { chosen } = this;
    // Clearing the selection can also lead here; the previous details then stay until a row is
    // selected.
    if (!chosen) return;
    lay.boxModel.skin = largePortraitOf(Number(chosen.modelBoss));
    lay.labName.text = chosen.nameBoss;
    lay.labChapter.text = chosen.hideBossChapter ? '藏在书里' : `第${chosen.chapter}章`;
    lay.labCP.text = recommendedPower(chosen.cp);
    lay.listRwds.array = thingsOf(chosen.rwds);
    lay.btnChlg.disabled = !this.isNext(chosen);
    lay.imgTip.visible = !lay.btnChlg.disabled;
    // Records can be requested only for bosses that the player has defeated.
    lay.btnRec.disabled = !this.won.has(chosen.index);
  }

  /** Shows the line-up of the selected boss. */
  OpenFormation() {
    if (this.chosen) LayBookFight.getMe().open(this.chosen);
  }
  LookRec(records: stGuoguanzhanjiangRecord) {
    LayBookRecords.getMe().open(records);
  }
  /** Called after the replay of a record. */
  reopenRecords() {
    this.TurnOn();
    LayBookRecords.getMe().openAsIs();
  }
  /** Called when the result of a fight has closed: reopens the book above the hunt. */
  ChkHiden() {
    const { mapActID } = CurrentMap.me;
    const isFree = !mapActID || mapActID === InsMapType.IMT_TiaoZhanShu;
    // If no chapter is next, gkimg is undefined and thus differs from '0', so the book stays
    // closed.
    if (!isFree || this.next?.gkimg !== '0') return;
    GlobalRef.s_FunEntry.Turn2Combat();
    this.TurnOn();
  }

  /**
   * Also called by LayBookFight after it has closed itself.
   */
  fight() {
    if (this.requestLock.acquire()) this.send2svr('9.37');
  }
  protected override taps(): Taps<'guoguanzhanjiang'> {
    return {
      btnChlg: this.fight,
      btnFmt: this.OpenFormation,
      btnTip: () => PanelIntro.getMe().showDesc(Text.rules),
      btnRec: () => {
        const roundVal = this.m_MainRound;
        // The assertion on chosen holds because SelBoss enables this button only for a selected
        // boss.
        if (this.requestLock.acquire())
          this.send2svr('9.38', { roundVal, indexVal: this.chosen!.index });
      },
    };
  }
}
