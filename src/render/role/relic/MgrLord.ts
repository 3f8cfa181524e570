/**
 * Shows and upgrades the player's lords. Four tasks awaken a lord; once all four lords are awake,
 * they can gain levels and grades. `logic/entity/lords.ts` has the attributes that they give, for
 * client and server.
 */

import { classOf } from '#classes';
import { type Channel, handler, mainTimer, Tween } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lineUps } from '#logic/entity/LineUps';
import {
  choicesAt,
  isAwake,
  LORDS,
  lordAt,
  lordAttrs,
  lordLevel,
  sharedByLords,
} from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import type { pbQueryActGodWeaponRet, stDisplayInfo } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { EffUtils } from '../../eff/EffUtils';
import { MgrCmn } from '../../MgrCmn';
import { AttrDetailtip } from '../../palace/AttrDetailtip';
import { RTNav } from '../../runtime/runtime/RTNav';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { LordFigure } from './LordFigure';
import { canRise, hasTaskDone, priceOf, wakingTasks } from './lordWork';

const PAGE = 0;
/** X positions of the price above the button, next to a second price and alone. */
const COST = { first: 426, alone: 526 };
/** Delay between payments for a level, in ms. */
const PAYMENT_MS = 130;
const RISEN_EFFECT = '11098';
/** Time until the celebration has faded in, in ms. */
const COVERED_MS = 200;
const STEP_ASIDE = { way: 90, ms: 250 };

const Text = { rules: 100120, levelFirst: 100149, isHighest: 100150, levelUp: 100840 };

export class MgrLord extends MgrCmn<Views['shenqi']> {
  override readonly opensWith = FunctionID.FID_Lord;
  /** Id of the shown lord. */
  private shown = LORDS[0]!;
  private readonly lords = EntityLeadroleMgr.getMe();
  private readonly figure = new LordFigure();
  private voice: Channel | undefined;
  /** Whether payments are repeated until the next level. */
  private isSending = false;
  /** Whether the player has opened the page, which ends the red dots for upgrades. */
  private wasSeen = false;

  constructor() {
    super(view('shenqi'));
  }

  /** The next lord to awaken. */
  get Acting(): EntityLeadrole | undefined {
    const next = LORDS.find((id) => !this.lords.isAwake(id));
    return next ? this.lords.getData(next) : undefined;
  }
  get CurrRelic(): EntityLeadrole {
    return this.lords.getData(this.shown);
  }

  /** The row of a lord at a grade. */
  findTblChar(id: number, grade: number) {
    return lordAt(id, grade);
  }

  // ---- attributes -------------------------------------------------------------------------------

  override MgrInit() {
    RTNav.AddNav('tabRelicSys', PAGE, this, 'boxContent', GlobalRef.s_LordFrame);
    AttrUtils.bindFuncBase(AttrDefine.RELIC, (id: number) => lordAttrs(this.lords.getData(id)));
    AttrUtils.bindFuncBase(AttrDefine.OBS_RELIC, lordAttrs);
    CardUtils.bindBounsAttrByID(() => sharedByLords(this.lords.all), this);
    CardUtils.bindBounsAttr(this.addedToShown, this);
  }

  private addedToShown(
    _hero: unknown,
    viewed?: { displayInfo?: stDisplayInfo | null },
  ): readonly Attr[] {
    return sharedByLords(viewed?.displayInfo?.leadcardinfo?.godweapons ?? []);
  }

  // ---- messages ---------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      '3.27': this.lordsReceived,
      '2.137': this.lordsReceived,
      '3.51': this.taskDone,
      // After a reconnect, the pending payment may never be answered.
      '2.47': this.stopPaying,
      UIE_ConInited: this.ChkRD,
      UIE_URes: this.amountChanged,
      itemCmdUpdateBagItem: this.amountChanged,
      UIE_MainPLev: this.amountChanged,
      GoResetLogin: () => {
        this.wasSeen = false;
      },
    };
  }
  protected override results(): Results {
    return { '2.132': this.paid, '2.130': this.graded };
  }

  private lordsReceived() {
    this.RpcTo('UIE_ResNum', {
      type: ResTypeEm.RTE_NewLordExp,
      value: this.lords.all.at(-1)?.exp ?? 0,
    });
    this.UpdateTask();
    this.RpcTo('circleUpdate');
    GlobalRef.m_LordSkill.lordsChanged();
  }
  /** Opens the celebration when a lord awakens. */
  private taskDone({ thecode, index, task }: pbQueryActGodWeaponRet) {
    TipMsg.StrErr('3.51', thecode);
    if (thecode) return;
    this.UpdateTask();
    if (!isAwake({ task })) return;
    const celebration = classOf('TipLordActed').getMe();
    celebration.m_Data = { index };
    celebration.openThen(handler(this, this.drawAwakened));
  }
  private drawAwakened() {
    mainTimer.once(COVERED_MS, this, this.redraw);
  }
  private redraw() {
    if (this.isOpen) this.DrawUI();
  }
  private amountChanged() {
    mainTimer.callLater(this, this.UpdateTask);
  }

  /** Updates the red dots, and the page if it is open. */
  private UpdateTask() {
    this.ChkRD();
    if (!this.isAwakening) this.redraw();
  }
  /** The statue stays until the celebration covers it, and comes to life there. */
  private get isAwakening(): boolean {
    return this.figure.isStatue && isAwake(this.CurrRelic);
  }

  // ---- opening and closing ----------------------------------------------------------------------

  override InitLay() {
    this.uiView!.boxLord.addChild(this.figure);
  }

  override Opened() {
    this.shown = this.firstShown();
    this.greet();
    this.DrawUI();
    this.ChkRD();
  }
  /** Plays the shown lord's voice. */
  private greet() {
    this.voice = GlobalRef.s_Sound.PlayEffVoice(this.CurrRelic.tblChar!.sound, true);
  }

  /**
   * Selects the next lord to awaken, or else the one in the main line-up, or the one with the
   * lowest grade.
   */
  private firstShown(): number {
    if (this.Acting) return this.Acting.index;
    const lowest = Math.min(...LORDS.map((id) => this.lords.getData(id).gradelev));
    return lineUps.of(0).lord || LORDS.find((id) => this.lords.getData(id).gradelev === lowest)!;
  }

  override Closed() {
    if (this.allAwake) this.wasSeen = true;
    this.voice?.stop();
    this.stopPaying();
    this.ChkRD();
  }

  // ---- drawing ----------------------------------------------------------------------------------

  DrawUI() {
    const lay = this.uiView;
    if (!lay) return;
    const lord = this.CurrRelic;
    const isUp = isAwake(lord);
    const isFree = this.allAwake;
    for (const part of [lay.boxUp, lay.ExpBox]) part.visible = isFree;
    lay.labLimit.visible = isUp && !isFree;
    lay.boxTask.visible = !isUp;
    lay.boxAttr.visible = isUp;
    this.DrawModel(lord);
    this.UpdateArrow();
    this.DrawUpLv(lord);
    if (isUp) this.DrawLordActed(lord);
    else this.drawTasks(lord);
  }

  private DrawModel(lord: EntityLeadrole) {
    const { imgAdptBg, labname, labGradeName } = this.uiView!;
    const row = lord.tblChar!;
    this.figure.show(row, lord);
    imgAdptBg.skin = resPath('uiBgs', `lord_home_${lord.index}.jpg`);
    labname.text = row.name;
    labGradeName.text = row.desc;
  }

  private drawTasks(lord: EntityLeadrole) {
    const { listTask, listTaskStar, imgVal } = this.uiView!;
    const tasks = wakingTasks(lord);
    const done = tasks.filter(({ isClaimed }) => isClaimed).length;
    imgVal.value = done / tasks.length;
    listTask.array = tasks;
    listTaskStar.array = tasks.map((_, at) => ({ star: { gray: at >= done } }));
  }

  private DrawLordActed(lord: EntityLeadrole) {
    const { boxCP, labLevel, labExp, Progress, listAttrs } = this.uiView!;
    const attrs = AttrUtils.getFinalAttr(AttrDefine.RELIC, lord.index);
    const cost = lordLevel(lord.index, lord.lev)?.cost ?? 0;
    boxCP.cp = Math.round(AttrKind.GetFightScoreByAttrArray(attrs));
    labLevel.text = `Lv.${lord.lev}`;
    labExp.text = cost ? `${lord.exp}/${cost}` : '';
    Progress.value = cost ? lord.exp / cost : 1;
    listAttrs.array = attrs.slice(0, 3).map(rounded);
  }

  /** Draws the cost of the next payment. There is none at the highest level of a grade. */
  private DrawUpLv(lord: EntityLeadrole) {
    const { boxCost1, boxCost2, btnLev, btnUpgrade, imgTipLev, imgTipUpgrade } = this.uiView!;
    const level = lordLevel(lord.index, lord.lev);
    const isFull = lord.lev >= lord.tblChar!.maxLev;
    const [resource, item] = isFull
      ? []
      : [priceOf(level?.costres ?? ''), priceOf(level?.costitem ?? '')];
    boxCost1.showPrice(resource?.id, resource?.count);
    boxCost2.showPrice(item?.id, item?.count);
    boxCost1.x = item ? COST.first : COST.alone;
    btnUpgrade.gray = isFull;
    btnLev.gray = !isFull || !lordAt(lord.index, lord.gradelev + 1);
    imgTipLev.visible = !btnLev.gray;
    imgTipUpgrade.visible = !isFull && canRise(lord);
  }

  private UpdateArrow() {
    const { btnPrev, btnNext, imgTipPrev, imgTipNext } = this.uiView!;
    const place = LORDS.indexOf(this.shown);
    btnPrev.visible = place > 0;
    btnNext.visible = place < LORDS.length - 1;
    const mayRise = (id: number | undefined) =>
      this.showsUpgradeDots && !!id && canRise(this.lords.getData(id));
    imgTipPrev.visible = mayRise(LORDS[place - 1]);
    imgTipNext.visible =
      this.lords.isAwake(this.shown) && (mayRise(LORDS[place + 1]) || hasTaskDone(this.Acting));
  }

  private get allAwake(): boolean {
    return !this.Acting;
  }
  private get showsUpgradeDots(): boolean {
    return !this.wasSeen && this.allAwake;
  }
  ChkRD() {
    const hasWork =
      hasTaskDone(this.Acting) || (this.showsUpgradeDots && this.lords.all.some(canRise));
    for (const dot of [RedEm.RedEm_XQ1, RedEm.RedEm_ChaoWu, RedEm.RedEm_Kapai]) {
      RedDotBinder.STip(this, dot, hasWork);
    }
    GlobalRef.m_LordSkill.ChkRD();
  }

  // ---- requests ---------------------------------------------------------------------------------

  protected override taps(): Taps<'shenqi'> {
    return {
      btnPrev: () => this.step(-1),
      btnNext: () => this.step(1),
      btnTip: () => PanelIntro.getMe().showDesc(Text.rules),
      btnAttr: this.showAttrs,
      btnLev: this.QueryGrade,
      btnUpgrade: () => (this.isSending ? this.stopPaying() : this.pay()),
    };
  }

  private showAttrs() {
    AttrDetailtip.getMe().showMe(sharedByLords(this.lords.all).map(rounded));
  }

  /** Shows the previous or the next lord. */
  private step(way: 1 | -1) {
    this.stopPaying();
    this.shown = LORDS[LORDS.indexOf(this.shown) + way] ?? this.shown;
    this.greet();
    this.DrawUI();
    Tween.from(this.uiView!.imgIcon, { x: 120 + way * STEP_ASIDE.way, alpha: 0 }, STEP_ASIDE.ms);
  }

  private pay() {
    this.isSending = true;
    this.uiView!.btnUpgrade.label = '停止';
    this.send2svr('2.132', { lordindex: this.shown });
  }
  /** Repeats the payment until a level is reached or something is missing. */
  private paid({ dwRet }: OperResult) {
    if (!this.isSending) return;
    if (dwRet) this.stopPaying();
    else mainTimer.once(PAYMENT_MS, this, this.pay);
  }
  private stopPaying() {
    mainTimer.clear(this, this.pay);
    this.isSending = false;
    if (this.uiView) this.uiView.btnUpgrade.label = LT(Text.levelUp);
  }

  /** Requests the next grade, or lets the player choose a gift first. */
  QueryGrade() {
    const lord = this.CurrRelic;
    if (lord.lev < lord.tblChar!.maxLev) return TipMsg.messageLocal(Text.levelFirst);
    const tpls = choicesAt(lord.index, lord.gradelev + 1);
    if (tpls.length) classOf('LayLordChooseSkill').getMe().open({ tpls, relic: lord });
    else if (lordAt(lord.index, lord.gradelev + 1)) {
      this.send2svr('2.129', { godweaponindex: lord.index });
    } else TipMsg.messageLocal(Text.isHighest);
  }
  private graded({ dwRet }: OperResult) {
    if (dwRet || !this.isOpen) return;
    EffUtils.playSkRtEff(this.uiView!.imgIcon, RISEN_EFFECT).pos(255, 600);
  }
}

const rounded = (attr: Attr): Attr => ({ ...attr, value: Math.round(attr.value) });
