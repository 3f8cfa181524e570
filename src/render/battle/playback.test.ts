/**
 * Plays random fights in the client, and compares what it shows with the fighters' states on the
 * server.
 */

import { readFileSync } from 'node:fs';
import { beforeAll, expect, test, vi } from 'vitest';
import '../../allClasses';
import { combatTimer, create, stage } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { artOf } from '#logic/entity/rise';
import { BootStore } from '#logic/net/BootStore';
import { decodeBody } from '#logic/net/decoder';
import { encodeBody } from '#logic/net/encoder';
import { readSchemas, schemaFiles, typeOf } from '#logic/net/schemas';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbFightResult } from '#netData';
import { pairsOf } from '#utils/pairs';
import { player } from '#utils/player';
import { type Chance, chanceFrom } from '../../../server/fight/chance';
import { fight } from '../../../server/fight/fight';
import { Recorder } from '../../../server/fight/record';
import { Status } from '../../../server/fight/statuses';
import type { Assist, Fighter, Team } from '../../../server/fight/teams';
import { Unit } from '../../../server/fight/unit';
import { anyFight } from '../../../tests/anyFight';
import { until } from '../../../tests/player';
import '../../../tests/windows';
import { AvatarHandler } from '../role/AvatarHandler';
import type { ActionUtils } from './action/ActionUtils';
import { FProcMgr } from './FProcMgr';
import { playable } from './fightRecord';
import { deedsIn, foesLeft } from './fightStatistics';
import { MgrFightRec } from './MgrFightRec';
import type { RTFightStage } from './runtime/RTFightStage';
import type { RTSpeedHead } from './runtime/RTSpeedHead';

const CAMPAIGN = 1;
const ROUNDS = 15;
const LEVEL = 100;
/**
 * Enough for every change. After larger ones,
 * `FIGHTS=300 npx vitest run src/render/battle/playback.test.ts` finds rare cases.
 */
const FIGHTS = Number(process.env.FIGHTS) || 5;
/** Frame length in ms, longer than usual to speed up the test. */
const FRAME = 50;

/**
 * One battlefield serves all tests, so each fight starts on what the previous one left behind.
 * `watch` puts its spies on this object and has to remove them before the next fight.
 */
let field: FProcMgr;

// Builds the globals of the client that a fight needs. `pbRoot` has to be set before `sent` looks
// up a type in it, and `s_HandleFight` before `begin` plays a record through it.
beforeAll(() => {
  const texts = schemaFiles.map((name) => readFileSync(`assets/protobuf/${name}`, 'utf8'));
  BootStore.pbRoot = readSchemas(texts);
  player.record = new RecordData();
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  const fights = create(MgrFightRec);
  // Chat and the damage total do nothing here, and `Turn2Combat` only turns the field on.
  Object.assign(GlobalRef, {
    s_HandleFight: fights,
    s_Combat: { disContinue: false, DrawTotDmg() {} },
    s_FunEntry: { hideChat() {}, Turn2Combat: (one: FProcMgr) => one.TurnOn() },
  });
  field = create(FProcMgr);
  fights.RegFRLay(CAMPAIGN, field);
});

// ---- teams -------------------------------------------------------------------------------------

function hero(template: number, place: number): Fighter {
  const row = GetLB('cards_cp').getDetail(template)!;
  const attrs = AttrKind.AddMoreAttrs(getBaseAttr({ lev: LEVEL, insqua: 6 }, row), '');
  return { template, level: LEVEL, place, attrs, skills: pairsOf(row.skills), art: artOf(row, 1) };
}

/** A random team. Some have a lord, and some have helpers. */
function anyTeam(chance: Chance): Team {
  // Relies on `chance` staying below 1: 0.5 with a list of 4 gives index 2, while 1 would give
  // index 4, past the end.
  const oneOf = <Item>(list: readonly Item[]) => list[Math.floor(chance() * list.length)]!;
  const heroes = CmnTable.GetLBList('cards_cp').map(({ id }) => id);
  const skills = CmnTable.GetLBList('jineng_cp').flatMap((levels) => Object.values(levels));
  const ofLords = skills.filter(({ typeName }) => typeName === '领主技能').map(({ id }) => id);
  // Both picks are independent, so a lord can get the same skill twice. They are drawn even if the
  // team ends up without a lord.
  const casts = [oneOf(ofLords), oneOf(ofLords)].map((id) => [id, 1] as const);
  const assists = [100206, 100806, 104706].map(
    (id, slot): Assist => ({ ...hero(id, slot), chance: 0.5, entrance: [57101 + slot, 1] }),
  );
  // The order of these draws is part of what a seed means: five heroes, then the lord, then the
  // helpers. Another draw in between changes all later ones, including those for the second team.
  return {
    fighters: [0, 3, 4, 5, 6].map((place) => hero(oneOf(heroes), place)),
    lord: chance() < 0.5 ? { template: 10001, level: 1, casts, passives: [] } : undefined,
    assists: chance() < 0.5 ? assists : [],
    side: { playername: 'Ann' },
  };
}

// ---- states on the server and in the client -----------------------------------------------------

interface State {
  life: number;
  shield: number;
  energy: number;
  /** Stacks of each visible status. */
  statuses: string;
}
/**
 * Keyed by the fighter's id, which is `tmpID` in the client.
 */
type States = ReadonlyMap<number, State>;

/**
 * Sorted by id, so that the order in which statuses were attached doesn't count. Unless one of
 * them is `risen`, two stacks of 90 and one of 40 give "40 x 1, 90 x 2".
 */
const textOf = (plies: ReadonlyMap<number, number>) =>
  [...plies]
    .filter(([id]) => id !== Status.risen)
    .sort(([one], [other]) => one - other)
    .map(([id, times]) => `${id} x ${times}`)
    .join(', ');

function fought(unit: Unit): State {
  const { life, shield, energy, statuses } = unit;
  // Entries with the same id collapse into one, and its number comes from `stacks`, not from the
  // length of the list.
  const plies = new Map(statuses.map(({ id }) => [id, unit.stacks(id)]));
  // The client hides the status of a shield that is used up.
  if (!shield) plies.delete(Status.shielded);
  return { life, shield, energy, statuses: textOf(plies) };
}

function shown({ cret }: RTFightStage): State {
  // Values that the client hasn't set count as 0, to be comparable with the server's numbers.
  const { curHP = 0, curShield = 0, curFury = 0, stateArr } = cret!;
  const plies = new Map(stateArr.map((one) => [Number(one.dwStatusId), one.statusplies]));
  return { life: curHP, shield: curShield, energy: curFury, statuses: textOf(plies) };
}

function differences(place: RTFightStage, expected: State | undefined): string[] {
  if (!expected) return ['is not there'];
  const { isDead, model, root } = place;
  // Once either side regards the fighter as dead, only that is compared. Life 0 and `isDead` give
  // no difference, but life 120 and `isDead` give "dead: true". This also guards the next line,
  // because a place without a model counts as dead.
  if (isDead || !expected.life) return isDead === !expected.life ? [] : [`dead: ${isDead}`];
  // A fade that is still running, or was never undone after a revival, leaves `alpha` below 1.
  const isSeen = model!.alpha === 1 && root.visible;
  const state = shown(place);
  const keys = ['life', 'shield', 'energy', 'statuses'] as const;
  const wrong = keys.filter((key) => state[key] !== expected[key]);
  return [
    ...(isSeen ? [] : ['invisible']),
    ...wrong.map((key) => `${key}: ${state[key]}, not ${expected[key]}`),
  ];
}

// ---- running and playing fights -----------------------------------------------------------------

/**
 * Runs a fight on the server, and records all states: for each round before its first action, after
 * each action, and at the end.
 */
function fightOut(teams: readonly [Team, Team], seed: number) {
  const units = new Set<Unit>();
  const rounds: States[][] = [];
  // Adds to the latest round, and does nothing before the first one has begun. Each call makes new
  // states, because units change during the fight.
  const note = () => {
    // Excludes lords and waiting helpers.
    const standing = [...units].filter((unit) => unit.partners.includes(unit));
    rounds.at(-1)?.push(new Map(standing.map((unit) => [unit.id, fought(unit)])));
  };
  // Taken before the spy replaces it; looked up later, the mock would call itself.
  const { begin } = Unit.prototype;
  vi.spyOn(Unit.prototype, 'begin').mockImplementation(function (this: Unit, gains) {
    units.add(this);
    begin.call(this, gains);
  });
  // Runs the original first, so that `then` sees its effect. The original's result is dropped, so
  // this only suits methods whose result nobody uses.
  const after = (name: 'beginRound' | 'energy' | 'endAction' | 'replacement', then: () => void) => {
    const original = Recorder.prototype[name] as (...args: unknown[]) => void;
    vi.spyOn(Recorder.prototype, name).mockImplementation(function (
      this: Recorder,
      ...args: unknown[]
    ) {
      original.apply(this, args);
      then();
    });
  };
  // The first call closes the previous round with its final state, and only then does the new list
  // start. `watch` reads the lists by index: a round with three actions has entry 0 before them, 1
  // to 3 after each, and 4 at its end. An additional note would shift all that follow.
  after('beginRound', () => {
    note();
    rounds.push([]);
  });
  after('energy', note);
  after('endAction', note);
  after('replacement', note);
  const { record } = fight(teams, ROUNDS, seed);
  // No further round begins after the last one, so its final state is added here.
  note();
  // The spies are on the prototypes. If they stayed, the next fight would wrap them again and
  // write to this one's lists too.
  vi.restoreAllMocks();
  return { receive: sent(record, seed), rounds };
}

/** Returns what the client receives, as a new object each time. */
function sent(record: object, seed: number) {
  const type = typeOf(BootStore.pbRoot, 'pbFightResult')!;
  // Encoded once and decoded for each call, so `watch` and `skip` never share an object that
  // playing might change.
  const bytes = encodeBody(type, { ...record, insid: 1001, fighttime: seed + 1 });
  return () => decodeBody(type, bytes) as pbFightResult;
}

/** A record by another server, which uses all that the format allows. */
function written(seed: number) {
  const { record, rounds } = anyFight(chanceFrom(seed));
  // Brings the states into the shape that `fightOut` returns, with stacks as text, so that `watch`
  // and `skip` can take either.
  const states = rounds.map((steps) =>
    steps.map(
      (step) =>
        new Map(
          [...step].map(([id, { plies, ...one }]) => [id, { ...one, statuses: textOf(plies) }]),
        ),
    ),
  );
  return { receive: sent(record, seed), rounds: states };
}

async function begin(record: pbFightResult) {
  GlobalRef.s_HandleFight.PlayOwn(record);
  await until(() => field.NowRound === 1);
}

/** Plays a fight to its end. Returns the differences between the client and the server. */
async function watch({ receive, rounds }: ReturnType<typeof fightOut>): Promise<string[]> {
  const faults = new Set<string>();
  // Goes through the places in the client. Without `states`, each of them is reported as not being
  // there.
  const compare = (states: States | undefined, when: string) => {
    for (const [id, place] of field.fighters.places) {
      const wrong = differences(place, states?.get(id));
      for (const one of wrong) faults.add(`${when}, ${id} ${one}`);
    }
  };
  // The spies below replace methods of `field` alone, so the prototype still has the originals to
  // call.
  const { Step1, EndStep, onRoundStart, EndFightPlay } = FProcMgr.prototype;
  const states = () => rounds[field.NowRound - 1]!;
  const indexOf = (action: ActionUtils) => field.rounds.actions.indexOf(action);
  // Compares before the original starts the round. When `NowRound` is 3, the state after round 2
  // is the last entry of `rounds[1]`.
  vi.spyOn(field, 'onRoundStart').mockImplementation(() => {
    const { NowRound } = field;
    if (NowRound > 1) compare(rounds[NowRound - 2]!.at(-1), `after round ${NowRound - 1}`);
    onRoundStart.call(field);
  });
  vi.spyOn(field, 'Step1').mockImplementation((action) => {
    // True only for index 0. Actions caused by statuses have index -1, which is truthy, so they
    // are skipped here.
    if (!indexOf(action)) compare(states()[0], `before round ${field.NowRound}`);
    // Forward is positive on both sides, because the right one is mirrored. Anyone still ahead of
    // his place when an action starts hasn't returned from an earlier one.
    const away = field.getAllLiveStage.filter(({ root }) => root.x > 0);
    for (const { cret } of away) faults.add(`${cret!.tmpID} is among the enemies`);
    Step1.call(field, action);
  });
  vi.spyOn(field, 'EndStep').mockImplementation((action) => {
    const index = indexOf(action);
    // Statuses can cause actions between those of the round.
    if (index < 0) return EndStep.call(field, action);
    const when = `round ${field.NowRound}, ${action.constructor.name} ${index}`;
    // Entry 0 is the state before the first action, so the one after action `index` is at `index +
    // 1`.
    compare(states()[index + 1], when);
    // Heads that are already fading out may remain for a while.
    const heads = (field.view!.shiJianZhou.children as RTSpeedHead[]).flatMap(
      ({ cret, isLeaving }) => (isLeaving ? [] : cret!.tmpID!),
    );
    // Looks at the state before this action: for action 2 that is entry 2, after action 1. Those
    // who fall in the action itself may keep their heads for now, and ids without a state count as
    // alive.
    const fallen = heads.filter((id) => !(states()[index]!.get(id)?.life ?? 1));
    for (const id of fallen) if (field.GetStage(id)?.isDead) faults.add(`${when}, head of ${id}`);
    EndStep.call(field, action);
  });
  vi.spyOn(field, 'EndFightPlay').mockImplementation(() => {
    compare(rounds.at(-1)!.at(-1), 'in the end');
    EndFightPlay.call(field);
  });
  // Starts only after all spies are in place, so that none of the calls is missed.
  await begin(receive());
  // The limit equals 1,000 seconds of frames. It ends the loop if a fight never finishes.
  for (let steps = 0; field.combating && steps < 20_000; steps++) stage.step(FRAME);
  vi.restoreAllMocks();
  return [...faults];
}

/** Skips a fight after `ms`. Returns what is wrong about the remaining fighters. */
async function skip({ receive, rounds }: ReturnType<typeof fightOut>, ms: number) {
  const record = receive();
  await begin(record);
  // Ends early if the fight does. With `ms` at 120, three frames pass: at 0, 50 and 100.
  for (let passed = 0; passed < ms && field.combating; passed += FRAME) stage.step(FRAME);
  field.CheckPlayEnd();
  const end = rounds.at(-1)!.at(-1)!;
  const winners = record.carobjs.filter(({ isplayerteam }) => isplayerteam === record.win);
  // Keeps the order of `carobjs`, while `ids` are sorted. The comparison of both as text therefore
  // needs `carobjs` in ascending order of `tmpid`.
  const left = winners.map(({ tmpid }) => tmpid).filter((id) => end.get(id)?.life);
  // Includes both sides, so a loser who is still standing is noticed too.
  const standing = [...field.fighters.side(false), ...field.fighters.side(true)];
  const ids = standing.map(({ cret }) => cret!.tmpID!).sort((one, other) => one - other);
  const wrong = standing.flatMap((place) => differences(place, end.get(place.cret!.tmpID!)));
  return `${ids}` === `${left}` ? wrong : [`${ids} are left, not ${left}`, ...wrong];
}

/** Returns the errors in a fight's statistics. */
function checkStatistics({ receive, rounds }: ReturnType<typeof fightOut>): string[] {
  const record = playable(receive());
  const deeds = deedsIn(record);
  const sumOf = (kind: 'dealt' | 'taken', isOwn: boolean) =>
    record.carobjs
      .filter(({ isplayerteam }) => isplayerteam === isOwn)
      .reduce((sum, { tmpid }) => sum + deeds.get(tmpid)![kind], 0);
  const end = rounds.at(-1)!.at(-1)!;
  // Foes without a final state, such as helpers who never joined, count neither for life nor for
  // `maxhp`.
  const foes = record.carobjs.filter(({ tmpid, isplayerteam }) => !isplayerteam && end.has(tmpid));
  const life = foes.reduce((sum, { tmpid }) => sum + end.get(tmpid)!.life, 0);
  // Foes with 300 and 0 life left, of 1000 each, give 0.15. The result is compared exactly,
  // without tolerance for rounding.
  const left = life / foes.reduce((sum, { maxhp }) => sum + maxhp, 0);
  return [
    ...[true, false].flatMap((isOwn) => {
      // All damage that one side deals has to appear as taken by the other.
      const [dealt, taken] = [sumOf('dealt', isOwn), sumOf('taken', !isOwn)];
      return dealt === taken ? [] : [`${dealt} dealt, but ${taken} taken`];
    }),
    ...(foesLeft(record) === left ? [] : [`${foesLeft(record)} of the foes left, not ${left}`]),
  ];
}

test("life that a skill costs its caster isn't damage", () => {
  // With one fighter on each side, life paid for a skill would make `taken` exceed the other's
  // `dealt` if it were counted as damage.
  const [pays, other] = [104805, 100105].map((id) => ({ fighters: [hero(id, 3)] }));
  expect(checkStatistics(fightOut([pays!, other!], 1))).toEqual([]);
});

test("fighters match the server's state after each beat, at each speed and after skipping", async () => {
  const faults: string[] = [];
  for (let seed = 0; seed < FIGHTS; seed++) {
    const chance = chanceFrom(seed);
    const fought = fightOut([anyTeam(chance), anyTeam(chance)], seed);
    // Even seeds play at normal speed, odd ones at double speed.
    combatTimer.scale = 1 + (seed % 2);
    const begun = combatTimer.now;
    const seen = await watch(fought);
    // Skips at a random moment within the time that watching took. The number comes from the same
    // generator as the teams, so a seed repeats the whole case.
    const left = await skip(fought, chance() * (combatTimer.now - begun));
    // The seed in front tells which fight to repeat.
    faults.push(
      ...[...seen, ...left, ...checkStatistics(fought)].map((fault) => `${seed}: ${fault}`),
    );
  }
  expect(faults).toEqual([]);
});

test('fighters match any record after each beat and after skipping', async () => {
  const faults: string[] = [];
  for (let seed = 0; seed < FIGHTS * 2; seed++) {
    // Only chooses the moment of skipping; `written` makes its own generator from the same seed.
    const chance = chanceFrom(seed);
    const fight = written(seed);
    const begun = combatTimer.now;
    const seen = await watch(fight);
    const left = await skip(fight, chance() * (combatTimer.now - begun));
    faults.push(...[...seen, ...left].map((fault) => `${seed}: ${fault}`));
  }
  expect(faults).toEqual([]);
});
