/** The towers: he climbs as far as he comes, sweeps the highest floor, and takes what the targets bring. */

import { tower } from '../../server/features/towers/trial';
import { type Regular, repeat } from './Regular';

/** What "16.24" is asked for, and how its fights are settled. */
const Trial = { fight: 1, sweep: 4, target: 5 } as const;
const TRIAL_FIGHT = 4;

export function trialTower(regular: Regular) {
  const { player } = regular;
  repeat(() => {
    const { floor } = tower(player);
    regular.ask('16.24', { querytype: Trial.fight, parm1: floor + 1 });
    regular.ask('7.12', { fighttype: TRIAL_FIGHT });
    return tower(player).floor > floor;
  });
  repeat(() => regular.ask('16.24', { querytype: Trial.sweep, parm1: tower(player).floor }));
  repeat(() => regular.ask('16.24', { querytype: Trial.target }));
}
