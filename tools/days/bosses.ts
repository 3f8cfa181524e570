/** The bosses whom he fights alone: he tries the next one, and sweeps the last that he has beaten. */

import { InsMapType } from '#enmu/InsMapType';
import { OwnBoss } from '#logic/entity/bosses';
import { ownBosses as met } from '../../server/features/bosses/own';
import { type Regular, repeat } from './Regular';

const Asked = { fight: 0, sweep: 1 } as const;

export function ownBosses(regular: Regular) {
  const beaten = () => met(regular.player).log.filter(({ isdone }) => isdone).length;
  const ask = (opttype: number, bossindex: number) =>
    regular.ask('28.47', { opttype, bossindex, bosstype: OwnBoss.PERSONAL });
  repeat(() => {
    const before = beaten();
    if (!ask(Asked.fight, before + 1)) return false;
    regular.ask('7.12', { fighttype: InsMapType.IMT_BossGeren });
    return beaten() > before;
  });
  repeat(() => ask(Asked.sweep, beaten()));
}
