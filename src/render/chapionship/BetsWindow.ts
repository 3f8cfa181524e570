/** Base of the windows that list a player's bets on a championship, newest first. */

import { type Views, view } from '#views';
import type { PlacedBet } from '../runtime/kfgj/KfgjRecCell';
import { BindLSTip } from '../scrollHints';
import { fitRows, SharedWindow } from '../windows/SharedWindow';

const ROW = { each: 208, around: 120, maxHeight: 940 };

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
    fitRows(this.uiView!, { rows: bets.length, ...ROW });
    this.uiView!.listRecord.array = [...bets];
  }
}
