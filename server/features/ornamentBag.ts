/** The player's ornaments: those that nobody wears lie in a bag for them alone. New ones are made here. */

import { randomInt } from 'node:crypto';
import { Kind, MAX_EXTRA, ornamentRow, valuesOf } from '#logic/entity/ornaments';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbLSEquip } from '#netData';
import { type Feature, ofPlayer, type Player } from '../feature';
import { oneOf } from '../luck';
import { changesIn } from '../singles';

/** What is 0 or empty isn't kept. */
export type Ornament = Pick<pbLSEquip, 'baseid' | 'onlyid'> & Partial<pbLSEquip>;
export type Attribute = { attrtype: number; attrvalue: number };

/** How messages tell of the bag. */
const ALL = 0;
const CHANGED = 1;

/** The base attribute in each place: attack, life, speed, defence. */
const BASES = [2, 1, 4, 3];
/** Ornaments of few stars have one or two further attributes, better ones two to four. */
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

/** New further attributes, each of another kind; those that are held keep their places. */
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
