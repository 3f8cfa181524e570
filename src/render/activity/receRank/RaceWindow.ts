/**
 * The window of a race: who leads, what places bring, and the gifts, the bargain and the goals that it may have besides.
 * Races in one city and those across several look alike.
 */

import { type Box, handler } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { type Placed, place } from '#logic/entity/donors';
import { ItemTool, thingsOf } from '#logic/entity/ItemTool';
import { shopOf } from '#logic/entity/packs';
import {
  bandsOf,
  boardOf,
  daysOf,
  isAcross,
  priceOfDays,
  RACES,
  races,
  Side,
  sideOf,
  wonAt,
} from '#logic/entity/races';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stHumanRankInfo, stQueryRank_Ret } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import type { Taps, Views } from '#views';
import { GameAction } from '../../managers/GameAction';
import type { DayGift } from '../../runtime/activity/HefuSignBox';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { BindLSTip } from '../../scrollHints';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { ownRow } from '../../windows/own';
import { honoured, placeRow, prizeRows } from '../../windows/places';
import { MgrActBase } from '../MgrActBase';

const Text = {
  ...{ needs: 280104, goal: 280105, short: 280106, times: 280107 },
  ...{ price: 280112, next: 280113, listed: 280114 },
  ...{ rank: 220201, unlisted: 100010, over: 100289, bought: 100259, day: 200239 },
} as const;
/** What stands above the pages besides the first, which has the name of the race. */
const TITLES = [0, 280108, 280109, 280110, 280111];
const Page = { gifts: 2, bargain: 3, targets: 4 } as const;

const LISTED = 100;
/** These have no gifts, whatever the tables say. */
const GIFTLESS = [644, 645];

export abstract class RaceWindow extends MgrActBase<Views['xianshipaihang1']> {
  private places: Placed<stHumanRankInfo>[] = [];

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '13.50': this.refresh,
      '16.2': this.ranked,
      '28.14': this.bought,
      '28.15': this.bought,
      '28.20': ({ mainid }) => {
        if (mainid === RACES) this.goOn();
      },
      '28.22': ({ mainid }) => {
        if (mainid === RACES) this.refresh();
      },
      '28.29': () => this.TurnOff(),
      '28.231': this.refresh,
    };
  }

  private get race() {
    return this.m_BaseACMainLB!;
  }
  private get board(): number {
    return boardOf(this.race);
  }
  private get boxes(): Box[] {
    const { boxRank, boxRwd, boxGift, boxTeHui, boxLb } = this.uiView!;
    return [boxRank, boxRwd, boxGift, boxTeHui, boxLb];
  }

  // ---- open and close --------------------------------------------------------------------------------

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
    this.places = [];
    this.uiView!.tabRank1.selectedIndex = 0;
  }
  override Opened() {
    super.Opened();
    this.askRanking();
    const gifts = sideOf(this.race, Side.gifts);
    if (gifts) this.send2svr('28.21', { mainid: RACES, subid: gifts.mainID });
  }
  private askRanking() {
    this.send2svr('16.1', { _type: this.board });
  }
  /** When a race ends while somebody looks, its window closes. */
  private goOn() {
    if (!this.isOpen) return;
    if (activities.isRunning(this.m_AcSubID)) return this.refresh();
    TipMsg.messageLocal(Text.over);
    this.TurnOff();
  }

  private OnSelChange(tab: number) {
    if (tab < 0) return;
    const { boxBest, boxHost } = this.uiView!;
    for (const [at, box] of this.boxes.entries()) box.visible = at === tab;
    boxBest.visible = tab === 0;
    boxHost.visible = tab > 0;
    this.drawTitle();
  }
  private drawTitle() {
    const { labName, imgkuafu, tabRank1, btnTeHui } = this.uiView!;
    const tab = tabRank1.selectedIndex;
    labName.text = tab > 0 ? LT(TITLES[tab]!) : this.race.name;
    imgkuafu.visible = !tab && isAcross(this.race);
    btnTeHui.visible = tab === Page.bargain;
  }

  // ---- the ranking -----------------------------------------------------------------------------------

  private ranked({ retmsgValid, _type, info }: stQueryRank_Ret) {
    if (!this.isOpen || !retmsgValid || _type !== this.board) return;
    this.places = place(info, bandsOf(this.race)).slice(0, LISTED);
    this.refresh();
  }
  /** Who has bought something may have risen. */
  private bought() {
    if (!this.isOpen) return;
    this.refresh();
    this.askRanking();
  }

  override DrawUI() {
    this.drawTitle();
    this.drawRanking();
    this.drawGifts();
    this.drawBargain();
    this.drawTargets();
    this.uiView!.tabRank1.refreshLabel();
  }

  private drawRanking() {
    const lay = this.uiView!;
    const bands = bandsOf(this.race);
    const own = this.places.find(({ entry }) => entry?.guid === LoginDefine.s_LoginOnlyID);
    const score = own?.entry?.dwValue ?? races.scoreOf(this.race).num;
    lay.podium.dataSource = honoured(this.places);
    lay.listRank.array = this.places.map((one) => placeRow(one, Text.needs));
    lay.rowOwn.dataSource = ownRow({
      rank: own?.rank ?? 0,
      note: this.nextStep(own?.rank, score),
      value: LT(Text.times, [StrUtils.ShowCoinStr(score)]),
    });
    lay.BtnGo.visible = !!this.wayUp;

    lay.listRwd.array = prizeRows(bands, Text.goal);
    lay.Labpt.visible = lay.Labjj.visible = bands.some(({ subGoal }) => subGoal);
    const won = own && wonAt(own.rank, score, bands);
    lay.labRwdRnk.text = own ? LT(Text.rank, [own.rank]) : LT(Text.unlisted);
    lay.MyRmbNum.text = won?.short ? LT(Text.short, [won.short]) : this.nextStep(own?.rank, score);
    lay.MyRwd.array = won ? ItemTool.Parse2Itm(won.goods) : [];
  }
  /** What is missing for the next better place. */
  private nextStep(rank: number | undefined, score: number): string {
    const bands = bandsOf(this.race);
    if (!rank) return LT(Text.listed, [Math.max(1, bands.at(-1)!.param4 - score)]);
    const above = this.places[rank - 2];
    if (!above) return '';
    const { param4 } = bands.find((band) => above.rank <= band.rank)!;
    const needed = Math.max(param4, (above.entry?.dwValue ?? 0) + 1);
    return LT(Text.next, [needed - score, above.rank]);
  }
  /** Where one gets further. */
  private get wayUp(): number {
    return CmnTable.GetLBList('paihangbang_cp').find(({ type }) => type === this.board)?.actID ?? 0;
  }

  // ---- what else there is ----------------------------------------------------------------------------

  /** Shows or hides the tab of a page, and returns what it shows. */
  private side(page: keyof typeof Page) {
    const side = sideOf(this.race, Side[page]);
    const { tabRank1, imgTipFreegift, imgTipTeHui, imgtiptarget } = this.uiView!;
    const dot = { gifts: imgTipFreegift, bargain: imgTipTeHui, targets: imgtiptarget }[page];
    const state = activities.of(RACES).find(({ subid }) => subid === side?.mainID);
    tabRank1.items[Page[page]]!.visible = !!state;
    dot.visible = !!state?.hasdot;
    return state && side;
  }

  private drawGifts() {
    const gifts = GIFTLESS.includes(this.m_AcSubID) ? undefined : this.side('gifts');
    this.uiView!.listGift.array = gifts ? shopOf(gifts, GlobalData.data.SvrOpenDay) : [];
  }

  private drawBargain() {
    const bargain = this.side('bargain');
    if (!bargain) return;
    const { btnTeHui, teHuiList } = this.uiView!;
    const { isPaid, hasGet } = races.bargain(bargain);
    const today = Math.ceil(GlobalRef.s_ActMainMgr.getOATime(bargain.mainID) / 1000 / DAY);
    btnTeHui.disabled = isPaid;
    const days = daysOf(bargain);
    const price = EconomySrv.priceOf(priceOfDays(bargain));
    btnTeHui.label = isPaid ? LT(Text.bought) : LT(Text.price, [price, days.length]);
    teHuiList.array = days.map(({ mainID: actid, subID: day, rwd0 }): DayGift => {
      const state = isPaid && today >= day ? 'ready' : 'waiting';
      return {
        ...{ order: day, day: LT(Text.day, [day]), title: '', items: thingsOf(rwd0) },
        state: hasGet(day) ? 'done' : state,
        act: handler(this, () => this.send2svr('28.229', { actid, day })),
      };
    });
  }
  private buyDays() {
    EconomySrv.rechargeGoods(priceOfDays(sideOf(this.race, Side.bargain)!));
  }

  private drawTargets() {
    if (!this.side('targets')) return;
    this.uiView!.listgoods.array = races
      .targetsOf(this.race)
      .map(({ tpl, num, canGet, hasGet }): Gift => {
        const { mainID: actid, subID: taskid, desc, param2: need, rwd0 } = tpl;
        const state = canGet ? 'ready' : 'waiting';
        return {
          ...{ title: desc, have: num, need, items: thingsOf(rwd0) },
          state: hasGet ? 'done' : state,
          act: handler(this, () => this.send2svr('28.227', { actid, taskid })),
        };
      });
  }

  protected override taps(): Taps<'xianshipaihang1'> {
    return {
      labInfo: () => PanelIntro.getMe().showDescStr(StrUtils.FmtHtm(this.race.desc)),
      BtnGo: () => GameAction.doAction(this.wayUp),
      btnTeHui: this.buyDays,
    };
  }
}
