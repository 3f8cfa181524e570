/**
 * The cards of an event in which the player looks for a grand prize of his choice. The server has decided when it answers;
 * what follows is a show, and until it ends the table stays as it was. A page whose scene has `FlipCards` has the board
 * among its parts, opens, draws and closes it:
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
import { FlipError, FlipOp, type FlipRound, flipPrice, flipRound } from '#logic/entity/flips';
import { thingsOf } from '#logic/entity/ItemTool';
import type { stBaseItemInfo, stSyncZixuanFanpai, stZixuanFanpai } from '#netData';
import { LT } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import { LayGotEasy } from '../../item/LayGotEasy';
import type { MgrCmn } from '../../MgrCmn';
import { CostMessageBox } from '../../msgBox/CostMessageBox';
import { TipBox } from '../../msgBox/TipBox';
import { Patience } from '../../Patience';
import type { CostHtml } from '../../runtime/runtime/CostHtml';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { fetchGrandLight, GRAND_MS, shineOn } from '../grandPrize';
import { FlipPrizes } from './FlipPrizes';

/** What its scene has besides the cards. */
interface FlipView extends View {
  imgBigRwd: Box;
  icoBigRwd: Box;
  imgTipSelect: Node;
  imgFound: Node;
  imgMove: Box;
  listGrand: List;
  btnChange: Box;
  btnNext: Box;
  /** In its place until a prize was chosen. */
  boxBigPrize: Box;
  labLoop: Label;
  labelDesc: Label;
  labHint: Label;
  boxCost: CostHtml;
}

interface Look {
  /** Of the messages and of the rounds. */
  type: number;
  /** By which the question about a card knows whom to tell that it needn't be asked again. */
  name: 'OptionFanPai' | 'MgrNewYearFP';
  question: number;
  rules: number;
  /** How it writes the number of a round. */
  numeral(round: number): string;
  /** Plays before a prize lies there. */
  effect?: { id: string; motion: string; ms: number };
}

const Text = {
  tap: 200825,
  round: 100297,
  ofRounds: 100367,
  next: 101053,
  title: 100261,
  yes: 100366,
  choose: 280400,
  look: 280401,
  found: 280402,
  last: 280403,
  rest: 280405,
} as const;

const TURN_MS = 100;
const FLIGHT_MS = 500;
const PAUSE_MS = 100;
/** For so long the grand prize lies on its card. */
const SEEN_MS = 300;
const ON_CARD = 0.78;

/** Above all that lies on the table. */
const raise = (node: Node) => node.parent!.addChild(node);

/** Of the table on which they lie. */
function middleOf(places: readonly Point[], side: 'x' | 'y'): number {
  const all = places.map((place) => place[side]);
  return (Math.min(...all) + Math.max(...all)) / 2;
}

export class FlipBoard {
  /** Cards are turned over without a question. */
  isQuiet = false;

  private told: stSyncZixuanFanpai | undefined;
  private readonly patience = new Patience();
  /** Something moves on the table. */
  private isMoving = false;
  /** What has come and wasn't shown yet. */
  private won: stBaseItemInfo | undefined;
  /** Whether the cards that are seen lie face down. */
  private isMixed = false;
  private places: readonly Point[] = [];

  constructor(
    private readonly page: MgrCmn<any>,
    private readonly look: Look,
    /** Draws the page anew, with the board, and finds out about its dots. */
    private readonly changed: () => void,
  ) {}

  takes(): Takes {
    return {
      '28.120': this.answered,
      '28.121': (told) => {
        if (told.type !== this.look.type) return;
        this.told = told;
        this.changed();
      },
      '2.47': this.changed,
      itemCmdUpdateBagItem: this.changed,
      GoResetLogin: () => {
        this.told = undefined;
        this.isQuiet = false;
      },
    };
  }
  taps() {
    const flips = this.cards.map((_, at) => [`lock${at}`, () => this.tap(at)]);
    return {
      ...Object.fromEntries(flips),
      imgBigRwd: this.choose,
      btnChange: this.choose,
      boxBigPrize: this.choose,
      btnNext: this.askNext,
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

  // ---- how far the player is -------------------------------------------------------------------------

  private get round(): FlipRound | undefined {
    return flipRound(this.look.type, this.told?.round ?? 0);
  }
  private get hasNext(): boolean {
    return !!flipRound(this.look.type, (this.told?.round ?? 0) + 1);
  }
  /** Whether a card can be turned over: in the last round all of them. */
  private get hasCards(): boolean {
    const { bgetbig, prizepool } = this.told!;
    return !bgetbig || (!this.hasNext && prizepool.length < this.cards.length);
  }
  /** The grand prize that he looks for, or has found. */
  private get grand(): stBaseItemInfo | undefined {
    return this.told?.bigprize?.itemid ? this.told.bigprize : undefined;
  }
  private get price() {
    return flipPrice(this.round!, this.told!.prizepool.length);
  }
  /** Whether he can go on, and has what it takes. */
  get canPlay(): boolean {
    if (!this.told || !this.round) return false;
    const { bgetbig, existprize } = this.told;
    const isLeft = existprize.some((one) => one.existprize.some(({ index }) => index > 0));
    const [id, count] = this.price;
    return isLeft && (!bgetbig || this.hasNext) && owned(id) >= count;
  }

  // ---- what he asks for ------------------------------------------------------------------------------

  private get isBusy(): boolean {
    return this.isMoving || this.patience.isWaiting;
  }
  private ask(body: Partial<stZixuanFanpai>): boolean {
    const { type } = this.look;
    const isSent = !this.isBusy && this.patience.ask();
    if (isSent) GlobalRef.send2svr('28.120', { ...body, type });
    return isSent;
  }

  private choose() {
    const { told, isBusy } = this;
    if (!told || isBusy || told.bgetbig) return;
    const chosen = handler(this, (prize: stBaseItemInfo) => {
      this.ask({ optype: FlipOp.CHOOSE, bigprize: { ...prize, Rate: 0 } });
    });
    FlipPrizes.getMe().open({ told, chosen });
  }

  private tap(at: number) {
    if (!this.told || this.isBusy) return;
    if (!this.hasCards) TipMsg.StrErr('28.120', FlipError.FOUND);
    else if (this.isQuiet) this.flip(at);
    else {
      const { question, name: funDesc } = this.look;
      const desc = LT(question, [this.price[1]]);
      const fun = handler(this, this.flip, [at]);
      CostMessageBox.getMe().open({ desc, fun, isTips: true, funDesc });
    }
  }
  private flip(index: number) {
    this.ask({ optype: FlipOp.FLIP, index });
  }

  private askNext() {
    if (!this.told?.bgetbig || !this.hasNext || !this.page.isOpen) return;
    const next = handler(this, () => this.ask({ optype: FlipOp.NEXT }));
    // Beside the question he may stay and look at what he has found.
    const stay = handler(null, () => {});
    TipBox.STip(LT(Text.next), next, stay, LT(Text.title), LT(Text.yes), true);
  }

  private answered({ type, errcode, optype, index, lotteryret }: stZixuanFanpai) {
    if (type !== this.look.type) return;
    if (errcode) TipMsg.StrErr('28.120', errcode);
    else if (optype === FlipOp.FLIP && lotteryret) this.reveal(index, lotteryret);
    else if (optype === FlipOp.NEXT && this.page.isOpen) this.layOut();
    else if (!this.isMixed && !this.told!.prizepool.length && this.page.isOpen) this.mix();
    this.changed();
  }

  // ---- a card ----------------------------------------------------------------------------------------

  private reveal(at: number, prize: stBaseItemInfo) {
    // One that was asked for before the window was opened anew.
    if (this.isMoving) this.stop();
    this.won = prize;
    if (!this.page.isOpen) {
      this.stop();
      return;
    }
    this.isMoving = true;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ZM_NOR);
    const { effect } = this.look;
    this.turn([at], () => {
      if (!effect) this.found(at);
      else {
        const card = this.cards[at]!;
        this.part('icon', at).visible = false;
        EffUtils.playSkEffect(card, effect.id, effect.motion).pos(card.width / 2, card.height / 2);
        mainTimer.once(effect.ms, this, this.found, [at]);
      }
    });
  }
  private found(at: number) {
    this.part('icon', at).visible = true;
    const { itemid, itemcount } = this.grand!;
    if (this.won?.itemid !== itemid || this.won.itemcount !== itemcount) {
      // The prize lies there for all to see.
      this.won = undefined;
      this.rest();
      return;
    }
    LayGotEasy.getMe().prepare();
    // The card's light falls on all others.
    raise(this.cards[at]!);
    shineOn(this.cards[at]!);
    mainTimer.once(GRAND_MS, this, this.celebrate);
  }
  private celebrate() {
    const { won } = this;
    this.won = undefined;
    this.rest();
    LayGotEasy.getMe().OpenLay([won!], { closed: handler(this, this.askNext) });
  }

  // ---- all cards -------------------------------------------------------------------------------------

  /** The grand prize flies to its card, and all of them are mixed. */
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
    mainTimer.once(PAUSE_MS + FLIGHT_MS, this, this.rest);
  }
  /** The cards of the next round. */
  private layOut() {
    this.isMoving = true;
    this.turn([...this.cards.keys()], this.rest);
  }

  /** Turns cards over: halfway they become what they are by then. */
  private turn(cards: readonly number[], next: () => void) {
    for (const at of cards) Tween.to(this.cards[at]!, { scaleX: 0 }, TURN_MS);
    mainTimer.once(TURN_MS, this, this.unfold, [cards, next]);
  }
  private unfold(cards: readonly number[], next: () => void) {
    for (const at of cards) {
      this.drawCard(at);
      Tween.to(this.cards[at]!, { scaleX: 1 }, TURN_MS);
    }
    mainTimer.once(TURN_MS, this, next);
  }

  /** Each card lies in its place, as the server has told. */
  private rest() {
    this.halt();
    this.changed();
  }
  private halt() {
    mainTimer.clearAll(this);
    this.isMoving = false;
    if (!this.page.uiView) return;
    const { imgMove, imgBigRwd } = this.view;
    for (const [at, card] of this.cards.entries()) {
      Tween.clearAll(card);
      Object.assign(card, { ...this.places[at], scaleX: 1 });
    }
    Tween.clearAll(imgMove);
    const middle = { x: imgBigRwd.x + imgBigRwd.width / 2, y: imgBigRwd.y + imgBigRwd.height / 2 };
    Object.assign(imgMove, { ...middle, scaleX: 1, scaleY: 1, visible: false });
  }
  /** Whoever leaves sees at once what he has won. */
  private stop() {
    const { won } = this;
    this.won = undefined;
    this.halt();
    if (won) LayGotEasy.getMe().OpenLay([won]);
  }

  // ---- what is seen ----------------------------------------------------------------------------------

  open() {
    if (!this.places.length) this.places = this.cards.map(({ x, y }) => ({ x, y }));
    fetchGrandLight();
    GlobalRef.s_Sound.preload(ESoundNames.ZM_NOR);
    if (this.look.effect) EffUtils.fetch(this.look.effect.id);
    this.halt();
  }
  close() {
    this.stop();
  }

  /** Whatever has changed is drawn only when it was shown, as it would give the prize away. */
  draw() {
    if (!this.told || !this.round || this.isBusy) return;
    this.isMixed = !!this.grand;
    for (const at of this.cards.keys()) this.drawCard(at);
    this.drawPrize();
    this.drawWords();
  }
  /** What lies on the table can be seen until the player has chosen what he looks for. */
  private drawCard(at: number) {
    const { grand, told, round } = this;
    const turned = told!.prizepool.find(({ index }) => index === at)?.prize;
    const thing = grand ? turned : round!.normalRwds[at];
    const icon = this.part('icon', at);
    icon.visible = !!thing;
    if (thing) icon.dataSource = thingsOf([thing])[0];
    this.part('lock', at).visible = !!grand && !turned;
    if (at === round!.normalRwds.length) this.drawChoice();
  }
  private drawChoice() {
    const { listGrand } = this.view;
    listGrand.visible = !this.grand;
    listGrand.array = thingsOf(this.round!.bigRwds);
  }
  private drawPrize() {
    const { icoBigRwd, imgTipSelect, imgFound, btnChange, btnNext, boxBigPrize } = this.view;
    const { grand } = this;
    const isFound = this.told!.bgetbig;
    icoBigRwd.visible = !!grand;
    if (grand) icoBigRwd.dataSource = thingsOf([grand])[0];
    // Then there is nothing more to choose, and a tap tells what it is.
    icoBigRwd.mouseEnabled = imgFound.visible = isFound;
    imgTipSelect.visible = boxBigPrize.visible = !grand;
    btnChange.visible = !!grand && !isFound;
    btnNext.visible = isFound && this.hasNext;
  }
  private drawWords() {
    const { labLoop, labelDesc, labHint, boxCost } = this.view;
    const { round, bgetbig } = this.told!;
    labLoop.text = LT(Text.round) + this.look.numeral(round) + LT(Text.ofRounds);
    const last = this.hasCards ? Text.rest : Text.last;
    const found = this.hasNext ? Text.found : last;
    labelDesc.text = LT(bgetbig ? found : this.grand ? Text.tap : Text.choose);
    labHint.text = this.grand && !bgetbig && this.hasNext ? LT(Text.look) : '';
    if (this.hasCards) boxCost.showPrice(...this.price);
    else boxCost.showPrice();
  }
}
