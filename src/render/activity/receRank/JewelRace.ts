/**
 * Race across cities in a window of its own, with ranking, prizes and packs. There are two such
 * races.
 */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { bandsOf, wonAt } from '#logic/entity/races';
import { resPath } from '#logic/loader/resTypes';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../../base/RedDotBinder';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { EventClock } from '../EventClock';
import { MgrSingleActBase } from '../MgrSingleActBase';
import { RaceBoard } from './RaceBoard';

/**
 * Shows a race with its ranking on one sheet and its prizes on the other, and leaves the activity,
 * button, dot and titles to subclasses. Opening requests the ranking through RaceBoard, and the
 * answer, 16.2, comes back through takes and is stored by the board before the window is redrawn.
 * DrawUI fills in the texts and the best prize itself, lets the board draw the rest and then
 * starts the clock.
 */
export abstract class JewelRace extends MgrSingleActBase<Views['jewelRace']> {
  override readonly RdType = 0;
  /** Dot of the packs, set at each login. */
  protected abstract readonly giftDot: number;
  /** Title of the packs' window. */
  protected abstract readonly giftTitle: number;

  private readonly board = new RaceBoard(this);
  /**
   * Redraws at once with what is known, then asks for the ranking again. The answer causes another
   * redraw.
   */
  private readonly clock = new EventClock(() => {
    this.redraw();
    this.board.ask(this.m_MainLB!);
  });

  constructor() {
    super(view('jewelRace'), false);
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '2.87': this.redraw,
      '2.96': this.redraw,
      '16.2': (body) => {
        // The board refuses invalid answers and those about another ranking, and these cause no
        // redraw.
        if (this.board.take(body)) this.redraw();
      },
      LogonCmd_ShowEnd: this.ChkRDs,
    };
  }
  private ChkRDs() {
    RedDotBinder.STip(this, this.giftDot, true);
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listRwd, lay.imgNextRwd);
    RedDotBinder.DBind(lay.imgTipGift, this.giftDot);
    lay.tabRank1.selectHandler = handler(this, this.showSheet);
  }
  override Opened() {
    this.uiView!.tabRank1.selectedIndex = 0;
    // Called directly, so that the ranking is shown whether or not setting the tab's index runs
    // its handler.
    this.showSheet(0);
    this.board.ask(this.m_MainLB!);
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
  }
  /** Closes the window if the race ends while it is open. */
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
    // The separator is a slash and an n, not a line break: 'A/nB' gives 'A' here. The whole text
    // is displayed by labInfo.
    const [line = ''] = race.desc.split('/n');
    lay.imgBanner.skin = resPath('uiBgs', race.picRes);
    lay.labName.text = race.name;
    lay.labDesc.text = line;
    // First place with an unlimited score meets any minimum score, so this finds the best prize
    // even before anyone has won it.
    const best = wonAt(1, Number.POSITIVE_INFINITY, bandsOf(race))!;
    lay.listBest.array = thingsOf(best.goods);
    this.board.draw(race, lay);
    // Counts down to the moment when the ranking is final, PAUSE seconds before the activity ends,
    // and gets 0 once that has passed.
    this.clock.start(lay.labTickAct, RaceBoard.decidedAt(race));
  }

  protected override taps(): Taps<'jewelRace'> {
    return {
      BtnGo: () => this.board.goOn(),
      btnGift: this.openGift,
      labInfo: () =>
        PanelIntro.getMe().showDescStr(
          StrUtils.FmtHtm(this.m_MainLB!.desc, CommonColor.CC_Liangbai, 24),
        ),
    };
  }
  /** Opens the packs. That window updates itself after each purchase. */
  openGift() {
    // The description of the last sub-entry holds the ids of the packs, such as '12|15'. If there
    // is no entry or its text is empty, nothing opens.
    const ids = this.m_SubLBs.at(-1)?.desc;
    if (ids) GlobalRef.s_ActMainMgr.OpenRmbGift(StrUtils.GetNumArr(ids, '|'), LT(this.giftTitle));
  }
}
