/** Bosses: fights and sweeps of personal bosses, and attacks on the highest shared one. */

import { InsMapType } from '#enmu/InsMapType';
import { BossForAll, OwnBoss, OwnBossAsk } from '#logic/entity/bosses';
import { bossesForAll as standing } from '../../server/features/bosses/forAll';
import { ownBosses as met } from '../../server/features/bosses/own';
import { type Regular, repeat } from './Regular';

const FIGHT_WITH_OTHERS = 1;

export function ownBosses(regular: Regular) {
  // Counted from the server's log on each call, so it includes the fight just finished.
  const beaten = () => met(regular.player).log.filter(({ isdone }) => isdone).length;
  const ask = (opttype: number, bossindex: number) =>
    regular.ask('28.47', { opttype, bossindex, bosstype: OwnBoss.PERSONAL });
  repeat(() => {
    const before = beaten();
    // Personal bosses are fought in order, from index 1: after three victories he asks for boss 4.
    if (!ask(OwnBossAsk.fight, before + 1)) return false;
    regular.ask('7.12', { fighttype: InsMapType.IMT_BossGeren });
    // A lost fight ends the series. Otherwise he would try the same boss again, up to the limit of
    // `repeat`.
    return beaten() > before;
  });
  // Sweeps the last boss beaten until that is refused.
  repeat(() => ask(OwnBossAsk.sweep, beaten()));
}

export function bossesForAll(regular: Regular) {
  const { all } = standing(regular.world);
  // Reverses a copy, as the list belongs to the world and others read it, too. The lower bosses
  // get their turn after the highest.
  for (const { type: bosstype, index: bossindex } of [...all].reverse()) {
    const fighttype =
      bosstype === BossForAll.MANY ? InsMapType.IMT_DuoRenBoss : InsMapType.IMT_WordBoss;
    // Ends as soon as either the attack or the fight after it is refused.
    repeat(
      () =>
        regular.ask('28.30', { opttype: FIGHT_WITH_OTHERS, bosstype, bossindex }) &&
        regular.ask('7.12', { fighttype }),
    );
  }
}
