/**
 * Which activities run, and how far the player is with each, as the server tells it. They come in groups with a window
 * each: a group is a number of `ActivityDefine`, an activity a row of `hdmain_cp_utf8`, and its rewards are those of
 * `huodongzi_cp`.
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

export type Activity = Row<'hdmain_cp_utf8'>;
export type Reward = Row<'huodongzi_cp'>;

/** A reward, and how the player stands with it. */
export interface RewardState {
  tpl: Reward;
  /** How far he is towards what it asks for. */
  count: number;
  /** Now, and not had before. */
  canGet: boolean;
  hasGet: boolean;
  /** How often he has had it. */
  time: number;
}

/** These never ask for a visit. */
const SILENT = [511, 512, 513, 514, 515, 516];
/** What a dot in "28.10" belongs to. */
const GROUPS = 1;
const IN_GROUP = 2;

const NOTHING_YET: stQueryDetailOAInfo_RET = {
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
  /** The groups that are open, with their times. */
  private groups: readonly MainIconStatus[] = [];
  private readonly running = new Map<number, readonly RedDotSubInfo[]>();
  private readonly details = new Map<number, stQueryDetailOAInfo_RET>();
  /** Activities whose pages have found something to do that the server doesn't know of. */
  private readonly lit = new Set<number>();
  /** What the server keeps closed, whatever the tables say. */
  shut = { activities: [] as readonly number[], groups: [] as readonly number[] };

  takes(): Takes {
    return {
      '1.5': this.forget,
      '28.4': this.groupsCame,
      '28.10': this.dotsCame,
      '28.20': this.activitiesCame,
      '28.22': this.detailCame,
      '28.122': this.shutCame,
    };
  }

  /** The player comes in: all will be told anew. */
  private forget() {
    this.details.clear();
    this.lit.clear();
  }
  private groupsCame({ infos }: stNoticeOAInitInfo) {
    this.groups = infos;
  }
  private activitiesCame({ mainid, infos }: stLeftRedDot) {
    const open = infos.filter(({ isopen }) => isopen);
    const told = open.map((one) => (SILENT.includes(one.subid) ? { ...one, hasdot: 0 } : one));
    this.running.set(mainid, told);
  }
  private detailCame(detail: stQueryDetailOAInfo_RET) {
    if (!detail.thecode) this.details.set(detail.subid, detail);
  }
  private dotsCame({ dottype, mainid, values }: stSendOAState) {
    const lit = dottype === IN_GROUP ? [mainid] : dottype === GROUPS ? values : [];
    for (const group of lit) {
      const hasDot = ({ subid }: RedDotSubInfo) => dottype === GROUPS || values.includes(subid);
      const activities = this.running.get(group) ?? [];
      this.running.set(
        group,
        activities.map((one) => (hasDot(one) ? { ...one, hasdot: 1 } : one)),
      );
    }
  }
  private shutCame({ blockids, blocktypes }: pbSyncBlockMainIds) {
    this.shut = { activities: blockids, groups: blocktypes };
  }

  // ---- what runs -------------------------------------------------------------------------------------

  /** Nothing while the group is closed. */
  group(id: number): MainIconStatus | undefined {
    const isShut = this.shut.groups.includes(id);
    return isShut ? undefined : this.groups.find(({ mainid }) => mainid === id);
  }
  /** The activities of a group that run now, by rising number. */
  of(group: number): RedDotSubInfo[] {
    const isOpen = ({ subid }: RedDotSubInfo) =>
      !this.shut.activities.includes(subid) && !!GetLB('hdmain_cp_utf8').find(subid);
    const all = this.running.get(group)?.filter(isOpen) ?? [];
    return all
      .map((one) => (this.lit.has(one.subid) ? { ...one, hasdot: 1 } : one))
      .sort((one, other) => one.subid - other.subid);
  }
  isRunning(id: number): boolean {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    return !!activity && this.of(activity.type).some(({ subid }) => subid === id);
  }

  /** For pages that find something to do there of which the server doesn't know. */
  setDot(id: number, isOn: boolean) {
    if (isOn) this.lit.add(id);
    else this.lit.delete(id);
  }

  // ---- how far the player is -------------------------------------------------------------------------

  /** What the server has told of an activity; all of it is empty until then. */
  detail(id: number): stQueryDetailOAInfo_RET {
    return this.details.get(id) ?? NOTHING_YET;
  }

  /** Until when an activity runs, in ms; 0 before the server has told it. */
  endOf(id: number): number {
    const { begintime, duretime } = this.detail(id);
    return begintime && (begintime + duretime * DAY) * 1000;
  }

  /** All that an activity brings: first what the player hasn't had yet. */
  rewards(id: number): RewardState[] {
    const { awardedBit, canAwardBit, infos } = this.detail(id);
    const all = rewardsOf(id).map((tpl) => {
      const info = infos.find(({ subid }) => subid === tpl.subID);
      const hasGet = getBit(awardedBit, tpl.subID - 1);
      return {
        tpl,
        count: info?.value ?? 0,
        canGet: !hasGet && getBit(canAwardBit, tpl.subID - 1),
        hasGet,
        time: info?.nAwardedTime ?? 0,
      };
    });
    return all.sort((one, other) => Number(one.hasGet) - Number(other.hasGet));
  }
}

export const activities = new Activities();

/** The rewards of an activity, in their order. */
export const rewardsOf = (id: number): Reward[] =>
  GetLB('huodongzi_cp')
    .where({ mainID: id })
    .sort((one, other) => one.subID - other.subID);
