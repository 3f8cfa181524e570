/** The city: other players walking about, and chests on the road. */

import { QueryType } from '#enmu/cmn/QueryType';
import { GetLB } from '#logic/tables/CmnTable';
import { fullName } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give } from '../goods';
import { oneOf } from '../luck';
import { isUp, residentsOf } from '../residents';
import { bodyOf, wornTitle } from './looks';

const NOTHING_THERE = 1;

/** New chests every morning: three wooden ones and a better one. */
const CHESTS = [400007, 400007, 400008];
const BEST = [400009, 400010];

/** Number of people walking about: online players first, then residents. */
const STROLLERS = 5;

const chests = ofPlayer(
  'cityChests',
  {
    /** The chest in each place, 0 once taken. */
    items: [] as number[],
    /** Number of mornings with new chests. */
    days: 0,
  },
  (player, now, before) => {
    // The client removes taken chests itself.
    if (before && now.days !== before.days) player.resend('3.188');
  },
);

const road = (player: Player) => ({
  citybox: chests(player).items.map((itemid) => ({ itemid, itemcount: 1 })),
});

function peopleInCity({ world, id }: Player) {
  const played = world.online.filter((one) => one.id !== id);
  const others = residentsOf(world).filter(isUp);
  return [...played, ...others].slice(0, STROLLERS).map((person) => ({
    name: fullName(person),
    cardId: Number(GetLB('waiguan_cp').find(bodyOf(person))!.cardID),
    titleid: wornTitle(person),
  }));
}

export const feature: Feature = {
  newDay(player) {
    chests(player).items = [...CHESTS, oneOf(BEST)];
    chests(player).days++;
  },

  login(player) {
    chests(player).items = chests(player).items.filter(Boolean);
  },

  atLogin: {
    '2.178': (player) => ({ info: peopleInCity(player) }),
    '3.188': road,
  },

  queries: {
    [QueryType.QT_FunBox_CityGot]: (player, { items }) => {
      const lying = chests(player).items;
      for (const { itemid, itemcount: number } of items) {
        if (!itemid || lying[number - 1] !== itemid) refuse(NOTHING_THERE);
        lying[number - 1] = 0;
        give(player, [[itemid, 1]]);
      }
      return { code: 0, items };
    },
  },
};
