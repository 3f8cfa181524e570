/** Divination: each lamp lit by the old tortoise gives a fate, and may light the next lamp. */

import { classOf } from '#classes';
import { LazyImage } from '#customUI/LazyImage';
import { Ease, handler, mainTimer, type Node, type PointerInput } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { SrvSaveDefine, VipAddTime } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { isKnown } from '#logic/entity/fates';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { Messages, pbDivineOptRet } from '#netData';
import { LHelp } from '#utils/LHelp';
import { summed } from '#utils/pairs';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { byWorth, cellOf, entryOf, FatePos, iconOf } from '../fate/entry';
import { TipMingGe } from '../fate/TipMingGe';
import { HelpButton } from '../fuli/HelpButton';
import { flyOver } from '../icon/flyOver';
import { LayGotItm } from '../item/LayGotItm';
import { MgrCmn } from '../MgrCmn';
import { untilAnswered } from '../RequestLock';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { canFuse } from './fusions';
import { LayTipDiv } from './LayTipDiv';

/** Request types of "3.65". */
export const Divine = { ONE: 0, LUCK: 1, COLLECT: 2, SELL: 3, SUPER: 4, AUTO: 5 } as const;

/** Result codes. Up to `LUCKY` the divination succeeded. */
const DIVINED = 1;
const LUCKY = 2;
const ALL_PLACES_TAKEN = 3;
/**
 * Makes clear set lacksRoom, without which each redraw would ask for the full table to be
 * collected again.
 */
const NO_ROOM = 8;
const COLLECTED = 9;
const IS_SUPER = 13;
const AUTO_ON = 14;
const AUTO_OFF = 15;

/**
 * Positions run from 0 to 9; the table counts as full when all ten are taken.
 */
const PLACES = 10;
/** The lamp lit by paid luck. */
const LUCKY_LAMP = 3;

const RULES = 102010;
const FREE = 100248;
const STOP = 100640;
const GO_ON = 100641;
const TOO_LITTLE = 100830;
const NO_MORE_LUCK = 200531;
const HINT = 100214;
const POINTS = 1;
const INSIGHT_SHOP = 9;

/**
 * Matches no cell, since positions start at 0.
 */
const NOWHERE = -1;
const FLY_MS = 500;
const COLLECT_MS = 200;
/** Delay before the next divination, and before a full table is cleared. */
const AGAIN_MS = 300;
const CLEAR_MS = 220;
const SMALL = 0.86;

type Lamp = Row<'zhanbu_cp'>;

export class MgrMingGe extends MgrCmn<Views['zhanbu1']> {
  override readonly opensWith = FunctionID.FID_Yunshi;
  override leavesOthers = true;

  /**
   * Id of the current lamp, counted from 1. The rows of the lamp table are reached with id - 1.
   */
  private lamp = 1;
  /**
   * Fates on the table, from position to base id. Ids this client doesn't know are kept as well,
   * so they count as taken and can be collected.
   */
  private drawn = new Map<number, number>();
  /** Position of the newest fate, which is highlighted. */
  private newest = NOWHERE;
  /** Position to which a fate is currently flying. */
  private flying = NOWHERE;
  /**
   * Purchases of luck today, from which luckLeft is derived.
   */
  private luckUsed = 0;
  private isFree = false;
  private isAutoLucky = false;
  private isRunning = false;
  /**
   * The bag was full, so the table isn't cleared until fates are removed or the player tries again.
   */
  private lacksRoom = false;
  /**
   * Set by sound during a run, so that only the first fate of the run is heard.
   */
  private hasSounded = false;
  private spent = 0;

  private readonly help = new HelpButton(this, FunctionID.FID_Yunshi);

  constructor() {
    super(view('zhanbu1'));
  }

  protected override listeners() {
    return [this.help];
  }

  protected override takes(): Takes {
    return {
      '3.66': this.answered,
      '3.67': this.sync,
      '28.29': this.dayBegins,
      // No answer will arrive after a reconnect.
      '1.5': () => {
        // The setter also cancels the scheduled repetition and resets the buttons.
        this.AutoLieMing = false;
      },
      UIEFateChange: this.fatesChanged,
      bagRefresh: this.checkDots,
      itemCmdUpdateBagItem: this.checkDots,
      UIE_MainPLev: this.checkDots,
      UIE_URes: this.drawPrice,
    };
  }
  /** Amount spent on divination during the event. */
  get getOACost(): number {
    return this.spent;
  }
  /** Whether the lucky lamp is lit every time, for ingots. */
  get autoDiv(): boolean {
    return this.isAutoLucky;
  }
  get luckLeft(): number {
    const most = GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_LieMingTime);
    // Never negative, even if the limit is below the number used: a limit of 3 with 4 used gives
    // 0.
    return Math.max(0, most - this.luckUsed);
  }

  // ---- server messages --------------------------------------------------------------------------

  private sync(state: Messages['3.67']) {
    // An index of 0 stands for the first lamp here, because lamp must be a valid id.
    this.lamp = state.curdivineindex || 1;
    // The whole map is replaced, so positions the server doesn't list become empty.
    this.drawn = new Map(state.items.map(({ pos, baseid }) => [pos, baseid]));
    this.luckUsed = state.ntimestoday;
    // The flag of the message has the opposite sense: a falsy value means that the free divination
    // is still available.
    this.isFree = !state.free;
    this.isAutoLucky = state.autogl;
    this.spent = state.oacost;
    this.checkDots();
    this.draw();
  }

  /**
   * Resets the daily values locally, without waiting for a new state from the server.
   */
  private dayBegins() {
    this.luckUsed = 0;
    this.isFree = true;
    this.checkDots();
    this.dayEnds();
  }

  /**
   * Handles each answer to "3.65". The order matters: the counters come first, then the lamp and
   * the table, then drawing, and only then the animation and the next step of a run, which both
   * rely on the updated state.
   */
  private answered(answer: pbDivineOptRet) {
    const { errcode, opttype, curdivineindex, items, ntimestoday } = answer;
    // The server counts purchases before this one.
    const hasBought = opttype === Divine.LUCK && errcode === LUCKY;
    // With 2 reported and a purchase just made, the result is 3. If the answer reports 0, the
    // stored count is used as the base instead.
    this.luckUsed = (ntimestoday || this.luckUsed) + Number(hasBought);
    // This answer carries its results in fates and has its own window, so the steps for a single
    // divination are skipped.
    if (errcode === IS_SUPER) return this.gotMany(answer);
    if (errcode === AUTO_OFF) this.isAutoLucky = false;
    // During a run goOn reports why it ends, so the code isn't reported here as well. The end of
    // automatic luck is told in any case.
    if (!this.isRunning || errcode === AUTO_OFF) TipMsg.StrErr('3.66', errcode);

    // Must be read before the lamp changes, as the fate flies from the lamp that produced it. If
    // lamp 2 leads to lamp 3, this stays 2.
    const from = this.nextLamp;
    if (errcode <= LUCKY) this.lamp = curdivineindex || this.lamp;
    // Lighting a lamp by luck gives no fate, so LUCKY is excluded here although it is a success.
    const hasDivined = opttype === Divine.ONE && errcode <= DIVINED;
    if (hasDivined) this.place(answer);
    if (opttype === Divine.COLLECT || opttype === Divine.SELL) this.clear(errcode, items);
    this.checkDots();
    this.draw();
    // Comes after drawing, because the animation needs the cells as its start and end.
    if (hasDivined && this.isOpen) this.fly(from, items[0]!.pos);
    // Answers to collecting, selling or switching don't advance a run.
    if (this.isRunning && opttype <= Divine.LUCK) this.goOn(opttype, errcode);
  }
  private place({ items, oacost }: pbDivineOptRet) {
    this.isFree = false;
    this.spent = oacost || this.spent;
    for (const { pos, baseid } of items) this.drawn.set(pos, baseid);
    // Needs at least one item, which a successful divination brings.
    this.newest = items[0]!.pos;
    // Hides the fate in its cell until the animation ends. With the page closed nothing flies, so
    // nothing would show it again.
    if (this.isOpen) this.flying = this.newest;
    this.sound();
  }
  private clear(errcode: number, items: pbDivineOptRet['items']) {
    // Only collected fates fly to the bag; sold ones just disappear. It starts before the page is
    // redrawn with the emptied cells.
    this.flyAway(errcode === COLLECTED ? items : []);
    // Any other answer to collecting or selling lifts the block again.
    this.lacksRoom = errcode === NO_ROOM;
    for (const { pos } of items) this.drawn.delete(pos);
    this.newest = NOWHERE;
  }

  /**
   * Fates may have left the bag, so a full table gets another chance to be collected.
   */
  private fatesChanged() {
    this.lacksRoom = false;
    this.checkDots();
    mainTimer.once(CLEAR_MS, this, this.clearFull);
  }

  private sound() {
    if (this.hasSounded || !this.isOpen) return;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GotItem);
    // Outside a run this stays false, so each single divination is heard.
    this.hasSounded = this.isRunning;
  }

  private gotMany({ fates, cost, curdivineindex, oacost }: pbDivineOptRet) {
    // Comes before the early return, so the button also works again when nothing was drawn.
    this.free();
    // An empty result is treated as a lack of currency, and state and price stay as they were.
    if (!fates.length) {
      const name = LHelp.TipNeedItem(ResTypeEm.RTE_MINGQIAN, true);
      return TipMsg.message(name + LT(TOO_LITTLE));
    }
    this.isFree = false;
    this.spent = oacost || this.spent;
    this.lamp = curdivineindex || this.lamp;
    // Fates missing from this client's tables are left out of the result window.
    const known = fates.filter((baseId) => isKnown({ baseId }));
    const entries = known.map((baseId) => entryOf({ baseId, level: 1 })).sort(byWorth);
    // Each fate enters as its item id with a count of 1, so that equal ones can share an entry.
    const got = summed(entries.map(({ item }) => [item.id, 1])).map(([itemid, itemcount]) => ({
      itemid,
      itemcount,
    }));
    const again = handler(this, this.ask, [Divine.SUPER]);
    const price = { id: ResTypeEm.RTE_MINGQIAN, price: cost };
    LayGotItm.getMe().OpenLay(got, { again, againLabel: '再来一次', cost: price });
    this.checkDots();
    this.draw();
  }

  // ---- one after the other ----------------------------------------------------------------------

  get AutoLieMing(): boolean {
    return this.isRunning;
  }
  /** Repeats divinations until the last lamp is lit or something is missing. */
  set AutoLieMing(runs: boolean) {
    this.isRunning = runs;
    this.hasSounded = false;
    // Without this, stopping and starting again within the 800 ms pause would leave the old
    // repetition scheduled next to the new one.
    mainTimer.clear(this, this.again);
    if (this.uiView) {
      this.uiView.btnDivineOne.disabled = runs;
      this.uiView.btnDivine.label = LT(runs ? STOP : GO_ON);
    }
    if (!runs) return;
    this.lacksRoom = false;
    // Sent last, when the run is already marked as active, so that answered passes the answer on
    // to goOn.
    this.ask(Divine.ONE);
  }

  /** Automatic luck has an answer of its own, which may be the only one. */
  private goOn(opttype: number, errcode: number) {
    // With automatic luck the last lamp isn't an end, and the run goes on there.
    const isAtTop = !this.isAutoLucky && this.lamp === lamps().length;
    const isLucky = opttype === Divine.LUCK;
    // An answer about luck ends the run only if luck is automatic and the code isn't AUTO_ON. Any
    // other answer ends it on a failure or at the last lamp: code 3 stops it, while code 1 at a
    // lower lamp goes on.
    if (isLucky ? this.isAutoLucky && errcode !== AUTO_ON : errcode > LUCKY || isAtTop) {
      // When the table is full and the box is ticked, no message is shown, because draw has just
      // scheduled clearFull.
      const isCleared = errcode === ALL_PLACES_TAKEN && this.uiView!.checkAuto.selected;
      if (!isCleared) TipMsg.StrErr('3.66', errcode);
      this.AutoLieMing = false;
    } else if (this.isAutoLucky && this.luckLeft < 1) {
      // Stops first, then switches automatic luck off on the server too, so that a later run
      // starts without it.
      this.AutoLieMing = false;
      TipMsg.messageLocal(NO_MORE_LUCK);
      this.setAutoDiv(false);
    } else mainTimer.once(FLY_MS + AGAIN_MS, this, this.again);
  }
  private again() {
    // The run may have been stopped or the page closed during the pause.
    if (this.isRunning && this.isOpen) this.ask(Divine.ONE);
  }

  /**
   * Common way to send a request. Only collecting passes positions here; param is 0 for the other
   * callers.
   */
  ask(opttype: number, param = 0, itempos: number[] = []) {
    this.send2svr('3.65', { opttype, param, itempos });
  }
  setAutoDiv(isOn: boolean) {
    const request = { opttype: Divine.AUTO, param: Number(isOn) };
    // Codes that count as confirmation. With any other code this callback leaves the switch
    // unchanged.
    const done = isOn ? [0, AUTO_ON] : [0, AUTO_ON, AUTO_OFF];
    this.send2svr('3.65', request, ({ errcode }) => {
      if (!done.includes(errcode)) return;
      this.isAutoLucky = isOn;
      this.draw();
      // The window reads autoDiv for its checkbox, so the new value has to be stored before.
      LayTipDiv.getMe().refresh();
    });
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.FuseTip, RedEm.RedEm_Yunshi4);
    lay.listBag.selectHandler = handler(this, this.tapped);
    lay.labDesc.text = LT(HINT, [GlobalID.getVal(GameValue.superDivination)]);
  }
  override BeforeTurnOn() {
    const lay = this.uiView!;
    this.help.draw();
    this.newest = NOWHERE;
    // The button may still be disabled from a request made before the page was closed.
    this.free();
    // Restores the choice that Closed saved on the server.
    lay.checkAuto.selected = GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.AUTO_IN_BAG) === 1;
    lay.btnDivine.label = LT(GO_ON);
    lay.btnDivineOne.disabled = false;
    this.draw();
  }
  override drawLocks() {
    const lay = this.uiView!;
    const { s_FOpen } = GlobalRef;
    // The row must exist, but a missing VIP level or number of days counts as 0.
    const { reqVip = 0, daysOpen = 0 } = GetLB('gongneng_cp').getDetail(
      FunctionID.FID_Fengkuangxuyuan,
    )!;
    // Either condition suffices. The day must be greater than the limit: with daysOpen 7 the box
    // appears on day 8.
    lay.boxCrazy.visible = GlobalData.VipLev >= reqVip || GlobalData.data.SvrOpenDay > daysOpen;
    // A hidden box must not stay ticked, or chooseButtons would keep showing the button for
    // multiple divinations. That is why the buttons are chosen afterwards.
    if (!lay.boxCrazy.visible) lay.checkCrazy.selected = false;
    lay.btnFuse.visible = s_FOpen.FunOK(FunctionID.FID_Yunshironghe);
    this.chooseButtons();
  }
  override Closed() {
    this.AutoLieMing = false;
    const isTicked = Number(this.uiView!.checkAuto.selected);
    // Saves only a changed choice, which spares a request on each closing.
    if (isTicked !== GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.AUTO_IN_BAG)) {
      GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.AUTO_IN_BAG, isTicked);
    }
  }

  /**
   * Exactly one of the two is visible, depending on the checkbox.
   */
  private chooseButtons() {
    const lay = this.uiView!;
    lay.btnCrazy.visible = lay.checkCrazy.selected;
    lay.boxOne.visible = !lay.checkCrazy.selected;
  }
  /** Enables the button for multiple divinations after the answer. */
  private free() {
    if (this.uiView) this.uiView.btnCrazy.disabled = false;
  }

  private draw() {
    // Messages also change the state before the page was first created. It is then drawn in
    // BeforeTurnOn.
    if (!this.uiView) return;
    const { listDivine, listBag, labCount, btnLuck, imgTipGet } = this.uiView;
    // The last lamp comes first, which fly takes into account. Reversing is harmless because
    // lamps() returns a new array.
    listDivine.array = lamps()
      .reverse()
      .map((lamp) => this.lampCell(lamp));
    // Hidden at the last lamp, where offerLuck would find no next one.
    btnLuck.visible = this.lamp < lamps().length;
    listBag.array = Array.from({ length: PLACES }, (_, pos) => this.placeCell(pos));
    labCount.text = `${this.drawn.size}/${PLACES}`;
    // Fates on the table can't be worn yet.
    imgTipGet.visible = this.drawn.size > 0;
    this.drawPrice();
    // Each redraw schedules the check, so a full table is noticed whichever message filled it.
    mainTimer.once(CLEAR_MS, this, this.clearFull);
  }

  /** The lamp used next, taking paid luck into account. */
  private get nextLamp(): number {
    // With automatic luck lamp 1 becomes 3, while lamp 4 stays 4.
    return this.isAutoLucky ? Math.max(LUCKY_LAMP, this.lamp) : this.lamp;
  }
  private lampCell({ id, res, costDiv }: Lamp) {
    const isLit = id === this.nextLamp;
    const scale = isLit ? 1 : SMALL;
    // Lamps up to the next one show their own picture, those beyond it the unlit one. Only the
    // next one has full size.
    return {
      picture: {
        skin: `ui/divine/${id <= this.nextLamp ? res : 'out'}.png`,
        scaleX: scale,
        scaleY: scale,
      },
      plate: { visible: isLit },
      dark: { visible: !isLit },
      price: { text: `${priceIn(costDiv)}`, color: isLit ? '#5c3b38' : '#c8b8e0' },
    };
  }
  /** The fate in a position, unless only newer clients know it. */
  private drawnAt(pos: number): number | undefined {
    const baseId = this.drawn.get(pos) ?? 0;
    return isKnown({ baseId }) ? baseId : undefined;
  }
  /**
   * Builds the cell of a position. An unknown fate looks like an empty place, and a fate still in
   * flight is hidden although its place no longer counts as empty.
   */
  private placeCell(pos: number) {
    const baseId = this.drawnAt(pos);
    const fate = baseId && cellOf(entryOf({ baseId, level: 1 }));
    return {
      empty: { visible: !fate },
      light: { visible: pos === this.newest },
      fate: { visible: !!fate && pos !== this.flying, ...(fate && { dataSource: fate }) },
    };
  }
  private drawPrice() {
    if (!this.uiView) return;
    const { boxCost, btnDivineOne } = this.uiView;
    // Relies on lamp ids that run from 1 without gaps, in the order of the table.
    const price = priceIn(lamps()[this.nextLamp - 1]!.costDiv);
    boxCost.showPrice(this.isFree ? 0 : ResTypeEm.RTE_MINGQIAN, price);
    btnDivineOne.isFree = this.isFree;
    btnDivineOne.label = this.isFree ? `${LT(FREE)}占卜` : '占卜';
  }

  private clearFull() {
    const isFull = this.drawn.size >= PLACES;
    // The block by lacksRoom applies only to this automatic way; the button calls GetAll directly.
    if (isFull && !this.lacksRoom && this.isOpen && this.uiView!.checkAuto.selected) this.GetAll();
  }
  GetAll() {
    // The table keeps its fates until the answer arrives, and clear then removes just the
    // positions it names.
    if (this.drawn.size) this.ask(Divine.COLLECT, 0, [...this.drawn.keys()]);
    else TipMsg.message('还没有占得命格');
  }

  // ---- what flies -------------------------------------------------------------------------------

  /** Animates the new fate from its lamp to its position. */
  private fly(lamp: number, pos: number) {
    const { listDivine, listBag } = this.uiView!;
    // Undoes the reversed order of the list: of 5 lamps, lamp 2 is in cell 3.
    const start = listDivine.getCell(lamps().length - lamp)!;
    const cell = listBag.getCell(pos)!;
    const done = handler(this, () => {
      // A newer fate may already be flying, and it must stay hidden until its own flight ends.
      if (this.flying === pos) this.flying = NOWHERE;
      this.draw();
    });
    const baseId = this.drawnAt(pos);
    if (baseId) this.send(baseId, start, cell, FLY_MS, 0, done);
  }
  /** Animates collected fates into the bag. */
  private flyAway(items: pbDivineOptRet['items']) {
    if (!this.isOpen) return;
    const { listBag, btnFate } = this.uiView!;
    const known = items.filter(({ baseid: baseId }) => isKnown({ baseId }));
    for (const [i, { pos, baseid }] of known.entries()) {
      const cell = listBag.getCell(pos);
      // The icons leave one after the other, after 50, 100, 150 ms and so on.
      if (cell) this.send(baseid, cell, btnFate, COLLECT_MS, 50 * (i + 1));
    }
  }
  private send(
    baseId: number,
    from: Node,
    to: Node,
    ms: number,
    delay: number,
    done?: ReturnType<typeof handler>,
  ) {
    const icon = new LazyImage(iconOf(entryOf({ baseId, level: 1 }))).size(90, 90);
    flyOver(this.uiView!, icon, [from, to], ms, { ease: Ease.backIn, delay, done });
  }

  // ---- dots -------------------------------------------------------------------------------------

  private checkDots() {
    const { isFree } = this;
    // Whether fates can be fused is only checked when the feature is open.
    const fuses = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Yunshironghe) && canFuse();
    RedDotBinder.STip(this, RedEm.RedEm_Yunshi4, fuses);
    RedDotBinder.STip(this, RedEm.RedEm_Yunshi5, fuses);
    RedDotBinder.STip(this, RedEm.RedEm_Yunshi11, isFree);
    RedDotBinder.STip(this, RedEm.RedEM_TongQueTai, isFree);
    // This dot combines both reasons, so it goes out only when neither applies.
    RedDotBinder.STip(this, RedEm.RedEm_Yunshi8, isFree || fuses);
  }

  // ---- clicks -----------------------------------------------------------------------------------

  private tapped(pos: number) {
    if (pos < 0) return;
    // Clears the selection so that the same place can be tapped again. The negative index is
    // ignored above.
    this.uiView!.listBag.selectedIndex = -1;
    const baseId = this.drawnAt(pos);
    if (!baseId) return;
    // Collects just this fate, while GetAll sends all positions.
    const collect = () => this.ask(Divine.COLLECT, 0, [pos]);
    const data = entryOf({ baseId, level: 1 });
    TipMingGe.getMe().open({ data, pos: FatePos.DRAWN, collect });
  }

  protected override taps(): Taps<'zhanbu1'> {
    return {
      btnDivineOne: () => this.ask(Divine.ONE),
      btnDivine: this.switchAuto,
      btnGet: this.GetAll,
      btnCrazy: this.divineSuper,
      boxAuto: () => {
        this.tick(this.uiView!.checkAuto);
        // Tapping the box counts as another try, so a full table may be collected at once.
        this.lacksRoom = false;
        this.clearFull();
      },
      boxCrazy: () => {
        this.tick(this.uiView!.checkCrazy);
        this.chooseButtons();
      },
      btnLuck: this.offerLuck,
      btnFate: () => classOf('TipsFateEquip').getMe().open({}),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(POINTS, INSIGHT_SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnLibrary: () => classOf('ManagerFateLibrary').getMe().TurnOn(),
      btnFuse: () => classOf('MgrMingGeMerage').getMe().TurnOn(),
    };
  }
  /** Stops repeating when the player taps something else, because it costs money. */
  override MClick(input: PointerInput) {
    const { btnDivine, btnGet, boxAuto } = this.uiView!;
    // Tapping these doesn't stop the run. The button for repeating has to be among them: if the
    // run were stopped here, switchAuto would find it stopped and start it again.
    const isAtTable: readonly Node[] = [btnDivine, btnGet, boxAuto];
    if (this.isRunning && !isAtTable.includes(input.target)) this.AutoLieMing = false;
    super.MClick(input);
  }

  private switchAuto() {
    this.AutoLieMing = !this.isRunning;
  }
  private tick(check: { selected: boolean }) {
    check.selected = !check.selected;
  }
  private divineSuper() {
    // The button is enabled again by free, which gotMany calls too.
    untilAnswered(this.uiView!.btnCrazy, this, this.free);
    this.ask(Divine.SUPER);
  }
  private offerLuck() {
    // Luck lights at least lamp 3: from lamp 1 it offers 3, from lamp 3 it offers 4. A row is
    // found because the button is hidden at the last lamp.
    const lamp = lamps().find(({ id }) => id === Math.max(LUCKY_LAMP, this.lamp + 1))!;
    // Luck costs costFate, paid in ingots, whereas an ordinary divination costs costDiv.
    LayTipDiv.getMe().open({ lamp, price: priceIn(lamp.costFate), left: this.luckLeft });
  }
}

/**
 * Returns a fresh copy on each call, so callers may reorder it without changing the table.
 */
const lamps = (): Lamp[] => [...CmnTable.GetLBList('zhanbu_cp')];
/**
 * Only the first pair of a cost counts, and a cost without pairs is 0.
 */
const priceIn = (cost: string) => IntPair.parseToArray(cost)[0]?.second ?? 0;
