/** Details of a ladder opponent: both line-ups, the opponent's lord, and the challenge. */

import { ATTACK } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbSimpleRankInfoEx } from '#netData';
import { playerName } from '#utils/playerName';
import { type Views, view } from '#views';
import { LordRow } from '../people/LordRow';
import { FightWindow } from '../windows/FightWindow';

/**
 * Passed to the window as `insid` in shown().
 */
const LADDER = 19001;
const FOR_VICTORY = '14_6';

export class LayKFJJTar extends FightWindow<pbSimpleRankInfoEx, Views['ladderTarget']> {
  private lord: LordRow | undefined;

  constructor() {
    super(view('ladderTarget'));
  }
  OpenLay(target: pbSimpleRankInfoEx) {
    this.open(target);
  }

  override InitLay() {
    // uiView exists by now, so the lord row can be built on it. Draw then uses `lord` unchecked.
    super.InitLay();
    this.lord = new LordRow(this.uiView!);
  }
  override Draw() {
    super.Draw();
    this.lord!.draw(this.m_Data!.lordinfo ?? undefined);
  }

  protected shown() {
    const { basemsg, cards } = this.m_Data!;
    const { name, rank, fightscore: power } = basemsg!;
    // Empty places have no itemid and are dropped, but the others keep their index as key: with
    // heroes at 0 and 2, the team is `{ 0: …, 2: … }`, so gaps in the line-up survive.
    const seated = cards.flatMap(({ itemid, itemcount }, place) =>
      itemid ? [[place, CardUtils.heroOfOther(itemid, itemcount || undefined)] as const] : [],
    );
    return {
      title: `第${rank + 1}名`,
      insid: LADDER,
      rewards: thingsOf(FOR_VICTORY),
      lineUp: ATTACK,
      foe: { name: playerName(name), power, team: Object.fromEntries(seated) },
    };
  }

  protected fight() {
    // The window closes without waiting for the server. The outcome reaches the manager as
    // "31.23".
    GlobalRef.s_KF_Race.challenge(this.m_Data!.basemsg!);
    this.TurnOff();
  }
}
