/** A championship takes bets, and the player is somewhere else: he is asked to come. It closes by itself. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { ItemTool } from '#logic/entity/ItemTool';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

const Text = { opens: 100193, goesOn: 100194, cancel: 101180, over: 100262 };
const WAIT = 10_000;
const THING = 84;

export class PanelChapionOpen extends MgrCmn<Views['championshipOpens']> {
  override leavesOthers = true;

  protected isFirst = true;
  private occasion = 0;
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, LT(Text.cancel));

  constructor() {
    super(view('championshipOpens'), false);
  }

  protected override takes(): Takes {
    return { GoResetLogin: () => mainTimer.clear(this, this.askLater) };
  }
  override MgrInit() {
    this.countdown.ListenFun = handler(this, this.cd4Cancel);
  }

  /** What it speaks of, and what its winner gets. */
  protected get page(): MgrCmn & { readonly isBetting: boolean } {
    return GlobalRef.s_GJSMgr;
  }
  protected get feature(): number {
    return FunctionID.FID_Guanjunsai;
  }
  protected get prize(): string {
    return CmnTable.GetLBList('guanjunprize_cp_utf8')[0]!.showRwd;
  }
  protected enter() {
    GlobalRef.s_PK1Mgr.openChampionship();
  }

  /** Asks once for each occasion, whatever number it has, however often he logs in: when he looks at nothing else. */
  Open(occasion: number, isFirst = true) {
    const isKnown = GlobalRef.s_FOpen.FunOK(this.feature);
    if (!isKnown || LHelp.getLocalstorage(this.asked) === `${occasion}`) return;
    this.occasion = occasion;
    this.isFirst = isFirst;
    this.ask();
  }
  /** Under this the device notes for what it has asked him last. */
  private get asked() {
    return `BetsOf${this.feature}_${GlobalData.data.Only64ID}`;
  }
  private ask() {
    const { isOpen: isThere } = this.page;
    if (!isThere && !StageMgr.GetMe().isCalm) return mainTimer.once(SECOND, this, this.askLater);
    mainTimer.clear(this, this.askLater);
    LHelp.setLocalstorage(this.asked, this.occasion);
    if (!isThere) this.TurnOn();
  }
  /** When no more bets are taken, the next round asks. */
  private askLater() {
    if (this.page.isBetting) this.ask();
  }

  override Opened() {
    const { labTitle, labTip, listItems } = this.uiView!;
    labTitle.text = GetLB('gongneng_cp').getDetail(this.feature)!.funcName;
    labTip.text = LT(this.isFirst ? Text.opens : Text.goesOn);
    listItems.array = ItemTool.Parse2Itm(this.prize);
    listItems.width = listItems.array.length * (THING + listItems.spaceX) - listItems.spaceX;
    this.countdown.StartRun(WAIT);
  }
  override Closed() {
    this.countdown.EndRun();
  }
  private cd4Cancel(left: number, text: string) {
    this.uiView!.btnCancel.label = left ? text : LT(Text.over);
    if (!left) this.TurnOff();
  }

  protected override taps(): Taps<'championshipOpens'> {
    return this.closingAfter({ btnCancel: () => {}, btnGo: this.enter });
  }
}
