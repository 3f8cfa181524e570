/**
 * The crystal's light: a bonus for all heroes that grows with its level and the stars of the top
 * six.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { crystalAttrs, lightRow, starBand, starsNeeded } from '#logic/entity/crystal';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import type { Row } from '#logic/tables/CmnTable';
import type { stDisplayInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import type { LightAttr } from '../runtime/shuijing/RTSJAbiCell';
import { TipMsg } from '../tips/TipMsg';
import type { CrystalData } from './MgrShuiJing';

const HIGHEST = 100735;
const STARS = 101515;
const THEY_ADD = 101516;
const HEADS = 6;

/**
 * Message 3.110 fills the data and the three table rows, from which the bonuses, red dots and page
 * are derived. Until it arrives, level and stars count as 0.
 */
export class MgrSJMain extends MgrCmn {
  private data: CrystalData | undefined;
  /**
   * Rows for the current level, the next level, and the band of the star total. They are replaced
   * together with the data, so they belong to the same state.
   */
  private m_NowLB: Row<'shuijingheroup_cp'> | undefined;
  private m_NextLB: Row<'shuijingheroup_cp'> | undefined;
  private m_StarLB: Row<'starbuffup_cp'> | undefined;

  /**
   * Registers the bonus as a source of attributes, once for the player's own heroes and once for
   * those shown from a profile.
   */
  override MgrInit() {
    CardUtils.bindBounsAttrByID(this.addedToOwn, this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, this.addedToShown, this);
  }
  protected override takes(): Takes {
    return {
      '3.110': this.SyncInfo,
      bagRefresh: this.ChkRDOper,
      itemCmdUpdateBagItem: this.renewCosts,
      UIE_URes: this.renewCosts,
    };
  }

  /** The crystal's view while this page is visible. */
  private get view() {
    // Returns nothing while the crystal is closed or shows another tab. The drawing methods then
    // stop, but the data and red dots are still kept current.
    const { s_Crystal } = GlobalRef;
    return s_Crystal.isOpen && s_Crystal.uiView!.boxBufflev.visible ? s_Crystal.uiView : undefined;
  }

  // ---- what it gives ----------------------------------------------------------------------------

  get addSjLv(): number {
    return this.data?.attrLev ?? 0;
  }
  /** Bonus for a profile with light level and star bonus. */
  GetAbiByObj({ cryslev = 0, crysPer = 0 }: Partial<stDisplayInfo>): readonly Attr[] {
    return crystalAttrs(cryslev, crysPer);
  }
  private addedToOwn() {
    return crystalAttrs(this.addSjLv, this.m_StarLB?.rate);
  }
  /**
   * Uses the light of the viewed profile, not the player's own. Without display info both numbers
   * default to 0.
   */
  private addedToShown(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
    return this.GetAbiByObj(viewed?.displayInfo ?? {});
  }

  private SyncInfo(data: CrystalData) {
    // Must be compared before the data is replaced. The first message counts as a change, because
    // there is no star total yet.
    const hasChanged = this.addSjLv !== data.attrLev || this.data?.starVal !== data.starVal;
    this.data = data;
    this.m_NowLB = lightRow(data.attrLev);
    // There is no row after the last level. A missing next row is what marks the highest level in
    // the rest of the class.
    this.m_NextLB = lightRow(data.attrLev + 1);
    this.m_StarLB = starBand(data.starVal);
    this.ChkRDOper();
    this.DrawUI();
    // The light adds to the heroes' attributes, so the line-ups are refreshed, but not when a
    // message repeats the known state.
    if (hasChanged) GlobalRef.s_FormationMgr.Refresh();
  }

  // ---- whether it can be raised -----------------------------------------------------------------

  /** Whether the highest star total of the top six meets the requirement. */
  private ChkStartOK(): boolean {
    return (this.data?.starVal ?? 0) >= starsNeeded();
  }
  private ChkRDOper() {
    const isThere = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Shuijing) && this.ChkStartOK();
    // Needs a next level and both its item and its resource. At the highest level the dots
    // therefore stay off, however much the player owns.
    const isReady =
      isThere && !!this.m_NextLB && ownsAll([this.m_NextLB.reqItem, this.m_NextLB.reqRes]);
    RedDotBinder.STip(this, RedEm.RedEm_Shuijing3, isReady);
    RedDotBinder.STip(this, RedEm.RedEm_Shuijing5, isReady);
  }

  raise() {
    if (!this.ChkStartOK())
      return TipMsg.message(`六位供光伙伴的总星数达到${starsNeeded()}后，才能提升晶光`);
    this.send2svr('3.117');
  }

  // ---- the page ---------------------------------------------------------------------------------

  DrawUI() {
    const lay = this.view;
    if (!lay || !this.data) return;
    const { attrLev, starVal } = this.data;
    const isHighest = !this.m_NextLB;
    const now = this.attrsOf(this.m_NowLB);
    lay.labBuffLev.text = `晶光 ${StrUtils.ToLev(attrLev)}`;
    // The rate counts in ten-thousandths and is rounded down for display: 1550 is shown as 15%.
    lay.labBuffStarRate.text = `${LT(STARS)}${starVal}${LT(THEY_ADD)}${Math.floor((this.m_StarLB?.rate ?? 0) / 100)}%`;
    lay.labCurBuffLev.text = isHighest ? '' : StrUtils.ToLev(attrLev);
    lay.labNextBuffLev.text = isHighest ? '' : StrUtils.ToLev(this.m_NextLB!.id);
    lay.labMaxBuffLev.text = isHighest ? attrLev + LT(HIGHEST) : '';
    lay.listCurBuffAttr.array = now;
    // The same attributes go into two lists. Which one is visible depends on whether there is a
    // next level to compare with.
    lay.listBuffAttr.array = now;
    lay.listNextBuffAttr.array = this.attrsOf(this.m_NextLB);
    for (const part of [
      lay.listCurBuffAttr,
      lay.listNextBuffAttr,
      lay.imgBuffLevArrow,
      lay.boxUpgradeReq,
    ]) {
      part.visible = !isHighest;
    }
    // At the highest level the single list and its hint take the place of the comparison and the
    // costs.
    lay.listBuffAttr.visible = lay.levMaxTip.visible = isHighest;
    this.DrawUpgrade();
    this.OnStarChange();
  }

  /**
   * Adds the star bonus to a row's attributes and also keeps it separately for display. The next
   * level is calculated with the current stars, and a missing row gives an empty list.
   */
  private attrsOf(row: Row<'shuijingheroup_cp'> | undefined): LightAttr[] {
    const rate = this.m_StarLB?.rate ?? 0;
    return AttrKind.GetStrToPair(row?.attr ?? '').map(({ type, value }) => {
      // With a value of 1000 and a rate of 1500, the bonus is 150 and the cell shows 1150.
      const bonus = Math.round((value * rate) / 10000);
      return { type, value: value + bonus, bonus };
    });
  }

  /**
   * Owned items or resources have changed, which affects the red dots and costs but not the
   * attributes, so the rest of the page isn't drawn again.
   */
  private renewCosts() {
    this.ChkRDOper();
    this.DrawUpgrade();
  }
  private DrawUpgrade() {
    const lay = this.view;
    // Without a next level there is nothing to price. The old costs may remain in the boxes, since
    // DrawUI hides them.
    if (!lay || !this.m_NextLB) return;
    lay.boxItemCost.showPrice(...this.m_NextLB.reqItem);
    lay.boxGoldCost.showPrice(...this.m_NextLB.reqRes);
  }

  /** Shows the heroes with the most stars. */
  private OnStarChange() {
    const lay = this.view;
    if (!lay) return;
    // Sorts a copy, because sorting in place would reorder the manager's own collection.
    const heroes = [...EntityCardMgr.getMe().Cards].sort((one, other) => other.Star - one.Star);
    for (let box = 1; box <= HEADS; box++) {
      // Boxes count from 1 and heroes from 0. With four heroes, boxes 5 and 6 find nobody and are
      // hidden.
      const hero = heroes[box - 1];
      const place = lay[`Rbox${box}` as 'Rbox1'];
      place.visible = !!hero;
      if (hero) place.dataSource = { head: { dataSource: hero }, stars: { Star: hero.XingLev } };
    }
  }
}
