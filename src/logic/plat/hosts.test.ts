import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { click, handler, type Label, type Node, onError, sound, stage } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import { EconomySrv } from '#utils/EconomySrv';
import { Logger } from '#utils/log/Logger';
import { startServer } from '../../../server/startServer';
import { isBuilt } from '../../../tests/hosts/files';
import { HOST_BUTTONS, HostStandIn } from '../../../tests/hosts/miniGame';
import { AppStandIn } from '../../../tests/hosts/nativeApp';
import { UnionStandIn } from '../../../tests/hosts/unionSDK';
import { createRole, find, said, tap, until } from '../../../tests/player';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { modules } from '../startor/modules';
import { PlatformInterface } from './PlatformInterface';
import { purchase } from './purchase';

let union: UnionStandIn;
let app: AppStandIn;
let host: HostStandIn;
let server: Awaited<ReturnType<typeof startServer>>;
const frame = CmnFrame.GetIns;
const reload = vi.fn();

beforeEach(() => reload.mockClear());
beforeAll(async () => {
  for (const level of ['debug', 'info', 'warn', 'error'] as const) {
    vi.spyOn(Logger.getMe(), level).mockImplementation(() => {});
  }
  vi.spyOn(console, 'info').mockImplementation(() => {});
  onError(() => {});
  stage.size(750, 1334);
  // Port 0 lets the system pick a free port, which the addresses below read back from server.port.
  server = await startServer({ port: 0 });
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  PlatformInterface.InitPlatCfg();
  frame.SysBoost({ modules });
});
afterAll(() => server.close());

/** A page with the edition's host. The account is named after the edition. */
async function open(edition: string) {
  union = new UnionStandIn(edition);
  app = new AppStandIn(edition);
  host = new HostStandIn();
  const isApp = edition === 'TAVROAZ';
  // Exactly one of the two publisher globals is defined, and a mini-game host only for editions
  // whose names start with WX or KS. The others are set to undefined explicitly, because stubs of
  // the previous test would otherwise remain.
  vi.stubGlobal('UnionSDK', isApp ? undefined : union.sdk);
  vi.stubGlobal('PlatformClass', isApp ? app : undefined);
  vi.stubGlobal('wx', edition.startsWith('WX') ? host.host : undefined);
  vi.stubGlobal('ks', edition.startsWith('KS') ? host.host : undefined);
  const args = `http://127.0.0.1:${server.port}/gameArgs?cver=${edition}&blockGuide=true`;
  vi.stubGlobal('location', { href: args, reload });
  vi.stubGlobal('gameArgs', await (await fetch(args)).json());
  // A new page has no state of the previous one.
  Object.assign(PlatformInterface, { s_Instance: undefined });
  Object.assign(LoginDefine, { s_PlatformSDK: null, s_LoginOnlyID: 0 });
  PlatformInterface.InitPlatCfg();
  return PlatformInterface.getMe();
}

async function start(edition: string) {
  const channel = await open(edition);
  // These objects outlive a test, so what the previous edition left in them is reset before
  // loading begins. Those that don't exist yet are replaced by a throwaway object, which makes the
  // assignment do nothing.
  Object.assign(purchase, { pending: undefined, since: Number.NEGATIVE_INFINITY });
  Object.assign(GlobalRef.s_FOpen ?? {}, { isReady: false });
  Object.assign(RenderMgr.HandlerLogon ?? {}, { m_TokenObj: undefined, m_RoleObj: undefined });
  frame.post('LoadingStep0', {});
  return channel;
}

/**
 * Waits for the server's list of online players too, since the role's creation on the client
 * doesn't yet prove that the server has let the player in.
 */
async function enter(name: string) {
  await createRole(name);
  await until(() => server.world.online.some(({ id }) => id === LoginDefine.s_LoginOnlyID));
}

/**
 * Takes the sign out of the record, has the server sign the remaining fields and compares the two
 * texts.
 */
async function isSigned({ sign, ...record }: { sign: string }) {
  const answer = await fetch(`http://127.0.0.1:${server.port}/platform/sign`, {
    method: 'POST',
    body: JSON.stringify(record),
  });
  return (await answer.text()) === sign;
}

/** Parts of the strip at the top that lie on one another, or under the host's buttons. */
function overlaps(strip: Node): string[] {
  const signs = /^(name|vipImg|cpBg|coin\d+)$/;
  const parts = strip.children.filter(({ name, visible }) => visible && signs.test(name));
  // Stage pixels per host pixel: a stage 750 wide over a window 375 wide gives 2. The host's
  // rectangle is scaled by it to be comparable with the parts.
  const pixel = stage.width / host.host.getSystemInfoSync().windowWidth;
  const { left, right, top, bottom } = HOST_BUTTONS;
  const own = { name: 'host', left: left * pixel, right: right * pixel };
  const areas = [{ ...own, top: top * pixel, bottom: bottom * pixel }, ...parts.map(areaOf)];
  // Compares each pair once, as the inner loop starts behind the outer one. The host's area comes
  // first and so meets every part.
  return areas.flatMap((one, i) =>
    areas.slice(i + 1).flatMap((other) => {
      // Shared edges are allowed: an area that ends at 100 is beside one that starts at 100.
      const isBeside = one.right <= other.left || other.right <= one.left;
      const isBelow = one.bottom <= other.top || other.bottom <= one.top;
      return isBeside || isBelow ? [] : `${one.name} ${other.name}`;
    }),
  );
}
function areaOf(node: Node) {
  const { x: left, y: top } = node.localToGlobal({ x: 0, y: 0 });
  // The label of the name is wider than any name.
  const width = (node as Label).textWidth ?? node.width;
  return { name: node.name, left, right: left + width, top, bottom: top + node.height };
}

const began = {
  byPage: () => reload.mock.calls.length,
  byHost: () => host.asked('restartMiniProgram').length,
  byPlayer: () => {
    // Plays the player's part as well: the exit is requested only after the question has been
    // confirmed, so waiting for the count alone would never end.
    if (said().includes('是否确定关闭')) click(find('btnConfirm')!);
    return host.asked('exitMiniProgram').length;
  },
  byApp: () => app.asked('restart').length,
};

test.each([
  ['TAVROH5', 'report', began.byPage],
  ['TAVROWS', 'report', began.byPage],
  ['WXBO', 'report', began.byHost],
  ['KSBO', 'report', began.byPlayer],
  ['TAVROAZ', 'userReport', began.byApp],
])('%s: from the first login to the last logout', async (edition, report, hasBegun) => {
  const channel = await start(edition);
  const publisher = edition === 'TAVROAZ' ? app : union;
  await enter(edition);
  // The reports may arrive in any order, hence the sorting by type below. Their signs are checked
  // by the server, one request for each.
  await until(() => publisher.asked(report).length === 3);
  const reports = publisher.asked(report);
  expect(reports.map(({ type }) => type).sort()).toEqual([1, 2, 3]);
  expect(await Promise.all(reports.map(isSigned))).toEqual([true, true, true]);

  const sounds = vi.spyOn(sound, 'play');
  GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_BtnSound);
  expect(sounds.mock.lastCall![0]).toSatisfy(isBuilt);
  if (channel.m_WX) expect(overlaps(find('boxHeadInfo')!)).toEqual([]);

  const { CoinRes } = GlobalData.data;
  // Read before the purchase, so that the test depends only on the gain of 120 and not on what a
  // new role owns.
  const before = CoinRes.YB;
  EconomySrv.rechargeGoods(1);
  await until(() => CoinRes.YB === before + 120);

  if (publisher === union) {
    expect(reports.find(({ type }) => type === 2)).toMatchObject({ eventName: 'createRole' });
    const shared = vi.fn();
    channel.shareGame('a', 'b', handler(null, shared));
    await until(() => shared.mock.calls.length);
    // The account is named after the edition, so the shared uid shows that the login's identity
    // reached the SDK.
    expect(union.asked('share')).toMatchObject([{ title: 'a', ext: `uid=${edition}` }]);
  }

  // Without this check, a restart that had already happened would satisfy the wait below, and the
  // logout would prove nothing.
  expect(hasBegun()).toBeFalsy();
  channel.PlatLoginOut();
  await until(hasBegun);
});

test('WXTEST: every login is a new user, who chooses a server', async () => {
  await start('WXTEST');
  await tap('btnEnterGame');
  await enter('wxtest');
  expect(LoginDefine.s_Qid).toMatch(/^wxtestFonX1_2\d{13}$/);
});

/**
 * Has the fields of a login but a sign that the server must refuse. It therefore leads to the
 * message of a failed verification, unlike answers that name no user.
 */
const forged = { openId: 'eve', sign: 'x', ts: '1' };

// The faults are functions because union and app don't exist while this table is built; open
// creates them first.
test.each<[edition: string, fault: string, make: () => unknown, text: string]>([
  ['TAVROH5', 'is given up', () => union.broken.push('login'), '登录失败'],
  [
    'TAVROH5',
    'names nobody',
    () => Object.assign(union.answers, { login: () => null }),
    '登录失败',
  ],
  [
    'TAVROH5',
    'is forged',
    () => Object.assign(union.answers, { login: () => forged }),
    '登录验证失败',
  ],
  ['TAVROAZ', 'is empty', () => (app.answer = ''), '登录失败'],
  ['TAVROAZ', 'is no JSON', () => (app.answer = '<html>'), '登录失败'],
  ['TAVROAZ', 'is null', () => (app.answer = 'null'), '登录失败'],
  ['TAVROAZ', 'is forged', () => (app.answer = JSON.stringify(forged)), '登录验证失败'],
  ['TAVROAZ', 'finds no app', () => vi.stubGlobal('PlatformClass', undefined), '登录失败'],
])('%s: a login that %s lets nobody in', async (edition, _, make, text) => {
  const channel = await open(edition);
  // callApp keeps the bridge once it has been created. If it stayed here, removing PlatformClass
  // would have no effect and the case without an app would still reach one.
  Object.assign(LoginDefine, { s_PlatformSDK: null });
  make();
  const done = vi.fn();
  channel.SdkLogin(undefined, handler(null, done));
  await until(() => said().includes(text));
  await tap('btnConfirm');
  // Checked after the message has been confirmed, so that closing it can't let the player in
  // either.
  expect(done).not.toHaveBeenCalled();
});
