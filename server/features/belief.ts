/**
 * Belief: flowers fill up a star's blessing, more of them light the star, and every six stars the
 * wheel can be turned.
 */

import { FunctionID } from '#enmu/FunctionID';
import {
  type Belief,
  beliefAttrs,
  beliefRow,
  FLOWER,
  isHighest,
  KINDS,
  owesTurn,
  wheelOf,
} from '#logic/entity/belief';
import { Deed, did, runsOut } from '../deeds';
import { byKind, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, has, itemsIn, take } from '../goods';
import { oneOf } from '../luck';

const ResultCode = {
  done: 0,
  noSuchKind: 1,
  lacksFlowers: 2,
  lacksLight: 3,
  nothingToTurn: 5,
  isHighest: 7,
  owesTurn: 8,
  notFull: 13,
  isFull: 11,
  tooMany: 12,
} as const;

/**
 * Level of each kind. Wishes change often, so they are stored separately from what strengthens
 * heroes.
 */
export const stars = ofPlayer('beliefStars', { lit: Array<number>(KINDS).fill(0) });

/**
 * The blessing of each kind's next star, and whether the wheel of its last rank was turned. Both
 * reset with each star.
 */
export const wishes = ofPlayer(
  'beliefWishes',
  { kinds: Array.from({ length: KINDS }, () => ({ bless: 0, gotrand: false })) },
  (player) => player.send('2.149', { data: beliefs(player) }),
);

export const beliefs = (player: Player): Belief[] =>
  wishes(player).kinds.map((kind, at) => ({ ...kind, lev: stars(player).lit[at]! }));

runsOut([Deed.BELIEF], (player) => stars(player).lit.every((lev, kind) => isHighest(kind, lev)));

const beliefOf = (player: Player, kind: number) =>
  beliefs(player)[kind] ?? refuse(ResultCode.noSuchKind);

/** The requirements of a kind's next star. */
function next(player: Player, kind: number) {
  const belief = beliefOf(player, kind);
  if (owesTurn(belief)) refuse(ResultCode.owesTurn);
  if (isHighest(kind, belief.lev)) refuse(ResultCode.isHighest);
  return { belief, row: beliefRow(kind, belief.lev)! };
}

function wish(player: Player, kind: number, count: number) {
  const { belief, row } = next(player, kind);
  const room = row.TopLimit - belief.bless;
  if (room <= 0) refuse(ResultCode.isFull);
  if (!Number.isSafeInteger(count) || count < 1 || count > room) refuse(ResultCode.tooMany);
  pay(player, row.WishItem, ResultCode.lacksFlowers, count);
  wishes(player).kinds[kind]!.bless += count;
  did(player, Deed.BELIEF, count);
  return { code: ResultCode.done, parm3: count };
}

/** Takes the price. A refusal names the missing item. */
function pay(player: Player, cost: string, code: number, times = 1) {
  const [{ itemid, itemcount }] = itemsIn(cost) as [{ itemid: number; itemcount: number }];
  if (!has(player, [[itemid, itemcount * times]])) refuse(code, { parm2: itemid });
  take(player, [[itemid, itemcount * times]], code);
}

export const feature: Feature = {
  opensWith: FunctionID.FID_XinYang,

  grown: (player) => ({ gains: beliefAttrs(stars(player).lit) }),
  shows: (player) => ({ xydata: { data: stars(player).lit.map((lev) => ({ lev })) } }),
  newTester: (player) => give(player, [[FLOWER, 200]]),

  requests: {
    '2.150': byKind('optype', {
      0: (player, { selidx: kind }) => wish(player, kind, 1),
      3: (player, { selidx: kind, usenum }) => wish(player, kind, usenum),

      /** Lights a star whose blessing is full. */
      1: (player, { selidx: kind }) => {
        const { belief, row } = next(player, kind);
        if (belief.bless < row.TopLimit) refuse(ResultCode.notFull);
        pay(player, row.LightItem, ResultCode.lacksLight);
        const lev = belief.lev + 1;
        stars(player).lit[kind] = lev;
        wishes(player).kinds[kind] = { bless: 0, gotrand: false };
        did(player, Deed.BELIEF);
        if (!row.LightRwd.includes('|')) give(player, row.LightRwd);
        return { code: ResultCode.done, parm5: lev, parm6: row.Rank };
      },

      /** Turns the wheel of a completed rank. The client shows the prize. */
      2: (player, { selidx: kind }) => {
        const belief = beliefOf(player, kind);
        if (!owesTurn(belief)) refuse(ResultCode.nothingToTurn);
        const prizes = itemsIn(wheelOf(kind, beliefRow(kind, belief.lev - 1)!.Rank));
        const { itemid: parm3, itemcount: parm4 } = oneOf(prizes);
        wishes(player).kinds[kind]!.gotrand = true;
        give(player, [[parm3, parm4]]);
        return { code: ResultCode.done, parm3, parm4 };
      },
    }),
  },
};
