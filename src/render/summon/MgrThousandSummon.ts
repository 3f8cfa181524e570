/**
 * The event of a thousand summons: the player calls ten after ten for nothing, three of them are kept, and one of these he
 * takes along.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbSyncThousandActivity, pbThousandSingleData } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { drawnIn } from './drawn';
import { MgrThsdSummonSwap } from './MgrThsdSummonSwap';
import { SumAniPanel } from './SumAniPanel';

const ICON = 109;
const INGOTS_A_UNIT = 10;

const PLACES = 3;
const DIGITS = 4;
/** The first thirty fill the places by themselves. */
const ALL_KEPT = 30;
const NONE_LEFT = 3;

const PAY_MORE = 201173;
const WELCOME = 201174;

/** Where the button to go on stands, beside the other one and alone. */
const BESIDE = 170;
const ALONE = 10;

export class MgrThousandSummon extends MgrCmn<Views['thousandSummon']> {
  override readonly opensWith = FunctionID.FID_ThousandSummon;
  override leavesOthers = true;

  private data: Partial<pbSyncThousandActivity> = {};
  /** All that the player has ever paid, in ingots; unknown before the server has said it. */
  private paid: number | undefined;

  constructor() {
    super(view('thousandSummon'));
  }

  // ---- messages ------------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '3.111': this.sync,
      '9.10': this.countPayments,
      '28.29': this.checkBtnState,
      UIE_MainPLev: this.checkBtnState,
      UIE_VipLevChange: this.checkBtnState,
    };
  }

  private sync(data: pbSyncThousandActivity) {
    this.data = data;
    const fresh = data.nowtmpdata?.datas ?? [];
    if (fresh.length && this.isOpen && !data.gotfinalprize) {
      const showSwap = data.tottime > ALL_KEPT;
      const result = { ...drawnIn(fresh), isThousandSummon: true, showSwap };
      SumAniPanel.getMe().open(result, true);
    }
    this.drawUI();
    this.checkBtnState();
  }
  private countPayments({ nMoney }: { nMoney: number }) {
    this.paid = nMoney;
    this.drawUI();
    this.checkBtnState();
  }

  // ---- for the result and the exchange -------------------------------------------------------------

  get currentData() {
    return this.data;
  }
  /** The kept tens, and empty ones for the places that are left. */
  get kept(): pbThousandSingleData[] {
    const { threedata = [] } = this.data;
    return Array.from({ length: PLACES }, (_, at) => threedata[at] ?? { datas: [] });
  }
  refresh() {
    if (this.isOpen) this.uiView!.cardList.array = this.kept;
  }

  requsetSummon() {
    if (!this.left) TipMsg.StrErr('3.98', NONE_LEFT);
    else {
      this.send2svr('2.7', { thequerytype: QueryType.QT_ThoundAC });
    }
  }

  // ---- the page ------------------------------------------------------------------------------------

  private checkBtnState() {
    const isOn = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ThousandSummon) && !this.data.gotfinalprize;
    const dot = RedEm.ThousandSummons;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ICON, isOn, this, dot);
    // They stay until he calls, so only who hasn't begun yet is shown the way, and not to where he would have to pay.
    RedDotBinder.STip(this, dot, isOn && !this.data.tottime && !this.mustPay);
    if (!isOn) this.TurnOff();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, {
      hidesChat: true,
      hideSheildTip: true,
      isMoment: true,
    });
  }
  override BeforeTurnOn() {
    this.drawUI();
  }
  override Opened() {
    this.uiView!.ani1.play(0, false);
  }

  private get left(): number {
    return Math.max(0, GlobalID.getVal(GameValue.thousandSummons) - (this.data.tottime ?? 0));
  }
  private get canSwap(): boolean {
    const { tottime = 0, nowtmpdata } = this.data;
    return tottime > ALL_KEPT && !!nowtmpdata?.datas.length;
  }
  /** The second turn waits for payments. */
  private get mustPay(): boolean {
    return (
      !!this.data.jointurn &&
      this.paid !== undefined &&
      this.paid < GlobalID.getVal(GameValue.secondThousand)
    );
  }

  private drawUI() {
    const lay = this.uiView;
    if (!lay) return;
    lay.cardList.array = this.kept;
    lay.numList.array = [...`${this.left}`.padStart(DIGITS, '0')].map((lastNum) => ({ lastNum }));
    lay.btnRequest.disabled = !this.left || this.mustPay;
    lay.btnSwap.visible = this.canSwap;
    lay.btnRequest.centerX = this.canSwap ? BESIDE : ALONE;
    const units = [this.paid ?? 0, GlobalID.getVal(GameValue.secondThousand)].map(
      (ingots) => ingots / INGOTS_A_UNIT,
    );
    lay.tip.text = this.mustPay ? LT(PAY_MORE, [units.join('/')]) : LT(WELCOME);
  }

  /** Calls the next ten; whoever could still keep the newest ones is asked first. */
  thousandSumContinue() {
    const cards = SumAniPanel.getMe();
    if (!this.canSwap || cards.skipThousandTip) this.requsetSummon();
    else cards.tipNeedSwap();
  }

  protected override taps(): Taps<'thousandSummon'> {
    return {
      btnRequest: this.thousandSumContinue,
      btnSwap: () => MgrThsdSummonSwap.getMe().TurnOn(),
    };
  }
}
