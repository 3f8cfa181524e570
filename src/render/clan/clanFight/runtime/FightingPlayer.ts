/** One side of a fight at an island. */

import { Box } from '#engine';
import { ClanJobKind } from '#enmu/clan';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Warrior } from '../War';

const Text = { energy: 200991, might: 200992 } as const;

export class FightingPlayer extends Box {
  protected override showData(one: Warrior | null) {
    if (!one) return;
    this.fillChildren({
      head: { dataSource: { id: one.onlyid, headId: one.headid } },
      name: playerName(one.name),
      title: ClanJobKind.GetNameByClanJob(one.clanpower),
      cp: LT(Text.might, [StrUtils.ToPower(one.fightscore)]),
      jingLi: LT(Text.energy, [one.spvalue]),
    });
  }
}
