/** Decides whose requests the server answers, and finds the address for phones. */

import { createSocket } from 'node:dgram';
import type { IncomingMessage } from 'node:http';
import { networkInterfaces } from 'node:os';
import { StartError } from './startError.ts';

const LOCAL_HOST = /^(localhost|127\.0\.0\.1|\[::1\])$/;
const LOCAL_CALLER = /^(::1|(::ffff:)?127\.[\d.]+)$/;
/** Networks of containers and virtual machines, where no phone is. */
const VIRTUAL = /^(br-|docker|vbox|vEthernet|virbr|vmnet)|virtual|vmware/i;
/** VPNs have no hardware address. */
const NO_HARDWARE = '00:00:00:00:00:00';
/** Reserved for documentation, so it is in nobody's own network. */
const FAR_AWAY = '198.51.100.1';

/** The address on which the server listens. */
export const listenAddress = (inNetwork = false) => (inNetwork ? '0.0.0.0' : '127.0.0.1');

/** How others than this machine's players reach the game. */
export interface Access {
  /** Whether others in the network can play, for example on phones. */
  inNetwork?: boolean;
  /**
   * The address at which a web server in front offers the game, with a slash at the end:
   * "https://game.example/city/".
   */
  site?: URL;
}

export function siteFrom(text: string): URL {
  if (!/^https?:/.test(text) || !URL.canParse(text)) {
    throw new StartError(
      `"${text}" is no address. Write it like this: --site https://game.example`,
    );
  }
  const { origin, pathname } = new URL(text);
  return new URL(origin + pathname.replace(/\/*$/, '/'));
}

/**
 * Rejects requests from other sites open in the browser, which can reach this machine too. With
 * `inNetwork`, others may use this machine's addresses in the network; with `site`, its host.
 */
export function isForUs(request: IncomingMessage, { inNetwork, site }: Access = {}): boolean {
  if (isFromOtherSite(request)) return false;
  if (isFromHere(request) || isAtSite(request, site)) return true;
  const name = hostOf(request);
  return !!inNetwork && addresses().some(({ address }) => address === name);
}

const isAtSite = ({ headers: { host } }: IncomingMessage, site?: URL) =>
  !!site && host === site.host;

/** Browsers send no origin when another site merely opens an address. */
const isFromOtherSite = ({ headers }: IncomingMessage) =>
  headers['sec-fetch-site'] === 'cross-site' ||
  (!!headers.origin && headers.origin.split('//')[1] !== headers.host);

/** Explains why a request was rejected, if it was because of its host. */
export function adviceForHost(request: IncomingMessage): string | undefined {
  const address = `https://${request.headers.host}`;
  if (isFromOtherSite(request) || !URL.canParse(address)) return undefined;
  // Parsed, as control characters could change what the terminal shows.
  const { host } = new URL(address);
  if (LOCAL_HOST.test(hostOf(request))) {
    return `The web server in front must pass on the header Host, which is "${host}" now.`;
  }
  return `Nobody can play at ${host}. If that is the game's address, start with --site https://${host}`;
}

/** The address at which the sender of a request has opened the game, with a slash at the end. */
export const addressFor = (request: IncomingMessage, site?: URL): string =>
  isAtSite(request, site) ? site!.href : `http://${request.headers.host}/`;

/**
 * Whether this machine itself sent the request. A web server in front passes on those of others,
 * but names their senders.
 */
export function isFromHere(request: IncomingMessage): boolean {
  const { 'x-forwarded-for': senders } = request.headers;
  const callers = [request.socket.remoteAddress, ...(senders ? `${senders}`.split(/, */) : [])];
  return LOCAL_HOST.test(hostOf(request)) && callers.every((one) => LOCAL_CALLER.test(`${one}`));
}

/**
 * The address from which a request comes. Of those with colons only the first half counts: everybody
 * has many that differ in the second.
 */
export function senderOf({ headers, socket }: IncomingMessage): string {
  const senders = headers['x-forwarded-for'] ?? socket.remoteAddress;
  return `${senders}`.split(/, */).at(-1)!.split(':').slice(0, 4).join(':');
}

const hostOf = ({ headers }: IncomingMessage) => `${headers.host}`.replace(/:\d+$/, '');

/** Tells how phones can play, and what that means. */
export async function invitation(port: number): Promise<string> {
  const address = await addressInNetwork(port);
  if (!address) return "Phones can't play: this machine is in no network.";
  return `Phones in the same network play at ${address}. Everybody there can play, as anybody.`;
}

/** The address under which others in the network reach the game. */
export async function addressInNetwork(port: number): Promise<string | undefined> {
  const outward = await outwardAddress();
  const own = addresses().filter(({ mac }) => mac !== NO_HARDWARE);
  const best =
    own.find(({ address }) => address === outward) ??
    own.find(({ name }) => !VIRTUAL.test(name)) ??
    own[0];
  return best && `http://${best.address}:${port}`;
}

/** The address with which this machine reaches the internet. This sends nothing. */
function outwardAddress(): Promise<string | undefined> {
  const socket = createSocket('udp4');
  return new Promise((found) => {
    socket.connect(9, FAR_AWAY, (error?: Error) => {
      found(error ? undefined : socket.address().address);
      socket.close();
    });
  });
}

/** This machine's addresses in its networks. */
const addresses = () =>
  Object.entries(networkInterfaces()).flatMap(([name, all = []]) =>
    all.flatMap(({ address, family, internal, mac }) =>
      family === 'IPv4' && !internal ? [{ name, address, mac }] : [],
    ),
  );
