/*
 * Exercises a guild member's daily life end to end, with the client's pages driven by taps and the
 * server's state read and changed directly. `ann` is shared by all tests and is replaced before
 * each one by a new player who has just joined a guild. Changes on the server go through `does`;
 * the client learns of them later, so the tests wait with `until` for a page or a value before
 * they check it. Many steps depend on the one before, such as a refusal that must come before the
 * tap that succeeds.
 */
import { beforeEach, expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { MINUTE } from '#utils/seconds';
import { role } from '../../../server/core/accounts';
import { Deed, did } from '../../../server/deeds';
import type { Player } from '../../../server/feature';
import { hunts } from '../../../server/features/guild/boss';
import { sealings } from '../../../server/features/guild/sealing';
import { guildSkills } from '../../../server/features/guild/skills';
import { guildTasks } from '../../../server/features/guild/tasks';
import { countOf, take } from '../../../server/goods';
import { guildOf, guilds, join, leave } from '../../../server/guilds';
import { heroes } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { letterBox } from '../../../server/player/mail';
import { teamOf } from '../../../server/player/team';
import { alter } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { play, upToDate } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { MgrFightStatic } from '../battle/MgrFightStatic';
import { TipsFmMember } from './fm/TipsFmMember';
import { TipsFmRwds } from './fm/TipsFmRwds';
import { TipsSkillReset } from './TipsSkillReset';

let ann: Player;
/**
 * Reads `ann` when it is called, not when it is defined, so it works in the world of the current
 * test's player.
 */
const does = (action: () => unknown) => ann.world.run(action);
/**
 * Item number of the guild contribution. Skills are paid with it and boss fights earn it.
 */
const POINTS = 6;
const letters = (player: Player) => letterBox(player).all.map(({ szTitle }) => szTitle);

// Joining happens on the server alone, so the client has to ask for the guild with 6.28. The tests
// must not start before `ClanName` is set, because pages for members turn away a player without
// one.
beforeEach(async () => {
  ann = await play({ level: 40, day: 3, goods: '6_3000|1_900000' });
  does(() => join(ann, guilds(ann.world).all.find(({ name }) => name === '蓬莱岛')!));
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
});

/**
 * Compares the client's power of each hero with the server's. The client's value is rounded first,
 * so a single hero who differs by a whole point fails it. It is meant for `until`, as the client
 * catches up only after a message.
 */
const isPowerShared = () =>
  heroes(ann).all.every((hero) => {
    return Math.round(CardUtils.getCard(hero.cardonlyid)!.Cp) === powerOf(ann, hero);
  });

test('a skill strengthens the heroes of its job, as long as their player is in a guild', async () => {
  GlobalRef.s_ClanSkill.TurnOn();
  const strength = () => heroes(ann).all.reduce((sum, hero) => sum + powerOf(ann, hero), 0);
  // The default covers a player whose list of skills is still empty.
  const [level = 0] = guildSkills(ann).normalskillorders;
  await tap('btnUP');
  await until(() => guildSkills(ann).normalskillorders[0] === level + 1);
  await until(isPowerShared);
  // Takes exactly what is left, so the next tap on the same button must be refused for lack of
  // contribution.
  does(() => take(ann, [[POINTS, countOf(ann, POINTS)]], 0));
  await tap('btnUP');
  await until(() => said().includes('公会贡献不足'));
  const inGuild = strength();
  does(() => leave(ann));
  await upToDate();
  const shown = () => EntityCardMgr.getMe().Cards.reduce((sum, { CP2 }) => sum + CP2, 0);
  // The client still counts the skill here, although the player has left on the server. Disposing
  // of the guild's data must lower the sum at once, which is why nothing is awaited between the
  // two readings.
  const before = shown();
  ClanDataMgr.dispose();
  expect(shown()).toBeLessThan(before);
  await until(isPowerShared);
  expect(strength()).toBeLessThan(inGuild);
});

test('nodes count against people only, and come back with most of what they have cost', async () => {
  does(() => {
    guildSkills(ann).normalskillorders = [30, 30, 30, 30];
    // Gives each of three jobs the same three nodes at level 2, nine entries in all.
    guildSkills(ann).pvpskillinfos = [1, 2, 3].flatMap((jobtype) =>
      [1, 2, 5].map((skillid) => ({ jobtype, skillid, level: 2 })),
    );
  });
  // Collects the skill ids of the whole team, once as it fights people and once as it fights
  // anything else.
  const skillsIn = (isDuel: boolean) =>
    teamOf(ann, 0, isDuel).fighters.flatMap(({ skills }) => skills.map(([id]) => id));
  const blossoms = [56003, 56005, 56007];
  // One of the three ids is enough here, while the next check allows none of them.
  expect(skillsIn(true)).toEqual(expect.arrayContaining([expect.toBeOneOf(blossoms)]));
  expect(skillsIn(false).some((id) => blossoms.includes(id))).toBe(false);

  GlobalRef.s_ClanSkill.TurnOn();
  await tap('竞技');
  await tap('战士');
  const before = countOf(ann, POINTS);
  await tap('btnReset2');
  await until(() => TipsSkillReset.getMe().isOpen);
  const { btnOper, listItems } = TipsSkillReset.getMe().uiView!;
  // The list has one entry for each node of the chosen job. The button starts out disabled and can
  // be tapped only after a delay.
  expect([btnOper.disabled, listItems.array!.length]).toEqual([true, 3]);
  await until(() => !btnOper.disabled, 200);
  await tap('btnOper');
  // Job 1 has three nodes at level 2, so 6 levels are returned at 200 each, 1200 in all.
  await until(() => countOf(ann, POINTS) === before + 6 * 200);
  expect(guildSkills(ann).pvpskillinfos.some(({ jobtype }) => jobtype === 1)).toBe(false);
});

test('what a member does each day counts by itself, and each level is claimed once', async () => {
  GlobalRef.s_ClanTask.TurnOn();
  await until(() => GlobalRef.s_ClanTask.isOpen);
  const { listTask, btnGet } = GlobalRef.s_ClanTask.uiView!;
  // Read before the deeds below, so it is the old level; the page is expected to rise by exactly
  // one.
  const { level } = GlobalRef.s_ClanTask;
  does(() => {
    guildTasks(ann).points = 500;
    const { DONATION, PURCHASE, GUILD_BOSS, SEALING, ARENA } = Deed;
    // Together with the arena fights below, these repetitions are enough to tick every task in the
    // list.
    for (const deed of [DONATION, PURCHASE, GUILD_BOSS, GUILD_BOSS, SEALING, SEALING])
      did(ann, deed);
    did(ann, ARENA, 7);
  });
  GlobalRef.send2svr('6.28');
  await until(() => GlobalRef.s_ClanTask.level === level + 1);
  expect(listTask.array!.every(({ tick }) => tick.visible)).toBe(true);
  await until(isPowerShared);

  // Claims from the first level up to the new one. If the level was 2 before, the rewards 1, 2 and
  // 3 are claimed in turn, and then the button must be disabled.
  for (let claimed = 1; claimed <= level + 1; claimed++) {
    await tap('btnGet');
    await until(() => GlobalRef.s_ClanTask.HasGot(claimed));
    await seeGains();
  }
  expect(btnGet.disabled).toBe(true);
});

// ---- the boss -----------------------------------------------------------------------------------

test("the boss's wounds stay, and attackers get their prizes by letter", async () => {
  const guild = guildOf(ann)!;
  GlobalRef.s_ClanMgr.TurnOn();
  await until(() => GlobalRef.s_ClanMgr.isOpen);
  GlobalRef.s_ClanBoss.TurnOn();
  await until(() => GlobalRef.s_ClanBoss.isOpen);
  // Sweeping is refused until the player has fought the boss once by hand. The same button works
  // further down, after the fight.
  await tap('btnAuto');
  await until(() => said().includes('先亲手打一次，再扫荡'));

  const points = countOf(ann, POINTS);
  await tap('btnChlg');
  await until(() => GlobalRef.s_ClanBossField.combating, 500);
  // The server has already recorded the wound when the client begins to play the fight.
  expect(hunts(ann.world)[guild.id]!.hurt.map(({ id }) => id)).toEqual([ann.id]);
  GlobalRef.s_ClanBossField.CheckPlayEnd();
  await until(() => LayJieSuan2.getMe().isOpen);
  expect(countOf(ann, POINTS)).toBe(points + 20);
  // The statistics count it as a victory too, although the boss is still alive.
  await tap('btnStatistics');
  await until(() => MgrFightStatic.getMe().isOpen);
  expect(MgrFightStatic.getMe().uiView!.resultSelf.text).toBe('胜利');
  MgrFightStatic.getMe().TurnOff();
  LayJieSuan2.getMe().TurnOff();
  await until(() => GlobalRef.s_ClanBoss.isOpen);
  // Closing returns to the guild.
  expect(GlobalRef.s_ClanMgr.isOpen).toBe(true);
  const [worst] = GlobalRef.s_ClanBoss.uiView!.listDmg.array!;
  expect(worst!.name).toMatchObject({ text: role(ann).name });

  // Others attack him, too.
  does(() => Object.assign(hunts(ann.world)[guild.id]!, { lost: 600_000 }));
  // The total was overwritten, not added to, so ann's own hits don't shift the share: 600,000 is
  // half of this boss's health.
  await until(() => GlobalRef.s_ClanBoss.uiView!.labHP.text === '50%', 100);

  does(() => {
    // Far beyond the boss's health, so the next blow that lands finishes him.
    hunts(ann.world)[guild.id]!.lost = 1e12;
    // Weak heroes sometimes miss with every blow.
    for (const hero of heroes(ann).all) hero.lev = 200;
  });
  await tap('btnAuto');
  // The name of the next boss shows that the kill has been settled, so the letter and the news can
  // be checked without further waiting.
  await until(() => GlobalRef.s_ClanBoss.uiView!.labName.text === '旱魃');
  expect(letters(ann)).toContain('公会首领奖励');
  expect(guildOf(ann)!.news[0]!.text).toMatch(/打倒了山魈/);
});

// ---- sealing ------------------------------------------------------------------------------------

test('after the deadline no helpers are called or paid, and the reward is marked as waiting', async () => {
  // The list may contain only the sealings of others.
  alter({ '6.71': () => ({ groupinfos: [] }) });
  GlobalRef.s_fm.TurnOn();
  await tap('开始封魔');
  await until(() => GlobalRef.s_fm.isParting);
  does(() => {
    const own = sealings(ann.world).all.find(({ leader }) => leader === ann.id)!;
    // The deadline is one minute away, and the clock is later put forward by just that minute
    // while the window for inviting is open.
    own.ends = ann.world.now + MINUTE;
  });
  GlobalRef.s_fm.TurnOff();
  GlobalRef.s_fm.TurnOn();
  await tap('邀请成员');
  await until(() => TipsFmMember.getMe().isOpen);
  ann.world.switches.ahead += MINUTE;
  await until(() => find('tipCreate')?.visible && !TipsFmMember.getMe().isOpen);
  // Sent directly, as the window has closed by now. The server itself must refuse a helper after
  // the deadline.
  GlobalRef.s_fm.reqAddAst(1);
  expect(said()).toContain('坛子安静了');

  // A new day may have begun during a lost connection.
  does(() => Object.assign(sealings(ann.world), { all: [] }));
  GlobalRef.s_fm.TurnOff();
  GlobalRef.s_fm.TurnOn();
  await until(() => !GlobalRef.s_fm.isParting);
  // After a change of guild the sealing isn't there either, but counts for today.
  expect(GlobalRef.s_fm.state).toBe(3);
});

test('four players hold the lid, and an unclaimed reward arrives the next day', async () => {
  GlobalRef.s_fm.TurnOn();
  await until(() => GlobalRef.s_fm.isOpen);
  await tap('开始封魔');
  await until(() => GlobalRef.s_fm.isParting);
  // Both requests named the same place, but there is room for both.
  for (let helpers = 1; helpers <= 3; helpers++) {
    GlobalRef.s_fm.reqAddAst(1);
    await tap('btnConfirm');
    // The label counts the leader too: the first helper makes it 2/4 and the third 4/4.
    await until(() => read('labCP').then((count) => count === `${helpers + 1}/4`));
  }
  expect(GlobalRef.s_fm.state).toBe(2);
  // The page's windows close with it.
  TipsFmRwds.getMe().open({});
  await until(() => TipsFmRwds.getMe().isOpen);
  const { world } = ann;
  // Moves the clock exactly to the start of the next day; the tick then lets the world act on the
  // change.
  world.switches.ahead += world.tomorrow - world.now;
  world.tick();
  await until(() => !GlobalRef.s_fm.isOpen);
  expect([GlobalRef.s_fm.state, letters(ann)]).toEqual([
    0,
    expect.arrayContaining(['封魔奖励补寄']),
  ]);
  expect(TipsFmRwds.getMe().isOpen).toBe(false);
});
