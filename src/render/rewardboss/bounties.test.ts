/*
 * Plays bounty fights through the real windows against a test server in the same process, whose
 * clock, connection and damage totals the tests change directly. `enter` brings a strong player to
 * the open page at the start of a hunt; each test then taps its way through attacks and waits for
 * windows or state to follow. Server and windows don't change in the same instant, so expectations
 * on the result of a tap come after an `until`.
 */
import { expect, test, vi } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { role } from '../../../server/core/accounts';
import { addDamage } from '../../../server/damage';
import { hunt } from '../../../server/features/bosses/bounties';
import { countOf } from '../../../server/goods';
import { residentsOf } from '../../../server/residents';
import { find, read, tap, until, wait } from '../../../tests/player';
import { playStrong } from '../../../tests/strong';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { CombatFieldRBBoss } from './CombatFieldRBBoss';

/**
 * Goods counted before and after an attack, to show that it was paid exactly once.
 */
const PILLS = 480001;

/** Advances to the start of a hunt. */
async function enter() {
  const player = await playStrong();
  const { world } = player;
  const { RBUIMgr: page } = GlobalRef;
  const field = CombatFieldRBBoss.getMe();
  const next = () => {
    // Goes 1 beyond the phase change, so that the new phase has surely begun: with the change at
    // 5000 and the time at 2000, 3001 is added.
    world.switches.ahead += world.features.nextPhase(world, 'bounties')! - world.now + 1;
    world.tick();
  };
  page.TurnOn();
  await until(() => page.isOpen && find('xuanshangboss/btnChlg'));
  // If a hunt is already running, this step leaves it, and the following one reaches the start of
  // the next. Without it, the single step would end the hunt instead.
  if (page.state === 1) next();
  next();
  await until(() => page.state === 1 && !page.uiView!.btnChlg.disabled);
  return { player, world, page, field, next };
}

test('bounty bosses can only be fought on their evenings, and every attack gives a reward', async () => {
  const { player, world, page, field, next } = await enter();

  // The connection drops instead of delivering the fight: it is played after reconnecting, and paid
  // for once.
  const had = countOf(player, PILLS);
  // Has to be set before the tap, since the message to be cut is sent in answer to the attack.
  world.switches.cut = ['31.11'];
  await tap('btnChlg');
  await until(() => !world.online.includes(player));
  world.switches.cut = [];
  await until(() => field.combating && field.isOpen, 500);
  // The reward is there while the fight is still being played. A second payment after reconnecting
  // would make the difference larger than 2.
  expect(countOf(player, PILLS)).toBe(had + 2);
  field.CheckPlayEnd();
  await until(() => LayJieSuan2.getMe().isOpen);
  await tap('btnDone');
  await until(() => page.isOpen && !field.isOpen);
  await until(async () => !(await read('xuanshangboss/listDmg')).startsWith('虚位以待'));
  expect(await read('xuanshangboss/boxTries')).toContain('2');

  // Prizes go by the last ranking, which the open windows show, too.
  await tap('btnDetail');
  // The ranking is opened before the damage changes, so the name can only appear below if an open
  // window updates itself.
  await until(() => find('rankingWindow/listRank'));
  const [first] = residentsOf(world);
  // The damage is far beyond the player's, which puts the resident on the list; the step after it
  // ends the hunt.
  world.run(() => addDamage(hunt(world).hurt, first!, 9e12));
  next();
  await until(() => page.state !== 1 && page.uiView!.btnChlg.disabled);
  const { name } = role(first!);
  await until(async () => (await read('rankingWindow/listRank')).includes(name));
  expect(await read('xuanshangboss/listDmg')).toContain(name);
});

test('the notice of a caught boss is held back until the fight has been played', async () => {
  const { world, field } = await enter();
  // One fight is skipped, the next one played.
  await tap('checkSkip');
  await tap('btnChlg');
  await until(() => LayJieSuan2.getMe().isOpen);
  expect(field.isOpen).toBe(false);
  await tap('btnDone');
  // The second tap switches skipping off again, so this attack opens the battlefield.
  await tap('checkSkip');
  world.run(() => {
    // With this much life already lost, the next attack catches the boss.
    hunt(world).lost = Number.MAX_SAFE_INTEGER;
  });
  const told = vi.spyOn(GlobalRef.s_NoticeMgr, 'SyncNotice');
  await tap('btnChlg');
  await until(() => field.combating && field.isOpen, 500);
  wait(5000);
  // The outcome is already decided on the server here, but the notice would give it away while the
  // fight is still on screen. Ending the playback releases it.
  expect(told).not.toHaveBeenCalled();
  field.CheckPlayEnd();
  await until(() => told.mock.calls.some(([{ nID }]) => nID === 2561));
});
