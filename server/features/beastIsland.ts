/**
 * The beasts' island: beasts meet others there, for stamina and copper, and bring back goods.
 * Everybody can read the results.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { IslandAct } from '#logic/entity/beasts';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { Given, pbGMAcLog_Line } from '#netData';
import { multiplied, pairsOf, summed } from '#utils/pairs';
import { fullName, withNamesNow } from '../core/accounts';
import { Deed, did } from '../deeds';
import { type Feature, ofPlayer, ofWorld, type Player, refuse } from '../feature';
import { give, itemsIn, reward, take } from '../goods';
import { chance, oneOf } from '../luck';
import { isOpen } from '../player/role';
import { companion } from './companion';

const DONE = 0;
const NOT_OPEN = 1;
const IS_SHUT = 2;
const TOO_EXPENSIVE = 3;
const TAKEN = 4;

const STAMINA_A_DAY = [[Resource.BEAST_STAMINA, 40]] as const;
const MAX_FIGHTS = 10;
const MAX_LINES = 30;
/**
 * Each map requires this many levels more than the one before. As many levels more improve the
 * result by one.
 */
const STEP = 20;
const BEST = 3;

/**
 * Only the stamina flag is renewed each day. The number of fights keeps growing, because it
 * decides which maps are open.
 */
const island = ofPlayer('beastIsland', { fightcount: 0, gotstamina: false }, (player, now) =>
  player.send('2.167', now),
);
/**
 * One list for the whole world, newest entry first. The beasts of players and residents both write
 * to it.
 */
const news = ofWorld('beastNews', { lines: [] as Given<pbGMAcLog_Line>[] });

type Place = Row<'douwu_cp'>;

/** Result depends on luck and the beast's level. Better results bring more of the goods. */
function meet(player: Player, { mapid, name: mapname, items }: Place) {
  // At level 50 on map 2, this is 50 / 20 - 1 = 1.5. If chance() gives 0.5, the result is floor(1
  // + 1.5) = 2, and the slice below keeps the first three goods.
  const ahead = companion(player).level / STEP - (mapid - 1);
  const fightret = Math.max(0, Math.min(BEST, Math.floor(chance() * 2 + ahead)));
  const goods = items.slice(0, fightret + 1);
  const { lines } = news(player.world);
  lines.unshift({ fightret, name: fullName(player), mapname, items: itemsIn(goods) });
  // The minimum matters while the list is short: setting a larger length would leave empty slots
  // at its end.
  lines.length = Math.min(lines.length, MAX_LINES);
  return goods;
}

function fight(player: Player, map: number, count: number) {
  const place = CmnTable.GetLBList('douwu_cp').find(({ mapid }) => mapid === map);
  const own = island(player);
  // A map opens once the player has fought as often as its count says, on all maps together. A
  // negative count keeps it shut.
  if (!place || place.count < 0 || own.fightcount < place.count) return refuse(IS_SHUT);
  // A count of 0 still means one fight, and 25 becomes 10.
  const times = Math.max(1, Math.min(MAX_FIGHTS, count));
  // The price of all fights is taken before the first one, so a refusal leaves no lines in the
  // news.
  take(player, multiplied(place.cost, times), TOO_EXPENSIVE);
  const won = Array.from({ length: times }, () => meet(player, place)).flat();
  own.fightcount += times;
  did(player, Deed.BEAST_FIGHT, times);
  // Several fights often bring the same goods, so their amounts are added up first.
  reward(player, summed(pairsOf(won)));
}

export const feature: Feature = {
  newDay(player) {
    island(player).gotstamina = false;
  },

  requests: {
    '2.168'(player, { optype, mapid, count }) {
      // A beast at level 0 counts as not ready, even if the function is open.
      const isReady = isOpen(player, FunctionID.FID_beastfight) && companion(player).level;
      if (!isReady) refuse(NOT_OPEN);
      if (optype === IslandAct.fight) fight(player, mapid, count);
      if (optype === IslandAct.claim) {
        if (island(player).gotstamina) refuse(TAKEN);
        island(player).gotstamina = true;
        give(player, STAMINA_A_DAY);
      }
      // This runs after the fights, so the player's own new results are already among the lines.
      if (optype !== IslandAct.claim) {
        player.send('2.170', {
          lines: withNamesNow(player.world, 'name', news(player.world).lines),
        });
      }
      return DONE;
    },
  },

  lives(resident) {
    // Residents pay nothing, may meet others on any map, and don't add to their number of fights.
    give(resident, meet(resident, oneOf(CmnTable.GetLBList('douwu_cp'))));
    return true;
  },
};
