/** Details of a ladder opponent: both line-ups, and the challenge. */

import { ATTACK } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { ItemTool } from '#logic/entity/ItemTool';
import type { pbSimpleRankInfoEx } from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { FightWindow } from '../windows/FightWindow';

const LADDER = 19001;
const PLACE = 250311;
const FOR_VICTORY = '14_6';

export class LayKFJJTar extends FightWindow<pbSimpleRankInfoEx> {
  OpenLay(target: pbSimpleRankInfoEx) {
    this.open(target);
  }

  protected shown() {
    const { basemsg, cards } = this.m_Data!;
    const { name, rank, fightscore: power } = basemsg!;
    const seated = cards.flatMap(({ itemid, itemcount }, place) =>
      itemid ? [[place, CardUtils.heroOfOther(itemid, itemcount || undefined)] as const] : [],
    );
    return {
      title: LT(PLACE, [rank + 1]),
      insid: LADDER,
      rewards: ItemTool.Parse2Itm(FOR_VICTORY),
      lineUp: ATTACK,
      foe: { name: playerName(name), power, team: Object.fromEntries(seated) },
    };
  }

  protected fight() {
    GlobalRef.s_KF_Race.challenge(this.m_Data!.basemsg!);
    this.TurnOff();
  }
}
