/*
 * Runs the windows for login and registration against a real server started for this file. The
 * client gets its settings from that server, messages to the player are collected in `notes`, and
 * `until` moves the stage on while waiting. The tests build on each other: the id registered in
 * the first is the one refused in the second.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { classes, handler, stage, storage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { Logger } from '#utils/log/Logger';
import { LT } from '#utils/StrUtils';
import { startServer } from '../../../server/startServer';
import { layers, tap, wait } from '../../../tests/windows';
import { RenderMgr } from '../cmn/RenderMgr';
import { PlatformInter } from '../plat/PlatformInter';
import { ManagerLogin } from './ManagerLogin';
import { ManagerRegID } from './ManagerRegID';

/** Messages shown to the player, with their callbacks. */
const notes: [text: string, done: { run(): void } | undefined][] = [];
/**
 * Called when a login has succeeded; its calls are what the first test waits for.
 */
const loggedIn = vi.fn();
const login = ManagerLogin.getMe();
const binding = ManagerRegID.getMe();
let server: Awaited<ReturnType<typeof startServer>>;

/**
 * An expectation that fails makes waitFor try again, for ten seconds at most. The stage is stepped
 * before each try, as the windows need its frames to go on.
 */
async function until(isSo: () => unknown) {
  await vi.waitFor(() => {
    stage.step(20);
    expect(isSo()).toBeTruthy();
  }, 10_000);
}

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is why the address below is built from the
  // server's answer.
  server = await startServer({ port: 0 });
  const args = await fetch(`http://127.0.0.1:${server.port}/gameArgs`);
  vi.stubGlobal('gameArgs', await args.json());
  vi.spyOn(Logger.getMe(), 'debug').mockImplementation(() => {});
  RenderMgr.MgrShows = { getGameStage: () => layers } as never;
  BootStartorDefine.s_ClientVerStr = BootStartorDefine.BoostOption_Design;
  class TipBox {
    /**
     * Tags are removed, so that the tests can compare plain text, and the callback is kept for the
     * test to run.
     */
    static STip = (html: string, done?: { run(): void }) =>
      notes.push([html.replace(/<[^>]*>/g, ''), done]);
  }
  // Puts the collecting class above where the client looks up classes by name.
  classes.set('TipBox', TipBox as never);
  classes.set('ManagerLogin', ManagerLogin);
  classes.set('PlatformInter', PlatformInter);
  PlatformInter.getMe().SdkLogin(undefined, handler(null, loggedIn));
  await until(() => login.isOpen);
  wait();
});
afterAll(() => server.close());

test('a guest logs in, and under the id that he is given later he is the same player', async () => {
  tap(login.uiView!.btnReturnGuest);
  await until(() => loggedIn.mock.calls.length);
  const guest = LoginDefine.s_Qid;
  expect(guest).toMatch(/^guest\d+$/);
  expect(login.isOpen).toBe(false);

  PlatformInter.getMe().ShowLogin();
  wait();
  tap(login.uiView!.btnRegBind);
  await until(() => binding.isOpen);
  wait();
  const { inID, inPwd, inPwdAgain, btnRegNBind } = binding.uiView!;
  const answers = [];
  // The first three attempts fail for one thing each: an id of seven characters, a password of
  // seven, and a repetition that differs. The last is accepted.
  for (const [id, password, again] of [
    ['tester1', 'secret123', 'secret123'],
    ['tester01', 'secret1', 'secret1'],
    ['tester01', 'secret123', 'secret124'],
    ['tester01', 'secret123', 'secret123'],
  ] as const) {
    inID.text = id;
    inPwd.text = password;
    inPwdAgain.text = again;
    tap(btnRegNBind);
    await until(() => notes.length);
    // Emptying the list makes the next round wait for its own message.
    const [[text, done]] = notes.splice(0) as [(typeof notes)[0]];
    answers.push(text);
    // Stands for the player confirming the message; after the last one, the window must close.
    done?.run();
  }
  expect(answers).toEqual([100937, 100938, 100939, 100940].map((id) => LT(id)));
  // The guest keeps his openID and just stops being a guest, which is why the later login finds
  // the same player.
  expect(storage.getItem('login.testUser')).toBe(`{"openID":"${guest}","guest":false}`);
  wait();
  expect([binding.isOpen, login.isOpen, inPwd.text]).toEqual([false, true, '']);

  // Cleared so that the wait below can't be satisfied by the earlier login.
  LoginDefine.s_Qid = '';
  login.uiView!.inputID.text = 'tester01';
  tap(login.uiView!.btnLoginAsUser);
  await until(() => LoginDefine.s_Qid);
  expect(LoginDefine.s_Qid).toBe(guest);
});

test('what the service says against an id is shown as it stands', async () => {
  PlatformInter.getMe().ShowLogin();
  wait();
  tap(login.uiView!.btnRegBind);
  await until(() => binding.isOpen);
  wait();
  const { inID, inPwd, inPwdAgain, btnRegNBind } = binding.uiView!;
  inID.text = 'tester01';
  inPwd.text = inPwdAgain.text = 'secret123';
  tap(btnRegNBind);
  await until(() => notes.length);
  // The first test has registered this id on the same server, so this test can't run alone.
  expect(notes.splice(0)[0]![0]).toBe('该账号已被注册');
  // The window stays open, so the player can try another id.
  expect(binding.isOpen).toBe(true);
});
