/*
 * Drives the editions from outside and compares what reaches the SDK, the app, the host, the
 * player and the game. Simulated surroundings are installed as globals before each test, and they
 * must be there before `channelOf` is called, since editions look up SDK and host at construction.
 * `sent`, `shown` and `told` collect requests, messages and events for the whole module and are
 * emptied between tests. Results of requests arrive in a later frame, so a test that depends on
 * them waits in `answered` first.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import '../../allClasses';
import { browser, classes, device, handler, http, Node, onError, sound, stage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { Logger } from '#utils/log/Logger';
import { HostStandIn } from '../../../tests/hosts/miniGame';
import { AppStandIn } from '../../../tests/hosts/nativeApp';
import { UnionStandIn } from '../../../tests/hosts/unionSDK';
import { GlobalRef } from '../cmn/GlobalRef';
import { answers } from './answers';
import { channelOf } from './editions';

let union: UnionStandIn;
let app: AppStandIn;
let host: HostStandIn;
/** Requests sent to the stand-in for the publisher's services, which accepts everything. */
const sent: any[] = [];
// The address `sign` is the one given as `vfRecordUserUrl` below, so signing yields `signed`.
// Other requests get an answer that suits several callers: code 200 for subscriptions, and `x` as
// the publisher's version of a text.
vi.spyOn(http, 'post').mockImplementation((address, body, { done } = {}) => {
  sent.push(body);
  done?.run(address === 'sign' ? 'signed' : { code: 200, data: { status: 1, content: 'x' } });
});
/** Messages shown to the player, and events received by the game. */
const shown: unknown[][] = [];
/**
 * Receives what the editions send with `GlobalRef.RpcTo`: the name of the event, then its value.
 */
const told = vi.fn();
GlobalRef.connect({ post: told });
for (const level of ['info', 'warn'] as const) {
  vi.spyOn(Logger.getMe(), level).mockImplementation(() => {});
}
/**
 * Takes the place of a registered class, so that code asking `classOf` for the name gets these
 * methods and the test sees the messages.
 */
const stub = (name: string, methods: object) => classes.set(name, Object.assign(class {}, methods));
stub('MgrVideoEnd', { getMe: () => ({ TurnOn() {}, TurnOff() {} }) });
stub('TipMsg', { message: (text: string) => shown.push([text]) });
stub('TipBox', { STip: (...args: unknown[]) => shown.push(args) });

/** Hosts answer asynchronously, and the game receives it in its next frame. */
async function answered() {
  for (let i = 0; i < 4; i++) {
    await new Promise((resolve) => setTimeout(resolve));
    stage.step(1);
  }
}

beforeEach(() => {
  union = new UnionStandIn('ann');
  app = new AppStandIn('ann');
  host = new HostStandIn();
  // Emptied in place, because the mocks above hold on to these same arrays.
  sent.length = shown.length = 0;
  told.mockClear();
  // Twice as wide as the host's window of 375, so one unit of the game is half a host pixel in the
  // sizes expected below.
  stage.size(750, 1334);
  // The device is shared by all tests, and some of them switch it to iOS.
  Object.assign(device, { isIOS: false });
  LoginDefine.s_PlatformSDK = null;
  vi.stubGlobal('UnionSDK', union.sdk);
  vi.stubGlobal('PlatformClass', app);
  vi.stubGlobal('wx', host.host);
  vi.stubGlobal('ks', host.host);
  vi.stubGlobal('wxUserDataPath', 'files');
  vi.stubGlobal('gameArgs', { vfRecordUserUrl: 'sign', subscribeTemplates: 'one,two' });
});

const failing = () => {
  throw new Error('not now');
};
// The columns are the title, the SDK's method that is broken, the host's answer and the arguments
// expected by `done`. In the last row `isAvailable` fails, so the publisher's `x` is the result.
test.each<[string, string, () => unknown, unknown[]]>([
  ['allowed by the host, in its words', '', () => 'a ** word', [false, 'a ** word']],
  ['refused by the host', '', failing, [true, 'a bad word']],
  [
    'decided by the publisher if the host has no such service',
    'checkMessage',
    failing,
    [false, 'x'],
  ],
])('a text is %s, and the publisher receives it once', async (_, missing, answer, expected) => {
  const done = vi.fn();
  union.broken = [missing];
  union.answers.checkMessage = answer;
  channelOf('WXBO').CheckForbidStr('a bad word', handler(null, done));
  await answered();
  expect(done.mock.calls).toEqual([expected]);
  // Two requests make one check by the publisher: the record goes out to be signed, then again
  // with its signature. A second check would add another pair.
  expect(sent).toMatchObject([
    { content: 'a bad word' },
    { content: 'a bad word', sign: 'signed' },
  ]);
});

test('of several answers to one request, the first counts', async () => {
  const [done, failed] = [vi.fn(), vi.fn()];
  const { success, fail } = answers('check', handler(null, done), handler(null, failed));
  // The first success settles the request, so the second one and the failure are dropped, and
  // `failed` isn't run at all.
  for (const answer of [success, success, fail]) answer('a');
  await answered();
  expect([done.mock.calls, failed.mock.calls]).toEqual([[['a']], []]);
});

test('sounds play through the host, from files that it keeps, and music never ends', async () => {
  // Creating this edition connects the shared `sound` to the host, which would otherwise last into
  // the following tests.
  onTestFinished(() => void Object.assign(sound, { host: undefined }));
  channelOf('WXBO');
  const ended = vi.fn();
  const play = async () => {
    const channel = sound.play('sound/ravo_dianji.mp3', handler(null, ended));
    await answered();
    return channel;
  };
  const urls = () => host.asked('downloadFile').map(({ url }) => url);
  sound.playMusic('sound/sgbg_zhucheng.mp3');
  await play();
  const [music, tap] = host.audios;
  expect(host.audios.map(({ src, isPlaying }) => [src, isPlaying])).toEqual([
    ['files/sgbg_zhucheng.mp3', true],
    ['files/ravo_dianji.mp3', true],
  ]);
  tap!.end();
  await answered();
  expect(ended).toHaveBeenCalledOnce();
  (await play()).stop();
  // The second tap reuses the audio object and the kept file of the first, so both counts stay at
  // 2.
  expect([host.audios.length, urls().length, tap!.isPlaying]).toEqual([2, 2, false]);

  // The music continues behind the part that its file repeats.
  music!.isPlaying = false;
  music!.end();
  await answered();
  expect(music).toMatchObject({ isPlaying: true, startTime: 0.5 });
  sound.stopMusic();
  expect(music!.isPlaying).toBe(false);

  // The kept files vanish while the tap is playing. Its failure counts as an end, the second after
  // `tap!.end()`, as the stopped sound reported none. The next play has to download the file
  // again, which gives the third address.
  await play();
  host.files.clear();
  tap!.fail();
  await answered();
  expect(ended).toHaveBeenCalledTimes(2);
  await play();
  expect(urls()).toEqual([
    'sound/sgbg_zhucheng.mp3',
    'sound/ravo_dianji.mp3',
    'sound/ravo_dianji.mp3',
  ]);
});

test('the font is fetched once, and is no reason to wait for ever', async () => {
  const done = vi.fn();
  const load = async () => {
    channelOf('WXBO').loadFont('font/veltrin.ttf', handler(null, done));
    await answered();
  };
  // First the download fails and no font is loaded, then the copy fails and the font is loaded
  // from its temporary place. `done` runs both times.
  host.broken = ['downloadFile'];
  await load();
  host.broken = ['copyFile'];
  await load();
  expect([done.mock.calls.length, host.asked('loadFont')]).toEqual([2, ['temp']]);
  host.broken = [];
  await load();
  await load();
  expect(done).toHaveBeenCalledTimes(4);
  // The first three loads ask for the download, since no copy was kept before the third. The
  // fourth finds that copy.
  expect(host.asked('downloadFile').map(({ url }) => url)).toEqual(
    Array(3).fill('font/veltrin.ttf'),
  );
  expect(host.asked('loadFont').slice(1)).toEqual(Array(2).fill('files/veltrin.ttf'));
});

// The pair holds `canPay` and `inReview`. Without the argument, iOS refuses payment in the WeChat
// edition, while the other host's edition still allows it; `inReview` follows the argument alone.
test.each([
  ['WXBO', false, undefined, [true, true]],
  ['WXBO', true, undefined, [false, true]],
  ['WXBO', true, 'true', [true, false]],
  ['KSBO', true, undefined, [true, true]],
])('%s on iOS %s, recharge %s: can pay, in review', (edition, isIOS, recharge, expected) => {
  Object.assign(device, { isIOS });
  vi.stubGlobal('gameArgs', { recharge });
  const channel = channelOf(edition);
  expect([channel.canPay(), channel.inReview()]).toEqual(expected);
  // Only a refusal may show a message, so an edition that can pay must stay silent even when asked
  // to explain.
  channel.canPay(true);
  expect(shown.length).toBe(expected[0] ? 0 : 1);
});

test.each([
  [true, true, [1, true, false]],
  [true, false, [1, true, true]],
  [false, true, [1, false, false]],
  [false, false, [1, true, false]],
])(
  'Dudiruzo on iOS %s, asked %s: the dialog has the buttons that do something',
  (isIOS, ask, expected) => {
    Object.assign(device, { isIOS });
    channelOf('KSBO').ReloadGame(ask);
    // Positions in the arguments of `STip`: 5 is the flag for a single button, 11 the flag for
    // none, and 1 the handler that closes the game, which iOS doesn't have.
    expect([shown.length, shown[0]![5], shown[0]![11]]).toEqual(expected);
    expect(!!shown[0]![1]).toBe(!isIOS);
  },
);

test('a video of the host leaves room for its button, and ends once', async () => {
  const channel = channelOf('WXBO');
  const [first, second] = [vi.fn(), vi.fn()];
  channel.playVideo('a.mp4', handler(null, first));
  expect(host.asked('createVideo')).toMatchObject([{ src: 'a.mp4', width: 375, height: 614 }]);
  channel.playVideo('b.mp4', handler(null, second));
  // Starting the second video ends the first at once, before any frame has passed.
  expect(first).toHaveBeenCalledTimes(1);
  host.listeners.onEnded();
  await answered();
  // The video has already ended by itself, so hiding it again must not run `second` another time.
  channel.hideVideo();
  expect([first, second].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(host.asked('destroy').length).toBe(2);
});

test("the host's club button covers the game's own, and is created when it is first shown", () => {
  const channel = channelOf('WXBO');
  const anchor = stage.addChild(new Node()).pos(200, 400);
  // Hiding comes before there is a button and must not reach the host. The first showing creates
  // the button, so only the second one counts as `show`.
  channel.setClubBtnShow(anchor, false);
  channel.setClubBtnShow(anchor, true);
  channel.setClubBtnShow(anchor, false);
  channel.setClubBtnShow(anchor, true);
  expect(host.asked('createGameClubButton')).toMatchObject([
    { style: { left: 100, top: 200, width: 131, height: 34 } },
  ]);
  expect([host.asked('hide').length, host.asked('show').length]).toEqual([1, 1]);
});

test('subscribing to messages of the host reports whether host and publisher accept it', async () => {
  const done = vi.fn();
  const channel = channelOf('WXBO');
  channel.subcribeMessage(1, handler(null, done));
  // 7 isn't a known kind of its own: whatever differs from 1 takes the second template.
  channel.subcribeMessage(7, handler(null, done));
  await answered();
  // Broken only after the first two requests are through, so that they end with 1 and just the
  // third gets 0.
  union.broken = ['subcribeMessage'];
  channel.subcribeMessage(2, handler(null, done));
  await answered();
  expect(union.asked('subcribeMessage').map(({ tempId }) => tempId)).toEqual([
    ['one'],
    ['two'],
    ['two'],
  ]);
  expect(done.mock.calls).toEqual([[1], [1], [0]]);
});

test('the host is heard: a notch, errors, texts of the game over it, and the way back', async () => {
  const channel = channelOf('WXBO');
  // Replaced so that the error is only observed here and not sent as a report.
  const report = vi.spyOn(channel, 'recordError').mockImplementation(() => {});
  expect(channel.safeAreaTop).toBe(88);
  browser.alert('a');
  expect(host.asked('showToast')).toEqual([{ title: 'a' }]);
  host.listeners.onShow();
  host.listeners.onError({ message: 'e', stack: 's' });
  await answered();
  expect(told).toHaveBeenCalledWith('UIE_OnGameFocus', undefined);
  expect(report).toHaveBeenCalledWith('e', 's');
});

test('Dudiruzo pays back what it says, and nothing when it says nothing', async () => {
  const channel = channelOf('KSBO');
  await answered();
  // Drops events from the creation of the edition, so that the comparison below sees those of
  // `initSubsidy` alone.
  told.mockClear();
  channel.initSubsidy();
  Object.assign(union.answers, { subsidy: () => null });
  channel.initSubsidy();
  await answered();
  expect(told.mock.calls).toEqual([['Update_Subsidy', { 6: { buyQuantity: 1 } }]]);
});

// Version 9 is below the limit of 10 and leaves the restart to the base class. An unknown version
// counts as able to restart.
test.each([
  [9, 0],
  [10, 1],
  [undefined, 1],
])('an app of version %s starts the game anew: %s', (apkVer, expected) => {
  vi.stubGlobal('apkVer', apkVer);
  channelOf('TAVROAZ').ReloadGame();
  expect(app.asked('restart').length).toBe(expected);
});

test('the app opens only web pages, and its messages are validated', () => {
  onError(() => {});
  const channel = channelOf('TAVROAZ');
  for (const url of ['https://a.example/x', 'javascript:alert(1)', 'file:///etc', 'intent:x', '']) {
    channel.openUrl({ url, title: 't' });
  }
  expect(app.asked('openURL')).toEqual([{ url: 'https://a.example/x', title: 't' }]);
  // The first three texts hold no configuration, even `null`, which is valid JSON. Only the last
  // may lead to an event.
  for (const text of ['', '<html>', 'null', '{"vipShowType":1}']) channel.onConfigUpdate(text);
  expect(told.mock.calls).toEqual([['UIE_Config_Update', { vipShowType: 1 }]]);
  channel.showVipPanel();
  channel.normalService();
  expect(app.asked('showSdkView').map(({ type }) => type)).toEqual([4, 2]);
});

test('a shortcut that was just added to the desktop is known, although the host began without it', async () => {
  // The host keeps denying the shortcut during the whole test, so the later true can only come
  // from the edition's own flag.
  host.isFromDesktop = false;
  const channel = channelOf('KSBO');
  const isThere = () => {
    const done = vi.fn();
    channel.checkShortcut(handler(null, done));
    // `checkShortcut` runs its callback at once, so the result can be read without waiting for a
    // frame.
    return done.mock.lastCall![0];
  };
  expect(isThere()).toBe(false);
  channel.addShortcut();
  await answered();
  expect(isThere()).toBe(true);
});
