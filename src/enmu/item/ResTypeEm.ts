/** Resources, as numbered in "ziyuanmeiju_cp": the player's amounts, and where to get more. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { player } from '#utils/player';

export class ResTypeEm {
  static readonly RTE_NONE = 0;
  /** Gold. */
  static readonly RTE_JINBI = 1;
  /** The premium currency. */
  static readonly RTE_YB = 2;
  static readonly RTE_JINGYAN = 3;
  /** Friendship. */
  static readonly RTE_YOUQING = 4;
  /** Contribution to the guild. */
  static readonly RTE_GONGXIAN = 6;
  static readonly RTE_JINGJI = 7;
  static readonly RTE_KAPAIJINGYAN = 8;
  static readonly RTE_ZHAOMU = 10;
  static readonly RTE_MINGQIAN = 12;
  static readonly RTE_RANKPOINT = 14;
  static readonly RTE_NewLordExp = 16;
  static readonly RTE_RIJIFEN = 17;
  static readonly RTE_SCORE = 18;
  static readonly RTE_WARSCORE = 19;
  static readonly RTE_XUYUAN = 23;
  static readonly RTE_DUANWEIWIN = 24;
  static readonly RTE_LINGPAI = 25;
  static readonly RTE_SHILONG = 33;
  static readonly RTE_SCORE3 = 34;
  static readonly RTE_KAPAI4 = 35;
  static readonly RTE_ZHANLING1 = 36;
  static readonly RTE_KAPAI3 = 41;
  static readonly RTE_GOLDKEY = 42;
  static readonly RTE_SLIVERKEY = 44;
  static readonly RTE_PBAOSHI = 48;
  static readonly RTE_YUJITIE = 52;
  static readonly RTE_LingXiao = 53;
  static readonly RTE_LSPoint = 55;
  static readonly RTE_GUAGUAcard = 57;
  static readonly RTE_XSDLQ = 58;
  static readonly RTE_ZlPoint3 = 59;
  static readonly RTE_ZlPoint4 = 60;
  static readonly RTE_ADPoint = 62;
  static readonly RTE_RankJF = 65;
  static readonly RTE_TianTiJF = 66;
  static readonly RTE_GrabJF = 67;
  static readonly RTE_ForageJF = 68;
  static readonly RTE_AanBao = 69;
  static readonly RTE_HideWebCoin = 70;
  static readonly RTE_AanBaoScore = 71;
  static readonly RTE_RAINBOW = 72;
  static readonly RTE_RBDREMAIN = 73;
  static readonly RTE_SecretMarket_SP = 77;
  static readonly RTE_SecretMarket_GOLD = 78;
  static readonly RTE_SecretMarket_POINT = 79;

  /** The maximum amount of gold, both for a single gain and in total. */
  static readonly Max_JINBI = 2000000000;
  static readonly MaxCoin = 20000000000;

  static GetResLoaderBase(type: number): Row<'ziyuanmeiju_cp'> | undefined {
    return GetLB('ziyuanmeiju_cp').find(type);
  }

  /** Returns the item that represents a resource; items represent themselves. */
  static GetResItemID(type: number): number {
    return ResTypeEm.GetResLoaderBase(type)?.item ?? type;
  }
  static GetResItemName(type: number): string {
    return CmnTable.GetItemLB(ResTypeEm.GetResItemID(type))?.name ?? '';
  }

  // Pictures

  static GetItemNormalIcon(item: number): string {
    return file(CmnTable.GetItemLB(item)?.icon);
  }
  static GetItemSmallIconStr(item: number): string {
    return file(CmnTable.GetItemLB(item)?.smallIcon);
  }
  static GetResItemSmallIconStr(type: number): string {
    return ResTypeEm.GetItemSmallIconStr(ResTypeEm.GetResItemID(type));
  }
  /** Returns the full path of the small icon. */
  static GetResSmallIcon(type: number): string {
    return resPath('icon', ResTypeEm.GetResItemSmallIconStr(type));
  }

  // Amounts: the server counts most resources under separate wealth ids.

  /** Returns the wealth id of a resource; 0 if it has none. */
  static GetVctType(type: number): number {
    if (type === ResTypeEm.RTE_LSPoint) return 62;
    return ResTypeEm.GetResLoaderBase(type)?.wealth || 0;
  }

  /** Returns the resource of a wealth id; 0 if there is none. */
  static GetResType(wealth: number): number {
    const [first] = GetLB('ziyuanmeiju_cp').where({ wealth });
    return first?.id ?? unlisted[wealth] ?? 0;
  }

  static GetOwnResNum(type: number): number {
    const { record } = player;
    if (type <= 0 || !record) return 0;
    const wealth = type === ResTypeEm.RTE_GONGXIAN ? 37 : ResTypeEm.GetVctType(type);
    const amount = wealth ? record.CoinRes.GetValue(wealth) : record.coinCotainer[type];
    return Math.max(amount ?? 0, 0);
  }

  /** Opens the place where a player can get more of a resource. */
  static GetResGainTip(type: number) {
    if (type === ResTypeEm.RTE_YB) return;
    if (type === ResTypeEm.RTE_JINBI) {
      GlobalRef.s_GoldMgr.TurnOn();
    } else if (type === ResTypeEm.RTE_RAINBOW) {
      if (GlobalRef.s_Combat.isOpen) {
        GlobalRef.s_FunEntry.Change2Home();
      }
      GlobalRef.s_YBShopMgr.TurnOn();
    } else {
      const item = ResTypeEm.GetResItemID(type);
      if (item) classOf('GetWayTip').getMe().openID(item);
    }
  }
}

/** Resources by wealth id, for those that may be missing in the table. */
const unlisted: Record<number, number> = { 3: 1, 15: 12, 23: 17, 5: 2, 7: 8, 62: 55 };

function file(icon: string | undefined): string {
  return icon ? `${icon}.png` : '';
}
