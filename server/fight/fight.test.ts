/*
 * Checks how skills are read from their texts, then runs whole fights with fixed seeds and
 * examines their records as a client would receive them. `hero` and `team` build fighters from the
 * game's tables, `changesIn` gathers the changes in a part of a record, and `faultsIn` replays a
 * record to find contradictions. Tests of single skills use `fightWith` or small teams, in which
 * few other effects can interfere. The tables must be open before a test runs, and a change to
 * them can shift the results as much as a change to the code.
 */
import { beforeAll, expect, test } from 'vitest';
import { AttrKind } from '#enmu/AttrKind';
import { BattleDmgDefine, StatusChange } from '#enmu/battle';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import { artOf } from '#logic/entity/rise';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type {
  pbCardObjOnMap,
  pbSingleRound,
  pbSkillEffectDetail,
  pbStatusChangeDetail,
  pbStatusEffect,
} from '#netData';
import { pairsOf } from '#utils/pairs';
import { openTables } from '../core/tables';
import { chanceFrom } from './chance';
import { fight, type Outcome } from './fight';
import { Effect } from './record';
import { skillAt } from './skills';
import { changeOf, Status, stops, WHOLE_FIGHT } from './statuses';
import { type Assist, type Fighter, monster, monstersOf, type Team } from './teams';
import { ASIDE } from './unit';

const ROUNDS = 15;
const sum = (values: readonly number[]) => values.reduce((all, one) => all + one, 0);
/**
 * Places come in rows of three: 0 to 2, 3 to 5 and 6 to 8. This line-up has one fighter in the
 * first row, three in the second and one in the last.
 */
const FRONT = [0, 3, 4, 5, 6];

beforeAll(openTables);

/**
 * `extra` adds attributes as pairs of type and value, such as `1_9000000|2_9000000`. Type 1 is
 * life, which tests raise when a unit must not fall.
 */
function hero(template: number, level: number, place: number, extra = ''): Fighter {
  const row = GetLB('cards_cp').getDetail(template)!;
  const attrs = AttrKind.AddMoreAttrs(getBaseAttr({ lev: level, insqua: 6 }, row), extra);
  return { template, level, place, attrs, skills: pairsOf(row.skills), art: artOf(row, 1) };
}
const side = { playername: 'Ann' };
const team = (heroes: readonly number[], level: number, extra = ''): Team => ({
  fighters: heroes.map((id, i) => hero(id, level, FRONT[i]!, extra)),
  side,
});

/** All skills, with a row for each level. */
function skills() {
  return CmnTable.GetLBList('jineng_cp').flatMap((levels) => Object.values(levels));
}

test('every skill text can be parsed at every level, and every status has a row', () => {
  expect(skills().length).toBeGreaterThan(500);
  const unread = skills().filter(({ id, level }) => !skillAt(id, level)?.parts.length);
  // Compares a list of ids and texts rather than a count, so that a failure shows which texts
  // could not be read.
  expect(unread.map(({ id, effDesc }) => `${id} ${effDesc}`)).toEqual([]);

  // Pairs of a status and its number of rounds, for each status that skills can put on a unit. The
  // rounds serve as the level of the row in the table, with `WHOLE_FIGHT` where the text names no
  // duration. Permanent skills are left out.
  const held = skills().flatMap(({ id, level }) => {
    const skill = skillAt(id, level);
    if (!skill || skill.moment === 'always') return [];
    return skill.parts.flatMap(({ deed, of = 0, value, rounds = WHOLE_FIGHT }) => {
      if (deed === 'change') return [[changeOf(of, value), rounds]];
      return deed === 'afflict' || deed === 'regrow' ? [[of, rounds]] : [];
    });
  });
  const statuses = GetLB('zhuangtai_cp');
  expect(held.filter(([id, level]) => !statuses.getDetail(id)?.[level])).toEqual([]);
});

// Each part lists deed, value, type and rounds. Skill 10021 strikes with 1.35 of the attack and
// then lowers attribute 4 by 0.2 for two rounds.
test.each([
  [
    10021,
    'cast',
    [
      ['strike', 1.35],
      ['change', -0.2, 4, 2],
    ],
  ],
  [
    10081,
    'cast',
    [
      ['strike', 2.05],
      ['afflict', 1, 4, 1],
    ],
  ],
  [
    10171,
    'cast',
    [
      ['heal', 0.14],
      ['regrow', 0.05, 10, 2],
    ],
  ],
  [
    10063,
    'always',
    [
      ['change', 0.2, 1],
      ['change', 0.15, 2],
    ],
  ],
  [10032, 'always', [['change', 0.18, 31]]],
  [10354, 'struck', [['strike', 0.6]]],
  [10244, 'normalAttack', [['afflict', 1, 9, 2]]],
])('skill %i does what it says', (id, moment, parts) => {
  const skill = skillAt(id, 1)!;
  expect(skill.moment).toBe(moment);
  // Parts without a type, such as strikes, lose their rounds as well, and undefined fields are
  // dropped. A strike is thus left with two values, and a permanent change with three.
  const read = skill.parts.map(({ deed, value, of, rounds }) =>
    [deed, value, of, of && rounds].filter((one) => one !== undefined),
  );
  expect(read).toEqual(parts);
});

/** Plays a record like a client, and returns all contradictions. */
function faultsIn({ record, win }: Outcome): string[] {
  const faults: string[] = [];
  const units = record.carobjs as readonly pbCardObjOnMap[];
  const rounds = record.newrounds!.rounds as readonly pbSingleRound[];
  // The replay keeps its own count of life, which starts from the `nowhp` of each unit. Later
  // messages must agree with it.
  const life = new Map(units.map(({ tmpid, nowhp }) => [tmpid, nowhp]));
  const maxLife = new Map(units.map(({ tmpid, maxhp }) => [tmpid, maxhp]));
  const helpers = units.filter(({ cardpos }) => cardpos === ASIDE);
  // Assists leave this set when they replace somebody. `delete` returns false the second time, so
  // an assist who comes in twice is reported.
  const waiting = new Set(helpers.map(({ tmpid }) => tmpid));
  /** Units that can't act, with the status that stops them. */
  const stopped = new Set<string>();
  // Stops are kept by unit and status, because a unit held by two of them is free only when both
  // have ended. `works` tells of a status that goes on, so it changes nothing here.
  const check = ({ tmpid, changetype, statusid, statuslv }: pbStatusChangeDetail, at: string) => {
    const row = GetLB('zhuangtai_cp').getDetail(statusid)?.[statuslv];
    if (!row) faults.push(`${at}: there is no status ${statusid}, ${statuslv}`);
    if (!stops(statusid)) return;
    if (changetype === StatusChange.begins) stopped.add(`${tmpid} ${statusid}`);
    else if (changetype !== StatusChange.works) stopped.delete(`${tmpid} ${statusid}`);
  };
  const apply = (
    effect: { tmpid?: number; changehp?: number; finalhp?: number },
    where: string,
  ) => {
    const { tmpid = 0, changehp = 0, finalhp = 0 } = effect;
    // A blow may exceed the life that is left: a unit with 50 that loses 80 must be told to have
    // 0. An effect without a change must repeat the current life.
    const expected = Math.max(0, life.get(tmpid)! + changehp);
    if (finalhp !== expected || finalhp > maxLife.get(tmpid)!) {
      faults.push(`${where}: ${tmpid} has ${finalhp} instead of ${expected}`);
    }
    // Goes on with the value that was told, so one wrong message doesn't turn all later ones for
    // this unit into faults.
    life.set(tmpid, finalhp);
  };
  for (const { roundindex, allaction, statuseffects, endstatuseffects } of rounds) {
    const between = (effects: readonly pbStatusEffect[] = []) => {
      for (const { selfstatuschange } of effects) {
        for (const change of selfstatuschange!.changeInfo) {
          check(change, `between ${roundindex}`);
          apply(change, `between ${roundindex}`);
        }
      }
    };
    // A round is played in this order: changes at its start, actions, changes at its end. A stun
    // that begins at the start must already count for the actions.
    between(statuseffects);
    for (const { tmpid, castskills, replaceinfo } of allaction!.actions) {
      if (replaceinfo) {
        const { assisttmpid, replacetmpid } = replaceinfo;
        // An assist may only take the place of a unit without life, and must still be waiting. The
        // entry has no skill to check, so the loop goes on with the next one.
        const isFree = !life.get(replacetmpid);
        if (!isFree || !waiting.delete(assisttmpid)) faults.push(`${assisttmpid} can't come`);
        continue;
      }
      const where = `round ${roundindex}, ${tmpid} casts ${castskills!.skillid}`;
      // The id in an action is ten times that of the unit plus one more digit: 23 belongs to unit
      // 2.
      const actor = Math.floor(tmpid / 10);
      if (!life.get(actor) || waiting.has(actor)) faults.push(`${where}, but doesn't stand`);
      // The space after the id matters: without it, unit 1 would also match the entries of unit
      // 10.
      if ([...stopped].some((one) => one.startsWith(`${actor} `)))
        faults.push(`${where}, but can't`);
      if (!castskills!.targets.length) faults.push(`${where} on nobody`);
      for (const { maineffect, specialeffects } of castskills!.targets) {
        // The main effect comes first, since the final life in each effect builds on the one
        // before.
        for (const effect of [maineffect!, ...specialeffects]) {
          apply(effect, where);
          for (const change of effect.statuschange?.changeInfo ?? []) check(change, where);
        }
      }
    }
    between(endstatuseffects);
  }
  // A win requires that all foes have fallen, apart from assists who never came in. If foes still
  // stand after the last round, the fight must count as lost.
  const isLost = units.some(
    ({ isplayerteam, tmpid }) => !isplayerteam && life.get(tmpid) && !waiting.has(tmpid),
  );
  if (win === isLost) faults.push('the outcome does not fit who stands');
  return faults;
}

/**
 * Assists with a chance of one half to replace a fallen unit, each with one of the skills that can
 * be lent.
 */
const helpersAt = (level: number) =>
  [105705, 106005, 200005].map(
    (id, slot): Assist => ({ ...hero(id, level, slot), chance: 0.5, entrance: [57101 + slot, 1] }),
  );

test('assists replace fallen units, and turn fights between equals', () => {
  const equal = team([100105, 100205, 100504, 104604, 101704], 40);
  const helped = { ...equal, assists: helpersAt(40) };
  const seeds = Array.from({ length: 40 }, (_, seed) => seed);
  const outcomes = (own: Team) => seeds.map((seed) => fight([own, equal], ROUNDS, seed));
  const wins = (own: Team) => outcomes(own).filter(({ win }) => win).length;
  // Both calls use the same 40 seeds against the same foes, so the assists are the only
  // difference. They must bring at least six more wins.
  expect(wins(helped)).toBeGreaterThan(wins(equal) + 5);
  const told = outcomes(helped).map(({ left }) => left[0].length);
  expect(new Set(told), 'only those who fought from the start have wounds').toEqual(new Set([5]));
});

test('records of fights between all heroes can be played back, and are reproducible', () => {
  const heroes = CmnTable.GetLBList('cards_cp').map(({ id }) => id);
  // All line-ups are drawn from this one source in turn, so the teams of a seed depend on the
  // draws before it. To repeat a single fight, the loop has to pick the earlier teams too.
  const chance = chanceFrom(1);
  const faults: string[] = [];
  for (let seed = 0; seed < 300; seed++) {
    // Draws with repetition, so a hero can occur twice in a team or on both sides.
    const pick = () => FRONT.map(() => heroes[Math.floor(chance() * heroes.length)]!);
    // Odd seeds give assists to both sides, and even ones to neither.
    const assists = seed % 2 ? helpersAt(60) : [];
    const teams = [
      { ...team(pick(), 60), assists },
      { ...team(pick(), 60), assists },
    ] as const;
    const outcome = fight(teams, ROUNDS, seed);
    faults.push(...faultsIn(outcome).map((fault) => `seed ${seed}: ${fault}`));
    // Compares complete outcomes, not just who wins. Both runs share `teams`, so this also fails
    // if the first one changes them in a way that affects the second.
    if (seed < 10) expect(fight(teams, ROUNDS, seed)).toEqual(outcome);
  }
  expect(faults.slice(0, 20)).toEqual([]);
});

test('risen heroes cast their art as soon as they have the energy, before anyone else acts', () => {
  const risen = team([100110, 100211, 100612, 101113, 102110], 100);
  // The extra life of the foes makes the fight last long enough for several arts.
  const { record } = fight([risen, team([100209, 100609], 100, '1_900000')], ROUNDS, 1);
  const units = record.carobjs as readonly pbCardObjOnMap[];
  expect(units.filter(({ xsenergy }) => xsenergy)).toHaveLength(5);

  let arts = 0;
  for (const round of record.newrounds!.rounds as readonly pbSingleRound[]) {
    // Energy is full at 10,000. If three units reach it in a round, the first three actions must
    // be their arts.
    const full = round.xsenergychanges.filter(({ finalval }) => finalval === 10_000);
    const first = round.allaction!.actions.slice(0, full.length);
    // An art has the last digit 3, as in 23 for unit 2. Only the actions are sorted, so the
    // changes of energy must already be listed by ascending unit. The default sort compares text,
    // which works here as all these ids have two digits.
    expect(first.map(({ tmpid }) => tmpid).sort()).toEqual(full.map(({ tmpid }) => tmpid * 10 + 3));
    expect(first.every(({ xsenergyfinal }) => !xsenergyfinal)).toBe(true);
    arts += full.length;
  }
  expect(arts).toBeGreaterThan(1);
});

test('every stage has foes to fight and a reward', () => {
  const strong = team([100105, 100205, 100504, 104604, 101704], 300);
  for (const { id, insID, bossRwdID } of CmnTable.GetLBList('maoxian_cp')) {
    const foes = monstersOf(insID);
    expect(foes.fighters.length, `stage ${id}`).toBeGreaterThan(1);
    expect(GetLB('maoxianjiangli_cp').getDetail(bossRwdID)?.prevPrize, `stage ${id}`).toBeTruthy();
    // The id of the stage serves as the seed. Winning isn't required here, only a record without
    // contradictions.
    expect(faultsIn(fight([strong, foes], ROUNDS, id)), `stage ${id}`).toEqual([]);
  }
});

test('a new player wins the first twelve stages, and the next ones once all heroes wear what was won', () => {
  const GEAR = '1_305|2_60|3_21|4_3';
  const others = [100105, 100504, 104604, 101704];
  /** The share of fights won. Only the leader wears equipment, unless `isDressed` is set. */
  const wins = (stage: number, level: number, isDressed = false) => {
    const [tank, ...rest] = others.map((id, i) =>
      plain(id, level, [0, 4, 5, 6][i]!, isDressed ? GEAR : ''),
    );
    // The leader fills place 3, which the other four leave free, so together they stand as in
    // `FRONT`.
    const fighters = [tank, plain(190105, level, 3, GEAR), ...rest];
    const seeds = Array.from({ length: 60 }, (_, i) => i);
    const won = seeds.filter(
      (seed) => fight([{ fighters, side }, monstersOf(1000 + stage)], ROUNDS, seed).win,
    );
    return won.length / seeds.length;
  };
  /** Heroes without grades know only their rage skill. */
  const plain = (id: number, level: number, place: number, extra: string): Fighter => {
    const row = GetLB('cards_cp').getDetail(id)!;
    const attrs = AttrKind.AddMoreAttrs(getBaseAttr({ lev: level, insqua: 0 }, row), extra);
    return { template: id, level, place, attrs, skills: pairsOf(row.skills).slice(0, 1) };
  };

  for (let stage = 4; stage <= 11; stage++) {
    // Takes the level from the stage's own row, but at least 3. In these stages all 60 fights must
    // be won.
    const level = Math.max(3, GetLB('maoxian_cp').getDetail(stage)!.bossChlgLev);
    expect(wins(stage, level), `stage ${stage}`).toBe(1);
  }
  expect(wins(12, 7)).toBeGreaterThan(0.9);
  // The product estimates the chance to win both stages in a row. It must stay below 0.35 while
  // only the leader has equipment, and exceed 0.45 once all have it, at the same level.
  expect(wins(13, 8) * wins(14, 8)).toBeLessThan(0.35);
  expect(wins(13, 8, true) * wins(14, 8, true)).toBeGreaterThan(0.45);
});

test('the damage in a record adds up to that of the server, and risen heroes are marked', () => {
  const risen = team([100110, 100211, 100612, 101113, 102110], 100);
  const { record, damage } = fight([risen, team([100209, 100609], 60)], ROUNDS, 3);
  const units = record.carobjs as readonly pbCardObjOnMap[];
  const foes = units.filter(({ isplayerteam }) => !isplayerteam);
  const ids = new Set(foes.map(({ tmpid }) => tmpid));
  const changes = changesIn(record.newrounds);
  // Searches the rounds as a whole, so losses from statuses count as well as blows. Healing and
  // the losses of the player's own side are left out, as `damage` contains neither.
  const losses = changes.filter(({ tmpid, changehp = 0 }) => ids.has(tmpid) && changehp < 0);
  expect(losses.reduce((sum, { changehp }) => sum - changehp, 0)).toBe(damage);
  // Blows that exceed the remaining life are recorded in full.
  expect(damage).toBeGreaterThan(foes.reduce((sum, { maxhp }) => sum + maxhp, 0));
  expect(changes.filter(({ statusid }) => statusid === Status.risen)).toHaveLength(5);
});

type Told = Pick<
  pbStatusChangeDetail & pbSkillEffectDetail,
  'tmpid' | 'changehp' | 'statusid' | 'changetype' | 'shield' | 'statusplies' | 'damagemask'
>;
/** All changes to units in a part of a record. */
function changesIn(part: unknown): Told[] {
  // Walks through nested lists and objects, and lists a change before those inside it. Actions
  // have a `tmpid` too, ten times that of their unit, so callers must also filter by the fields
  // they are interested in.
  if (!part || typeof part !== 'object') return [];
  return [...('tmpid' in part ? [part as Told] : []), ...Object.values(part).flatMap(changesIn)];
}

test('a guarded unit survives any blow that a partner has taken for it', () => {
  const [GUARDS_BACK, STRIKES_BACK] = [10324, 10361];
  const withSkills = (one: Fighter, ...skills: Fighter['skills']) => ({ ...one, skills });
  // The guard has plenty of life to take blows for the unit behind it, which has only its own. The
  // `[0, 0]` leaves the slot of the rage skill empty, so that the other skills keep their places.
  const guarded = [
    withSkills(hero(103205, 40, 3, '1_9000000'), [0, 0], [GUARDS_BACK, 1]),
    withSkills(hero(100205, 40, 6), [0, 0]),
  ];
  const attackers = [withSkills(hero(100105, 40, 3, '2_100000'), [STRIKES_BACK, 1])];
  let saved = 0;
  for (let seed = 0; seed < 60; seed++) {
    const { record } = fight([{ fighters: attackers }, { fighters: guarded }], 3, seed);
    const rounds = record.newrounds!.rounds as readonly pbSingleRound[];
    const actions = rounds.flatMap(({ allaction }) => allaction!.actions);
    for (const { maineffect, specialeffects } of actions.flatMap((a) => a.castskills!.targets)) {
      // Only blows for which a partner stepped in matter. The target may well fall to others.
      if (!specialeffects.some(({ effecttype }) => effecttype === Effect.substitute)) continue;
      saved++;
      expect(maineffect!.finalhp).toBeGreaterThan(0);
    }
  }
  // Without a minimum, the test would also pass if nobody ever stepped in.
  expect(saved).toBeGreaterThan(5);
});

/** Simulates a fight in which nobody falls. Both sides have these skills, the rage skill first. */
function fightWith(rounds: number, ...skills: number[]) {
  // Each side has two units, numbered 1 and 2 on the left and 3 and 4 on the right. They have no
  // art, so nothing but the given skills can act. An id of 0 leaves a slot empty, as in
  // `fightWith(5, 0, skill)`, where the skill under test must not be a rage skill.
  const fighters = [3, 6].map((place) => ({
    ...hero(100105, 40, place, '1_900000000'),
    skills: skills.map((id) => [id, 1] as const),
    art: undefined,
  }));
  const { record } = fight([{ fighters }, { fighters }], rounds, 3);
  return {
    units: record.carobjs as readonly pbCardObjOnMap[],
    rounds: record.newrounds!.rounds as readonly pbSingleRound[],
  };
}
const changesOf = (part: unknown, status: number, kind: number) =>
  changesIn(part).filter(({ statusid, changetype }) => statusid === status && changetype === kind);

test.each([
  ['attack, raised for three rounds', 10062, changeOf(AttrKind.ATAT_Attack, 1), 3],
  ['hidden for one round', 10102, Status.hidden, 1],
  ['a shield for two rounds', 20002, Status.shielded, 2],
])('statuses that begin with the fight count its first round: %s', (_, skill, status, last) => {
  const { rounds } = fightWith(5, 0, skill);
  const ends = rounds.map((round) => changesOf(round, status, StatusChange.ends).length);
  // All four units have the status, and it must end for all of them in the same round. For three
  // rounds the list is 0, 0, 4, 0, 0.
  expect(ends).toEqual([1, 2, 3, 4, 5].map((round) => (round === last ? 4 : 0)));
});

test.each([
  ['burns for one round', 10362, Status.burning, 1],
  ['is poisoned for two', 10103, Status.poisoned, 2],
])('a unit that %s takes damage as often', (_, skill, status, times) => {
  const { units, rounds } = fightWith(30, 0, skill);
  // Returns indexes of rounds, counted from 0. A round appears once, even if the unit has several
  // such changes in it.
  const roundsWith = (kind: number, { tmpid }: pbCardObjOnMap) =>
    rounds.flatMap((round, at) =>
      changesOf(round, status, kind).some((one) => one.tmpid === tmpid) ? [at] : [],
    );
  for (const unit of units.filter(({ cardpos }) => cardpos === 3)) {
    const begun = roundsWith(StatusChange.begins, unit);
    expect(begun.length).toBeGreaterThan(2);
    // The damage starts in the round in which the status begins: poison from round 4 works in 4
    // and 5. If it begins again in 5, the rounds are 4, 5 and 6, since overlaps count once. Rounds
    // after the end of the fight are cut off.
    const due = begun.flatMap((at) => Array.from({ length: times }, (_, i) => at + i));
    const hurt = [...new Set(due)].filter((at) => at < rounds.length);
    expect(roundsWith(StatusChange.works, unit)).toEqual(hurt);
  }
});

test('the end of a shield does not affect the others', () => {
  const [FOR_THE_FIGHT, FOR_TWO_ROUNDS] = [10322, 20002];
  const { units, rounds } = fightWith(4, 0, FOR_THE_FIGHT, FOR_TWO_ROUNDS);
  for (const { tmpid, maxhp } of units) {
    let shield = 0;
    const shields = rounds.map((round) => {
      const told = changesIn(round).filter((one) => one.tmpid === tmpid && 'shield' in one);
      // The last value told in a round is what remains of the shield. A round without any keeps
      // the value of the one before.
      shield = told.at(-1)?.shield ?? shield;
      return Math.round((shield / maxhp) * 100);
    });
    // Both shields together make 40% of the full life. The one for two rounds, 15%, ends within
    // the second, and 25% must remain. The damage is too small beside such a life to show after
    // rounding.
    expect(shields).toEqual([40, 25, 25, 25]);
  }
});

test('sealed units also lose the effects of their permanent skills', () => {
  const [SEALS_ALL, RAISES_ATTACK] = [10471, 10084];
  // Two fights with the same seed, which differ only in the permanent skill. Each gives the total
  // loss of life by round.
  const [plain, raised] = [[], [RAISES_ATTACK]].map((skills) =>
    fightWith(3, SEALS_ALL, ...skills).rounds.map((round) =>
      changesIn(round).reduce((sum, { changehp = 0 }) => sum - changehp, 0),
    ),
  );
  // Both sides cast in the second round.
  expect(raised![0]).toBeGreaterThan(plain![0]! * 1.1);
  // The seal is in force in the third round, so the raised attack must be gone entirely. With the
  // same seed, the damage is then equal, not just similar.
  expect(raised![2]).toBe(plain![2]);
});

test('silence costs a rage skill, even if one was cast just before', () => {
  const [SHIELDS, SILENCES] = [10371, 10312];
  const { units, rounds } = fightWith(40, SHIELDS, SILENCES);
  let silenced = 0;
  // Counts the rage skills that each unit misses between the beginning and the end of a silence.
  // Other units may be silenced at other times, so each is followed separately.
  for (const { tmpid } of units) {
    let isSilent = false;
    let lost = 0;
    for (const [i, round] of rounds.entries()) {
      const own = (kind: number) =>
        changesOf(round, Status.silenced, kind).some((one) => one.tmpid === tmpid);
      const casts = round.allaction!.actions.some(
        (one) => one.tmpid === tmpid * 10 && one.castskills!.skillid === SHIELDS,
      );
      // Once set, this lasts until the end of the silence is told, even if another one begins in
      // between.
      isSilent ||= own(StatusChange.begins);
      // Every second turn is a rage skill.
      if (isSilent && i % 2 && !casts) lost++;
      // The end is looked at after the cast, so a rage skill missed in the very round in which the
      // silence ends still counts.
      if (!own(StatusChange.ends)) continue;
      expect(lost, `${tmpid} in round ${i + 1}`).toBeGreaterThan(0);
      silenced++;
      lost = 0;
      isSilent = false;
    }
  }
  expect(silenced).toBeGreaterThan(5);
});

test('control that is shortened to nothing is resisted, regardless of speed', () => {
  const [STUNS, SHORTENS] = [10092, 10343];
  const { rounds } = fightWith(30, 0, STUNS, SHORTENS);
  expect(changesOf(rounds, Status.stunned, StatusChange.begins)).toEqual([]);
  const { BattleDmgDefine_Invaild_Ctrl: withstood } = BattleDmgDefine;
  // The bit for withstood control must appear at least once. Otherwise the check above would also
  // pass if no stun had ever been tried.
  expect(changesIn(rounds).filter(({ damagemask = 0 }) => damagemask & withstood)).not.toEqual([]);
});

/** Places of the units that a skill strikes when the given side first casts it. */
function struckBy(skill: number, places: readonly number[], left: boolean): number[] {
  const caster = [{ ...hero(100105, 40, 3, '2_1'), skills: [[skill, 1] as const] }];
  const others = places.map((place) => ({ ...hero(100105, 40, place), skills: [[0, 0] as const] }));
  const teams = [{ fighters: caster }, { fighters: others }] as const;
  // The caster is put on the left or on the right, as the record describes both sides in one
  // numbering.
  const { record } = fight(left ? teams : [teams[1], teams[0]], 3, 1);
  const units = record.carobjs as readonly pbCardObjOnMap[];
  const actions = (record.newrounds!.rounds as readonly pbSingleRound[]).flatMap(
    ({ allaction }) => allaction!.actions,
  );
  // Takes the first action with this skill. If it isn't cast within three rounds, the test fails
  // here with an error.
  const { targets } = actions.find(({ castskills }) => castskills!.skillid === skill)!.castskills!;
  const struck = targets.map(({ maineffect }) => maineffect!.tmpid);
  // Filters the units rather than the targets, so places come in the order of the line-up and
  // without duplicates.
  return units.filter(({ tmpid }) => struck.includes(tmpid)).map(({ cardpos }) => cardpos);
}

// With places 3, 4 and 8 the first row is empty, so the front is 3 and 4. If only one row is
// filled, as with 4 and 5, it is both front and back.
test.each([
  { places: [0, 3, 4, 5, 6], front: [0], back: [6] },
  { places: [0, 1, 2, 7, 8], front: [0, 1, 2], back: [7, 8] },
  { places: [3, 4, 8], front: [3, 4], back: [8] },
  { places: [1, 4, 5], front: [1], back: [4, 5] },
  { places: [4, 5], front: [4, 5], back: [4, 5] },
])('rows are those of the line-up, or the next where one is empty: $places', (rows) => {
  const [AT_FRONT, AT_BACK] = [10091, 10361];
  for (const left of [true, false]) {
    expect(struckBy(AT_FRONT, rows.places, left)).toEqual(rows.front);
    expect(struckBy(AT_BACK, rows.places, left)).toEqual(rows.back);
  }
});

test.each([
  ['each foe who falls', 10263, 4],
  ['each foe who falls, an insight', 55013, 4],
  ['up to five times', 10064, 4],
])('the attack rises with %s', (_, skill, times) => {
  const strong: Fighter = {
    ...hero(100105, 40, 3, '1_9000000|2_9000000'),
    skills: [
      [0, 0],
      [skill, 1],
    ],
  };
  const weak = team([100105, 100205, 100504, 104604, 101704], 5);
  const { record } = fight([{ fighters: [strong] }, weak], ROUNDS, 1);
  // The highest number of layers that a status reaches. Five foes fall, but the last fall leaves
  // no time for a fifth layer to be told.
  const plies = changesIn(record.newrounds).map(({ statusplies = 0 }) => statusplies);
  // The last one to fall ends the fight.
  expect(Math.max(...plies)).toBeGreaterThanOrEqual(times);
});

test('a twin strikes each target once more, and both blows are recorded', () => {
  const TWIN = 10161;
  const both = [3, 6].map((place) => ({
    ...hero(101605, 40, place, '1_900000000'),
    skills: [[TWIN, 1] as const],
  }));
  const { record } = fight([{ fighters: both }, { fighters: both }], 2, 1);
  const rounds = record.newrounds!.rounds as readonly pbSingleRound[];
  // Rage skills are cast in the second round, one by each of the four units.
  const casts = rounds[1]!.allaction!.actions;
  expect(casts).toHaveLength(4);
  for (const { castskills } of casts) {
    const struck = castskills!.targets.map(({ maineffect }) => maineffect!.tmpid);
    // The whole group is struck, then struck again in the same order, such as 3, 4, 3, 4. Merging
    // both blows on a target into one entry would break this.
    expect(struck).toEqual([...struck.slice(0, 2), ...struck.slice(0, 2)]);
    expect(new Set(struck).size).toBe(2);
  }
});

test('a felling blow at most doubles its damage, however much life a boss has left', () => {
  const FELLS = 10261;
  const reaper = { ...hero(102605, 40, 3), skills: [[FELLS, 1] as const] };
  // `left` is the share of life with which the foe starts. The reaper is unit 1, so the foe is
  // unit 2. Losses are negative, which makes the smallest change the hardest blow.
  const dealtTo = (life: number, left: number) => {
    const fighters = [
      { ...hero(100105, 40, 3, `1_${life}`), life: left, skills: [[0, 0] as const] },
    ];
    const { record } = fight([{ fighters: [reaper] }, { fighters }], 2, 1);
    const blows = changesIn(record.newrounds).filter(({ tmpid }) => tmpid === 2);
    return -Math.min(...blows.map(({ changehp = 0 }) => changehp));
  };
  const plain = dealtTo(9_000_000, 1);
  // A tenth of nine million is still more than twice the blow, so it can't fell the boss and
  // nothing is added.
  expect(dealtTo(9_000_000, 0.1)).toBe(plain);
  // 0.19 of nine blows is 1.71 blows, plus a little for the hero's own life. That is within the
  // double, so the blow is raised until it fells.
  expect(dealtTo(plain * 9, 0.19)).toBeGreaterThan(plain);
});

test('sometimes a whole team casts its rage skills in the first round, and is marked for it', () => {
  const SEEDS = 400;
  for (const [level, chance] of [
    [1, 0.3],
    [2, 0.35],
  ] as const) {
    const fighters = [3, 6].map((place) => ({
      ...hero(100105, 40, place, '1_900000000'),
      skills: [[10091, 1], place === 3 ? [10304, level] : [0, 0]] as Fighter['skills'],
    }));
    const seen = { true: 0, false: 0 };
    for (let seed = 0; seed < SEEDS; seed++) {
      const { record } = fight([{ fighters }, { fighters }], 1, seed);
      const [round] = record.newrounds!.rounds as readonly pbSingleRound[];
      const signs = changesOf(round!.statuseffects, Status.enraged, StatusChange.begins);
      const enraged = round!.allaction!.actions.filter((one) => one.castskills!.skillid === 10091);
      const casters = enraged.map(({ tmpid }) => Math.floor(tmpid / 10));
      // Whoever is marked casts the rage skill in the first round, and nobody else does.
      expect(casters.sort()).toEqual(signs.map(({ tmpid }) => tmpid).sort());
      for (const isLeft of [true, false]) {
        // Units 1 and 2 are on the left. `<=` is evaluated before `===`, so this compares the side
        // of the unit with `isLeft`.
        const own = signs.filter(({ tmpid }) => tmpid <= 2 === isLeft);
        // The skill belongs to the unit at place 3 but works for the team, so both units are
        // marked or neither.
        expect([0, 2]).toContain(own.length);
        if (own.length) seen[`${isLeft}`]++;
      }
    }
    // With one decimal, the share may differ from the chance by less than 0.05. That is about
    // twice the usual spread for 400 fights, and fixed seeds make the result repeatable.
    for (const times of Object.values(seen)) expect(times / SEEDS).toBeCloseTo(chance, 1);
  }
});

test.each([
  ['accuracy', AttrKind.ATAT_MinZhong, '贼'],
  ['block piercing', AttrKind.ATAT_BlockThrough, '岩'],
  ['armour', AttrKind.ATAT_DefChuanTou, '狼'],
  ['control', AttrKind.ATAT_Control, '骨'],
  ['resistance against control', AttrKind.ATAT_DefControl, '灵'],
])('%s helps against the monsters that ask for it', (_, attr, kind) => {
  // The last character of a name tells the kind of monster. The first one above level 100 fills
  // all five places of the foes.
  const foe = CmnTable.GetLBList('guaiwu_cp').find(
    ({ level, name }) => level > 100 && name.endsWith(kind),
  )!;
  const foes = { fighters: FRONT.map((place) => monster(foe.id, place)) };
  const lead = (extra: string) => {
    const heroes = team([100108, 102108, 103008, 104608, 101308], 150, extra);
    // Scores a fight by what is left of both sides rather than by who wins, so an attribute that
    // helps without turning the fight still shows.
    const scores = Array.from({ length: 60 }, (_, seed) => {
      const [own, its] = fight([heroes, foes], ROUNDS, seed).left;
      return sum(own) - sum(its);
    });
    return sum(scores) / scores.length;
  };
  // 8000 ten-thousandths are a rate of 0.8. The margin keeps a tiny difference from passing as
  // help.
  expect(lead(`${attr}_8000`)).toBeGreaterThan(lead('') + 0.05);
});
