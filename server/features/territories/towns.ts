/** Towns in the fog: their owners, the heroes who guard them, and their stores. */

import { CardFormatDefine } from '#enmu/card';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbSFSingleCity } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { DAY, HOUR, MINUTE } from '#utils/seconds';
import { ofPlayer, ofWorld, type Player, type World } from '../../feature';
import { itemsIn } from '../../goods';
import { introduced, shown } from '../../people';
import { clearLineUp, IN_TOWNS, idsInLineUp, moveLineUp } from '../../player/lineUps';
import { isResident } from '../../residents';
import { untried } from '../../tries';
import { shownVipLevel } from '../settings';

export const MEDALS = 701064;
/**
 * Time for which a store must fill for each medal, in seconds, so that frequent visits don't bring
 * more of them.
 */
const MEDAL_SECONDS = 2 * HOUR;

type Counts = Record<number, number>;

interface Holding {
  owner: OnlyId;
  /** The owner's line-up that guards the town. */
  lineUp: number;
  /** When the store began to fill. */
  since: number;
  /** The store at the time `counted`, including fractions of items. */
  store: Counts;
  counted: number;
  /** Number of robberies since the owner last collected. */
  robbed: number;
  /** Remaining life of wounded guards as a share, by place. */
  wounds: Counts;
  /** Seconds that were too few for a medal at the last visit. They count towards the next one. */
  towardsMedal?: number;
  /** Whether a full store was delivered since the owner last collected. */
  wasCarried: boolean;
}

const towns = ofWorld('towns', { held: {} as Record<number, Holding> });

const newCamp = {
  tried: untried,
  /** End of the truce, during which nobody can attack. */
  safe: 0,
  charms: 0,
  /** When each of the two chests began to fill, 0 while they are locked. */
  chests: [0, 0],
  /** Ingots received for surplus medals. */
  ingots: 0,
};
type Camp = typeof newCamp;

/** A player's state beside the towns. Sends either part only if it has changed. */
export const camp = ofPlayer('territories', newCamp, (player, now, before) => {
  const isNew = (part: (of: Camp) => object) =>
    !before || JSON.stringify(part(now)) !== JSON.stringify(part(before));
  if (isNew(infoOf)) player.send('31.218', { towho: player.id, ...infoOf(now) });
  if (now.chests[0] && isNew(chestsOf)) player.send('31.225', { boxs: chestsOf(now) });
});
const infoOf = ({ tried, safe, charms, ingots }: Camp) => ({
  attcnt: tried.used,
  lastbacktime: tried.since,
  protectedendtime: safe,
  protectitemdaycnt: charms,
  nowyb: ingots,
});
const chestsOf = ({ chests }: Camp) =>
  chests.map((producttime, boxtype) => ({ boxtype, producttime }));

export const rowOf = (town: number) => GetLB('SeizeTerritory_cp').getDetail(town)!;
export const holdingOf = (world: World, town: number): Holding | undefined =>
  towns(world).held[town];
export const heldTowns = (world: World): number[] => Object.keys(towns(world).held).map(Number);
export const townsOf = ({ world, id }: Player): number[] =>
  heldTowns(world).filter((town) => holdingOf(world, town)!.owner === id);

// ---- stores ----------------------------------------------------------------------------------

/** How often a town can be robbed before its owner collects. */
const MAX_ROBBERIES = 2;
export const canBeRobbed = ({ robbed }: Holding): boolean => robbed < MAX_ROBBERIES;

const isFull = ({ now }: World, town: number, { since }: Holding) => now >= since + rowOf(town).max;

/**
 * The current contents of a store. Copper and experience are produced by the minute, rare items by
 * the day.
 */
function gathered(world: World, town: number): Counts {
  const held = holdingOf(world, town)!;
  const { src, item, max } = rowOf(town);
  const time = Math.max(0, Math.min(world.now, held.since + max) - held.counted);
  const store = { ...held.store };
  const add = (goods: readonly Pair[], period: number) => {
    for (const [id, count] of goods) store[id] = (store[id] ?? 0) + (count * time) / period;
  };
  add(pairsOf(src), MINUTE);
  add(pairsOf(item), DAY);
  return store;
}

/** Takes a share of the store, in whole items. */
export function takeFrom(world: World, town: number, share = 1): Pair[] {
  const held = holdingOf(world, town)!;
  const store = gathered(world, town);
  const taken = Object.entries(store).flatMap(([id, count]): Pair[] => {
    const part = Math.floor(Math.floor(count) * share);
    return part ? [[Number(id), part]] : [];
  });
  for (const [id, count] of taken) store[id]! -= count;
  Object.assign(held, { store, counted: world.now });
  return taken;
}

/** Medals for the time since the last ones. */
function medalsFor(world: World, town: number): Pair[] {
  const held = holdingOf(world, town)!;
  const time = Math.min(world.now - held.since, rowOf(town).max) + (held.towardsMedal ?? 0);
  held.towardsMedal = time % MEDAL_SECONDS;
  const medals = Math.floor(time / MEDAL_SECONDS);
  return medals ? [[MEDALS, medals]] : [];
}

interface Collected {
  goods: Pair[];
  medals: Pair[];
}

/** Empties the store for the owner, who can then be robbed again. The guards recover. */
export function collect(world: World, town: number): Collected {
  const goods = takeFrom(world, town);
  const medals = medalsFor(world, town);
  const { now: since } = world;
  Object.assign(holdingOf(world, town)!, { since, robbed: 0, wounds: {}, wasCarried: false });
  return { goods, medals };
}

/** Delivers full stores, but only once until the owner collects in person. */
export function deliverFullStores(world: World): ({ owner: OnlyId; town: number } & Collected)[] {
  return heldTowns(world).flatMap((town) => {
    const held = holdingOf(world, town)!;
    const needsNone = isResident(world.player(held.owner)!);
    if (needsNone || held.wasCarried || !isFull(world, town, held)) return [];
    const goods = takeFrom(world, town);
    const medals = medalsFor(world, town);
    Object.assign(held, { since: world.now, wasCarried: true });
    return [{ owner: held.owner, town, goods, medals }];
  });
}

// ---- owners ----------------------------------------------------------------------------------

/** A line-up for towns that isn't in use. */
export const freeLineUp = (player: Player): number | undefined =>
  IN_TOWNS.find((kind) => !idsInLineUp(player, kind).length);

/** Gives a town to a player. The line-up that has won it stays there. */
export function occupy(player: Player, town: number, from: number, now = player.world.now) {
  const lineUp = freeLineUp(player)!;
  moveLineUp(player, from, lineUp);
  towns(player.world).held[town] = {
    owner: player.id,
    lineUp,
    since: now,
    counted: now,
    store: {},
    robbed: 0,
    wounds: {},
    wasCarried: false,
  };
}

/** Clears line-ups for towns that guard none. Early versions let players save them. */
export function clearIdleLineUps(player: Player) {
  const inUse = townsOf(player).map((town) => holdingOf(player.world, town)!.lineUp);
  for (const kind of IN_TOWNS) {
    if (!inUse.includes(kind) && idsInLineUp(player, kind).length) clearLineUp(player, kind);
  }
}

/** Takes a town from its owner and returns what is left in the store. */
export function vacate(world: World, town: number): Pair[] {
  const { owner, lineUp } = holdingOf(world, town)!;
  const goods = [...takeFrom(world, town), ...medalsFor(world, town)];
  clearLineUp(world.player(owner)!, lineUp);
  delete towns(world).held[town];
  return goods;
}

// ---- messages --------------------------------------------------------------------------------

const PLACES = 9;
/** Life in messages, where 0 means full and -1 none. */
const asShare = (life = 1) => (life >= 1 ? 0 : life || -1);

/** Shows the owner all that has gathered, and others only what they can rob. */
export function shownTown({ world, id }: Player, town: number): Given<pbSFSingleCity> {
  const { type: area } = rowOf(town);
  const held = holdingOf(world, town);
  const owner = held && world.player(held.owner);
  if (!owner) return { area, city: town };
  const isShown = owner.id === id || canBeRobbed(held);
  const whole = Object.entries(isShown ? gathered(world, town) : {}).map(
    ([item, count]): Pair => [Number(item), Math.floor(count)],
  );
  return {
    area,
    city: town,
    playeroid: owner.id,
    defformation: held.lineUp,
    occtime: held.since,
    ungot: itemsIn(whole.filter(([, count]) => count)),
    simpledis: [{ ...introduced(owner), viplev: shownVipLevel(owner) }],
    hppercent: Array.from({ length: PLACES }, (_, place) => asShare(held.wounds[place])),
    protectedtime: camp(owner).safe,
  };
}

export function tellTowns(player: Player) {
  const own = townsOf(player);
  player.send('31.222', {
    towho: player.id,
    displayinfo: own.length ? [shown(player)] : [],
    cityinfo: own.map((town) => shownTown(player, town)),
  });
}

/** Sends a town's new state to a player whose map may be open, and the player's own towns. */
export function tellChange(player: Player, town: number) {
  const cityinfo = [shownTown(player, town)];
  player.send('31.220', { cityinfo, towho: player.id, onlyrefresh: true });
  tellTowns(player);
}

export const TO_TOWNS = CardFormatDefine.NCFT_SF_ATTACK;
