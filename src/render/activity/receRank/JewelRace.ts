/**
 * A race between cities that stands alone in its window: who leads, what places bring, and packs for money. Two of them
 * have windows like this.
 */

import { handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ItemTool } from '#logic/entity/ItemTool';
import { bandsOf, wonAt } from '#logic/entity/races';
import { resPath } from '#logic/loader/resTypes';
import { serverNow } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { MgrSingleActBase } from '../MgrSingleActBase';
import { GetTimeShowMod } from '../timeLeft';
import { RaceBoard } from './RaceBoard';

const OVER = 100289;

export abstract class JewelRace extends MgrSingleActBase<Views['jewelRace']> {
  override readonly RdType = 0;
  /** The dot of its packs, which is on from the login on. */
  protected abstract readonly giftDot: number;
  /** What stands above them. */
  protected abstract readonly giftTitle: number;

  private readonly board = new RaceBoard();
  private readonly _timer = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('jewelRace'), false);
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '2.87': this.redraw,
      '2.96': this.redraw,
      '16.2': (body) => {
        if (this.board.take(body)) this.redraw();
      },
      LogonCmd_ShowEnd: this.ChkRDs,
    };
  }
  private ChkRDs() {
    RedDotBinder.STip(this, this.giftDot, true);
  }

  // ---- the window ------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    if (!this.actIsOpen) TipMsg.messageLocal(OVER);
    return this.actIsOpen;
  }
  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listRwd, lay.imgNextRwd);
    RedDotBinder.DBind(lay.imgTipGift, this.giftDot);
    lay.tabRank1.selectHandler = handler(this, this.showSheet);
    this._timer.ListenFun = handler(this, this.showTime);
  }
  override Opened() {
    this.uiView!.tabRank1.selectedIndex = 0;
    this.showSheet(0);
    this.board.ask(this.m_MainLB!);
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this._timer.EndRun();
  }
  /** It closes when the race ends while somebody looks. */
  override renderTab() {
    super.renderTab();
    if (this.isOpen && !this.CanOpen()) this.TurnOff();
  }
  private showSheet(tab: number) {
    this.uiView!.boxRank.visible = tab === 0;
    this.uiView!.boxRwd.visible = tab === 1;
  }

  private redraw() {
    if (this.isOpen) this.DrawUI();
  }
  override DrawUI() {
    const lay = this.uiView!;
    const race = this.m_MainLB!;
    const { begintime, duretime } = this.m_Info;
    const [line = ''] = race.desc.split('/n');
    lay.imgBanner.skin = resPath('uiBgs', race.picRes);
    lay.labName.text = race.name;
    lay.labDesc.text = line;
    const best = wonAt(1, Number.POSITIVE_INFINITY, bandsOf(race))!;
    lay.listBest.array = ItemTool.Parse2Itm(best.goods);
    this.board.draw(race, lay);
    if (begintime) this._timer.StartRun((begintime + duretime * DAY) * 1000 - serverNow());
  }
  private showTime(left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.uiView!.labTickAct, { text: str, state: !isShort });
  }

  protected override taps(): Taps<'jewelRace'> {
    return {
      BtnGo: () => this.board.goOn(),
      btnGift: this.openGift,
      labInfo: () => PanelIntro.getMe().showDescStr(StrUtils.FmtHtm(this.m_MainLB!.desc)),
    };
  }
  /** Its packs, in a window that follows each purchase by itself. */
  openGift() {
    const ids = this.m_SubLBs.at(-1)?.desc;
    if (ids) GlobalRef.s_ActMainMgr.OpenRmbGift(StrUtils.GetNumArr(ids, '|'), LT(this.giftTitle));
  }
}
