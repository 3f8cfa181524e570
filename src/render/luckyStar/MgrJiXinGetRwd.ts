/** Result of a throw. The player claims the prize, or throws all dice again that aren't sixes. */

import { handler, mainTimer } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { makeItem, thingsOf } from '#logic/entity/ItemTool';
import {
  changeItem,
  freeChangesLeft,
  isAllSixes,
  luckyPrize,
  SIX,
  sixesIn,
} from '#logic/entity/luckyStar';
import type { pbSyncJxgz } from '#netData';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { askOnce } from '../msgBox/askOnce';
import { RequestLock } from '../RequestLock';
import { showInMiddle } from '../runtime/showInMiddle';

/**
 * Indexed by the number of sixes, so six dice need seven entries, from 0 to 6.
 */
const SIXES = ['没有六点', '一颗六', '两颗六', '三颗六', '四颗六', '五颗六', '六颗六'];
const TURN = 11386;
/** Scales the effect's die to the size of those on the page. */
const DIE_SCALE = 94 / 56;
/** Duration of a turn, and delay between two dice, in ms. */
const Ms = { turn: 900, gap: 140 } as const;

/**
 * The buttons only send requests; new dice come in through synced. A sent change request sets
 * isChanging, which makes the next state turn the dice instead of redrawing them at once. While
 * isTurning is set, Draw does nothing and both buttons are disabled, until endTurn shows the title
 * and prize of the new dice.
 */
export class MgrJiXinGetRwd extends MgrCmn<Views['JiXingGaoZhao1']> {
  override leavesOthers = true;
  private state?: pbSyncJxgz;
  /** In descending order. */
  private DiceResult: readonly number[] = [];
  /**
   * Set from a sent change request until the next state, a failure or a new opening.
   */
  private isChanging = false;
  private isTurning = false;
  /**
   * Positions in DiceResult whose turn has yet to begin; turnNext takes them from the front.
   */
  private toTurn: number[] = [];
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('JiXingGaoZhao1'));
  }

  protected override takes(): Takes {
    return {
      '1.5': this.forget,
      '3.226': this.synced,
      '28.29': this.dayEnds,
      itemCmdUpdateBagItem: this.drawCost,
    };
  }
  protected override results(): Results {
    // After a success, the new dice may still be on their way.
    return { '3.225': ({ dwRet }) => void (dwRet && this.forget()) };
  }
  private forget() {
    this.isChanging = false;
  }

  /**
   * The old dice are kept first, because change compares against them. An empty list closes the
   * window, as there is nothing left to claim. The flag is dropped last, after the branches have
   * read it.
   */
  private synced(state: pbSyncJxgz) {
    const before = this.DiceResult;
    this.state = state;
    // Sorts a copy, because sort works in place and would otherwise reorder the dice inside the
    // received state.
    this.DiceResult = [...state.diceret].sort((one, other) => other - one);
    if (!this.isOpen) return;
    if (!state.diceret.length) this.TurnOff();
    else if (this.isChanging) this.change(before);
    else this.Draw();
    this.forget();
  }

  /** Turns all dice that weren't sixes to their new values. */
  private change(before: readonly number[]) {
    // Positions refer to the sorted dice: 6, 6, 6, 3, 2, 1 gives 3, 4 and 5. As sixes sort to the
    // front, those that were kept stay at positions 0 to 2 in the new result too.
    this.toTurn = [...before.keys()].filter((at) => before[at] !== SIX);
    this.isTurning = true;
    this.drawCost();
    // Three dice take 3 * 140 + 900 = 1320 ms, so the last one to begin still has its full turn
    // before the result is drawn.
    mainTimer.once(this.toTurn.length * Ms.gap + Ms.turn, this, this.endTurn);
    mainTimer.loop(Ms.gap, this, this.turnNext);
  }
  private turnNext() {
    const index = this.toTurn.shift();
    // Position 0 is a valid die, so the end of the queue has to be told by undefined and not by a
    // falsy value.
    if (index === undefined) {
      mainTimer.clear(this, this.turnNext);
      return;
    }
    const die = this.dieAt(index);
    const effect = EffUtils.playSkEffect(die, TURN, `texiao${this.DiceResult[index]}`);
    effect.pos(die.width / 2, die.height / 2).scale(DIE_SCALE, DIE_SCALE);
    // The page's own die is blank while the effect covers it, and gets its new face once the
    // effect is removed.
    effect.once('removed', this, this.drawDie, [index]);
    die.skin = '';
  }
  private endTurn() {
    this.isTurning = false;
    this.Draw();
  }
  private dieAt(at: number) {
    // The cast picks one literal name to satisfy the view's type; at runtime the real position is
    // used.
    return this.uiView![`Dice${at as 0}`];
  }
  private drawDie(index: number) {
    const points = this.DiceResult[index];
    // An effect may be removed after the dice are gone; the position then has no points and the
    // die is left alone.
    if (points) this.dieAt(index).skin = `ui/jixinggaozhao/${points}${points}.png`;
  }

  // ---- window -----------------------------------------------------------------------------------

  override BeforeTurnOn() {
    this.forget();
    EffUtils.preload(TURN);
  }
  override Opened() {
    this.Draw();
  }
  /**
   * Clearing the timers also drops a pending endTurn, so the flag must be reset here. Otherwise
   * Draw would return early at the next opening.
   */
  override Closed() {
    mainTimer.clearAll(this);
    this.isTurning = false;
  }

  private Draw() {
    if (this.isTurning) return;
    for (const at of this.DiceResult.keys()) this.drawDie(at);
    this.uiView!.labTitle.text = SIXES[sixesIn(this.DiceResult)]!;
    showInMiddle(this.uiView!.listItems, thingsOf(luckyPrize(this.DiceResult)));
    this.drawCost();
  }
  private drawCost() {
    // Bag updates also arrive while the window is closed or before any state has come.
    if (!this.isOpen || !this.state) return;
    const lay = this.uiView!;
    const free = freeChangesLeft(this.state);
    const isBest = isAllSixes(this.DiceResult);
    lay.ChangeTip.visible = free > 0;
    lay.ChangeNum.text = `${free}`;
    lay.ChangeTip.disabled = isBest;
    lay.BoxCost.showPrice(free ? 0 : changeItem(), 1);
    lay.BtnChange.isFree = free > 0;
    lay.BtnChange.label = free ? '免费改运' : '改运';
    lay.BtnChange.disabled = isBest || this.isTurning;
    lay.BtnGet.disabled = this.isTurning;
  }

  protected override taps(): Taps<'JiXingGaoZhao1'> {
    return {
      BtnChange: this.askToReroll,
      BtnGet: () => this.request(QueryType.QT_LuckStar_Prize),
    };
  }
  /** Asks for the price: the button in the same place was free a moment ago. */
  private askToReroll() {
    const die = changeItem();
    // Only a change that would use up an owned die needs a confirmation; the request is sent
    // directly otherwise.
    if (freeChangesLeft(this.state!) || !owned(die)) return this.reroll();
    const { name } = makeItem(die).baseInfo;
    askOnce('reroll', `花费1颗${name}，再改一次运？`, 1, `颗${name}`, handler(this, this.reroll));
  }
  private reroll() {
    // If the lock refuses a second tap, the flag of the first request must survive, or its answer
    // would be drawn without turning the dice.
    this.isChanging = this.request(QueryType.QT_LuckStar_Change) || this.isChanging;
  }
  private request(what: number): boolean {
    if (!this.requestLock.acquire()) return false;
    GlobalRef.s_JiXingGaoZhao.SendQuaByType(what);
    return true;
  }
}
