/**
 * The lucky box. It can be opened once a day, refreshed for ingots spent, and bought with its
 * visible content.
 */

import { handler, mainTimer } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import {
  BoxNews,
  refreshesLeft,
  refreshPrice,
  type Target,
  targetsIn,
} from '#logic/entity/luckyBox';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbMagicBoxRet, pbMagicBoxSL } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { GetTimeShowMod } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { shareOf } from '../runtime/runtime/ChestBar';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import type { LuckyBoxCell } from './LuckyBoxCell';

/** Request codes, and the answers with news. */
const Ask = { open: 0, refresh: 1, prize: 2 } as const;
/**
 * Answers with these codes change the box; handleRet shows the others as messages and ignores
 * their data.
 */
const NEWS: readonly number[] = Object.values(BoxNews);

const [REFRESH, BUY, SPENT, RULES] = [100403, 200363, 102056, 102057];

/** The main prize is in the centre. */
const PLACES = 9;
/**
 * Middle of the nine slots, counted from 0. The server lists this prize first, and drawItems moves
 * it here.
 */
const CORE = 4;
/** Delay between the slots turning over, and until the last one has turned, in ms. */
const STEP_MS = 90;
/**
 * Slot i starts turning after (i + 1) × 90 ms, so the last one starts at 810. Its two halves of
 * 100 ms end at 1010, before the final redraw at 9 × 90 + 250 = 1060.
 */
const TURN_MS = 250;

export class MgrLuckyBox extends MgrCmn<Views['luckyBox']> {
  private m_data: pbMagicBoxSL | undefined;
  /** End of the event in seconds; 0 if there is none. */
  private m_endtime = 0;
  private _currentMF: Row<'mofabaohe_cp'> | undefined;
  private _rwdItems: Target[] = [];
  /**
   * While true, drawItems keeps the parcels closed although the content is known.
   */
  private _effing = false;
  private readonly requestLock = new RequestLock();
  private readonly m_timer = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('luckyBox'));
    this.m_timer.ListenFun = handler(this, this.showTime);
  }

  protected override takes(): Takes {
    return {
      '28.159': this.handleRet,
      '28.29': this.dayEnds,
      '2.12': this.initTpl,
      UIE_ConInited: this.chkRD,
    };
  }
  private handleRet({ code, dataMB, endTime }: pbMagicBoxRet) {
    if (!NEWS.includes(code)) {
      TipMsg.StrErr('28.159', code);
      return;
    }
    // An answer without box data keeps the last known box.
    if (dataMB) this.m_data = dataMB;
    // The end is taken from this one kind of answer, and has to be set before chkRD, which reads
    // it through isOn.
    if (code === BoxNews.told) this.setEnd(endTime);
    this.initTpl();
    this.chkRD();
    // The red dots above are updated even for a closed page; drawing needs an open one.
    if (!this.isOpen) return;
    if (code === BoxNews.opened) this.playEff();
    else this.drawUI();
  }
  private setEnd(endTime: number) {
    this.m_endtime = endTime;
    // The end is in seconds and the timer counts milliseconds. An end of 0 or in the past goes
    // straight to end(), which also puts out the dots.
    if (this.isOn) this.m_timer.StartRun(endTime * 1000 - serverNow());
    else this.end();
  }
  private end() {
    this.m_timer.EndRun();
    this.chkRD();
    this.eventEnds();
  }

  private get isOn(): boolean {
    return this.m_endtime * 1000 > serverNow();
  }
  /** The server uses the same row for the whole event. */
  private initTpl() {
    if (!this.m_data) return;
    const rows = CmnTable.GetLBList('mofabaohe_cp');
    const kept = rows.find(({ endDay }) => endDay === this.m_data!.recnowtarprize);
    // The row the server has recorded wins, then the one chosen earlier, and last the first row
    // whose endDay has not passed. With rows for 7, 14 and 21 on opening day 10, that is 14.
    // Keeping the earlier choice prevents the targets from changing when a new day begins.
    this._currentMF =
      kept ?? this._currentMF ?? rows.find(({ endDay }) => endDay >= GlobalData.data.SvrOpenDay);
    this._rwdItems = targetsIn(this._currentMF?.rwds ?? '');
  }

  private isReady({ days }: Target, index: number): boolean {
    // targetprizeindex counts the prizes already claimed: at 1, the first is gone and the second
    // is ready once buycnt reaches its days. Callers must make sure that m_data is there.
    const { buycnt, targetprizeindex } = this.m_data!;
    return buycnt >= days && targetprizeindex <= index;
  }
  private get hasPrize(): boolean {
    // isReady is passed unbound, so `this` goes along as the second argument of some().
    return !!this.m_data && this._rwdItems.some(this.isReady, this);
  }
  override get takesMoney(): boolean {
    // A prize waiting to be claimed turns this off.
    return !this.hasPrize;
  }
  private chkRD() {
    const { m_data: box, isOn } = this;
    const isLeft = !!box && isOn && !box.isbuy;
    // Opening and refreshing exclude each other through isopen, and buying the content ends both.
    // A prize lights the dot as well, but not after the event.
    const canOpen = isLeft && !box.isopen;
    const canRefresh = isLeft && box.isopen && refreshesLeft(box) > 0;
    const dot = RedEm.RedEm_LuckyBox;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(ButtonIdDefine.BID_MacBox, isOn, this, dot);
    RedDotBinder.STip(this, dot, canOpen || canRefresh || (isOn && this.hasPrize));
    // The dots inside the page exist once its view is loaded; Opened calls this method again to
    // set them.
    if (!this.uiView) return;
    this.uiView.openTip.visible = canOpen;
    this.uiView.refreshTip.visible = canRefresh;
  }

  // ---- page -------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return this.isOn && super.CanOpen();
  }
  override InitLay() {
    onPick(this.uiView!.rwdList, handler(this, this.getRwd));
  }
  override Opened() {
    this.chkRD();
    this.drawUI();
    // Draws the remaining time at once instead of waiting for the timer's next tick.
    this.showTime(this.m_timer.cdTime);
  }
  override Closed() {
    // Otherwise the pending redraw and the cells' turns would still run after the page has closed.
    this.stopEff();
  }

  private drawUI() {
    if (!this.m_data) return;
    // Each redraw ends a running animation first and shows the final state. playEff also uses this
    // method as its last step.
    this.stopEff();
    const lay = this.uiView!;
    const { isopen, isbuy, numyb, totalrefreshtimes } = this.m_data;
    lay.btnDone.visible = !isopen;
    lay.btnFresh.visible = lay.btnPack.visible = isopen;
    lay.btnFresh.label = `${LT(REFRESH)}(${refreshesLeft(this.m_data)})`;
    lay.btnFresh.disabled = lay.btnPack.disabled = isbuy;
    lay.btnPack.label = `${LT(BUY)} ${EconomySrv.priceOf(this._currentMF?.chargeID ?? 0)}`;
    lay.htmlDesc.innerHTML = LT(SPENT, [refreshPrice(), numyb, totalrefreshtimes]);
    this.drawItems();
    this.drawRwds();
  }
  private drawItems() {
    // Padded to nine, so a missing item becomes undefined and its slot shows a closed parcel.
    const items = Array.from({ length: PLACES }, (_, at) => this.m_data!.items[at]);
    // Swaps the main prize from the front of the list into the centre; the fifth item takes slot
    // 0.
    [items[0], items[CORE]] = [items[CORE], items[0]];
    this.uiView!.listItm.array = items.map((item, i) => {
      const isShown = !!item && !this._effing;
      return {
        face: {
          dataSource: {
            parcel: { visible: !isShown, skin: `ui/luckyBox/parcel_${paperOf(i)}.png` },
            icon: {
              visible: isShown,
              dataSource: item ? thingsOf([[item.itemid, item.itemcount]])[0] : null,
            },
            sign: { visible: i === CORE },
          },
        },
      };
    });
  }
  private drawRwds() {
    const { buyTimes, rwdProgress, rwdList } = this.uiView!;
    const { buycnt, targetprizeindex } = this.m_data!;
    buyTimes.text = `${buycnt}`;
    rwdProgress.value = shareOf(
      buycnt,
      this._rwdItems.map(({ days }) => days),
    );
    rwdList.array = this._rwdItems.map((target, i) => {
      const isReady = this.isReady(target, i);
      // Ready and claimed can't both hold: the first needs targetprizeindex at or below i, the
      // second above it.
      const isHad = targetprizeindex > i;
      const { itemid, itemcount } = target.item;
      return {
        // A tap claims the item if it is ready, otherwise shows what it is.
        icon: {
          dataSource: thingsOf([[itemid, itemcount]])[0],
          mouseEnabled: !isReady && !isHad,
          gray: isHad,
        },
        days: target.days,
        getTip: { visible: isReady },
        had: { visible: isHad },
      };
    });
  }
  private showTime(left: number) {
    // Runs before the check for an open page, since the event has to end for a closed one too.
    if (!left) this.end();
    if (!this.isOpen) return;
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.uiView!.labTime, { text: str, state: !isShort });
  }

  // ---- animation --------------------------------------------------------------------------------

  /** Turns the slots over one by one. */
  private playEff() {
    // The order matters: drawUI resets _effing through stopEff and enables the buttons, so the
    // flag and the lock have to come after it. The items are then drawn a second time, covered but
    // with their icons loaded for the turn.
    this.drawUI();
    this._effing = true;
    this.drawItems();
    const { listItm, btnFresh, btnPack } = this.uiView!;
    btnFresh.disabled = btnPack.disabled = true;
    for (const [at, cell] of listItm.cells.entries()) {
      mainTimer.once((at + 1) * STEP_MS, cell, (cell as LuckyBoxCell).playEff);
    }
    mainTimer.once(PLACES * STEP_MS + TURN_MS, this, this.drawUI);
  }
  private stopEff() {
    this._effing = false;
    // The timers are found by the same pair of object and method with which playEff set them.
    mainTimer.clear(this, this.drawUI);
    for (const cell of this.uiView!.listItm.cells) {
      mainTimer.clear(cell, (cell as LuckyBoxCell).playEff);
    }
  }

  // ---- taps -------------------------------------------------------------------------------------

  private request(code: number) {
    if (this.requestLock.acquire()) this.send2svr('28.158', { code });
  }
  private getRwd(at: number) {
    // Taps on targets that are claimed or not reached yet arrive here too, and are ignored.
    if (this.isReady(this._rwdItems[at]!, at)) this.request(Ask.prize);
  }
  protected override taps(): Taps<'luckyBox'> {
    return {
      btnDone: () => this.request(Ask.open),
      btnFresh: () => this.request(Ask.refresh),
      // The content is bought with a charge and not through request(), so the lock isn't involved.
      btnPack: () => EconomySrv.rechargeGoods(this._currentMF?.chargeID ?? 0),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}

/** Colour of the paper in which a slot's content is wrapped. */
function paperOf(place: number): string {
  // The centre is tested first because 4 is even and would come out red. The corners 0, 2, 6 and 8
  // are red; 1, 3, 5 and 7 are jade.
  if (place === CORE) return 'gold';
  return place % 2 ? 'jade' : 'red';
}
