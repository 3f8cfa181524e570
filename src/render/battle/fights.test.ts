/*
 * Plays made-up fight records on real battle fields and checks what a player would see and what is
 * requested from the server. A record is posted to the bus as '7.11', the manager of fights hands
 * it to the field of its type, and the end of playback shows as a '7.12' request caught by `sent`.
 * No server answers, so tests that need a result post '7.13' themselves. Time passes through
 * `wait` and `until`. Fields, bus and tables are shared by the tests, so each one starts by ending
 * what the last one left.
 */
import { readFileSync } from 'node:fs';
import { deflateRawSync, deflateSync } from 'node:zlib';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { standings } from '#logic/entity/standings';
import '../../allClasses';
import { combatTimer, create, Node, stage } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { Notice } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { RecordData } from '#logic/data/RecordData';
import { LoaderTaskFactory } from '#logic/loader/LoaderTaskFactory';
import { BootStore } from '#logic/net/BootStore';
import { encodeBody } from '#logic/net/encoder';
import { readSchemas, schemaFiles, typeOf } from '#logic/net/schemas';
import { player } from '#utils/player';
import { loadTable } from '../../../tests/loadTable';
import { until } from '../../../tests/player';
import { wait } from '../../../tests/windows';
import { AvatarHandler } from '../role/AvatarHandler';
import { FProcMgr } from './FProcMgr';
import { targetHead } from './field/names';
import { endOf, playable } from './fightRecord';
import { LayJieSuan2 } from './LayJieSuan2';
import { MgrFightRec } from './MgrFightRec';

/**
 * These are types of activity map, the third column of the rows loaded below. In these rows they
 * equal the instance's id, but claims carry the settlement type instead, which is 7 for the
 * campaign and 9 for the arena.
 */
const CAMPAIGN = 1;
const ARENA = 3;

const bus = DrawHandler.getMe();
const post = (name: string, body?: unknown) => bus.execute(new Notice(name, body) as never);
const sent = vi.fn();
/**
 * Bodies of the requests for a result, in order. Tests count them to prove that a fight is neither
 * forgotten nor claimed twice.
 */
const claims = () => sent.mock.calls.filter(([code]) => code === '7.12').map(([, body]) => body);

const HERO = 100108;
/**
 * Both sides use the same hero, so fighters differ by `tmpid`, team and place. `tmpid` has to be
 * unique in the whole record, not just within a team, because effects name their targets by it
 * alone.
 */
const fighter = (tmpid: number, isplayerteam: boolean, cardpos: number, nowhp = 100) => ({
  cardid: HERO,
  cardlev: 5,
  isplayerteam,
  nowhp,
  maxhp: 100,
  cardpos,
  tmpid,
  assistfightpos: 3,
  feature: [],
  task: 0,
  xsenergy: 0,
});
/**
 * One action with one target. Its id packs the actor and the kind of action into one number: 10 is
 * read as fighter 1 with action type 0. Damage is a negative `changehp`, and `finalhp` isn't
 * derived from it, so callers have to keep both consistent. `more` comes last in the effect and
 * can therefore replace any of its fields.
 */
const blow = (actor: number, target: number, changehp: number, finalhp: number, more = {}) => ({
  tmpid: actor * 10,
  castskills: {
    skillid: 10010,
    skilllv: 1,
    casttype: 0,
    targets: [
      {
        maineffect: {
          tmpid: target,
          attackertmpid: actor,
          changehp,
          finalhp,
          damagemask: 1,
          shield: 0,
          xsenergy: 0,
          effecttype: 0,
          statuschange: null,
          ...more,
        },
        specialeffects: [],
      },
    ],
  },
});
/** Makes each record unique by its time. */
let fought = 0;
/**
 * Takes the list of actions of one round per argument; round numbers start at 1. Fighter 1 is the
 * player's and fighter 2 the enemy, both at place 0 of their side. The result is a win whatever
 * the blows say, so a test that needs other fighters or a wrong number of rounds changes the
 * returned object before posting it.
 */
const record = (...rounds: object[][]) => ({
  fighttime: ++fought,
  insid: 1,
  win: true,
  newroundsize: rounds.length,
  haverobotormonster: 1,
  bCheckSkip: true,
  carobjs: [fighter(1, true, 0), fighter(2, false, 0)],
  leftside: { playername: '旅人' },
  rightside: {},
  newrounds: {
    rounds: rounds.map((actions, at) => ({
      roundindex: at + 1,
      allaction: { actions },
      statuseffects: [],
      endstatuseffects: [],
    })),
  },
});
/**
 * Three blows in two rounds: fighter 2 goes from 100 to 60 and then to 0, and fighter 1 ends with
 * 90. Many expectations below rest on these numbers.
 */
const short = () => record([blow(1, 2, -40, 60), blow(2, 1, -10, 90)], [blow(1, 2, -60, 0)]);

let fights: MgrFightRec;
let field: FProcMgr;
let arena: FProcMgr;

beforeAll(() => {
  loadTable(
    'fightfuben_cp',
    '副本id,最大回合,活动地图类型,结算类型,副本名称,地图资源,是否加载',
    '1,15,1,7,狼_1,1,0',
    '3,15,3,9,竞技场_1,1,0',
  );
  loadTable('skipfight_cp', '序号,失败禁止跳过', '1,1');
  player.record = new RecordData();
  RenderMgr.s_DollIns = new AvatarHandler({} as never);
  // Requests end in the mock, so a claim stays unanswered until a test posts its result.
  GlobalRef.connect({ request: sent, post });
  fights = create(MgrFightRec);
  Object.assign(GlobalRef, {
    s_HandleFight: fights,
    s_Combat: { disContinue: false, DrawTotDmg() {} },
    s_FunEntry: {
      // The two functions below really open and close fields, so that `isOpen` tells the tests
      // whether the player is in a fight or at home.
      hideChat() {},
      Turn2Combat: (one: FProcMgr) => one.TurnOn(),
      Change2Home: () => fights.CurFightLay?.TurnOff(),
    },
  });
  field = create(FProcMgr);
  arena = create(FProcMgr);
  // The type of an instance's map picks the field that plays its record. That is why a record with
  // `insid` 3 runs in the arena and the default one in the campaign.
  fights.RegFRLay(CAMPAIGN, field);
  fights.RegFRLay(ARENA, arena);
  fights.RegHandler(CAMPAIGN, field, field.FightRet);
  post('2.47');
});

// Ending a fight can itself send a claim. So the fields are ended first, then a result is posted
// for whatever is still waiting, and the mock is cleared last; otherwise counts would include
// requests of the previous test.
beforeEach(() => {
  for (const manager of [field, arena]) {
    manager.CheckPlayEnd();
    manager.TurnOff();
    manager.OpenWhenGetMsg = true;
  }
  post('7.13', { thecode: 0, win: true, insid: 0, items: [], res: [] });
  combatTimer.scale = 1;
  sent.mockClear();
});

/** Waits until a fight has loaded and its first round starts. */
async function opened(manager = field) {
  // A record has to load before it plays, so tests wait for the first round rather than for a
  // fixed time. Waits that follow are thus measured from the start of round 1.
  await until(() => manager.isOpen && manager.combating);
  await until(() => manager.NowRound === 1);
}
/** Plays a fight in which a fighter casts this skill in the first round. */
async function cast(skillid: number, action: ReturnType<typeof blow>) {
  action.castskills.skillid = skillid;
  post('7.11', record([action]));
  await opened();
}
/**
 * Undefined if the field has no such fighter, for example after the fight has ended and its
 * fighters are gone.
 */
const life = (tmpid: number) => field.GetStage(tmpid)?.cret?.curHP;

describe('a fight', () => {
  test('fills tall and wide screens, with all fighters visible', async () => {
    // Fills the nine places of both sides: ids 1 to 9 for the player's team and 11 to 19 for the
    // enemies.
    const all = Array.from({ length: 9 }, (_, i) => [
      fighter(1 + i, true, i),
      fighter(11 + i, false, i),
    ]);
    post('7.11', { ...short(), carobjs: all.flat() });
    await opened();
    // The origin of each place is converted to screen coordinates, so that the scaling and
    // position of its parents count too. It is measured anew on each call, as the places move with
    // the screen's size.
    const places = () =>
      field.fighters.living.map((place) => ({ place, ...place.localToGlobal({ x: 0, y: 0 }) }));
    const { width, height } = stage;
    const usual = places()[0]!.place.grown;
    // The first size is tall and the second wide. Fighters must grow on both, yet keep clear of
    // the top 200 and the bottom 100: on the tall one, y has to lie between 200 and 1524.
    for (const [wide, high] of [
      [750, 1624],
      [927, 1334],
    ] as const) {
      stage.size(wide, high);
      for (const { place, x, y } of places()) {
        expect(place.grown).toBeGreaterThan(usual);
        expect([x > 0, x < wide, y > 200, y < high - 100]).toEqual([true, true, true, true]);
      }
    }
    // The stage is shared with the other tests, so its size is put back. The last expectation also
    // proves that growing leaves nothing behind.
    stage.size(width, height);
    expect(places()[0]!.place.grown).toBe(usual);
  });

  test('plays blow by blow, at the speed of its clock, and is claimed once', async () => {
    post('7.11', short());
    await opened();
    // A stopped clock must hold back the whole fight, however much time passes outside it.
    combatTimer.scale = 0;
    wait(3000);
    expect(life(2)).toBe(100);
    combatTimer.scale = 1;
    wait(1000);
    expect([life(1), life(2)]).toEqual([100, 60]);
    // At double speed, 400 ms count as 800 on the fight's clock, which is enough for the answering
    // blow but not for the next round.
    combatTimer.scale = 2;
    wait(400);
    expect([life(1), life(2)]).toEqual([90, 60]);
    wait(3000);
    expect(claims()).toEqual([{ fighttype: 7 }]);
    expect(field.GetStage(1)).toBeUndefined();
    // Replaces the opening of the victory screen, so that only the arguments are checked. An empty
    // list of items must still arrive as an empty list of rewards.
    const victory = vi.spyOn(LayJieSuan2.prototype, 'OpenLay').mockReturnValue();
    post('7.13', { thecode: 0, win: true, insid: 1, items: [], res: [] });
    expect(victory).toHaveBeenCalledWith({ rwds: [] }, CAMPAIGN, 1);
  });

  test('is played to its end even if it has a hero, a skill and a status that only newer clients know', async () => {
    // An id that no table has. It serves as skill, status and hero at once, and none of the three
    // lookups may stop playback.
    const unknown = 9_999_999;
    const added = { changetype: 1, tmpid: 2, statusid: unknown, statuslv: 1, statusplies: 1 };
    const strange = blow(1, 2, -40, 60, { statuschange: { changeInfo: [added] } });
    strange.castskills.skillid = unknown;
    const fight = record([strange, blow(2, 1, -10, 90)], [blow(1, 2, -60, 0)]);
    fight.carobjs[1]!.cardid = unknown;
    post('7.11', fight);
    await opened();
    // A skill without a known motion takes no time, so the answering blow already lands within
    // this second. With the known skill of the previous test, fighter 1 still had 100 at this
    // point.
    wait(1000);
    expect(life(1)).toBe(90);
    wait(4000);
    expect(claims()).toHaveLength(1);
  });

  // The three ways to leave a fight are tried in turn: skipping the first, closing the second
  // before it has opened, and letting the third play out. The count must rise by exactly one for
  // each.
  test('is also claimed if it is skipped, closed or followed by another one', async () => {
    post('7.11', short());
    await opened();
    field.CheckPlayEnd();
    expect(claims()).toHaveLength(1);
    post('7.11', short());
    field.TurnOff();
    post('7.11', short());
    expect(claims()).toHaveLength(2);
    wait(15_000);
    expect(claims()).toHaveLength(3);
  });

  test('restores the drawing order if it is left during a blow', async () => {
    post('7.11', short());
    await opened();
    const places = [0, 1, 2].flatMap((at) => [
      field.fighters.at(true, at)!,
      field.fighters.at(false, at)!,
    ]);
    // A place normally draws at its `depth`. One whose `zOrder` differs has been raised for a
    // blow, so a non-empty list proves that the fight really is interrupted in the middle of one.
    const inFront = () => places.filter(({ zOrder, depth }) => zOrder !== depth);
    expect(inFront()).not.toEqual([]);
    field.TurnOff();
    field.CheckPlayEnd();
    expect(inFront()).toEqual([]);
  });

  test('removes the numbers that would overlap a skill name, and no others', async () => {
    post('7.11', short());
    await opened();
    // Removes what the running fight has shown so far, so that the layer's children are just the
    // two numbers made below.
    field.numbers.clear();
    const layer = field.view!.boxWordLayer;
    layer.removeChildren();
    const [caster, foe] = [field.fighters.at(true, 0)!, field.fighters.at(false, 0)!];
    field.numbers.damage(caster, 0, -277, 'heavy');
    field.numbers.damage(foe, 0, -5);
    // Heavy ones are on top.
    const [far, near] = [...layer.children];
    // Children are in drawing order, so the caster's heavy number is `near` although it was made
    // first. The space reserved for the label is beside the caster: his number has to vanish,
    // while the one at the enemy stays.
    field.numbers.reserve(caster, -200, Object.assign(new Node(), { width: 200, height: 80 }));
    wait(300);
    expect([near!.displayed, far!.displayed]).toEqual([false, true]);
  });

  test('shows a leap from its first moment, and a blow at its end', async () => {
    const SHADOW_SWORD = 10101;
    await cast(SHADOW_SWORD, blow(1, 2, -40, 60));
    const { root } = field.GetStage(1)!;
    const { boxCast } = field.view!;
    await until(() => boxCast.visible);
    const { x, y } = boxCast;
    // The picture of the cast appears before the fighter has moved and before any life is lost.
    expect([root.x, life(2)]).toEqual([0, 100]);
    await until(() => life(2) === 60);
    expect(root.x).toBeGreaterThan(0);
    // The fighter has left his place by now, but the cast stays where it began instead of
    // travelling with him.
    expect([boxCast.x, boxCast.y]).toEqual([x, y]);
    // Skipping in the middle of the leap must undo both the visible cast and the shifted fighter.
    field.CheckPlayEnd();
    expect([boxCast.visible, root.x]).toEqual([false, 0]);
  });

  test('splits the damage of a flurry, with a heavy last stroke after which the fighter returns', async () => {
    const FALLING_BLOSSOMS = 10441;
    const CRITICAL = 5;
    await cast(FALLING_BLOSSOMS, blow(1, 2, -50, 50, { damagemask: CRITICAL }));
    const strokes: unknown[] = [];
    const { root } = field.GetStage(1)!;
    // Replaces the display of damage and notes whether the attacker is still away from his place
    // at each stroke. The 50 points are split into 10, 10 and 30, leaving 90, 80 and 50. The
    // critical mark belongs to the last stroke alone; the earlier ones get kind 1.
    vi.spyOn(field, 'ShowDmg').mockImplementation((_place, kind, change, left, weight) =>
      strokes.push([kind, change, left, weight, root.x > 0]),
    );
    await until(() => strokes.length === 3);
    vi.restoreAllMocks();
    expect(strokes).toEqual([
      [1, -10, 90, 'light', true],
      [1, -10, 80, 'light', true],
      [CRITICAL, -30, 50, 'heavy', true],
    ]);
  });

  test('waits for a counterattack on somebody else, also if its cause strikes twice', async () => {
    const REFLECTED = 2;
    /** Has no motion, so that the second half follows at once. */
    const UNKNOWN_SKILL = 999999;
    // One action with two targets entries, both on fighter 2. The counterattack hangs on the first
    // entry and hits fighter 3, so neither the attacker nor his target shows when it has finished.
    const twice = blow(1, 2, -10, 90);
    twice.castskills.skillid = UNKNOWN_SKILL;
    const { targets } = twice.castskills;
    // Builds a blow of 2 on 3 just to borrow its effect, which then becomes a side effect of the
    // first strike.
    const [answer] = blow(2, 3, -30, 70, { effecttype: REFLECTED }).castskills.targets;
    targets[0]!.specialeffects.push(answer!.maineffect as never);
    targets.push(...blow(1, 2, -10, 80).castskills.targets);
    const fight = record([twice], [blow(1, 2, -80, 0)]);
    fight.carobjs.push(fighter(3, true, 3));
    post('7.11', fight);
    await opened();
    const left: unknown[] = [];
    // The original is kept and still called, since the fight couldn't go on without it. Life is
    // read before that call, so 70 proves that the counterattack had landed by the time the step
    // ended.
    const { EndStep } = field;
    vi.spyOn(field, 'EndStep').mockImplementation((action) => {
      left.push(life(3));
      EndStep.call(field, action);
    });
    await until(() => left.length);
    vi.restoreAllMocks();
    expect(left).toEqual([70]);
  });

  test('never gets stuck, whatever its record contains', () => {
    // Collects what could leave playback waiting: an actor and a target that aren't in the fight,
    // an action without skills whose replacement names an absent helper, and an effect that
    // carries only a status.
    const odd = record([
      blow(9, 2, -5, 95),
      blow(1, 9, -5, 95),
      { tmpid: 14, castskills: null, replaceinfo: { assisttmpid: 8, replacetmpid: 2 } } as never,
      blow(1, 2, 0, 100, {
        damagemask: 0,
        effecttype: 3,
        finalhp: 0,
        statuschange: { changeInfo: [{ changetype: 1, statusid: 999999, statuslv: 1, tmpid: 2 }] },
      }),
    ]);
    field.OpenWhenGetMsg = false;
    post('7.11', odd);
    wait(6000);
    // An effect that only changes a status leaves the other fields empty, which must not kill
    // anybody.
    expect(life(2) ?? 100).toBe(100);
    wait(10_000);
    expect(claims()).toHaveLength(1);
  });

  test('lets who fell beside an enemy rise in his own place, and ends after its last round', async () => {
    const UNKNOWN_STATUS = 999999;
    // Fighter 1 falls to a counterattack while he still stands at his enemy, away from his own
    // place. This blow takes all of his 100 points.
    const struckBack = { ...blow(2, 1, -100, 0).castskills.targets[0]!.maineffect, effecttype: 2 };
    const attack = blow(1, 2, -40, 60);
    attack.castskills.targets[0]!.specialeffects.push(struckBack as never);
    // The record announces nine rounds but holds two. The end has to follow from the rounds that
    // are there, or the fight would wait for a third.
    const fight = { ...record([attack], [blow(1, 2, -60, 0)]), newroundsize: 9 };
    // The revival comes between rounds, from a status that no table has. It must still give 50
    // life and put the fighter back to 0, 0 of his place.
    const revival = { statusid: UNKNOWN_STATUS, changetype: 0, changehp: 50, finalhp: 50 };
    const revived = { tmpid: 1, selfstatuschange: { changeInfo: [revival] } };
    fight.newrounds.rounds[0]!.endstatuseffects.push(revived as never);
    post('7.11', fight);
    await opened();
    await until(() => life(1) === 0);
    const { root } = field.GetStage(1)!;
    expect(root.x).toBeGreaterThan(0);
    await until(() => life(1) === 50);
    expect([root.x, root.y]).toEqual([0, 0]);
    await until(() => claims().length === 1);
  });

  test("removes a shield's status as soon as the shield is broken", async () => {
    loadTable(
      'zhuangtai_cp',
      '状态id,状态等级,状态组id,是否需要显示,生效时使用其他模型',
      '11,2,11,1,0',
    );
    // The first blow gives fighter 2 a shield of 30 and its status. The second reports a shield of
    // 0, the default of `blow`, and no change of status. So the end of the status has to be
    // derived from the empty shield.
    const begins = { changetype: 1, statusid: 11, statuslv: 2, tmpid: 2, shield: 30, finalhp: 100 };
    post(
      '7.11',
      record([
        blow(1, 2, 0, 100, { shield: 30, statuschange: { changeInfo: [begins] } }),
        blow(1, 2, -10, 90),
      ]),
    );
    await opened();
    const shields = () => field.GetStage(2)!.cret!.states.size;
    await until(() => shields() === 1);
    await until(() => life(2) === 90);
    expect(shields()).toBe(0);
  });

  // Rounds may be compressed with a zlib header or without one, and both have to be recognised.
  test.each([deflateSync, deflateRawSync])('can have compressed rounds', (compress) => {
    BootStore.pbRoot = readSchemas(
      schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8')),
    );
    const { newrounds, ...rest } = short();
    // Encodes the rounds by the game's own schema, as a server would, so decompressing and
    // decoding are both tested. The plain rounds are set to null below, which leaves the
    // compressed ones as the sole source.
    const rounds = encodeBody(typeOf(BootStore.pbRoot, 'pbFightRounds')!, newrounds);
    const compressedrounds = { compressdata: new Uint8Array(compress(rounds)) };
    const fight = playable({ ...rest, newrounds: null, compressedrounds } as never);
    expect(fight.rounds[0]!.allaction!.actions).toMatchObject([
      { tmpid: 1, actiontype: 0 },
      { tmpid: 2, castskills: { targets: [{ maineffect: { changehp: -10, finalhp: 90 } }] } },
    ]);
  });

  test('that is skipped ends without the statuses that were removed early', () => {
    const change = (changeInfo: object) =>
      blow(1, 2, 0, 100, { effecttype: 3, statuschange: { changeInfo: [changeInfo] } });
    const begins = change({ changetype: 1, statusid: 7, statuslv: 1, tmpid: 2 });
    // The removal doesn't name a fighter itself; it applies to the target of the effect around it.
    const removed = change({ changetype: 3, statusid: 7 });
    const left = (...actions: (typeof begins)[]) =>
      endOf(playable(record(actions) as never), 2).statuses.size;
    expect([left(begins), left(begins, removed)]).toEqual([1, 0]);
  });

  test('preloads the effects of its statuses', async () => {
    // Effects are listed as a number, an underscore and a suffix, with several separated by a bar.
    // Status 7 has them just in the column for multiple layers, so that column has to be read too.
    loadTable(
      'zhuangtai_cp',
      '状态id,状态等级,是否需要显示,状态调用特效,触发特效,多层调用特效',
      '2,1,1,12202_0,11146_0,',
      '7,1,1,,,12222_texiao|12207_texiao',
    );
    const begins = (statusid: number) => ({
      changeInfo: [{ changetype: 1, statusid, statuslv: 1, tmpid: 2, finalhp: 100 }],
    });
    const fought = record([blow(1, 2, 0, 100, { statuschange: begins(2) })]);
    // Status 2 comes with a blow and status 7 at the end of the round. Preloading has to search
    // both parts of the record.
    const between = { tmpid: 2, selfstatuschange: begins(7), statusactions: null };
    fought.newrounds.rounds[0]!.endstatuseffects.push(between as never);
    const asked = vi.spyOn(LoaderTaskFactory.me.GetLoader('effect'), 'RunWithUrl');
    post('7.11', fought);
    await until(() => field.combating);
    const effects = asked.mock.calls.map(([url]) => /(\d+)\.sk/.exec(url)?.[1]);
    // The loader may be asked for other effects as well, such as those of the skill, so the list
    // needn't match exactly.
    expect(effects).toEqual(expect.arrayContaining(['12202', '11146', '12222', '12207']));
    asked.mockRestore();
  });

  test('uses the shake of a storm skill instead of the push of heavy blows', async () => {
    const FALLING_STARS = 10021;
    await cast(FALLING_STARS, blow(1, 2, -40, 60));
    const camera = field.view!.boxAniRoot;
    // Before the blow lands, the camera must be at rest; otherwise the movement measured below
    // could have another cause.
    wait(200);
    expect([life(2), camera.x, camera.y]).toEqual([100, 0, 0]);
    await until(() => life(2) === 60);
    // Samples 24 frames of 16 ms, about 0.4 seconds. A push would show as a horizontal shift, so x
    // must stay 0, while the shake has to exceed 6 pixels vertically.
    const ways = Array.from({ length: 24 }, () => {
      wait(16);
      return [camera.x, camera.y].map((way) => Math.abs(Math.round(way)));
    });
    expect(Math.max(...ways.map(([x]) => x!))).toBe(0);
    expect(Math.max(...ways.map(([, y]) => y!))).toBeGreaterThan(6);
  });

  test('against monsters shows the head of their boss, or of the first monster', () => {
    // The boss is second in the list on purpose: the first test must find 1057 by rank, not by
    // order. An id that isn't in the table falls back to a head from the global values.
    loadTable('guaiwu_cp', '怪物ID,怪物头像,定位', '1000001,1052,伤害', '1000002,1057,首领');
    const against = (...ids: number[]) =>
      targetHead({ ...short(), carobjs: ids.map((cardid) => ({ cardid })) } as never);
    expect(against(1000001, 1000002)).toBe('head1_1057');
    expect(against(1000001)).toBe('head1_1052');
    expect(against(1)).toBe(GlobalID.getVal(1009));
  });

  test("is played once, even if the server doesn't say when its fights took place", () => {
    // Without a time, two records can't be told apart by it. What counts is whether one arrives
    // during a login, between '1.5' and '2.47', and what the client was doing before.
    const fight = () => ({ ...short(), fighttime: 0 });
    const logIn = () => {
      post('1.5');
      post('7.11', fight());
      post('2.47');
    };
    post('GoResetLogin');
    logIn();
    expect(field.FInfo, 'left by closing the game').toBeUndefined();
    post('7.11', fight());
    const { FInfo: playing } = field;
    expect(playing, 'a new fight').toBeDefined();
    logIn();
    expect(field.FInfo, 'resent after a reconnect').toBe(playing);
    // Once the last fight is over and its result has arrived, a record sent during a reconnect
    // must belong to a fight the player hasn't seen, so it is played.
    field.CheckPlayEnd();
    post('7.13', { thecode: 0, win: true, insid: 0, items: [], res: [] });
    logIn();
    expect(field.FInfo, 'lost with the connection').toBeDefined();
  });

  test('no longer blocks taps if the player logs out while it loads', () => {
    const isBlocked = () => RenderMgr.m_TpLay.children.length > 0;
    field.CloseRelativeLay();
    // Keeps the fight in its loading state, since preparation never finishes. Logging out then has
    // to lift the block by itself.
    vi.spyOn(field, 'prepare').mockImplementationOnce(() => {});
    post('7.11', short());
    expect([fights.isLoading, isBlocked()]).toEqual([true, true]);
    post('GoResetLogin');
    expect([fights.isLoading, isBlocked()]).toEqual([false, false]);
    post('2.47');
  });

  // A skipped fight still has to be claimed, here with settlement type 9 from the arena's row. A
  // replay must play despite the setting, and its end must not add a claim.
  test('in the arena is skipped for players who chose that, but not its replay', () => {
    standings.arena.skips = true;
    post('7.11', { ...short(), insid: 3 });
    expect(claims()).toEqual([{ fighttype: 9 }]);
    fights.ParseFightMsg({ ...short(), insid: 3 } as never, true);
    expect(arena.FInfo).toBeDefined();
    arena.CheckPlayEnd(true);
    expect(claims()).toHaveLength(1);
    // This setting outlives the test, and would make later arena fights skip as well.
    standings.arena.skips = false;
  });
});

describe('a result', () => {
  test('is requested again after a reconnect or a timeout, and an error leads home', async () => {
    post('7.11', short());
    await opened();
    field.CheckPlayEnd();
    // The end of playback sent the first claim. The reconnect adds a second, and the unanswered
    // wait of 16 seconds a third. An error counts as an answer, so nothing is sent after it.
    post('2.47');
    expect(claims()).toHaveLength(2);
    wait(16_000);
    expect(claims()).toHaveLength(3);
    expect(field.isOpen).toBe(true);
    post('7.13', { thecode: 1, win: false, insid: 1, items: [], res: [] });
    expect(field.isOpen).toBe(false);
    post('2.47');
    wait(16_000);
    expect(claims()).toHaveLength(3);
  });

  test('that arrived with the record is shown without a request', async () => {
    const told = vi.fn();
    // Listens in place of a server: the rewards are handed over with the record, so the handler
    // must get them at the end of playback, once, along with the win and the instance.
    fights.RegHandler(CAMPAIGN, null, told);
    const before = claims().length;
    fights.PlayOwn(short() as never, [{ itemid: 5, itemcount: 2 }]);
    await opened();
    field.CheckPlayEnd();
    expect(claims()).toHaveLength(before);
    const result = { thecode: 0, win: true, insid: 1, items: [{ itemid: 5, itemcount: 2 }] };
    expect(told).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining(result),
      expect.anything(),
    );
  });

  test('that is a defeat is stored for the day', () => {
    expect(fights.todayFailed(CAMPAIGN)).toBe(false);
    // Storing the same defeat twice must not undo it. The arena's defeat isn't kept at all.
    for (let times = 0; times < 2; times++) {
      fights.saveFightFailType({ win: false } as never, CAMPAIGN);
    }
    fights.saveFightFailType({ win: false } as never, ARENA);
    expect([CAMPAIGN, ARENA].map((type) => fights.todayFailed(type))).toEqual([true, false]);
  });
});

test('the fight clock freezes at a contact, but not longer than its speed allows', () => {
  // At double speed a freeze of 100 lasts 50 ms. The first step is used up by it, and the second
  // one counts twice: 10 × 2 = 20.
  const before = combatTimer.now;
  combatTimer.hold(100);
  combatTimer.scale = 2;
  stage.step(50);
  stage.step(10);
  expect(combatTimer.now - before).toBe(20);
});
