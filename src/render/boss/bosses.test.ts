/*
 * Plays through the boss pages with simulated taps, and checks both what the player sees and what
 * the server has stored. Each test starts its own player, opens a page through GlobalRef and uses
 * until to wait for a state before the next step, since answers arrive later. Fights are ended
 * with CheckPlayEnd, after which the button of the result panel leads back to the page. Where a
 * situation is rare, such as a boss about to fall or to be replaced, the test writes it straight
 * into the server's data.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { bossesForAll } from '../../../server/features/bosses/forAll';
import { ownBosses } from '../../../server/features/bosses/own';
import { countOf } from '../../../server/goods';
import { onRequest } from '../../../tests/intercept';
import { answered, play } from '../../../tests/play';
import { read, said, tap, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { playStrong } from '../../../tests/strong';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { PanelCombatBuff } from '../battle/PanelCombatBuff';
import { BossMultiPlayerRank } from './BossMultiPlayerRank';

/**
 * Goods are written as id and count joined by an underscore, so 2_1000 stands for 1000 of these.
 */
const INGOTS = 2;
const PILL = 480001;
const SPOILS = 430037;
const PARTS = 480035;
/**
 * Time to let pass until an open page has asked for the bosses again.
 */
const POLL_MS = 10_000;

test('a personal boss can be beaten once, in a fight or for ingots', async () => {
  const ann = await playStrong({ goods: '2_1000' });
  const { s_BossList: hub, s_PBoss: page, s_PBossField: field } = GlobalRef;
  const pills = () => countOf(ann, PILL);
  const before = pills();
  const { s_FunEntry: bar, s_Guaji: road } = GlobalRef;
  bar.Turn2Combat();
  await until(() => road.isOpen);
  hub.TurnOn();
  await tap('bossBox1');
  await tap('btnChlg');
  await until(() => field.combating, 500);
  // A tap on a fighter's picture explains their statuses, and doesn't close the panel.
  await tap('btnBuff');
  await tap('buff/boxGrid');
  expect(PanelCombatBuff.getMe().isOpen).toBe(true);
  // Ends the fight, so that the result panel with its button appears.
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => page.isOpen && ownBosses(ann).log[0]?.isdone);
  // The first victory brings three pills.
  expect(pills()).toBe(before + 3);
  // The road is still open below.
  expect([road.isOpen, hub.isOpen, bar.HomeMode]).toEqual([true, true, false]);

  // The next boss is selected automatically, and can be beaten for ingots without a fight.
  const rich = countOf(ann, INGOTS);
  await tap('gerenboss/btnQuick');
  await tap('btnConfirm');
  await until(() => ownBosses(ann).log[1]?.isdone);
  // The second boss costs 50, taken once.
  expect(countOf(ann, INGOTS)).toBe(rich - 50);
});

test('who agrees twice to beat a boss for ingots, as the answer is late, pays once', async () => {
  // 1000 ingots would pay for many bosses at 50 each, so a second charge couldn't fail for lack of
  // money and would show up below.
  const ann = await play({ level: 60, goods: `${INGOTS}_1000` });
  const { s_PBoss: page } = GlobalRef;
  page.TurnOn();
  const spent = spending(ann);
  let beat: (() => void) | undefined;
  const stop = onRequest((_player, { code }, answer) => {
    // The answer to the first purchase is kept in beat until the test runs it, while other
    // requests are answered at once.
    if (code === '28.47') beat = answer;
    else answer();
  });
  await tap('gerenboss/btnQuick');
  await tap('btnConfirm');
  await until(() => beat);
  // Opens the question a second time while the first boss still counts as unbeaten, so this
  // question is about the same boss.
  await tap('gerenboss/btnQuick');
  stop();
  const { labName } = page.uiView!;
  const first = labName.text;
  ann.world.run(beat!);
  // A new name means that the page has moved on to the second boss, with the question about the
  // first still open.
  await until(() => labName.text !== first);
  await tap('btnConfirm');
  await answered();
  // The second agreement still names the first boss, which is beaten already, so nothing more is
  // charged. If it followed the selection, the log would have two entries and 100 ingots would be
  // gone.
  expect([ownBosses(ann).log.length, spent()]).toEqual([1, `${INGOTS}_50`]);
});

test("a personal boss above the player's level can't be fought, and says from when on", async () => {
  await play({ level: 20 });
  const { s_PBoss: page } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen);
  const { listBoss, btnChlg, btnQuick } = page.uiView!;
  const looks = () => [btnChlg.label, btnChlg.disabled, btnQuick.disabled];
  expect(looks()).toEqual(['挑战', false, false]);
  // Setting the index runs the page's select handler, so the buttons can be read without waiting.
  // The fifth boss needs level 30, and the player has 20.
  listBoss.selectedIndex = 4;
  expect(looks()).toEqual(['30级可挑战', true, true]);
});

test('a world boss keeps its damage until it falls', async () => {
  const ann = await playStrong();
  const { s_WBoss: page, s_WBossField: field } = GlobalRef;
  const boss = () => bossesForAll(ann.world).all[0]!;
  // One whole attack, from the page through the fight and its result back to the page.
  const strike = async () => {
    await tap('shijieboss/btnChlg');
    await until(() => field.combating, 500);
    field.CheckPlayEnd();
    await tap('jiesuan3/btnDone');
    await until(() => page.isOpen);
  };
  page.TurnOn();
  await strike();
  const { lost } = boss();
  expect(lost).toBeGreaterThan(0);
  // Ann is the only attacker, so her damage equals all the life the boss has lost.
  expect(boss().hurt).toMatchObject([{ id: ann.id, damage: lost }]);
  await tap('btnDetail');
  await until(() => BossMultiPlayerRank.getMe().isOpen);
  BossMultiPlayerRank.getMe().TurnOff();

  // The last blow. The boss returns after four hours.
  const { hpMax } = GetLB('bossinfo_cp_utf8').getDetail(1000 + boss().index)!;
  // Leaves the boss a single point of life, so that any hit fells it.
  boss().lost = hpMax - 1;
  const spoils = countOf(ann, SPOILS);
  await strike();
  // Damage counts only up to the life that was left. The last blow adds 1 to the first strike's
  // damage, however hard it was.
  expect(boss()).toMatchObject({ lost: hpMax, hurt: [{ damage: lost + 1 }] });
  // Three hours instead of four leave room for the time that passes during the test.
  expect(boss().back).toBeGreaterThan(ann.world.now + 3 * 3600);
  expect(countOf(ann, SPOILS)).toBe(spoils + 1);
  // Sent directly, without the page's button, to attack a boss that has fallen. The player is told
  // so.
  page.send2svr('28.30', { opttype: 1, bosstype: 1, bossindex: boss().index });
  await until(() => said().includes('他倒下了'));
});

test('a boss that comes back as another one takes its place', async () => {
  const ann = await play({ level: 100, day: 30 });
  const { s_WBoss: page } = GlobalRef;
  const bosses = () => bossesForAll(ann.world).all;
  // The list is read as one string, so this checks the names and their order together.
  const shows = (names: string) => {
    return until(async () => (await read('shijieboss/listBoss')) === names);
  };
  page.TurnOn();
  await shows('饕餮 相柳 九婴');
  page.TurnOff();

  // Changed while the page is closed, so reopening has to fetch it. If the indexes were 1, 2 and
  // 3, the first becomes 4 and its boss moves to the end.
  bosses()[0]!.index += 3;
  page.TurnOn();
  await shows('相柳 九婴 饕餮');
  // The one who takes the place of the chosen boss is chosen, not the next one.
  await tap('shijieboss/listBoss/九婴');
  bosses()[2]!.index += 3;
  // The page stays open this time, so the change arrives with its regular request.
  wait(POLL_MS);
  await shows('相柳 饕餮 九婴');
  // The chosen boss moved from the second to the third position, and the selection went with it.
  expect(await read('shijieboss/labName')).toBe('夜啼九婴');
  await tap('shijieboss/btnChlg');
  // The server has to have recorded Ann's attack, which shows that the request named a boss that
  // is present.
  await until(() => bosses().some(({ hurt }) => hurt.some(({ id }) => id === ann.id)));
});

test('both attacks on the multiplayer boss can be skipped', async () => {
  await playStrong();
  const { s_MBoss: page, s_MBossField: field } = GlobalRef;
  page.TurnOn();
  await tap('checkSkip');
  // Tries left after each of the two attacks.
  for (const left of [1, 0]) {
    await tap('btnChlg');
    await tap('jiesuan3/btnDone');
    // With the box ticked, the result appears without the battlefield being opened.
    expect(field.isOpen).toBe(false);
    await until(async () => (await read('shijieboss/boxTries')).includes(`${left}次`));
  }
  page.TurnOff();
  page.TurnOn();
  // The tick outlasts closing the page.
  await until(() => page.uiView!.checkSkip.selected);
});

test('a victory that is still open below other pages shows the rewards of the next one, and never covers a fight', async () => {
  await playStrong();
  const { s_WBoss, s_MBoss, s_PBoss, s_PBossField: field } = GlobalRef;
  const victory = LayJieSuan2.getMe();
  // The victory panel isn't closed between the two rounds, so the second one has to replace the
  // rewards in a panel that is already open.
  for (const [page, reward] of [
    [s_WBoss, PILL],
    [s_MBoss, PARTS],
  ] as const) {
    page.TurnOn();
    await tap('checkSkip');
    await tap('btnChlg');
    // The panel may have no view before it is first opened, which counts as no rewards.
    const rewards = (): readonly { dwBaseId?: number }[] => victory.uiView?.listRwd.array ?? [];
    await until(() => rewards().some(({ dwBaseId }) => dwBaseId === reward));
  }
  s_PBoss.TurnOn();
  await tap('btnChlg');
  await until(() => field.isOpen);
  // This boss is fought without skipping, so the panel left from the last round has to be gone
  // once the battlefield opens.
  expect(victory.isOpen).toBe(false);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
});
