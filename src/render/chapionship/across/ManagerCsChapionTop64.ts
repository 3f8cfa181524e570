/** Brackets of the cross-server championship: the last 64 in eight groups, and the final eight. */

import { KFGuanJunOpType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stReturnCrsChampionGroupInfo } from '#netData';
import { type Views, view } from '#views';
import { BracketWindow } from '../BracketWindow';
import type { ShownMatch } from '../matches';
import { groupMatches } from './acrossMatches';
import { LayKFGuanJunDuiZhen } from './LayKFGuanJunDuiZhen';

const Stage = { of64: 2, of8: 3 } as const;
/**
 * Stage and group together, because group 1 exists in both stages: "2.1" is the first group of 64,
 * "3.1" the final eight.
 */
const keyOf = (stage: number, group: number) => `${stage}.${group}`;

export class ManagerCsChapionTop64 extends BracketWindow<Views['kuafuguanjunsai5']> {
  private readonly groups = new Map<string, ShownMatch[]>();

  constructor() {
    super(view('kuafuguanjunsai5'));
  }
  protected override takes(): Takes {
    return { '31.94': this.came };
  }
  /**
   * Stored under the stage and group named in the message, so a late answer for a group the player
   * has already left can't replace the one on display.
   */
  private came({ stage, group, infos }: stReturnCrsChampionGroupInfo) {
    this.groups.set(keyOf(stage, group), groupMatches(infos, stage));
    this.Draw();
  }

  protected load(isFinal: boolean, group: number) {
    const stage = isFinal ? Stage.of8 : Stage.of64;
    // The window counts groups from 0, the server from 1: group 7 is requested as 8 and found
    // under "2.8".
    GlobalRef.s_KF_Chapion.ask(KFGuanJunOpType.OpGroup, isFinal ? 1 : group + 1, stage);
  }
  protected shown(isFinal: boolean, group: number) {
    const key = isFinal ? keyOf(Stage.of8, 1) : keyOf(Stage.of64, group + 1);
    // Empty until the answer to load() has arrived; came() then draws again.
    return { matches: this.groups.get(key) ?? [] };
  }
  protected showMatch({ id }: ShownMatch) {
    LayKFGuanJunDuiZhen.getMe().openMatch(id);
  }
}
