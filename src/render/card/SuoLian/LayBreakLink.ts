/** Asks the player to confirm before an SSS hero's link is broken. */

import { GiftedAct } from '#enmu/cmn/GiftedAct';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { drawPair, drawPrice, type Pair, writeNames } from './pair';

/**
 * Opens on a pair of hero ids, looks up both cards to draw them, and names only the partner in the
 * text. Tapping btnbreak sends the request and closes the window without waiting for an answer.
 */
const WILL_LOSE = 201190;

export class LayBreakLink extends TipsCmn<Views['herolianjie1'], Pair> {
  constructor() {
    super(view('herolianjie1'));
  }

  OpenLay(hero: number, partner: number) {
    this.open([hero, partner]);
  }

  protected override taps(): Taps<'herolianjie1'> {
    return { btnbreak: this.unlink };
  }

  override Draw() {
    const lay = this.uiView!;
    const [, partner] = drawPair(lay, this.m_Data!);
    writeNames(lay.htmldesc, WILL_LOSE, partner);
    drawPrice(lay.boxWish);
  }

  private unlink() {
    // The first id of the pair goes out alone, since a hero's link has a single partner.
    this.send2svr('3.211', { optype: GiftedAct.UNLINK, parm1: this.m_Data![0] });
    this.TurnOff();
  }
}
