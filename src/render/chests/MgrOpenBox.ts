/**
 * Opens chests, up to a hundred of a kind at a time. A hero runs in and strikes, the chest bursts,
 * and only then is the request sent: closing the window before that keeps the chests. Opened chests
 * give points for gifts.
 */

import { LazyImage } from '#customUI/LazyImage';
import { handler, mainTimer, Tween } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { chestEffects, MAX_AT_ONCE } from '#logic/entity/chests';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import type { AniSK } from '../eff/animate/AniSK';
import { EffUtils } from '../eff/EffUtils';
import { TipItm } from '../item/TipItm';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';

/**
 * Text ids. OPEN takes the number of chests to open, NEEDED the points still missing.
 */
const [OPEN, NONE, NEEDED, RULES] = [200958, 200959, 200960, 200962];

const POINTS_EFFECT = 11097;
const CHEST_SIZE = 2.55;
const GIFT_SIZE = 0.4;

const HERO_HEIGHT = 300;
const AWAY = -350;
const RUN_MS = 500;
const GLEAM_MS = 1500;
/** Delay before the next chest appears, in ms. By then the window with the prizes covers it. */
const NEXT_CHEST_DELAY_MS = 1200;
/** Casts longer than this are shortened, in ms. */
const MAX_CAST_MS = 2000;
/**
 * A cast of 2500 ms strikes after 1500 ms, one of 1800 ms after the full 1800 ms.
 */
const strikesAfter = (cast: number) => (cast > MAX_CAST_MS ? cast - 1000 : cast);

/** The gift moves to the chests of its kind. */
const FLIGHT_MS = 300;
const FLYING_SIZE = 0.6;

type Kind = Row<'baoxiang_cp'>;

/**
 * The steps of an opening call each other in a fixed order: `open`, `strike`, `burst`, `gleam`,
 * `request`. A tween, timers and the chest's 'stopped' event lead from one to the next.
 * `isAnimating` is true from the first step until `reset`, and during that time neither the chosen
 * kind nor the page changes. Server messages update `points` and `taken`, from which `gift` is
 * worked out anew at each drawing.
 */
export class MgrOpenBox extends MgrCmn<Views['KaiXiangZi']> {
  override readonly opensWith = FunctionID.FID_BaoXiang;
  private points = 0;
  /**
   * Number of gifts claimed so far, and so also the index of the next one in the table.
   */
  private taken = 0;
  /**
   * Index of the chosen chest in `kinds`.
   */
  private at = 0;
  /**
   * Shared by opening chests and claiming gifts, so one can't be requested while the other holds
   * the lock.
   */
  private readonly requestLock = new RequestLock();
  private isAnimating = false;
  private chest: AniSK | undefined;
  private light: AniSK | undefined;

  constructor() {
    super(view('KaiXiangZi'));
  }

  override MgrInit() {
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_BaoXiang, true, this, RedEm.RedEm_BaoXiang);
  }
  protected override takes(): Takes {
    return {
      '3.188': this.pointsCame,
      itemCmdUpdateBagItem: this.changed,
      UIE_ConInited: this.drawDot,
      UIE_MainPLev: this.drawDot,
    };
  }
  protected override results(): Results {
    return { '3.189': this.changed };
  }
  private pointsCame({ point, gotindex }: Messages['3.188']) {
    this.points = point;
    this.taken = gotindex;
    this.changed();
  }
  /**
   * The red dot is brought up to date even if the window is closed. Drawing is put off during the
   * animation; `request` ends that state before it sends, so the server's answer is drawn.
   */
  private changed() {
    this.drawDot();
    if (this.isOpen && !this.isAnimating) this.draw();
  }

  private get kinds(): readonly Kind[] {
    return CmnTable.GetLBList('baoxiang_cp');
  }
  private get kind(): Kind {
    return this.kinds[this.at]!;
  }
  /** The current gift, or the last one if all are claimed. */
  private get gift() {
    const gifts = CmnTable.GetLBList('baoxiangjifen_cp');
    const { item, score } = gifts[this.taken] ?? gifts.at(-1)!;
    // `taken` equals the number of gifts once the last is claimed. The last gift is then still
    // returned for display, but can't be ready however many points there are.
    const isLeft = this.taken < gifts.length;
    return { item, score, isLeft, isReady: isLeft && this.points >= score };
  }

  private drawDot() {
    const hasChest = this.kinds.some(({ item }) => owned(item) > 0);
    RedDotBinder.STip(this, RedEm.RedEm_BaoXiang, hasChest);
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    const { listItem, aniimg } = this.uiView!;
    onPick(listItem, handler(this, this.choose));
    this.light = EffUtils.playSkEffect(aniimg, POINTS_EFFECT, 'texiao1', true);
  }
  override Opened() {
    const first = this.kinds.findIndex(({ item }) => owned(item) > 0);
    // `findIndex` gives -1 if the player has no chests; the first kind is shown then.
    this.choose(Math.max(0, first));
  }
  /** An animation that hasn't finished has sent no request yet. */
  override Closed() {
    // This must clear the timers, or a pending `placeChest` would put a chest into the closed
    // window.
    this.reset();
    this.uiView!.imgbox.destroyChildren();
  }

  // ---- page -------------------------------------------------------------------------------------

  private choose(index: number) {
    // `strike` and `request` read `this.kind` when they run, so a change midway would open a
    // different kind from the one shown.
    if (this.isAnimating) return;
    this.at = index;
    this.placeChest();
    this.draw();
  }
  private placeChest() {
    const { imgbox } = this.uiView!;
    imgbox.destroyChildren();
    this.chest = EffUtils.playSkEffect(imgbox, chestEffects[this.kind.item]!, 'texiao2');
    // The chest plays further motions in `burst` and `gleam`, so it has to outlast the end of its
    // first one.
    this.chest._stopDestroy = false;
    this.chest.scale(CHEST_SIZE);
    // After its entrance the chest idles in a loop until it is struck.
    this.chest.once('stopped', this.chest, this.chest.play, ['texiao1', true]);
  }

  private draw() {
    const { listItem, btnPrev, btnNext, labdesc, labpro, labnum, btnSource, btnOpen } =
      this.uiView!;
    listItem.array = this.kinds.map(({ item, imgpic }, i) => ({
      ctn: resPath('icon', imgpic),
      num: `x${owned(item)}`,
      tip: { visible: owned(item) > 0 },
      selimg: { visible: i === this.at },
    }));
    // The chosen chest stands 10 higher than the others.
    for (const [at, cell] of listItem.cells.entries()) cell.y = at === this.at ? 0 : 10;
    // Hiding the arrows at both ends keeps the index passed to `choose` within `kinds`.
    btnPrev.visible = this.at > 0;
    btnNext.visible = this.at < this.kinds.length - 1;
    const { name, desc, item } = this.kind;
    const count = owned(item);
    labdesc.text = name;
    labdesc.color = QualityDefine.GetColorByQua(CmnTable.GetItemLB(item)!.quality);
    labpro.innerHTML = desc;
    labnum.text = `x${count}`;
    btnSource.visible = !count;
    // The label names the number that `request` will send: with 250 chests and a limit of 100, it
    // says 100.
    btnOpen.label = count ? LT(OPEN, [Math.min(count, MAX_AT_ONCE)]) : LT(NONE);
    btnOpen.disabled = !count || this.isAnimating;
    this.drawGift();
  }
  private drawGift() {
    const lay = this.uiView!;
    const { item, score, isLeft, isReady } = this.gift;
    const { name, quality } = CmnTable.GetItemLB(item)!;
    const needed = isReady ? '积分够了，领取' : LT(NEEDED, [score - this.points]);
    lay.lablimit.text = isLeft ? needed : '积分奖励都领过了';
    lay.labname.visible = lay.btnGet.visible = isLeft;
    lay.labname.text = name;
    lay.labname.color = QualityDefine.GetColorByQua(quality);
    // The name follows the text before it, so its place depends on the width of the text set
    // above.
    lay.labname.x = lay.lablimit.x + lay.lablimit.width + 8;
    // Points aren't capped, so 1300 points for a gift at 230 would overshoot the bar. The share
    // stops at 1, and the light at the tip of the bar uses the same value.
    const share = Math.min(1, this.points / score);
    lay.rwdProgress.value = share;
    lay.aniimg.x = lay.rwdProgress.x + share * lay.rwdProgress.width;
    lay.labscore.text = `${this.points}/${score}`;
    lay.imgicon.destroyChildren();
    const motion = isReady ? 'texiao5' : 'texiao1';
    EffUtils.playSkEffect(lay.imgicon, chestEffects[item]!, motion, true).scale(GIFT_SIZE);
    for (const mark of [lay.imgtip, lay.anibox]) mark.visible = isReady;
  }

  protected override taps(): Taps<'KaiXiangZi'> {
    return {
      btnOpen: this.open,
      btnGet: this.takeGift,
      btnPrev: () => this.choose(this.at - 1),
      btnNext: () => this.choose(this.at + 1),
      btnSource: () => GetWayTip.getMe().openID(this.kind.item),
      btntip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }

  // ---- animation --------------------------------------------------------------------------------

  private open() {
    // Besides a running animation, an unanswered request blocks a new start: otherwise the
    // animation would play without a request at its end.
    if (this.isAnimating || this.requestLock.isLocked || !owned(this.kind.item)) return;
    this.isAnimating = true;
    const { boxhero, boxFightModel, btnOpen, btnClose } = this.uiView!;
    btnOpen.disabled = true;
    // Blocks the close button only. The window can still be closed from code, which `Closed`
    // handles.
    btnClose.mouseEnabled = false;
    const hero = boxFightModel.addChild(FeatureUtils.getFigure(this.kind.model, HERO_HEIGHT));
    hero.MoveAPlay(true, 'run');
    // The hero's box slides from AWAY to 0 while the figure runs on the spot.
    Tween.to(boxhero, { x: 0 }, RUN_MS, { done: handler(this, this.strike, [hero]) });
  }
  private strike(hero: Figure) {
    const { model, action, sound } = this.kind;
    hero.MoveAPlay(false, 'cast2');
    // Effects are separated by '|', and of each only the part before the first '_' is used:
    // "a_1|b" plays a and b.
    for (const effect of action.split('|')) {
      EffUtils.playSkRtEff(this.uiView!.effBox, effect.split('_')[0]!);
    }
    if (sound) GlobalRef.s_Sound.PlayEffVoice(`skillx1/${sound}.ogg`);
    // The wait follows the cast time of this hero's model, so that the chest bursts with the blow.
    mainTimer.once(strikesAfter(GetLB('moxing_cp').getDetail(model)!.cast2), this, this.burst);
  }
  private burst() {
    this.sendAway();
    // If the chest was struck during its entrance, the listener from `placeChest` is still
    // waiting. Left in place, it would start the idle loop when the burst ends.
    this.chest!.offAll('stopped').once('stopped', this, this.gleam);
    this.chest!.play('texiao3', false);
  }
  private gleam() {
    this.chest!.play('texiao6', true);
    this.light!.Change('texiao2');
    mainTimer.once(GLEAM_MS, this, this.request);
  }
  /**
   * Sends at most MAX_AT_ONCE chests, counted now and not at the tap: of 200, 100 are opened.
   * `reset` has to come before the timer for the next chest, since it clears that timer, too.
   */
  private request() {
    const { item: parm1 } = this.kind;
    const parm2 = Math.min(owned(parm1), MAX_AT_ONCE);
    this.reset();
    mainTimer.once(NEXT_CHEST_DELAY_MS, this, this.placeChest);
    if (this.requestLock.acquire())
      this.send2svr('2.7', { thequerytype: QueryType.QT_FUNBOX_OPEN, parm1, parm2 });
  }

  /** Cancels the animation and restores the initial state. */
  private reset() {
    this.isAnimating = false;
    // The run needs no entry here because `sendAway` clears its tween.
    for (const step of [this.burst, this.request, this.placeChest]) mainTimer.clear(this, step);
    this.sendAway();
    this.uiView!.btnClose.mouseEnabled = true;
    this.light!.Change('texiao1');
  }
  private sendAway() {
    const { boxhero, boxFightModel } = this.uiView!;
    // Without this, the tween would go on moving the box and call `strike` for a figure that is
    // gone.
    Tween.clearAll(boxhero);
    boxhero.x = AWAY;
    boxFightModel.destroyChildren();
  }

  // ---- gifts for points -------------------------------------------------------------------------

  private takeGift() {
    const { item, isReady } = this.gift;
    if (!isReady) return TipItm.getMe().openId(item);
    if (!this.requestLock.acquire()) return;
    // Kept to tell whether "3.188" arrives before this answer. If `taken` was 2 and is now 3, the
    // message has already counted the gift, and adding one would skip the next.
    const before = this.taken;
    this.send2svr('2.7', { thequerytype: QueryType.QT_FUNBOX_POINTPRIZE }, ({ dwRet }) => {
      if (dwRet) return;
      // The new state may have come already.
      if (this.taken === before) this.taken++;
      this.changed();
      // The player may have closed the window before the answer came.
      if (this.isOpen) this.fly(item);
    });
  }
  /** Moves the gift to the chests of its kind, or to the centre if it is something else. */
  private fly(item: number) {
    const lay = this.uiView!;
    // For other items this is -1, which finds no cell, so the icon flies to the chest in the
    // middle.
    const at = this.kinds.findIndex((kind) => kind.item === item);
    const goal = lay.listItem.cells[at] ?? lay.imgbox;
    const icon = lay.addChild(new LazyImage(resPath('icon', `icon_${item}.png`)));
    icon.scale(FLYING_SIZE);
    // The two nodes have different parents. Their origins are converted to the window's
    // coordinates, in which the icon is placed.
    const [from, to] = [lay.imgicon, goal].map((node) =>
      lay.globalToLocal(node.localToGlobal({ x: 0, y: 0 })),
    );
    icon.pos(from!.x, from!.y);
    // The icon is its own handler's target, so it is removed even if the window closes during the
    // flight.
    Tween.to(icon, { x: to!.x, y: to!.y }, FLIGHT_MS, { done: handler(icon, icon.destroy) });
  }
}
