/**
 * Window of a board game of luck. The server decides the result; the client only animates it. If
 * the player closes the window during the animation, the prizes are shown immediately. A game
 * defines the request of its button and the animation, which ends with `arrived`:
 *
 *   protected results(): Results {
 *     return { '28.35': this.answered };
 *   }
 */

import { type Box, type Button, mainTimer, type View } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { activities } from '#logic/entity/activities';
import type { Board } from '#logic/entity/boards';
import { thingsOf } from '#logic/entity/ItemTool';
import { LayGotEasy } from '../item/LayGotEasy';
import { RequestLock } from '../RequestLock';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import { EventClock } from './EventClock';
import { GRAND_MS, preloadGrandLight, shineOn } from './grandPrize';
import { MgrSingleActBase } from './MgrSingleActBase';

/** Fields of the scene besides those of the piece `Stones`. */
interface BoardView extends View {
  labTickAct: ColorfulLab;
  Btn_ten: Button;
  Btn_pass: { selected: boolean };
}

export abstract class BoardGame<V extends BoardView> extends MgrSingleActBase<V> {
  private readonly requestLock = new RequestLock();
  private readonly clock = new EventClock();
  /** Prizes that haven't been shown yet. */
  private won: OperResult['items'] | undefined;
  private isGrand = false;

  /** Board of the running activity. */
  protected abstract get board(): Board;
  /** Draws everything that may have changed during the animation. */
  protected abstract draw(): void;
  /**
   * Animates the way to the places that were won, as far as they are on this board, then calls
   * `arrived`.
   */
  protected abstract present(places: number[], result: OperResult): void;
  /** Cancels the animation. */
  protected abstract stopShow(): void;

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.22': ({ mainid }) => {
        if (this.MainID.includes(mainid)) this.refresh();
      },
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  /** Whether an activity that belongs to the game, such as its gifts or shop, has a dot. */
  protected hasDot(kind: number): boolean {
    return !!this.getSubTip(this.MainID[0]!, kind);
  }

  // ---- open and close ---------------------------------------------------------------------------

  override Opened() {
    preloadGrandLight();
    GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_Wheel);
    super.Opened();
  }
  protected override get followed() {
    return activities.of(this.MainID[0]!).map(({ subid }) => subid);
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
    if (this.won) this.end();
  }

  /**
   * Purse, pool and bars change before the answer arrives. They aren't redrawn until the animation
   * ends, as that would reveal the result.
   */
  private get isShowing(): boolean {
    return !!this.won || this.requestLock.isLocked;
  }

  // ---- playing ----------------------------------------------------------------------------------

  protected play(send: () => void) {
    if (this.isShowing || !this.requestLock.acquire()) return;
    send();
  }
  protected answered(result: OperResult) {
    if (result.dwRet) {
      this.refresh();
      return;
    }
    this.send2svr('28.11', { mainid: this.MainID[0]! });
    // The answer to a request from before the window was reopened.
    if (this.won) this.end();
    const places = result.errItems
      .map((place) => this.board.cellAt(Number(place)))
      .filter((at) => at >= 0);
    this.won = result.items;
    this.isGrand = places.includes(this.board.cells.length - 1);
    this.setButtons(false);
    if (!this.isOpen) return this.end();
    LayGotEasy.getMe().prepare();
    this.present(places, result);
  }
  /** The grand prize shines before it is shown. */
  protected arrived() {
    if (!this.isGrand) {
      this.end();
      return;
    }
    shineOn(this.stones.at(-1)!);
    mainTimer.once(GRAND_MS, this, this.end);
  }
  /** Shows the prizes and prepares the board for the next game. */
  protected end() {
    const { won } = this;
    mainTimer.clear(this, this.end);
    this.stopShow();
    this.won = undefined;
    if (won) LayGotEasy.getMe().OpenLay(thingsOf(won));
    this.setButtons(true);
    this.refresh();
  }
  protected abstract setButtons(canPlay: boolean): void;

  // ---- drawing ----------------------------------------------------------------------------------

  /**
   * Redraws after a change. `DrawUI` waits until the prizes have been shown, so as not to reveal
   * them.
   */
  protected refresh() {
    if (this.isOpen) this.DrawUI();
    this.ChkRD();
  }
  override DrawUI() {
    if (this.isShowing) return;
    for (const [at, stone] of this.stones.entries()) {
      stone.dataSource = { thing: { dataSource: thingsOf([this.board.prize(at)])[0] } };
    }
    this.clock.start(this.uiView!.labTickAct, activities.endOf(this.m_MainLB?.mainID ?? 0));
    this.draw();
  }
  protected get stones(): Box[] {
    const lay = this.uiView as unknown as Record<string, Box>;
    return this.board.cells.map((_, at) => lay[`Box${at}`]!);
  }
  /** Lights these places only: with the moving light, or as places that were reached. */
  protected light(places: readonly number[], name: 'SelectBox' | 'SelectBox1' = 'SelectBox') {
    for (const [at, stone] of this.stones.entries()) {
      stone.getChildByName(name)!.visible = places.includes(at);
    }
  }
}
