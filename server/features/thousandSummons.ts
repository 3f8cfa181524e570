/**
 * A thousand free summons: players draw ten at a time, keep the three best sets and finally choose
 * one. Those who have paid enough can do it a second time.
 */

import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { itemsIn } from '../goods';
import { needRoom } from '../player/heroes';
import { rechargedBy } from '../player/recharge';
import { isOpen } from '../player/role';
import { addDrawn, tenHeroes } from './summons';

const TEN = 10;
const PLACES = 3;
const TURNS = 2;

/** Error codes. */
const NOT_OPEN = 1;
const TAKEN = 2;
const NONE_LEFT = 3;
const NO_SUCH_PLACE = 4;
const NO_ROOM = 5;
const EMPTY_PLACE = 6;
const NOTHING_NEW = 7;
const NOT_PAID = 8;

const thousand = ofPlayer(
  'thousandSummons',
  {
    kept: [] as number[][],
    /** The latest ten, until they replace a kept set. */
    fresh: [] as number[],
    made: 0,
    turn: 0,
    isTaken: false,
  },
  (player, { kept, fresh, made, turn, isTaken }) => {
    player.send('3.111', {
      threedata: kept.map((datas) => ({ datas })),
      nowtmpdata: { datas: fresh },
      tottime: made,
      gotfinalprize: isTaken,
      jointurn: turn,
    });
  },
);

/** Returns the player's state, or refuses if the summons are locked or finished. */
function running(player: Player) {
  const state = thousand(player);
  if (!isOpen(player, FunctionID.FID_ThousandSummon)) refuse(NOT_OPEN);
  if (state.isTaken) refuse(TAKEN);
  return state;
}

export const feature: Feature = {
  queries: {
    /** The first sets are kept automatically. */
    [QueryType.QT_ThoundAC]: (player) => {
      const state = running(player);
      if (state.made + TEN > GlobalID.getVal(GameValue.thousandSummons)) refuse(NONE_LEFT);
      if (state.turn && rechargedBy(player) < GlobalID.getVal(GameValue.secondThousand))
        refuse(NOT_PAID);
      state.made += TEN;
      state.fresh = tenHeroes(player);
      if (state.kept.length < PLACES) state.kept.push(state.fresh);
      return 0;
    },

    [QueryType.QT_ThoundAC_Replace]: (player, { parm1: place }) => {
      const state = running(player);
      if (!state.fresh.length) refuse(NOTHING_NEW);
      if (!state.kept[place - 1]) refuse(NO_SUCH_PLACE);
      state.kept[place - 1] = state.fresh;
      state.fresh = [];
      return 0;
    },

    [QueryType.QT_ThoundAC_FinalGot]: (player, { parm1: place }) => {
      const state = running(player);
      if (place < 1 || place > PLACES) refuse(NO_SUCH_PLACE);
      const ten = state.kept[place - 1] ?? refuse(EMPTY_PLACE);
      needRoom(player, ten.length, NO_ROOM);
      player.send('28.43', { infos: itemsIn(addDrawn(player, ten)) });
      const turn = state.turn + 1;
      if (turn < TURNS) Object.assign(state, { kept: [], fresh: [], made: 0, turn });
      else Object.assign(state, { kept: [], fresh: [], isTaken: true });
      return 0;
    },
  },
};
