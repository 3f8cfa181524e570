/** Invites a player who is on another screen to bet on a championship. Closes automatically. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { shownPrize } from '#logic/entity/championships';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';

/**
 * Shows a short invitation with the prizes of a championship and a button that leads to it. Open()
 * only stores the occasion and queues the window; isNews() decides later whether it is still
 * wanted. The last occasion is kept in local storage, and a countdown closes the window if the
 * player does nothing.
 */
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

  override MgrInit() {
    this.countdown.ListenFun = handler(this, this.cd4Cancel);
  }

  /** The championship's page; the invitation shows its prize. */
  protected get page(): MgrCmn & { readonly isBetting: boolean } {
    return GlobalRef.s_GJSMgr;
  }
  protected get feature(): number {
    return FunctionID.FID_Guanjunsai;
  }
  protected get prize(): string {
    return shownPrize('guanjunprize_cp_utf8');
  }
  protected enter() {
    GlobalRef.s_PK1Mgr.OpenIdx();
  }

  /** Asks once per occasion, even across logins, when no other window is open. */
  Open(occasion: number, isFirst = true) {
    if (!GlobalRef.s_FOpen.FunOK(this.feature)) return;
    // Stored before queueing, because isNews() and Opened() read both fields later.
    this.occasion = occasion;
    this.isFirst = isFirst;
    StageMgr.GetMe().queue.whenCalm(this, () => this.isNews());
  }
  /** Whether bets are still open and the player hasn't been invited or on the page yet. */
  private isNews(): boolean {
    const { isOpen, isBetting } = this.page;
    // Compared as text, the form in which local storage keeps values.
    if (!isBetting || LHelp.getLocalstorage(this.asked) === `${this.occasion}`) return false;
    // A player already on the page counts as invited and isn't asked again after leaving it.
    if (isOpen) this.noteAsked();
    return !isOpen;
  }
  /** Storage key of the last occasion. */
  private get asked() {
    // Contains the player's id, so two players on one device don't use up each other's invitation.
    return `BetsOf${this.feature}_${GlobalData.data.Only64ID}`;
  }
  private noteAsked() {
    LHelp.setLocalstorage(this.asked, this.occasion);
  }

  override Opened() {
    // Noted on opening, so a window that is ignored or cancelled isn't shown again either.
    this.noteAsked();
    const { labTitle, labTip, listItems } = this.uiView!;
    labTitle.text = GetLB('gongneng_cp').getDetail(this.feature)!.funcName;
    labTip.text = LT(this.isFirst ? Text.opens : Text.goesOn);
    listItems.array = thingsOf(this.prize);
    // There is no gap after the last item: 3 items with a gap of 10 need 3 * 94 - 10 = 272 px.
    listItems.width = listItems.array.length * (THING + listItems.spaceX) - listItems.spaceX;
    this.countdown.StartRun(WAIT);
  }
  override Closed() {
    // Otherwise the countdown would go on after the player has closed the window.
    this.countdown.EndRun();
  }
  private cd4Cancel(left: number, text: string) {
    this.uiView!.btnCancel.label = left ? text : LT(Text.over);
    if (!left) this.TurnOff();
  }

  protected override taps(): Taps<'championshipOpens'> {
    return { btnCancel: this.TurnOff, ...this.closingAfter({ btnGo: this.enter }) };
  }
}
