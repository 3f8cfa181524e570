/** Base of the windows that list a player's bets on a championship, newest first. */

import { type Views, view } from '#views';
import type { PlacedBet } from '../runtime/kfgj/KfgjRecCell';
import { BindLSTip } from '../scrollHints';
import { fitRows } from '../windows/fitRows';
import { SharedWindow } from '../windows/SharedWindow';

export abstract class BetsWindow<Data> extends SharedWindow<
  Views['championshipBets'],
  readonly PlacedBet[],
  Data
> {
  constructor() {
    super(view('championshipBets'));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRecord, this.uiView!.imgArrow);
  }
  protected fill(bets: readonly PlacedBet[]) {
    this.uiView!.listRecord.array = [...bets];
    fitRows(this.uiView!, this.uiView!.listRecord);
  }
}
