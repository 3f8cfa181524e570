/**
 * The thousand-summons event: free summons of ten, of which three sets can be kept and one finally
 * taken.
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
/** The first thirty summons fill the slots automatically. */
const ALL_KEPT = 30;
const NONE_LEFT = 3;

const PAY_MORE = 201173;
const WELCOME = 201174;

/** Positions of the continue button, beside another and alone. */
const BESIDE = 170;
const ALONE = 10;

export class MgrThousandSummon extends MgrCmn<Views['thousandSummon']> {
  override readonly opensWith = FunctionID.FID_ThousandSummon;
  override leavesOthers = true;

  private data: Partial<pbSyncThousandActivity> = {};
  /** Total payments in ingots; undefined until loaded. */
  private paid: number | undefined;

  constructor() {
    super(view('thousandSummon'));
  }

  // ---- messages ---------------------------------------------------------------------------------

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
    // After a reconnect the server sends the last result again.
    const isNew = data.tottime !== this.data.tottime;
    this.data = data;
    const fresh = data.nowtmpdata?.datas ?? [];
    if (isNew && fresh.length && this.isOpen && !data.gotfinalprize) {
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

  // ---- for the result and the exchange ----------------------------------------------------------

  get currentData() {
    return this.data;
  }
  /** The kept sets, with empty ones for free slots. */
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

  // ---- the page ---------------------------------------------------------------------------------

  private checkBtnState() {
    const isOn = GlobalRef.s_FOpen.FunOK(FunctionID.FID_ThousandSummon) && !this.data.gotfinalprize;
    const dot = RedEm.ThousandSummons;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ICON, isOn, this, dot);
    // Show the red dot only before the first summon, and not if a payment is required.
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
    SumAniPanel.getMe().prepare();
    this.uiView!.ani1.play(0, false);
  }

  private get left(): number {
    return Math.max(0, GlobalID.getVal(GameValue.thousandSummons) - (this.data.tottime ?? 0));
  }
  private get canSwap(): boolean {
    const { tottime = 0, nowtmpdata } = this.data;
    return tottime > ALL_KEPT && !!nowtmpdata?.datas.length;
  }
  /** Whether the second round requires payments. */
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

  /**
   * Requests the next ten, but first asks whether to keep the current ones if that is still
   * possible.
   */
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
