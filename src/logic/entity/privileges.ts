/**
 * What bought privileges bring, for client and server: each is a row of `tequanshop_cp`, and holds for a while or for
 * ever. What the VIP level allows is another matter.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GetLB } from '../tables/CmnTable';

/** What they add to, by the numbers of the table. */
export const Adds = { FREE_QUICK_FIGHTS: 0, PAID_QUICK_FIGHTS: 5 } as const;

/** As "28.56" lists it. */
export interface Held {
  tequanmallid: number;
  /** In seconds since 1970. */
  endtime: number;
  /** How often it was bought. */
  totalbuytimes: number;
}

/** The end of what never ends: -1, which the message makes unsigned. */
export const FOR_EVER = -1;

/** Those of the player at this screen; the server has told them before any feature hears of it. */
export const privileges = { held: [] as readonly Held[] };

/** For ever, or in seconds since 1970. */
export const endOf = ({ endtime }: Held) => endtime | 0;

const lasts = (held: Held, now: number) => endOf(held) === FOR_EVER || endOf(held) > now;

export const isHeld = (held: readonly Held[], id: number, now: number): boolean =>
  held.some((one) => one.tequanmallid === id && lasts(one, now));

/** Those in force that bring something of a kind, such as 0, more free quick fights. */
const bringing = (held: readonly Held[], kind: number, now: number) =>
  held
    .filter((one) => lasts(one, now))
    .map((one) => ({ ...one, adds: GetLB('tequanshop_cp').find(one.tequanmallid)?.privs[kind] }))
    .filter(({ adds }) => adds);

/** How much all of them together add to something. */
export const addedBy = (held: readonly Held[], kind: number, now: number): number =>
  bringing(held, kind, now).reduce((sum, { adds = 0 }) => sum + adds, 0);

/** The privilege that comes with a pack of `daijingxuan_cp`; the day's choice brings none. */
export const privilegeOf = (pack: number): number | undefined =>
  ({
    71: 1,
    73: 2,
    74: 3,
    75: 6,
    300: 5,
    301: 7,
    302: GlobalID.getVal(GameValue.altarPrivilege),
    303: 8,
  })[pack];
