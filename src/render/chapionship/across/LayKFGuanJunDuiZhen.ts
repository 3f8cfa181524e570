/** A match of the championship across cities: the player's own, or one that he has tapped among all. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stReturnCrsChampionBattleCell } from '#netData';
import type { ShownMatch } from '../matches';
import { AcrossMatchPage } from './AcrossMatchPage';
import { briefedMatch } from './acrossMatches';

export class LayKFGuanJunDuiZhen extends AcrossMatchPage {
  private shown: stReturnCrsChampionBattleCell | undefined;

  /** What the server says of it opens it, if the player has asked. */
  Desc(shown: stReturnCrsChampionBattleCell, opens: boolean) {
    if (!this.isOpen && !opens) return;
    this.shown = shown;
    if (this.isOpen) this.DrawUI();
    else this.TurnOn();
  }
  /** Whoever looks at his own match goes on to his next one. */
  renew() {
    const match = this.isOpen && this.match();
    if (!match) return;
    this.DrawUI();
    const isOwn = match.sides.some((side) => side?.isMe);
    GlobalRef.s_KF_Chapion.askForMatch(isOwn ? undefined : match.id);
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
