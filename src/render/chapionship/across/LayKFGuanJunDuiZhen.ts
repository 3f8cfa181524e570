/** A match of the championship across cities: the player's own, or one that he has tapped among all. */

import type { stReturnCrsChampionBattleCell } from '#netData';
import type { ShownMatch } from '../matches';
import { AcrossMatchPage } from './AcrossMatchPage';
import { briefedMatch } from './acrossMatches';

export class LayKFGuanJunDuiZhen extends AcrossMatchPage {
  private shown: stReturnCrsChampionBattleCell | undefined;

  Desc(shown: stReturnCrsChampionBattleCell) {
    this.shown = shown;
    if (this.isOpen) this.DrawUI();
    else this.TurnOn();
  }
  override Closed() {
    super.Closed();
    this.shown = undefined;
  }

  protected get briefing() {
    return this.shown?.briefinginfo ?? undefined;
  }
  protected match(): ShownMatch | undefined {
    return this.briefing && briefedMatch(this.briefing, this.shown!.winside);
  }
}
