/**
 * Fails tests in which invested resources are lost without a warning. Whatever a request removes of
 * items that players upgrade individually must be listed in `src/enmu/cmn/usingUp.ts`, and whatever
 * is invested in them must be counted in `src/logic/entity/invested.ts`.
 */

import { afterAll, afterEach, expect } from 'vitest';
import { usedUpBy } from '#enmu/cmn/usingUp';
import { type Kind, putInto } from '#logic/entity/invested';
import type { Request } from '#logic/net/ServerLine';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { Features, nameOf } from '../server/core/features';
import type { Player } from '../server/feature';
import { amulets } from '../server/features/amuletBag';
import { cubes } from '../server/features/cubeBag';
import { fates } from '../server/features/fateBag';
import { ornaments } from '../server/features/ornamentBag';
import { bag, vault } from '../server/player/bag';
import { wornBy } from '../server/player/equipment';
import { heroes } from '../server/player/heroes';
import { wealth } from '../server/player/wealth';
import { onRequest } from './intercept';

const EQUIPMENT = 1;

/**
 * Fields to ignore: the level is that of the player, equipment is checked separately, and linked or
 * assisting heroes can't be used up.
 */
const APART = {
  ...{ lev: 0, nLinkOid: 0, assistfightinfo: null },
  ...{ amulets: [], fates: [], cube: [], lsitms: [] },
};

/** Requests that can be repeated, where only the first one changes what is counted. */
const REPEATED = ['3.87', '3.168'];

/** Returns everything that the player upgrades, from bags and heroes, by unique id. */
function thingsOf(player: Player): Record<Kind, (readonly [id: unknown, thing: object])[]> {
  const { all } = heroes(player);
  const worn = all.flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));
  const items = [...bag(player).items, ...vault(player).items, ...worn];
  const pieces = items.filter(({ dwBaseID }) => CmnTable.GetItemLB(dwBaseID)?.type === EQUIPMENT);
  const ownAmulets = [...amulets(player).bag, ...all.flatMap((hero) => hero.amulets ?? [])];
  const ownFates = [...fates(player).bag, ...all.flatMap((hero) => hero.fates ?? [])];
  const ownCubes = [...cubes(player).bag, ...all.flatMap((hero) => hero.cube ?? [])];
  const ownOrnaments = [...ornaments(player).bag, ...all.flatMap((hero) => hero.lsitms ?? [])];
  return {
    // In a fixed order of fields.
    heroes: all.map((one) => [one.cardonlyid, { ...APART, ...one, ...APART }]),
    pieces: pieces.map((one) => [one.i64ItemID, one]),
    amulets: ownAmulets.map((one) => [one.onlyid, one]),
    fates: ownFates.map((one) => [one.onlyId, one]),
    // Empty slots have the id 0.
    cubes: ownCubes.filter(({ oid }) => oid).map((one) => [one.oid, one]),
    ornaments: ownOrnaments.map((one) => [one.onlyid, one]),
  };
}

/** The last state of each player, until their data changes. Most requests are only queries. */
const seen = new WeakMap<Player, ReturnType<typeof lookAt>>();

/** Returns the same as JSON, by kind and id, and the amounts of everything else. */
function lookAt(player: Player) {
  return player.world.look(() => {
    const things = new Map<string, string>();
    for (const [kind, all] of Object.entries(thingsOf(player))) {
      for (const [id, thing] of all) things.set(`${kind} ${id}`, JSON.stringify(thing));
    }
    const heaps = bag(player).items.map(({ i64ItemID, dwCount }) => [i64ItemID, dwCount]);
    const amounts: Record<string, number> = { ...wealth(player), ...Object.fromEntries(heaps) };
    return { things, amounts };
  });
}

const kindOf = (key: string) => key.split(' ')[0] as Kind;

/**
 * Whether something was invested that `invested.ts` doesn't count. A higher quality is visible by
 * its colour.
 */
function hidesGain(kind: Kind, request: Request, before: string, now: string): boolean {
  const [old, own] = [before, now].map((text) => JSON.parse(text));
  const qualityOf = ({ dwBaseID, baseid }: typeof own) =>
    GetLB('wuping_cp_utf8').find(dwBaseID ?? baseid ?? 0)?.quality;
  const counted = putInto(kind, own);
  if (qualityOf(old) !== qualityOf(own)) return false;
  if (REPEATED.includes(request.code) && counted.length) return false;
  return JSON.stringify(counted) === JSON.stringify(putInto(kind, old));
}

const unnamed = new Set<string>();
const uncounted = new Set<string>();
const { changed } = Features.prototype;

function stateOf(player: Player) {
  const state = seen.get(player) ?? lookAt(player);
  seen.set(player, state);
  return state;
}
Features.prototype.changed = function (player, names) {
  seen.delete(player);
  changed.call(this, player, names);
};

onRequest((player, request, answer) => {
  const before = stateOf(player);
  answer();
  const { things, amounts } = stateOf(player);
  if (things === before.things) return;
  const gone = [...before.things.keys()].filter((key) => !things.has(key));
  const isPaid = Object.entries(before.amounts).some(([id, had]) => (amounts[id] ?? 0) < had);

  const used = usedUpBy(request.code, request.body);
  const losesNothing = !!used && !Object.keys(used).length;
  for (const key of losesNothing ? [] : gone) {
    const ids: readonly unknown[] = used?.[kindOf(key)] ?? [];
    if (!ids.some((id) => key === `${kindOf(key)} ${id}`))
      unnamed.add(`${nameOf(request)}: ${kindOf(key)}`);
  }
  for (const [key, text] of isPaid || gone.length ? things : []) {
    const old = before.things.get(key);
    if (old && old !== text && hidesGain(kindOf(key), request, old, text))
      uncounted.add(`${nameOf(request)}: ${kindOf(key)}`);
  }
});

afterEach(() => {
  const [used, put] = [[...unnamed], [...uncounted]];
  unnamed.clear();
  uncounted.clear();
  expect(used, 'requests that use something up, and say nothing of it in usingUp.ts').toEqual([]);
  expect(put, 'requests that raise something, and invested.ts counts nothing of it').toEqual([]);
});
afterAll(() => {
  Features.prototype.changed = changed;
});
