/** Ornaments: each has attributes of its own. Heroes wear up to four, the rest lies in a bag for them alone. */

import { refundOf } from '#logic/entity/ornaments';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbLSEquip, pbLSOp } from '#netData';
import { changesIn } from '../changes';
import { answeredBy, type Feature, ofPlayer, type Player, refuse, resultAs } from '../feature';
import { reward } from '../goods';
import { type Hero, heroOf } from './heroes';

/** Ways to use "3.165", and why it is refused. */
const WEAR = 0;
const TOO_MANY = 1;
const NO_SUCH_ORNAMENT = 4;
const NO_SUCH_HERO = 5;
const PLACE_IS_TAKEN = 7;

/** The one way to use "3.168" that there is so far, and why it is refused. */
const RESOLVE = 6;
const NOT_OPEN = 6;
const WRONG_ORNAMENT = 14;

/** How messages tell of the bag. */
const ALL = 0;
const CHANGED = 1;

/** What a new player finds in his bag, and how far some of it has been strengthened. */
const FIRST_LEVELS = [0, 3, 0, 0, 8, 0, 12];

/** What is 0 or empty isn't kept. */
type Ornament = Pick<pbLSEquip, 'baseid' | 'onlyid'> & Partial<pbLSEquip>;

const ornaments = ofPlayer(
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

function rowOf({ baseid }: { baseid: number }) {
  return GetLB('lingshi_cp').getDetail(baseid)!;
}

/** Takes ornaments out of the bag; refuses the request with this code if one isn't there. */
function takeOut(player: Player, ids: readonly number[], code: number): Ornament[] {
  const owned = ornaments(player);
  const taken = owned.bag.filter(({ onlyid }) => ids.includes(onlyid));
  if (!ids.length || taken.length !== ids.length) refuse(code);
  owned.bag = owned.bag.filter((one) => !taken.includes(one));
  return taken;
}

function putOn(player: Player, hero: Hero, ids: readonly number[]) {
  const added = takeOut(player, ids, NO_SUCH_ORNAMENT);
  const places = added.map((one) => rowOf(one).pos);
  if (new Set(places).size < places.length) refuse(PLACE_IS_TAKEN);
  const worn = (hero.lsitms ?? []) as Ornament[];
  const replaced = worn.filter((one) => places.includes(rowOf(one).pos));
  ornaments(player).bag.push(...replaced);
  hero.lsitms = [...worn.filter((one) => !replaced.includes(one)), ...added] as pbLSEquip[];
}

function takeOff(player: Player, hero: Hero, ids: readonly number[]) {
  const worn = (hero.lsitms ?? []) as Ornament[];
  const taken = worn.filter(({ onlyid }) => ids.includes(onlyid));
  if (!ids.length || taken.length !== ids.length) refuse(NO_SUCH_ORNAMENT);
  hero.lsitms = worn.filter((one) => !taken.includes(one)) as pbLSEquip[];
  ornaments(player).bag.push(...taken);
}

function resolve(player: Player, query: pbLSOp) {
  if (query.optype !== RESOLVE) refuse(NOT_OPEN);
  reward(player, refundOf(takeOut(player, query.fjitms, WRONG_ORNAMENT)));
  return { query };
}

export const feature: Feature = {
  newPlayer(player) {
    const owned = ornaments(player);
    for (const [at, { id, pos, score }] of CmnTable.GetLBList('lingshi_cp').entries()) {
      const level = FIRST_LEVELS[at % FIRST_LEVELS.length]!;
      const attr = { baseattr: { attrtype: [2, 1, 4, 3][pos]!, attrvalue: score }, exattrs: [] };
      const levels = level ? { intenlv: level, MaxIntenLv: level } : {};
      owned.bag.push({ baseid: id, onlyid: ++owned.lastId, attr, ...levels });
    }
  },

  losesHero(player, id) {
    const hero = heroOf(player, id)!;
    ornaments(player).bag.push(...(hero.lsitms ?? []));
    hero.lsitms = [];
  },

  requests: {
    /** Puts ornaments on and takes them off. */
    '3.165': resultAs('3.166', (player, { optype, cardonlyid, itms }) => {
      const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
      const ids = itms.map(({ itemid }) => itemid);
      if (ids.length > 4) refuse(TOO_MANY);
      if (optype === WEAR) putOn(player, hero, ids);
      else takeOff(player, hero, ids);
      return 0;
    }),

    '3.168': answeredBy('3.169', (thecode, query) => ({ query, thecode }), resolve),
  },
};
