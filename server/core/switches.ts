/**
 * Switches that simulate slow, refusing and faulty servers and connections, for tests and
 * development.
 */

import { StartError } from './startError';

export const normal = {
  /** Delays everything sent, in ms. */
  slow: 0,
  /** Drops messages with these codes: ["2.47"]. */
  lose: [] as string[],
  /** Cuts the connection instead of sending one of these. */
  cut: [] as string[],
  /** Sends these with malformed bodies. */
  spoil: [] as string[],
  /**
   * Refuses requests with an error code, or web addresses: ["1.9=242", "/platform/serverlist.php"].
   */
  refuse: [] as string[],
  /** Splits the stream into chunks of this many bytes, regardless of message boundaries. */
  split: 0,
  /** Sends messages of one transaction as one chunk. */
  join: false,
  /** Sends a message with an unknown code before each chunk. */
  unknown: false,
  /** Stops residents from acting. */
  quiet: false,
  /** Keeps these activity groups closed: ["61"]. */
  shut: [] as string[],
  /** Gives new players the testers' equipment. Off for `npm start`. */
  gifts: true,
  /** Sets the clock ahead, in seconds; 86400 is tomorrow. The only switch that is stored. */
  ahead: 0,
};
export type Switches = typeof normal;

/** Sets switches from strings, as in a command line or form: { slow: '200', lose: '2.47,2.60' }. */
export function setSwitches(switches: Partial<Switches>, texts: Readonly<Record<string, string>>) {
  for (const [name, text] of Object.entries(texts)) {
    if (!Object.hasOwn(normal, name)) throw new StartError(`there is no switch "${name}"`);
    const value = likeValue(normal[name as keyof Switches], text);
    if (Number.isNaN(value)) throw new StartError(`"${name}" is a number, not "${text}"`);
    Object.assign(switches, { [name]: value });
  }
}

function likeValue(value: Switches[keyof Switches], text: string) {
  if (Array.isArray(value)) return text.split(',').filter(Boolean);
  return typeof value === 'number' ? Number(text) : text === 'true';
}
