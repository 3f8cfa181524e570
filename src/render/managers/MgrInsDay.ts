/**
 * The daily dungeons: several types with difficulty levels. Completed levels can be swept a few
 * times a day.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { stDailyInsData } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TAB } from '../activity/ManagerActFrame';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { RequestLock } from '../RequestLock';
import type { ShownTab } from '../runtime/activity/RTAcTab';
import type { Difficulty } from '../runtime/training/RTDayIns';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';

const RULES = 230010;
const FREE_LEFT = 101489;
const PAID_LEFT = 101490;
const TIMES = 100354;

/**
 * Colours for the number of tries in drawTries: FREE while free tries remain, PAID otherwise, even
 * when the number is 0.
 */
const FREE = '#b7f718';
const PAID = '#ffa94c';
/** Privilege id of the additional tries. */
const MORE_TRIES = 5;
/** Keeps the current tab. */
const KEEP = -1;

type Dungeon = Row<'richangins_cp_utf8'>;

export class MgrInsDay extends MgrCmn<Views['fuben1']> {
  override readonly opensWith = FunctionID.FID_RiChangIns;
  /**
   * Keyed by nType, with one entry per dungeon type. A type without an entry counts as level 0
   * with no tries used.
   */
  private readonly progress = new Entries<stDailyInsData>('nType');
  /**
   * Tab requested through OpenType, or KEEP. BeforeTurnOn reads it and Closed resets it, so a
   * request doesn't carry over to the next opening.
   */
  private m_OType = KEEP;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('fuben1'));
  }

  override MgrInit() {
    GlobalRef.m_InsMgr.registerSysMan(FunctionID.FID_RiChangIns, this, RedEm.RedEm_Fuben6);
  }
  protected override takes(): Takes {
    return {
      '7.17': ({ datas }) => {
        this.progress.update(datas);
        this.refresh();
      },
      '28.29': () => {
        // Only the used tries start over. nLevel stays, so completed levels can still be swept
        // after the reset.
        for (const data of this.progress.all) data.nFree = data.nBuy = 0;
        this.refresh();
      },
      UIE_ConInited: this.refresh,
      UIE_MainPLev: this.refresh,
      UIE_VipLevChange: this.refresh,
    };
  }
  /**
   * The red dot has to be right even while the window is closed, whereas DrawUI needs uiView and
   * therefore waits until the window is open.
   */
  private refresh() {
    this.ChkRD();
    if (this.isOpen) this.DrawUI();
  }

  /**
   * Expects the position of a type in kinds(), not its id. The tab is stored before TurnOn because
   * BeforeTurnOn reads it.
   */
  OpenType(tab: number) {
    this.m_OType = tab;
    if (this.isOpen) this.uiView!.listTab.selectedIndex = tab;
    this.TurnOn();
  }
  /** Opens the type that brings an item. */
  openFor(item = 0) {
    // The underscore belongs to the match: item 12 finds `12_5` but not `120_5`. One level with
    // the item is enough for the whole type.
    const brings = ({ rwd }: Dungeon) => rwd.split('|').some((one) => one.startsWith(`${item}_`));
    const tab = kinds().findIndex((kind) => rowsOf(kind).some(brings));
    if (tab < 0) this.TurnOn();
    else this.OpenType(tab);
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.listTab.selectHandler = handler(this, this.showTab);
    BindLSTip(lay.listIns, lay.imgArrow);
  }
  override BeforeTurnOn() {
    const { listTab } = this.uiView!;
    // Without a request the current tab stays, and a selection of -1 becomes tab 0. If the index
    // doesn't change, showTab is called directly; otherwise the assignment leaves the drawing to
    // the select handler from InitLay.
    const tab = this.m_OType === KEEP ? Math.max(0, listTab.selectedIndex) : this.m_OType;
    if (listTab.selectedIndex === tab) this.showTab();
    else listTab.selectedIndex = tab;
  }
  override Closed() {
    this.m_OType = KEEP;
  }

  // ---- tries -----------------------------------------------------------------------------------

  private get kind(): number {
    // An index without a type, such as -1 before any selection, falls back to the first type.
    return kinds()[this.uiView!.listTab.selectedIndex] ?? kinds()[0]!;
  }
  private levelOf(kind: number): number {
    return this.progress.get(kind)?.nLevel ?? 0;
  }
  private freeLeft({ type, freeTime }: Dungeon): number {
    return Math.max(0, freeTime - (this.progress.get(type)?.nFree ?? 0));
  }
  private paidLeft({ type }: Dungeon): number {
    const most = GlobalRef.s_SomeMgr.GetVCnt(MORE_TRIES);
    return Math.max(0, most - (this.progress.get(type)?.nBuy ?? 0));
  }

  /** Whether a type is unlocked and has free tries. */
  private isWaiting(kind: number): boolean {
    // The first row stands for the whole type here. A type can wait without any completed level,
    // so the red dot also covers types that can't be swept yet.
    return !isLocked(kind) && this.freeLeft(rowsOf(kind)[0]!) > 0;
  }
  private ChkRD() {
    const waits = kinds().some((kind) => this.isWaiting(kind));
    RedDotBinder.STip(this, RedEm.RedEm_Fuben6, waits);
  }

  // ---- display ---------------------------------------------------------------------------------

  /** Scrolls to the highest available level. */
  private showTab() {
    this.DrawUI();
    const { listIns } = this.uiView!;
    // Two levels before the recommended one stay in view: with level 4 recommended, its index is 3
    // and the list scrolls to 1. Near the start, the result is held at 0.
    const at = (listIns.array as Difficulty[]).findIndex(({ commend }) => commend);
    listIns.scrollTo(Math.max(0, at - 2));
  }

  private DrawUI() {
    const lay = this.uiView!;
    const rows = rowsOf(this.kind);
    const level = this.levelOf(this.kind);
    // With 8 rows and level 3, levels 1 to 3 are passed and 4 is both next and recommended. With
    // level 8, nothing is next and 8 stays recommended. This relies on diff counting up from 1
    // without gaps.
    const best = Math.min(level + 1, rows.length);
    lay.imgAdptBg.skin = `ui/dungeons/${rows[0]!.res}`;
    lay.labName.text = rows[0]!.insName;
    lay.listIns.array = rows.map(
      (tpl): Difficulty => ({
        tpl,
        pass: tpl.diff <= level,
        next: tpl.diff === level + 1,
        commend: tpl.diff === best,
        enter: handler(this, this.enter, [tpl]),
      }),
    );
    this.drawTries(rows[0]!, level);
    lay.listTab.width = kinds().length * TAB;
    lay.listTab.array = kinds().map((kind) => this.tabOf(kind));
  }

  private tabOf(kind: number): ShownTab {
    const { tabName: name, tabIcon } = rowsOf(kind)[0]!;
    const [btnRes] = tabIcon.split('|');
    return { tpl: { name, btnRes }, dot: this.isWaiting(kind), isLocked: isLocked(kind) };
  }

  private drawTries(row: Dungeon, level: number) {
    const { htmlTime, btnFree, btnAuto } = this.uiView!;
    const [free, paid] = [this.freeLeft(row), this.paidLeft(row)];
    const isFree = free > 0 || !GlobalData.VipLev;
    // Paid tries show only once the free ones are used up: 2 free and 3 paid give 2, 0 free and 3
    // paid give 3.
    const left = cStr(` ${free || paid} `, free ? FREE : PAID);
    htmlTime.innerHTML = LT(isFree ? FREE_LEFT : PAID_LEFT) + left + LT(TIMES);
    btnFree.disabled = !free || !level;
    // Free tries of any type with a completed level keep this button enabled, even if the current
    // type has none. Otherwise the current type needs both a remaining try and a completed level.
    btnAuto.disabled = !this.free.length && (!(free + paid) || !level);
  }

  /** Highest completed levels of the types that have free tries. */
  private get free(): Dungeon[] {
    // bestOf returns undefined for a type without a completed level, and the empty array makes
    // flatMap drop it.
    return kinds()
      .filter((kind) => this.isWaiting(kind))
      .flatMap((kind) => this.bestOf(kind) ?? []);
  }
  private bestOf(kind: number): Dungeon | undefined {
    return rowsOf(kind).find(({ diff }) => diff === this.levelOf(kind));
  }

  // ---- fights and sweeps -----------------------------------------------------------------------

  private enter(row: Dungeon) {
    // A level that isn't completed yet is requested at once, without the checks of tries and price
    // in sweep. Both ways end in the same message, 7.18.
    if (row.diff > this.levelOf(row.type)) this.ask(row, 1);
    else this.sweep(row, 1);
  }

  /** Asks for confirmation if the sweep costs ingots. */
  private sweep(row: Dungeon, times: number) {
    // Only tries beyond the free ones cost something: 5 times with 2 free tries at a price of 50
    // make 3 * 50 = 150.
    const price = Math.max(0, times - this.freeLeft(row)) * row.price;
    if (!times || times > this.freeLeft(row) + this.paidLeft(row))
      TipMsg.message('今天的次数用完了');
    else if (!price) this.ask(row, times);
    else {
      const desc = cStr(`花费${price}元宝，扫荡${times}次？`, '#5c3b38', 26);
      LayTipCost.getMe().open({
        desc,
        confirm: LT(CONFIRM),
        fun: handler(this, this.ask, [row, times]),
      });
    }
  }
  private ask({ type: nType, diff: nLevel }: Dungeon, num: number) {
    this.send2svr('7.18', { nType, nLevel, num });
  }

  /** Uses all free tries of these types, one after the other. */
  private sweepAll([next, ...others]: readonly Dungeon[]) {
    // Each step acquires the lock anew and sends the next type only after the previous answer. An
    // empty list, a refused lock or a nonzero dwRet ends the chain, leaving the remaining types
    // unswept.
    if (!next || !this.requestLock.acquire()) return;
    const query = { nType: next.type, nLevel: next.diff, num: this.freeLeft(next) };
    this.send2svr('7.18', query, ({ dwRet }) => dwRet || this.sweepAll(others));
  }

  protected override taps(): Taps<'fuben1'> {
    // Determined when taps() runs, so uiView must exist by then, because kind reads the selected
    // tab. It is undefined if no level of the type is completed, and the buttons then do nothing
    // for this type.
    const best = this.bestOf(this.kind);
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnFree: () => best && this.sweep(best, this.freeLeft(best)),
      // Uses all free tries first. Only then, it buys tries for the current type.
      btnAuto: () => {
        if (this.free.length) this.sweepAll(this.free);
        else if (best) this.sweep(best, this.paidLeft(best));
      },
    };
  }
}

/** All types, in the order of their tabs. */
const kinds = (): number[] => [
  ...new Set(CmnTable.GetLBList('richangins_cp_utf8').map(({ type }) => type)),
];
/**
 * The first row's enterLev decides for the whole type, and reaching exactly that level unlocks it.
 * The kind must occur in the table, or there is no first row to read.
 */
const isLocked = (kind: number) => GlobalData.MyLev() < rowsOf(kind)[0]!.enterLev;

/** Difficulty levels of a type, in ascending order. */
function rowsOf(kind: number): Dungeon[] {
  // filter keeps the order of the table and doesn't sort. Other methods rely on it, as they take
  // the name, background, free tries and unlock level from the first row.
  return CmnTable.GetLBList('richangins_cp_utf8').filter(({ type }) => type === kind);
}
