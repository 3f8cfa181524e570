/*
 * Checks how the channel is chosen, when it lets the player pay, and how it handles forbidden
 * texts, new versions and login parameters. No request leaves the process: the spies on http pass
 * each one to a function that records it and takes the next scripted answer. Messages for the
 * player are collected the same way, so a test sets its answers, calls the channel and compares
 * what was asked and shown. The login parameters are static and outlive a test.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, expect, test, vi } from 'vitest';
import '../../allClasses';
import { classes, handler, http } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TableParser } from '../tables/TableParser';
import { channelOf } from './editions';
import { PlatformInter } from './PlatformInter';
import { PlatformInterface } from './PlatformInterface';
import { PlatformInterTest } from './PlatformInterTest';

/** Responses of the services in order; undefined for a failed one. */
let answers: unknown[] = [];
/**
 * Requests in the order they were made; for a GET, the body is its query.
 */
const asked: [address: string, body: any][] = [];
/**
 * Runs the callback before returning, so tests can compare results right after the call without
 * waiting.
 */
function answer(
  address: string,
  body: unknown,
  done: { run(answer: unknown): unknown } | undefined,
  failed: { run(error: Error): unknown } | undefined,
) {
  asked.push([address, body]);
  // An exhausted list also gives undefined, so requests beyond the scripted answers fail. An empty
  // string still counts as an answer.
  const next = answers.shift();
  if (next !== undefined) done?.run(next);
  else failed?.run(new Error('no answer'));
}
vi.spyOn(http, 'get').mockImplementation((address, { query, done, failed } = {}) =>
  answer(address, query, done, failed),
);
vi.spyOn(http, 'post').mockImplementation((address, body, { done, failed } = {}) =>
  answer(address, body, done, failed),
);
/** Texts shown to the player. */
const shown: string[] = [];
const note = (text: string) => shown.push(text);
classes.set(
  'TipMsg',
  class {
    static message = note;
  } as never,
);
classes.set(
  'TipBox',
  class {
    static STip = note;
  } as never,
);

new TableParser().parse(readFileSync('build/world/template/sgTabs'));

let channel: PlatformInterface;

beforeEach(() => {
  answers = [];
  // Emptied in place, as the spies and the message classes keep pushing to these same arrays.
  asked.length = 0;
  shown.length = 0;
  LoginDefine.s_cantPay = 0;
  vi.stubGlobal('gameArgs', {
    forbidStrUrl: 'forbid',
    vfRecordUserUrl: 'sign',
    cp_pfAPIHost: 'pf',
  });
  channel = new PlatformInterface();
});

test('the edition decides on the channel, once and for all', () => {
  BootStartorDefine.s_ClientVerStr = 'GOOGLE';
  expect(PlatformInterface.getMe()).toBeInstanceOf(PlatformInterTest);
  // The first call has settled the channel, so another edition changes nothing.
  BootStartorDefine.s_ClientVerStr = 'Quillmarsh';
  expect(PlatformInterface.getMe()).toBeInstanceOf(PlatformInterTest);
  expect(PlatformInter.getMe()).toBeUndefined();
  expect(channelOf('BoostOption_Debug')).toBeInstanceOf(PlatformInter);
  expect(() => channelOf('INTERNAL')).toThrow('INTERNAL');
});

test.each([
  ['true', 0, true],
  ['TRUE', 0, false],
  [undefined, 0, false],
  ['true', 1, false],
])('recharge %s, barred %s: can pay %s', (recharge, barred, expected) => {
  // Replaces the whole object from beforeEach, so no other argument is set here.
  vi.stubGlobal('gameArgs', { recharge });
  LoginDefine.s_cantPay = barred;
  expect([channel.canPay(), channel.inReview()]).toEqual([expected, !expected]);
  expect(shown).toEqual([]);
  // Only a call with true tells the player about a refusal; the plain call above stayed silent.
  channel.canPay(true);
  expect(shown).toEqual(expected ? [] : ['充值尚未开放，敬请期待']);
});

test.each([
  [
    'passes with the words of the service',
    ['s', { code: 200, data: { status: 1, content: 'b' } }],
    [[false, 'b']],
  ],
  ['is refused', ['s', { code: 200, data: { status: 0, content: 'b' } }], [[true, 'a']]],
  ['is refused by a service that errs', ['s', { code: 500 }], [[true, 'a']]],
  ['can be tried again when the service that signs is down', [], []],
  ['can be tried again without a signature', [''], []],
  ['can be tried again when the service that checks is down', ['s'], []],
])('a text %s', (_, given, expected) => {
  const results: unknown[] = [];
  // A copy, because answers are shifted out and given[0] is still needed below.
  answers = [...given];
  channel.CheckForbidStr(
    'a',
    handler(null, (...result) => results.push(result)),
    1,
    { msgType: 4 },
  );
  expect(results).toEqual(expected);
  // No result means the callback never ran, and the player is asked to try again.
  expect(shown).toEqual(expected.length ? [] : ['请稍后再试']);
  expect(asked[0]).toMatchObject(['sign', { content: 'a', type: 1, msgType: 4 }]);
  if (given[0]) expect(asked[1]).toMatchObject(['forbid', { content: 'a', sign: 's' }]);
});

test.each([
  ['17', []],
  ['18', [expect.stringContaining('17.18')]],
  ['<html>', [expect.stringContaining('有新版本发布了')]],
])('version %s', (version, expected) => {
  answers = [version];
  channel.checkUpdateVer();
  expect(asked[0]![0]).toBe('pf/getVer.php');
  expect(shown).toEqual(expected);
});

test('login parameters fill what they name, each as its kind', () => {
  // The escaped %26 must not split the account, and giftID=x ends as 0. Every object inherits a
  // constructor, so a careless lookup by name would find one.
  LoginDefine.ProcessParseData(
    '?account=ann%26bob&cantPay=1&showShare=true&giftID=x&guideId=1001005&constructor=1',
  );
  const { s_Qid, s_cantPay, s_ShowFenxiang, s_GiftID, s_guideID } = LoginDefine;
  expect([s_Qid, s_cantPay, s_ShowFenxiang, s_GiftID]).toEqual(['ann&bob', 1, true, 0]);
  // Links must not overwrite the tutorial's progress.
  expect(s_guideID).toBe(0);
});
