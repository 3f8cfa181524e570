/**
 * Small helpers and constants shared by many features: daily flags, stored settings, names of
 * missing items.
 */

import { classOf } from '#classes';
import { storage } from '#engine';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { serverNow } from './player';

/** The currency of summons. */
const SUMMON_RESOURCE = 10;

export class LHelp {
  static readonly s_DaySecs = 86400;
  static readonly s_HourSec = 3600;
  static readonly s_8HourSec = 28800;
  static readonly s_HourMs = 3600000;
  static readonly s_MinMs = 60000;
  static readonly s_Ms2Sec = 1000;
  static readonly s_foreverSec = 1677477084;
  /** Means "never". */
  static readonly s_ForeverTime = 4294967294;

  static readonly s_TMod1 = '[momo].[dd]';
  static readonly s_TFmt1 = '[hour]:[mm]:[ss]';
  static readonly s_TFmt2 = '[hh]:[mm]:[ss]';
  static readonly s_TFmt3 = '00:00:00';

  static readonly s_Lv = 'Lv.';
  static readonly s_RmbDesc = '￥';
  static readonly s_VipDesHigh = 'SVIP';
  static readonly s_VipDesLow = 'VIP';
  static readonly s_NullStr = 'NULL';
  static readonly s_AT_C = 'center';

  /** Matches colours in a description: `desc.replace(LHelp.s_RE1, 'c:494949')` greys it out. */
  static readonly s_RE1 = /c:([0-9]|[a-f]){6}/g;
  /** One Chinese character. */
  static readonly s_LimitHZ = '[一-龥]';
  /** Characters allowed in names. */
  static readonly s_Restrict = 'a-zA-Z0-9一-龥';

  static readonly s_MGItm = 600001;
  static readonly s_XYCost1 = 207013;
  static readonly s_XYCost2 = 207014;
  static readonly s_XYCost3 = 701015;
  static readonly s_FestSubAdv = 65;

  // Endpoints of the service for comments on heroes.
  static readonly Php_Comment = 'get_comment';
  static readonly Php_RetComment = 'id_comment';
  static readonly Php_Likes = 'id_like';
  static readonly Php_deLikes = 'id_delike';
  static readonly Php_ReqLike = 'id_thumbsup';
  static readonly Php_ReqOpS = 'id_stamp';
  static readonly Php_Tip = 'cm_operTip';

  /** Server time as a date in the device's time zone. */
  static get date(): Date {
    return new Date(serverNow());
  }

  /** Time until midnight, when daily flags end, in ms. */
  static toNextDayTime(): number {
    const now = LHelp.date;
    return new Date(now).setHours(24, 0, 0, 0) - now.getTime();
  }

  /**
   * Whether `saveTodayDoneFlag` was called today: "don't ask again today". If it was called with a
   * price, this doesn't apply to higher ones.
   */
  static getTodayDoneFlag(key: string, price = 0): boolean {
    const [day, agreed = Infinity] = (storage.getItem(key) ?? '').split('|');
    return day === today() && price <= Number(agreed);
  }
  static saveTodayDoneFlag(key: string, price?: number) {
    storage.setItem(key, price === undefined ? today() : `${today()}|${price}`);
  }

  /** Returns a stored setting, or undefined if it was never set. */
  static getLocalstorage(key: string): string | undefined {
    return storage.getItem(key) ?? undefined;
  }
  static setLocalstorage(key: string, value: string | number) {
    storage.setItem(key, value);
  }

  static ChkNewObj(object: Record<string | number, any>, key: string | number) {
    object[key] ??= {};
  }

  /** Returns the name of an item, for messages that it is missing. */
  static TipNeedRes(id: number): string {
    return CmnTable.GetItemLB(id)?.name ?? '';
  }

  /** Returns the name of a resource's item. Optionally shows where to get it. */
  static TipNeedItem(resource: number, isWayShown = false): string {
    const id = GetLB('ziyuanmeiju_cp').getDetail(resource)?.item;
    const name = id ? LHelp.TipNeedRes(id) : '';
    if (id && name && isWayShown && !LHelp.dontShowGetWay(resource)) {
      classOf('GetWayTip').getMe().openID(id);
    }
    return name;
  }
  static dontShowGetWay(resource: number): boolean {
    return resource === SUMMON_RESOURCE;
  }
}

/** Format of the stored flags: the month starts at 0, without separators. */
function today(): string {
  const { date } = LHelp;
  return `${date.getFullYear()}${date.getMonth()}${date.getDate()}`;
}
