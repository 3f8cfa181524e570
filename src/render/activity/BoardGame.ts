/**
 * The window of a game of luck on a board. The server has decided when it answers; what follows is a show, and whoever
 * closes the window meanwhile sees his prizes at once. A game says what its button asks for and how the show goes, which
 * ends with `arrived`:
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
import { Patience } from '../Patience';
import type { ColorfulLab } from '../runtime/runtime/ColorfulLab';
import { EventClock } from './EventClock';
import { fetchGrandLight, GRAND_MS, shineOn } from './grandPrize';
import { MgrSingleActBase } from './MgrSingleActBase';

/** What its scene has besides the stones of the piece `Stones`. */
interface BoardView extends View {
  labTickAct: ColorfulLab;
  Btn_ten: Button;
  Btn_pass: { selected: boolean };
}

export abstract class BoardGame<V extends BoardView> extends MgrSingleActBase<V> {
  private readonly patience = new Patience();
  private readonly clock = new EventClock();
  /** What was won and hasn't been shown yet. */
  private won: OperResult['items'] | undefined;
  private isGrand = false;

  /** The board of the activity that runs. */
  protected abstract get board(): Board;
  /** All that the end of a show may change. */
  protected abstract draw(): void;
  /** Leads the eye to the places that were won, if they lie on this board, and then calls `arrived`. */
  protected abstract present(places: number[], result: OperResult): void;
  /** Ends that at once. */
  protected abstract stopShow(): void;

  protected override takes(): Takes {
    return {
      ...super.takes(),
      // After a lost line, too.
      '2.47': this.ask,
      '28.22': ({ mainid }) => {
        if (this.MainID.includes(mainid)) this.refresh();
      },
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  /** Whether something waits in what belongs to the game: its gifts, its shops. */
  protected hasDot(kind: number): boolean {
    return !!this.getSubTip(this.MainID[0]!, kind);
  }

  // ---- open and close --------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return this.isStillOn();
  }
  override Opened() {
    fetchGrandLight();
    GlobalRef.s_Sound.preload(ESoundNames.ESoundNames_Wheel);
    super.Opened();
    this.ask();
  }
  private ask() {
    if (!this.isOpen) return;
    const [mainid] = this.MainID as [number];
    for (const { subid } of activities.of(mainid)) this.send2svr('28.21', { mainid, subid });
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
    if (this.won) this.end();
  }

  /** What was won changes purse, pool and bars before the answer says so: until all was shown they stay as they are. */
  private get isShowing(): boolean {
    return !!this.won || this.patience.isWaiting;
  }

  // ---- a game ----------------------------------------------------------------------------------------

  protected play(send: () => void) {
    if (this.isShowing || !this.patience.ask()) return;
    send();
  }
  protected answered(result: OperResult) {
    if (result.dwRet) {
      this.refresh();
      return;
    }
    this.send2svr('28.11', { mainid: this.MainID[0]! });
    // One that was asked for before the window was opened anew.
    if (this.won) this.end();
    const places = result.errItems
      .map((place) => this.board.cellAt(Number(place)))
      .filter((at) => at >= 0);
    this.won = result.items;
    this.isGrand = places.includes(this.board.cells.length - 1);
    this.setButtons(false);
    if (this.isOpen) this.present(places, result);
    else this.end();
  }
  /** The grand prize has a light of its own before it is shown. */
  protected arrived() {
    if (!this.isGrand) {
      this.end();
      return;
    }
    shineOn(this.stones.at(-1)!);
    mainTimer.once(GRAND_MS, this, this.end);
  }
  /** Shows the prizes; the board is as the next game finds it. */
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

  // ---- what is seen ----------------------------------------------------------------------------------

  /** Whatever has changed is drawn only when the prizes were shown, as it would give them away. */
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
  /** Lights these places and no others: by the lamp that runs, or as those that were reached. */
  protected light(places: readonly number[], name: 'SelectBox' | 'SelectBox1' = 'SelectBox') {
    for (const [at, stone] of this.stones.entries()) {
      stone.getChildByName(name)!.visible = places.includes(at);
    }
  }
}
