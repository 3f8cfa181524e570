/**
 * Gifts that add up to a hundred draws: for login days, and for owning certain heroes. A new round
 * begins every few weeks. Some rounds must be bought first.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbBaiChouHaoLiGetPrizeRet, pbBaiChouHaoLiSync } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { EventClock } from './EventClock';
import { isReady, type TaskState, taskStates } from './taskStates';

type Task = Row<'baichouhaoli_cp'> | Row<'HeroGathering_cp'>;

const [DAYS_TAB, HEROES_TAB] = [0, 1];
const RULES = 200807;
const UNLOCK = 100648;
const BOUGHT = 100259;
/** Summons, as a number of `GameAction`. */
const SUMMON = 4;
/**
 * Distance of the list of days from the bottom, with the button below it and without, in pixels.
 */
const LIST_BOTTOM = { there: 244, gone: 134 };

export class MgrHundredGifts extends MgrCmn<Views['baichouhaoli']> {
  override readonly opensWith = FunctionID.FID_BaiChou;
  override leavesOthers = true;

  private isBought = false;
  /** How often the tasks for heroes were reset in this round. */
  private ResetCnt = 0;
  /** When the next round begins, in seconds. */
  private ResetTime = 0;
  private days: TaskState<Row<'baichouhaoli_cp'>>[] = [];
  private heroes: TaskState<Row<'HeroGathering_cp'>>[] = [];
  private readonly clock = new EventClock();

  constructor() {
    super(view('baichouhaoli'));
  }

  protected override takes(): Takes {
    return { '28.213': this.answered, '28.214': this.sync, UIE_ConInited: this.refresh };
  }
  private answered({ code }: pbBaiChouHaoLiGetPrizeRet) {
    TipMsg.StrErr('28.213', code);
  }
  private sync({ loginday, herogather, nextresettime }: pbBaiChouHaoLiSync) {
    this.isBought = loginday!.bRecharge;
    this.ResetCnt = herogather!.nValue;
    this.ResetTime = nextresettime;
    const days = GetLB('baichouhaoli_cp').where({ round: loginday!.nRound });
    this.days = taskStates(days, ({ id }) => id, loginday!.taskdata);
    const heroes = GetLB('HeroGathering_cp').where({ round: herogather!.nRound });
    this.heroes = taskStates(heroes, ({ id }) => id, herogather!.taskdata);
    this.refresh();
  }
  private refresh() {
    this.ChkRD();
    if (this.isOpen) this.Draw();
  }

  /** Price of the whole round; 0 if it is free. */
  private get price(): number {
    return Math.max(0, this.days[0]?.tpl.price || 0);
  }
  /** Whether gifts can be claimed. In a paid round those for heroes require the purchase, too. */
  private get isOpenRound(): boolean {
    return !this.price || this.isBought;
  }

  override get takesMoney(): boolean {
    return !this.isOpenRound;
  }

  // ---- dots -------------------------------------------------------------------------------------

  private hasReady(tasks: readonly TaskState<Task>[]): boolean {
    return this.isOpenRound && tasks.some(isReady);
  }
  private ChkRD() {
    const hasGift = this.hasReady(this.days) || this.hasReady(this.heroes);
    for (const dot of [RedEm.RedEm_HundredGift, RedEm.RedEm_ZH3, RedEm.RedEm_SummonTab]) {
      RedDotBinder.STip(this, dot, hasGift);
    }
    // Not needed once the player has opened the summons.
    RedDotBinder.STip(this, RedEm.RedEm_ZH1, hasGift && !GlobalRef.s_SummonMgr.uiView);
  }
  /** Called when the player opens the summons. */
  ChangeRd() {
    RedDotBinder.STip(this, RedEm.RedEm_ZH1, false);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const { tabType, listAct, imgArrow, listRwd, imgArrow1 } = this.uiView!;
    BindLSTip(listAct, imgArrow);
    BindLSTip(listRwd, imgArrow1);
    tabType.selectHandler = handler(this, this.Draw);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = DAYS_TAB;
    this.Draw();
  }
  override Closed() {
    this.clock.stop();
  }

  private Draw() {
    const lay = this.uiView!;
    const { price, isBought } = this;
    const tab = lay.tabType.selectedIndex;
    lay.BoxLeft.visible = tab === DAYS_TAB;
    lay.BoxRight.visible = tab === HEROES_TAB;
    lay.imgTip0.visible = this.hasReady(this.days);
    lay.imgTip1.visible = this.hasReady(this.heroes);
    const [first] = CmnTable.GetLBList(tab === DAYS_TAB ? 'baichouhaoli_cp' : 'HeroGathering_cp');
    lay.bg.skin = resPath('uiBgs', first!.pic);

    lay.listAct.array = firstToTake(lay.listAct, this.giftsOf(this.days, DAYS_TAB));
    lay.listAct.bottom = price ? LIST_BOTTOM.there : LIST_BOTTOM.gone;
    lay.boxBuy.visible = !!price;
    if (price) {
      lay.btnGet.disabled = isBought;
      lay.btnGet.label = isBought ? LT(BOUGHT) : `${EconomySrv.priceOf(price)} ${LT(UNLOCK)}`;
    }

    // When the count starts again, the order does, too.
    const places = (_: Gift, at: number) => `${this.ResetCnt} ${at}`;
    lay.listRwd.array = firstToTake(lay.listRwd, this.giftsOf(this.heroes, HEROES_TAB), places);
    const most = GlobalID.getVal(GameValue.gatherings);
    lay.LabRound.text = `已重新开始 ${this.ResetCnt}/${most}`;
    this.clock.start(lay.labTickAct, this.ResetTime * 1000);
  }
  private giftsOf(tasks: readonly TaskState<Task>[], kind: number): Gift[] {
    return tasks.map((task) => {
      const { tpl, val, hasget } = task;
      const gift = { title: tpl.desc, have: val, need: tpl.parm, items: thingsOf(tpl.rwd) };
      if (!isReady(task)) return { ...gift, state: hasget ? 'done' : 'waiting' };
      return this.isOpenRound
        ? { ...gift, state: 'ready', act: handler(this, this.take, [kind]) }
        : { ...gift, state: 'sale', label: LT(UNLOCK), act: handler(this, this.unlock) };
    });
  }
  /** Claims all gifts of a tab that are ready. */
  private take(opttype: number) {
    const tasks: readonly TaskState<Task>[] = opttype === DAYS_TAB ? this.days : this.heroes;
    const asked = tasks.filter(isReady).map(({ tpl }) => ({ opttype, index: tpl.id }));
    GlobalRef.s_SomeMgr.goods.askTogether('28.212', asked);
  }

  /** The purchase names the round by its first day. */
  private unlock() {
    const { id, price } = this.days[0]!.tpl;
    EconomySrv.gotoPrepay(GetLB('recharge_cp').getDetail(price)!, `${id}`);
  }

  protected override taps(): Taps<'baichouhaoli'> {
    return {
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnGet: this.unlock,
      btnReset: () => GameAction.doAction(SUMMON),
    };
  }
}
