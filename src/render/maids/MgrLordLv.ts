/**
 * Visits of the three companions. The player drinks tea with them, greets them and gives them
 * presents. The level of these presents strengthens all heroes. Also stores the companions' data;
 * `Training.ts` has their trips.
 */

import { type Box, create, handler, mainTimer, type Node, type PointerInput, Tween } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import type { Listener } from '#frame/NoticeDispatcher';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { ValueChangeType } from '#logic/data/ValueChangeType';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { giftAttrs, giftLevel, isFondest, maidOf } from '#logic/entity/maids';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages, stDisplayInfo } from '#netData';
import { DAY } from '#utils/ms';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { AttrDetailtip } from '../palace/AttrDetailtip';
import { RequestLock } from '../RequestLock';
import { RTNav } from '../runtime/runtime/RTNav';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { askToHurry } from './askToHurry';
import { Guest } from './Guest';
import { LayBuyBeautyPower } from './LayBuyBeautyPower';
import {
  badgeOf,
  type Given,
  isSplendid,
  lineOf,
  nameOf,
  presents,
  someGiven,
  someSplendid,
} from './presents';
import { Training } from './Training';

/**
 * Index of this page in the `TabBeauty` frame, where it sits before the page of the beasts.
 */
const PAGE = 0;
/**
 * Ids for `maidOf`. The position in this list is also the index of the tab and of the name in
 * `Text.names`, so the orders must agree.
 */
const MAIDS = [1, 2, 3];

const Text = {
  rules: 200937,
  names: 201151,
  greeting: 201148,
  tea: 201149,
  thanks: 201150,
  gave: 201152,
  give: 201157,
  getIt: 100882,
  isHighest: 100528,
  boughtAll: 101567,
  tooExpensive: 101273,
} as const;

/**
 * Id under which message 13.40 reports the stamina. Message 2.2 reports the same stock by a change
 * type instead.
 */
const STAMINA_RESOURCE = 61;
const HEART = '11145';
/**
 * In ms. A tap exactly 500 ms after the last greeting still counts as too early.
 */
const GREETING_PAUSE = 500;
/**
 * Colours of the countdown: `long` from a full day of waiting, `short` below that.
 */
const COLOURS = { long: '#f83839', short: '#f0ef41' };
/** Her animation for each present. */
const GESTURES: Record<number, string> = {
  206189: 'cast1',
  206191: 'cast2',
  206192: 'cast3',
  206193: 'cast4',
};
/**
 * Animation of a notice at the right edge: start above the bottom, target position and duration in
 * ms.
 */
const NOTICE = { above: 400, to: 550, ms: 3000 };

/**
 * Messages fill `info` and `PowerCnt`, then `refresh` updates the red dots and, with the page
 * open, the drawn values. Requests leave as 2.165, and 2.166 brings the result that makes her say
 * thanks. That result changes neither level nor stamina here: those follow only from the messages
 * in `takes`.
 */
export class MgrLordLv extends MgrCmn<Views['xiulian']> {
  private readonly training = new Training(this);
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');
  private guest: Guest | undefined;

  /**
   * The last 2.135 message, replaced as a whole. It is empty until the first one arrives, so the
   * getters below fall back to 0 or false.
   */
  private info: Partial<Messages['2.135']> = {};
  /**
   * Stamina for tea. It has a field of its own because it arrives through 2.2 and 13.40, not with
   * `info`.
   */
  private PowerCnt = 0;
  /**
   * Presents in the list, with the newest at the end. `thank` drops the first entry when it
   * appends one, so a filled list keeps its length.
   */
  private given: Given[] = [];
  private splendid: Given | undefined;
  private greetedAt = 0;
  /**
   * Bound once with its argument, so that `askToHurry` can call it after the player agrees. It
   * goes through `ask` and therefore respects the lock.
   */
  private readonly hurry = handler(this, this.ask, [{ optype: CompanionAct.HURRY }]);
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('xiulian'));
  }

  /**
   * Besides adding the page to the frame, this registers two sources of attributes. One uses the
   * player's own present level, the other the level found in the display info of a viewed player.
   */
  override MgrInit() {
    RTNav.AddNav('TabBeauty', PAGE, this, 'boxContent', GlobalRef.s_GirlFriend);
    this.countdown.ListenFun = handler(this, this.tick);
    CardUtils.bindBounsAttrByID(this.addedToHero, this);
    CardUtils.bindBounsAttr(this.addedToShown, this);
  }
  /**
   * The three messages from 3.1 to 3.3 pass no data on from here. They only cause a redraw,
   * because the numbers of presents are read from the bag while drawing.
   */
  protected override takes(): Takes {
    return {
      '1.5': this.forget,
      '2.2': this.amountChanged,
      '13.40': this.resourcesChanged,
      '2.135': this.sync,
      '3.1': this.refresh,
      '3.2': this.refresh,
      '3.3': this.refresh,
    };
  }
  protected override results(): Results {
    return { '2.166': this.answered };
  }
  /**
   * Makes `Training` a listener with its own `takes`. Message 2.135 is handled in both classes.
   */
  protected override listeners(): readonly Listener[] {
    return [this.training];
  }

  // ---- interface for other features -------------------------------------------------------------

  /** Whether the player has freed the companions. */
  get HasPass(): boolean {
    return !!this.info.bpassfight;
  }
  get ContLevel(): number {
    return this.info.donatelvl ?? 0;
  }
  get ContExp(): number {
    return this.info.donateexp ?? 0;
  }
  get BuyCnt(): number {
    return this.info.daybuytime ?? 0;
  }
  get Price(): number {
    return GlobalID.getVal(GameValue.staminaPrice);
  }
  get MaxDayBuyCnt(): number {
    return GlobalID.getVal(GameValue.staminaPurchases);
  }
  /**
   * Converts a band to the value `badgeOf` expects, 20 per band: band 3 asks for 60.
   */
  getImgRes(band: number): string {
    return badgeOf(band * 20);
  }

  private addedToHero(): readonly Attr[] {
    return giftAttrs(this.ContLevel);
  }
  /**
   * If any part of the path to the viewed player's level is missing, level 0 is used.
   */
  private addedToShown(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
    return giftAttrs(viewed?.displayInfo?.simpleinfo?.girlfriend?.donatelvl ?? 0);
  }

  // ---- messages ---------------------------------------------------------------------------------

  private sync(info: Messages['2.135']) {
    // Must be stored before `refresh`, which reads the level, the wait and the purchases from it
    // through the getters.
    this.info = info;
    GlobalRef.s_HDEntry.checkVis();
    this.refresh();
  }
  /** Resets the stamina, because the login omits it if there is none. */
  private forget() {
    this.PowerCnt = 0;
  }
  private amountChanged({ type, finalValue }: Messages['2.2']) {
    if (type === ValueChangeType.VCT_DOUWUJL) this.setStamina(finalValue);
  }
  private resourcesChanged({ infos }: Messages['13.40']) {
    const stamina = infos.find(({ resid }) => resid === STAMINA_RESOURCE);
    // The message may list other resources only. The stamina then keeps its value.
    if (stamina) this.setStamina(stamina.value);
  }
  private setStamina(stamina: number) {
    this.PowerCnt = stamina;
    this.refresh();
  }
  /**
   * The red dots have to be right while the page is closed too, so they come first and without a
   * condition. The drawing needs the view and is left to the timer.
   */
  private refresh() {
    this.RefreshDot();
    if (this.isOpen) mainTimer.callLater(this, this.drawValues);
  }

  // ---- countdown for tea ------------------------------------------------------------------------

  /** At the highest level nobody drinks tea any more, so there is nothing to wait or pay for. */
  private get isHighest(): boolean {
    return isFondest(this.ContExp);
  }
  /**
   * Compares the end of the wait with the server's clock, both in seconds: an end at 5000 and a
   * clock at 4940 leave 60. A past or missing end gives 0.
   */
  private get secondsLeft(): number {
    if (this.isHighest) return 0;
    return Math.max(0, (this.info.cmendtime ?? 0) - GlobalData.data.SvrSecs);
  }
  private get isReady(): boolean {
    return !this.isHighest && !this.secondsLeft && this.PowerCnt > 0;
  }

  /**
   * Brings countdown, buttons and dots in line with the current state. `RedEm_Girl` lights up as
   * soon as tea is possible, while `RedEm_Beauty` also needs the companions to be freed.
   */
  RefreshDot() {
    const { secondsLeft, isReady } = this;
    if (secondsLeft) this.countdown.StartRun(secondsLeft * 1000);
    else {
      // Without a running countdown nothing ticks, yet the buttons in `showTime` also depend on
      // stamina and level. They are therefore updated by hand.
      this.countdown.EndRun();
      this.showTime(0, '');
    }
    RedDotBinder.STip(this, RedEm.RedEm_Beauty, isReady && this.HasPass);
    RedDotBinder.STip(this, RedEm.RedEm_Girl, isReady);
  }
  private tick(left: number, text: string) {
    this.showTime(left, text);
    // `refresh` works out the wait again from the server's clock. If that still shows a second
    // left, `RefreshDot` restarts the countdown; otherwise the dots light up.
    if (left <= 0) this.refresh();
  }
  private showTime(left: number, text: string) {
    const lay = this.uiView;
    // Messages and ticks can arrive before the page has been built.
    if (!lay) return;
    lay.btnHurry.visible = lay.boxtext.visible = left > 0;
    lay.labTime.text = text;
    // `left` and `DAY` are both in ms here, unlike `secondsLeft`.
    lay.labTime.color = left >= DAY ? COLOURS.long : COLOURS.short;
    lay.upTip.visible = this.isReady;
    lay.btnadd.visible = !this.isHighest;
    // Offered only if missing stamina is the one thing that prevents tea. With no stamina but a
    // minute of waiting left, the button stays hidden and `btnHurry` shows instead.
    lay.btnbuy.visible =
      !this.isHighest && left <= 0 && !this.PowerCnt && this.BuyCnt < this.MaxDayBuyCnt;
  }

  // ---- page -------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return this.HasPass;
  }
  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipTrain, RedEm.RedEM_LordDev);
    this.guest = new Guest(lay);
    this.guest.hideBubbles();
    this.given = someGiven();
    this.splendid = someSplendid();
    // One text holds the names, separated by underscores, in the order of `MAIDS`.
    const names = LT(Text.names).split('_');
    lay.tabMaid.array = MAIDS.map((id, i) => ({
      icon: resPath('icon', maidOf(id)!.icon),
      labName: names[i],
    }));
    lay.tabMaid.on('change', this, this.changed);
    lay.listItem.renderHandler = handler(this, this.drawPresent);
    // The entries carry no data. The array only sets the number of cells, and `drawPresent` looks
    // up each present by its index.
    lay.listItem.array = Array(presents().length).fill(null);
    lay.listItem.on('change', this, this.drawUse);
  }
  override Opened() {
    const { tabMaid, listItem } = this.uiView!;
    // A random companion receives the player at each visit.
    tabMaid.selectedIndex = Math.floor(Math.random() * MAIDS.length);
    listItem.selectedIndex = 0;
    // Called directly, because the random index can equal the one from the last visit, and then
    // the tab may report no change.
    this.onTabSelect(tabMaid.selectedIndex, true);
    this.guest!.say(Text.greeting);
    this.drawValues();
    // Before the first visit `showTime` had no view to write to, so the time and the buttons are
    // set now.
    this.RefreshDot();
  }
  override Closed() {
    mainTimer.clearAll(this);
    this.guest!.leave();
    this.guest!.hideBubbles();
    // Also releases rewards still held back for a companion's return, so leaving early doesn't
    // keep them hidden.
    this.training.leave();
  }

  private changed() {
    if (this.isOpen) this.onTabSelect(this.uiView!.tabMaid.selectedIndex, true);
  }
  /**
   * `invite` has to precede the reads of `guest.maid`, which supplies the name, description and
   * picture. `training.chosen` must get the same companion, because the trip windows open for the
   * one it was told last.
   */
  private onTabSelect(place: number, isNew: boolean, isSilent = false) {
    const { guest } = this;
    const lay = this.uiView!;
    if (isNew) guest!.invite(place);
    if (!isSilent) guest!.speak();
    const { name, desc, model } = guest!.maid;
    lay.labName.text = name;
    lay.labmeiren.text = desc;
    lay.imgRes1.skin = resPath('uiBgs', model);
    this.training.chosen(guest!.maid);
  }

  /** Redraws everything that can change while the page is open. */
  private drawValues() {
    const lay = this.uiView!;
    lay.labcnt.text = `${this.PowerCnt}/${GlobalID.getVal(GameValue.maxStamina)}`;
    // The list keeps its array of nulls, so the cells have to be told to draw the new counts.
    lay.listItem.refresh();
    lay.vBox.array = this.given.map((given) => lineOf(given, this.ContLevel));
    lay.boxspe.dataSource = lineOf(this.splendid!, this.ContLevel);
    this.drawUse();
    this.drawHeart();
  }

  /** The heart beats faster as the next level gets closer. */
  private drawHeart() {
    const { effbox, boxexp, labexp, lablev } = this.uiView!;
    const { ContExp, ContLevel } = this;
    const from = giftLevel(ContLevel)?.cont ?? 0;
    const next = giftLevel(ContLevel + 1);
    // Progress counts from the start of the current level. With levels at 100 and 300, an
    // experience of 180 gives a share of 0.4, the text `80/200` and animation 3. Without a next
    // level the share is 1, which gives animation 5, and the bar is hidden.
    const share = next ? (ContExp - from) / (next.cont - from) : 1;
    // `heartbeat` adds a millionth before rounding down, because 0.29 * 100 is slightly less than
    // 29 in floating point.
    const motion = `texiao${heartbeat(share)}`;
    EffUtils.playSkEffect(effbox, HEART, motion, true, 0, false, false, 'heart');
    boxexp.visible = !!next;
    labexp.text = next ? `${ContExp - from}/${next.cont - from}` : '';
    lablev.text = `${ContLevel}`;
  }

  // ---- presents ---------------------------------------------------------------------------------

  private countOf(index: number): number {
    const item = presents()[index]!.itemid;
    return index ? GlobalData.data.GetBag.GetItemCnt(item) : this.PowerCnt;
  }
  private drawPresent(cell: Box, index: number) {
    const { itemid } = presents()[index]!;
    const { name, icon, quality } = CmnTable.GetItemLB(itemid)!;
    const count = this.countOf(index);
    // A present that the player lacks stays in the list, but turns grey and shows no number.
    cell.dataSource = {
      frame: resPath('uiBaseImg', QualityDefine.GetGridColorByQua(quality)),
      icon: { skin: resPath('icon', `${icon}.png`), gray: !count },
      num: count ? `x${count}` : '',
      name: index ? name : '体力',
    };
  }
  private drawUse() {
    const { listItem, btnUpgrade } = this.uiView!;
    // An index of -1, with nothing selected, counts as tea.
    const hasAny = this.countOf(Math.max(0, listItem.selectedIndex)) > 0;
    btnUpgrade.disabled = this.isHighest;
    btnUpgrade.label = LT(this.isHighest ? Text.isHighest : hasAny ? Text.give : Text.getIt);
  }
  private use() {
    const index = Math.max(0, this.uiView!.listItem.selectedIndex);
    const item = presents()[index]!.itemid;
    // Stamina is checked before the wait, so a player who lacks both is led to the purchase and
    // not told to wait.
    if (!index && !this.PowerCnt) return this.askForStamina();
    if (!index && this.secondsLeft) return TipMsg.message('下一壶茶还在泡，再等等，或者加速');
    if (!index) return this.ask({ optype: CompanionAct.DRINK_TEA });
    this.ask({ optype: CompanionAct.GIVE, parm1: item });
    if (!this.countOf(index)) GetWayTip.getMe().openID(item);
  }
  /** Sends a request that costs something. Drops repeated taps. */
  private ask(act: { optype: number; parm1?: number }) {
    // Tea, presents, hurrying and purchases share one lock, so one of them can hold back another.
    // A request that doesn't get the lock is dropped, not queued. Greetings bypass it.
    if (this.requestLock.acquire()) this.send2svr('2.165', act);
  }

  /**
   * `nParam1` holds the action, `nParam2` the item and `nParam3` the amount. An error code or an
   * amount of 0 ends it without thanks, as do actions other than tea and presents. For tea the
   * item comes from the list of presents.
   */
  private answered({ dwRet, nParam1, nParam2, nParam3 }: OperResult) {
    const count = Number(nParam3);
    if (dwRet || !count) return;
    if (Number(nParam1) === CompanionAct.DRINK_TEA)
      this.thank(presents()[0]!.itemid, count, Text.tea);
    else if (Number(nParam1) === CompanionAct.GIVE) this.thank(Number(nParam2), count, Text.thanks);
  }
  private thank(item: number, count: number, words: number) {
    // Makes a new array: a, b, c followed by d becomes b, c, d.
    this.given = [...this.given.slice(1), { item, count }];
    if (isSplendid(item)) this.splendid = { item, count };
    // The page may have closed before the answer came. The fields above are updated anyway, and
    // the next `Opened` draws them; the rest needs the view.
    if (!this.isOpen) return;
    this.showNotice(item, count);
    this.guest!.answer();
    this.guest!.play(GESTURES[item] ?? '');
    this.guest!.say(words, nameOf(item));
    const effect = presents().find(({ itemid }) => itemid === item)?.eff;
    if (effect) EffUtils.playSkEffect(this.uiView!.AniBox, effect);
    this.drawValues();
  }

  /** Shows a notice with the present that floats up at the right edge. */
  private showNotice(item: number, count: number) {
    const lay = this.uiView!;
    const card = create(view('maidPresent'));
    FeatureUtils.setHeadIcon(card.head, GlobalData.role.feature?.HeadId);
    card.labName.text = playerName(GlobalData.name);
    card.labDesc.text = LT(Text.gave) + nameOf(item);
    card.icon.skin = resPath('icon', ResTypeEm.GetItemNormalIcon(item));
    card.labNum.text = `x${count}`;
    lay.addChild(card);
    // The start is measured from the bottom, but the target is a fixed height. On a page 1280 high
    // the card rises from 880 to 550.
    card.pos(lay.width - card.width, lay.height - NOTICE.above);
    // The card fades out while moving and is destroyed at the end. Otherwise one invisible card
    // per present would stay on the page.
    Tween.to(card, { y: NOTICE.to, alpha: 0 }, NOTICE.ms, { done: handler(card, card.destroy) });
  }

  // ---- taps -------------------------------------------------------------------------------------

  protected override taps(): Taps<'xiulian'> {
    return {
      btnUpgrade: this.use,
      // The price depends on the remaining time, so that is read at the tap and not when the table
      // is built.
      btnHurry: () => askToHurry(this.secondsLeft, this.hurry),
      btnadd: this.askForStamina,
      btnbuy: this.askForStamina,
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
      btnContribute: () => GlobalRef.s_meirenrank.TurnOn(),
      boxattr: () => AttrDetailtip.getMe().showMe(giftAttrs(this.ContLevel), 2),
      imgLeft: () => this.training.openWays(),
      imgRight: () => this.training.openFavourites(),
    };
  }
  /**
   * The base class handles the taps listed above. Afterwards the target is also checked for a
   * touch on her.
   */
  override MClick(input: PointerInput) {
    super.MClick(input);
    this.touch(input.target);
  }

  /** Responds to a tap on her. Only some taps are sent as greetings. */
  private touch(target: Node) {
    if (!this.guest!.touched(target)) return;
    this.guest!.answer();
    const { now } = mainTimer;
    // She has already reacted at this point; only the message is limited. Taps at 1000, 1300 and
    // 1600 ms send the first and the last, because a dropped tap doesn't restart the pause.
    if (now - this.greetedAt <= GREETING_PAUSE) return;
    this.greetedAt = now;
    this.send2svr('2.165', { optype: CompanionAct.GREET, parm1: this.guest!.maid.id });
  }

  /**
   * Checks the daily limit first, then the ingots. Owning exactly the price is enough to open the
   * window.
   */
  private askForStamina() {
    if (this.BuyCnt >= this.MaxDayBuyCnt) return TipMsg.messageLocal(Text.boughtAll);
    if (ResTypeEm.GetOwnResNum(ResTypeEm.RTE_YB) < this.Price) {
      return TipMsg.messageLocal(Text.tooExpensive);
    }
    LayBuyBeautyPower.getMe().TurnOn();
  }
  /**
   * Raises `times` to at least 1, so 0 still asks for one purchase.
   */
  BuyPower(times: number) {
    this.ask({ optype: CompanionAct.BUY_STAMINA, parm1: Math.max(1, times) });
  }

  // ---- trips ------------------------------------------------------------------------------------

  /** Whether trips are unlocked and the first lord is awake. */
  get islrdLvOp(): boolean {
    return this.training.isOpen;
  }
  checkRD() {
    this.training.checkRD();
  }
  /**
   * `Training` drops the request unless this page is open.
   */
  SendOp(type: number, ...parameters: number[]) {
    this.training.SendOp(type, ...parameters);
  }
}

/** The heart's animation from 1 to 5, by the progress to the next level. */
const heartbeat = (share: number) =>
  Math.min(5, 1 + Math.floor(Math.floor(share * 100 + 1e-6) / 20));
