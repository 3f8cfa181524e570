/*
 * Runs the guild war's sign-up through the client's own pages while the test changes the world on
 * the server side. Each test starts with a new player, changes guilds inside world.run, acts
 * through TurnOn and tap, and waits with until, because the client learns of a change only after a
 * delay. The order matters: guild first, then the page, then the phases.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { weekOf } from '../../../../server/calendar';
import type { Player, World } from '../../../../server/feature';
import { addFunds } from '../../../../server/features/guild/home';
import { sideOf } from '../../../../server/features/guildWar/war';
import { found, type Guild, guildOf, join, leave } from '../../../../server/guilds';
import { residentsOf } from '../../../../server/residents';
import { play } from '../../../../tests/play';
import { said, tap, until } from '../../../../tests/player';
import { itIs } from '../../../../tests/steady';
import { goToNext } from '../../devTools/gifts';

// Enrolment begins at ten.
itIs('2026-07-15 09:00');

let ann: Player;
let world: World;
const page = () => GlobalRef.s_clanFightEnroll.uiView!;

/**
 * The number is the phase expected after a single step, not a count of steps: phase 5 directly
 * follows phase 1 here. Waiting for the client's war data keeps later taps from acting on the old
 * phase.
 */
async function nextPhase(phase: number) {
  goToNext('guildWar');
  await until(() => GlobalRef.s_ClanBattleMgr.war.phase === phase);
}

beforeEach(async () => {
  ann = await play({ level: 60, day: 8 });
  ({ world } = ann);
});

/**
 * The guild must exist in the world before the client asks for it with 6.28. Without the wait for
 * its name, TurnOn could still answer that the player has to join a guild first.
 */
async function enterAs(guild: () => Guild) {
  world.run(() => guild());
  GlobalRef.send2svr('6.28');
  await until(() => ClanDataMgr.ClanName);
}

test('the leader can sign up the guild as soon as it is ready, and then sees its rivals', async () => {
  GlobalRef.s_clanFightEnroll.TurnOn();
  expect(said()).toContain('先加入公会，再来看看');
  await enterAs(() => {
    const own = found(ann, { name: '面馆', level: 3 });
    for (const one of residentsOf(world).slice(10, 14)) join(one, own);
    return own;
  });
  GlobalRef.s_clanFightEnroll.TurnOn();
  await until(() => GlobalRef.s_clanFightEnroll.isOpen);
  expect(page().btnEnter.disabled).toBe(true);

  await nextPhase(1);
  await tap('btnEnter');
  expect(said()).toContain('三项条件都达到才能报名');
  // No tap is involved here, so the wait below passes only if the open page takes in the change by
  // itself.
  world.run(() => {
    guildOf(ann)!.gifts = { week: weekOf(world.today), count: 3 };
    // The last gift is noticed while the page is open.
    addFunds(world, guildOf(ann)!, 1);
  });
  await until(() => page().enrollCB2.selected);
  // Other servers may only answer the request.
  vi.spyOn(ann, 'resend').mockImplementationOnce(() => {});
  // One resend is swallowed, so the new label has to come from the answer to the request itself.
  await tap('btnEnter');
  await until(() => page().btnEnter.label === '已报名');
  expect(sideOf(world, guildOf(ann)!.id)).toBeDefined();

  await nextPhase(5);
  await until(() => page().listGuild.array?.length === 3);
  expect([page().btnEnter.disabled, page().labNoEnrollTip.visible]).toEqual([false, false]);
  // In this phase the same button opens the battle, and closing that must leave this page open
  // beneath.
  await tap('btnEnter');
  await until(() => GlobalRef.s_ClanBattleMgr.isOpen);
  GlobalRef.s_ClanBattleMgr.TurnOff();
  expect(GlobalRef.s_clanFightEnroll.isOpen).toBe(true);

  GlobalRef.s_ClanMgr.TurnOn();
  await until(() => GlobalRef.s_ClanMgr.isOpen);
  const dot = () => GlobalRef.s_ClanMgr.uiView!.imgTipCB.visible;
  expect(dot()).toBe(false);
  goToNext('guildWar');
  await until(dot);
});

test("the page closes when the player is expelled, even if the guild's page isn't open", async () => {
  await enterAs(() => found(ann, { name: '面馆' }));
  GlobalRef.s_clanFightEnroll.TurnOn();
  await until(() => GlobalRef.s_clanFightEnroll.isOpen);
  world.run(() => {
    leave(ann);
    // Leaving changes the world, and this message is sent to the client afterwards.
    ann.send('6.1', { btType: 90 });
  });
  await until(() => !GlobalRef.s_clanFightEnroll.isOpen);
});
