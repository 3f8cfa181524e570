/*
 * Plays the login against a game server that runs inside the test process, from the launch
 * arguments to the player being online, and on to lost connections and a purchase. beforeAll loads
 * the game once up to the point of login; logIn then begins again on the same page with another
 * account's arguments. Faults come from the server's switches, which are reset after each test, or
 * from altered messages. Roles stay on the server from test to test, so the order counts: many
 * tests need the one that the first test made for ann.
 */
import {
  afterAll,
  afterEach,
  beforeAll,
  beforeEach,
  describe,
  expect,
  onTestFinished,
  test,
  vi,
} from 'vitest';
import '../../allClasses';
import { browser, click, handler, http, type List, onError, stage, type TextInput } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CmnFrame } from '#frame/CmnFrame';
import { EconomySrv } from '#utils/EconomySrv';
import { Logger } from '#utils/log/Logger';
import { LoginProtocol } from '../../../server/core/loginProtocol';
import { normal } from '../../../server/core/switches';
import { startServer } from '../../../server/startServer';
import { createRole, find, said, tap, textsOn, until } from '../../../tests/player';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { PanelDCTip } from '../mng/PanelDCTip';
import { ServerLine } from '../net/ServerLine';
import { PlatformInterface } from '../plat/PlatformInterface';
import { game as tables } from '../tables/game';
import { modules } from './modules';
import type { ViewLogonToken } from './ViewLogonToken';

let server: Awaited<ReturnType<typeof startServer>>;
const frame = CmnFrame.GetIns;
/**
 * Replaced on the prototype, so it holds for whichever channel InitPlatCfg sets up. The page stays
 * as it is after a reload, and tests must clear up what a real one would have removed.
 */
const reload = vi.spyOn(PlatformInterface.prototype, 'ReloadGame').mockImplementation(() => {});

const cells = () => (find('listSrvs') as List).cells;
/**
 * more is appended to the address as it stands, so it begins with & and its values are already
 * encoded.
 */
async function logIn(account: string, more = '') {
  const answer = await fetch(
    `http://127.0.0.1:${server.port}/gameArgs?account=${account}&blockGuide=true${more}`,
  );
  vi.stubGlobal('gameArgs', await answer.json());
  PlatformInterface.InitPlatCfg();
  // isInGame looks for this id among the players online; the previous player's id could match
  // before the new login has finished.
  LoginDefine.s_LoginOnlyID = 0;
  frame.post('GoResetLogin');
}

/** Changes fields of login messages until the end of the test. */
function changeAnswers(fields: Record<string, object | ((body: any) => object)>) {
  // The original is taken before the spy replaces it, and is called with the line as its this. The
  // change is spread over the body, so fields that it doesn't name stay: { nErrorCode: 100 }
  // leaves the players of 1.3 alone. Messages without an entry keep their fields, as spreading
  // undefined adds nothing.
  const { send } = ServerLine.prototype;
  const changed = vi.spyOn(ServerLine.prototype, 'send').mockImplementation(function (
    this: ServerLine,
    code,
    body,
  ) {
    const change = fields[code];
    send.call(this, code, { ...body, ...(typeof change === 'function' ? change(body) : change) });
  });
  onTestFinished(() => changed.mockRestore());
}
/**
 * Asks the server, not the screen: the player is in once the server lists the id that the client
 * has chosen.
 */
const isInGame = () => server.world.online.some(({ id }) => id === LoginDefine.s_LoginOnlyID);

beforeAll(async () => {
  for (const level of ['debug', 'error'] as const) {
    vi.spyOn(Logger.getMe(), level).mockImplementation(() => {});
  }
  vi.spyOn(console, 'info').mockImplementation(() => {});
  onError(() => {});
  tables.log = Logger.getMe();
  browser.alertHandler = handler(null, () => {});
  stage.size(750, 1334);
  // Port 0 lets the system pick a free one, so addresses are built from server.port.
  server = await startServer({ port: 0 });
  vi.stubGlobal('gameArgs', { cver: 'GOOGLE' });
  PlatformInterface.InitPlatCfg();
  frame.SysBoost({ modules });
  // The first SdkLogin is swallowed and only marks that loading has reached the login. The real
  // method is restored afterwards for the logins of the tests.
  const loaded = vi.spyOn(PlatformInterface.prototype, 'SdkLogin').mockImplementationOnce(() => {});
  frame.post('LoadingStep0', {});
  await until(() => loaded.mock.calls.length);
  loaded.mockRestore();
});
afterAll(() => server.close());
beforeEach(() => reload.mockClear());
// A copy is handed out so that changes to the lists in use can't reach the normal values.
afterEach(() => Object.assign(server.world.switches, structuredClone(normal)));

test('a new player takes a name and is in the game; the next time he goes straight in', async () => {
  await logIn('ann');
  await createRole('Ann');
  await until(isInGame);
  await until(() => GlobalData.data.SvrSecs);
  expect(LoginDefine.s_LoginRoleStr).toBe('s1.Ann');
  expect(find('inputName')).toBeUndefined();

  await logIn('ann');
  await until(isInGame);
  expect(find('inputName')).toBeUndefined();
});

test('a new player gets in, whatever the server calls a missing role and the new one', async () => {
  changeAnswers({ '1.3': { nErrorCode: 100 }, '1.13': { nCurrSelPlayer: 9 } });
  await logIn('fay');
  await createRole('Fay');
  await until(isInGame);
});

test('a deleted character is not chosen, though it was played last', async () => {
  // The deleted role comes first in the list and has a very high login time, so a choice by place
  // or by time alone would take it and the player would not come online.
  const deleted = { szName: 's1.Old', dwUserOnlyId: 1, btisdel: 1, lastlogintime: 2 ** 31 };
  changeAnswers({ '1.3': ({ players }) => ({ players: [deleted, ...players] }) });
  await logIn('ann');
  await until(isInGame);
});

test('the next player on the same page creates a separate role, even if the previous one has created none', async () => {
  const name = () => (find('inputName') as TextInput | undefined)?.text;
  await logIn('cleo');
  // Waits for a text, not just for the field, as an empty string doesn't count: the name drawn for
  // cleo must be there to compare with.
  await until(name);
  const drawn = name();
  await logIn('dora');
  expect(find('inputName')).toBeUndefined();
  await until(name);
  expect(name()).not.toBe(drawn);
  await createRole('Dora');
  await until(isInGame);
  await logIn('cleo');
  await createRole('Cleo');
  await until(isInGame);
  expect(LoginDefine.s_LoginRoleStr).toBe('s1.Cleo');
});

test('a double tap on the login button logs in once', async () => {
  const asked = vi.spyOn(RenderMgr.HandlerLogon, 'askServers');
  await logIn('ann');
  // The three notices are posted without a pause, on top of the login that logIn has begun.
  for (let tap = 0; tap < 3; tap++) frame.post('Spe_CanDoLogin');
  await until(isInGame);
  expect(asked).toHaveBeenCalledTimes(1);
  asked.mockRestore();
});

test('a game that is started again loads all and lets its player in again', async () => {
  await logIn('ann');
  await until(isInGame);
  // This start doesn't go through logIn, so the old id has to be cleared here for isInGame to
  // prove a new login.
  LoginDefine.s_LoginOnlyID = 0;
  frame.post('RestartGame');
  await until(isInGame);
});

describe('what goes wrong ends in a message that leads on', () => {
  // Five refusals, each with its own message, and five message codes that are once lost and once
  // spoilt: 5 + 5 * 2 = 15 cases.
  test.each([
    ['refuse', '/platform/serverlist.php', '读取服务器列表失败'],
    ['refuse', '1.14=55', '服务器正在维护中'],
    ['refuse', '1.14=-56', '角色数据存档中'],
    ['refuse', '1.4=-26', '登录验证失败'],
    ['refuse', '1.4=-3', '意外错误'],
    ...['1.2', '1.3', '1.8', '1.7', '1.5'].flatMap((code) => [
      ['lose', code, '连接已断开'],
      ['spoil', code, '连接已断开'],
    ]),
  ] as [keyof typeof normal, string, string][])('%s %s: %s', async (fault, what, text) => {
    Object.assign(server.world.switches, { [fault]: [what] });
    await logIn('ann');
    // A refusal is an answer and shows soon; a lost or spoilt message gets a far higher limit
    // before its text must appear.
    const isLate = fault !== 'refuse';
    await until(() => said().includes(text), isLate ? 300 : 20);
    expect(reload).not.toHaveBeenCalled();
    await tap('btnConfirm');
    expect(reload).toHaveBeenCalledWith(false);
  });

  test('a player who is kicked before he is in', async () => {
    const { send } = ServerLine.prototype;
    const sent = vi.spyOn(ServerLine.prototype, 'send');
    sent.mockImplementation(function (this: ServerLine, code, body) {
      // The kick takes the place of 1.5, so it arrives while the login is still waiting for that
      // message.
      if (code === '1.5') send.call(this, '2.188');
      else send.call(this, code, body);
    });
    onTestFinished(() => sent.mockRestore());
    await logIn('ann');
    await until(() => said().includes('连接已断开'));
    await tap('sureBtn');
    // The mocked reload leaves the page standing, so the panel is turned off by hand, or the next
    // test would still read its text.
    PanelDCTip.getMe().TurnOff();
  });

  test('a role that the server refuses to choose', async () => {
    server.world.switches.refuse = ['1.6=100'];
    await logIn('ann');
    await until(() => said().includes('进入角色失败'));
    await tap('sureBtn');
    expect(reload).toHaveBeenCalled();
    PanelDCTip.getMe().TurnOff();
  });
});

describe('a lost connection', () => {
  test.each(['1.3', '1.7', '1.5', '2.12', '2.47'])(
    'cut at %s: the way leads back',
    async (code) => {
      server.world.switches.cut = [code];
      await logIn('ann');
      await until(() => said().includes('正在重新连接'));
      // The cut is lifted only once the client says that it reconnects; until then it would hit
      // the new connection too.
      server.world.switches.cut = [];
      await until(() => isInGame() && !said(), 100);
      expect(reload).not.toHaveBeenCalled();
    },
  );

  test('cut when a role was just made: its player comes in with it', async () => {
    // The server already has the role when the line breaks, so after reconnecting the player must
    // enter with it and not be asked for a name again.
    server.world.switches.cut = ['1.10'];
    await logIn('eve');
    await createRole('Eve');
    await until(() => said().includes('正在重新连接'));
    server.world.switches.cut = [];
    await until(() => isInGame() && !said(), 100);
    expect(find('inputName')).toBeUndefined();
  });

  test('in the game: the player comes back to where he was', async () => {
    await logIn('ann');
    await until(isInGame);
    for (const { socket } of server.world.connections) socket.terminate();
    // The message has to be seen first: right after the cut, the condition of the next line could
    // still hold from before.
    await until(() => said().includes('正在重新连接'));
    await until(() => isInGame() && !said(), 100);
  });

  test('whose credentials have expired gets new ones from the login server', async () => {
    await logIn('ann');
    await until(isInGame);
    // At a first login this refusal ends in an error message; on reconnecting it must lead to a
    // new login instead. It stays until the login server has been asked.
    server.world.switches.refuse = ['1.4=-26'];
    const login = vi.spyOn(LoginProtocol.prototype, 'take');
    for (const { socket } of server.world.connections) socket.terminate();
    await until(() => login.mock.calls.length, 100);
    server.world.switches.refuse = [];
    await until(() => isInGame() && !said(), 100);
    expect(reload).not.toHaveBeenCalled();
  });

  test('after which the server no longer has the character: the page is reloaded', async () => {
    await logIn('ann');
    await until(isInGame);
    server.world.switches.refuse = ['1.4=-26'];
    // Set only after the player is in, so that just the reconnect finds an empty list of roles.
    changeAnswers({ '1.3': { players: [] } });
    for (const { socket } of server.world.connections) socket.terminate();
    await until(() => reload.mock.calls.length, 100);
    expect(find('inputName')).toBeUndefined();
  });

  test.each([
    ['kick', 'sureBtn', '连接已断开'],
    ['otherLogin', 'sureBtn', '已在其他设备登录'],
    ['block', 'btnConfirm', '已被封禁'],
  ])('that the server wants lost (%s) does not come back', async (event, button, text) => {
    await logIn('ann');
    await until(isInGame);
    const body = new URLSearchParams({ do: event });
    await fetch(`http://127.0.0.1:${server.port}/switches`, { method: 'POST', body });
    await until(() => said().includes(text));
    // 80 frames of 100 ms give an unwanted reconnect 8 seconds of game time to show itself.
    for (let ms = 0; ms < 8000; ms += 100) stage.step(100);
    expect(said()).not.toContain('正在重新连接');
    await tap(button);
    expect(reload).toHaveBeenCalled();
    PanelDCTip.getMe().TurnOff();
  });

  test('the game restarts after several failed reconnects', async () => {
    await logIn('ann');
    await until(isInGame);
    // The cut is never lifted here, so each new connection breaks at 1.5 until the client gives up
    // and reloads.
    server.world.switches.cut = ['1.5'];
    for (const { socket } of server.world.connections) socket.terminate();
    await until(() => reload.mock.calls.length, 100);
  });
});

describe('a name', () => {
  test('that is too long is cut while it is typed', async () => {
    await logIn('bob');
    await until(() => find('inputName'));
    const field = find('inputName') as any;
    // The limit is ten units, of which a Chinese character takes two: four of them and ab make 8 +
    // 2 = 10 and stay, while a further c would be the eleventh and is cut. Spaces and angle
    // brackets are dropped.
    for (const [typed, left] of [
      ['abcdefghijk', 'abcdefghij'],
      ['一二三四五六', '一二三四五'],
      ['一二三四ab', '一二三四ab'],
      ['一二三四abc', '一二三四ab'],
      ['a b<c>', 'abc'],
    ]) {
      field.typed(typed);
      expect(field.text).toBe(left);
    }
  });

  test('that was typed stays when the player chooses another figure; a drawn one does not', async () => {
    // Works on the name field that the previous test has left open for bob.
    const field = find('inputName') as any;
    field.typed('Bob');
    await tap('btnMale');
    expect(field.text).toBe('Bob');
    await tap('btnDice');
    const drawn = field.text;
    expect(drawn).toMatch(/^[一-龥]{2,5}$/);
    // Chance may draw the same name again, so the figure is switched until another one appears.
    await until(async () => {
      await tap('btnFemale');
      await tap('btnMale');
      return field.text !== drawn;
    });
  });

  test('that comes too late is refused with the reason', async () => {
    server.world.switches.refuse = ['1.9=225'];
    await createRole('Bob');
    await until(() => said().includes('角色数量已达上限'));
    server.world.switches.refuse = [];
    await tap('btnConfirm');
    await until(() => find('inputName'));
  });

  test('that is missing, banned or taken can be replaced', async () => {
    await logIn('bob');
    // Ann is taken because the first test has created her on this server.
    for (const [name, answer] of [
      ['', '请输入名字'],
      ['外挂', '不合适的词语'],
      ['Ann', '已经有人用了'],
    ] as const) {
      await createRole(name);
      await until(() => said().includes(answer), 20);
    }
    await tap('btnConfirm');
    await createRole('Bob');
    await until(isInGame);
    expect(reload).not.toHaveBeenCalled();
  });
});

describe('the login screen', () => {
  const get = vi.spyOn(http, 'get');

  test('asks for consent once, and refuses logins to a closed server', async () => {
    // With dontAutoNew=1 the login stops at its screen and waits for the button; the other logins
    // go straight on.
    await logIn('ann', '&dontAutoNew=1');
    await tap('btnEnterGame');
    await until(() => said().includes('请勾选'));
    await tap('cAgree');
    await tap('boxServer');
    await tap('btnSec');
    await until(() => find('listSrvs')!.children.length);
    const closed = [...cells()].find((cell) => textsOn(cell).join().includes('3服'))!;
    click(closed.getChildByName('btnName')!);
    await tap('btnEnterGame');
    await until(() => said().includes('正在维护更新'));
    expect(isInGame()).toBe(false);

    // No tick is set this time, so the consent must have been kept; the closed server must not
    // have been, or the player would not get in.
    await logIn('ann', '&dontAutoNew=1');
    await tap('btnEnterGame');
    await until(isInGame);
  });

  test('shows what the rules say', async () => {
    await logIn('ann', '&dontAutoNew=1');
    await until(() => find('labAgreement'));
    find('labAgreement')!.emit('link', '《隐私政策》');
    await until(() =>
      textsOn(find('boxNotice') ?? stage)
        .join()
        .includes('只保存在运行本游戏的电脑上'),
    );
  });

  test('lets players switch accounts, and asks before a mistyped one gets a character', async () => {
    vi.stubGlobal('gameArgsUrl', `http://127.0.0.1:${server.port}/gameArgs`);
    const switchTo = async (account: string) => {
      await until(() => find('txtName'));
      (find('txtName') as TextInput).text = account;
      await tap('account/btnDone');
    };
    await logIn('gus', '&dontAutoNew=1');
    await tap('btnLogOut');
    // No role exists for anm, so the player is asked first; ann has one, and the switch goes
    // through to the reload without a question.
    await switchTo('anm');
    await until(() => said().includes('anm还没有角色'));
    await tap('btnCancel');
    expect(reload).not.toHaveBeenCalled();
    await switchTo('ann');
    await until(() => reload.mock.calls.length);
  });

  test('a typed zone that is no number counts as none', async () => {
    await logIn('ann', '&dontAutoNew=1');
    await until(() => find('btnEnterGame'));
    (find('preUI/denglu2') as ViewLogonToken).inputSrvID.text = 'x';
    await tap('btnEnterGame');
    expect(LoginDefine.sid).toBe(1);
  });

  // Valid JSON without a list, a value of the wrong type, text that is no JSON and an empty list
  // must all end in the same message.
  test.each(['null', '{}', '{"data":3}', '<html>', '{"data":[]}'])(
    'a list of servers that reads %s',
    async (text) => {
      get.mockImplementation((address, { done } = {}) => {
        // Requests to other addresses get no answer at all while this is in place.
        if (address.includes('serverlist')) done?.run(text);
      });
      await logIn('ann');
      await until(() => said().includes('读取服务器列表失败'));
      get.mockReset();
      await tap('btnConfirm');
    },
  );

  test('names and launch arguments can add nothing to an address', async () => {
    get.mockClear();
    // The server decodes these to a&b# and 3&x=1. Put into the address as they are, & would begin
    // another parameter and # would end the query, so both must be encoded again.
    await logIn('a%26b%23', '&srvGroup=3%26x%3D1');
    const isList = ([address]: [string, ...unknown[]]) => address.includes('serverlist');
    await until(() => get.mock.calls.some(isList));
    const [address] = get.mock.calls.find(isList)!;
    expect(address).toMatch(/\?account=a%26b%23&mpf=1&type=0&.*&&srvGroup=3%26x%3D1$/);
  });
});

test('a purchase goes over order and payment, and the game server brings what was bought', async () => {
  await logIn('ann');
  await until(isInGame);
  // The player's record has to arrive first, or the balance read next would not be the real one.
  await until(() => GlobalData.MyLev());
  const before = GlobalData.data.CoinRes.YB;
  // The second call comes while the first purchase is still open, and is turned down.
  expect([EconomySrv.rechargeGoods(1), EconomySrv.rechargeGoods(1)]).toEqual([true, false]);
  await until(() => find('labBalance') && textsOn(find('labBalance')!).join());
  expect(textsOn(find('labGoods')!)).toEqual(['元宝']);
  await tap('btnConfirm');
  await until(() => said().includes('支付成功'));
  // The message of success comes from the payment, while the balance changes only when the game
  // server reports it, so it is waited for separately.
  await until(() => GlobalData.data.CoinRes.YB === before + 120);
});
