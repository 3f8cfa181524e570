/**
 * Races for places in a ranking. The ranking is final an hour before the end, and prizes are sent
 * at the end. There are also rewards for scores, and a bargain that brings something each day.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { type Activity, rewardsOf } from '#logic/entity/activities';
import { place } from '#logic/entity/donors';
import {
  bandsOf,
  boardOf,
  daysOf,
  eventOf,
  isAcross,
  isForEggs,
  PAUSE,
  raceEvents,
  raceOf,
  Side,
  sideOf,
  wonAt,
} from '#logic/entity/races';
import { GetLB } from '#logic/tables/CmnTable';
import { getBit } from '#utils/bits';
import { dayOf } from '../../calendar';
import { role } from '../../core/accounts';
import { type Feature, ofPlayer, ofWorld, type Player, refuse, type World } from '../../feature';
import { reward } from '../../goods';
import { everybody } from '../../people';
import { sendMail } from '../../player/mail';
import { serverDay, serverDayOn } from '../../player/role';
import { keepsRuns } from '../../player/runs';
import { isResident } from '../../residents';
import { rule } from '../activities/rules';
import { type Run, runs } from '../activities/timetable';
import { loopEvent } from '../loopEvents';
import { type Entry, ranks } from '../rankings';
import { boards, type Line, noteStarts, racesNow, scoreOf, standing } from './standing';

const DONE = 0;
/** Error codes of "28.228" and "28.230". */
const TargetCode = { over: 1, unknown: 2, notReached: 3, had: 4 } as const;
const DayCode = { over: 1, unknown: 2, later: 3, had: 4, notPaid: 5 } as const;

function letterFor(race: Activity, rank: number, score: number) {
  if (isForEggs(race)) {
    return {
      title: '彩蛋榜奖励',
      text: `你砸了${score}个彩蛋，名列第${rank}名。/n手艺不错，缺学徒时我找你。`,
      sender: '牛烈',
    };
  }
  if (isAcross(race)) {
    return {
      title: '跨服榜奖励',
      text: `你在${race.name}中名列跨服第${rank}名。/n奖励从对岸捎来，一点没湿。`,
      sender: '夏荷',
    };
  }
  return {
    title: '争先榜奖励',
    text: `你在${race.name}中名列第${rank}名，奖励在信里。/n喝口水，太阳我替你看着。`,
    sender: '烈阳',
  };
}

const LISTED = 100;
/** Types of activities beside a race for which players have a state. */
const SIDES: readonly number[] = [Side.targets, Side.bargain];

// ---- targets and bargains --------------------------------------------------------------------

interface Part {
  /** The run that this state belongs to. */
  began: number;
  /** Bits of the claimed targets or days. */
  had: number;
  isPaid: boolean;
}

/** State of targets and bargains, by id of the activity. */
const parts = ofPlayer('races', { all: {} as Record<number, Part> }, (player, now, before) => {
  if (!before || bargainsIn(now) !== bargainsIn(before)) tellBargains(player);
});
const isBargain = (id: string) =>
  GetLB('hdmain_cp_utf8').find(Number(id))?.subType === Side.bargain;
const bargainsIn = ({ all }: { all: Record<number, Part> }) =>
  JSON.stringify(Object.entries(all).filter(([id]) => isBargain(id)));

const begun = { had: 0, isPaid: false };
/** The day of the server on which a run began, which decides what it brings. */
const firstDay = (world: World, began: number) => serverDayOn(world, dayOf(began));

keepsRuns<Part>((player) => parts(player).all, {
  name(id) {
    const side = GetLB('hdmain_cp_utf8').find(id);
    return side ? raceOf(side).name : '';
  },
  now: ({ world }) =>
    new Map(
      runs(world)
        .filter(({ activity }) => SIDES.includes(activity.subType))
        .map(({ activity, begin }) => [activity.mainID, begin]),
    ),
  begins: () => begun,
  /** The purchase of a bargain pays for all of its days. */
  unclaimed(player, id, { began, had, isPaid }) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    if (!activity || (!isPaid && activity.openLev > role(player).level)) return [];
    const due =
      activity.subType === Side.bargain
        ? daysOf(activity, firstDay(player.world, began)).filter(() => isPaid)
        : reachedIn(player, activity, began);
    return due.filter(({ subID }) => !getBit(had, subID)).map(({ rwd0 }) => rwd0);
  },
});

/** Targets whose score the player has reached. */
function reachedIn(player: Player, targets: Activity, began: number) {
  const score = scoreOf(player, raceOf(targets), began);
  const all = rewardsOf(targets.mainID, firstDay(player.world, began));
  return all.filter(({ param2 }) => score >= param2);
}

const partOf = (player: Player, { activity, begin: began }: Run): Part =>
  parts(player).all[activity.mainID] ?? { ...begun, began };
function change(player: Player, run: Run, changes: Partial<Part>) {
  parts(player).all[run.activity.mainID] = { ...partOf(player, run), ...changes };
}
const withBit = (bits: number, bit: number) => bits | (1 << bit);

const runOf = (world: World, id: number, kind: number) =>
  runs(world).find(({ activity }) => activity.mainID === id && activity.subType === kind);

function tellBargains(player: Player) {
  const all = runs(player.world).filter(({ activity }) => activity.subType === Side.bargain);
  const datalist = all.map((run) => {
    const { began, had, isPaid } = partOf(player, run);
    return { actid: run.activity.mainID, nVer: began, isPay: isPaid, nGot: had };
  });
  player.send('28.231', { datalist });
}

/** Whether the player can claim a target or a day. */
function canTakeTarget(player: Player, run: Run): boolean {
  const { had } = partOf(player, run);
  return reachedIn(player, run.activity, run.begin).some(({ subID }) => !getBit(had, subID));
}
function canTakeDay(player: Player, run: Run): boolean {
  const { had, isPaid } = partOf(player, run);
  return (
    isPaid && daysOf(run.activity).some(({ subID }) => subID <= run.day && !getBit(had, subID))
  );
}
rule([Side.targets], { waits: canTakeTarget });
rule([Side.bargain], { waits: canTakeDay, paid: bringDays });
// These races only have prizes for places, which are sent by mail.
rule([Kind.LIMIT_RANK, Kind.kfxsph_lieming], { waits: () => false });

for (const event of raceEvents) {
  loopEvent(event, (player) => {
    const run = racesNow(player.world).find(({ activity }) => eventOf(activity) === event);
    return (
      run && { chartnum: scoreOf(player, run.activity, run.begin), bitgot: takenIn(player, run) }
    );
  });
}
/** The player's progress in the race behind a ranking between cities. */
export function progressAcross(player: Player, board: number) {
  const run = racesNow(player.world).find(({ activity }) => activity.kuafuRankType === board);
  if (!run) return { score: 0, taken: 0 };
  return { score: scoreOf(player, run.activity, run.begin), taken: takenIn(player, run) };
}
/** Bits of the targets that the player has claimed in a race. */
function takenIn(player: Player, { activity }: Run): number {
  const targets = sideOf(activity, Side.targets);
  return (targets && parts(player).all[targets.mainID]?.had) ?? 0;
}

// ---- ranking and prizes ----------------------------------------------------------------------

interface Race {
  began: number;
  ends: number;
  /** The final ranking, by zone. */
  decided?: Record<number, Line[]>;
}

/** Races that are running, or have ended while the server was off, by id. */
const currentRaces = ofWorld('raceResults', { all: {} as Record<number, Race> });

/** Stands for all zones, in races between cities. */
const ALL = 0;
const zoneFor = (race: Activity, player: Player) => (isAcross(race) ? ALL : role(player).zone);

function goOn(world: World) {
  const { all } = currentRaces(world);
  for (const [id, race] of Object.entries(all)) {
    const activity = GetLB('hdmain_cp_utf8').find(Number(id));
    if (activity && world.now >= race.ends - PAUSE) race.decided ??= decide(world, activity, race);
    if (world.now < race.ends) continue;
    if (activity) sendLetters(world, activity, race);
    delete all[Number(id)];
  }
  for (const { activity, begin, end } of racesNow(world)) {
    if (all[activity.mainID]?.began !== begin) all[activity.mainID] = { began: begin, ends: end };
  }
}

function decide(world: World, activity: Activity, { began, ends }: Race) {
  const zones = new Set(everybody(world).map((one) => zoneFor(activity, one)));
  const run = { activity, begin: began, end: ends };
  return Object.fromEntries([...zones].map((zone) => [zone, standing(world, run, zone)]));
}

function sendLetters(world: World, race: Activity, { began, decided = {} }: Race) {
  const bands = bandsOf(race, firstDay(world, began));
  for (const lines of Object.values(decided)) {
    const entries = lines.map((line) => ({ ...line, dwValue: line.value }));
    for (const { rank, entry } of place(entries, bands)) {
      const player = entry && world.player(entry.id);
      const won = player && !isResident(player) && wonAt(rank, entry.value, bands);
      if (won) sendMail(player, { ...letterFor(race, rank, entry.value), goods: won.goods });
    }
  }
}

for (const board of boards) {
  ranks(board, (world, asker) => {
    const run = racesNow(world).find(({ activity }) => boardOf(activity) === board);
    if (!run) return [];
    const zone = zoneFor(run.activity, asker);
    const { decided } = currentRaces(world).all[run.activity.mainID] ?? {};
    const lines = decided?.[zone] ?? standing(world, run, zone);
    return lines.slice(0, LISTED).flatMap(({ id, value }): Entry[] => {
      const player = world.player(id);
      return player ? [{ player, value }] : [];
    });
  });
}

// ---- requests -----------------------------------------------------------------------------------

function takeTarget(player: Player, id: number, task: number) {
  const run = runOf(player.world, id, Side.targets) ?? refuse(TargetCode.over);
  const targets = rewardsOf(id, serverDay(player.world));
  const target = targets.find(({ subID }) => subID === task) ?? refuse(TargetCode.unknown);
  const { had } = partOf(player, run);
  if (getBit(had, task)) refuse(TargetCode.had);
  if (scoreOf(player, raceOf(run.activity), run.begin) < target.param2) {
    refuse(TargetCode.notReached);
  }
  change(player, run, { had: withBit(had, task) });
  reward(player, target.rwd0);
  return DONE;
}

function takeDay(player: Player, id: number, day: number) {
  const run = runOf(player.world, id, Side.bargain) ?? refuse(DayCode.over);
  const days = daysOf(run.activity, serverDay(player.world));
  const gift = days.find(({ subID }) => subID === day) ?? refuse(DayCode.unknown);
  const { had, isPaid } = partOf(player, run);
  if (!isPaid) refuse(DayCode.notPaid);
  if (day > run.day) refuse(DayCode.later);
  if (getBit(had, day)) refuse(DayCode.had);
  change(player, run, { had: withBit(had, day) });
  reward(player, gift.rwd0);
  return DONE;
}

/** A payment after the end brings all days at once. */
function bringDays(player: Player, bargain: Activity) {
  const run = runOf(player.world, bargain.mainID, Side.bargain);
  if (run) change(player, run, { isPaid: true });
  else
    reward(
      player,
      daysOf(bargain, serverDay(player.world))
        .map(({ rwd0 }) => rwd0)
        .join('|'),
    );
}

/**
 * Notes where the player starts in new races. Before, old ones end with where he started in them.
 */
function join(player: Player) {
  goOn(player.world);
  noteStarts(player);
}

export const feature: Feature = {
  tick: goOn,
  closesDay: goOn,
  login: join,
  newDay(player) {
    join(player);
    // Other races may have begun. The state of players who claimed nothing in the last ones hasn't
    // changed, so it wouldn't be sent.
    tellBargains(player);
  },

  requests: {
    '28.227': (player, { actid, taskid }) => takeTarget(player, actid, taskid),
    '28.229': (player, { actid, day }) => takeDay(player, actid, day),
  },
};
