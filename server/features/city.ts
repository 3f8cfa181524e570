/** What the player meets in the city: other players who walk about, chests on the road, and the hero of the season. */

import { QueryType } from '#enmu/cmn/QueryType';
import { fullName } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse, resultAs } from '../feature';
import { give } from '../goods';
import { heroes } from './heroes';

/** The code of the results. */
const TAKEN = '3.141';
const NOTHING_THERE = 1;

/** Lying about every morning: chests of wood, and now and then a better one. */
const CHESTS = [400007, 400007, 400007, 400007, 400008, 400008, 400009];
const BEST = [400010, 400011];

/** So many others walk about; where too few are there, those who live here help out. */
const STROLLERS = 5;
const neighbours = [
  { name: 's1.桥头阿福', cardId: 103605, titleid: 103 },
  { name: 's1.听雨', cardId: 103105, titleid: 0 },
  { name: 's1.打铁的老王', cardId: 101205, titleid: 0 },
  { name: 's1.半壶酒', cardId: 104205, titleid: 0 },
  { name: 's1.月下兔', cardId: 102705, titleid: 0 },
];

const DAY = 86400;
/** Days in a season, and how many seasons there are in the table of limited summons. */
const SEASON = 7;
const SEASONS = 4;

const chests = ofPlayer(
  'cityChests',
  {
    /** What lies in each place of the road, 0 where a chest was taken. */
    items: [] as number[],
    /** For how many days there were new ones. */
    days: 0,
  },
  (player, now, before) => {
    // The client itself clears away what he takes.
    if (before && now.days !== before.days) player.resend('3.188');
  },
);

const road = (player: Player) => ({
  citybox: chests(player).items.map((itemid) => ({ itemid, itemcount: 1 })),
});

function passersBy({ world, id }: Player) {
  const others = world.online.filter((one) => one.id !== id);
  const players = others.map((one) => {
    const [leader] = heroes(one).all;
    return { name: fullName(one), cardId: leader!.cardid, titleid: 0 };
  });
  return [...players, ...neighbours].slice(0, STROLLERS);
}

export const feature: Feature = {
  newDay(player) {
    const best = BEST[Math.floor(Math.random() * BEST.length)]!;
    chests(player).items = [...CHESTS, best];
    chests(player).days++;
  },

  login(player) {
    chests(player).items = chests(player).items.filter(Boolean);
  },

  atLogin: {
    '2.178': (player) => ({ info: passersBy(player) }),
    '3.188': road,
    '3.208': ({ world }) => {
      const season = Math.floor(world.now / (SEASON * DAY));
      return { seasonid: (season % SEASONS) + 1, begintime: season * SEASON * DAY };
    },
  },

  queries: {
    [QueryType.QT_FunBox_CityGot]: resultAs(TAKEN, (player, { items }) => {
      const lying = chests(player).items;
      for (const { itemid, itemcount: number } of items) {
        if (!itemid || lying[number - 1] !== itemid) refuse(NOTHING_THERE);
        lying[number - 1] = 0;
        give(player, [[itemid, 1]]);
      }
      return { code: 0, items };
    }),
  },
};
