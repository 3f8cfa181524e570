/** Switches with which tests and developers make the server behave as badly as real ones and real lines do. */

import { StartError } from './startError';

export const normal = {
  /** Holds back everything that it sends, in ms. */
  slow: 0,
  /** Never sends these messages: ["2.47"]. */
  lose: [] as string[],
  /** Cuts the connection where it should send one of these. */
  cut: [] as string[],
  /** Sends these with bodies that make no sense. */
  spoil: [] as string[],
  /** Refuses these requests with a code, or web addresses: ["1.9=242", "/platform/serverlist.php"]. */
  refuse: [] as string[],
  /** Sends everything in pieces of so many bytes, wherever messages begin and end. */
  split: 0,
  /** Sends messages that belong together as one piece. */
  join: false,
  /** Sends a message that nobody knows before each piece. */
  unknown: false,
  /** Those who live here without being played do nothing by themselves. */
  quiet: false,
  /** Keeps groups of activities closed, by their numbers: ["61"]. */
  shut: [] as string[],
  /** New players begin with what testers need. Only those of `npm start` are poor. */
  gifts: true,
  /** Its clock is ahead by so many seconds; 86400 is tomorrow. The one switch that it remembers. */
  ahead: 0,
};
export type Switches = typeof normal;

/** Sets switches from texts, as a command line or a form has them: { slow: '200', lose: '2.47,2.60' }. */
export function setSwitches(switches: Switches, texts: Readonly<Record<string, string>>) {
  for (const [name, text] of Object.entries(texts)) {
    if (!Object.hasOwn(normal, name)) throw new StartError(`there is no switch "${name}"`);
    const value = normal[name as keyof Switches];
    Object.assign(switches, { [name]: likeValue(value, text) });
  }
}

function likeValue(value: Switches[keyof Switches], text: string) {
  if (Array.isArray(value)) return text.split(',').filter(Boolean);
  return typeof value === 'number' ? Number(text) || 0 : text === 'true';
}
