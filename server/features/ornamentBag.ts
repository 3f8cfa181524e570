/** The bag for ornaments that no hero wears, and the creation of new ones. */

import { randomInt } from 'node:crypto';
import { Kind, MAX_EXTRA, ornamentRow, valuesOf } from '#logic/entity/ornaments';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbLSEquip } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';
import { oneOf } from '../luck';
import { changesIn } from '../singles';

/** Fields that are 0 or empty are omitted. */
export type Ornament = Pick<pbLSEquip, 'baseid' | 'onlyid'> & Partial<pbLSEquip>;
export type Attribute = { attrtype: number; attrvalue: number };

/** Types of "3.158". */
const ALL = 0;
const CHANGED = 1;

/** Base attribute by slot: attack, life, speed, defence. */
const BASES = [2, 1, 4, 3];
/** Up to this many stars, ornaments have one or two further attributes; above, two to four. */
const FEW_STARS = 2;

export const ornaments = ofPlayer(
  'ornaments',
  { bag: [] as Ornament[], lastId: 0 },
  (player, { bag }, before) => {
    if (!before) {
      player.send('3.158', { optype: ALL, itms: bag });
      return;
    }
    const { changed, gone } = changesIn(bag, before.bag, ({ onlyid }) => onlyid);
    if (changed.length) player.send('3.158', { optype: CHANGED, itms: changed });
    if (gone.length) player.send('3.167', { oids: gone.map(({ onlyid }) => onlyid) });
  },
);

export function rowOf({ baseid }: { baseid: number }): Row<'lingshi_cp'> {
  return ornamentRow(baseid)!;
}

export function addOrnament(player: Player, baseid: number): Ornament {
  const owned = ornaments(player);
  const { pos, star } = rowOf({ baseid });
  const attrtype = BASES[pos]!;
  const baseattr = { attrtype, attrvalue: valuesOf(star, Kind.base, attrtype)[0]![0]! };
  const attr = { baseattr, exattrs: drawFurther(star) };
  const made = { baseid, onlyid: ++owned.lastId, attr };
  owned.bag.push(made);
  return made;
}

/** Draws further attributes of different types. Held ones keep their places. */
export function drawFurther(star: number, old: readonly Attribute[] = [], held: number[] = []) {
  const [fewest, most] = star > FEW_STARS ? [2, MAX_EXTRA] : [1, 2];
  const count = Math.max(randomInt(fewest, most + 1), ...held.map((at) => at + 1));
  const kept = held.map((at) => old[at]!.attrtype);
  const further = { order: star, xltype: Kind.further };
  const all = GetLB('xilianshuxing_cp').where(further);
  const kinds = all.filter(({ attrtype }) => !kept.includes(attrtype));
  return Array.from({ length: count }, (_, at): Attribute => {
    if (held.includes(at)) return old[at]!;
    const [{ attrtype, prob }] = kinds.splice(randomInt(kinds.length), 1) as [(typeof kinds)[0]];
    return { attrtype, attrvalue: oneOf(prob, ([, shares]) => shares)[0]! };
  });
}

export const feature: Feature = {
  keeps: {
    includes: (item) => !!ornamentRow(item),
    add(player, item, count) {
      for (let i = 0; i < count; i++) addOrnament(player, item);
    },
  },
};
