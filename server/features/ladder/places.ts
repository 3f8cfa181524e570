/** Places on the ladder, which people of all cities share with bots from the table. */

import { DEFENCE } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { heightOf } from '#logic/entity/arena';
import { levelAt, PLACES } from '#logic/entity/ladder';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, pbSimpleRankInfo, pbSimpleRankInfoEx } from '#netData';
import { grownSince } from '../../bots';
import { fullName, role } from '../../core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from '../../feature';
import { chance } from '../../luck';
import { introduced } from '../../people';
import { lordIn, placedIn, powerIn } from '../../player/lineUps';
import { lordShown } from '../../player/lords';
import { opensAt } from '../../player/role';
import { untried } from '../../tries';

const NO_PLACE = -1;

/** Ids up to `PLACES` belong to bots, all others to players. */
const places = ofWorld('ladderPlaces', { ids: [] as OnlyId[] });

export const ladder = ofPlayer('ladder', {
  tried: untried,
  worshipped: 0,
  /** Best place in the arena of the player's own city, which gives access to the ladder. */
  arena: 0,
  best: NO_PLACE,
  /** Opponents the player may challenge. */
  targets: [] as OnlyId[],
});

/** All ids, the first place first. */
export function ladderOf(world: World): OnlyId[] {
  const state = places(world);
  if (!state.ids.length) state.ids = CmnTable.GetLBList('tiantibots_cp_utf8').map(({ id }) => id);
  return state.ids;
}

/**
 * Inserts a resident at the place of its level once the ladder is unlocked for it. From then on,
 * only fights move it.
 */
export function joinLadder(resident: Player) {
  const { level } = role(resident);
  const ids = ladderOf(resident.world);
  if (level < opensAt(FunctionID.FID_KuafuLadder) || ids.includes(resident.id)) return;
  const at = ids.findIndex((_, place) => levelAt(place + 1) <= level);
  ids.splice(at < 0 ? ids.length : at, 0, resident.id);
}

export const placeOf = ({ world, id }: Player): number => ladderOf(world).indexOf(id);

/**
 * Lets the winner swap places with an opponent ahead. A winner who is new to the ladder is inserted
 * there, which moves everyone below down.
 */
export function takePlace(winner: Player, loser: OnlyId) {
  const ids = ladderOf(winner.world);
  const [from, to] = [ids.indexOf(winner.id), ids.indexOf(loser)];
  if (to < 0 || (from >= 0 && from < to)) return;
  if (from >= 0) ids[from] = loser;
  else ids.splice(to, 0, 0);
  ids[to] = winner.id;
}

export const isBot = (id: OnlyId): boolean => Number(id) <= PLACES;
/** Until this day of the city, the top bots are stronger than all players. */
const OVERTAKEN = 45;
export function botWith(world: World, id: OnlyId) {
  const row = GetLB('tiantibots_cp_utf8').find(Number(id))!;
  const grown = grownSince(world, OVERTAKEN)(heightOf(row.id, PLACES));
  return { ...row, cp: Math.round(row.cp * grown), grown };
}

export function seen(world: World, id: OnlyId): Given<pbSimpleRankInfo> {
  const rank = ladderOf(world).indexOf(id);
  if (isBot(id)) {
    const { name, sex, lev, cp: fightscore, body } = botWith(world, id);
    return { botid: Number(id), rank, name, sex, lev, fightscore, bodyid: body, headid: body };
  }
  const player = world.player(id)!;
  const profile = introduced(player);
  return {
    onlyid: id,
    rank,
    name: fullName(player),
    lev: profile.lev,
    sex: role(player).sex,
    fightscore: powerIn(player, DEFENCE),
    viplevel: profile.viplev,
    headid: profile.headId ?? 0,
    bodyid: profile.bodyId ?? 0,
    headframeid: profile.headframeid ?? 0,
  };
}

const SEATS = 9;

/** An entry of a list. Clients know bots from their table, except for the power they have now. */
export function shownPlace(world: World, id: OnlyId): Given<pbSimpleRankInfo> {
  const { botid, rank, fightscore, ...more } = seen(world, id);
  return { botid, rank, fightscore, ...(!botid && more) };
}

/** An opponent with lord and line-up: one entry for each position, including empty ones. */
export function targetOf(world: World, id: OnlyId): Given<pbSimpleRankInfoEx> {
  const basemsg = shownPlace(world, id);
  if (isBot(id)) return { basemsg };
  const player = world.player(id)!;
  const cards = Array.from({ length: SEATS }, () => ({ itemid: 0, itemcount: 0 }));
  for (const { hero, place } of placedIn(player, DEFENCE)) {
    cards[place] = { itemid: hero.cardid, itemcount: hero.lev };
  }
  return { basemsg, cards, lordinfo: lordShown(player, lordIn(player, DEFENCE)) };
}

/**
 * Number of opponents offered, and how far ahead the farthest is, as a share of the player's own
 * place.
 */
const TARGETS = 5;
const MAX_LEAD = 0.2;

/** Draws opponents ahead of the player, or behind where too few are left ahead. */
export function drawTargets(player: Player) {
  const ids = ladderOf(player.world);
  const at = ids.indexOf(player.id);
  const own = at < 0 ? ids.length : at;
  const step = Math.max(1, Math.floor((own * MAX_LEAD) / TARGETS));
  const chosen = new Set<OnlyId>();
  for (let n = TARGETS; n > 0; n--) {
    const place = own - n * step + Math.floor(chance() * step);
    if (place >= 0 && place < own) chosen.add(ids[place]!);
  }
  for (let place = own + 1; chosen.size < TARGETS; place++) chosen.add(ids[place]!);
  ladder(player).targets = [...chosen];
}
