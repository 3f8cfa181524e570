/** Sells unwanted equipment, automatically or on demand. The player selects qualities and stars. */

import { type CheckBox, mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { lineUp } from '../forge/readiness';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { ManagerItemSell } from './ManagerItemSell';

const SETTING = 'autosellconfig';
/**
 * Five minutes in milliseconds.
 */
const EVERY = 300_000;
const EQUIPMENT = 1;
const HERO_EQUIPMENT = 1;
/**
 * Also the number of bits that each quality takes in the setting, so the 4 qualities use bits 0 to
 * 15.
 */
const STARS = 4;
const QUALITIES = 4;

const SAVED = 101109;
const NOTHING_TO_SELL = 101110;

export class MgrEquipAutoSell extends MgrCmn<Views['zhuangbeichushou']> {
  override leavesOthers = true;

  /** One per bit of the setting. */
  private m_checkBoxs: CheckBox[] = [];

  constructor() {
    super(view('zhuangbeichushou'));
  }

  override MgrInit() {
    // Called without an argument, so the saved setting applies and nothing is said when there is
    // nothing to sell.
    mainTimer.loop(EVERY, this, () => this.GetSellItms());
  }

  override InitLay() {
    const { checkBoxList } = this.uiView!;
    const rows = checkBoxList.children[0]!.children;
    // The first child of each row is skipped. Flattening row by row makes a box's position its bit
    // number, so the order in the view must match the formula at the end of `suits`.
    this.m_checkBoxs = rows.flatMap((row) => row.children.slice(1) as CheckBox[]);
  }

  override BeforeTurnOn() {
    const { setting } = this;
    this.m_checkBoxs.forEach((box, bit) => {
      // Reads the saved setting at each opening, so ticks that weren't saved are dropped.
      box.selected = isSet(setting, bit);
    });
  }

  private get setting(): number {
    return GlobalRef.s_RoleCfgMgr.getSetting(SETTING);
  }
  GetNowSetting(): number {
    // Box n adds 2 to the power of n: with boxes 0 and 5 ticked the result is 1 + 32 = 33.
    return this.m_checkBoxs.reduce(
      (mask, { selected }, bit) => mask | (Number(selected) << bit),
      0,
    );
  }
  SaveLocalSetting() {
    GlobalRef.s_RoleCfgMgr.changeSetting(SETTING, this.GetNowSetting());
    TipMsg.messageLocal(SAVED);
  }

  /**
   * Sells what matches the setting, except what the line-up should wear. On demand, the current
   * checkboxes apply instead.
   */
  GetSellItms(isTapped = false) {
    const mask = isTapped ? this.GetNowSetting() : this.setting;
    // Holds the item objects themselves, so the filter below recognises bag pieces by identity.
    const wanted = GlobalRef.s_CEquipMgr.wantedBy(lineUp());
    const items = [...GlobalData.data.GetBag.items.values()].filter(
      (item) => suits(item, mask) && !wanted.has(item),
    );
    if (items.length) {
      // Sends the request directly, without opening the confirmation. Going through this manager
      // lets it note the stack sizes that its reply handler needs.
      ManagerItemSell.getMe().sellItems(
        items.map(({ i64Id }) => i64Id),
        items.map(({ dwCount }) => dwCount),
      );
    } else if (isTapped) TipMsg.messageLocal(NOTHING_TO_SELL);
  }

  protected override taps(): Taps<'zhuangbeichushou'> {
    return {
      btnSave: this.SaveLocalSetting,
      btnSell: () => this.GetSellItms(true),
    };
  }
}

const isSet = (mask: number, bit: number) => ((mask >> bit) & 1) === 1;

/** Improved pieces never match. */
function suits({ baseInfo, equipInfo, szTpl, gems, gemTpl }: EntityItem, mask: number): boolean {
  // A missing quality becomes -1 and missing stars become 0, and both fail the range check below.
  const { type, subType, quality = -1, sellPrice } = baseInfo ?? {};
  const star = equipInfo?.star ?? 0;
  // Gems, a gem template or a strengthening level rule a piece out, and so does an empty selling
  // price.
  const isPlain = !gems.length && !gemTpl && !szTpl?.lev && !StrUtils.isEmpty(sellPrice);
  // The ranges also keep the bit unambiguous: 5 stars at quality 0 would give bit 4, which belongs
  // to quality 1 with 1 star.
  const isOffered = quality >= 0 && quality < QUALITIES && star >= 1 && star <= STARS;
  const isMeant = type === EQUIPMENT && subType === HERO_EQUIPMENT && isPlain && isOffered;
  // Quality 2 with 3 stars is bit 4 * 2 + 3 - 1 = 10.
  return isMeant && isSet(mask, STARS * quality + star - 1);
}
