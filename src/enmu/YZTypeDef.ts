/** Places on the expedition map. */
export class YZTypeDef {
  static readonly YD_Nothing = -1;
  static readonly YD_Start = 0;
  static readonly YD_Mob = 1;
  /** Elite. */
  static readonly YD_JY = 2;
  static readonly YD_ShopMall = 3;
  /** Supply. */
  static readonly YD_BuJi = 4;
  /** Revival. */
  static readonly YD_FuHuo = 5;
  /** Tavern. */
  static readonly YD_JiuGuan = 6;
  static readonly YD_Boss = 7;
  /** Treasure. */
  static readonly YD_BaoZang = 8;
  static readonly YD_Portal = 9;

  /** Returns the effect that marks a place; undefined after a victory. */
  static GetEvtResPath(place: number, state?: number): string | undefined {
    const { YD_Mob, YD_JY, YD_Boss } = YZTypeDef;
    const isFight = place === YD_Mob || place === YD_JY || place === YD_Boss;
    return isFight && state === WON ? undefined : effects[place];
  }
}

const WON = 2;

const effects: Record<number, string> = {
  1: '11059',
  2: '11062',
  3: '11060',
  4: '11058',
  5: '11061',
  6: '11063',
  7: '11064',
  8: '11065',
  9: '11066',
};
