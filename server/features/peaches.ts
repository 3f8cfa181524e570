/**
 * The orchard: the five peaches of each tree are won one after another, a few each day. Every
 * complete tree brings a gift once.
 */

import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbQueryFightPeach, pbQueryPantaoStepPrize } from '#netData';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward } from '../goods';
import { settles, startFight } from '../player/fights';

const UNKNOWN_PEACH = 2;
const TREE_BEFORE = 3;
const PEACH_BEFORE = 4;
const STILL_FIGHTING = 5;
const IS_PICKED = 6;
const ENOUGH_TODAY = 11;

const GIFT_BEFORE = 1;
const IS_TAKEN = 3;
const TREE_ISNT_DONE = 4;
const UNKNOWN_GIFT = 11;

export const peaches = ofPlayer(
  'peaches',
  /**
   * The current tree, the number of peaches picked from it and picked today, and the last gift
   * claimed.
   */
  { tree: 1, picked: 0, today: 0, gifts: 0 },
  (player, { tree, picked, today, gifts }) =>
    player.send('7.26', {
      treeindex: tree,
      peachindex: picked,
      daygotpeachcount: today,
      stepprizeindex: gifts,
      hightreelev: wholeTrees(player),
    }),
);

const peachesOf = (tree: number) =>
  CmnTable.GetLBList('pantao_cp').filter(({ treeIndex }) => treeIndex === tree);

/** Number of complete trees. The last tree stays the current one when it is complete. */
function wholeTrees(player: Player): number {
  const { tree, picked } = peaches(player);
  return picked === peachesOf(tree).length ? tree : tree - 1;
}
/** Moves on from a complete tree, if there is another one. */
function goOn(player: Player) {
  const state = peaches(player);
  if (wholeTrees(player) < state.tree || !peachesOf(state.tree + 1).length) return;
  Object.assign(state, { tree: state.tree + 1, picked: 0 });
}
const isEnough = (player: Player) =>
  peaches(player).today >= GlobalID.getVal(GameValue.peachesADay);

function fight(player: Player, { treeindex, peachindex }: pbQueryFightPeach): undefined {
  const { tree, picked } = peaches(player);
  const row = peachesOf(treeindex).find(({ order }) => order === peachindex);
  if (!row) refuse(UNKNOWN_PEACH);
  if (treeindex > tree) refuse(TREE_BEFORE);
  if (treeindex < tree || peachindex <= picked) refuse(IS_PICKED);
  if (peachindex > picked + 1) refuse(PEACH_BEFORE);
  if (isEnough(player)) refuse(ENOUGH_TODAY);
  startFight(player, row.insId, {
    busy: STILL_FIGHTING,
    data: { peach: row.index, day: player.world.today },
  });
}

settles(InsMapType.IMT_Baozi, (player, { win, data: { peach, day } }) => {
  const state = peaches(player);
  const row = GetLB('pantao_cp').find(peach);
  // A tester's fight, or the peach was picked in the meantime.
  if (!win || !row || row.treeIndex !== state.tree || row.order !== state.picked + 1) return '';
  state.picked++;
  // A fight that began yesterday takes none of today's peaches.
  if (day === player.world.today) state.today++;
  goOn(player);
  did(player, Deed.PEACH);
  return row.rwd;
});

function takeGift(player: Player, { index }: pbQueryPantaoStepPrize) {
  const state = peaches(player);
  const row = GetLB('pantaojieduan_cp').find(index) ?? refuse(UNKNOWN_GIFT);
  if (index <= state.gifts) refuse(IS_TAKEN);
  if (row.treeIndex > wholeTrees(player)) refuse(TREE_ISNT_DONE);
  if (index > state.gifts + 1) refuse(GIFT_BEFORE);
  state.gifts = index;
  reward(player, row.rwd);
  return { thecode: 0 };
}

export const feature: Feature = {
  opensWith: FunctionID.PEACH,
  /** More trees may have been planted since the player had picked everything. */
  login: goOn,
  newDay(player) {
    peaches(player).today = 0;
  },
  requests: {
    '7.24': answeredBy('7.25', 'thecode', fight),
    '7.27': answeredBy('7.28', 'thecode', takeGift),
  },
};
