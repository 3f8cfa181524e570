/**
 * Running activities and the player's progress in them, as sent by the server. Activities come in
 * groups with a window each: a group is a number of `ActivityDefine`, an activity a row of
 * `hdmain_cp_utf8`, and its rewards are rows of `huodongzi_cp`.
 */

import type { Takes } from '#frame/Notice';
import type {
  MainIconStatus,
  pbSyncBlockMainIds,
  RedDotSubInfo,
  stLeftRedDot,
  stNoticeOAInitInfo,
  stQueryDetailOAInfo_RET,
  stSendOAState,
} from '#netData';
import { getBit } from '#utils/bits';
import { DAY } from '#utils/seconds';
import { GetLB, type Row } from '../tables/CmnTable';
import { game } from '../tables/game';

export type Activity = Row<'hdmain_cp_utf8'>;
export type Reward = Row<'huodongzi_cp'>;

/** A reward with the player's progress. */
export interface RewardState {
  tpl: Reward;
  /** Progress towards its goal. */
  count: number;
  /** Claimable now, and not claimed yet. */
  canGet: boolean;
  hasGet: boolean;
  /** Number of times claimed. */
  time: number;
}

/** Activities that never show a red dot. */
const SILENT = [511, 512, 513, 514, 515, 516];
/** Scope of the dots in "28.10". */
const GROUPS = 1;
const IN_GROUP = 2;

const NOT_LOADED: stQueryDetailOAInfo_RET = {
  thecode: 0,
  mainid: 0,
  subid: 0,
  infos: [],
  awardedBit: 0,
  canAwardBit: 0,
  begintime: 0,
  duretime: 0,
  dayYB: 0,
  dbindexvalue: 0,
  loopVal: 0,
  rank: 0,
  rankvalue: 0,
};

class Activities {
  /** Open groups with their times. */
  private groups: readonly MainIconStatus[] = [];
  private readonly running = new Map<number, readonly RedDotSubInfo[]>();
  private readonly details = new Map<number, stQueryDetailOAInfo_RET>();
  /** Groups whose icon has a dot, until the dots of their activities are known. */
  private readonly litIcons = new Set<number>();
  /** Dots set by the pages of activities, which decide over those of the server. */
  private readonly found = new Map<number, boolean>();
  /** Activities whose details are newer than the list of their group. */
  private readonly fresh = new Set<number>();
  /** What the server keeps closed, regardless of the tables. */
  shut = { activities: [] as readonly number[], groups: [] as readonly number[] };

  takes(): Takes {
    return {
      '1.5': this.forget,
      '28.4': this.groupsCame,
      '28.10': this.dotsCame,
      '28.20': this.activitiesCame,
      '28.22': this.detailCame,
      // Daily activities start over, and others may have ended.
      '28.29': () => this.details.clear(),
      '28.122': this.shutCame,
    };
  }

  /** Clears the data at login, as the server sends everything again. */
  private forget() {
    this.details.clear();
    this.found.clear();
    this.litIcons.clear();
  }
  private groupsCame({ infos }: stNoticeOAInitInfo) {
    this.groups = infos;
    for (const { mainid, reddot } of infos) if (reddot) this.litIcons.add(mainid);
  }
  private activitiesCame({ mainid, infos }: stLeftRedDot) {
    const open = infos.filter(({ isopen }) => isopen);
    const told = open.map((one) => (SILENT.includes(one.subid) ? { ...one, hasdot: 0 } : one));
    this.running.set(mainid, told);
    // From now on, the dots of its activities decide.
    this.litIcons.delete(mainid);
    for (const { subid } of infos) {
      this.found.delete(subid);
      this.fresh.delete(subid);
    }
  }
  private detailCame(detail: stQueryDetailOAInfo_RET) {
    if (detail.thecode) return;
    this.details.set(detail.subid, detail);
    this.fresh.add(detail.subid);
  }
  private dotsCame({ dottype, mainid, values }: stSendOAState) {
    if (dottype === GROUPS) for (const group of values) this.litIcons.add(group);
    if (dottype !== IN_GROUP) return;
    const activities = this.running.get(mainid) ?? [];
    this.running.set(
      mainid,
      activities.map((one) => (values.includes(one.subid) ? { ...one, hasdot: 1 } : one)),
    );
  }
  shutCame({ blockids, blocktypes }: pbSyncBlockMainIds) {
    this.shut = { activities: blockids, groups: blocktypes };
  }

  // ---- running activities -----------------------------------------------------------------------

  /** Returns undefined while the group is closed. */
  group(id: number): MainIconStatus | undefined {
    const isShut = this.shut.groups.includes(id);
    return isShut ? undefined : this.groups.find(({ mainid }) => mainid === id);
  }
  /** Whether the icon of a group has a dot of its own. */
  hasIconDot(group: number): boolean {
    return this.litIcons.has(group);
  }
  /** The running activities of a group, ordered by number. */
  of(group: number): RedDotSubInfo[] {
    const isOpen = ({ subid }: RedDotSubInfo) =>
      !this.shut.activities.includes(subid) && !!GetLB('hdmain_cp_utf8').find(subid);
    const all = this.running.get(group)?.filter(isOpen) ?? [];
    return all
      .map((one) => ({ ...one, hasdot: Number(this.found.get(one.subid) ?? one.hasdot) }))
      .sort((one, other) => one.subid - other.subid);
  }
  isRunning(id: number): boolean {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    return !!activity && this.of(activity.type).some(({ subid }) => subid === id);
  }

  /**
   * Sets the dot of an activity for its page. If the details are older than the last list of the
   * group, the server may know of more to do.
   */
  setDot(id: number, isOn: boolean) {
    if (isOn || this.fresh.has(id)) this.found.set(id, isOn);
    else this.found.delete(id);
  }

  // ---- progress ---------------------------------------------------------------------------------

  /** An activity's data from the server; empty before it arrives. */
  detail(id: number): stQueryDetailOAInfo_RET {
    return this.details.get(id) ?? NOT_LOADED;
  }

  /** End of an activity in ms since 1970; 0 before the server has sent it. */
  endOf(id: number): number {
    const { begintime, duretime } = this.detail(id);
    return begintime && (begintime + duretime * DAY) * 1000;
  }

  /**
   * All rewards of an activity. The bit of a reward that can be claimed several times is set after
   * the first time, so only the number of claims tells whether any are left.
   */
  rewards(id: number): RewardState[] {
    const { awardedBit, canAwardBit, infos } = this.detail(id);
    return rewardsOf(id).map((tpl) => {
      const { subID, limitCnt } = tpl;
      const { value: count = 0, nAwardedTime = 0 } = infos.find((one) => one.subid === subID) ?? {};
      const isClaimed = getBit(awardedBit, subID - 1);
      const time = nAwardedTime || Number(isClaimed);
      const hasGet = limitCnt > 1 ? time >= limitCnt : isClaimed;
      return { tpl, count, canGet: !hasGet && getBit(canAwardBit, subID - 1), hasGet, time };
    });
  }
}

export const activities = new Activities();

/** Number of days after which all activities repeat. */
export const CYCLE = 21;
/** Days since an activity's latest run began. */
export const daysInto = ({ openDay }: Activity, serverDay: number) =>
  (serverDay - 1 - openDay) % CYCLE;

/** Runs that begin after this day of the server bring what players still need by then. */
export const EARLY_DAYS = 100;
export const isLate = (activity: Activity, serverDay = game.openDay()) =>
  serverDay - daysInto(activity, serverDay) > EARLY_DAYS;

/** Rows with their later goods. Each is made once, as lists recognise their rewards by them. */
const laterRows = new WeakMap<Reward, Reward>();
function later(row: Reward): Reward {
  const { laterGoods, laterExtra } = row;
  if (!laterGoods) return row;
  const made = laterRows.get(row) ?? {
    ...row,
    // Rows without goods list packs.
    ...(row.rwd0 ? { rwd0: laterGoods, rwd1: laterExtra } : { desc: laterGoods, bgRes: '' }),
  };
  laterRows.set(row, made);
  return made;
}

/**
 * The rewards of an activity in the run of some day of the server, in the client today. The server
 * must name the day where it gives their goods.
 */
export function rewardsOf(id: number, serverDay = game.openDay()): Reward[] {
  const rows = GetLB('huodongzi_cp')
    .where({ mainID: id })
    .sort((one, other) => one.subID - other.subID);
  if (!rows.some(({ laterGoods }) => laterGoods)) return rows;
  const hasLater = isLate(GetLB('hdmain_cp_utf8').getDetail(id)!, serverDay);
  return hasLater ? rows.map(later) : rows;
}
