/** One side of a fight at an island. */

import { Box } from '#engine';
import { ClanJobKind } from '#enmu/clan';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Warrior } from '../War';

/**
 * Texts with a gap: LT receives the number to insert as its list of arguments.
 */
const Text = { energy: 200991, might: 200992 } as const;

export class FightingPlayer extends Box {
  protected override showData(warrior: Warrior | null) {
    // Null leaves the last warrior's details in place, as nothing is cleared here.
    if (!warrior) return;
    this.fillChildren({
      head: { dataSource: { id: warrior.onlyid, headId: warrior.headid } },
      name: playerName(warrior.name),
      title: ClanJobKind.GetNameByClanJob(warrior.clanpower),
      cp: LT(Text.might, [StrUtils.ToPower(warrior.fightscore)]),
      jingLi: LT(Text.energy, [warrior.spvalue]),
    });
  }
}
