/** Rolls heroes back to the stars they were born with, and refunds what the others have cost. */

import { FunctionID } from '#enmu/FunctionID';
import { LimitHuiTuiDef } from '#enmu/hddef';
import {
  familyOfWeek,
  freeTimes,
  lastDay,
  type Rollback,
  rollbackOf,
} from '#logic/entity/rollback';
import { monthOf } from '../calendar';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, itemsIn, take } from '../goods';
import { type Codes, mayGo } from '../material';
import { addHero, familyOf, type Hero, heroOf, needRoom } from '../player/heroes';
import { daysHere, isOpen } from '../player/role';

const DONE = 0;
const OTHER = 1;
const NO_SUCH_HERO = 2;
const LACKS_ITEMS = 5;
const WRONG_STAR = 10;
const NO_ROOM = 12;
const LOCKED = 14;
const IS_OVER = 15;
const NOT_ELIGIBLE = 20;

/** Error codes for heroes that can't be rolled back. */
const codes: Codes = {
  missing: NO_SUCH_HERO,
  leads: NOT_ELIGIBLE,
  inUse: OTHER,
  fights: 4,
  locked: 8,
  resonates: 9,
  serves: 16,
  isServed: 16,
  hasStandIn: 23,
  enshrined: 25,
  linked: 26,
};

const used = ofPlayer(
  'rollbacks',
  {
    /** Free rollbacks used: limited ones in total, plain ones this month. */
    limited: 0,
    free: 0,
    /** All plain ones of this month. */
    times: 0,
    month: '',
  },
  // Everything else is part of the results.
  (player, { month }, before) => {
    if (before && before.month !== month) player.resend('2.12');
  },
);

function usedNow(player: Player) {
  const own = used(player);
  const month = monthOf(player.world.today);
  if (own.month !== month) Object.assign(own, { month, free: 0, times: 0 });
  return own;
}

const isOfWeek = (player: Player, hero: Hero) => familyOf(hero) === familyOfWeek(player.world.now);

/**
 * Uses a free rollback if there is one left, or takes the price. The week's family costs nothing
 * and isn't counted, whichever type of rollback the player has chosen.
 */
function pay(player: Player, hero: Hero, type: number, { price }: Rollback) {
  if (isOfWeek(player, hero)) return;
  const own = usedNow(player);
  const kind = type === LimitHuiTuiDef.LHTD_LIMIT ? 'limited' : 'free';
  if (own[kind] < freeTimes(type)) own[kind]++;
  else take(player, price, LACKS_ITEMS);
  if (kind === 'free') own.times++;
}

/** Returns the rollback for a hero, or refuses. */
function checkRollback(player: Player, hero: Hero, type: number): Rollback {
  if (!isOpen(player, FunctionID.FID_Huitui)) refuse(LOCKED);
  if (!Object.values<number>(LimitHuiTuiDef).includes(type)) refuse(OTHER);
  const isLimited = type === LimitHuiTuiDef.LHTD_LIMIT;
  if (isLimited && daysHere(player) >= lastDay()) refuse(IS_OVER);
  if (type === LimitHuiTuiDef.LHTD_ZhuanShu && !isOfWeek(player, hero)) refuse(NOT_ELIGIBLE);
  mayGo(player, hero.cardonlyid, codes);
  const back = rollbackOf(hero, type) ?? refuse(WRONG_STAR);
  needRoom(player, back.copies, NO_ROOM);
  return back;
}

function rollBack(player: Player, hero: Hero, back: Rollback) {
  Object.assign(hero, { cardid: back.template, insqua: back.grade, task: 0 });
  Object.assign(hero, { immortskillid: 0, immortskilllev: 0 });
  if (back.losesTalents) Object.assign(hero, { vtalentid: [], ntalentunlocklev: 0 });
  for (let i = 0; i < back.copies; i++) addHero(player, back.template);
  give(player, back.goods);
}

export const feature: Feature = {
  atLogin: {
    '2.12': (player) => {
      const { limited, free, times } = usedNow(player);
      return { rollbackfreecount: free, rollbackfreecountxs: limited, monthbacktime: times };
    },
  },

  newDay: usedNow,

  requests: {
    '3.130'(player, { cardonlyid, rollbacktype: type }) {
      const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
      const back = checkRollback(player, hero, type);
      pay(player, hero, type, back);
      rollBack(player, hero, back);

      // Heroes are listed by their templates.
      const items = itemsIn(back.goods);
      if (back.copies) items.unshift({ itemid: back.template, itemcount: back.copies });
      const own = usedNow(player);
      return {
        code: DONE,
        parm1: back.template,
        parm2: hero.lev,
        parm4: own.free,
        parm5: own.limited,
        parm6: own.times,
        deleteitems: items.map(({ itemid }) => itemid),
        erritems: items.map(({ itemcount }) => itemcount),
      };
    },
  },
};
