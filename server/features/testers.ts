/**
 * Gives testers what they need to try something, and opens their menu on devices without a keyboard. Without an account
 * it is for all who are there:
 *
 *   curl -d account=ann -d level=50 -d goods='1_5000|207012_10' -d heroes=100105,100205 localhost:8080/test/gifts
 *   curl -d account=ann localhost:8080/test/menu
 */

import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { role } from '../core/accounts';
import { type Feature, type Player, refuse, type World } from '../feature';
import { give } from '../goods';
import { addHero } from './heroes';

const UNKNOWN = 1;
const LAST_RESOURCE = 100;

function testers({ online }: World, account: unknown): Player[] {
  return online.filter((player) => !account || role(player).account === account);
}

function giveGoods(player: Player, goods: string) {
  const ids = IntPair.parseToArray(goods).map(({ type }) => type);
  if (ids.some((id) => id > LAST_RESOURCE && !CmnTable.GetItemLB(id))) refuse(UNKNOWN);
  give(player, goods);
}

function giveHeroes(player: Player, templates: readonly number[]) {
  for (const template of templates) {
    if (!GetLB('cards_cp').getDetail(template, null, false, false)) refuse(UNKNOWN);
    addHero(player, template);
  }
}

export const feature: Feature = {
  web: {
    'POST /test/gifts': ({ fields: { account, level, goods = '', heroes = '' } }, world) => {
      for (const player of testers(world, account)) {
        if (level) role(player).level = Number(level);
        giveGoods(player, goods);
        giveHeroes(player, heroes.split(',').filter(Boolean).map(Number));
        if (level) world.features.levelUp(player);
      }
    },
    'POST /test/menu': ({ fields: { account } }, world) => {
      for (const player of testers(world, account)) player.send('9.8');
    },
  },
};
