/*
 * Checks who is let in by host, origin and sender, and which address phones are told. Requests are
 * plain objects holding just the headers and remote address that the functions read. The machine's
 * network interfaces are simulated: `have` sets them, and they stay set until its next call, so
 * each test calls it before anything that looks them up.
 */
import type { IncomingMessage } from 'node:http';
import { networkInterfaces } from 'node:os';
import { expect, test, vi } from 'vitest';
import { adviceForHost, invitation, isForUs, isFromHere, siteFrom } from './network';

vi.mock('node:os', () => ({ networkInterfaces: vi.fn() }));

const PHONE = '192.168.1.7';
/**
 * Names a sender elsewhere, as a web server in front does, so `isFromHere` is false even though
 * the socket's address is local.
 */
const FRIEND = { 'x-forwarded-for': '203.0.113.9' };

/**
 * The default `mac` isn't all zeros, because `addressInNetwork` drops interfaces without a
 * hardware address.
 */
function have(...interfaces: [name: string, address: string, mac?: string][]) {
  const all = interfaces.map(([name, address, mac = '3c:22:fb:01:02:03']) => [
    name,
    [{ address, mac, family: 'IPv4', internal: false }],
  ]);
  vi.mocked(networkInterfaces).mockReturnValue(Object.fromEntries(all));
}

test.each([
  ['this machine', 'localhost:8080', '127.0.0.1', {}, 'everything'],
  ['its page', 'localhost:8080', '::1', { origin: 'http://localhost:8080' }, 'everything'],
  ['another page there', 'localhost:8080', '::1', { origin: 'http://evil.example' }, 'nothing'],
  ['a link elsewhere', 'localhost:8080', '::1', { 'sec-fetch-site': 'cross-site' }, 'nothing'],
  ['a name that leads here', 'evil.example', '127.0.0.1', {}, 'nothing'],
  ['a phone', '192.168.1.5:8080', PHONE, { origin: 'http://192.168.1.5:8080' }, 'the game'],
  ['a phone that lies', 'localhost:8080', PHONE, {}, 'nothing'],
  ['a phone with another host', '192.168.1.6:8080', PHONE, {}, 'nothing'],
  ['this machine from outside', '192.168.1.5:8080', '192.168.1.5', {}, 'the game'],
  ['a web server', 'localhost', '127.0.0.1', { 'x-forwarded-for': '127.0.0.1' }, 'everything'],
  ['one for a phone', '192.168.1.5', '127.0.0.1', { 'x-forwarded-for': PHONE }, 'the game'],
  ['one for a liar', 'localhost', '::1', { 'x-forwarded-for': `127.0.0.1, ${PHONE}` }, 'nothing'],
])('%s (%s, from %s) gets what it may', (_, host, remoteAddress, headers, expected) => {
  have(['wlan0', '192.168.1.5']);
  const request = { headers: { host, ...headers }, socket: { remoteAddress } } as IncomingMessage;
  const may = { everything: [true, true], 'the game': [true, false], nothing: [false, false] };
  // `isFromHere` ignores the origin, so its result counts only for requests that `isForUs`
  // accepts.
  const isAnswered = isForUs(request, { inNetwork: true });
  expect([isAnswered, isAnswered && isFromHere(request)]).toEqual(
    may[expected as keyof typeof may],
  );
  // Without `inNetwork`, this machine's network address no longer suffices as host.
  expect(isForUs(request)).toBe(expected === 'everything');
});

test('with an address of its own, only its host is let in from elsewhere', () => {
  have(['eth0', '203.0.113.5']);
  const site = siteFrom('https://game.example/city?account=ann');
  expect(site.href).toBe('https://game.example/city/');
  const isLetIn = (host: string | undefined, headers: object = {}) => {
    const proxied = { headers: { host, ...FRIEND, ...headers }, socket: { remoteAddress: '::1' } };
    const request = proxied as object as IncomingMessage;
    return isForUs(request, { site }) && !isFromHere(request);
  };
  expect(isLetIn('game.example')).toBe(true);
  expect(isLetIn('game.example', { origin: 'https://game.example' })).toBe(true);
  expect(isLetIn('game.example', { origin: 'https://evil.example' })).toBe(false);
  // The port is part of the comparison, so `game.example:81` differs from `game.example`. The
  // machine's own address fails too, as `inNetwork` isn't set.
  for (const host of ['evil.example', 'game.example:81', '203.0.113.5', 'localhost', undefined])
    expect(isLetIn(host), host).toBe(false);
  expect(() => siteFrom('game.example')).toThrow('--site https://game.example');
});

test.each([
  ['game.example', '--site https://game.example'],
  ['127.0.0.1:8080', 'pass on the header Host'],
])('whoever has refused players at %s learns the cure', (host, cure) => {
  expect(adviceForHost({ headers: { host } } as IncomingMessage)).toContain(cure);
});

test('phones get the address of a real network', async () => {
  // `docker0` is passed over for its name and `tun0` for its empty hardware address, which leaves
  // `en0`.
  have(['docker0', '172.17.0.1'], ['tun0', '10.8.0.2', '00:00:00:00:00:00'], ['en0', '10.0.0.5']);
  expect(await invitation(8080)).toContain('http://10.0.0.5:8080');
  have();
  expect(await invitation(8080)).toContain('no network');
});
