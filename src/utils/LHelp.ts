/** Small helpers and constants that many features share: daily flags, stored settings, names of what is lacking. */

import { classOf } from '#classes';
import { storage } from '#engine';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { serverNow } from './player';

/** What summons are paid with. */
const SUMMON_RESOURCE = 10;

export class LHelp {
  static readonly s_DaySecs = 86400;
  static readonly s_HourSec = 3600;
  static readonly s_8HourSec = 28800;
  static readonly s_HourMs = 3600000;
  static readonly s_MinMs = 60000;
  static readonly s_Ms2Sec = 1000;
  static readonly s_foreverSec = 1677477084;
  /** A time that never comes. */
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

  /** The colours in a description: `desc.replace(LHelp.s_RE1, 'c:494949')` greys it out. */
  static readonly s_RE1 = /c:([0-9]|[a-f]){6}/g;
  /** One Chinese character. */
  static readonly s_LimitHZ = '[一-龥]';
  /** What names may be made of. */
  static readonly s_Restrict = 'a-zA-Z0-9一-龥';

  static readonly s_MGItm = 600001;
  static readonly s_XYCost1 = 207013;
  static readonly s_XYCost2 = 207014;
  static readonly s_XYCost3 = 701015;
  static readonly s_FestSubAdv = 65;

  // What the service for comments on heroes is asked.
  static readonly Php_Comment = 'get_comment';
  static readonly Php_RetComment = 'id_comment';
  static readonly Php_Likes = 'id_like';
  static readonly Php_deLikes = 'id_delike';
  static readonly Php_ReqLike = 'id_thumbsup';
  static readonly Php_ReqOpS = 'id_stamp';
  static readonly Php_Tip = 'cm_operTip';

  /** The server's time in the device's calendar. */
  static get date(): Date {
    return new Date(serverNow());
  }

  /** Whether `saveTodayDoneFlag` was called today: "don't ask again today". */
  static getTodayDoneFlag(key: string): boolean {
    return storage.getItem(key) === today();
  }
  static saveTodayDoneFlag(key: string) {
    storage.setItem(key, today());
  }

  /** A setting kept on the device; nothing when it was never set. */
  static getLocalstorage(key: string): string | undefined {
    return storage.getItem(key) ?? undefined;
  }
  static setLocalstorage(key: string, value: string | number) {
    storage.setItem(key, value);
  }

  static ChkNewObj(object: Record<string | number, any>, key: string | number) {
    object[key] ??= {};
  }

  /** The name of an item, for messages that say it is lacking. */
  static TipNeedRes(id: number): string {
    return CmnTable.GetItemLB(id)?.name ?? '';
  }

  /** The name of the item that stands for a resource; if wanted, a tip says where to get it. */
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

/** Stored flags have this form: the month counted from 0, and nothing between the numbers. */
function today(): string {
  const { date } = LHelp;
  return `${date.getFullYear()}${date.getMonth()}${date.getDate()}`;
}
