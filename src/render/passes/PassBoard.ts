/**
 * Fills the page of a pass and handles its buttons, in any window. The scene needs a `PassPage`,
 * and the page registers the board as a listener:
 *
 *   private readonly board = new PassBoard(this, () => Pass.FESTIVAL);
 *   protected override listeners() {
 *     return [this.board];
 *   }
 *   override Opened() {
 *     this.board.open();
 *   }
 */

import {
  type Box,
  Ease,
  handler,
  type Image,
  type Label,
  type List,
  type Node,
  Tween,
  type View,
} from '#engine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { passes } from '#logic/entity/passes';
import { type Level, pointsOnSale } from '#logic/entity/passTerms';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { GetTimeShowMod } from '../activity/timeLeft';
import type { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { TipBox } from '../msgBox/TipBox';
import type { PassStep } from '../runtime/reward/RewardBox';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import type { CoinIcon } from '../runtime/shop/CoinIcon';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { askForPoints } from './askForPoints';
import { faces, type PassFace } from './faces';
import { MgrBuyZL } from './MgrBuyZL';

/** Fields of scenes with a `PassPage`. */
export interface PassView extends View {
  imgBg: Image;
  labName: Label;
  labTime: ColorfulLab;
  listRwd?: List;
  btnAct?: Box & { label: string };
  imgScore: CoinIcon;
  labScore: Label;
  /** Missing on passes with tasks. */
  imgLock?: Image;
  listTask: List;
  /** The last level, always visible. */
  listGreat: List;
  imgArr: Image;
  btnGo?: Box;
  btnBuy?: Box;
  btnAll: Box;
  imgTipAll: Node;
}

const UNLOCK = 100648;
const UNLOCKED = 100259;
const [TITLE, YES, NO] = [100261, 100366, 100262];
const DARK = '#151515';
/** Delay before a warning can be confirmed, in seconds. */
const CONFIRM_DELAY_S = 3;
/** Position of the padlock, and its jump when the pass is unlocked. */
const LOCK_Y = 24;
const HOP = 26;
const HOP_MS = 250;
/**
 * Layout of the buttons below the list, in pixels. `alone` is the position of the large button
 * without the two smaller ones.
 */
const BUTTONS = { left: 26, right: 306, gap: 12, alone: 175 };
/** Number of levels that stay visible above the next one. */
const ABOVE = 1;

export class PassBoard {
  private shown = { pass: 0, isUnlocked: false };
  /** End of the displayed round, in seconds. */
  private end = 0;
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true);

  constructor(
    private readonly page: MgrCmn<any>,
    /** Returns the number of the pass, which may change daily. */
    private readonly pass: () => number,
    private readonly more: {
      /** Returns a warning to confirm before the purchase. */
      warning?(): string;
      /** Returns whether the pass can be unlocked. If not, leads the player to what is missing. */
      isReady?(): boolean;
      /** Overrides the displayed levels. */
      levels?(): Level[];
      /** Overrides the look for passes that appear in several windows. */
      face?(): Partial<PassFace>;
    } = {},
  ) {}
  private get face(): PassFace {
    return { ...faces[this.pass()]!, ...this.more.face?.() };
  }

  takes(): Takes {
    // Some passes reach a level each day.
    return { '13.39': this.synced, '13.40': this.draw, UIE_URes: this.draw, '28.29': this.draw };
  }
  taps() {
    return {
      btnAct: this.unlock,
      btnAll: this.claimAll,
      btnBuy: this.buyPoints,
      btnGo: () => GameAction.doAction(this.face.way ?? 0),
      btnIntro: () => PanelIntro.getMe().showDesc(this.face.rules),
    };
  }
  private get view(): PassView {
    return this.page.uiView;
  }

  /** Opens at the player's current level. */
  open() {
    const isFirst = !this.shown.pass;
    this.end = this.endNow;
    this.draw();
    if (isFirst) BindLSTip(this.view.listTask, this.view.imgArr);
    const levels = passes.levels(this.pass());
    const [first = levels.find(({ con }) => con > passes.points(this.pass()))] = passes.ready(
      this.pass(),
    );
    this.view.listTask.scrollTo(Math.max(0, (first?.order ?? levels.length) - 1 - ABOVE));
    this.clock.ListenFun = handler(this, this.showTime);
    this.clock.StartRun(passes.timeLeft(this.pass()));
  }
  close() {
    this.clock.EndRun();
  }
  /** Closes open dialogs when a new round has begun, as they refer to the previous one. */
  private synced() {
    if (!this.page.isOpen || this.end === this.endNow) {
      this.draw();
      return;
    }
    StageMgr.GetMe().closeOffers();
    this.open();
  }
  private get endNow(): number {
    return passes.record(this.pass())?.nresettime ?? 0;
  }
  private showTime(left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.view.labTime, { text: str, state: !isShort });
  }

  draw() {
    if (!this.page.isOpen) return;
    const { view } = this;
    const pass = this.pass();
    const { name, picture, points, isSold, way } = this.face;
    const levels = passes.levels(pass);
    const isUnlocked = passes.isUnlocked(pass);
    view.labName.text = name;
    view.imgBg.skin = resPath('uiBgs', picture);
    view.imgScore.visible = !!points;
    if (points) view.imgScore.itemID = points;
    const count = passes.points(pass);
    view.labScore.text = points ? `${count}` : `第${count}天`;
    this.drawLock(pass, isUnlocked);
    this.arrange(!!way, !!isSold);
    const canClaim = this.together.some((one) => passes.ready(one).length > 0);
    view.btnAll.disabled = !canClaim;
    view.imgTipAll.visible = canClaim;
    const steps = this.steps(pass);
    view.listTask.array = steps.slice(0, -1);
    view.listGreat.array = steps.slice(-1).map((last) => ({ ...last, preTpl: undefined }));
    if (view.listRwd) view.listRwd.array = thingsOf(levels[0]?.actRwd ?? []).slice(0, 3);
    if (!view.btnAct) return;
    const price = GetLB('recharge_cp').find(levels[0]?.rechargeid ?? 0)?.name ?? '';
    view.btnAct.visible = isUnlocked || PlatformInterface.getMe().canPay();
    view.btnAct.label = isUnlocked ? LT(UNLOCKED) : `${price} ${LT(UNLOCK)}`;
    view.btnAct.disabled = isUnlocked;
  }

  /** Animates the padlock if the pass is unlocked while the player is watching. */
  private drawLock(pass: number, isUnlocked: boolean) {
    const lock = this.view.imgLock;
    const { shown } = this;
    this.shown = { pass, isUnlocked };
    const isSame = shown.pass === pass;
    if (!lock || (isSame && shown.isUnlocked === isUnlocked)) return;
    if (isSame && isUnlocked) {
      Tween.to(lock, { y: lock.y - HOP, alpha: 0 }, HOP_MS, { ease: Ease.backIn });
      return;
    }
    Tween.clearAll(lock);
    Object.assign(lock, { visible: !isUnlocked, alpha: 1, y: LOCK_Y });
  }

  /** Closes the gaps below the list if there is nothing to buy, or no place to go to. */
  private arrange(hasWay: boolean, isSold: boolean) {
    const { btnGo, btnBuy, btnAll } = this.view;
    if (!btnGo || !btnBuy) return;
    const { left, right, gap, alone } = BUTTONS;
    const width = hasWay && isSold ? (right - left - gap) / 2 : right - left;
    Object.assign(btnGo, { visible: hasWay, x: left, width });
    Object.assign(btnBuy, { visible: isSold, x: right - width, width });
    btnAll.x = hasWay || isSold ? right + 20 : alone;
  }

  private steps(pass: number): PassStep[] {
    const levels = this.more.levels?.() ?? passes.levels(pass);
    const points = passes.points(pass);
    const record = passes.record(pass);
    return levels.map((tpl, i) => ({
      tpl,
      preTpl: levels[i - 1],
      nextTpl: levels[i + 1],
      points,
      record,
      act: handler(this, this.take, [tpl.order]),
    }));
  }

  // ---- requests ---------------------------------------------------------------------------------

  /** Claims a level. If only its paid gift is left, offers to unlock the pass. */
  private take(order: number) {
    const type = this.pass();
    const level = passes.levels(type).find((one) => one.order === order)!;
    if (passes.ready(type).includes(level)) GlobalRef.send2svr('13.38', { type, order });
    else if (passes.points(type) >= level.con && !passes.isUnlocked(type)) this.unlock();
  }
  /** Passes that are claimed together: all that have a tab in the window. */
  private get together(): readonly number[] {
    const { shown } = GlobalRef.s_ZLMgr;
    return shown.includes(this.pass()) ? shown : [this.pass()];
  }
  private claimAll() {
    const asked = this.together.map((type) => ({
      type,
      order: passes.ready(type).map((level) => level.order),
    }));
    const due = asked.filter(({ order }) => order.length);
    GlobalRef.s_SomeMgr.goods.askTogether('13.62', due);
  }

  unlock() {
    const [first] = passes.levels(this.pass());
    if (!first || !passes.record(this.pass()) || passes.isUnlocked(this.pass())) return;
    if (this.more.isReady?.() === false) return;
    const open = handler(this, () => MgrBuyZL.getMe().Open(first));
    const warning = this.more.warning?.();
    if (!warning) open.run();
    else {
      const [title, yes, no] = [LT(TITLE), LT(YES), LT(NO)];
      TipBox.STip(
        cStr(warning, DARK, 24),
        open,
        null,
        title,
        yes,
        false,
        no,
        null,
        false,
        CONFIRM_DELAY_S,
      );
    }
  }

  private buyPoints() {
    const nType = this.pass();
    const buy = () => GlobalRef.send2svr('13.61', { nType, nRet: 0 });
    const count = pointsOnSale(nType);
    askForPoints({ pass: nType, count, price: count, item: this.face.points!, buy });
  }
}
