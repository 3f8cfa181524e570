/** A match of the cross-server championship: the player's own or one selected in the bracket. */

import { KFGuanJunOpType } from '#enmu/type';
import type { stReturnCrsChampionBattleCell } from '#netData';
import type { ShownMatch } from '../matches';
import { AcrossMatchPage } from './AcrossMatchPage';
import { briefedMatch } from './acrossMatches';

export class LayKFGuanJunDuiZhen extends AcrossMatchPage {
  private shown: stReturnCrsChampionBattleCell | undefined;

  /** Opens a match when it is loaded; without an id, the player's own. */
  openMatch(id?: number) {
    this.send2svr('31.95', queryFor(id), this.Desc);
  }
  Desc(shown: stReturnCrsChampionBattleCell) {
    this.shown = shown;
    if (this.isOpen) this.DrawUI();
    else this.TurnOn();
  }
  /** Updates the page. A page with the player's own match moves on to his next one. */
  renew() {
    const match = this.isOpen && this.match();
    if (!match) return;
    this.DrawUI();
    const isOwn = match.sides.some((side) => side?.isMe);
    const query = queryFor(isOwn ? undefined : match.id);
    this.send2svr('31.95', query, (shown) => this.isOpen && this.Desc(shown));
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

const queryFor = (id?: number) =>
  id
    ? ({ nType: KFGuanJunOpType.OPDetail, nParm1: id } as const)
    : ({ nType: KFGuanJunOpType.OpRace } as const);
