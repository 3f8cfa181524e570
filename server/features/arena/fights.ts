/** Arena fights: the player's own, and attacks by residents. */

import { TypeOfFight } from '#enmu/battle';
import { ATTACK, DEFENCE } from '#enmu/card';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { InsMapType } from '#enmu/InsMapType';
import { ArenaReport, FREE_FIGHTS } from '#logic/entity/arena';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Given, pbRaceFightLog, stQueryRaceInfo } from '#netData';
import { HOUR } from '#utils/seconds';
import { nameNow, role } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { ofPlayer, type Player, refuse } from '../../feature';
import { botTeam } from '../../fight/teams';
import { itemsIn, take } from '../../goods';
import { chance, oneOf } from '../../luck';
import { everybody, introduced, personNamed, shown } from '../../people';
import { fightNow, settles, startFight } from '../../player/fights';
import { keptFight, replayId } from '../../player/keptFights';
import { powerIn } from '../../player/lineUps';
import { EASY_RIVAL, isResident } from '../../residents';
import { triesOf } from '../../tries';
import { giveBubble, giveTitle, hasTitle } from '../looks';
import { taskOf } from '../quests';
import {
  arena,
  placeOf,
  places,
  pointsOf,
  type Rival,
  rivalWith,
  seen,
  setPoints,
  standingOf,
} from './places';

const ARENA = 3001;

/** Error codes of a challenge. */
const NO_TARGET = 3;
const NO_TICKET = 5;
const STILL_FIGHTING = 10;

const MAX_REPORTS = 20;

/** Titles for a high place and for many victories. */
const HIGH = { place: 100, title: 107, bubble: 4 };
const OFTEN = { times: 50, title: 104 };

// ---- choosing opponents -------------------------------------------------------------------------

/** One opponent each is drawn from this many people who are nearest in power and in points. */
const POOL_SIZE = 6;
const AHEAD = [1, 0.7, 0.4];
/** Opponents of the last two draws. */
const MAX_EARLIER = 10;

/**
 * Draws new opponents: one of similar power, one of similar points, and three bots that aren't
 * ranked below the player.
 */
export function drawRivals(player: Player) {
  const own = arena(player);
  const others = places(player.world, role(player).zone).filter(({ id }) => id !== player.id);
  const people = others.filter((one) => one.player);
  const bots = others.filter((one) => one.bot);
  own.earlier = [...own.rivals, ...own.earlier].slice(0, MAX_EARLIER);
  own.rivals = [...drawPeople(player, people), ...drawBots(pointsOf(player), bots)];
  own.draws++;
}

/**
 * Draws one opponent of similar power and one of similar points. The first is an easy one if the
 * player has never won, or has a task to meet him.
 */
function drawPeople(player: Player, people: readonly Rival[]): Set<OnlyId> {
  const nearest = (apart: (one: Rival) => number) =>
    [...people].sort((a, b) => apart(a) - apart(b)).slice(0, POOL_SIZE);
  const power = powerIn(player, ATTACK);
  const asStrong = player.world.look(() =>
    nearest((one) => Math.abs(powerIn(one.player!, DEFENCE) - power)),
  );
  const points = pointsOf(player);
  const asHigh = nearest((one) => Math.abs(one.points - points));

  const { zone } = role(player);
  const isExpected = !arena(player).won || !!taskOf(player)?.name.includes(EASY_RIVAL);
  const first = isExpected ? personNamed(player.world, `s${zone}.${EASY_RIVAL}`) : undefined;
  const chosen = new Set<OnlyId>(first ? [first.id] : []);
  for (const near of [asStrong, asHigh]) {
    const free = near.filter(({ id }) => !chosen.has(id));
    if (chosen.size < 2 && free.length) chosen.add(oneOf(free).id);
  }
  return chosen;
}

/** Draws three bots from the player's place upwards, all with different names. */
function drawBots(points: number, bots: readonly Rival[]): OnlyId[] {
  const place = bots.filter((one) => one.points >= points).length;
  const names = new Set<string>();
  return AHEAD.map((share) => {
    const wanted = Math.floor(place * share * (0.9 + chance() * 0.1));
    const from = Math.min(wanted, bots.length - 2 * AHEAD.length);
    const { id, bot } = bots.slice(from).find((one) => !names.has(one.bot!.name))!;
    names.add(bot!.name);
    return id;
  });
}

// ---- what a fight changes -----------------------------------------------------------------------

const between = (least: number, value: number, most: number) =>
  Math.round(Math.min(most, Math.max(least, value)));

/** Points that both sides win or lose. Beating a higher-ranked opponent earns more. */
function pointChanges(own: number, foe: number, win: boolean): [own: number, foe: number] {
  const gain = between(6, 18 + (foe - own) / 6, 60);
  const loss = between(3, 9 - (foe - own) / 16, 20);
  return win ? [gain, -Math.round(gain / 2)] : [-loss, loss];
}

interface Report {
  /** Id of the recording. */
  kept: number;
  how: number;
  points: number;
  time: number;
  foe: Given<pbRaceFightLog>;
}
const reports = ofPlayer(
  'arenaReports',
  { all: [] as Report[], isNew: false },
  (player, { isNew }) => {
    if (isNew) player.send('16.21');
  },
);

function report(player: Player, foe: Rival, fight: Omit<Report, 'foe' | 'time'>) {
  if (isResident(player)) return;
  const { name, onlyid = 0, botid = 0, lev = 0, headId = 0, headframe = 0 } = seen(foe);
  const target = {
    targetname: name,
    targetonlyid: onlyid,
    targetbotid: botid,
    targetlevel: lev,
    targetheadId: headId,
    targetheadframeid: headframe,
  };
  const one = { ...fight, time: player.world.now, foe: target };
  reports(player).all = [one, ...reports(player).all].slice(0, MAX_REPORTS);
}

/** All fight reports, newest first. Marks them as read. */
export function reportsOf(player: Player): Given<pbRaceFightLog>[] {
  const own = reports(player);
  own.isNew = false;
  const { myname, lev, headId, headframeid } = introduced(player);
  const me = {
    myname,
    myonlyid: player.id,
    mylevel: lev,
    myheadId: headId,
    myheadframeid: headframeid,
  };
  return own.all.map(({ kept, how, points, time, foe }) => ({
    ...me,
    ...foe,
    targetname: nameNow(player.world, foe.targetname ?? ''),
    fightindex: replayId(player.world, kept),
    resulttype: how,
    changepoing: points,
    thetime: time,
  }));
}

// ---- the player's fights ------------------------------------------------------------------------

function useTry(player: Player) {
  const own = arena(player);
  const tries = triesOf(player, own.tried, { free: FREE_FIGHTS });
  if (tries.left) tries.count();
  else take(player, [[GlobalID.getVal(GameValue.arenaTicket), 1]], NO_TICKET);
}

function fightAgainst(player: Player, rival: Rival) {
  const { name = '', lev: level = 0, headId: head = 0, fightscore: power } = seen(rival);
  const against = rival.player
    ? { rival: rival.player, rivalLineUp: DEFENCE }
    : { foes: botTeam(rival.bot!.card, { name, level, head, power, grown: rival.grown }) };
  return startFight(player, ARENA, {
    busy: STILL_FIGHTING,
    lineUp: ATTACK,
    keepAs: TypeOfFight.TF_JJC,
    ...against,
  });
}

/** People are identified by `onlyid`, bots by their number in `parm1`. */
export function challenge(player: Player, { onlyid, parm1 }: stQueryRaceInfo) {
  const id = onlyid || parm1;
  const own = arena(player);
  const isOffered = [...own.rivals, ...own.earlier].includes(id);
  const rival = (isOffered && rivalWith(player.world, id)) || refuse(NO_TARGET);
  useTry(player);
  player.send('16.12', {
    targetname: seen(rival).name ?? '',
    ...(rival.player
      ? { targetonlyid: id, targetinfo: shown(rival.player) }
      : { botid: Number(id) }),
  });
  const { win, kept } = fightAgainst(player, rival);

  const before = pointsOf(player);
  own.standing = standingOf(player);
  const [change, ofFoe] = pointChanges(before, rival.points, win);
  setPoints(player, before + change);
  if (rival.player) defended(rival.player, player, { win, kept: kept!, points: ofFoe });
  const how = win ? ArenaReport.won : ArenaReport.lost;
  report(player, rival, { kept: kept!, how, points: change });
  own.fights++;
  own.won += Number(win);
  own.streak = win ? own.streak + 1 : 0;
  did(player, Deed.ARENA);
  notePlaces(player, kept!, id);
  honour(player);
  drawRivals(player);
  own.earlier = [];
  own.result = {
    iswin: win,
    myfinalracepoint: pointsOf(player),
    mychangeracepoint: pointsOf(player) - before,
    mycwincount: own.streak,
    ...shownAfter(rival, ofFoe),
  };
}

/** The opponent's part of the result. Points of bots never change. */
function shownAfter(rival: Rival, change: number) {
  const { name = '', lev = 0, sex = 0, headId = 0, headframe = 0 } = seen(rival);
  return {
    targetname: name,
    targetlev: lev,
    targetsex: sex,
    targetchangeracepoint: rival.player ? change : 0,
    targetfinalracepoint: rival.player ? pointsOf(rival.player) : rival.points,
    headid: headId,
    targetheadframe: headframe,
  };
}

/** Adds both places to the recording, for the hall of past fights. */
function notePlaces(player: Player, kept: number, foe: OnlyId) {
  const { world } = player;
  const all = places(world, role(player).zone);
  const { teams } = keptFight(world, kept)!;
  for (const [i, id] of [player.id, foe].entries()) {
    const racerank = all.findIndex((one) => one.id === id) + 1;
    teams[i]!.side = { ...teams[i]!.side, racerank };
  }
}

function honour(player: Player) {
  const place = placeOf(player);
  if (place <= HIGH.place && !hasTitle(player, HIGH.title)) {
    giveTitle(player, HIGH.title);
    giveBubble(player, HIGH.bubble);
  }
  if (arena(player).won >= OFTEN.times && !hasTitle(player, OFTEN.title)) {
    giveTitle(player, OFTEN.title);
  }
}

/**
 * The points have already changed, even if the player gave up. This sends the result and its
 * reward.
 */
settles(InsMapType.IMT_Jingji, (player) => {
  const own = arena(player);
  const { result } = own;
  // A fight started by a tester has no result.
  if (!result) return '';
  own.result = own.standing = undefined;
  const [row] = CmnTable.GetLBList('raceprize_cp');
  const goods = result.iswin ? row!.rwd4Suc : row!.rwd4Lose;
  own.told = { ...result, items: itemsIn(goods) };
  player.send('16.9', own.told);
  return goods;
});

// ---- attacks by residents -----------------------------------------------------------------------

/**
 * Limits for attacks on a player: the pause between them, the maximum difference in points, and the
 * number per day.
 */
const ATTACK_INTERVAL = HOUR / 3;
const MAX_DISTANCE = 200;
const ATTACKS_A_DAY = 3;

export const attacks = ofPlayer('arenaAttacks', { last: 0, today: 0 });

/** Makes a resident attack a player with similar points. Returns false if there is none. */
export function attackPlayer(resident: Player): boolean {
  const { world } = resident;
  const isNear = (player: Player) =>
    !isResident(player) &&
    role(player).zone === role(resident).zone &&
    arena(player).fights > 0 &&
    attacks(player).today < ATTACKS_A_DAY &&
    !world.isRecent(attacks(player).last, ATTACK_INTERVAL) &&
    Math.abs(pointsOf(player) - pointsOf(resident)) < MAX_DISTANCE;
  const near = world.look(() => everybody(world).filter(isNear));
  if (!near.length) return false;
  attack(resident, oneOf(near));
  return true;
}

export function attack(resident: Player, player: Player) {
  const { win, kept } = fightNow(resident, ARENA, {
    lineUp: ATTACK,
    rival: player,
    rivalLineUp: DEFENCE,
    keepAs: TypeOfFight.TF_JJC,
  });
  const before = pointsOf(resident);
  const [change, points] = pointChanges(before, pointsOf(player), win);
  setPoints(resident, before + change);
  defended(player, resident, { win, kept: kept!, points });
  notePlaces(resident, kept!, player.id);
  attacks(player).last = player.world.now;
  attacks(player).today++;
}

/** Applies the result of an attack to the defender, who finds it among the reports. */
function defended(
  player: Player,
  by: Player,
  fight: { win: boolean; kept: number; points: number },
) {
  const { win, kept, points } = fight;
  setPoints(player, pointsOf(player) + points);
  if (isResident(player)) return;
  const foe = rivalWith(player.world, by.id)!;
  report(player, foe, { kept, how: win ? ArenaReport.fell : ArenaReport.held, points });
  reports(player).isNew = true;
}
