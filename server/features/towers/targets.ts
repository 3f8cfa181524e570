/** Targets: certain floors of a tower bring gifts, which are claimed in order. */

import { GetLB } from '#logic/tables/CmnTable';
import { type Player, refuse } from '../../feature';
import { give, itemsIn } from '../../goods';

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
  return { prizeitems: itemsIn(give(player, row.rwd)), theindex: tower.targets };
}
