/**
 * Cards of an event in which the player looks for a grand prize of their choice. The server decides
 * the result; the cards aren't redrawn until the animation ends. A page whose scene has `FlipCards`
 * registers the board as a listener, and opens, draws and closes it:
 *
 *   private readonly board = new FlipBoard(this, { type: Flip.OWN, .. }, () => this.refresh());
 *   protected override listeners() {
 *     return [this.board];
 *   }
 */

import {
  type Box,
  handler,
  type Label,
  type List,
  mainTimer,
  type Node,
  type Point,
  Tween,
  type View,
} from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { FlipCode, FlipOp, type FlipRound, flipPrice, flipRound } from '#logic/entity/flips';
import { thingsOf } from '#logic/entity/ItemTool';
import type { stBaseItemInfo, stSyncZixuanFanpai, stZixuanFanpai } from '#netData';
import { LT } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import { free } from '../../free';
import { LayGotEasy } from '../../item/LayGotEasy';
import type { MgrCmn } from '../../MgrCmn';
import { CostMessageBox } from '../../msgBox/CostMessageBox';
import { TipBox } from '../../msgBox/TipBox';
import { RequestLock } from '../../RequestLock';
import type { CostHtml } from '../../runtime/runtime/CostHtml';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { GRAND_MS, preloadGrandLight, shineOn } from '../grandPrize';
import { FlipPrizes } from './FlipPrizes';

/** Fields of the scene besides the cards. */
interface FlipView extends View {
  imgBigRwd: Box;
  icoBigRwd: Box;
  imgTipSelect: Node;
  imgFound: Node;
  imgMove: Box;
  listGrand: List;
  btnChange: Box;
  btnNext: Box;
  /** Shown instead until a prize has been selected. */
  boxBigPrize: Box;
  labLoop: Label;
  labelDesc: Label;
  labHint: Label;
  boxCost: CostHtml;
}

interface Look {
  /** Type of the game in messages and tables. */
  type: number;
  question: number;
  rules: number;
  /** Formats the number of a round. */
  numeral(round: number): string;
  /** Effect played before a prize appears. */
  effect?: { id: string; motion: string; ms: number };
}

const Text = {
  tap: 200825,
  round: 100297,
  ofRounds: 100367,
  next: 101053,
  title: 100261,
  yes: 100366,
} as const;

const TURN_MS = 100;
const FLIGHT_MS = 500;
const PAUSE_MS = 100;
/** How long the grand prize remains visible on its card, in ms. */
const SEEN_MS = 300;
const ON_CARD = 0.78;

/** Moves a node to the front. */
const raise = (node: Node) => node.parent!.addChild(node);

/** Centre of all cards. */
function middleOf(places: readonly Point[], side: 'x' | 'y'): number {
  const all = places.map((place) => place[side]);
  return (Math.min(...all) + Math.max(...all)) / 2;
}

/** The first round, before the server has sent anything. */
const BEGINNING: Omit<stSyncZixuanFanpai, 'type'> = {
  round: 1,
  bigprize: null,
  bgetbig: false,
  prizepool: [],
  existprize: [],
  roundtimes: 0,
  totaltimes: 0,
};

export class FlipBoard {
  private state: Omit<stSyncZixuanFanpai, 'type'> = BEGINNING;
  private readonly requestLock = new RequestLock();
  /** Whether an animation is running. */
  private isMoving = false;
  /** A prize that hasn't been shown yet. */
  private won: stBaseItemInfo | undefined;
  /** Whether the displayed cards lie face down. */
  private isMixed = false;
  private places: readonly Point[] = [];

  constructor(
    private readonly page: MgrCmn<any>,
    private readonly look: Look,
    /** Redraws the page including the board, and updates its dots. */
    private readonly changed: () => void,
  ) {}

  takes(): Takes {
    return {
      '28.120': this.answered,
      '28.121': (state) => {
        if (state.type !== this.look.type) return;
        this.state = state;
        this.changed();
      },
      '2.47': this.changed,
      itemCmdUpdateBagItem: this.changed,
      GoResetLogin: () => {
        this.state = BEGINNING;
      },
    };
  }
  taps() {
    const flips = this.cards.map((_, at) => [`lock${at}`, () => this.tap(at)]);
    return {
      ...Object.fromEntries(flips),
      ...free({ imgBigRwd: this.choose, btnChange: this.choose, boxBigPrize: this.choose }),
      btnNext: this.confirmNextRound,
      btnGift: () => PanelIntro.getMe().showDesc(this.look.rules),
    };
  }
  private get view(): FlipView {
    return this.page.uiView;
  }
  private get cards(): Box[] {
    const lay = this.view as unknown as Record<string, Box>;
    const all: Box[] = [];
    while (lay[`img${all.length}`]) all.push(lay[`img${all.length}`]!);
    return all;
  }
  private part<Part extends Node = Box>(name: 'icon' | 'lock', at: number): Part {
    return (this.view as unknown as Record<string, Part>)[name + at]!;
  }

  // ---- progress ---------------------------------------------------------------------------------

  private get round(): FlipRound | undefined {
    return flipRound(this.look.type, this.state.round);
  }
  private get hasNext(): boolean {
    return !!flipRound(this.look.type, this.state.round + 1);
  }
  /** Whether a card can be turned over. After the grand prize is found, only in the last round. */
  private get hasCards(): boolean {
    const { bgetbig, prizepool } = this.state;
    return !bgetbig || (!this.hasNext && prizepool.length < this.cards.length);
  }
  /** Cards flipped in the whole event. */
  get flips(): number {
    return this.state.totaltimes;
  }
  /** The selected grand prize, found or not. */
  private get grand(): stBaseItemInfo | undefined {
    return this.state.bigprize?.itemid ? this.state.bigprize : undefined;
  }
  private get price() {
    return flipPrice(this.round!, this.state.prizepool.length);
  }
  /** Whether there is something left to win and the player can pay for it. */
  get canPlay(): boolean {
    if (!this.round) return false;
    const { bgetbig, existprize } = this.state;
    const isLeft = existprize.some((one) => one.existprize.some(({ index }) => index > 0));
    const [id, count] = this.price;
    return isLeft && (!bgetbig || this.hasNext) && owned(id) >= count;
  }

  // ---- requests ---------------------------------------------------------------------------------

  private get isBusy(): boolean {
    return this.isMoving || this.requestLock.isLocked;
  }
  private request(body: Partial<stZixuanFanpai>): boolean {
    const { type } = this.look;
    const isSent = !this.isBusy && this.requestLock.acquire();
    if (isSent) GlobalRef.send2svr('28.120', { ...body, type });
    return isSent;
  }

  private choose() {
    const { type } = this.look;
    if (this.isBusy || this.state.bgetbig) return;
    const chosen = handler(this, (prize: stBaseItemInfo) => {
      this.request({ optype: FlipOp.CHOOSE, bigprize: { ...prize, Rate: 0 } });
    });
    FlipPrizes.getMe().open({ state: { ...this.state, type }, chosen });
  }

  private tap(index: number) {
    if (this.isBusy) return;
    if (!this.hasCards) TipMsg.StrErr('28.120', FlipCode.FOUND);
    else {
      const { deed, price } = this.nextCard;
      const fun = handler(this, this.flip, [index]);
      const desc = LT(this.look.question, [price]);
      CostMessageBox.getMe().open({ desc, fun, deed, price });
    }
  }
  /** What the player is asked about before a card is turned over. */
  get nextCard() {
    return { deed: `flip${this.look.type}`, price: this.price[1] };
  }
  /** Whether the player has agreed to the price of the next card, so that a tap turns it over. */
  get isAgreed(): boolean {
    const { deed, price } = this.nextCard;
    return CostMessageBox.getMe().hasAgreed(deed, price);
  }
  set isAgreed(isAgreed) {
    const { deed, price } = this.nextCard;
    if (isAgreed) CostMessageBox.getMe().agree(deed, price);
    else CostMessageBox.getMe().askAgain(deed);
  }
  private flip(index: number) {
    this.request({ optype: FlipOp.FLIP, index });
  }

  private confirmNextRound() {
    if (!this.state.bgetbig || !this.hasNext || !this.page.isOpen) return;
    const next = handler(this, () => this.request({ optype: FlipOp.NEXT }));
    // The player may decline and keep looking at the cards.
    const stay = handler(null, () => {});
    TipBox.STip(LT(Text.next), next, stay, LT(Text.title), LT(Text.yes), true);
  }

  private answered(answer: stZixuanFanpai) {
    const { type, errcode, optype, index, lotteryret } = answer;
    if (type !== this.look.type) return;
    if (errcode) TipMsg.StrErr('28.120', errcode);
    else {
      this.apply(answer);
      if (optype === FlipOp.FLIP && lotteryret) this.reveal(index, lotteryret);
      else if (optype === FlipOp.NEXT && this.page.isOpen) this.layOut();
      else if (!this.isMixed && !this.state.prizepool.length && this.page.isOpen) this.mix();
    }
    this.changed();
  }
  /** The server's whole state may come before or after the answer. */
  private apply({ optype, index, bigprize, lotteryret: prize }: stZixuanFanpai) {
    const { state } = this;
    const { round, prizepool } = state;
    if (optype === FlipOp.CHOOSE) this.state = { ...state, bigprize };
    else if (optype === FlipOp.NEXT && state.bgetbig) {
      const { existprize, totaltimes } = state;
      this.state = { ...BEGINNING, existprize, totaltimes, round: round + 1 };
    } else if (optype === FlipOp.FLIP && prize && !prizepool.some((one) => one.index === index)) {
      const bgetbig = state.bgetbig || this.isGrand(prize);
      this.state = { ...state, bgetbig, prizepool: [...prizepool, { index, round, prize }] };
    }
  }
  private isGrand({ itemid, itemcount }: stBaseItemInfo): boolean {
    return this.grand?.itemid === itemid && this.grand.itemcount === itemcount;
  }

  // ---- turning a card ---------------------------------------------------------------------------

  private reveal(index: number, prize: stBaseItemInfo) {
    // The answer to a request from before the window was reopened.
    if (this.isMoving) this.stop();
    this.won = prize;
    if (!this.page.isOpen) {
      this.stop();
      return;
    }
    this.isMoving = true;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ZM_NOR);
    const { effect } = this.look;
    this.turn([index], () => {
      if (!effect) this.found(index);
      else {
        const card = this.cards[index]!;
        this.part('icon', index).visible = false;
        EffUtils.playSkEffect(card, effect.id, effect.motion).pos(card.width / 2, card.height / 2);
        mainTimer.once(effect.ms, this, this.found, [index]);
      }
    });
  }
  private found(index: number) {
    this.part('icon', index).visible = true;
    if (!this.won || !this.isGrand(this.won)) {
      // Ordinary prizes stay visible on their card.
      this.won = undefined;
      this.settle();
      return;
    }
    LayGotEasy.getMe().prepare();
    // The light must cover the neighbouring cards.
    raise(this.cards[index]!);
    shineOn(this.cards[index]!);
    mainTimer.once(GRAND_MS, this, this.celebrate);
  }
  private celebrate() {
    const { won } = this;
    this.won = undefined;
    this.settle();
    LayGotEasy.getMe().OpenLay([won!], { closed: handler(this, this.confirmNextRound) });
  }

  // ---- turning all cards ------------------------------------------------------------------------

  /** Moves the grand prize to its card and shuffles all cards. */
  private mix() {
    this.isMoving = true;
    this.drawPrize();
    this.drawWords();
    const { imgMove } = this.view;
    const { x, y } = this.places.at(-1)!;
    raise(this.cards.at(-1)!);
    raise(imgMove);
    imgMove.dataSource = thingsOf([this.grand!])[0];
    imgMove.visible = true;
    const goal = { x, y, scaleX: ON_CARD, scaleY: ON_CARD };
    const done = handler(this, this.turnDown);
    Tween.to(imgMove, goal, FLIGHT_MS, { delay: PAUSE_MS, done });
  }
  private turnDown() {
    this.view.imgMove.visible = this.view.listGrand.visible = false;
    const icon = this.part('icon', this.places.length - 1);
    Object.assign(icon, { dataSource: thingsOf([this.grand!])[0], visible: true });
    mainTimer.once(SEEN_MS, this, () => this.turn([...this.cards.keys()], this.gather));
  }
  private gather() {
    const middle = { x: middleOf(this.places, 'x'), y: middleOf(this.places, 'y') };
    for (const card of this.cards) Tween.to(card, middle, FLIGHT_MS, { delay: PAUSE_MS });
    mainTimer.once(PAUSE_MS + FLIGHT_MS, this, this.spread);
  }
  private spread() {
    for (const [at, card] of this.cards.entries()) {
      const { x, y } = this.places[at]!;
      Tween.to(card, { x, y }, FLIGHT_MS, { delay: PAUSE_MS });
    }
    mainTimer.once(PAUSE_MS + FLIGHT_MS, this, this.settle);
  }
  /** Turns all cards over to show the next round. */
  private layOut() {
    this.isMoving = true;
    this.turn([...this.cards.keys()], this.settle);
  }

  /** Turns cards over. They get their new look halfway, when only the edge is visible. */
  private turn(cards: readonly number[], next: () => void) {
    for (const at of cards) Tween.to(this.cards[at]!, { scaleX: 0 }, TURN_MS);
    mainTimer.once(TURN_MS, this, this.unfold, [cards, next]);
  }
  private unfold(cards: readonly number[], next: () => void) {
    for (const index of cards) {
      this.drawCard(index);
      Tween.to(this.cards[index]!, { scaleX: 1 }, TURN_MS);
    }
    mainTimer.once(TURN_MS, this, next);
  }

  /** Ends the animation and redraws everything. */
  private settle() {
    this.halt();
    this.changed();
  }
  private halt() {
    mainTimer.clearAll(this);
    this.isMoving = false;
    if (!this.page.uiView) return;
    const { imgMove, imgBigRwd } = this.view;
    for (const [i, card] of this.cards.entries()) {
      Tween.clearAll(card);
      Object.assign(card, { ...this.places[i], scaleX: 1 });
    }
    Tween.clearAll(imgMove);
    const middle = { x: imgBigRwd.x + imgBigRwd.width / 2, y: imgBigRwd.y + imgBigRwd.height / 2 };
    Object.assign(imgMove, { ...middle, scaleX: 1, scaleY: 1, visible: false });
  }
  /** If the player leaves during the animation, the prize is shown immediately. */
  private stop() {
    const { won } = this;
    this.won = undefined;
    this.halt();
    if (won) LayGotEasy.getMe().OpenLay([won]);
  }

  // ---- drawing ----------------------------------------------------------------------------------

  open() {
    if (!this.places.length) this.places = this.cards.map(({ x, y }) => ({ x, y }));
    preloadGrandLight();
    GlobalRef.s_Sound.preload(ESoundNames.ZM_NOR);
    if (this.look.effect) EffUtils.preload(this.look.effect.id);
    this.halt();
  }
  close() {
    this.stop();
  }

  /** Waits until the animation has ended, so as not to reveal the prize. */
  draw() {
    if (!this.round || this.isBusy) return;
    this.isMixed = !!this.grand;
    for (const at of this.cards.keys()) this.drawCard(at);
    this.drawPrize();
    this.drawWords();
  }
  /** Cards are face up until the player has selected a grand prize. */
  private drawCard(place: number) {
    const { grand, state, round } = this;
    const turned = state!.prizepool.find(({ index }) => index === place)?.prize;
    const thing = grand ? turned : round!.normalRwds[place];
    const icon = this.part('icon', place);
    icon.visible = !!thing;
    if (thing) icon.dataSource = thingsOf([thing])[0];
    this.part('lock', place).visible = !!grand && !turned;
    if (place === round!.normalRwds.length) this.drawChoice();
  }
  private drawChoice() {
    const { listGrand } = this.view;
    listGrand.visible = !this.grand;
    listGrand.array = thingsOf(this.round!.bigRwds);
  }
  private drawPrize() {
    const { icoBigRwd, imgTipSelect, imgFound, btnChange, btnNext, boxBigPrize } = this.view;
    const { grand } = this;
    const isFound = this.state.bgetbig;
    icoBigRwd.visible = !!grand;
    if (grand) icoBigRwd.dataSource = thingsOf([grand])[0];
    // It can't be changed any more, so a tap shows the item instead.
    icoBigRwd.mouseEnabled = imgFound.visible = isFound;
    imgTipSelect.visible = boxBigPrize.visible = !grand;
    btnChange.visible = !!grand && !isFound;
    btnNext.visible = isFound && this.hasNext;
  }
  private drawWords() {
    const { labLoop, labelDesc, labHint, boxCost } = this.view;
    const { round, bgetbig } = this.state;
    labLoop.text = LT(Text.round) + this.look.numeral(round) + LT(Text.ofRounds);
    const last = this.hasCards ? '剩下的还能翻' : '大奖都到手了';
    const found = this.hasNext ? '大奖到手' : last;
    labelDesc.text = bgetbig ? found : this.grand ? LT(Text.tap) : '先选一份大奖';
    labHint.text = this.grand && !bgetbig && this.hasNext ? '翻到大奖，就去下一轮' : '';
    if (this.hasCards) boxCost.showPrice(...this.price);
    else boxCost.showPrice();
  }
}
