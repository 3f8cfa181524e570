/**
 * Window of a race with ranking and prizes, and optionally gifts, a bargain and goals. Races within
 * one city and across several look the same.
 */

import { type Box, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { shopOf } from '#logic/entity/packs';
import {
  bandsOf,
  daysOf,
  isAcross,
  priceOfDays,
  RACES,
  races,
  Side,
  sideOf,
  syncs,
} from '#logic/entity/races';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { stQueryRank_Ret } from '#netData';
import { CommonColor } from '#utils/CommonColor';
import { EconomySrv } from '#utils/EconomySrv';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Taps, Views } from '#views';
import type { DayGift } from '../../runtime/activity/HefuSignBox';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { MgrActBase } from '../MgrActBase';
import { packsInPlace } from '../packGifts';
import { RaceBoard } from './RaceBoard';
import { canTake, dayOf } from './racePrizes';

/**
 * Ids of the texts that LT looks up for the bargain page.
 */
const Text = { bought: 100259, day: 200239 } as const;
/** Titles of the pages. The first one has the name of the race. */
const TITLES = ['', '排名奖励', '冲榜礼包', '每日特惠', '冲榜目标'];
/**
 * Tab indexes, in step with TITLES and `boxes`. The keys double as keys of Side, since side() uses
 * one name for both lookups, so a page renamed here has to be renamed there too.
 */
const Page = { gifts: 2, bargain: 3, targets: 4 } as const;

/** Races without gifts, whatever the tables say. */
const GIFTLESS = [644, 645];

/**
 * The first page belongs to the RaceBoard; this class fills the others and decides which tabs
 * exist. DrawUI fills the pages together, whichever tab is selected, because the tabs and dots of
 * hidden pages have to be current as well.
 */
export abstract class RaceWindow extends MgrActBase<Views['xianshipaihang1']> {
  private readonly board = new RaceBoard(this);

  /**
   * The parent's handlers are spread first, so an entry here replaces the parent's one for the
   * same code. The codes from `syncs` come last and would in turn replace entries above them.
   */
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '13.50': this.refresh,
      '16.2': this.ranked,
      '28.14': this.bought,
      '28.15': this.bought,
      '28.20': ({ mainid }) => {
        // The same message reports on other groups of activities, which don't concern a race.
        if (mainid === RACES) this.update();
      },
      '28.22': ({ mainid }) => {
        if (mainid === RACES) this.refresh();
      },
      '28.29': this.dayEnds,
      '28.231': this.bargainCame,
      ...Object.fromEntries(Object.keys(syncs).map((code) => [code, this.refresh])),
    };
  }

  /**
   * Valid only once a race is set. Code that may run earlier, such as bargainCame, tests the field
   * itself.
   */
  private get race() {
    return this.m_BaseACMainLB!;
  }
  /**
   * The order is that of the tabs: OnSelChange shows the box whose position equals the selected
   * index.
   */
  private get boxes(): Box[] {
    const { boxRank, boxRwd, boxGift, boxTeHui, boxLb } = this.uiView!;
    return [boxRank, boxRwd, boxGift, boxTeHui, boxLb];
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listRank, lay.imgNextRank);
    BindLSTip(lay.listRwd, lay.imgNextRwd);
    BindLSTip(lay.listGift, lay.imgGiftTip);
    BindLSTip(lay.listgoods, lay.imggoods);
    lay.tabRank1.selectHandler = handler(this, this.OnSelChange);
  }
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    this.uiView!.tabRank1.selectedIndex = 0;
  }
  protected override ask() {
    super.ask();
    // The ranking is requested only for an open window, while the parent's requests go out in
    // either case.
    if (!this.isOpen) return;
    this.board.ask(this.race);
  }
  /**
   * A side that the race lacks adds nothing, because flatMap drops the empty array. A race with
   * gifts but no bargain gives two ids.
   */
  protected override get followed() {
    const sides = [sideOf(this.race, Side.gifts), sideOf(this.race, Side.bargain)];
    return [this.race, ...sides].flatMap((one) => one?.mainID ?? []);
  }
  /** Claims for days of the bargain change the dots of the group. */
  private bargainCame() {
    this.refresh();
    if (this.m_BaseACMainLB) this.send2svr('28.11', { mainid: RACES });
  }
  /** Closes the window if the race ends while it is open. */
  private update() {
    // The message is about the whole group, so this race may be unaffected. Its own running state
    // decides between a redraw and closing.
    if (!this.isOpen) return;
    if (activities.isRunning(this.m_AcSubID)) this.refresh();
    else this.eventEnds();
  }

  private OnSelChange(tab: number) {
    // A negative index means that no tab is selected; the boxes then keep their state.
    if (tab < 0) return;
    for (const [at, box] of this.boxes.entries()) box.visible = at === tab;
    this.drawTitle();
  }
  private drawTitle() {
    const { labName, imgkuafu, tabRank1 } = this.uiView!;
    const tab = tabRank1.selectedIndex;
    labName.text = TITLES[tab] || this.race.name;
    // The mark for races across cities belongs to the first page, whose index 0 makes `!tab` true.
    imgkuafu.visible = !tab && isAcross(this.race);
  }

  // ---- ranking ----------------------------------------------------------------------------------

  private ranked(body: stQueryRank_Ret) {
    // The board's answer decides whether a redraw is needed; replies that arrive after closing
    // don't reach the board at all.
    if (this.isOpen && this.board.take(body)) this.refresh();
  }
  /** A purchase may improve the player's place, so the ranking is requested again. */
  private bought() {
    if (!this.isOpen) return;
    this.refresh();
    this.board.ask(this.race);
  }

  /**
   * This is the moment given by RaceBoard.decidedAt. The end of the activity itself is noticed by
   * update(), through isRunning.
   */
  protected override get endsAt(): number {
    return RaceBoard.decidedAt(this.race);
  }
  protected override timeIsUp() {
    this.refresh();
    this.board.ask(this.race);
  }

  override DrawUI() {
    // The title depends on the race as well as on the tab, so it is set here although no tab was
    // changed.
    this.drawTitle();
    const lay = this.uiView!;
    this.board.draw(this.race, lay);
    // One prize band with a subGoal is enough to show both labels.
    lay.Labpt.visible = lay.Labjj.visible = bandsOf(this.race).some(({ subGoal }) => subGoal);
    this.drawGifts();
    this.drawBargain();
    this.drawTargets();
    lay.tabRank1.refreshLabel();
  }

  // ---- other pages ------------------------------------------------------------------------------

  /** Shows or hides the tab of a page, and returns the page's data. */
  private side(page: keyof typeof Page) {
    // Undefined if the race has no such side, which then matches nothing in the list below and
    // hides the tab.
    const side = sideOf(this.race, Side[page]);
    const { tabRank1, imgTipFreegift, imgTipTeHui, imgtiptarget } = this.uiView!;
    const dot = { gifts: imgTipFreegift, bargain: imgTipTeHui, targets: imgtiptarget }[page];
    const canPay = PlatformInterface.getMe().canPay();
    // A bargain is left out where the player can't pay, unless it is already paid, so that its
    // remaining days can still be claimed.
    const isLeftOut =
      (page === 'gifts' && GIFTLESS.includes(this.m_AcSubID)) ||
      (page === 'bargain' && !canPay && !!side && !races.bargain(side).isPaid);
    // The tab also needs an entry in the group's list. Being left out makes the search fail, so
    // one value covers both cases.
    const state = activities.of(RACES).find(({ subid }) => !isLeftOut && subid === side?.mainID);
    tabRank1.items[Page[page]]!.visible = !!state;
    // Either the server's dot or a claim worked out here lights the dot. `side!` holds because a
    // found state implies a side with the same id.
    dot.visible = !!state && (!!state.hasdot || canTake(side!));
    return state && side;
  }

  private drawGifts() {
    const gifts = this.side('gifts');
    const { listGift } = this.uiView!;
    // A race without gifts gets an empty list, so packs of a race shown before don't remain.
    const shop = gifts ? shopOf(gifts, GlobalData.data.SvrOpenDay) : [];
    listGift.array = packsInPlace(listGift, shop);
  }

  private drawBargain() {
    const bargain = this.side('bargain');
    // With the tab hidden, the old content of the page is left alone.
    if (!bargain) return;
    const { btnTeHui, teHuiList } = this.uiView!;
    const { isPaid, hasGet } = races.bargain(bargain);
    // This is 0 while the start is unknown, so days counted from 1 are then waiting even if paid.
    const today = dayOf(bargain);
    btnTeHui.disabled = isPaid;
    const days = daysOf(bargain);
    const price = EconomySrv.priceOf(priceOfDays(bargain));
    btnTeHui.label = isPaid ? LT(Text.bought) : `${price}，连领${days.length}天`;
    teHuiList.array = days.map(({ mainID: actid, subID: day, rwd0 }): DayGift => {
      // With today at 3 in a paid bargain, days 1 to 3 are ready and day 4 waits. A day already
      // claimed is shown as done below, whatever this says.
      const state = isPaid && today >= day ? 'ready' : 'waiting';
      return {
        order: day,
        day: LT(Text.day, [day]),
        title: '',
        items: thingsOf(rwd0),
        state: hasGet(day) ? 'done' : state,
        act: handler(this, () => this.send2svr('28.229', { actid, day })),
      };
    });
  }
  /**
   * Requires a race with a bargain. It charges the same price that drawBargain writes on the
   * button.
   */
  private buyDays() {
    EconomySrv.rechargeGoods(priceOfDays(sideOf(this.race, Side.bargain)!));
  }

  private drawTargets() {
    if (!this.side('targets')) return;
    this.uiView!.listgoods.array = races
      .targetsOf(this.race)
      .map(({ tpl, num, canGet, hasGet }): Gift => {
        const { mainID: actid, subID: taskid, desc, param2: need, rwd0 } = tpl;
        // Used only for goals not yet claimed, since hasGet takes precedence below.
        const state = canGet ? 'ready' : 'waiting';
        return {
          title: desc,
          have: num,
          need,
          items: thingsOf(rwd0),
          state: hasGet ? 'done' : state,
          act: handler(this, () => this.send2svr('28.227', { actid, taskid })),
        };
      });
  }

  protected override taps(): Taps<'xianshipaihang1'> {
    return {
      labInfo: () =>
        PanelIntro.getMe().showDescStr(
          StrUtils.FmtHtm(this.race.desc, CommonColor.CC_Liangbai, 24),
        ),
      // Called through the board, because goOn passed by itself would lose its `this`.
      BtnGo: () => this.board.goOn(),
      btnTeHui: this.buyDays,
    };
  }
}
