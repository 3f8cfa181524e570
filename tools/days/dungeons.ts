/** Side fights: daily dungeons, the gem dungeon and road bosses. */

import { CardFormatDefine } from '#enmu/card';
import { Resource } from '#enmu/item';
import { assists } from '#logic/entity/assists';
import { IslandAct } from '#logic/entity/beasts';
import { ANYBODY, conditionsOf, MAX_STARS, preferred, type Stage } from '#logic/entity/gemDungeon';
import { CmnTable } from '#logic/tables/CmnTable';
import { dungeon } from '../../server/features/gemDungeon';
import { countOf } from '../../server/goods';
import { familyOf, type Hero, heroes } from '../../server/player/heroes';
import { leaveHall, leaveService } from './growth';
import { type Regular, repeat } from './Regular';
import { bestLord, PLACES, rowOf, SHAPE, team } from './summon';

/** Fight types. */
const DUNGEON = 2;
const BOSS = 5;
const GEMS = 17;
const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_GEM;

const TRIAL_BOSS = 6;
/** Request types of "13.15". */
const Gem = { fight: 0, daily: 1, stars: 2, chapter: 3 } as const;

export function dailyDungeons(regular: Regular) {
  // The loop walks a reversed copy of the falling list, so the lowest diff is asked first. A fight
  // follows only if the entry is accepted.
  const rows = CmnTable.GetLBList('richangins_cp_utf8').sort((a, b) => b.diff - a.diff);
  for (const { type: nType, diff: nLevel } of [...rows].reverse()) {
    if (regular.ask('7.18', { nType, nLevel, num: 1 })) regular.ask('7.12', { fighttype: DUNGEON });
  }
}

/**
 * Uses the heroes a stage requires: his team as far as possible, then those who have other duties.
 */
function takeAlong(regular: Regular, stage: Stage) {
  // Both come before the choice, so that heroes who leave their duties can be taken.
  leaveHall(regular);
  leaveService(regular);
  const fighters = team(regular);
  const others = heroes(regular.player)
    .all.filter((hero) => !fighters.includes(hero) && !assists(rowOf(hero).camp))
    .sort((one, other) => rowOf(other).star - rowOf(one).star);
  // The hero travels along with the plain values that are compared with the stage, and is unpacked
  // again after the choice.
  const fitting = preferred(
    [...fighters, ...others].map((hero) => {
      const { fakecamp: camp, job, star } = rowOf(hero);
      return { hero, camp, job, star };
    }),
    stage,
  ).map(({ hero }) => hero);
  lineUp(regular, fitting);
}

function lineUp(regular: Regular, wanted: readonly Hero[]) {
  // Keeps the first hero of each family, then cuts to the places. Families A, B, A, C give A, B,
  // C, so a duplicate never costs a place.
  const cardids = wanted
    .filter((hero, at) => wanted.findIndex((one) => familyOf(one) === familyOf(hero)) === at)
    .slice(0, PLACES.length)
    .map(({ cardonlyid }, at) => ({ cardonlyid, postype: PLACES[at]! }));
  const godweaponindex = bestLord(regular);
  regular.ask('7.2', { ftype: LINE_UP, zhenxingindex: SHAPE, cardids, godweaponindex });
}

export function gemDungeon(regular: Regular) {
  const stages = CmnTable.GetLBList('baoshifuben_cp');
  const starsOf = (index: number) => dungeon(regular.player).stars[index] ?? 0;
  for (const stage of stages.filter(({ index }) => starsOf(index) < MAX_STARS)) {
    const enter = () => regular.ask('13.15', { opttype: Gem.fight, param1: stage.index });
    const asksForSomebody = conditionsOf(stage).some(({ kind }) => kind !== ANYBODY);
    // The current line-up is tried first. Only a refusal at a stage with a condition other than
    // ANYBODY leads to a new line-up and a second try.
    if (!enter() && asksForSomebody) {
      takeAlong(regular, stage);
      enter();
    }
    regular.ask('7.12', { fighttype: GEMS });
    // Stars are read afresh after the fight. A stage still without stars ends the run, while one
    // that had a star already and gained none doesn't.
    if (!starsOf(stage.index)) break;
  }
  // Restore the line-up, because heroes in it can't be used for stars.
  lineUp(regular, team(regular));
  for (const param1 of new Set(stages.map(({ chapter }) => chapter))) {
    regular.ask('13.15', { opttype: Gem.chapter, param1 });
  }
  for (const { index } of CmnTable.GetLBList('baoshixingxing_cp')) {
    regular.ask('13.15', { opttype: Gem.stars, param1: index });
  }
  regular.ask('13.15', { opttype: Gem.daily });
}

export function beastIsland(regular: Regular) {
  regular.ask('2.168', { optype: IslandAct.claim });
  const maps = [...new Set(CmnTable.GetLBList('douwu_cp').map(({ mapid }) => mapid))].reverse();
  // Every round starts again from the last map of the table and takes the first that is accepted,
  // so earlier maps are used only when later ones refuse.
  repeat(() =>
    maps.some((mapid) => regular.ask('2.168', { optype: IslandAct.fight, mapid, count: 1 })),
  );
}

export function trialBosses(regular: Regular) {
  // Each victory gives ingots.
  repeat(() => {
    // Progress is judged by the ingots, not by the answers to the requests: a fight that leaves
    // their number unchanged makes the callback false.
    const before = countOf(regular.player, Resource.INGOTS);
    regular.ask('7.14', { opttype: TRIAL_BOSS });
    regular.ask('7.12', { fighttype: BOSS });
    return countOf(regular.player, Resource.INGOTS) > before;
  });
}
