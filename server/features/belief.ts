/** Belief: wishes fill a star's bless, more flowers light it, and six stars turn the wheel. */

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
import { Deed, did } from '../deeds';
import { byKind, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, has, itemsIn, take } from '../goods';
import { oneOf } from '../luck';

const Ends = {
  done: 0,
  noSuchKind: 1,
  lacksFlowers: 2,
  lacksLight: 3,
  nothingToTurn: 5,
  isHighest: 7,
  owesTurn: 8,
  notFull: 10,
  isFull: 11,
  tooMany: 12,
} as const;

/** The level of each kind. Wishes change all the time, so what strengthens heroes is kept apart from them. */
export const stars = ofPlayer('beliefStars', { lit: Array<number>(KINDS).fill(0) });

/** The bless of the next star of each kind, and whether the wheel of its last rank was turned: new with each star. */
export const wishes = ofPlayer(
  'beliefWishes',
  { kinds: Array.from({ length: KINDS }, () => ({ bless: 0, gotrand: false })) },
  (player) => player.send('2.149', { data: beliefs(player) }),
);

export const beliefs = (player: Player): Belief[] =>
  wishes(player).kinds.map((kind, at) => ({ ...kind, lev: stars(player).lit[at]! }));

const beliefOf = (player: Player, kind: number) => beliefs(player)[kind] ?? refuse(Ends.noSuchKind);

/** What the next star of a kind takes. */
function next(player: Player, kind: number) {
  const belief = beliefOf(player, kind);
  if (owesTurn(belief)) refuse(Ends.owesTurn);
  if (isHighest(kind, belief.lev)) refuse(Ends.isHighest);
  return { belief, row: beliefRow(kind, belief.lev)! };
}

function wish(player: Player, kind: number, count: number) {
  const { belief, row } = next(player, kind);
  const room = row.TopLimit - belief.bless;
  if (room <= 0) refuse(Ends.isFull);
  if (!Number.isSafeInteger(count) || count < 1 || count > room) refuse(Ends.tooMany);
  pay(player, row.WishItem, Ends.lacksFlowers, count);
  wishes(player).kinds[kind]!.bless += count;
  did(player, Deed.BELIEF, count);
  return { code: Ends.done, parm3: count };
}

/** Who is short of something hears what it is. */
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

      /** Lights a star whose bless is full. */
      1: (player, { selidx: kind }) => {
        const { belief, row } = next(player, kind);
        if (belief.bless < row.TopLimit) refuse(Ends.notFull);
        pay(player, row.LightItem, Ends.lacksLight);
        const lev = belief.lev + 1;
        stars(player).lit[kind] = lev;
        wishes(player).kinds[kind] = { bless: 0, gotrand: false };
        if (!row.LightRwd.includes('|')) give(player, row.LightRwd);
        return { code: Ends.done, parm5: lev, parm6: row.Rank };
      },

      /** Turns the wheel of the rank that is finished; the client shows what it brings. */
      2: (player, { selidx: kind }) => {
        const belief = beliefOf(player, kind);
        if (!owesTurn(belief)) refuse(Ends.nothingToTurn);
        const prizes = itemsIn(wheelOf(kind, beliefRow(kind, belief.lev - 1)!.Rank));
        const { itemid: parm3, itemcount: parm4 } = oneOf(prizes);
        wishes(player).kinds[kind]!.gotrand = true;
        give(player, [[parm3, parm4]]);
        return { code: Ends.done, parm3, parm4 };
      },
    }),
  },
};
