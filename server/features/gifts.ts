/**
 * Gives testers what they need to try something:
 *
 *   curl -d account=ann -d level=50 -d goods='1_5000|207012_10' -d heroes=100105,100205 localhost:8080/test/gifts
 */

import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { role } from '../core/accounts';
import { type Feature, type Player, refuse } from '../feature';
import { give } from '../goods';
import { addHero } from './heroes';

const UNKNOWN = 1;
const LAST_RESOURCE = 100;

function giveHeroes(player: Player, templates: readonly number[]) {
  for (const template of templates) {
    if (!GetLB('cards_cp').getDetail(template, null, false, false)) refuse(UNKNOWN);
    addHero(player, template);
  }
}

function giveGoods(player: Player, goods: string) {
  const ids = IntPair.parseToArray(goods).map(({ type }) => type);
  if (ids.some((id) => id > LAST_RESOURCE && !CmnTable.GetItemLB(id))) refuse(UNKNOWN);
  give(player, goods);
}

export const feature: Feature = {
  web: {
    /** Only those who are there get something: of one account, or all. */
    'POST /test/gifts': ({ fields: { account, level, goods = '', heroes = '' } }, { online }) => {
      const players = online.filter((one) => !account || role(one).account === account);
      for (const player of players) {
        if (level) role(player).level = Number(level);
        giveGoods(player, goods);
        giveHeroes(player, heroes.split(',').filter(Boolean).map(Number));
      }
      return { players: players.length };
    },
  },
};
