/**
 * Purchased privileges, shared by client and server: each is a row of `tequanshop_cp` and lasts for
 * a while or forever. VIP benefits are separate.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { Entries } from '../data/Entries';
import { GetLB } from '../tables/CmnTable';

/** Kinds of benefits, as numbered in the table. */
export const Adds = { FREE_QUICK_FIGHTS: 0, PAID_QUICK_FIGHTS: 5 } as const;

/** An entry of "28.56". */
export interface Held {
  tequanmallid: number;
  /** In seconds since 1970. */
  endtime: number;
  /** Number of purchases. */
  totalbuytimes: number;
}

/** End of permanent privileges; the message sends -1 as an unsigned number. */
export const FOR_EVER = -1;

/** The player's privileges in the client. They only end by time. */
class Privileges {
  private readonly own = new Entries<Held>('tequanmallid');

  takes(): Takes {
    return { '28.56': ({ infos }) => this.own.update(infos) };
  }
  get held(): readonly Held[] {
    return this.own.all;
  }
}

export const privileges = new Privileges();

/** `FOR_EVER`, or in seconds since 1970. */
export const endOf = ({ endtime }: Held) => endtime | 0;

const lasts = (held: Held, now: number) => endOf(held) === FOR_EVER || endOf(held) > now;

export const isHeld = (held: readonly Held[], id: number, now: number): boolean =>
  held.some((one) => one.tequanmallid === id && lasts(one, now));

/** Active privileges with a benefit of this kind, such as 0 for free quick fights. */
const bringing = (held: readonly Held[], kind: number, now: number) =>
  held
    .filter((one) => lasts(one, now))
    .map((one) => ({ ...one, adds: GetLB('tequanshop_cp').find(one.tequanmallid)?.privs[kind] }))
    .filter(({ adds }) => adds);

/** Total benefit of a kind from all active privileges. */
export const addedBy = (held: readonly Held[], kind: number, now: number): number =>
  bringing(held, kind, now).reduce((sum, { adds = 0 }) => sum + adds, 0);

/** The privilege granted with a pack of `daijingxuan_cp`; the day's choice grants none. */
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
