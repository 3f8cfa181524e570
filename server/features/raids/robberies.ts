/** Raids: finding someone who has a missing piece, and taking it. */

import { randomInt } from 'node:crypto';
import { five, placesOf } from '#balance';
import { GlobalID } from '#enmu/GlobalID';
import { cubeOf, isNight, isPiece, piecesOf, RaidOutcome, rewardsFor } from '#logic/entity/raids';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type {
  Given,
  pbFightResult,
  pbRTLog,
  pbRTMatchTarget,
  pbRTQueryOpt,
  pbRTRobResult,
} from '#netData';
import { RichTextUtils } from '#utils/RichTextUtils';
import { HOUR } from '#utils/seconds';
import { fullName, role, withNamesNow } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse } from '../../feature';
import { botTeam } from '../../fight/teams';
import { countOf, give, take } from '../../goods';
import { oneOf, shuffled } from '../../luck';
import { everybody, introduced, isHere } from '../../people';
import { fightNow } from '../../player/fights';
import { bestPower } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { isResident, residentsOf } from '../../residents';
import { countOfPiece, held, note, pieces, ResultCode, raider, stamina, Task } from './pieces';

const [ONCE, AT_ONCE] = [1, 2];
const FIVE = 5;
/** Maximum number of raids per tap, whatever the player has saved. */
const MAX_RAIDS = 30;

const BOTS = 3;
const PEOPLE = 2;
/** The stronger of two players has at most 1.5 times the power of the other. */
const MAX_POWER_DISTANCE = Math.log(1.5);
const FORCE = 0.95;
const MAX_REPORTS = 20;

const shown = ofPlayer('raidTargets', {
  piece: 0,
  bots: [] as number[],
  people: [] as OnlyId[],
});
const reports = ofPlayer('raidReports', { all: [] as Given<pbRTLog>[] });
export const reportsOf = (player: Player) =>
  withNamesNow(player.world, 'targetname', reports(player).all);

function report(player: Player, log: Given<pbRTLog>) {
  reports(player).all = [log, ...reports(player).all].slice(0, MAX_REPORTS);
}

// ---- targets ---------------------------------------------------------------------------------

const isSafe = (player: Player): boolean => raider(player).truce > player.world.now;

/**
 * Finds two people of similar strength: players who have the piece, or else residents, who are
 * given one now.
 */
function peopleWith(player: Player, piece: number): Player[] {
  const { world } = player;
  if (isNight(world.now)) return [];
  const powerOf = (one: Player) => Math.max(1, bestPower(one));
  const distance = (one: Player) => Math.abs(Math.log(powerOf(one) / powerOf(player)));
  const [owners, near] = world.look(() => [
    everybody(world).filter(
      (person) =>
        person !== player &&
        !isResident(person) &&
        countOfPiece(person, piece) &&
        !isSafe(person) &&
        distance(person) <= MAX_POWER_DISTANCE,
    ),
    residentsOf(world)
      .sort((a, b) => distance(a) - distance(b))
      .slice(0, PEOPLE * 3),
  ]);
  const found = [...shuffled(owners), ...shuffled(near)].slice(0, PEOPLE);
  for (const one of found) if (!countOfPiece(one, piece)) pieces.add(one, piece, 1);
  return found;
}

/** The bots whose level is closest to the player's, other than those of the last search. */
function botsFor(player: Player): number[] {
  const { level } = role(player);
  const last = shown(player).bots;
  return CmnTable.GetLBList('grabbot_cp_utf8')
    .filter(({ id }) => !last.includes(id))
    .sort((a, b) => Math.abs(a.lev - level) - Math.abs(b.lev - level))
    .slice(0, BOTS)
    .map(({ id }) => id);
}

export function find(player: Player, { param1: piece }: pbRTQueryOpt) {
  if (!isPiece(piece)) refuse(ResultCode.unknown);
  if (countOfPiece(player, piece)) refuse(ResultCode.owned);
  const [bots, people] = [botsFor(player), peopleWith(player, piece)];
  Object.assign(shown(player), { piece, bots, people: people.map(({ id }) => id) });
  const targetinfos: Given<pbRTMatchTarget>[] = [
    ...bots.map((robotid) => ({ robotid })),
    ...people.map((person) => {
      const { headId: headid, headframeid, lev: level } = introduced(person);
      const name = fullName(person);
      return {
        targetonlyid: person.id,
        headid,
        headframeid,
        level,
        name,
        fightscore: bestPower(person),
      };
    }),
  ];
  player.send('31.47', { playeronlyid: player.id, pieceid: piece, targetinfos });
}

// ---- a raid -------------------------------------------------------------------------------------

const token = () => GlobalID.getVal(GlobalID.EGF_RT_ROB_ITEMID);
const canPay = (player: Player, useTokens = true) =>
  stamina(player).left > 0 || (useTokens && countOf(player, token()) > 0);

/** Uses stamina first, then tokens. */
function pay(player: Player) {
  const own = stamina(player);
  if (own.left) own.use(ResultCode.tired);
  else take(player, [[token(), 1]], ResultCode.tired);
}

interface Raid extends Given<pbRTRobResult> {
  record: Given<pbFightResult>;
}

/** Fights once and gives the spoils. A piece that belonged to a person is taken away there. */
function raid(player: Player, piece: number, target: number | Player): Raid {
  const isBot = typeof target === 'number';
  const { win, record } = fightNow(
    player,
    GlobalID.getVal(GlobalID.EGF_RT_INSID),
    isBot ? { foes: guardsOf(target) } : { rival: target },
  );
  const isFound =
    win &&
    (isBot
      ? !randomInt(GlobalID.getVal(GlobalID.EGF_RT_ROBROBOTGETPIECE_TIMES))
      : randomInt(100) < GlobalID.getVal(GlobalID.EGF_RT_ROBPLAYER_ODDS));
  did(player, Deed.RAID);
  note(player, Task.RAIDS);
  if (isFound) {
    give(player, [[piece, 1]]);
    note(player, Task.PIECES);
    if (!isBot) rob(player, target, piece);
  }
  const outcome = isFound ? RaidOutcome.found : win ? RaidOutcome.nothing : RaidOutcome.lost;
  give(player, rewardsFor(outcome));
  return {
    resulttype: outcome,
    pieceid: piece,
    // Clients know bots by their ids.
    record: isBot ? { ...record, rightside: { onlyid: target } } : record,
  };
}

function guardsOf(bot: number) {
  const { name, lev: level, headid: head } = GetLB('grabbot_cp_utf8').getDetail(bot)!;
  const cards = placesOf(five(level, FORCE)).map((one) => one.join('_'));
  return botTeam(cards.join('|'), { name, level, head });
}

function rob(player: Player, owner: Player, pieceid: number) {
  pieces.remove!(owner, pieceid, 1);
  const log = { logtime: player.world.now, pieceid, piecenum: 1 };
  report(player, { ...log, logtype: 1, targetname: fullName(owner) });
  report(owner, { ...log, logtype: 0, targetname: fullName(player) });
  if (isResident(owner) || isHere(owner)) return;
  const piece = GetLB('wuping_cp_utf8').getDetail(pieceid)!.name;
  sendMail(owner, {
    title: '碎片被夺走了',
    text: `${RichTextUtils.escape(role(player).name)}夺走了你的${piece}。\n去夺回来吧，我先把茶泡上。\n赤狐`,
  });
}

/**
 * The client plays a single raid. Five in a row are possible only against bots, and end early when
 * the piece is found or the player can't pay for another raid.
 */
export function robOnce(player: Player, query: pbRTQueryOpt) {
  const { param1: piece, param2: times, targetrobotid: bot, targetonlyid: id } = query;
  if (times !== 1 && (times !== FIVE || !bot)) refuse(ResultCode.unknown);
  if (countOfPiece(player, piece)) refuse(ResultCode.owned);
  const target = bot || personWith(player, piece, id);
  const seen = shown(player);
  if (piece !== seen.piece || !(bot ? seen.bots.includes(bot) : seen.people.includes(id))) {
    refuse(ResultCode.nobody);
  }
  // Players who rob others lose their own truce.
  if (!bot) raider(player).truce = 0;
  if (!canPay(player)) refuse(ResultCode.tired);
  const results: Raid[] = [];
  while (results.length < times && !countOfPiece(player, piece) && canPay(player)) {
    pay(player);
    results.push(raid(player, piece, target));
  }
  return answer(player, ONCE, results, times === 1);
}

function personWith(player: Player, piece: number, id: OnlyId): Player {
  const owner = player.world.player(id);
  if (!owner || owner === player) refuse(ResultCode.nobody);
  if (isNight(player.world.now)) refuse(ResultCode.night);
  if (isSafe(owner)) refuse(ResultCode.truce);
  if (!countOfPiece(owner, piece)) refuse(ResultCode.isGone);
  return owner;
}

/** Raids bots until the cube is complete, or until stamina and, if allowed, tokens are used up. */
export function robAll(player: Player, { param1: cube, param2: useTokens }: pbRTQueryOpt) {
  const row = cubeOf(cube) ?? refuse(ResultCode.unknown);
  const missing = () => piecesOf(row).find((id) => !countOfPiece(player, id));
  if (!missing()) refuse(ResultCode.owned);
  const goesOn = () => canPay(player, !!useTokens);
  if (!goesOn()) refuse(ResultCode.tired);
  const results: Raid[] = [];
  const bots = botsFor(player);
  for (let piece = missing(); piece && goesOn() && results.length < MAX_RAIDS; piece = missing()) {
    pay(player);
    results.push(raid(player, piece, oneOf(bots)));
  }
  return answer(player, AT_ONCE, results);
}

function answer(player: Player, robtype: number, raids: readonly Raid[], isWatched = false) {
  player.send('31.45', {
    playeronlyid: player.id,
    robtype,
    avoidfightendtick: raider(player).truce,
    results: raids.map(({ record: _, ...result }) => result),
    ...(isWatched && { fightresult: raids[0]!.record }),
  });
}

// ---- raids by residents -------------------------------------------------------------------------

/**
 * Minimum time between two visits to a player in seconds, and how many times as strong the resident
 * may be.
 */
const VISIT_INTERVAL = 6 * HOUR;
const MAX_POWER_RATIO = 1.1;
const visits = ofPlayer('raidVisits', { last: 0 });

const anyPiece = (player: Player) =>
  Object.entries(held(player).pieces).find(([, count]) => count > 0)?.[0];

/** Lets a resident rob a player. Returns false if there is none to rob. */
export function robPlayer(resident: Player): boolean {
  const { world } = resident;
  if (isNight(world.now)) return false;
  const canVisit = (person: Player) =>
    !isResident(person) &&
    !!anyPiece(person) &&
    !isSafe(person) &&
    bestPower(resident) < bestPower(person) * MAX_POWER_RATIO &&
    !world.isRecent(visits(person).last, VISIT_INTERVAL);
  const owners = world.look(() => everybody(world).filter(canVisit));
  if (!owners.length) return false;
  const owner = oneOf(owners);
  visits(owner).last = world.now;
  raid(resident, Number(anyPiece(owner)), owner);
  return true;
}
