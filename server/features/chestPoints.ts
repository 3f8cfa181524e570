/** Points for opening chests, and the gifts that they unlock one after the other. */

import { QueryType } from '#enmu/cmn/QueryType';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give } from '../goods';

/** Error codes of opening chests. */
export const ChestCode = { closed: 1, noSuchChest: 2, tooFew: 3, tooMany: 4, points: 5 } as const;

export const score = ofPlayer('chestPoints', { points: 0, taken: 0 }, (player) => {
  // Road chests in the city travel under the same number, so a change in points resends those as
  // well.
  player.resend('3.188');
});

export function countChests(player: Player, item: number, count: number) {
  // Items without a row here earn nothing, so callers may pass any item.
  const [kind] = GetLB('baoxiang_cp').where({ item });
  if (kind) score(player).points += kind.score * count;
}

export const feature: Feature = {
  atLogin: {
    '3.188': (player) => ({ gotindex: score(player).taken, point: score(player).points }),
  },

  queries: {
    [QueryType.QT_FUNBOX_POINTPRIZE]: (player) => {
      const own = score(player);
      // The number of gifts taken doubles as the index of the next one. Points aren't spent: with
      // 50 points and thresholds of 20 and 40, two requests succeed and a third needs the next
      // threshold.
      const next = CmnTable.GetLBList('baoxiangjifen_cp')[own.taken];
      if (!next || own.points < next.score) refuse(ChestCode.points);
      give(player, [[next.item, 1]]);
      own.taken++;
      return 0;
    },
  },
};
