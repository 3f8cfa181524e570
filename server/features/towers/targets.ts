/** Some floors of a tower are targets, whose gifts are taken one after the other. */

import { GetLB } from '#logic/tables/CmnTable';
import { type Player, refuse } from '../../feature';
import { itemsIn, reward } from '../../goods';

const ALL_TAKEN = 1;
const TOO_LOW = 2;

export function takeTarget(
  player: Player,
  tower: { floor: number; targets: number },
  table: 'towertarget_cp' | 'shiliantaHtarget_cp',
) {
  const row = GetLB(table).find(tower.targets + 1) ?? refuse(ALL_TAKEN);
  if (tower.floor < row.recommandFloor) refuse(TOO_LOW);
  tower.targets++;
  reward(player, row.rwd);
  return { prizeitems: itemsIn(row.rwd), theindex: tower.targets };
}
