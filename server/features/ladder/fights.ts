/**
 * Ladder fights: players challenge the opponents offered to them, and residents challenge players.
 */

import { TypeOfFight } from '#enmu/battle';
import { ATTACK, DEFENCE } from '#enmu/card';
import { challenges } from '#logic/entity/ladder';
import type { OnlyId } from '#logic/net/onlyId';
import type {
  Given,
  pbQueryTianTiFightRet,
  pbQueryTianti,
  pbSimpleRecPlayerInfo,
  pbTiantiRecords,
} from '#netData';
import { HOUR } from '#utils/seconds';
import { withNamesNow } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse, type World } from '../../feature';
import { botTeam } from '../../fight/teams';
import { give, itemsIn } from '../../goods';
import { oneOf } from '../../luck';
import { everybody } from '../../people';
import { fightNow } from '../../player/fights';
import { replayId } from '../../player/keptFights';
import { powerIn } from '../../player/lineUps';
import { isResident } from '../../residents';
import { triesOf } from '../../tries';
import { announce } from '../notices';
import { botWith, drawTargets, isBot, ladder, ladderOf, placeOf, seen, takePlace } from './places';

const LADDER = 19001;
const NEW_LEADER = 2002;
const MAX_REPORTS = 20;
/** Reports of fights for these places are shown to everyone. */
const TOP = 20;
const WON = [[14, 6]] as const;
const LOST = [[14, 2]] as const;

/** Error codes of a challenge. */
const MOVED = 2;
const NO_TRIES = 4;

export const tries = (player: Player) => triesOf(player, ladder(player).tried, challenges);

const reports = ofPlayer('ladderReports', { all: [] as Given<pbTiantiRecords>[], isNew: false });

/** The player's own reports, and the newest ones of fights for the top places. */
export function reportsOf(player: Player) {
  reports(player).isNew = false;
  const { world } = player;
  const top = world
    .look(() => everybody(world).flatMap((one) => reports(one).all))
    .filter(({ target }) => (target?.rankbefore ?? TOP) < TOP)
    .sort((a, b) => (b.thetime ?? 0) - (a.thetime ?? 0));
  const seenOnce = new Map(top.map((one) => [one.recordid, one]));
  const shown = (all: readonly Given<pbTiantiRecords>[]) =>
    all.map((one) => {
      const [attacker, target] = withNamesNow(world, 'name', [one.attacker!, one.target!]);
      return { ...one, attacker, target, recordid: replayId(world, Number(one.recordid)) };
    });
  return {
    records: shown(reports(player).all),
    rmbrecords: shown([...seenOnce.values()].slice(0, MAX_REPORTS)),
  };
}
export const hasNews = (player: Player): boolean => reports(player).isNew;

function opponentOf(world: World, id: OnlyId) {
  if (!isBot(id)) return { rival: world.player(id)!, rivalLineUp: DEFENCE };
  const { card, name, lev: level, body: head, cp: power, grown } = botWith(world, id);
  return { foes: botTeam(card, { name, level, head, power, grown }) };
}

function fight(attacker: Player, id: OnlyId) {
  const { world } = attacker;
  const placeIn = (one: OnlyId) => ladderOf(world).indexOf(one);
  const before = { own: placeIn(attacker.id), foe: placeIn(id) };
  const sides = [attacker.id, id].map((one) => seen(world, one));
  const { win, kept, record } = fightNow(attacker, LADDER, {
    lineUp: ATTACK,
    keepAs: TypeOfFight.TF_LAD,
    ...opponentOf(world, id),
  });
  if (win) takePlace(attacker, id);
  const after = { own: placeIn(attacker.id), foe: placeIn(id) };

  const sideOf = (at: 0 | 1, rankbefore: number, rank: number): Given<pbSimpleRecPlayerInfo> => {
    const { name, headid, headframeid, lev: level, onlyid, botid } = sides[at]!;
    return { name, headid, headframeid, level, onlyid, botid, rankbefore, rank };
  };
  const report: Given<pbTiantiRecords> = {
    attacker: sideOf(0, before.own, after.own),
    target: sideOf(1, before.foe, after.foe),
    attackerwin: win,
    thetime: world.now,
    recordid: kept!,
  };
  note(attacker, report);
  if (!isBot(id)) {
    const foe = world.player(id)!;
    note(foe, report);
    if (!isResident(foe)) reports(foe).isNew = true;
    foe.send('31.29', { onlyid: id, newrank: after.foe });
  }
  return { win, record, before, after };
}
function note(player: Player, report: Given<pbTiantiRecords>) {
  reports(player).all = [report, ...reports(player).all].slice(0, MAX_REPORTS);
}

/** Fights one of the offered opponents. */
export function challenge(
  player: Player,
  { parm1: targetrank, parm2: bot, parm3 }: pbQueryTianti,
): Given<pbQueryTianTiFightRet> {
  const own = ladder(player);
  const id = bot || parm3;
  const isThere = own.targets.includes(id) && ladderOf(player.world)[targetrank] === id;
  if (!isThere) refuse(MOVED);
  tries(player).use(NO_TRIES);
  const { win, record, before, after } = fight(player, id);
  did(player, Deed.LADDER);
  if (after.own >= 0 && (own.best < 0 || after.own < own.best)) own.best = after.own;
  if (win && !after.own) announce(player, NEW_LEADER);
  const goods = win ? WON : LOST;
  give(player, goods);
  drawTargets(player);
  return {
    targetrank,
    targetbotid: bot,
    targetonlyid: parm3,
    myoldrank: before.own,
    mynewrank: after.own,
    targetoldrank: before.foe,
    targetnewrank: after.foe,
    prizeitem: itemsIn(goods),
    fightresult: record,
    targetLevel: seen(player.world, id).lev ?? 0,
  };
}

/** With this ratio of power the stronger side has always won, whatever the teams. */
const CERTAIN_VICTORY = 1.2;

/**
 * Challenges the highest opponent that the player is certain to beat, or else the weakest. At the
 * top, those behind the player only count if everyone ahead is stronger, because beating them leads
 * nowhere. The client doesn't play the record.
 */
export function quickChallenge(player: Player) {
  const { world } = player;
  const power = (id: OnlyId) => seen(world, id).fightscore ?? 0;
  const own = powerIn(player, ATTACK);
  const ids = ladderOf(world);
  const place = placeOf(player);
  // Opponents may have moved since they were offered.
  const targets = [...ladder(player).targets].sort((a, b) => ids.indexOf(a) - ids.indexOf(b));
  const isAhead = (id: OnlyId) => place < 0 || ids.indexOf(id) < place;
  const within = targets.filter((one) => isAhead(one) && own >= power(one));
  const rivals = within.length ? within : targets;
  const [weakest] = [...rivals].sort((one, other) => power(one) - power(other));
  const id = rivals.find((one) => own >= CERTAIN_VICTORY * power(one)) ?? weakest ?? refuse(MOVED);
  const parm1 = ids.indexOf(id);
  const who = isBot(id) ? { parm2: Number(id), parm3: 0 } : { parm2: 0, parm3: id };
  return challenge(player, { parm1, ...who } as pbQueryTianti);
}

// ---- attacks by residents --------------------------------------------------------------------

/**
 * Minimum time between two attacks on a player in seconds, and how many places behind attackers may
 * be.
 */
const ATTACK_INTERVAL = HOUR;
const MAX_DISTANCE = 40;
const attacks = ofPlayer('ladderAttacks', { last: 0 });

/** Lets a resident challenge a player a few places ahead. Returns false if there is none. */
export function attackPlayer(resident: Player): boolean {
  const { world } = resident;
  const own = placeOf(resident);
  const isNear = (player: Player) => {
    const place = placeOf(player);
    const isAhead = place >= 0 && place < own && own - place < MAX_DISTANCE;
    return !isResident(player) && isAhead && !world.isRecent(attacks(player).last, ATTACK_INTERVAL);
  };
  const near = own < 0 ? [] : world.look(() => everybody(world).filter(isNear));
  if (!near.length) return false;
  const player = oneOf(near);
  attacks(player).last = world.now;
  fight(resident, player.id);
  return true;
}
