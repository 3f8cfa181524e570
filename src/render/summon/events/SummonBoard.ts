/**
 * Fills the page of an event's summons and handles its buttons. The scene must be based on
 * `EventSummon`.
 */

import {
  type Box,
  handler,
  type Label,
  type List,
  mainTimer,
  type Node,
  storage,
  type View,
} from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { activities, rewardsOf } from '#logic/entity/activities';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import {
  counterOf,
  entryOf,
  giftsOf,
  heroOf,
  offerOf,
  trainingOf,
} from '#logic/entity/eventSummons';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { packs, shopOf } from '#logic/entity/packs';
import { COUNTS, itemCost, ONE, type SummonKind, TEN } from '#logic/entity/summons';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { ManagerCardTableGift } from '../../activity/ManagerCardTableGift';
import { ManagerCardTableRwd } from '../../activity/ManagerCardTableRwd';
import { reachedBy } from '../../activity/taskStates';
import { LayHeroTuJian } from '../../card/codex/LayHeroTuJian';
import { IconGrid } from '../../icon/IconGrid';
import { TipItm } from '../../item/TipItm';
import type { MgrCmn } from '../../MgrCmn';
import type { CostHtml } from '../../runtime/runtime/CostHtml';
import { STAND_INS, silhouette } from '../../runtime/silhouette';
import { GetWayTip } from '../../tips/GetWayTip';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { LayChooseCard } from '../LayChooseCard';
import { draw, isDrawing } from '../request';

/** Common parts of these scenes. */
interface SummonView extends View {
  boxModel: Box;
  btnCardTrain: Box;
  btnChoose: Box;
  btnOne: Box;
  cardSelected: Box;
  labTip: Label;
  listShow: List;
  imgItem: Box;
  labPro: Label;
  imgTipGoals: Node;
  imgTipGifts: Node;
  boxCostOne: CostHtml;
  boxCostTen: CostHtml;
  labFree: Label;
  imgTipOne: Node;
}

interface EventTexts {
  rules: number;
  /** Title of the window with packs. */
  gifts: number;
  /** Message if no hero is selected. */
  nobody: number;
}

const HEIGHT = 385;
/** Size of an item that is shown instead of a hero, in px. */
const ITEM = 212;
/**
 * Serves as an index that matches no entry of `kinds`, and as the first value of `shown`, where it
 * differs from 0 so that even a silhouette gets drawn the first time.
 */
const NOBODY = -1;
/** Delay after which the cards cover the page. */
const COVERED_MS = 600;
/** Note on packs and goals, which are available until the end of the event. */
const UNTIL_END = 100360;
const [LEFT, SURE_IN, SURE_NOW] = [100563, 101046, 101026];
const TRAINING = 100357;
const LACKING = 100967;

/**
 * Every draw derives the page from the goals' activity, the stored selection and the shared
 * counters; only the displayed figure is remembered. Messages lead to a redraw, except while a
 * summon is running: then the answer triggers it, after a delay.
 */
export class SummonBoard {
  /** The displayed hero or item; 0 is a silhouette. */
  private shown = NOBODY;

  constructor(
    private readonly page: MgrCmn<any>,
    /** The activity with the event's goals. */
    private readonly goals: () => number,
    private readonly texts: EventTexts,
    /** Storage key of the selected hero, for events with several. */
    private readonly choice?: string,
  ) {}

  takes(): Takes {
    return {
      '3.64': this.changed,
      '28.14': this.changed,
      '28.15': this.changed,
      '28.22': this.changed,
      itemCmdUpdateBagItem: this.changed,
    };
  }
  results(): Results {
    return { '3.63': this.answered };
  }
  taps() {
    return {
      btnOne: () => this.summon(ONE),
      btnTen: () => this.summon(TEN),
      btnChoose: this.choose,
      btnGoals: () => this.openGoals(),
      btnGift: () => this.openGifts(),
      btnCardTrain: () => this.openTraining(),
      btnTip: () => PanelIntro.getMe().showDesc(this.texts.rules),
      btnDetail: () => {
        // Before a selection, the default makes the button describe the first hero on offer.
        const { kind = this.kinds[0] } = this;
        if (kind?.itemtype) TipItm.getMe().openId(heroOf(kind));
        else if (kind) LayHeroTuJian.getMe().open(CardUtils.getNewCard(heroOf(kind)));
      },
    };
  }
  private get view(): SummonView {
    return this.page.uiView;
  }

  /** The activities whose progress the page shows. */
  get followed(): readonly number[] {
    // The packs belong to a second activity, which is found through the goals.
    return [this.goals(), giftsOf(this.goals())];
  }

  // ---- whom it brings ---------------------------------------------------------------------------

  private get kinds(): SummonKind[] {
    return offerOf(this.goals()).kinds;
  }
  /**
   * Contains the account's `Only64ID`, so that accounts on one device don't share a selection.
   */
  private get key(): string {
    return `${this.choice}${GlobalData.data.Only64ID}`;
  }
  private get chosen(): number {
    // Events without a choice use the first entry.
    if (!this.choice) return 0;
    // The stored index may no longer fit the offer: with two entries, a stored 3 finds nothing and
    // counts as no selection, just like a missing value.
    const at = Number(storage.getItem(this.key) ?? NOBODY);
    return this.kinds[at] ? at : NOBODY;
  }
  /** Undefined until the player has selected a hero. */
  private get kind(): SummonKind | undefined {
    return this.kinds[this.chosen];
  }
  private choose() {
    const keep = (at: number) => {
      // Must be stored before drawing, because `draw` reads the selection back from storage.
      storage.setItem(this.key, `${at}`);
      this.draw();
    };
    LayChooseCard.getMe().openLay(this.kinds, this.chosen, handler(this, keep));
  }

  /** Updates arrive before the answer: displaying them immediately would reveal the result. */
  private changed() {
    if (!isDrawing()) this.draw();
  }
  private answered() {
    // Also catches up on the updates that `changed` skipped during the summon.
    mainTimer.once(COVERED_MS, this, this.draw);
  }

  // ---- the page ---------------------------------------------------------------------------------

  draw() {
    // The delayed call may come after the page was closed.
    if (!this.page.isOpen) return;
    const { view, kind } = this;
    view.listShow.array = thingsOf(offerOf(this.goals()).shown);
    view.btnCardTrain.visible = !!trainingOf(this.goals()) && PlatformInterface.getMe().canPay();
    view.btnChoose.visible = !!this.choice;
    // Items have no card, so `hero` stays undefined for them and the item's id is used below.
    const hero = kind && !kind.itemtype ? CardUtils.getNewCard(heroOf(kind)) : undefined;
    view.cardSelected.visible = !!this.choice && !!hero;
    if (hero) view.cardSelected.dataSource = hero;
    const shown = kind ? heroOf(kind) : 0;
    // Most redraws only change numbers, so the figure is rebuilt only if another hero or item is
    // to be shown.
    if (shown !== this.shown) {
      this.shown = shown;
      view.boxModel.destroyChildren();
      view.boxModel.addChild(shown ? figureOf(hero ?? shown) : silhouette(STAND_INS[0], HEIGHT));
    }
    view.labTip.text = kind
      ? this.promise(kind, hero?.Name ?? nameOf(shown))
      : '想见谁？先选一位吧';
    this.drawGoal();
    // Prices are shown even before a selection, taken from the first entry; `summon` still insists
    // on a selection.
    this.drawCosts(kind ?? this.kinds[0]);
    this.openGoals(true);
    // Packs and training share one popup, so `isTrain` decides which rows it gets. Otherwise a
    // redraw would replace the training packs with the others.
    if (ManagerCardTableGift.getMe().isTrain) this.openTraining(true);
    else this.openGifts(true);
  }

  private get counters() {
    return GlobalRef.s_SummonMgr.counters;
  }
  private promise(kind: SummonKind, name: string): string {
    // With a `reCount` of 10 and 3 summons counted, 7 are left. At 0 or below, the text for the
    // very next summon is used. A missing counter counts as 0.
    const left = kind.reCount - (this.counters.of(entryOf(this.goals(), kind))?.oainstime ?? 0);
    return `${left > 0 ? `${LT(LEFT)}${left}${LT(SURE_IN)}` : LT(SURE_NOW)}【${name}】`;
  }

  /** Number of summons since the event began, or since its goals started over. */
  private get times(): number {
    const { loopVal } = activities.detail(this.goals());
    // The highest goal is the length of one round: if it is 100 and `loopVal` is 2, then 230
    // summons in the event give 30.
    const last = Math.max(...rewardsOf(this.goals()).map(({ param1 }) => param1));
    return this.counters.inEvent(counterOf(this.goals())) - loopVal * last;
  }
  /** Shows the first unclaimed goal, or the last one. */
  private drawGoal() {
    const { imgItem, labPro, imgTipGoals, imgTipGifts } = this.view;
    const all = this.goalRows;
    // The fallback to the last goal requires at least one row.
    const next = all.find(({ hasGet }) => !hasGet) ?? all.at(-1)!;
    imgItem.dataSource = thingsOf(next.tpl.rwd0)[0];
    labPro.text = `${this.times}/${next.tpl.param1}`;
    imgTipGoals.visible = all.some(({ canGet }) => canGet);
    // Only packs with a `free` field count here, and only while they have been taken fewer than
    // `count` times.
    imgTipGifts.visible = this.gifts.some((gift) => 'free' in gift && gift.data.time < gift.count);
  }
  private get goalRows() {
    return reachedBy(activities.rewards(this.goals()), this.times);
  }

  private isFree(kind: SummonKind): boolean {
    return this.counters.isFirst(entryOf(this.goals(), kind)) && kind.freeCnt > 0;
  }
  private drawCosts(kind: SummonKind | undefined) {
    const cost = kind && itemCost(kind);
    // Without an entry or a price in items, the previous costs stay.
    if (!cost) return;
    const { btnOne, boxCostOne, boxCostTen, labFree, imgTipOne } = this.view;
    boxCostOne.showPrice(cost.id, cost.count);
    boxCostTen.showPrice(cost.id, cost.count * COUNTS[TEN]);
    // Button, label and red mark share one value, and the price is hidden whenever it is true.
    btnOne.isFree = labFree.visible = imgTipOne.visible = this.isFree(kind);
    boxCostOne.visible = !labFree.visible;
  }

  // ---- what the player does ---------------------------------------------------------------------

  private summon(counttype: typeof ONE | typeof TEN) {
    const { kind } = this;
    if (!kind) {
      TipMsg.messageLocal(this.texts.nobody);
      return;
    }
    // Entries offered here must have a price in items, since this is not checked.
    const { id, count } = itemCost(kind)!;
    // A free summon applies to a single one only; ten always need the full price.
    const isFree = counttype === ONE && this.isFree(kind);
    if (isFree || owned(id) >= count * COUNTS[counttype]) {
      draw({ choukatype: kind.type, counttype });
      return;
    }
    TipMsg.messageLocal(LACKING, [LHelp.TipNeedRes(id)]);
    GetWayTip.getMe().openID(id);
  }

  private openGoals(refresh = false) {
    const popup = ManagerCardTableRwd.getMe();
    popup.OpenLay(this.goalRows, this.times, '目标奖励', LT(UNTIL_END), refresh);
  }
  private get gifts() {
    // The packs' activity must have a row in the table, since its absence is not handled.
    const row = GetLB('hdmain_cp_utf8').getDetail(giftsOf(this.goals()))!;
    return shopOf(row, GlobalData.data.SvrOpenDay);
  }
  private openGifts(refresh = false) {
    ManagerCardTableGift.getMe().OpenLay(this.gifts, refresh, LT(this.texts.gifts), LT(UNTIL_END));
  }
  /** Packs for training the event's hero. */
  private openTraining(refresh = false) {
    const rows = packs.list(trainingOf(this.goals()));
    const popup = ManagerCardTableGift.getMe();
    // The last argument is what sets this call apart from `openGifts`, which fills the same popup.
    popup.OpenLay(rows, refresh, LT(TRAINING), LT(UNTIL_END), true);
  }
}

/** Returns a hero's figure, or an item's icon in its place. */
function figureOf(shown: EntityCard | number): Node {
  // Heroes arrive as card objects and items as plain ids, so the type tells them apart.
  if (typeof shown === 'object') return FeatureUtils.getFigure(shown, HEIGHT);
  const icon = IconGrid.getItemGrid(shown, 1, ITEM, ITEM);
  // Gives x = -106 and y = -296.8: shifted left by half the icon's width, and raised above the
  // box's origin.
  icon.pos(-ITEM / 2, -1.4 * ITEM);
  return icon;
}
/**
 * Unknown ids, such as the 0 of a silhouette, may have no row and then give an empty name.
 */
const nameOf = (item: number) => CmnTable.GetItemLB(item)?.name ?? '';
