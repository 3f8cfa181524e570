/**
 * Sees to it that nothing a player has put into a thing is lost without a word: whatever a request takes from all that he
 * raises one by one has to stand in `src/enmu/cmn/usingUp.ts`.
 */

import { afterAll, afterEach, expect } from 'vitest';
import { type UsedUp, usedUpBy } from '#enmu/cmn/usingUp';
import { CmnTable } from '#logic/tables/CmnTable';
import { Features, nameOf } from '../server/core/features';
import type { Player } from '../server/feature';
import { amulets } from '../server/features/amuletBag';
import { cubes } from '../server/features/cubeBag';
import { fates } from '../server/features/fateBag';
import { ornaments } from '../server/features/ornamentBag';
import { bag, vault } from '../server/player/bag';
import { wornBy } from '../server/player/equipment';
import { heroes } from '../server/player/heroes';

const EQUIPMENT = 1;

/** The object ids of all that he has, in his bags and on his heroes. */
function idsOf(player: Player) {
  const { all } = heroes(player);
  const worn = all.flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));
  const items = [...bag(player).items, ...vault(player).items, ...worn];
  const pieces = items.filter(({ dwBaseID }) => CmnTable.GetItemLB(dwBaseID)?.type === EQUIPMENT);
  const ownAmulets = [...amulets(player).bag, ...all.flatMap((hero) => hero.amulets ?? [])];
  const ownFates = [...fates(player).bag, ...all.flatMap((hero) => hero.fates ?? [])];
  const ownCubes = [...cubes(player).bag, ...all.flatMap((hero) => hero.cube ?? [])];
  const ownOrnaments = [...ornaments(player).bag, ...all.flatMap((hero) => hero.lsitms ?? [])];
  return {
    heroes: all.map(({ cardonlyid }) => cardonlyid),
    pieces: pieces.map(({ i64ItemID }) => i64ItemID),
    amulets: ownAmulets.map(({ onlyid }) => onlyid),
    fates: ownFates.map(({ onlyId }) => onlyId),
    cubes: ownCubes.map(({ oid }) => oid),
    ornaments: ownOrnaments.map(({ onlyid }) => onlyid),
  } satisfies Record<string, unknown> & Record<keyof UsedUp, unknown>;
}

const unnamed = new Set<string>();
const { answer } = Features.prototype;

Features.prototype.answer = function (player, request) {
  const look = () => player.world.look(() => Object.entries<readonly unknown[]>(idsOf(player)));
  const before = new Map(look());
  answer.call(this, player, request);
  const used = usedUpBy(request.code, request.body);
  const losesNothing = !!used && !Object.keys(used).length;
  for (const [kind, ids] of losesNothing ? [] : look()) {
    const known = new Set([...ids, ...(used?.[kind as keyof UsedUp] ?? [])]);
    // An empty place on a hero has the number 0.
    if (!before.get(kind)!.every((id) => !id || known.has(id)))
      unnamed.add(`${nameOf(request)}: ${kind}`);
  }
};

afterEach(() => {
  const all = [...unnamed];
  unnamed.clear();
  expect(all, 'requests that use something up, and say nothing of it in usingUp.ts').toEqual([]);
});
afterAll(() => {
  Features.prototype.answer = answer;
});
